/*
 * Defines two props whose shapes are drawn by functions that get a PropBuilder, in metres round
 * the prop's own origin. Passers scatters walking people; BusStop builds a shelter with its sign,
 * and returns early for the far mesh, so whatever must be seen from a distance has to come before
 * that return. Its lamp is a glowing box, while the light it casts is set apart in Lights.
 */
namespace Slipline.Content.Maps;

/// <summary>People on the city's pavements, and the places where they wait.</summary>
internal static class StreetLife
{
    /// <summary>Some people on their way along the pavement.</summary>
    public static readonly Prop Passers = new(
        "passers-by",
        DrawDistance.Near,
        static b =>
        {
            // Places 2.8 m apart, shifted by up to 0.9 m, keep neighbours at least 1 m apart along
            // x.
            for (var i = -1; i <= 1; i++)
                b.Person(new(i * 2.8f + b.Between(-0.9f, 0.9f), 0, b.Between(-1.6f, 1.6f)), walks: true);
        }
    );

    /// <summary>A glazed shelter with a lit advert at its end, and people who wait.</summary>
    public static readonly Prop BusStop = new(
        "bus stop",
        DrawDistance.Midway,
        static b =>
        {
            const float half = 3;
            const float back = -0.9f;
            const float roof = 2.7f;
            b.In(SurfaceKind.Matt, 0x2C3438).Box(-half - 0.2f, roof, back - 0.2f, half + 0.2f, roof + 0.16f, 1.1f);
            b.In(SurfaceKind.Neon, 0xD8F0FF).Box(-half, roof - 0.1f, 0.9f, half, roof, 1.05f);
            b.BusSign(half + 0.5f, 0.7f);
            b.In(SurfaceKind.Matt, 0x9CBCC8).Pane(-half, 0.3f, half, roof, back);
            // Both posters hang at the -x end, one on each face: at -2.92 looking inwards and at
            // -3.08 looking outwards.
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

    /// <summary>A sign on a post, which shows the front of a bus to both directions of the road.</summary>
    private static void BusSign(this PropBuilder b, float x, float z)
    {
        const float height = 3.5f;
        const uint blue = 0x2C78C8;
        b.In(SurfaceKind.Matt, 0x2C3438).Bar(new(x, 0, z), new(x, height, z), 0.05f);
        Plate(blue, 0.06f, -0.5f, -0.5f, 0.5f, 0.5f);
        if (b.IsFar)
            return;
        const uint white = 0xF4F4F0;
        // Each layer is thicker than the one it covers, so it stands out by 0.02 m on both faces
        // of the sign and never shares a plane with it.
        Plate(white, 0.08f, -0.3f, -0.26f, 0.3f, 0.36f);
        Plate(white, 0.08f, -0.26f, -0.38f, -0.12f, -0.26f);
        Plate(white, 0.08f, 0.12f, -0.38f, 0.26f, -0.26f);
        Plate(blue, 0.1f, -0.23f, -0.06f, 0.23f, 0.26f);

        // Low and high count from the top of the post, left and right run along z.
        void Plate(uint color, float depth, float left, float low, float right, float high) =>
            b.In(SurfaceKind.Neon, color).Box(x - depth, height + low, z + left, x + depth, height + high, z + right);
    }
}
