namespace Slipline.Game.World.Traffic;

/// <summary>The traffic of one race: what drives in each lane, and how densely.</summary>
public sealed record BackgroundCarsSpawnBehaviourEntity(
    IReadOnlyList<BackgroundCarVisualForRoadLineConfigEntity> RoadLinesVisualConfigs, IReadOnlyList<BackgroundCarSpawnForRoadLineConfigEntity> RoadLinesSpawnConfigs)
{
    public static BackgroundCarsSpawnBehaviourEntity CreateDummy() => new([], []);
}

public interface IFreeRideBackgroundCarsSpawnConfigProvider
{
    BackgroundCarsSpawnBehaviourEntity CreateCarsSpawnConfigForSelectedRaceMap();
    BackgroundCarsSpawnBehaviourEntity CreateCarsSpawnConfigForSelectedRaceMap(TrafficSpeedPreset speedPreset, TrafficDensityPreset densityPreset);
}

/// <summary>How much traffic the player wants in a free ride.</summary>
public interface ITrafficPresetService
{
    TrafficSpeedPreset GetSavedSpeedPreset();
    TrafficDensityPreset GetSavedDensityPreset();
    void SavePreset(TrafficSpeedPreset speedPreset, TrafficDensityPreset densityPreset);
}

public interface IBackgroundCarSpawnerFactory
{
    void CreateBackgroundCarSpawners(BackgroundCarsSpawnBehaviourEntity spawnBehaviourConfig);
}
