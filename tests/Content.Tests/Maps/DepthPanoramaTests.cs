using Slipline.Content.Maps;

namespace Slipline.Content.Tests.Maps;

public class DepthPanoramaTests
{
    /// <summary>A wall 8 m wide and high stands 10 m in front of the eye, and its middle is as high as the eye.</summary>
    [Theory]
    [InlineData(0, 0, 30, 1, false)] // behind the wall
    [InlineData(0, 9, 20, 1, true)] // above it
    [InlineData(10, 0, 20, 1, true)] // beside it
    [InlineData(0, 0, 8, 1, true)] // in front of it
    [InlineData(0, 0, -30, 1, true)] // behind the viewer
    [InlineData(0, 0, 400, 0.1f, false)] // smaller than a pixel, and behind it
    [InlineData(0, 200, 400, 0.1f, true)] // smaller than a pixel, and above it
    [InlineData(0, 0, 30, 90, true)] // larger than the wall
    public void Sees_what_the_wall_does_not_hide(float x, float y, float z, float size, bool isSeen)
    {
        var panorama = new DepthPanorama();
        var eye = new Vector3(70, 20, -30);
        panorama.Clear(eye);
        panorama.Draw(Square(eye + new Vector3(0, 0, 10), 8));
        Assert.Equal(isSeen, panorama.Sees(Square(eye + new Vector3(x, y, z), size), hasBacks: true));
    }

    private static Vector3[] Square(Vector3 middle, float size)
    {
        var (right, up) = (Vector3.UnitX * size / 2, Vector3.UnitY * size / 2);
        var (a, b, c, d) = (middle - right - up, middle - right + up, middle + right + up, middle + right - up);
        return [a, b, c, a, c, d];
    }
}
