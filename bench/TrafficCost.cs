using System.Diagnostics;
using Slipline.Game.World;

namespace Slipline.Bench;

/// <summary>
/// Measures 60 traffic cars that drive, spawn and despawn: traffic-cost [SECONDS]. Frames are half a physics step long, so that
/// every second one has no step. The difference between the two kinds is the cost of the step with its simulation.
/// </summary>
internal static class TrafficCost
{
    private const int Cars = 60;
    private const double MaxFrameMs = 1.5,
        MaxStepMs = 1;

    /// <summary>
    /// Distance in metres at which the player drives beside the road, where it needs no search for gaps and cannot crash.
    /// </summary>
    private const float BesideTheRoad = 12;
    private const float HalfStep = 0.01f,
        WarmUpSeconds = 300;

    public static int Run(string[] arguments)
    {
        var drive = new TrafficDrive("coast", 150, TrafficDensityPreset.Extreme, gaps: 0.85f);
        drive.Keep(BesideTheRoad, 150);
        var host = drive.Race.Host;
        host.RunFrames((int)(WarmUpSeconds / TestGame.FrameSeconds));

        var frames = (int)(arguments.Number(0, 120) / HalfStep);
        List<double> without = new(frames),
            with = new(frames);
        long cars = 0,
            bytes = 0,
            allocating = 0;
        for (var frame = 0; frame < frames; frame++)
        {
            var (distance, allocated, start) = (drive.Driver.Distance, GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            host.Frame(HalfStep);
            (drive.Driver.Distance == distance ? without : with).Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
            (cars, bytes, allocating) = (cars + drive.Cars.Count, bytes + allocated, allocating + Math.Sign(allocated));
        }

        var (frameMs, stepMs) = (without.Average(), with.Average() - without.Average());
        Console.WriteLine($"{cars / frames} cars (at least {Cars})");
        Console.WriteLine($"frame: {frameMs:0.00} ms (at most {MaxFrameMs}), median {Median(without):0.00} ms");
        Console.WriteLine($"physics step: {stepMs:0.00} ms (at most {MaxStepMs}), median {Median(with) - Median(without):0.00} ms");
        Console.WriteLine($"memory: {bytes} bytes, in {allocating} of {frames} frames (none)");
        return cars / frames >= Cars && frameMs <= MaxFrameMs && stepMs <= MaxStepMs && bytes == 0 ? 0 : 1;
    }

    private static double Median(List<double> times) => times.Order().ElementAt(times.Count / 2);
}
