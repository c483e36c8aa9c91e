/*
 * Marks traffic cars as Destructed when they are too far behind or ahead, have fallen too low, or
 * the player is revived. The systems for back and front spare cars that the reference sees; the
 * other two do not look at sight. The cars are only marked here, and
 * DecrementBackgroundCarsCountOnSpawnCleanupSystem uses that mark to lower the spawner's count.
 * Back and front systems select cars by their direction relative to the player, so those marks
 * should be up to date first.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.Race;

namespace Slipline.Game.World;

// Remove traffic that is out of sight.

public abstract class DestructBackgroundCarsAtBackSystem(
    GameContext game,
    Matcher<GameEntity> direction,
    IStaticDataProvider staticData,
    ICountdownStatusService countdown
) : IExecuteSystem
{
    private readonly Group<GameEntity> _references = game.GetGroup(TrafficReference.Matcher);
    /// <summary>
    /// The matcher from the subclass limits the group to one relative direction, so each subclass
    /// applies its own distance.
    /// </summary>
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.SplineTotalTravelDistance, direction)
    );

    public void Execute()
    {
        if (_cars.Count == 0)
            return;
        var traffic = staticData.GetBackgroundCarConfig();
        var farthest = FarthestBehind(traffic, countdown.IsRunning);
        // Distances behind the reference are negative. With a limit of 50, a car 60 behind gives
        // -60 < -50 and is removed unless it is seen, while one 40 behind stays.
        foreach (var reference in _references)
        foreach (var car in _cars)
            if (reference.DistanceAheadTo(car) < -farthest && !reference.Sees(car, traffic.SightDistance))
                car.isDestructed = true;
    }

    /// <summary>
    /// Returns a positive distance, which Execute negates.
    /// </summary>
    protected abstract float FarthestBehind(BackgroundCarBehaviourConfigEntity traffic, bool isCountdown);
}

public sealed class DestructBackgroundCarsAtBackMovingOppositeDirectionToPlayerSystem(
    GameContext game,
    IStaticDataProvider staticData,
    ICountdownStatusService countdown
) : DestructBackgroundCarsAtBackSystem(game, GameMatcher.MovingOppositeDirectionToPlayer, staticData, countdown)
{
    /// <summary>
    /// An oncoming car behind the player drives away from it, whereas a car going the same way can
    /// catch up again, so the two have separate limits.
    /// </summary>
    protected override float FarthestBehind(BackgroundCarBehaviourConfigEntity traffic, bool isCountdown) =>
        isCountdown ? traffic.DestroyDistanceBehindPlayerMovingOppositeWhileCountdown : traffic.DestroyDistanceBehindPlayerMovingOpposite;
}

public sealed class DestructBackgroundCarsAtBackMovingSameDirectionAsPlayerSystem(
    GameContext game,
    IStaticDataProvider staticData,
    ICountdownStatusService countdown
) : DestructBackgroundCarsAtBackSystem(game, GameMatcher.MovingSameDirectionAsPlayer, staticData, countdown)
{
    protected override float FarthestBehind(BackgroundCarBehaviourConfigEntity traffic, bool isCountdown) =>
        isCountdown ? traffic.DestroyDistanceBehindPlayerWhileCountdown : traffic.DestroyDistanceBehindPlayer;
}

/// <summary>The gap of a removed car is reused for the next car of the lane.</summary>
public sealed class DestructBackgroundCarsAtFrontMovingSameDirectionAsPlayerSystem(GameContext game, IStaticDataProvider staticData)
    : IExecuteSystem
{
    private readonly Group<GameEntity> _references = game.GetGroup(TrafficReference.Matcher);
    private readonly Group<GameEntity> _spawners = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCarSpawner, GameMatcher.SpawnIndex)
    );
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.BackgroundCar,
            GameMatcher.MovingSameDirectionAsPlayer,
            GameMatcher.SplineTotalTravelDistance,
            GameMatcher.BackgroundCarFrontOffsetToDestroy
        )
    );

    public void Execute()
    {
        foreach (var reference in _references)
        {
            foreach (var car in _cars)
            {
                // Written as a negation so that a car exactly at the offset, or with a distance
                // that is NaN, is kept.
                if (!(reference.DistanceAheadTo(car) > car.BackgroundCarFrontOffsetToDestroy))
                    continue;
                if (reference.Sees(car, staticData.GetBackgroundCarConfig().SightDistance))
                    continue;
                car.isDestructed = true;
                // Takes back the step that the spawn made: an index of 8 becomes 7. No lower bound
                // is needed, because NextGap wraps negative indices.
                foreach (var spawner in _spawners)
                    if (spawner.IsSpawnerOf(car))
                        spawner.ReplaceSpawnIndex(spawner.SpawnIndex - 1);
            }
        }
    }
}

public sealed class DestructBackgroundCarsBelowYSystem(GameContext game) : IExecuteSystem
{
    /// <summary>
    /// A world height, not a height above the road, so the roads of a map have to lie above it or
    /// their traffic is removed.
    /// </summary>
    private const float MinY = -200;

    private readonly Group<GameEntity> _cars = game.GetGroup(GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.WorldPosition));

    public void Execute()
    {
        foreach (var car in _cars)
            if (car.WorldPosition.Y < MinY)
                car.isDestructed = true;
    }
}

/// <summary>Removes all traffic when the player is revived. The road fills again at once.</summary>
public sealed class DestructBackgroundCarsOnReviveSystem(GameContext game, GameLifecycleContext lifecycle) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _revives = lifecycle.GetGroup(GameLifecycleMatcher.ReviveCallback);
    private readonly Group<GameEntity> _cars = game.GetGroup(GameMatcher.BackgroundCar);
    private readonly Group<GameEntity> _spawners = game.GetGroup(GameMatcher.BackgroundCarSpawner);

    public void Execute()
    {
        if (!_revives.HasEntities())
            return;
        foreach (var car in _cars)
            car.isDestructed = true;
        // Filling mode allows cars to appear in view again. SpawnedCount is not reset here, since
        // the cleanup subtracts the marked cars, and SpawnIndex simply carries on through the
        // gaps.
        foreach (var spawner in _spawners)
            spawner.isFillingEmptyRoad = true;
    }
}
