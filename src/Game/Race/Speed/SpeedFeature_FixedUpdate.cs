namespace Slipline.Game.Race;

/// <summary>Reads speeds from rigid bodies.</summary>
public sealed class SpeedFeature_FixedUpdate : Feature
{
    public SpeedFeature_FixedUpdate(ISystemFactory systems)
        : base(systems)
    {
        Add<ReadSpeedFromRigidbodySystem>();
    }
}
