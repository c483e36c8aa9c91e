namespace Slipline.Game.Ai;

/// <summary>Rates the player's driving as perfect (flat out and straight) or bad, for behaviours that react to it.</summary>
public sealed class DrivingPerfectFeature : Feature
{
    public DrivingPerfectFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<WaitForDrivingPerfectSystem>();
        Add<WaitForDrivingBadSystem>();
        Add<UpdateDrivingBadDurationSystem>();
    }
}
