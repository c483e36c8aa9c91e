namespace Slipline.Game.Driving;

/// <summary>Readings from every car in each physics step.</summary>
public sealed class ReadCarControllerStatsFeature_FixedUpdate : Feature
{
    public ReadCarControllerStatsFeature_FixedUpdate(ISystemFactory systems)
        : base(systems)
    {
        Add<UpateCarControllerGroundedSystem>();
        Add<UpdateWheelsDriftSlipSystem>();
    }
}
