/*
 * Covers a stretch of road with a row of bays, each two stations long, and puts a portal at both
 * ends. Build hands every piece to the diorama with a callback that draws it, and registers a
 * light for each bay with a lamp. Bay and Portal take their edges from the same Height and Wall,
 * so a change to either constant moves both.
 */
namespace Slipline.Content.Maps;

/// <summary>A concrete roof against falling rock: it leans on the cliff to the right, and the light comes in between its columns on the left.</summary>
internal sealed record RockGallery : Scenery
{
    private const float Height = 6.4f;
    private const float Wall = 1.3f;
    private const int LampEvery = 3;
    private const uint Concrete = 0xB4ACA0;

    public override void Build(Site site)
    {
        var stations = site.Road.Stations;
        var (first, last) = (stations.At(site.From), stations.At(site.To));
        for (var station = first; station < last; station += 2)
        {
            // Halving the station numbers the bays, so one in three is lit, counted from station 0
            // and not from `first`: of the bays at 10, 12, 14, 16 and 18, those at 12 and 18.
            var (from, to, hasLamp) = (stations[station], stations[station + 2], station / 2 % LampEvery == 0);
            site.Diorama.Shape(site.Road.Point(from, 0), DrawDistance.Far, station, b => Bay(site.Road, b, from, to, hasLamp));
            // The middle of the neon box in Bay (x 1.8 to 2.2, z 4 to 6); move both together.
            if (hasLamp)
                site.Lamps.Add(new LampPost(site.Road.Point(from + 5, 2, Height), 19));
        }
        foreach (var at in (ReadOnlySpan<float>)[stations[first], stations[last + 1]])
            site.Diorama.Shape(site.Road.Point(at, 0), DrawDistance.Far, (int)at, b => Portal(site.Road, b, at));
    }

    private static void Bay(RoadLayout road, PropBuilder b, float from, float to, bool hasLamp)
    {
        var (left, right) = (road.Beside(-1, Wall), road.Beside(1, Wall));
        void Face(float x0, float y0, float x1, float y1) =>
            b.Sheet(road.Point(from, x0, y0), road.Point(to, x0, y0), road.Point(to, x1, y1), road.Point(from, x1, y1), 3);

        b.In(SurfaceKind.Stone, 0xA88468);
        // Each face starts where the previous one ends, which keeps the profile closed: heights
        // 7.0, 6.4, 7.4, then 12.4.
        Face(right, -0.5f, right, Height + 0.6f);
        b.In(SurfaceKind.Matt, Concrete);
        Face(right, Height + 0.6f, left - 1.5f, Height);
        Face(left - 1.5f, Height, left - 1.5f, Height + 1);
        Face(left - 1.5f, Height + 1, right + 14, Height + 6);

        b.Place = road.Place(from, 0);
        b.Leg(new(left - 0.3f, -1, 0), new(left - 0.6f, Height, 0), 0.35f, 0.55f);
        b.Mesh.Face(
            new(right, Height - 0.2f, -0.3f),
            new(left, Height - 0.7f, -0.3f),
            new(left, Height + 0.1f, -0.3f),
            new(right, Height + 0.6f, -0.3f)
        );
        b.Mesh.Face(
            new(left, Height - 0.7f, -0.3f),
            new(right, Height - 0.2f, -0.3f),
            new(right, Height - 0.2f, 0.3f),
            new(left, Height - 0.7f, 0.3f)
        );
        if (hasLamp)
            b.In(SurfaceKind.Neon, 0xFFE0A8).Box(1.8f, Height, 4, 2.2f, Height + 0.15f, 6);
    }

    private static void Portal(RoadLayout road, PropBuilder b, float at)
    {
        var (left, right) = (road.Beside(-1, Wall), road.Beside(1, Wall));
        b.Place = road.Place(at, 0);
        b.In(SurfaceKind.Plaster, Concrete).Box(left - 2, Height - 0.7f, -3, right + 14, Height + 2, 3);
        b.Block(left - 2, -2, -3, left, Height, 3, top: false);
        // Ends at 12.4, level with the top of Bay's roof.
        b.In(SurfaceKind.Stone, 0xA88468).Walls(right, -2, -2.8f, right + 14, Height + 6, 2.8f, 3);
    }
}
