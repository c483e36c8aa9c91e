using Slipline.Game.Race;

namespace Slipline.Game.World;

/// <summary>Decides whether a lane gets another car now, and at which distance.</summary>
public interface IBackgroundCarSpawnDistanceCalculator
{
    bool CanSpawnNextCar(GameEntity spawner, GameEntity player, out float spawnSplineTotalDistance);
    bool CanSpawnNextCarOppositeMovement(GameEntity spawner, GameEntity player, out float spawnSplineTotalDistance);
}

/// <summary>
/// Extends a lane's column at its far end by one gap, if every distance in the gap's range lies in the spawn range ahead of
/// the player. If no car is ahead, a new column starts at the near end of the range.
/// </summary>
public abstract class BackgroundCarSpawnDistanceCalculator(ICountdownStatusService countdown, bool isForward)
    : IBackgroundCarSpawnDistanceCalculator
{
    /// <summary>1 if distances grow in the player's direction, else -1.</summary>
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

    /// <summary>The lane's car that is farthest ahead of the player, if any.</summary>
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
