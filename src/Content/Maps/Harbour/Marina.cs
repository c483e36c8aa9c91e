/*
 * Supplies what fills the old basin and its promenade: a yacht, a café terrace and strings of
 * bulbs. The first two are single props whose sizes, colours or guests are drawn at random, and
 * they leave out small parts when b.IsFar is set. FestoonLights is scenery along the road instead:
 * Build walks the site in steps of Every, Hook turns each step into a point in space, and Hang
 * draws one sagging wire between two such points.
 */
namespace Slipline.Content.Maps;

/// <summary>The old basin: moored boats, and the promenade beside them.</summary>
internal static class Marina
{
    /// <summary>
    /// The cream is listed twice, which gives it two of the five places that a pick can hit.
    /// </summary>
    private static readonly uint[] Hulls = [0xF4F0E6, 0xF4F0E6, 0x24486C, 0x8C2C28, 0x2C5C50];
    private static readonly uint[] Cloths = [0xC83848, 0x2C7C68, 0xE8A838, 0x3058A0];

    /// <summary>A sailing boat at its berth: the sail is furled on the boom, and a lamp shines at the masthead.</summary>
    public static readonly Prop Yacht = new(
        "yacht",
        DrawDistance.Midway,
        static b =>
        {
            // The cabin, which is skipped from afar, needs no random value, so a yacht makes the
            // same draws at both distances.
            var (length, mast, hull) = (b.Between(8, 12), b.Between(11, 16), Color.Hex(b.Pick(Hulls)));
            b.In(SurfaceKind.Matt, hull).Hull(length, length * 0.3f, 1.3f, hull);
            b.In(SurfaceKind.Matt, 0xD8D4CC).Bar(new(0, 1, 0.6f), new(0, mast, 0.6f), 0.09f, 3);
            b.In(SurfaceKind.Matt, b.Pick(Cloths)).Bar(new(0, 2.5f, 0.4f), new(0, 2.4f, -length * 0.4f), 0.2f, 4);
            b.In(SurfaceKind.Neon, 0xFFE8B8).Box(-0.12f, mast, 0.48f, 0.12f, mast + 0.24f, 0.72f);
            if (b.IsFar)
                return;
            b.In(SurfaceKind.Matt, 0xF4F0E6).Block(-0.9f, 1, -length * 0.2f, 0.9f, 1.9f, 0.4f);
        }
    );

    /// <summary>Guests under the two sunshades of a café, behind a low fence of flowers.</summary>
    public static readonly Prop Terrace = new(
        "terrace",
        DrawDistance.Midway,
        static b =>
        {
            var cloth = Color.Hex(b.Pick(Cloths));
            foreach (var x in (ReadOnlySpan<float>)[-2, 2])
            {
                b.In(SurfaceKind.Matt, 0xE8E0D0).Bar(new(x, 0, 0), new(x, 2.4f, 0), 0.05f, 3);
                b.In(SurfaceKind.Matt, cloth)
                    .Cone(new(x, 2.3f, 0), 1.8f, 0.8f, b.IsFar ? 5 : 8, cloth, Color.Lerp(cloth, Color.White, 0.35f));
                if (b.IsFar)
                    continue;
                b.In(SurfaceKind.Matt, 0x8C6844).Box(x - 0.55f, 0.72f, -0.55f, x + 0.55f, 0.78f, 0.55f);
                foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                    b.Block(x + side * 0.95f - 0.2f, 0, -0.2f, x + side * 0.95f + 0.2f, 0.48f, 0.2f);
            }
            b.In(SurfaceKind.Matt, 0x5C4C40).Block(-3.8f, 0, 1.7f, 3.8f, 0.5f, 2.1f);
            b.In(SurfaceKind.Matt, 0x54803C).Block(-3.7f, 0.5f, 1.75f, 3.7f, 0.95f, 2.05f);
            if (b.IsFar)
                return;
            // The guests' places are the last draws, so skipping them from afar changes nothing
            // before them. Their z ends at 1.1, short of the flower boxes at 1.7.
            foreach (var x in (ReadOnlySpan<float>)[-3.2f, -0.3f, 3.1f])
                b.Person(new(x, 0, b.Between(-0.8f, 1.1f)), walks: false);
        }
    )
    {
        Solids = [new(7.6f, 1, 3.8f, 0, 0.2f)],
        Lights = [new(new(0, 2, 0), 9, Color: 0xFFB060, Halo: 0)],
    };
}

/// <summary>Coloured bulbs on wires between the lanterns of a <see cref="Row"/> with the same measures.</summary>
internal sealed record FestoonLights(Side Side, float Beside, float Every, float Height) : Scenery
{
    private const float Sag = 0.9f;
    private const int Bulbs = 10;

    private static readonly uint[] Colors = [0xFFD488, 0xFF7858, 0xFFD488, 0x70D0F0];

    /// <summary>
    /// Hooks lie at From + Every / 2 and then Every apart, and a wire is hung only if its far end
    /// is before To. From 0 to 100 with Every = 20, the wires start at 10, 30, 50 and 70. Every
    /// must be above 0, or the loop would not end.
    /// </summary>
    public override void Build(Site site)
    {
        foreach (var side in Site.Factors(Side))
            for (var at = site.From + Every / 2; at + Every < site.To; at += Every)
            {
                var (from, to) = (Hook(site, side, at), Hook(site, side, at + Every));
                site.Diorama.Shape(from, DrawDistance.Midway, (int)at, b => Hang(b, from, to));
            }
    }

    private Vector3 Hook(Site site, int side, float at) => site.Road.Point(at, site.Road.Beside(side, Beside), Height);

    private static void Hang(PropBuilder b, Vector3 from, Vector3 to)
    {
        if (b.IsShadow)
            return;
        const float radius = 0.11f;
        var last = from;
        for (var i = 1; i <= Bulbs; i++)
        {
            var t = i / (float)Bulbs;
            // The drop is a parabola: 0 at both hooks, 0.32 m at t = 0.1 and the full Sag of 0.9 m
            // at t = 0.5.
            var next = Vector3.Lerp(from, to, t) - Vector3.UnitY * (4 * t * (1 - t) * Sag);
            if (!b.IsFar)
                b.In(SurfaceKind.Matt, 0x3C4044).Bar(last, next, 0.02f, 3);
            // The last of the ten pieces ends at a hook, so it gets no bulb and nine hang on a
            // wire. They are drawn from afar too, without the wire.
            if (i < Bulbs)
                b.In(SurfaceKind.Neon, Colors[i % Colors.Length]).Bar(next, next - Vector3.UnitY * (2.4f * radius), radius, 3);
            last = next;
        }
    }
}
