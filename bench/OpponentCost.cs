using System.Diagnostics;
using Slipline.Content.Cars;
using Slipline.Game.Ai;

namespace Slipline.Bench;

/// <summary>
/// Measures what three opponents add to a race in traffic: opponent-cost [SECONDS]. Frames are half a physics step long, so that
/// every second one has no step. The difference between the two kinds is the cost of the step with its simulation.
/// </summary>
internal static class OpponentCost
{
    private const double MaxMs = 0.3;
    private const float HalfStep = 0.01f;
    private const float WarmUpSeconds = 120;

    /// <summary>The player drives at the speed of the traffic, so that both races have the same cars around them.</summary>
    private const float Kmh = 60;

    public static int Run(string[] arguments)
    {
        var seconds = arguments.Number(0, 60);
        // A warm-up race, in which the runtime compiles the code.
        Measure(opponents: 3, seconds);
        var alone = Measure(opponents: 0, seconds);
        var field = Measure(opponents: 3, seconds);

        var frameMs = field.FrameMs - alone.FrameMs;
        var stepMs = field.StepMs - alone.StepMs;
        Console.WriteLine($"frame: {frameMs:0.000} ms (at most {MaxMs})");
        Console.WriteLine($"physics step: {stepMs:0.000} ms (at most {MaxMs})");
        Console.WriteLine($"memory: {field.Bytes} bytes in five seconds of the race with opponents (none)");
        return frameMs <= MaxMs && stepMs <= MaxMs && field.Bytes == 0 ? 0 : 1;
    }

    private static (double FrameMs, double StepMs, long Bytes) Measure(int opponents, int seconds)
    {
        using var race = new OpponentDrive("coast-day", CarList.All[0]);
        for (var i = 0; i < opponents; i++)
            race.AddOpponent(OpponentDrive.AtPace(Kmh + 12 * i), PvpBotInteractability.Ghost);
        race.AddTraffic();
        race.WaitForGo();
        race.Cruise(Kmh);
        race.Run(WarmUpSeconds);

        var frames = (int)(seconds / HalfStep);
        List<double> without = new(frames);
        List<double> with = new(frames);
        for (var frame = 0; frame < frames; frame++)
        {
            var place = race.Player.Rigidbody.Position;
            var start = Stopwatch.GetTimestamp();
            race.Host.Frame(HalfStep);
            var ms = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            (race.Player.Rigidbody.Position == place ? without : with).Add(ms);
        }
        var allocated = Allocations.Of(() => race.Host.RunFrames((int)(5 / TestGame.FrameSeconds)));
        return (Median(without), Median(with) - Median(without), allocated);
    }

    private static double Median(List<double> times) => times.Order().ElementAt(times.Count / 2);
}
