/*
 * Sets up entities for path finding, as cars that steer or as obstacles to be steered around, by
 * adding flags and components that the path finding systems match on. Most methods return the
 * entity so that calls can be chained.
 */
namespace Slipline.Game.Ai;

public static class AdvancedPathFindExtensions
{
    /// <summary>Lets the path finder set the car's lateral target.</summary>
    public static GameEntity AddAdvancedPathfind(this GameEntity car, AdvancedPathfindConfigEntity config)
    {
        car.isCarPathfind = true;
        // Copies the settings onto the car. The overtaking distance itself is not set here:
        // CalculatePathfindSafeOvertakeDistanceFromSpeedSystem derives it from the curve and the
        // speed, and the car is not steered until it has one.
        return car.ReplaceSafeSidewaysDistance(config.SafeSidewaysDistance)
            .ReplaceObstacleZCheckStartOffset(config.ObstacleZCheckStartOffset)
            .ReplaceObstacleZCheckEndOffsetFromSpeedKmhCurve(config.ObstacleZCheckEndOffsetFromSpeedKmhCurve)
            .ReplaceSafeDistanceToOvertakeFromSpeedKmhCurve(config.SafeDistanceToOvertakeFromSpeedKmhCurve);
    }

    /// <summary>Lets the car wander across the road while nothing is in its way.</summary>
    public static GameEntity AddRandomDeviationWhilePathfinding(this GameEntity car, float startOffsetX) =>
        car.ReplaceRandomTargetOffsetX(startOffsetX);

    /// <summary>Opponents steer around the entity once its rear is that many metres ahead of them.</summary>
    public static GameEntity MakeAsObstacleWhenAheadOfPathfinderAtDistance(this GameEntity entity, float distance)
    {
        entity.isPathfindObstacleWhenAhead = true;
        return entity.ContinueBeingObstacle().ReplacePathfindObstacleWhenAheadActivationDistance(distance);
    }

    /// <summary>
    /// Clears only the general flag. The activation distance and the flag for obstacles ahead
    /// remain, so ContinueBeingObstacle is enough to undo it.
    /// </summary>
    public static GameEntity StopBeingObstacle(this GameEntity entity)
    {
        entity.isPathfindObstacle = false;
        return entity;
    }

    public static GameEntity ContinueBeingObstacle(this GameEntity entity)
    {
        entity.isPathfindObstacle = true;
        return entity;
    }

    public static GameEntity StartDebugPathfind(this GameEntity car)
    {
        car.isDebugPathfind = true;
        return car;
    }

    public static GameEntity StopDebugPathfind(this GameEntity car)
    {
        car.isDebugPathfind = false;
        return car;
    }

    /// <summary>
    /// Can be called whether or not the component is there, as the path finder does on each run for
    /// a car with a free road.
    /// </summary>
    public static GameEntity SafeRemoveDistanceToAheadObstacle(this GameEntity car)
    {
        if (car.hasDistanceToAheadObstacle)
            car.RemoveDistanceToAheadObstacle();
        return car;
    }
}
