namespace Slipline.Engine.Diagnostics;

/// <summary>
/// A failure with an external cause, such as a full disk. Its message is one line that names the cause and what to do; the
/// program shows only that line and ends with an error code.
/// </summary>
public sealed class UserFacingException(string message, Exception? cause = null) : Exception(message, cause)
{
    /// <summary>The failure itself or the first of its causes that is one: containers and type initializers wrap what they catch.</summary>
    public static UserFacingException? FindIn(Exception? failure) =>
        failure == null ? null : failure as UserFacingException ?? FindIn(failure.InnerException);
}
