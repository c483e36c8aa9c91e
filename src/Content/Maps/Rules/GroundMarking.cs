/*
 * Paints each stretch between two neighbouring corners as a run of short shapes, so that each has
 * its own anchor for drawing. Fewer than two corners paint nothing.
 */
namespace Slipline.Content.Maps;

/// <summary>A line painted on the ground of a yard, through its corners. With a second colour it is dashed.</summary>
internal sealed record GroundMarking(uint Color, float Width, params Vector2[] Corners) : Scenery
{
    private const float Dash = 2;

    public uint? OtherColor { get; init; }

    public override void Build(Site site)
    {
        for (var i = 0; i + 1 < Corners.Length; i++)
        {
            var (from, to) = (Corners[i], Corners[i + 1]);
            // Truncating makes pieces at least as long as asked, unless the whole stretch is
            // shorter: 130 m of plain line gives 2 pieces of 65 m, and 7 m of dashes gives 3 of
            // 2.33 m.
            var steps = OtherColor is null
                ? Math.Max(1, (int)(Vector2.Distance(from, to) / 60))
                : Math.Max(1, (int)(Vector2.Distance(from, to) / Dash));
            for (var step = 0; step < steps; step++)
            {
                var (a, b) = (Vector2.Lerp(from, to, step / (float)steps), Vector2.Lerp(from, to, (step + 1) / (float)steps));
                // The count starts again at each corner, so every stretch begins with the first
                // colour.
                var color = step % 2 == 1 && OtherColor is { } other ? other : Color;
                site.Diorama.Shape(
                    new(a.X, 0, a.Y),
                    DrawDistance.Midway,
                    step,
                    brush => brush.In(SurfaceKind.Paint, color).Line(a, b, Width)
                );
            }
        }
    }

    /// <summary>A painted ring to drift around.</summary>
    public static GroundMarking Ring(uint color, uint otherColor, float x, float z, float radius) =>
        new(
            color,
            0.5f,
            [
                .. Enumerable
                    .Range(0, 41)
                    .Select(i => new Vector2(x + MathF.Cos(MathF.Tau * i / 40) * radius, z + MathF.Sin(MathF.Tau * i / 40) * radius)),
            ]
        )
        {
            // The 41 points make 40 edges, as the last point repeats the first to close the ring.
            OtherColor = otherColor,
        };
}
