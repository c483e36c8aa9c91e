namespace Slipline.Game.Driving;

/// <summary>Cars that steer themselves along the road.</summary>
public sealed class AutoControlFeature : Feature
{
    public AutoControlFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<CalculateAutoControlForwardDirectionSystem>();
        Add<CalculateSteerInputSystem>();
    }
}
