namespace Slipline.Game.Race;

/// <summary>Moves speeds towards their targets, and records the highest ones.</summary>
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
