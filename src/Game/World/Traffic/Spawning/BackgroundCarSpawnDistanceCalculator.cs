using Slipline.Game.Race;

namespace Slipline.Game.World;

/// <summary>Decides whether a lane gets another car now, and where on the road.</summary>
public interface IBackgroundCarSpawnDistanceCalculator
{
    bool CanSpawnNextCar(GameEntity spawner, GameEntity player, out float spawnSplineTotalDistance);
    bool CanSpawnNextCarOppositeMovement(GameEntity spawner, GameEntity player, out float spawnSplineTotalDistance);
}

/// <summary>
/// Lets a lane's column grow at its far end, by one gap at a time, as long as every place that the gap could give lies in
/// the window ahead of the player. Where nobody is ahead of him, a new column begins at the near edge of the window.
/// </summary>
public abstract class BackgroundCarSpawnDistanceCalculator(ICountdownStatusService countdown, bool isForward)
    : IBackgroundCarSpawnDistanceCalculator
{
    /// <summary>Where ahead is: 1 where distances grow on the player's way, else -1.</summary>
    private readonly int _way = isForward ? 1 : -1;

    public bool CanSpawnNextCar(GameEntity spawner, GameEntity player, out float spawnSplineTotalDistance)
    {
        var line = spawner.BackgroundCarSpawnConfigForRoadLine;
        var (start, finish) = countdown.IsRunning
            ? (line.StartSpawnOffsetWhileCountdown, line.FinishSpawnOffsetWhileCountdown)
            : (line.StartSpawnOffset, line.FinishSpawnOffset);
        return CanSpawn(spawner, player, start, finish, out spawnSplineTotalDistance);
    }

    public bool CanSpawnNextCarOppositeMovement(GameEntity spawner, GameEntity player, out float spawnSplineTotalDistance)
    {
        var line = spawner.BackgroundCarSpawnConfigForRoadLine;
        return CanSpawn(
            spawner,
            player,
            line.OppositeMovementStartSpawnOffset,
            line.OppositeMovementFinishSpawnOffset,
            out spawnSplineTotalDistance
        );
    }

    /// <summary>The lane's car that is farthest ahead, if any is ahead at all.</summary>
    protected abstract GameEntity? FindFarthestAhead(GameEntity spawner, float playerDistance);

    private bool CanSpawn(GameEntity spawner, GameEntity player, float start, float finish, out float distance)
    {
        var from = player.SplineTotalTravelDistance;
        if (FindFarthestAhead(spawner, from) is not { } farthest)
        {
            distance = from + _way * start;
            return true;
        }
        distance = 0;
        var (ahead, gap) = (_way * (farthest.SplineTotalTravelDistance - from), NextGap(spawner));
        if (ahead + gap.X < start || ahead + gap.Y > finish)
            return false;
        distance = from + _way * (ahead + RandomSource.Rules.Range(gap.X, gap.Y));
        return true;
    }

    private static Vector2 NextGap(GameEntity spawner)
    {
        var gaps = spawner.BackgroundCarSpawnConfigForRoadLine.SpawnDistancesBetweenCars;
        var next = spawner.SpawnIndex % gaps.Count;
        return gaps[next < 0 ? next + gaps.Count : next];
    }
}

public sealed class BackgroundCarSpawnDistanceCalculatorForwardAlongSpline(
    ICountdownStatusService countdown,
    IBackgroundCarInfoProvider cars
) : BackgroundCarSpawnDistanceCalculator(countdown, isForward: true)
{
    protected override GameEntity? FindFarthestAhead(GameEntity spawner, float playerDistance) =>
        cars.HasCarsInLineAfterPassedDistance(spawner.TargetMovingDirectionAlongSpline, spawner.InitialRoadLine, playerDistance)
            ? cars.FindLastCarInLine(spawner.TargetMovingDirectionAlongSpline, spawner.InitialRoadLine)
            : null;
}

public sealed class BackgroundCarSpawnDistanceCalculatorBackwardsAlongSpline(
    ICountdownStatusService countdown,
    IBackgroundCarInfoProvider cars
) : BackgroundCarSpawnDistanceCalculator(countdown, isForward: false)
{
    protected override GameEntity? FindFarthestAhead(GameEntity spawner, float playerDistance) =>
        cars.HasCarsInLineBeforePassedDistance(spawner.TargetMovingDirectionAlongSpline, spawner.InitialRoadLine, playerDistance)
            ? cars.FindFirstCarInLine(spawner.TargetMovingDirectionAlongSpline, spawner.InitialRoadLine)
            : null;
}
