/*
 * Cuts the track into parts of at most 55 m, each drawn as its own shape. Draw paints both rails
 * flat on the ground, in steel between two dark strips when near and as one dark strip when far.
 */
namespace Slipline.Content.Maps;

/// <summary>Straight rails let into the ground of a yard, for cranes or wagons. The gauge is in metres.</summary>
internal sealed record SunkRails(Vector2 From, Vector2 To, float Gauge) : Scenery
{
    private const float Part = 55;
    private const float Head = 0.16f;
    private const float Bed = 0.3f;
    private const uint Steel = 0xB4B2AC;
    private const uint Shade = 0x383633;

    public override void Build(Site site)
    {
        // Rounds up: 120 m gives 3 parts of 40 m. Equal ends give no parts, so the direction,
        // which is then undefined, is not used.
        var parts = (int)MathF.Ceiling(Vector2.Distance(From, To) / Part);
        var along = Vector2.Normalize(To - From);
        var side = new Vector2(along.Y, -along.X);
        for (var part = 0; part < parts; part++)
        {
            var (a, b) = (Vector2.Lerp(From, To, part / (float)parts), Vector2.Lerp(From, To, (part + 1f) / parts));
            site.Diorama.Shape(new(a.X, 0, a.Y), DrawDistance.Midway, part, brush => Draw(brush, a, b, side));
        }
    }

    private void Draw(PropBuilder brush, Vector2 a, Vector2 b, Vector2 side)
    {
        // Paint on the ground has nothing to cast a shadow with.
        if (brush.IsShadow)
            return;
        foreach (var rail in (ReadOnlySpan<float>)[-Gauge / 2, Gauge / 2])
        {
            if (brush.IsFar)
            {
                Strip(rail, 2 * Bed, Shade);
                continue;
            }
            Strip(rail, Head, Steel);
            // Half of both widths, 0.23 m, sets the strips edge to edge: the dark one begins 0.08
            // m from the rail's middle, where the steel ends.
            Strip(rail - (Head + Bed) / 2, Bed, Shade);
            Strip(rail + (Head + Bed) / 2, Bed, Shade);
        }

        void Strip(float offset, float width, uint color) =>
            brush.In(SurfaceKind.Paint, color).Line(a + side * offset, b + side * offset, width);
    }
}
