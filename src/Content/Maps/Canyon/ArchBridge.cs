/*
 * Builds the deck as one extruded profile and then both arches in panels along the road. Panel
 * places its bars through Chord, which asks Rise for the height at a joint. Neighbouring panels
 * work out their common joint from the same number, so their bars meet.
 */
namespace Slipline.Content.Maps;

/// <summary>Carries the stretch under two lattice arches of steel, which spring from the gorge's walls below the deck.</summary>
internal sealed record ArchBridge : Scenery
{
    /// <summary>
    /// Even, so that joint 14 lies at the crown, where the diagonals change direction.
    /// </summary>
    private const int Panels = 28;
    private const float ArchOffset = 8.4f;
    private const float Crown = 46;
    private const float Springing = -26;

    /// <summary>Metres above the road below which nothing crosses it.</summary>
    private const float Headroom = 8;

    private const uint Steel = 0xE4E0D8;

    public override void Build(Site site)
    {
        new ExtrudedProfile(
            Side.Both,
            new(0, -0.01f, 2.6f, -0.01f, SurfaceKind.Matt, 0x8C8880),
            new(2.6f, 0, 2.6f, -2.2f, SurfaceKind.Matt, Steel),
            new(2.6f, -2.2f, -site.Road.HalfWidth, -2.2f, SurfaceKind.Matt, 0x64605C)
        )
        {
            Step = 3,
            DrawDistance = DrawDistance.Landmark,
        }.Build(site);
        for (var i = 0; i < Panels; i++)
        {
            // A for loop shares one i among its lambdas; the copy keeps each panel's own number,
            // even if the lambda runs later.
            var panel = i;
            site.Diorama.Shape(Chord(site, panel, 0, isUpper: false), DrawDistance.Landmark, i, b => Panel(site, b, panel));
        }
    }

    /// <summary>
    /// A parabola over the joints: -26 at joints 0 and 28, 28 at joint 7 and 46 at joint 14. The
    /// upper chord lies 6 above at the crown and 15 at the ends.
    /// </summary>
    private static float Rise(int joint, bool isUpper)
    {
        var fromCrown = 2f * joint / Panels - 1;
        return float.Lerp(Crown, Springing, fromCrown * fromCrown) + (isUpper ? 6 + 9 * fromCrown * fromCrown : 0);
    }

    private static Vector3 Chord(Site site, int joint, float offset, bool isUpper) =>
        site.Road.Point(site.From + site.Length * joint / Panels, offset, Rise(joint, isUpper));

    private static void Panel(Site site, PropBuilder b, int i)
    {
        foreach (var x in (ReadOnlySpan<float>)[-ArchOffset, ArchOffset])
        {
            var (lower, upper) = (Chord(site, i, x, isUpper: false), Chord(site, i, x, isUpper: true));
            var (nextLower, nextUpper) = (Chord(site, i + 1, x, isUpper: false), Chord(site, i + 1, x, isUpper: true));
            b.In(SurfaceKind.Matt, Steel).Bar(lower, nextLower, 0.75f);
            b.Bar(upper, nextUpper, 0.6f);
            b.Bar(lower, upper, 0.32f, 3);
            // Mirrored at the crown, so that both halves of the arch look alike.
            b.Bar(i < Panels / 2 ? upper : lower, i < Panels / 2 ? nextLower : nextUpper, 0.28f, 3);
            // Ends at the road's height: a thin hanger where the arch is above it, a thick post
            // where it is below.
            b.Bar(lower, lower - Vector3.UnitY * Rise(i, isUpper: false), Rise(i, isUpper: false) > 0 ? 0.12f : 0.5f, 3);
            // Both ends must clear the traffic, which holds for joints 4 to 24. The two passes of
            // the loop make a cross.
            if (Rise(i, isUpper: false) > Headroom && Rise(i + 1, isUpper: false) > Headroom)
                b.Bar(lower, Chord(site, i + 1, -x, isUpper: false), 0.24f, 3);
            b.In(SurfaceKind.Neon, 0xFFE8C0).Bar(upper + Vector3.UnitY * 0.6f, upper + Vector3.UnitY * 1.3f, 0.4f, 3);
        }
        if (Rise(i, isUpper: false) > Headroom)
            b.In(SurfaceKind.Matt, Steel)
                .Bar(Chord(site, i, -ArchOffset, isUpper: false), Chord(site, i, ArchOffset, isUpper: false), 0.4f);
    }
}
