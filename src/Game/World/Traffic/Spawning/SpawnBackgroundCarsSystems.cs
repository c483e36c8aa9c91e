using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.Race;
using Slipline.Game.World.Roads;

namespace Slipline.Game.World.Traffic;

/// <summary>Adds at most one car a frame to each lane.</summary>
public abstract class SpawnBackgroundCarsSystem(
    GameContext game, Matcher<GameEntity> direction, IBackgroundCarFactory factory, IBackgroundCarInfoProvider cars,
    ICountdownStatusService countdown, IRoadLinesInfoProvider roadLines, IStaticDataProvider staticData) : IExecuteSystem
{
    private readonly Group<GameEntity> _references = game.GetGroup(TrafficMatchers.Reference);
    private readonly Group<GameEntity> _spawners = game.GetGroup(GameMatcher.AllOf(GameMatcher.BackgroundCarSpawner, GameMatcher.Active, direction));
    private readonly BackgroundCarSpawnDistanceCalculatorForwardAlongSpline _forward = new(countdown, cars);
    private readonly BackgroundCarSpawnDistanceCalculatorBackwardsAlongSpline _backward = new(countdown, cars);

    public void Execute()
    {
        foreach (var reference in _references)
        {
            IBackgroundCarSpawnDistanceCalculator? calculator = reference.MovingDirectionAlongSpline switch
            {
                DirectionAlongSpline.ForwardAlongSpline => _forward,
                DirectionAlongSpline.BackwardAlongSpline => _backward,
                _ => null,
            };
            if (calculator == null) continue;
            foreach (var spawner in _spawners) Spawn(spawner, reference, calculator);
        }
    }

    protected abstract bool CanSpawn(IBackgroundCarSpawnDistanceCalculator calculator, GameEntity spawner, GameEntity reference, out float distance);

    private void Spawn(GameEntity spawner, GameEntity reference, IBackgroundCarSpawnDistanceCalculator calculator)
    {
        if (!CanSpawn(calculator, spawner, reference, out var distance)) return;
        if (spawner.SpawnedCount >= staticData.GetBackgroundCarConfig().MaxNumberOfCarsPerRoadLine) return;
        if (roadLines.IsLineChangeRequired(distance, spawner.TargetMovingDirectionAlongSpline, spawner.InitialRoadLine)) return;
        factory.CreateBackgroundCar(spawner.BackgroundCarVisualConfigForRoadLine, spawner.BackgroundCarSpawnConfigForRoadLine, distance);
        spawner.ReplaceSpawnIndex(spawner.SpawnIndex + 1);
    }
}

public sealed class SpawnBackgroundCarsOppositeToPlayerSystem(
    GameContext game, IBackgroundCarFactory factory, IBackgroundCarInfoProvider cars,
    ICountdownStatusService countdown, IRoadLinesInfoProvider roadLines, IStaticDataProvider staticData)
    : SpawnBackgroundCarsSystem(game, GameMatcher.MovingOppositeDirectionToPlayer, factory, cars, countdown, roadLines, staticData)
{
    protected override bool CanSpawn(IBackgroundCarSpawnDistanceCalculator calculator, GameEntity spawner, GameEntity reference, out float distance) =>
        calculator.CanSpawnNextCarOppositeMovement(spawner, reference, out distance);
}

public sealed class SpawnBackgroundCarsSameDirectionAsPlayerSystem(
    GameContext game, IBackgroundCarFactory factory, IBackgroundCarInfoProvider cars,
    ICountdownStatusService countdown, IRoadLinesInfoProvider roadLines, IStaticDataProvider staticData)
    : SpawnBackgroundCarsSystem(game, GameMatcher.MovingSameDirectionAsPlayer, factory, cars, countdown, roadLines, staticData)
{
    protected override bool CanSpawn(IBackgroundCarSpawnDistanceCalculator calculator, GameEntity spawner, GameEntity reference, out float distance) =>
        calculator.CanSpawnNextCar(spawner, reference, out distance);
}
