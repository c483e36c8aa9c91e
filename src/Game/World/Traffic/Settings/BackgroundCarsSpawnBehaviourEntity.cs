namespace Slipline.Game.World;

/// <summary>The traffic of one race: what drives in each lane, and how densely.</summary>
public sealed record BackgroundCarsSpawnBehaviourEntity(
    IReadOnlyList<BackgroundCarVisualForRoadLineConfigEntity> RoadLinesVisualConfigs,
    IReadOnlyList<BackgroundCarSpawnForRoadLineConfigEntity> RoadLinesSpawnConfigs
)
{
    public static BackgroundCarsSpawnBehaviourEntity CreateDummy() => new([], []);
}
