using System.Diagnostics;

namespace Slipline.Bench;

/// <summary>What one frame has cost.</summary>
/// <param name="Milliseconds">By the clock on the wall.</param>
/// <param name="ProcessorMilliseconds">Of all threads together, the driver's included. Only this can be compared on a busy machine.</param>
/// <param name="Bytes">Allocated by the game's thread.</param>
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
