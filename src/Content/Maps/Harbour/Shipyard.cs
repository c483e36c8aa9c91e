namespace Slipline.Content.Maps;

/// <summary>A ship on the slipway, ready to be launched.</summary>
internal static class Shipyard
{
    /// <summary>Metres from the ship's middle to the foot of the stem.</summary>
    public const float Stem = 18.5f;

    /// <summary>Metres from the ship's middle to the tip of the bow.</summary>
    public const float Bow = 31;

    private const float Keel = 1.5f;
    private const float Waterline = 5.4f;

    /// <summary>Metres that the texture covers.</summary>
    private const float PlatingSize = 9;
    private const uint Oxide = 0x9C3828;

    /// <summary>
    /// Sections of the hull from the stern to the stem: height of the deck, and half the width and the position at the keel, the water line
    /// and the deck.
    /// </summary>
    private static readonly (float Deck, Vector2 Keel, Vector2 Water, Vector2 Top)[] Sections =
    [
        (10.6f, new(0.8f, -25), new(4.2f, -28), new(5.6f, -31)),
        (10.2f, new(3.4f, -18), new(6.7f, -20), new(6.9f, -21)),
        (10.3f, new(3.4f, 5), new(6.5f, 7), new(6.9f, 8)),
        (11.2f, new(1.5f, 13), new(3.7f, 16), new(5.6f, 20)),
        (12.6f, new(0.5f, 17), new(1.3f, 20.5f), new(2.9f, 27)),
        (14, new(0, Stem), new(0, 22.5f), new(0, Bow)),
    ];

    /// <summary>A coaster on its blocks, with its stern over the water. Its bow points to +z and reaches far over what is in front of it.</summary>
    public static readonly Prop Coaster = new(
        "coaster on the slip",
        DrawDistance.Landmark,
        static b =>
        {
            for (var i = 0; i + 1 < Sections.Length; i++)
            for (var side = -1; side <= 1; side += 2)
            {
                // Seen from outside, a side is built from left to right.
                var (left, right) = side > 0 ? (Sections[i + 1], Sections[i]) : (Sections[i], Sections[i + 1]);
                Strake(b, Oxide, side, left, right, 0, 1);
                Strake(b, 0xE6E2D8, side, left, right, 1, 1.1f);
                Strake(b, 0x274B7A, side, left, right, 1.1f, 1.8f);
                Strake(b, 0xE6E2D8, side, left, right, 1.8f, 2);
            }
            var stern = Sections[0];
            b.In(SurfaceKind.Matt, 0x274B7A).Mesh.Face(At(stern, 1, 1), At(stern, 1, -1), At(stern, 2, -1), At(stern, 2, 1));
            b.In(SurfaceKind.Matt, 0x6E4A40);
            for (var i = 0; i + 1 < Sections.Length; i++)
                b.Mesh.Face(
                    At(Sections[i + 1], 1.8f, -1),
                    At(Sections[i + 1], 1.8f, 1),
                    At(Sections[i], 1.8f, 1),
                    At(Sections[i], 1.8f, -1)
                );
            Bridge(b);
            Supports(b);
            Pennants(b);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var place = b.Place;
                b.Place = Matrix4x4.CreateRotationY(side * MathF.PI / 2) * place;
                b.Written("Line", -6, 6.5f, 6, 9.5f, 7.05f, isLit: true);
                b.Place = place;
                // The anchor.
                b.In(SurfaceKind.Matt, 0x1C1E22).Box(side * 2.3f, 8.4f, 21, side * 3.6f, 10, 22.4f);
            }
        }
    )
    {
        Solids = [new(10, 4, 46, 0, -6)],
        Lights = [new(new(-9, 4, 14), 22, Color: 0xFFB868, Halo: 0), new(new(9, 4, 14), 22, Color: 0xFFB868, Halo: 0)],
    };

    /// <summary>A point on one side: 0 is at the keel, 1 on the water line and 2 at the rail.</summary>
    private static Vector3 At((float Deck, Vector2 Keel, Vector2 Water, Vector2 Top) section, float level, int side)
    {
        var (low, high, part) = level < 1 ? (section.Keel, section.Water, level) : (section.Water, section.Top, level - 1);
        var up = level < 1 ? float.Lerp(Keel, Waterline, level) : float.Lerp(Waterline, section.Deck, part);
        var at = Vector2.Lerp(low, high, part);
        return new(side * at.X, up, at.Y);
    }

    private static void Strake(
        PropBuilder b,
        uint paint,
        int side,
        (float Deck, Vector2 Keel, Vector2 Water, Vector2 Top) left,
        (float Deck, Vector2 Keel, Vector2 Water, Vector2 Top) right,
        float from,
        float to
    ) =>
        b.In(SurfaceKind.Plaster, paint)
            .Sheet(At(left, from, side), At(right, from, side), At(right, to, side), At(left, to, side), PlatingSize);

    private static void Bridge(PropBuilder b)
    {
        b.In(SurfaceKind.Matt, 0xE8E4DA).Block(-5, 9, -27, 5, 15, -17);
        b.Block(-4, 15, -25, 4, 18, -18);
        b.In(SurfaceKind.Matt, 0xB8402C).Block(-1.4f, 18, -25, 1.4f, 21, -22);
        b.In(SurfaceKind.LitWindow, 0xFFFFFF).Pane(-3.6f, 16.1f, 3.6f, 17.3f, -17.95f);
        foreach (var side in (ReadOnlySpan<float>)[-5.05f, 5.05f])
            for (var z = -25.5f; z < -18; z += 2.6f)
                b.SidePane(side, z, 12.4f, z + 1.3f, 13.7f);
        b.In(SurfaceKind.Matt, 0xE0B23A).Bar(new(0, 9, 8), new(0, 21, 8), 0.3f, 4, 0.2f);
        b.Bar(new(0, 11, 8), new(0, 17, -7), 0.18f, 4);
    }

    /// <summary>Flags from the bow over the mast and the funnel to the stern: the launch is near.</summary>
    private static void Pennants(PropBuilder b)
    {
        const int flags = 13;
        if (b.IsFar)
            return;
        ReadOnlySpan<uint> colors = [0xD83C34, 0xF0EADC, 0x2C64B0, 0xF0B830];
        ReadOnlySpan<Vector3> hooks = [new(0, 14.4f, Bow - 1), new(0, 21, 8), new(0, 21.5f, -22), new(0, 11.5f, -30)];
        for (var i = 0; i + 1 < hooks.Length; i++)
        for (var flag = 0; flag < flags; flag++)
        {
            var (from, to) = (
                Vector3.Lerp(hooks[i], hooks[i + 1], flag / (float)flags),
                Vector3.Lerp(hooks[i], hooks[i + 1], (flag + 0.75f) / flags)
            );
            var tip = (from + to) / 2 - Vector3.UnitY * 1.5f;
            b.In(SurfaceKind.Cloth, colors[flag % colors.Length]);
            b.Mesh.Triangle(b.Mesh.Point(from, Vector3.UnitX), b.Mesh.Point(to, Vector3.UnitX), b.Mesh.Point(tip, Vector3.UnitX));
        }
    }

    /// <summary>Keel blocks, and timbers that lean against the hull.</summary>
    private static void Supports(PropBuilder b)
    {
        b.In(SurfaceKind.Matt, 0x8C6A48);
        for (var z = -14; z <= 16; z += b.IsFar ? 12 : 6)
        {
            b.Block(-1.2f, 0, z - 0.6f, 1.2f, Keel, z + 0.6f, top: false);
            if (z > 10)
                continue;
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                b.Bar(new(side * 8.6f, 0, z), new(side * 6.2f, 5, z), 0.2f, 3);
        }
    }
}
