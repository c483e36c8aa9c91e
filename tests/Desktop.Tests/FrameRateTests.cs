/*
 * Measures in real time that the window holds its frames back to the chosen rate.
 */
namespace Slipline.Desktop.Tests;

[Collection(WindowCollection.Name)]
public sealed class FrameRateTests(ShaderTests.Display display)
{
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    public void The_window_shows_no_more_frames_than_the_player_has_chosen(int rate)
    {
        Assert.SkipUnless(display.Exists, "There is no virtual screen (Xvfb) to draw on.");
        display.Host.Clock.TargetFrameRate = rate;
        display.Window!.Frame();
        var start = display.Host.Clock.RealTimeSinceStartup;
        // The frame before the start sets the rhythm. Then 3 frames at 30 or 6 at 60 must take a
        // tenth of a second, less a little for rounding.
        for (var i = 0; i < rate / 10; i++)
            display.Window.Frame();
        Assert.InRange(display.Host.Clock.RealTimeSinceStartup - start, 0.099f, float.MaxValue);
    }
}
