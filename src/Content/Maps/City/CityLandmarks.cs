/*
 * Holds three large props, each shaped by its own callback: a stadium, a television tower and a
 * stone tower. They are stacked from rings or outlines, where each section starts at or near the
 * height at which the one below ends, so a changed height usually has to be changed in its
 * neighbour too. Surfaces set with b.In stay current for the calls that follow, which makes the
 * order of the calls matter.
 */
namespace Slipline.Content.Maps;

/// <summary>Large buildings that help the player to recognise a part of the city.</summary>
internal static class CityLandmarks
{
    /// <summary>
    /// Corners of the stadium's oval, and also the number of crossed pairs of bars in its lattice.
    /// </summary>
    private const int Segments = 32;
    private const uint White = 0xE8E8EC;

    /// <summary>An oval bowl in a lattice of light, with four floodlights. Its long side faces +z.</summary>
    public static readonly Prop Stadium = new(
        "stadium",
        DrawDistance.Landmark,
        static b =>
        {
            // Starts at +z and turns towards +x, the same way round as CityShapes.Rectangle. The
            // walls take their facing from this order.
            Vector2[] oval =
            [
                .. Enumerable
                    .Range(0, Segments)
                    .Select(static i => new Vector2(MathF.Sin(MathF.Tau * i / Segments) * 125, MathF.Cos(MathF.Tau * i / Segments) * 88)),
            ];
            b.Storeys(Facade.GreenGlass, Color.White, oval.Scaled(0.86f), -1, 4);
            // The skin flares from 0.86 of the oval to 0.86 * 1.14 = 0.98, almost meeting the
            // bright rim that starts at 37.5.
            b.In(SurfaceKind.Neon, 0x24408C).Band(oval.Scaled(0.86f), 14.4f, 38, taper: 1.14f);
            b.In(SurfaceKind.Neon, 0xF0F4FF).Band(oval, 37.5f, 39.5f);
            b.In(SurfaceKind.Matt, White).Band(oval, 39.5f, 50, taper: 0.72f);
            for (var i = 0; i < Segments; i++)
            {
                // The remainder joins the last corner to the first and so closes the lattice.
                var (foot, next) = (oval[i] * 0.88f, oval[(i + 1) % Segments]);
                // The sine is moved into 0 to 1 and makes three waves round the bowl: corner 8 is
                // pure blue, corner 24 pure pink.
                b.In(
                    SurfaceKind.Neon,
                    Color.Lerp(Color.Hex(0x58D8FF), Color.Hex(0xFF70C8), 0.5f + 0.5f * MathF.Sin(i * MathF.Tau * 3 / Segments))
                );
                b.Bar(new(foot.X, 0, foot.Y), new(next.X, 38, next.Y), 0.7f, 3);
                b.Bar(new(next.X * 0.88f, 0, next.Y * 0.88f), new(oval[i].X, 38, oval[i].Y), 0.7f, 3);
            }
            // These corners lie outside the oval but inside the solid box.
            foreach (var x in (ReadOnlySpan<float>)[-104, 104])
            foreach (var z in (ReadOnlySpan<float>)[-72, 72])
                Floodlight(b, new(x, 0, z));
        }
    )
    {
        // Twice the oval's half axes of 125 and 88, so it must follow them.
        Solids = [new(250, 3, 176)],
    };

    /// <summary>A concrete needle with a lit pod, 330 m high.</summary>
    public static readonly Prop TelevisionTower = new(
        "television tower",
        DrawDistance.Landmark,
        static b =>
        {
            (float Height, float Radius, SurfaceKind Kind, uint Color)[] rings =
            [
                (-2, 15, SurfaceKind.Neon, 0x8C88A4),
                (60, 8, SurfaceKind.Neon, 0x9894B8),
                (205, 5, SurfaceKind.Matt, White),
                (218, 21, SurfaceKind.Neon, 0xFFD890),
                (224, 22, SurfaceKind.Matt, White),
                (228, 22, SurfaceKind.Neon, 0x58D8FF),
                (232, 18, SurfaceKind.Matt, White),
                (244, 4, SurfaceKind.Neon, 0xE04840),
                (275, 2.6f, SurfaceKind.Neon, 0xD8D8E0),
                (305, 1.6f, SurfaceKind.Neon, 0xFF3020),
                (330, 0.8f, SurfaceKind.Neon, 0),
            ];
            // A ring gives the surface and colour of the section above it, up to the next ring.
            // The last one only supplies the tip's height and radius.
            foreach (var (low, high) in rings.Zip(rings.Skip(1)))
                b.In(low.Kind, low.Color).Bar(Vector3.UnitY * low.Height, Vector3.UnitY * high.Height, low.Radius, 12, high.Radius);
        }
    );

    /// <summary>A stone tower that steps back to a lantern of lit glass, 300 m above the streets.</summary>
    public static readonly Prop LanternTower = new(
        "lantern tower",
        DrawDistance.Landmark,
        static b =>
        {
            const uint stone = 0xD8C8A8;
            var outline = CityShapes.Rectangle(50, 50);
            var from = -1;
            // Each pair holds the floor where a section ends and its share of the outline, in
            // rising order.
            foreach (var (to, share) in ((int, float)[])[(26, 1), (46, 0.78f), (58, 0.6f), (64, 0.46f)])
            {
                b.Storeys(Facade.Limestone, Color.White, outline.Scaled(share), from, to);
                // A ledge slightly wider than the section covers the step, from 2.5 m below it to
                // 1 m above.
                b.In(SurfaceKind.Matt, stone)
                    .Band(outline.Scaled(share * 1.05f), to * CityShapes.FloorHeight - 2.5f, to * CityShapes.FloorHeight + 1);
                // The next section starts where this one ended. After the loop, from is 64, the
                // foot of the lantern.
                from = to;
            }
            var (low, high, lantern) = (from * CityShapes.FloorHeight, from * CityShapes.FloorHeight + 26, outline.Scaled(0.34f));
            b.In(SurfaceKind.Neon, 0xFFC468).Band(lantern, low, high);
            b.In(SurfaceKind.Matt, stone);
            foreach (var corner in lantern)
                b.Bar(new(corner.X, low, corner.Y), new(corner.X, high, corner.Y), 1.6f);
            b.In(SurfaceKind.Neon, 0x4CB8A0).Band(outline.Scaled(0.4f), high, high + 16, taper: 0.05f);
            // The needle starts 2 m below the tip of the roof, which hides its foot.
            b.In(SurfaceKind.Neon, 0xFFE0A0).Bar(Vector3.UnitY * (high + 14), Vector3.UnitY * (high + 46), 0.9f, 4, 0.2f);
        }
    );

    /// <summary>
    /// Works in a frame of its own, with the foot at the origin and +z towards the middle of the
    /// stadium.
    /// </summary>
    private static void Floodlight(PropBuilder b, Vector3 foot)
    {
        var place = b.Place;
        // The order counts: turn about the foot, then move to it, then apply the prop's own place.
        // Negating both coordinates points +z at the centre, so the mast leans inwards by 5 m.
        b.Place = Matrix4x4.CreateRotationY(MathF.Atan2(-foot.X, -foot.Z)) * Matrix4x4.CreateTranslation(foot) * place;
        b.In(SurfaceKind.Matt, White).Leg(Vector3.Zero, new(0, 70, 5), 1.8f, 0.7f);
        b.In(SurfaceKind.Neon, 0xFFFFFF);
        // Three rows of lamps 2 m high with gaps of 1 m, from 68 to 76.
        for (var row = 0; row < 3; row++)
            b.Box(-7, 68 + row * 3, 5, 7, 70 + row * 3, 6.5f);
        // Without this the next floodlight would be placed relative to this one.
        b.Place = place;
    }
}
