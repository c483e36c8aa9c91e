namespace Slipline.Game.Driving;

/// <summary>Updates every car in a physics step, after all systems that steer.</summary>
public sealed class RunCarControllerFixedUpdate_Feature : Feature
{
    public RunCarControllerFixedUpdate_Feature(ISystemFactory systems)
        : base(systems)
    {
        Add<RunCarControllerFixedUpdateSystem>();
    }
}
