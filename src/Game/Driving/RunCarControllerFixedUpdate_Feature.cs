namespace Slipline.Game.Driving;

/// <summary>The physics step of every car, after all that steers it.</summary>
public sealed class RunCarControllerFixedUpdate_Feature : Feature
{
    public RunCarControllerFixedUpdate_Feature(ISystemFactory systems)
        : base(systems)
    {
        Add<RunCarControllerFixedUpdateSystem>();
    }
}
