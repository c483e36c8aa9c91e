using Slipline.Engine.Drawing;
using static Slipline.Content.Maps.Painter;

namespace Slipline.Content.Maps;

/// <summary>
/// Paints the paving of pavements and promenades: small stones in a running bond between pale border stones. Vertex colours tint it. Its
/// first texel is almost white, and colours all of a painted line.
/// </summary>
internal static class PavingPainter
{
    /// <summary>Metres that the texture covers, from border to border.</summary>
    public const float Size = 5;

    private const int Courses = 20;
    private const int StonesInCourse = 12;

    // Metres.
    private const float BorderWidth = 0.36f;
    private const float BorderStone = 0.625f;
    private const float Joint = 0.022f;

    public static Texture Paint() => Grey("paving", 512, static (x, y) => Shade(x, y) + 0.03f * Tiling(x, y, 150, 61));

    private static float Shade(float x, float y)
    {
        var (fromEndX, fromEndY) = (MathF.Min(x, 1 - x) * Size, MathF.Min(y, 1 - y) * Size);
        if (MathF.Min(fromEndX, fromEndY) < BorderWidth / 2)
            return BorderShade(fromEndX < fromEndY ? y : x, MathF.Min(fromEndX, fromEndY));

        var (course, down) = ((int)(y * Courses), y * Courses % 1);
        var along = x * StonesInCourse + course % 2 * 0.5f;
        var (stone, across) = ((int)along % StonesInCourse, along % 1);
        var toJoint = MathF.Min(MathF.Min(across, 1 - across) * Size / StonesInCourse, MathF.Min(down, 1 - down) * Size / Courses);
        var wear = 0.05f * Tiling(x, y, 4, 62) + 0.04f * Tiling(x, y, 17, 63);
        return (0.7f + 0.2f * PositionRandom.Roll(stone, course, 64) + wear) * float.Lerp(0.66f, 1, Share(Joint / 2, Joint, toJoint));
    }

    private static float BorderShade(float along, float fromMiddle)
    {
        // A stone lies across the texture's corner, so that the first texel is not in a joint.
        var stone = along * Size / BorderStone + 0.5f;
        var toJoint = MathF.Min(MathF.Min(stone % 1, 1 - stone % 1) * BorderStone, BorderWidth / 2 - fromMiddle);
        return 0.97f * float.Lerp(0.7f, 1, Share(Joint / 2, Joint, toJoint));
    }
}
