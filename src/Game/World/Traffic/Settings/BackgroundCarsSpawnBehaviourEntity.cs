namespace Slipline.Game.World;

/// <summary>The traffic of one race: the cars of each lane, and their density.</summary>
public sealed record BackgroundCarsSpawnBehaviourEntity(
    IReadOnlyList<BackgroundCarVisualForRoadLineConfigEntity> RoadLinesVisualConfigs,
    IReadOnlyList<BackgroundCarSpawnForRoadLineConfigEntity> RoadLinesSpawnConfigs
)
{
    public static BackgroundCarsSpawnBehaviourEntity CreateDummy() => new([], []);
}
