using Slipline.Engine.Entities;

namespace Slipline.Game.Ai;

/// <summary>
/// Geometry in road coordinates: Z is the total distance along the road, X the offset to the right. A range is
/// (min, max), both ends included.
/// </summary>
public static class PathfindUtils
{
    /// <summary>Cars with a place, a size and a speed on the road.</summary>
    public static readonly Matcher<GameEntity> OnTheRoad = GameMatcher.AllOf(
        GameMatcher.SplineTotalTravelDistance,
        GameMatcher.SplineOffsetX,
        GameMatcher.Size3D,
        GameMatcher.Speed
    );

    public static readonly Matcher<GameEntity> Obstacles = GameMatcher.AllOf(
        GameMatcher.PathfindObstacle,
        GameMatcher.SplineTotalTravelDistance,
        GameMatcher.SplineOffsetX,
        GameMatcher.Size3D
    );

    /// <summary>Metres from the car's front to the other's rear; negative when they are side by side.</summary>
    public static float GapTo(this GameEntity car, GameEntity other) =>
        other.SplineTotalTravelDistance - car.SplineTotalTravelDistance - (other.Size3D.Z + car.Size3D.Z) / 2;

    /// <summary>Cars that only touch do not overlap.</summary>
    public static bool Overlaps(this GameEntity car, GameEntity other) =>
        car.GapTo(other) < 0
        && other.GapTo(car) < 0
        && MathF.Abs(car.SplineOffsetX - other.SplineOffsetX) < (car.Size3D.X + other.Size3D.X) / 2;

    public static Vector2 CalculatePathfinderRaycastRangeZ(GameEntity car) =>
        new(
            car.SplineTotalTravelDistance - car.Size3D.Z / 2 + car.ObstacleZCheckStartOffset,
            car.SplineTotalTravelDistance
                + car.Size3D.Z / 2
                + car.ObstacleZCheckEndOffsetFromSpeedKmhCurve.Evaluate(car.Speed.FromMeterPerSecondToKMH())
        );

    public static Vector2 CalculatePathfinderRaycastRangeX(GameEntity car, float offsetX)
    {
        var reach = car.Size3D.X / 2 + car.SafeSidewaysDistance;
        return new(offsetX - reach, offsetX + reach);
    }

    public static bool IsEntityInRangeZ(GameEntity entity, Vector2 range) =>
        Overlaps(entity.SplineTotalTravelDistance, entity.Size3D.Z, range);

    public static bool IsEntityInRangeX(GameEntity entity, Vector2 range) => Overlaps(entity.SplineOffsetX, entity.Size3D.X, range);

    public static void FindObstaclesInRangeZ(GameEntity car, Vector2 range, Group<GameEntity> obstacles, List<GameEntity> result)
    {
        result.Clear();
        foreach (var obstacle in obstacles)
            if (obstacle != car && IsEntityInRangeZ(obstacle, range) && CountsFor(car, obstacle))
                result.Add(obstacle);
    }

    public static void FindObstaclesInRangeX(GameEntity car, Vector2 range, List<GameEntity> candidates, List<GameEntity> result)
    {
        result.Clear();
        foreach (var candidate in candidates)
            if (candidate != car && IsEntityInRangeX(candidate, range))
                result.Add(candidate);
    }

    public static GameEntity? FindClosestEntity(List<GameEntity> entities) => FindExtreme(entities, sign: -1);

    public static GameEntity? FindMostDistantEntity(List<GameEntity> entities) => FindExtreme(entities, sign: 1);

    /// <summary>The closest obstacle that the car would meet at this offset. Leaves the whole corridor's obstacles in the Z list.</summary>
    public static GameEntity? FindAheadObstacle(
        GameEntity car,
        float offsetX,
        Group<GameEntity> obstacles,
        List<GameEntity> inRangeZ,
        List<GameEntity> inRangeX
    )
    {
        FindObstaclesInRangeZ(car, CalculatePathfinderRaycastRangeZ(car), obstacles, inRangeZ);
        FindObstaclesInRangeX(car, CalculatePathfinderRaycastRangeX(car, offsetX), inRangeZ, inRangeX);
        return FindClosestEntity(inRangeX);
    }

    // An overlap, not a test of the two ends: a lorry can be longer or wider than the range.
    private static bool Overlaps(float centre, float size, Vector2 range) => centre - size / 2 <= range.Y && centre + size / 2 >= range.X;

    private static bool CountsFor(GameEntity car, GameEntity obstacle) =>
        !obstacle.isPathfindObstacleWhenAhead || car.GapTo(obstacle) > obstacle.PathfindObstacleWhenAheadActivationDistance;

    private static GameEntity? FindExtreme(List<GameEntity> entities, int sign)
    {
        GameEntity? found = null;
        foreach (var entity in entities)
            if (found == null || sign * entity.SplineTotalTravelDistance > sign * found.SplineTotalTravelDistance)
                found = entity;
        return found;
    }
}
