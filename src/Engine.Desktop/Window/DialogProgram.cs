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
        ("xmessage", static text => ["-title", "Slipline", "-center", "\n" + LongLine().Replace(BeyondAscii().Replace(text, "?"), "$1\n")]),
    ];

    private static readonly (string Name, Func<string, string[]> Arguments)[] OnMac =
    [
        (
            "osascript",
            static text =>
                ["-e", "on run argv", "-e", "display alert \"Slipline\" message (item 1 of argv) as critical", "-e", "end run", "--", text]
        ),
    ];

    /// <summary>Returns true once the player has closed the message, or false at once if nothing can show it.</summary>
    public static bool Show(string message)
    {
        if (OperatingSystem.IsLinux() && !HasDisplay("DISPLAY") && !HasDisplay("WAYLAND_DISPLAY"))
            return false;
        var programs =
            from program in OperatingSystem.IsMacOS() ? OnMac : OnLinux
            from path in FindInstalled(program.Name)
            select (path, program.Arguments);
        foreach (var (path, arguments) in programs)
        {
            try
            {
                using var program = Process.Start(path, arguments(message));
                program.WaitForExit();
                if (program.ExitCode != MissingLibrary)
                    return true;
            }
            catch (Win32Exception) { } // The file is not executable.
        }
        return false;
    }

    /// <summary>
    /// Started by its bare name, a file of the current folder would run in place of the system's program. Relative and empty entries of
    /// PATH lead there too.
    /// </summary>
    private static IEnumerable<string> FindInstalled(string program) =>
        (Environment.GetEnvironmentVariable("PATH") ?? "")
            .Split(Path.PathSeparator)
            .Where(Path.IsPathFullyQualified)
            .Select(folder => Path.Combine(folder, program))
            .Where(File.Exists);

    private static bool HasDisplay(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    /// <summary>Depending on the locale, xmessage garbles these characters and cuts off the line, or shows no text at all.</summary>
    [GeneratedRegex(@"[^\x00-\x7F]+")]
    private static partial Regex BeyondAscii();

    /// <summary>Breaks long paths too, which xmessage would cut off.</summary>
    [GeneratedRegex(@"(.{1,80}(?=\s|$)|.{80})\s*")]
    private static partial Regex LongLine();
}
