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

        var ground = new Ground(land, triangles);
        var parts = new MapParts();
        foreach (var stretch in plan.Stretches)
        {
            var (from, to) = road.RangeOf(stretch);
            foreach (var rule in stretch.Scenery) rule.Build(new(road, land, ground, parts, from, to));
        }
        foreach (var landmark in plan.Landmarks) landmark.Build(new(road, land, ground, parts, 0, road.Length));

        var collision = new RoadCollision(road);
        var (floor, walls) = land.Yard is { } yard
            ? (yard.BuildGround(), yard.BuildWalls(parts.Solids))
            : (collision.BuildGround(), collision.BuildWalls());
        return new MapModel([
            .. new RoadSurface(road).Pieces(),
            .. new LandSurface(road, land).Pieces(triangles),
            .. new Sea(road, land).Pieces(triangles),
            .. parts.Diorama.Pieces(),
        ], floor, walls, [.. parts.Lamps], [.. parts.Movers], [.. parts.Railway]);
    }
}
