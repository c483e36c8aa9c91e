namespace Slipline.Content.Maps;

/// <summary>People on the city's pavements, and the places where they wait.</summary>
internal static class StreetLife
{
    private static readonly uint[] Coats = [0xC83848, 0x2C5C88, 0xE8B040, 0x3C7860, 0xE8E4DC, 0x54446C, 0xD87848, 0x30343C];
    private static readonly uint[] Trousers = [0x2C3444, 0x40382F, 0x5C6470, 0x1E2024];
    private static readonly uint[] Skins = [0xE0AC88, 0xB47C58, 0x7C5038, 0xE8BC9C];
    private static readonly uint[] Hairs = [0x2A2018, 0x5C3C24, 0xB48C50, 0x1A1A1C];

    /// <summary>Some people on their way along the pavement.</summary>
    public static readonly Prop Passers = new(
        "passers-by",
        DrawDistance.Near,
        static b =>
        {
            for (var i = 0; i < 4; i++)
                b.Person(new(i * 2.1f - 3.2f + b.Between(-0.7f, 0.7f), 0, b.Between(-1.6f, 1.6f)), walks: true);
        }
    );

    /// <summary>A glazed shelter with a lit advert at its end, and people who wait.</summary>
    public static readonly Prop BusStop = new(
        "bus stop",
        DrawDistance.Midway,
        static b =>
        {
            const float half = 3,
                back = -0.9f,
                roof = 2.7f;
            b.In(SurfaceKind.Matt, 0x2C3438).Box(-half - 0.2f, roof, back - 0.2f, half + 0.2f, roof + 0.16f, 1.1f);
            b.In(SurfaceKind.Neon, 0xD8F0FF).Box(-half, roof - 0.1f, 0.9f, half, roof, 1.05f);
            b.In(SurfaceKind.Neon, 0x2C78C8).Box(half + 0.3f, 2.2f, 0.2f, half + 0.42f, 3.4f, 1.2f);
            b.In(SurfaceKind.Matt, 0x9CBCC8).Pane(-half, 0.3f, half, roof, back);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                b.Poster(PosterKind.Advert, b.AnyPoster(), new(-half - side * 0.08f, 1.75f, 0), Vector3.UnitX * -side, 2.6f);
            if (b.IsFar)
                return;
            b.In(SurfaceKind.Matt, 0x2C3438);
            foreach (var x in (ReadOnlySpan<float>)[-half, 0, half])
                b.Bar(new(x, 0, back + 0.1f), new(x, roof, back + 0.1f), 0.05f, 3);
            b.In(SurfaceKind.Matt, 0x9A6B43).Box(-1.6f, 0.45f, back + 0.15f, 1.6f, 0.52f, back + 0.6f);
            for (var i = 0; i < 3; i++)
                b.Person(new(i * 1.7f - 1.2f, 0, b.Between(-0.1f, 0.6f)), walks: false);
        }
    )
    {
        Lights = [new(new(0, 2.5f, 0.5f), 10, Color: 0xA8C8E0, Halo: 0)],
    };

    /// <summary>A standing or walking person. From afar only the coat is left.</summary>
    public static void Person(this PropBuilder b, Vector3 foot, bool walks)
    {
        var (coat, trousers, skin, hair) = (b.Pick(Coats), b.Pick(Trousers), Color.Hex(b.Pick(Skins)), Color.Hex(b.Pick(Hairs)));
        var (size, stride) = (b.Between(0.92f, 1.08f), walks ? b.Between(0.12f, 0.3f) : 0.04f);
        Vector3 At(float x, float y, float z = 0) => foot + new Vector3(x, y, z) * size;
        b.In(SurfaceKind.Matt, coat).Bar(At(0, 0.78f), At(0, 1.46f), 0.17f, b.IsFar ? 3 : 5, 0.22f);
        if (b.IsFar)
            return;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.In(SurfaceKind.Matt, coat).Bar(At(0, 1.42f, side * 0.23f), At(-side * stride, 0.8f, side * 0.29f), 0.06f, 3);
            b.In(SurfaceKind.Matt, trousers).Bar(At(side * stride, 0, side * 0.1f), At(0, 0.85f, side * 0.08f), 0.08f, 3, 0.1f);
        }
        b.In(SurfaceKind.Matt, 0).Lump(At(0, 1.66f), new Vector3(0.12f, 0.16f, 0.12f) * size, 5, skin, hair);
    }
}
