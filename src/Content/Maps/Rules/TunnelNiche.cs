namespace Slipline.Content.Maps;

/// <summary>A lit niche in a tunnel's wall, with the door of an escape route, a telephone and hydrants.</summary>
internal static class TunnelNiche
{
    private const float HalfWidth = 2.3f;
    private const float Height = 2.9f;

    /// <param name="wall">Metres from the road's middle to the wall, negative on the left.</param>
    /// <param name="z">The middle of the niche along the road.</param>
    public static void Add(PropBuilder b, float wall, float z)
    {
        var inwards = -MathF.Sign(wall);

        void Panel(uint color, float outward, float z0, float y0, float z1, float y1)
        {
            // The face that looks across the road has its start on the right, as seen from there.
            var (x, from, to) = (wall + inwards * outward, z + (inwards > 0 ? z1 : z0), z + (inwards > 0 ? z0 : z1));
            b.In(SurfaceKind.Neon, color).Mesh.Face(new(x, y0, from), new(x, y0, to), new(x, y1, to), new(x, y1, from));
        }

        void Case(uint color, float outward, float z0, float y0, float z1, float y1) =>
            b.In(SurfaceKind.Neon, color)
                .Box(MathF.Min(wall, wall + inwards * outward), y0, z + z0, MathF.Max(wall, wall + inwards * outward), y1, z + z1);

        Panel(0x1C7850, 0.1f, -HalfWidth, 0, HalfWidth, Height);
        if (b.IsFar)
            return;
        Panel(0xD8F0E0, 0.16f, -HalfWidth, Height, HalfWidth, Height + 0.14f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            Panel(0xD8F0E0, 0.16f, side * HalfWidth - 0.07f, 0, side * HalfWidth + 0.07f, Height);
        Panel(0x105038, 0.12f, -0.72f, 0, 0.72f, 2.3f);
        Panel(0xE8ECE4, 0.14f, -0.6f, 0.04f, 0.6f, 2.2f);
        Panel(0x5C7C70, 0.16f, -0.25f, 1.4f, 0.25f, 1.9f);
        Panel(0x30343A, 0.2f, -0.5f, 1, -0.2f, 1.07f);
        Case(0xF08020, 0.3f, 1.1f, 0.9f, 1.75f, 1.9f);
        Panel(0xF8F0E0, 0.32f, 1.2f, 1.5f, 1.65f, 1.75f);
        Case(0xD03024, 0.3f, -1.8f, 0.7f, -1.1f, 1.8f);
        // The sign stands out, to be read along the road.
        Case(0x30E088, 0.95f, -0.07f, Height + 0.3f, 0.07f, Height + 0.9f);
        Case(0xF4FFF8, 0.75f, -0.09f, Height + 0.5f, 0.09f, Height + 0.7f);
    }
}
