using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>Paints the concrete of yards: poured slabs with joints and repairs, cracks, oil stains and the tracks of tyres.</summary>
internal static class YardPainter
{
    /// <summary>Metres that the texture covers.</summary>
    public const float Size = 32;

    private const int Slabs = 6;
    private const float JointWidth = 0.09f;
    private const float TyreWidth = 0.2f;
    private const float TrackWidth = 1.5f;

    /// <summary>Turns that cars and trailers have left, in metres: none of them crosses the texture's edge.</summary>
    private static readonly (Vector2 Centre, float Radius, float From, float To)[] Turns =
    [
        (new(13, 10), 8.3f, -1.1f, 1.4f),
        (new(20, 22), 6.7f, 0.4f, 3.3f),
        (new(14, 18), 11.5f, 1.9f, 3.6f),
    ];

    public static Texture Paint() => Painter.Grey("concrete", 1024, Shade);

    private static float Shade(float x, float y)
    {
        var (column, row) = ((int)(x * Slabs), (int)(y * Slabs));
        var (fx, fy) = (x * Slabs - column, y * Slabs - row);
        var chance = PositionRandom.Roll(column, row, 41);
        var shade =
            0.86f
            + 0.09f * (chance - 0.5f)
            + 0.05f * Painter.Tiling(x, y, 9, 42)
            + 0.04f * Painter.Tiling(x, y, 120, 43)
            + 0.03f * Painter.Tiling(x, y, 400, 48);
        // A strip of some slabs was dug up and filled again.
        if (chance < 0.2f && MathF.Abs((chance < 0.1f ? fx : fy) - 0.45f) < 0.16f)
            shade *= 0.88f;
        shade -= 0.12f * MathF.Max(0, Painter.Tiling(x, y, 6, 44) - 0.4f);
        if (chance > 0.66f && Painter.Cells(x, y, 14, 14, 45).Border < 0.022f)
            shade *= 0.84f;
        var (away, _, drip) = Painter.Cells(x, y, 11, 11, 49);
        if (drip < 0.3f)
            shade *= 1 - 0.26f * Painter.Share(0.9f * drip + 0.08f, 0.5f * drip, away.Length());
        shade *= 1 - 0.15f * Tracks(x * Size, y * Size);
        var joint = MathF.Min(MathF.Min(fx, 1 - fx), MathF.Min(fy, 1 - fy)) * Size / Slabs;
        shade *= joint < JointWidth ? 0.7f : 1 - 0.06f * Painter.Share(0.5f, JointWidth, joint);
        return float.Lerp(shade, 0.5f, 0.75f * Puddle(x, y));
    }

    /// <summary>How much water covers a place: it hides the slab, and the ground around it is damp.</summary>
    private static float Puddle(float x, float y)
    {
        var depth = Painter.Tiling(x, y, 5, 51) + 0.3f * Painter.Tiling(x, y, 13, 52) + 0.1f * Painter.Tiling(x, y, 37, 53);
        return 0.3f * Painter.Share(0.3f, 0.52f, depth) + 0.7f * Painter.Share(0.52f, 0.56f, depth);
    }

    /// <summary>How dark the rubber is at a place, in metres.</summary>
    private static float Tracks(float x, float y)
    {
        var rubber = 0f;
        foreach (var (centre, radius, from, to) in Turns)
        {
            var arm = new Vector2(x, y) - centre;
            var angle = MathF.Atan2(arm.Y, arm.X);
            var along = Painter.Share(from, from + 0.4f, angle) * Painter.Share(to, to - 0.6f, angle);
            rubber = MathF.Max(rubber, along * MathF.Max(Tyre(arm.Length() - radius), Tyre(arm.Length() - radius - TrackWidth)));
        }
        // Lorries have always taken the same way through the yard.
        var lane = y - 27 - 0.5f * MathF.Sin(x / Size * MathF.Tau);
        return MathF.Max(rubber, 0.5f * MathF.Max(Tyre(lane), Tyre(lane - TrackWidth)));
    }

    private static float Tyre(float away) => Painter.Share(TyreWidth / 2, TyreWidth / 4, MathF.Abs(away));
}
