/*
 * Lays out the dam along its stretch: Build sweeps two concrete profiles beside the road, sets
 * rows of pylons and intake towers, puts a crane over the middle and adds the lake as a separate
 * shape. The props are static and know nothing of the site; everything that depends on the stretch
 * is worked out in Build and Lake. The water takes its level and outer edge from CanyonLand, not
 * from the road.
 */
namespace Slipline.Content.Maps;

/// <summary>Carries the stretch on its crest, with the lake and its intake towers on the right and the gorge on the left.</summary>
internal sealed record Dam : Scenery
{
    private const float PylonEvery = 32;
    private const float LakeOverlap = 200;
    private const float WaterStep = 50;
    private const uint Concrete = 0xD4C8B0;

    private static readonly Prop Pylon = new(
        "dam pylon",
        DrawDistance.Far,
        static b =>
        {
            b.In(SurfaceKind.Matt, Concrete).Leg(new(0, -4, 0), new(0, 4.6f, 0), 0.6f, 0.42f);
            b.In(SurfaceKind.Neon, 0xFFE0A8).Leg(new(0, 4.6f, 0), new(0, 5.4f, 0), 0.3f, 0.36f);
            b.In(SurfaceKind.Matt, Concrete).Spire(new(0, 5.4f, 0), 0.5f, 0.7f, Color.Hex(0x58907C));
        }
    )
    {
        Lights = [new(new(0, 5, 0.45f), 14)],
    };

    /// <summary>A tower in the lake with a footbridge to the crest, along +z.</summary>
    private static readonly Prop IntakeTower = new(
        "intake tower",
        DrawDistance.Landmark,
        static b =>
        {
            const int ribs = 10;
            b.In(SurfaceKind.Matt, 0xA89C88).Bar(new(0, -14, 0), new(0, 14, 0), 6.4f, ribs);
            b.In(SurfaceKind.Neon, 0xFFD090).Bar(new(0, 14, 0), new(0, 16.5f, 0), 6, ribs);
            b.In(SurfaceKind.Matt, Concrete).Drum(new(0, 16.5f, 0), new(0, 18.5f, 0), 7.4f, ribs);
            // The footbridge starts inside the tower's 6.4 m wall and ends 27 m out, 2 m short of
            // the 29 that Build gives the row, so these numbers have to change together.
            b.Box(-1.5f, -0.8f, 6, 1.5f, 0.9f, 27);
            for (var i = 0; i < ribs; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / ribs);
                b.Bar(new(sin * 7.2f, -14, cos * 7.2f), new(sin * 6.6f, 16.5f, cos * 6.6f), 0.8f, 3);
            }
            b.In(SurfaceKind.Matt, 0x58907C).Bar(new(0, 18.5f, 0), new(0, 22.5f, 0), 6, ribs, 0);
        }
    );

    /// <summary>The crane that lifts the sluice gates, astride the road.</summary>
    private static readonly Prop Crane = new(
        "gate crane",
        DrawDistance.Landmark,
        static b =>
        {
            b.In(SurfaceKind.Matt, 0xE0A828).Box(-15, 11, -2.2f, 10, 13, 2.2f);
            // The feet stand 4.5 m out along z and lean in to 1.6, which keeps their tops under
            // the beam's half depth of 2.2.
            foreach (var x in (ReadOnlySpan<float>)[-8.4f, 8.4f])
            foreach (var z in (ReadOnlySpan<float>)[-1, 1])
                b.Leg(new(x, -1, z * 4.5f), new(x, 11, z * 1.6f), 0.4f, 0.55f);
            b.In(SurfaceKind.Matt, 0xE8E4D8).Box(-13, 13, -2, -7, 16, 2);
            b.Written("Dam", -4, 10.9f, 4, 13, 2.3f, isLit: true);
        }
    );

    public override void Build(Site site)
    {
        // Each strip starts where the one before it ends, at (3.4, 0) and then (5, -14); move both
        // ends together or the wall opens.
        new ExtrudedProfile(
            Side.Left,
            new(0.7f, 0, 3.4f, 0, SurfaceKind.Matt, Concrete),
            new(3.4f, 0, 5, -14, SurfaceKind.Matt, Concrete),
            new(5, -14, 48, -90, SurfaceKind.Matt, 0xC0B49C)
        )
        {
            Step = 3,
            DrawDistance = DrawDistance.Landmark,
        }.Build(site);
        new ExtrudedProfile(Side.Right, new(0, 0, 3, 0, SurfaceKind.Matt, Concrete), new(3, 0, 3.5f, -10, SurfaceKind.Matt, Concrete))
        {
            Step = 3,
        }.Build(site);
        new Row(Side.Both, 1.9f, PylonEvery, Pylon) { LiftFromRoad = 0 }.Build(site);
        new Row(Side.Right, 29, site.Length / 4, IntakeTower) { LiftFromRoad = 0 }.Build(site);
        new Overhead(Crane, site.From + site.Length / 2).Build(site);
        site.Diorama.Shape(site.Road.Point(site.From, 0), DrawDistance.Landmark, 0, b => Lake(site, b));
    }

    private static void Lake(Site site, PropBuilder b)
    {
        if (b.IsShadow)
            return;
        b.In(SurfaceKind.Sea, 0x16506C);
        // Adds a vertex and returns its index. The road gives only x and z, so the water stays
        // level on a sloping road, and texture coordinates from world positions match where quads
        // meet.
        uint Corner(float distance, float offset)
        {
            var at = site.Road.Point(distance, offset) with { Y = CanyonLand.LakeLevel };
            return b.Mesh.Point(at, Vector3.UnitY, new Vector2(at.X, at.Z) / 40);
        }
        // The last quad can overshoot by less than a step: with To + LakeOverlap at 1510 and a
        // quad starting at 1500, the water ends at 1550.
        for (var at = site.From - LakeOverlap; at < site.To + LakeOverlap; at += WaterStep)
            b.Mesh.Quad(
                Corner(at, 3),
                Corner(at + WaterStep, 3),
                Corner(at + WaterStep, CanyonLand.LakeReach),
                Corner(at, CanyonLand.LakeReach)
            );
    }
}
