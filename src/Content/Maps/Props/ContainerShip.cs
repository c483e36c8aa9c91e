namespace Slipline.Content.Maps;

/// <summary>The shape of a ship with containers on deck. Its bow points to +z, its water line is at height 0.</summary>
internal static class ContainerShip
{
    private const float Keel = -0.5f;
    private const float Bulwark = 1.4f;
    private const float PlatingSize = 90;

    /// <summary>Sections of the hull from the stern to the bow: half its width and its position, on deck and in the water.</summary>
    private static readonly (float Top, float DeckX, float DeckZ, float WaterX, float WaterZ)[] Sections =
    [
        (10.5f, 12, -95, 9, -92),
        (10.5f, 14, -78, 13.4f, -76),
        (10.5f, 14, 42, 14, 40),
        (11.5f, 12, 70, 8.5f, 66),
        (13, 6.5f, 88, 2.5f, 80),
        (14, 0, 97, 0, 86),
    ];

    /// <summary>Lamps on the rails of both sides.</summary>
    public static readonly Vector3[] Lamps =
    [
        .. from lamp in (Vector3[])
            [
                new(12.8f, 10.8f, -88),
                new(14, 10.8f, -60),
                new(14, 10.8f, -20),
                new(14, 10.8f, 20),
                new(12.7f, 11.4f, 60),
                new(3.6f, 13.7f, 92),
            ]
        from side in (int[])[-1, 1]
        select lamp with
        {
            X = lamp.X * side,
        },
    ];

    public static void Build(PropBuilder b)
    {
        var paint = Color.Hex(b.Pick<uint>([0x23405E, 0x7A2A26, 0x2C4A40]));
        Hull(b, paint);
        Bridge(b);
        Cargo(b);
        b.In(SurfaceKind.Lamp, 0xFFF4DC);
        foreach (var lamp in Lamps)
            b.Bar(lamp - Vector3.UnitY * 0.3f, lamp + Vector3.UnitY * 0.3f, 0.28f, 3);
        if (!b.IsFar)
            Fittings(b);
    }

    private static void Hull(PropBuilder b, Color paint)
    {
        for (var i = 0; i + 1 < Sections.Length; i++)
        for (var side = -1; side <= 1; side += 2)
        {
            // Seen from outside, a side is built from left to right.
            var (left, right) = side > 0 ? (Sections[i + 1], Sections[i]) : (Sections[i], Sections[i + 1]);
            Strakes(b, paint, height => At(left, height, side), height => At(right, height, side), left.Top, right.Top);
        }
        var stern = Sections[0];
        Strakes(b, paint, height => At(stern, height, 1), height => At(stern, height, -1), stern.Top, stern.Top);

        b.In(SurfaceKind.Matt, 0x6E4A40);
        for (var i = 0; i + 1 < Sections.Length; i++)
        {
            var (aft, fore) = (Sections[i], Sections[i + 1]);
            var (aftDeck, foreDeck) = (aft.Top - Bulwark, fore.Top - Bulwark);
            b.Mesh.Face(At(fore, foreDeck, -1), At(fore, foreDeck, 1), At(aft, aftDeck, 1), At(aft, aftDeck, -1));
        }
    }

    /// <summary>One stretch of the side, from the red paint under water to the white rail.</summary>
    private static void Strakes(
        PropBuilder b,
        Color paint,
        Func<float, Vector3> left,
        Func<float, Vector3> right,
        float leftTop,
        float rightTop
    )
    {
        Strake(SurfaceKind.Matt, Color.Hex(0x9A3428), Keel, Keel, 1.7f, 1.7f);
        Strake(SurfaceKind.Matt, Color.Hex(0xE6E2D8), 1.7f, 1.7f, 2.1f, 2.1f);
        Strake(SurfaceKind.Ribbed, paint, 2.1f, 2.1f, leftTop - Bulwark, rightTop - Bulwark);
        Strake(SurfaceKind.Matt, Color.Hex(0xDCD8CE), leftTop - Bulwark, rightTop - Bulwark, leftTop, rightTop);

        void Strake(SurfaceKind kind, Color color, float leftLow, float rightLow, float leftHigh, float rightHigh) =>
            b.In(kind, color).Sheet(left(leftLow), right(rightLow), right(rightHigh), left(leftHigh), PlatingSize);
    }

    private static Vector3 At((float Top, float DeckX, float DeckZ, float WaterX, float WaterZ) section, float height, int side)
    {
        var up = (height - Keel) / (section.Top - Keel);
        return new(side * float.Lerp(section.WaterX, section.DeckX, up), height, float.Lerp(section.WaterZ, section.DeckZ, up));
    }

    private static void Bridge(PropBuilder b)
    {
        const float front = -70;
        const float back = -82;
        b.In(SurfaceKind.Matt, 0xE4E0D6).Block(-11, 8, back, 11, 30, front);
        b.Box(-14, 27, -80, 14, 30, -73);
        b.In(SurfaceKind.Matt, 0xD0482F).Block(-3, 30, -81, 3, 35, -75);
        b.In(SurfaceKind.Matt, 0x26282C).Block(-3, 35, -81, 3, 37, -75);
        b.In(SurfaceKind.LitWindow, 0xFFFFFF).Pane(-12, 28, 12, 29.4f, front + 0.1f);
        for (var floor = 12.5f; floor < 26; floor += 3.4f)
        {
            for (var x = -9.5f; x < 9; x += 4)
                b.Pane(x, floor, x + 2.4f, floor + 1.2f, front + 0.1f);
            for (var z = back + 1.5f; z < front - 2; z += 3.6f)
            {
                b.SidePane(11.1f, z, floor, z + 1.8f, floor + 1.2f);
                b.SidePane(-11.1f, z, floor, z + 1.8f, floor + 1.2f);
            }
        }
    }

    private static void Cargo(PropBuilder b)
    {
        for (var bay = 0; bay < 8; bay++)
        {
            var (place, wide) = (b.Place, bay > 6 ? 4 : 5);
            // Containers lie along the ship.
            b.Place = Matrix4x4.CreateRotationY(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 9.2f, -56 + bay * 14) * place;
            var high = (int)b.Between(3, 6);
            for (var row = -wide; row < wide; row++)
            {
                var corner = new Vector3(-Containers.Length / 2, 0, row * Containers.Width);
                Containers.Stack(
                    b,
                    corner,
                    high,
                    (int)b.Between(0, ContainerPainter.Rows),
                    [row == -wide ? 0 : high, 0, row == wide - 1 ? 0 : high, 0]
                );
            }
            b.Place = place;
        }
    }

    /// <summary>Portholes, anchors, lifeboats, the foremast and the owner's name on both sides.</summary>
    private static void Fittings(PropBuilder b)
    {
        b.In(SurfaceKind.Matt, 0xE8E4DA).Bar(new(0, 12, 84), new(0, 24, 84), 0.35f, 4, 0.2f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.In(SurfaceKind.Matt, 0xE0702A).Box(side * 11.2f, 17.4f, -80, side * 13.4f, 19.6f, -73);
            b.In(SurfaceKind.Matt, 0x1C1E22);
            // The anchor.
            b.Box(side * 7, 6, 75.6f, side * 8.7f, 8.4f, 77.4f);
            for (var z = -74; z < -48; z += 4)
                b.SidePane(side * 14.05f, z, 6.6f, z + 0.9f, 7.5f);
            var place = b.Place;
            b.Place = Matrix4x4.CreateRotationY(side * MathF.PI / 2) * place;
            b.Written("Line", -14, 3.2f, 14, 8.2f, 14.1f);
            b.Place = place;
        }
    }
}
