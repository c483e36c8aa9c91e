namespace Slipline.Game.Driving;

/// <summary>Updates every car in a frame, after all systems that steer.</summary>
public sealed class RunCarControllerUpdate_Feature : Feature
{
    public RunCarControllerUpdate_Feature(ISystemFactory systems)
        : base(systems)
    {
        Add<RunCarControllerUpdateSystem>();
        Add<CleanSkidmarksSystem>();
    }
}
