/*
 * Compares the target direction of spawners and cars with the direction of the traffic reference
 * and stores the result as two opposite marks. Both systems hand their group to CompareDirections.
 * Spawning and removal choose their entities by these marks, so they should run afterwards or they
 * act on the previous result.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.World;

// Mark which traffic drives in the player's direction and which comes towards the player. When the player turns round, all lanes change at
// once.

public sealed class UpdateBackgroundCarSpawnersMovingDirectionRelativeToPlayerSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _references = game.GetGroup(TrafficReference.Matcher);
    private readonly Group<GameEntity> _spawners = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCarSpawner, GameMatcher.TargetMovingDirectionAlongSpline)
    );

    public void Execute() => _spawners.CompareDirections(_references);
}

public sealed class UpdateBackgroundCarsMovingDirectionRelativeToPlayerSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _references = game.GetGroup(TrafficReference.Matcher);
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.TargetMovingDirectionAlongSpline)
    );

    public void Execute() => _cars.CompareDirections(_references);
}

internal static class RelativeDirection
{
    /// <summary>
    /// Without a reference the marks stay as they were.
    /// </summary>
    public static void CompareDirections(this Group<GameEntity> traffic, Group<GameEntity> references)
    {
        foreach (var reference in references)
        {
            foreach (var entity in traffic)
            {
                var isSame = reference.MovingDirectionAlongSpline == entity.TargetMovingDirectionAlongSpline;
                // Both marks are written together so that an entity never has both. Neither is
                // part of the groups passed in, so writing them does not change the group being
                // looped over.
                entity.isMovingSameDirectionAsPlayer = isSame;
                entity.isMovingOppositeDirectionToPlayer = !isSame;
            }
        }
    }
}
