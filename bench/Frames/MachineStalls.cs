using System.Diagnostics;

namespace Slipline.Bench;

/// <summary>
/// Measures for how long the machine itself takes the processors away from a program. A software driver draws on all of them, and a
/// frame waits for the last one: on a virtual machine, single frames take long for this reason alone.
/// </summary>
internal static class MachineStalls
{
    private const double Seconds = 20;

    /// <summary>Milliseconds without the processor that count as a stall.</summary>
    private const double ShortestStall = 8;

    public static void Run()
    {
        var stalls = new List<double>[Environment.ProcessorCount];
        Parallel.For(
            0,
            stalls.Length,
            new ParallelOptions { MaxDegreeOfParallelism = stalls.Length },
            processor => stalls[processor] = Watch()
        );
        var all = stalls.SelectMany(static found => found).ToList();
        Console.WriteLine(
            $"{all.Count} stalls of at least {ShortestStall:F0} ms in {Seconds:F0} s on {stalls.Length} processors, the longest {all.DefaultIfEmpty().Max():F0} ms"
        );
    }

    private static List<double> Watch()
    {
        var found = new List<double>();
        var began = Stopwatch.GetTimestamp();
        for (var last = began; Stopwatch.GetElapsedTime(began, last).TotalSeconds < Seconds; )
        {
            var now = Stopwatch.GetTimestamp();
            if (Stopwatch.GetElapsedTime(last, now).TotalMilliseconds is >= ShortestStall and var stall)
                found.Add(stall);
            last = now;
        }
        return found;
    }
}
