namespace Slipline.Game.Developer;

/// <summary>What a race draws in the gizmo pass.</summary>
public sealed class GizmosFeature : Feature
{
    public GizmosFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<AutoControlGizmosSystem>();
        Add<DrawGizmosFrontPlayerCarDataSystem>();
        Add<DrawGizmosFrontBackgroundCarDataSystem>();
    }
}

/// <summary>Stands in while gizmos are off, so that no entity groups are kept for them.</summary>
public sealed class DummyGizmosFeature(ISystemFactory systems) : Feature(systems);
