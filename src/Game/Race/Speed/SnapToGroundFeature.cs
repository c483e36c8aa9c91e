namespace Slipline.Game.Race;

/// <summary>Snaps flagged objects to the ground every frame.</summary>
public sealed class SnapToGroundFeature : Feature
{
    public SnapToGroundFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<SnapToGroundSystem>();
    }
}
