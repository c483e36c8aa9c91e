namespace Slipline.Game.Race;

/// <summary>Keeps objects on the road.</summary>
public sealed class SnapToGroundFeature : Feature
{
    public SnapToGroundFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<SnapToGroundSystem>();
    }
}
