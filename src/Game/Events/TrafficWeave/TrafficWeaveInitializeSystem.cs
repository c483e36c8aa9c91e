/*
 * Sets up a weaving race: the countdown, the player's car, the win condition and the traffic, in
 * that order. The traffic settings come from the selected map by way of
 * TrafficWeaveBackgroundCarsSpawnConfigProvider.
 */
using Slipline.Game.App;
using Slipline.Game.Driving;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.Game.Events.TrafficWeave;

public sealed class TrafficWeaveInitializeSystem(
    IRaceMapSpawnPointService spawnPoints,
    ISmartCountdownFactory countdown,
    IPlayerCarFactory playerCars,
    ITrafficWeaveEventDataProvider config,
    ITrafficWeaveWinLoseConditionFactory conditions,
    ITrafficWeaveBackgroundCarsSpawnConfigProvider traffic,
    IBackgroundCarSpawnerFactory spawners
) : IGameModeInitializeSystem
{
    public async Task InitializeAsync()
    {
        // Must come first, as the position and both spline offsets of the car are read from the
        // chosen spawn point below.
        spawnPoints.RecalculateSpawnPointToBeRandom();
        await countdown.CreateCountdownAsync();

        var car = await playerCars.CreatePlayerCarAsync(spawnPoints.GetPlayerSpawnPoint(), spawnPoints.GetPlayerSpawnSplineOffsetZ());
        car.WithRacingTraction()
            .WithTravelDistanceBasedOnSpline()
            .AsObstacle()
            .WithDamageReceiver()
            .WithAutoControlWhileCountdown(spawnPoints.GetPlayerSpawnSplineOffsetX())
            .Build();

        // The duration belongs to the current week's entry, so it can differ between weeks. The
        // configuration requires it to be above zero.
        conditions.CreateWinCondition(config.GetCurrentEventConfig().GameSessionDurationSeconds);
        spawners.CreateBackgroundCarSpawners(traffic.CreateCarsSpawnConfigForSelectedRaceMap());
    }
}

public interface ITrafficWeaveBackgroundCarsSpawnConfigProvider
{
    BackgroundCarsSpawnBehaviourEntity CreateCarsSpawnConfigForSelectedRaceMap();
}

/// <summary>The same traffic for every car, so that scores can be compared.</summary>
public sealed class TrafficWeaveBackgroundCarsSpawnConfigProvider(IRaceMapSelector maps) : ITrafficWeaveBackgroundCarsSpawnConfigProvider
{
    /// <summary>
    /// Reads the current map at the time of the call, so the map must be selected before the race
    /// is initialized. Combines the map's car visuals with its spawn settings for this event.
    /// </summary>
    public BackgroundCarsSpawnBehaviourEntity CreateCarsSpawnConfigForSelectedRaceMap()
    {
        var (traffic, _) = maps.GetCurrentTraffic();
        return new(
            traffic.CarsVisualsConfig.RoadLinesVisualConfigs,
            traffic.TrafficWeaveSpawnConfig.CreateLinesSpawnConfigs(1, float.PositiveInfinity)
        );
    }
}
