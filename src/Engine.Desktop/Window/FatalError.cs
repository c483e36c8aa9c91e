using System.Runtime.InteropServices;

namespace Slipline.Engine.Desktop.Window;

/// <summary>Says why the program has to end: in the log, and in a message box if it was not started from a terminal.</summary>
public static partial class FatalError
{
    private const uint ErrorIcon = 0x10;

    /// <summary>Set in a process that the player did not start: it must show no message box.</summary>
    public static bool IsSilent { get; set; }

    /// <summary>Whether the player started the program from a terminal and reads its messages there.</summary>
    private static bool HasTerminal => OperatingSystem.IsWindows() ? GetConsoleWindow() != 0 : !Console.IsErrorRedirected;

    /// <summary>Returns whether a message box was shown. The player has closed it then.</summary>
    public static bool Report(string message)
    {
        Log.Error(message);
        if (IsSilent || HasTerminal)
            return false;
        return OperatingSystem.IsWindows() ? MessageBox(0, message, "Slipline", ErrorIcon) != 0 : DialogProgram.Show(message);
    }

    [LibraryImport("kernel32")]
    private static partial nint GetConsoleWindow();

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
