namespace Slipline.Game.Driving;

/// <summary>The frame of every car, after all that steers it.</summary>
public sealed class RunCarControllerUpdate_Feature : Feature
{
    public RunCarControllerUpdate_Feature(ISystemFactory systems)
        : base(systems)
    {
        Add<RunCarControllerUpdateSystem>();
        Add<CleanSkidmarksSystem>();
    }
}
