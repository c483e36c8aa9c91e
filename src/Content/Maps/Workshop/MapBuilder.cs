/*
 * Turns a plan into a finished map in one pass: the road, the land shaped around it, the land's
 * triangles, the scenery, and last the collision meshes, drawn pieces and sightlines. Scenery
 * rules return nothing: each gets a Site that carries the shared MapParts. The last steps read
 * those parts, so a rule that ran after them would be missing from the collision or the picture.
 */
namespace Slipline.Content.Maps;

/// <summary>Builds a whole map from its plan.</summary>
internal static class MapBuilder
{
    /// <summary>Metres of land around the road.</summary>
    private const float LandMargin = 2600;

    public static MapModel Build(MapPlan plan)
    {
        var road = new RoadLayout(plan);
        var land = new LandForm(road);
        var triangles = new LandMesher(road, land, LandMargin).Build();

        var ground = new Ground(land, triangles);
        var parts = new MapParts();
        var everywhere = new Site(road, land, ground, parts, 0, road.Length);
        foreach (var landmark in plan.Landmarks)
            landmark.Build(everywhere);
        foreach (var stretch in plan.Stretches)
        {
            var (from, to) = road.RangeOf(stretch);
            // The copy changes only From and To, so the rules of different stretches still add to
            // the same parts.
            foreach (var rule in stretch.Scenery)
                rule.Build(everywhere with { From = from, To = to });
        }
        foreach (var rule in plan.Filling)
            rule.Build(everywhere);

        var collision = new RoadCollision(road);
        var (floor, walls) = land.Yard is { } yard
            ? (yard.BuildGround(), yard.BuildWalls(parts.Solids))
            : (collision.BuildGround(), collision.BuildWalls());
        MapPiece[] pieces =
        [
            .. new RoadSurface(road).Pieces(),
            .. new LandSurface(road, land).Pieces(triangles),
            .. new Sea(road, land).Pieces(triangles),
            .. parts.Diorama.Pieces(),
        ];
        // A map with a yard gets neither sightlines nor buildings.
        var sights = land.Yard == null ? new Sightlines(road, pieces).Find() : [];
        CollisionBox[] buildings = land.Yard == null ? [] : [.. parts.Solids.Where(static solid => solid.HidesACar)];
        return new MapModel(pieces, floor, walls, buildings, [.. parts.Lamps], [.. parts.Movers], [.. parts.Railway], sights);
    }
}
