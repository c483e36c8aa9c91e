namespace Slipline.Engine.Diagnostics;

/// <summary>
/// Something outside the program keeps it from running: its message is one line that names the cause and what to do.
/// The program shows only that line and ends with an error code.
/// </summary>
public sealed class UserFacingException(string message, Exception? cause = null) : Exception(message, cause);
