/*
 * Builds distant town shapes with few, large parts. None of the callbacks asks IsFar, so the same
 * shapes serve at each distance. Tower and Tenement draw their sizes and colours from the builder,
 * while BayBridge is fixed and computes its cable from constants.
 */
namespace Slipline.Content.Maps;

/// <summary>Buildings of a large town in the distance.</summary>
internal static class Skyline
{
    /// <summary>
    /// The size handed to Walls with the facade surface. Tenement also measures its heights in
    /// eighths of it, so the two have to change together.
    /// </summary>
    private const float FacadeSize = 27;

    /// <summary>A high-rise that gets slimmer towards its top.</summary>
    public static readonly Prop Tower = new(
        "tower",
        DrawDistance.Landmark,
        static b =>
        {
            var (x, z, height) = (b.Between(11, 17), b.Between(11, 17), b.Between(50, 125));
            // The shoulder is a share of the height already drawn. A tower 100 m high with shares
            // 0.7 and 0.6 keeps its full width up to 70 m and has 0.6 of it above.
            var (shoulder, slim) = (height * b.Between(0.6f, 0.92f), b.Between(0.55f, 0.8f));
            b.In(SurfaceKind.Facade, b.Pick<uint>([0x5C84A4, 0x48687C, 0xB0A898, 0x8C949C, 0x6C9498, 0xA88C70]))
                .Walls(-x, -8, -z, x, shoulder, z, FacadeSize);
            b.Walls(-x * slim, shoulder, -z * slim, x * slim, height, z * slim, FacadeSize);
            // Only towers of 95 m or more get a mast and a red light.
            if (height < 95)
                return;
            b.In(SurfaceKind.Matt, 0x77777A).Bar(new(0, height, 0), new(0, height + 16, 0), 0.8f, 3, 0.3f);
            b.In(SurfaceKind.RedLight, 0xFF3A2A).Bar(new(0, height + 16, 0), new(0, height + 17.6f, 0), 1, 3);
        }
    );

    /// <summary>A block of flats under a tiled roof.</summary>
    public static readonly Prop Tenement = new(
        "tenement",
        DrawDistance.Landmark,
        static b =>
        {
            // The cast leaves whole eighths of the facade, 3.375 m each: 4 gives 13.5 m. The walls
            // also start two eighths below ground, so they span a whole number of them.
            var (x, z, eaves) = (b.Between(14, 22), b.Between(8, 12), (int)b.Between(4, 8) * FacadeSize / 8);
            var wall = Color.Hex(b.Pick<uint>([0xC8AC80, 0xB8785A, 0xC8C0B0, 0xA8604A, 0xC89858, 0x94A4A4]));
            b.In(SurfaceKind.Facade, wall).Walls(-x, -FacadeSize / 4, -z, x, eaves, z, FacadeSize);
            b.In(SurfaceKind.Matt, wall)
                .Ridge(-x, x, -z, z, eaves, eaves + 5, 0.5f, Color.Hex(b.Pick<uint>([0x8E4430, 0x9C5438, 0x4C5058])), wall * 0.9f);
        }
    );

    /// <summary>A hanging bridge that runs along x, its piers in the water at height 0.</summary>
    public static readonly Prop BayBridge = new(
        "bay bridge",
        DrawDistance.Landmark,
        static b =>
        {
            const float span = 330;
            const float end = 900;
            const float deck = 42;
            const float top = 140;
            b.In(SurfaceKind.Matt, 0x9C4430).Box(-end, deck - 5, -10, end, deck, 10);
            foreach (var x in (ReadOnlySpan<float>)[-span, span])
            {
                foreach (var z in (ReadOnlySpan<float>)[-11, 11])
                    b.In(SurfaceKind.Matt, 0x9C4430).Leg(new(x, -5, z), new(x, top, z), 5, 3);
                b.Box(x - 2.5f, top - 12, -11, x + 2.5f, top - 3, 11);
                b.In(SurfaceKind.RedLight, 0xFF3A2A).Bar(new(x, top, 0), new(x, top + 3, 0), 2, 4);
            }
            // Runs from -660 to 660 in steps of 30. As 330 is a multiple of 30, a joint falls
            // exactly on each tower. The deck lamps stand 15 m further on, between the cable
            // lamps.
            for (var x = -2 * span; x < 2 * span; x += 30)
            {
                b.In(SurfaceKind.Matt, 0x9C4430).Bar(Cable(x), Cable(x + 30), 1.3f, 3);
                b.In(SurfaceKind.Lamp, 0x9C4430).Bar(Cable(x), Cable(x) + Vector3.UnitY * 2.6f, 1.6f, 3);
                b.Bar(new(x + 15, deck, 11), new(x + 15, deck + 1.8f, 11), 1.3f, 3);
            }

            static Vector3 Cable(float x)
            {
                // Distance from the nearest low point as a share of the span: 0 in the middle and
                // at the outer ends, 1 at the towers. Squaring it gives the sag: x = 165 gives
                // 0.5, then 0.25, so the height is 44 + 0.25 * 96 = 68.
                var fromLowest = MathF.Min(MathF.Abs(x), 2 * span - MathF.Abs(x)) / span;
                return new(x, float.Lerp(deck + 2, top, fromLowest * fromLowest), 11);
            }
        }
    );
}
