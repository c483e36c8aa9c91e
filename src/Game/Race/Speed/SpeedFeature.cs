namespace Slipline.Game.Race;

/// <summary>Speeds that follow their targets, and the fastest so far.</summary>
public sealed class SpeedFeature : Feature
{
    public SpeedFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<UpdateSpeedLessThanMaxReachedSpeedForSecondsSystem>();
        Add<UpdateMaxReachedSpeedSystem>();
        Add<ApplyAngularSpeedAccelerationSystem>();
        Add<ApplySpeedAccelerationSystem>();
    }
}
