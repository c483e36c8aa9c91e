namespace Slipline.Game.Developer;

/// <summary>The systems that draw a race's gizmos.</summary>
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

/// <summary>Stands in while gizmos are switched off, so that no entity groups are kept for them.</summary>
public sealed class DummyGizmosFeature(ISystemFactory systems) : Feature(systems);
