using Slipline.Engine.Drawing;
using static Slipline.Content.Maps.Painter;

namespace Slipline.Content.Maps;

/// <summary>
/// Paints the concrete of yards: poured slabs with tarred joints and repairs, cracks, oil, puddles and the tracks of tyres. A lane of
/// asphalt for lorries crosses it, between a drain and a worn yellow line.
/// </summary>
internal static class YardPainter
{
    /// <summary>Metres that the texture covers.</summary>
    public const float Size = 40;

    private const int Slabs = 8;
    private const float JointWidth = 0.08f;
    private const float TyreWidth = 0.24f;
    private const float TrackWidth = 1.6f;

    // Metres across the texture.
    private const float LaneFrom = 25;
    private const float LaneTo = 30;
    private const float DrainAt = 24.6f;
    private const float DrainWidth = 0.36f;
    private const float LineAt = 30.5f;
    private const float LineWidth = 0.2f;

    private static readonly Color Warm = new(1, 0.965f, 0.91f);
    private static readonly Color Cool = new(0.93f, 0.975f, 1);
    private static readonly Color Tar = new(0.58f, 0.59f, 0.62f);
    private static readonly Color Water = new(0.4f, 0.46f, 0.54f);
    private static readonly Color Yellow = new(1.05f, 0.84f, 0.4f);

    /// <summary>Turns that cars and trailers have left, in metres: none of them crosses the texture's edge.</summary>
    private static readonly (Vector2 Centre, float Radius, float From, float To)[] Turns =
    [
        (new(16, 11), 8.3f, -1.1f, 1.4f),
        (new(26, 18), 6.7f, 0.4f, 3.3f),
        (new(17, 22), 13.5f, 1.9f, 3.9f),
        (new(24, 12), 10.5f, 2.2f, 3.1f),
    ];

    public static Texture Paint() => Coloured("concrete", 1024, 1024, Ground);

    private static Color Ground(float x, float y)
    {
        var (across, grain) = (y * Size, 0.035f * Tiling(x, y, 150, 43) + 0.03f * Tiling(x, y, 480, 48));
        var isLane = across is > LaneFrom and < LaneTo;
        var color = isLane ? Tar * (1 + 0.08f * Tiling(x, y, 7, 46) + 2 * grain) : Slab(x, y) * (1 + grain);
        color *= 1 - 0.12f * MathF.Max(0, Tiling(x, y, 7, 44) - 0.3f);
        var (away, _, drip) = Cells(x, y, 13, 13, 49);
        if (drip < 0.34f)
            color *= 1 - 0.36f * Share(0.9f * drip + 0.08f, 0.5f * drip, away.Length() + 0.06f * Tiling(x, y, 60, 50));
        color *= 1 - 0.24f * Tracks(x * Size, across);
        if (MathF.Abs(across - LineAt) < LineWidth / 2)
            color = Color.Lerp(Yellow, color, Share(-0.1f, 0.35f, Tiling(x, y, 19, 54) + 0.5f * Tiling(x, y, 130, 55)));
        color = Color.Lerp(color, Water, Puddle(x, y));
        return MathF.Abs(across - DrainAt) < DrainWidth / 2 ? Drain(x * Size, across) : color;
    }

    private static Color Slab(float x, float y)
    {
        var (column, row) = ((int)(x * Slabs), (int)(y * Slabs));
        var (fx, fy) = (x * Slabs - column, y * Slabs - row);
        var (chance, age) = (PositionRandom.Roll(column, row, 41), PositionRandom.Roll(column, row, 47));
        var shade = 0.86f + 0.17f * (age - 0.5f) + 0.05f * Tiling(x, y, 11, 42);
        // A strip of some slabs was dug up and filled again.
        if (chance < 0.12f && MathF.Abs((chance < 0.06f ? fx : fy) - 0.45f) < 0.16f)
            shade *= 0.86f;
        var joint = MathF.Min(MathF.Min(fx, 1 - fx), MathF.Min(fy, 1 - fy)) * Size / Slabs + 0.01f * Tiling(x, y, 170, 56);
        if (chance > 0.85f && Cells(x, y, 17, 17, 45).Border < 0.014f)
            shade *= 0.82f;
        shade *= joint < JointWidth / 2 ? 0.66f : 1 - 0.1f * Share(0.7f, JointWidth, joint);
        return Color.Lerp(Cool, Warm, chance) * shade;
    }

    /// <summary>Iron grates in a frame.</summary>
    private static Color Drain(float along, float across) =>
        Color.White
        * (
            MathF.Abs(across - DrainAt) > DrainWidth / 2 - 0.07f ? 0.66f
            : along % 1 < 0.08f ? 0.6f
            : 0.3f
        );

    /// <summary>How much water covers a place: it hides the slab, and the ground around it is damp.</summary>
    private static float Puddle(float x, float y)
    {
        var depth = Tiling(x, y, 5, 51) + 0.3f * Tiling(x, y, 13, 52) + 0.1f * Tiling(x, y, 37, 53);
        return 0.25f * Share(0.36f, 0.56f, depth) + 0.6f * Share(0.56f, 0.59f, depth);
    }

    /// <summary>How dark the rubber is at a place, in metres.</summary>
    private static float Tracks(float x, float y)
    {
        var rubber = 0f;
        foreach (var (centre, radius, from, to) in Turns)
        {
            var arm = new Vector2(x, y) - centre;
            var angle = MathF.Atan2(arm.Y, arm.X);
            var along = Share(from, from + 0.4f, angle) * Share(to, to - 0.6f, angle);
            rubber = MathF.Max(rubber, along * MathF.Max(Tyre(arm.Length() - radius), Tyre(arm.Length() - radius - TrackWidth)));
        }
        // Lorries have always taken the same way through the yard.
        var lane = y - (LaneFrom + LaneTo - TrackWidth) / 2 - 0.4f * MathF.Sin(x / Size * MathF.Tau);
        return MathF.Max(rubber, 0.7f * MathF.Max(Tyre(lane), Tyre(lane - TrackWidth)));
    }

    private static float Tyre(float away) => Share(TyreWidth / 2, TyreWidth / 4, MathF.Abs(away));
}
