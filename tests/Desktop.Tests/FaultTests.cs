/*
 * Starts the real program in situations where it cannot run, and checks its exit code, its error
 * text and the message window that it opens. Most tests use GameProcess, which gives the program a
 * data folder and a controlled environment. To see which message program is called and with what,
 * Install puts a small script under that program's name into a folder on the PATH, and the script
 * writes its arguments to a file that the test reads afterwards.
 */
using System.Diagnostics;
using System.Runtime.Versioning;

namespace Slipline.Desktop.Tests;

/// <summary>Failures of the start print one line that says what to do.</summary>
public class FaultTests
{
    private const string NoDisplay = "";

    /// <summary>
    /// The first value is the advice expected, the rest are the program's arguments. /dev/null is
    /// no folder, so none can be made below it, and /proc/self exists but takes no new files.
    /// </summary>
    [Theory]
    [InlineData("set DISPLAY")]
    [InlineData("See --help", "--fast")]
    [InlineData("--size 1280x720", "--size", "big")]
    [InlineData("--data needs a value", "--data", "")]
    [InlineData("--data DIR", "--data", "/dev/null/slipline")]
    [InlineData("cannot be used", "--data", "/proc/self")]
    public void A_fault_outside_the_program_ends_it_with_one_clear_line(string advice, params string[] arguments)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "The faults are staged with Linux's means.");
        using var game = new GameProcess(NoDisplay, AppContext.BaseDirectory, arguments);
        var (exitCode, errors) = game.End();
        Assert.Equal(1, exitCode);
        Assert.Contains(advice, errors);
        // End has trimmed the output, so the line break at its end does not count.
        Assert.DoesNotContain('\n', errors);
    }

    /// <summary>The text has to stay one argument, which names no option and holds no markup.</summary>
    [Theory]
    [InlineData("zenity", "--text=\"<b>&\\n\" is no window size.")]
    [InlineData("kdialog", "<qt>&quot;&lt;b&gt;&amp;&#92;n&quot; is no window size.")]
    [InlineData("xmessage", "\n\"<b>&\\n\" is no window size.")]
    [SupportedOSPlatform("linux")]
    public void A_fault_is_shown_by_the_program_that_the_desktop_has_for_it(string program, string text)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Other systems have one program for it.");
        using var programs = new TemporaryFolder();
        var shown = Install(program, programs);
        // With only this folder on the PATH, the game can find no message program but the one
        // installed here.
        var environment = new Dictionary<string, string> { ["DISPLAY"] = ":0", ["PATH"] = programs.Path };
        using var game = new GameProcess(environment, AppContext.BaseDirectory, "--size", @"<b>&\n");
        Assert.Equal(1, game.End().ExitCode);
        // Each argument ends with a zero character, so Split leaves an empty piece at the end and
        // the last argument is the one before it: "a\0b\0" gives "a", "b" and "".
        Assert.StartsWith(text, File.ReadAllText(shown).Split('\0')[^2]);
    }

    /// <summary>
    /// Writing to /dev/full fails as on a full disk, and 2&gt;&amp;- starts the program with its
    /// error output closed.
    /// </summary>
    [Theory]
    [InlineData(">/dev/full 2>/dev/full")]
    [InlineData("2>&-")]
    [SupportedOSPlatform("linux")]
    public void A_fault_is_shown_by_the_systems_program_even_without_a_console(string redirection)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "The faults are staged with Linux's means.");
        using var programs = new TemporaryFolder();
        using var current = new TemporaryFolder();
        var shown = Install("zenity", programs);
        var shownByStranger = Install("zenity", current);
        // With exec the game takes the place of the shell, so the exit code read below is its own.
        var command = $"exec dotnet '{AppContext.BaseDirectory}Slipline.dll' --fast {redirection}";
        var start = new ProcessStartInfo("/bin/sh", ["-c", command]) { WorkingDirectory = current.Path };
        start.Environment["DISPLAY"] = ":0";
        // The empty entry and the dot both mean the current folder, where a second zenity lies.
        // That one must not be run, although it comes first. The usual PATH follows, because the
        // shell has to find dotnet.
        start.Environment["PATH"] = $":.:{programs.Path}:{Environment.GetEnvironmentVariable("PATH")}";
        using var game = Process.Start(start)!;
        game.WaitForExit();
        Assert.Equal(1, game.ExitCode);
        Assert.True(File.Exists(shown));
        Assert.False(File.Exists(shownByStranger));
    }

    [Fact]
    public void A_game_that_can_show_no_message_goes_on_trying_to_save()
    {
        Assert.SkipUnless(File.Exists("/usr/bin/Xvfb"), "There is no virtual screen.");
        using var screen = new VirtualScreen();
        using var folder = new TemporaryFolder();
        var data = Path.Combine(folder.Path, "data");
        var progress = Path.Combine(data, "progress.json");
        using var game = new GameProcess(screen.Name, AppContext.BaseDirectory, "--data", data, "--drive", "coast-evening");
        // The first saved file shows that the game is up and has used its folder, so the fault
        // comes in the middle of play.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(progress), TestGame.LongestWait));

        // No folder can be made where a file is.
        Directory.Move(data, data + ".old");
        File.WriteAllText(data, "");
        game.Terminate();
        // Five seconds are enough to tell a game that keeps trying from one that ends after its
        // first failed attempt.
        Thread.Sleep(TimeSpan.FromSeconds(5));
        Assert.True(game.IsRunning, "The game has given up.");
        File.Delete(data);

        Assert.Equal(0, game.End().ExitCode);
        // The earlier file was moved away with its folder, so this one can only come from the save
        // after the obstacle was gone.
        Assert.True(File.Exists(progress));
    }

    /// <summary>Returns the file that will hold the arguments of the program.</summary>
    [SupportedOSPlatform("linux")]
    private static string Install(string program, TemporaryFolder folder)
    {
        var path = Path.Combine(folder.Path, program);
        // $0 is the script's own path, so the result lands next to it, and does not exist until
        // the program has been called. printf is built into the usual shells, so the script needs
        // no PATH.
        File.WriteAllText(path, "#!/bin/sh\nprintf '%s\\0' \"$@\" > \"$0.shown\"\n");
        File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        return path + ".shown";
    }

    [Fact]
    public void Help_needs_no_display()
    {
        using var game = new GameProcess(NoDisplay, AppContext.BaseDirectory, "--help");
        Assert.Equal((0, ""), game.End());
    }
}
