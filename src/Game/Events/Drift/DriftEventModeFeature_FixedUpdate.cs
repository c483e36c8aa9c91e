namespace Slipline.Game.Events.Drift;

/// <summary>The gates and the points of a drift run.</summary>
public sealed class DriftEventModeFeature_FixedUpdate : Feature
{
    public DriftEventModeFeature_FixedUpdate(ISystemFactory systems)
        : base(systems)
    {
        Add<MultiplyDriftPointsOnTrigger>();
        Add<DestructPointsMultiplierWhenSceneObjectDeactivated>();
        Add<UpdateDriftTotalPointsSystem>();
    }
}
