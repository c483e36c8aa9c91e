using Slipline.Engine.Desktop.Window;

namespace Slipline.Desktop.Tests;

public class FramePacerTests
{
    /// <summary>The display holds back frames that come a little early, but never speeds up late ones.</summary>
    [Theory]
    [InlineData(60, 0, 60)]
    [InlineData(60, 1, 60)]
    [InlineData(60, 50, 50)]
    [InlineData(60, 59, 59.94)]
    [InlineData(60, 75, 75)]
    [InlineData(60, 100, 50)]
    [InlineData(60, 119, 59.94)]
    [InlineData(60, 144, 72)]
    [InlineData(60, 165, 55)]
    [InlineData(30, 60, 30)]
    [InlineData(30, 144, 28.8)]
    public void Frames_take_whole_refreshes_of_a_display_whose_rate_is_known(int rate, int refreshRate, double expected) =>
        Assert.InRange(1 / FramePacer.SecondsFor(rate, refreshRate), expected, expected * 1.03);
}
