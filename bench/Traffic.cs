using Slipline.Game.Ecs;
using Slipline.Game.World.Traffic;

namespace Slipline.Bench;

/// <summary>Dense traffic with all its systems: at most 1.5 ms a frame and 1 ms a physics step, and no memory.</summary>
[MemoryDiagnoser]
public class Traffic
{
    private readonly Feature _frame;
    private readonly Feature _step;

    public Traffic()
    {
        var drive = new TrafficDrive("coast", 150, TrafficDensityPreset.Extreme);
        drive.Race.Host.RunFrames(1500);
        Console.WriteLine($"// {drive.Cars.Count} cars");
        var systems = drive.Race.Container.Resolve<ISystemFactory>();
        (_frame, _step) = (systems.Create<TrafficDrive.TrafficFrame>(), systems.Create<TrafficDrive.TrafficStep>());
    }

    [Benchmark]
    public void Frame() { _frame.Execute(); _frame.Cleanup(); }

    [Benchmark]
    public void PhysicsStep() { _step.Execute(); _step.Cleanup(); }
}
