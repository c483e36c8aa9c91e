/*
 * Describes the freight trains as a TrainService whose list holds one builder action per vehicle:
 * two engines, then wagons picked from Kinds. Each builder calls Frame first and then sets its own
 * surface and body, centred on z = 0 with +z as the front. Most lengths follow from Half, but the
 * containers have fixed ones.
 */
namespace Slipline.Content.Maps;

/// <summary>Two diesel engines and 400 m of boxcars, tankers and stacked containers. Each wagon is a single draw.</summary>
internal static class FreightTrain
{
    private const int WagonCount = 24;
    private const float Half = Trains.WagonLength / 2;

    /// <summary>
    /// Must stay above Service: static fields are initialised in the order of the text, and Service
    /// reads this array while it is being built. It picks with i * 2 / 3, which runs 0, 0, 1, 2, 2,
    /// 3, so some neighbours share a kind.
    /// </summary>
    private static readonly Action<PropBuilder>[] Kinds =
    [
        static b => Boxcar(b, 0x804430),
        static b => Containers(b, 0x2C64A0, 0xD8D4C8),
        static b => Tanker(b, 0x484A50),
        static b => Containers(b, 0xC85830, 0x3C8464),
        static b => Boxcar(b, 0xA88440),
        static b => Tanker(b, 0xD0D0CC),
    ];

    /// <summary>Trains are visible from anywhere on the open flats.</summary>
    public static readonly TrainService Service = new(
        Count: 3,
        Speed: 75,
        [
            Engine,
            Engine,
            .. Enumerable.Range(0, WagonCount).Select(static i => Kinds[(int)(PositionRandom.Roll(i * 2 / 3, 0, 3) * Kinds.Length)]),
        ]
    )
    {
        VisibleRange = 10_000,
    };

    private static void Engine(PropBuilder b)
    {
        Frame(b);
        b.In(SurfaceKind.Matt, 0xE88828).Block(-1.05f, 1.3f, -Half + 0.6f, 1.05f, 4.2f, 3.5f);
        b.Block(-1.5f, 1.3f, 3.5f, 1.5f, 4.5f, 6);
        b.Frustum(1.3f, -1.3f, 1.3f, 6, Half - 0.4f, 3.2f, 0.2f, 6, Half - 0.9f);
        // The dark band stands 3 cm out from the cab, so it isn't hidden in the cab's walls.
        b.In(SurfaceKind.Matt, 0x20282C).Block(-1.53f, 3.4f, 4, 1.53f, 4.1f, 6.03f, top: false);
        b.Block(-1.08f, 3.3f, -Half + 1, 1.08f, 4.3f, -2);
        b.In(SurfaceKind.AlwaysLit, 0xFFF0D0).Box(-0.35f, 2.4f, Half - 0.8f, 0.35f, 2.9f, Half - 0.5f);
    }

    private static void Boxcar(PropBuilder b, uint color)
    {
        Frame(b);
        b.In(SurfaceKind.Matt, color).Block(-1.5f, 1.3f, -Half + 0.4f, 1.5f, 4.6f, Half - 0.4f);
        b.In(SurfaceKind.Matt, Color.Hex(color) * 0.78f).Block(-1.58f, 1.4f, -1.8f, 1.58f, 4.3f, 1.8f, top: false);
        Ribs(b, 1.53f, 1.3f, 4.6f, Half - 0.4f);
    }

    private static void Tanker(PropBuilder b, uint color)
    {
        Frame(b);
        b.In(SurfaceKind.Matt, color).Drum(new(0, 2.8f, -Half + 0.8f), new(0, 2.8f, Half - 0.8f), 1.5f, 8);
        b.Block(-0.5f, 4.1f, -0.6f, 0.5f, 4.7f, 0.6f);
    }

    private static void Containers(PropBuilder b, uint lower, uint upper)
    {
        Frame(b);
        // The lower container needs no top, since the longer upper one covers it.
        b.In(SurfaceKind.Matt, lower).Block(-1.25f, 1.1f, -6.2f, 1.25f, 3.3f, 6.2f, top: false);
        b.In(SurfaceKind.Matt, upper).Block(-1.25f, 3.3f, -7.2f, 1.25f, 5.4f, 7.2f);
        Ribs(b.In(SurfaceKind.Matt, Color.Hex(lower) * 0.8f), 1.28f, 1.2f, 3.2f, 6.2f);
        Ribs(b.In(SurfaceKind.Matt, Color.Hex(upper) * 0.8f), 1.28f, 3.4f, 5.3f, 7.2f);
    }

    /// <summary>Ribs on the side of a boxcar that faces the road.</summary>
    private static void Ribs(PropBuilder b, float x, float low, float high, float halfLength)
    {
        // Stopping 0.3 early keeps the last rib inside the end: for a half length of 6.2 ten ribs
        // are drawn, the last from 5.5 to 5.8.
        for (var z = -halfLength; z < halfLength - 0.3f; z += 1.3f)
            b.SidePane(x, z, low, z + 0.3f, high);
    }

    private static void Frame(PropBuilder b)
    {
        b.In(SurfaceKind.Matt, 0x2C2A2A).Block(-1.4f, 0.9f, -Half, 1.4f, 1.3f, Half);
        foreach (var z in (ReadOnlySpan<float>)[-Half + 1, Half - 4])
            b.Block(-1.1f, 0, z, 1.1f, 0.9f, z + 3, top: false);
    }
}
