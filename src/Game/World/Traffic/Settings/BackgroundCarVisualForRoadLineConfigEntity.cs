namespace Slipline.Game.World;

/// <summary>The car models of a lane.</summary>
public sealed class BackgroundCarVisualForRoadLineConfigEntity
{
    public RoadLine RoadLine { get; init; }
    public BackgroundCarRoadLineTemplatesConfig? BackgroundCarTemplates { get; init; }
    public bool HasBackgroundCarTemplates => BackgroundCarTemplates?.Templates.Count > 0;

    public BackgroundCarRoadLineTemplatesConfig GetBackgroundCarTemplates() =>
        BackgroundCarTemplates ?? throw new InvalidOperationException($"{RoadLine} has no cars.");
}

/// <summary>Car templates to choose from, and the key of their pool. Several lanes can share one.</summary>
public sealed class BackgroundCarRoadLineTemplatesConfig
{
    public required string PoolKey { get; init; }
    public IReadOnlyList<Template<EntityView>> Templates { get; init; } = [];
}
