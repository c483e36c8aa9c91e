using System.Runtime.Versioning;

namespace Slipline.Desktop.Tests;

/// <summary>Failures of the start print one line that says what to do.</summary>
public class FaultTests
{
    private const string NoDisplay = "";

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
        var path = Path.Combine(programs.Path, program);
        File.WriteAllText(path, "#!/bin/sh\nprintf '%s\\0' \"$@\" > \"$0.shown\"\n");
        File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        var environment = new Dictionary<string, string> { ["DISPLAY"] = ":0", ["PATH"] = programs.Path };
        using var game = new GameProcess(environment, AppContext.BaseDirectory, "--size", @"<b>&\n");
        Assert.Equal(1, game.End().ExitCode);
        Assert.StartsWith(text, File.ReadAllText(path + ".shown").Split('\0')[^2]);
    }

    [Fact]
    public void Help_needs_no_display()
    {
        using var game = new GameProcess(NoDisplay, AppContext.BaseDirectory, "--help");
        Assert.Equal((0, ""), game.End());
    }
}
