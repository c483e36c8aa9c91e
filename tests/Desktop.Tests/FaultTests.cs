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

    [Fact]
    public void Help_needs_no_display()
    {
        using var game = new GameProcess(NoDisplay, AppContext.BaseDirectory, "--help");
        Assert.Equal((0, ""), game.End());
    }
}
