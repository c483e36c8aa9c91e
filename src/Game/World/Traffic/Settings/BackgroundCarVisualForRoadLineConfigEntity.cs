namespace Slipline.Game.World;

/// <summary>Which cars drive in a lane.</summary>
public sealed class BackgroundCarVisualForRoadLineConfigEntity
{
    public RoadLine RoadLine { get; init; }
    public BackgroundCarRoadLineTemplatesConfig? BackgroundCarTemplates { get; init; }
    public bool HasBackgroundCarTemplates => BackgroundCarTemplates?.Templates.Count > 0;

    public BackgroundCarRoadLineTemplatesConfig GetBackgroundCarTemplates() =>
        BackgroundCarTemplates ?? throw new InvalidOperationException($"{RoadLine} has no cars.");
}

/// <summary>Cars to draw from, and the pool that keeps them. Several lanes may share one.</summary>
public sealed class BackgroundCarRoadLineTemplatesConfig
{
    public required string PoolKey { get; init; }
    public IReadOnlyList<Template<EntityView>> Templates { get; init; } = [];
}
