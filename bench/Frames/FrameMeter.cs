using System.Diagnostics;

namespace Slipline.Bench;

/// <summary>The cost of one frame.</summary>
/// <param name="Milliseconds">Real time.</param>
/// <param name="ProcessorMilliseconds">Processor time of all threads, including the graphics driver's. Only this is comparable on a busy machine.</param>
/// <param name="Bytes">Bytes allocated by the game's thread.</param>
internal readonly record struct FrameCost(double Milliseconds, double ProcessorMilliseconds, long Bytes);

internal static class FrameMeter
{
    public const int Width = 1280;
    public const int Height = 720;

    public static FrameCost Measure(Action frame)
    {
        var worked = Environment.CpuUsage.TotalTime;
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var began = Stopwatch.GetTimestamp();
        frame();
        return new FrameCost(
            Stopwatch.GetElapsedTime(began).TotalMilliseconds,
            (Environment.CpuUsage.TotalTime - worked).TotalMilliseconds,
            GC.GetAllocatedBytesForCurrentThread() - allocated
        );
    }
}
