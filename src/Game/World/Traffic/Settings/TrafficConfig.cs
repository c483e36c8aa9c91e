namespace Slipline.Game.World;

/// <summary>The traffic of one place: the cars of its lanes, and their spawning in each mode.</summary>
public sealed record TrafficConfig
{
    public BackgroundCarsVisualsConfig CarsVisualsConfig { get; init; } = new([]);
    public IBackgroundCarsSpawnConfig FreeRideSpawnConfig { get; init; } = new BackgroundCarsSpawnConfig();
    public IBackgroundCarsSpawnConfig BattleModeSpawnConfig { get; init; } = new BackgroundCarsSpawnConfig();
    public IBackgroundCarsSpawnConfig TrafficWeaveSpawnConfig { get; init; } = new BackgroundCarsSpawnConfig();
}

public sealed record BackgroundCarsVisualsConfig(IReadOnlyList<BackgroundCarVisualForRoadLineConfigEntity> RoadLinesVisualConfigs);
