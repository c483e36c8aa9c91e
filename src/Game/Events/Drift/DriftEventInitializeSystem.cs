/*
 * Sets up a drift run in order: the spawn point, the countdown, the player's car, the run entity
 * with its clock and points, and last the gates. The run entity made by the factory is the one
 * that the point and HUD systems work on once it is active.
 */
using Slipline.Game.App;
using Slipline.Game.Driving;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.Game.Events.Drift;

public sealed class DriftEventInitializeSystem(
    IRaceMapSpawnPointService spawnPoints,
    ICountdownFactory countdown,
    IPlayerCarFactory playerCars,
    IDriftEventWinLoseConditionFactory conditions,
    IDriftEventDataProvider config,
    IDriftEventPointsMultipliersSpawner gates
) : IGameModeInitializeSystem
{
    public async Task InitializeAsync()
    {
        // Must come before the car is created, because the car's spawn point and spline offset are
        // read from the same service.
        spawnPoints.RecalculateSpawnPointToBeStable();
        countdown.CreateCountdown();

        // Hits cost nothing here, but they end the drift in progress.
        var car = await playerCars.CreatePlayerCarAsync(spawnPoints.GetPlayerSpawnPoint(), spawnPoints.GetPlayerSpawnSplineOffsetZ());
        car.WithDriftTraction()
            .WithTravelDistanceBasedOnPositionChange()
            .AsObstacle()
            .WithNoHpAndDamageReceiver()
            .WithNeutralGearWhileCountdown()
            .WithDamageReceiver()
            .WithDriftUI()
            .Build();

        // The await above has ended by now, so the clock and the gates are created only if the car
        // was.
        conditions.CreateWinCondition(config.GetCurrentEventConfig().GameSessionDurationSeconds);
        gates.SpawnInitialMultipliers();
    }
}

public interface IDriftEventWinLoseConditionFactory
{
    /// <summary>Creates the entity that holds the clock and the points of a run. The end of the countdown activates it.</summary>
    GameLifecycleEntity CreateWinCondition(float duration);
}

public sealed class DriftEventWinLoseConditionFactory : IDriftEventWinLoseConditionFactory
{
    public GameLifecycleEntity CreateWinCondition(float duration)
    {
        var run = CreateEntity.EmptyGameLifecycle();
        run.isGameFinishCondition = true;
        run.isGameWinConditionInDriftEventMode = true;
        // TimeLeft and Duration start equal, for example both at 90, so the time left can be
        // compared with the full length. TotalPoints must be present from the start, because
        // UpdateDriftTotalPointsSystem compares it with the new sum.
        return run.AddGameWinReason(WinReason.drift_event_time_finished).AddTotalPoints(0).AddTimeLeft(duration).AddDuration(duration);
    }
}
