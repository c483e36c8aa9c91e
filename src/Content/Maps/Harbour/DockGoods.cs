namespace Slipline.Content.Maps;

/// <summary>Loose goods on the quays, stacked along x.</summary>
internal static class DockGoods
{
    /// <summary>Large pipes in a pyramid between two stakes.</summary>
    public static readonly Prop Pipes = new(
        "pipes",
        DrawDistance.Midway,
        static b =>
        {
            const float radius = 0.62f,
                half = 6;
            var (paint, mouth) = (Color.Hex(b.Pick<uint>([0x4C7C94, 0xB86838, 0x70787C, 0x3C7458])), Color.Hex(0x1C2024));
            for (var row = 0; row < 3; row++)
            for (var i = 0; i < 4 - row; i++)
            {
                var at = new Vector3(-half, radius * (1 + 1.73f * row), (i - (3 - row) / 2f) * 2 * radius);
                b.In(SurfaceKind.Matt, paint).Drum(at, at + Vector3.UnitX * (2 * half), radius, b.IsFar ? 3 : 7, mouth);
            }
            b.In(SurfaceKind.Matt, 0xD8A028);
            foreach (var x in (ReadOnlySpan<float>)[-4, 4])
            foreach (var z in (ReadOnlySpan<float>)[-2.6f, 2.6f])
                b.Block(x - 0.1f, 0, z - 0.1f, x + 0.1f, 2.2f, z + 0.1f);
        }
    )
    {
        Solids = [new(12, 3, 5)],
    };

    /// <summary>Wooden drums with cable, on their rims.</summary>
    public static readonly Prop CableDrums = new(
        "cable drums",
        DrawDistance.Midway,
        static b =>
        {
            for (var i = 0; i < 3; i++)
            {
                var (radius, x) = (b.Between(1, 1.4f), (i - 1) * 2.9f);
                var cable = b.Pick<uint>([0x20242A, 0xC84830, 0x2C68A0]);
                b.In(SurfaceKind.Matt, cable).Bar(new(x, radius, -0.6f), new(x, radius, 0.6f), radius * 0.75f, b.IsFar ? 3 : 7);
                foreach (var z in (ReadOnlySpan<float>)[-0.7f, 0.6f])
                    b.In(SurfaceKind.Matt, 0xB08C5C).Drum(new(x, radius, z), new(x, radius, z + 0.1f), radius, b.IsFar ? 5 : 9);
            }
        }
    )
    {
        Solids = [new(8.6f, 2.4f, 1.5f)],
    };
}
