using Slipline.Content.Maps.Rules;

namespace Slipline.Content.Maps.Workshop;

/// <summary>Builds a whole map from its plan.</summary>
internal static class MapBuilder
{
    /// <summary>How far the land goes on around the road.</summary>
    private const float LandMargin = 2600;

    public static MapModel Build(MapPlan plan)
    {
        var road = new RoadLayout(plan);
        var land = new LandForm(road);
        var triangles = new LandMesher(road, land, LandMargin).Build();

        var (diorama, lamps, solids) = (new Diorama(), new List<LampPost>(), new List<Solid>());
        foreach (var stretch in plan.Stretches)
        {
            var (from, to) = road.RangeOf(stretch);
            var site = new Site(road, land, diorama, lamps, solids, from, to);
            foreach (var rule in stretch.Scenery) rule.Build(site);
        }
        var whole = new Site(road, land, diorama, lamps, solids, 0, road.Length);
        foreach (var landmark in plan.Landmarks) landmark.Build(whole);

        var collision = new RoadCollision(road);
        return new MapModel([
            .. new RoadSurface(road).Pieces(),
            .. new LandSurface(road).Pieces(triangles),
            .. new Sea(road, land).Pieces(triangles),
            .. diorama.Pieces(),
        ], collision.BuildGround(), collision.BuildWalls(), lamps);
    }
}
