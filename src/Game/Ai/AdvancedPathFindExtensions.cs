namespace Slipline.Game.Ai;

public static class AdvancedPathFindExtensions
{
    /// <summary>Opponents steer around it once its rear is that many metres ahead of them.</summary>
    public static GameEntity MakeAsObstacleWhenAheadOfPathfinderAtDistance(this GameEntity entity, float distance)
    {
        entity.isPathfindObstacle = entity.isPathfindObstacleWhenAhead = true;
        return entity.ReplacePathfindObstacleWhenAheadActivationDistance(distance);
    }
}
