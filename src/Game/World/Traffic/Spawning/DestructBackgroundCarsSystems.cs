using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.Race;
using Slipline.Game.World.Roads;

namespace Slipline.Game.World.Traffic;

// Traffic that is out of sight ends.

public abstract class DestructBackgroundCarsAtBackSystem(GameContext game, Matcher<GameEntity> direction, ICountdownStatusService countdown) : IExecuteSystem
{
    private readonly Group<GameEntity> _references = game.GetGroup(TrafficMatchers.Reference);
    private readonly Group<GameEntity> _cars = game.GetGroup(GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.SplineTotalTravelDistance, direction));

    public void Execute()
    {
        if (_cars.Count == 0) return;
        var farthest = FarthestBehind(countdown.IsRunning);
        foreach (var reference in _references)
            foreach (var car in _cars)
                if (reference.DistanceAheadTo(car) < -farthest) car.isDestructed = true;
    }

    protected abstract float FarthestBehind(bool isCountdown);
}

public sealed class DestructBackgroundCarsAtBackMovingOppositeDirectionToPlayerSystem(GameContext game, IStaticDataProvider staticData, ICountdownStatusService countdown)
    : DestructBackgroundCarsAtBackSystem(game, GameMatcher.MovingOppositeDirectionToPlayer, countdown)
{
    protected override float FarthestBehind(bool isCountdown) => isCountdown
        ? staticData.GetBackgroundCarConfig().DestroyDistanceBehindPlayerMovingOppositeWhileCountdown
        : staticData.GetBackgroundCarConfig().DestroyDistanceBehindPlayerMovingOpposite;
}

public sealed class DestructBackgroundCarsAtBackMovingSameDirectionAsPlayerSystem(GameContext game, IStaticDataProvider staticData, ICountdownStatusService countdown)
    : DestructBackgroundCarsAtBackSystem(game, GameMatcher.MovingSameDirectionAsPlayer, countdown)
{
    protected override float FarthestBehind(bool isCountdown) => isCountdown
        ? staticData.GetBackgroundCarConfig().DestroyDistanceBehindPlayerWhileCountdown
        : staticData.GetBackgroundCarConfig().DestroyDistanceBehindPlayer;
}

/// <summary>Their gap is used again by the next car of the lane.</summary>
public sealed class DestructBackgroundCarsAtFrontMovingSameDirectionAsPlayerSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _references = game.GetGroup(TrafficMatchers.Reference);
    private readonly Group<GameEntity> _spawners = game.GetGroup(GameMatcher.AllOf(GameMatcher.BackgroundCarSpawner, GameMatcher.SpawnIndex));
    private readonly Group<GameEntity> _cars = game.GetGroup(GameMatcher.AllOf(
        GameMatcher.BackgroundCar, GameMatcher.MovingSameDirectionAsPlayer, GameMatcher.SplineTotalTravelDistance, GameMatcher.BackgroundCarFrontOffsetToDestroy));

    public void Execute()
    {
        foreach (var reference in _references)
        {
            foreach (var car in _cars)
            {
                if (!(reference.DistanceAheadTo(car) > car.BackgroundCarFrontOffsetToDestroy)) continue;
                car.isDestructed = true;
                foreach (var spawner in _spawners)
                    if (spawner.IsSpawnerOf(car)) spawner.ReplaceSpawnIndex(spawner.SpawnIndex - 1);
            }
        }
    }
}

public sealed class DestructBackgroundCarsBelowYSystem(GameContext game) : IExecuteSystem
{
    private const float LowestY = -200;

    private readonly Group<GameEntity> _cars = game.GetGroup(GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.WorldPosition));

    public void Execute() { foreach (var car in _cars) if (car.WorldPosition.Y < LowestY) car.isDestructed = true; }
}

/// <summary>A revived player starts on an empty road, which fills again at once.</summary>
public sealed class DestructBackgroundCarsOnReviveSystem(GameContext game, GameLifecycleContext lifecycle) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _revives = lifecycle.GetGroup(GameLifecycleMatcher.ReviveCallback);
    private readonly Group<GameEntity> _cars = game.GetGroup(GameMatcher.BackgroundCar);

    public void Execute()
    {
        if (_revives.HasEntities())
            foreach (var car in _cars) car.isDestructed = true;
    }
}

internal static class DistanceAhead
{
    /// <summary>Metres along the road on the player's way; not a number while he has none, so that no comparison holds.</summary>
    public static float DistanceAheadTo(this GameEntity reference, GameEntity car) => reference.MovingDirectionAlongSpline switch
    {
        DirectionAlongSpline.ForwardAlongSpline => car.SplineTotalTravelDistance - reference.SplineTotalTravelDistance,
        DirectionAlongSpline.BackwardAlongSpline => reference.SplineTotalTravelDistance - car.SplineTotalTravelDistance,
        _ => float.NaN,
    };
}
