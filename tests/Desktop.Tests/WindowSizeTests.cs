/*
 * Checks the factor by which the window's base size of 1280 x 720 grows or shrinks on a display of
 * given size and scale, with the expected width as the measure.
 */
using Slipline.Engine.Desktop.Window;

namespace Slipline.Desktop.Tests;

public class WindowSizeTests
{
    [Theory]
    [InlineData(1280, 720, 1, 1280)]
    [InlineData(1024, 768, 1, 921)]
    [InlineData(1280, 800, 1, 1152)]
    [InlineData(1366, 768, 1, 1160)]
    [InlineData(1366, 768, 1.25f, 1160)]
    [InlineData(1920, 1080, 1, 1280)]
    [InlineData(1920, 1080, 1.5f, 1632)]
    [InlineData(2560, 1440, 1, 1280)]
    [InlineData(3840, 2160, 2, 2560)]
    [InlineData(0, 0, 1, 1280)]
    public void The_window_follows_the_displays_scale_as_far_as_there_is_room(int width, int height, float displayScale, int expected)
    {
        // The expected widths agree with at most 90 % of the display's width and 85 % of its
        // height: 1080 * 0.85 / 720 * 1280 = 1632. A display of size 0 x 0 leaves the scale at 1.
        var scale = GameWindow.ScaleFor(new(1280, 720), new(width, height), displayScale);
        Assert.Equal(expected, (int)(1280 * scale));
    }
}
