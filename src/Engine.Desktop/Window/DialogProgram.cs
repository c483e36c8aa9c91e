using System.ComponentModel;
using System.Diagnostics;
using System.Net;
using System.Text.RegularExpressions;

namespace Slipline.Engine.Desktop.Window;

/// <summary>
/// Shows a message by the first program that the system has for it. The text may name files and options, so it is passed as an
/// argument of its own, in a form that the program takes neither for an option nor for markup.
/// </summary>
internal static partial class DialogProgram
{
    /// <summary>The exit code of a program that cannot be loaded. What keeps the game from starting may keep it too.</summary>
    private const int MissingLibrary = 127;

    private static readonly (string Name, Func<string, string[]> Arguments)[] OnLinux =
    [
        ("zenity", static text => ["--error", "--title=Slipline", "--no-markup", $"--text={text}"]),
        ("kdialog", static text => ["--title", "Slipline", "--error", $"<qt>{WebUtility.HtmlEncode(text).Replace("\\", "&#92;")}</qt>"]),
        ("xmessage", static text => ["-title", "Slipline", "-center", "\n" + LongLine().Replace(text, "$1\n")]),
    ];

    private static readonly (string Name, Func<string, string[]> Arguments)[] OnMac =
    [
        (
            "osascript",
            static text =>
                ["-e", "on run argv", "-e", "display alert \"Slipline\" message (item 1 of argv) as critical", "-e", "end run", "--", text]
        ),
    ];

    /// <summary>Returns once the player has closed the message, or at once if nothing can show it.</summary>
    public static void Show(string message)
    {
        if (OperatingSystem.IsLinux() && !HasDisplay("DISPLAY") && !HasDisplay("WAYLAND_DISPLAY"))
            return;
        foreach (var (name, arguments) in OperatingSystem.IsMacOS() ? OnMac : OnLinux)
        {
            try
            {
                using var program = Process.Start(name, arguments(message));
                program.WaitForExit();
                if (program.ExitCode != MissingLibrary)
                    return;
            }
            catch (Win32Exception) { } // It is not installed.
        }
    }

    private static bool HasDisplay(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    [GeneratedRegex(@"(.{1,80})(?:\s+|$)")]
    private static partial Regex LongLine();
}
