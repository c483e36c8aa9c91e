using System.Diagnostics;
using Raylib_cs;

namespace Slipline.Engine.Desktop.Window;

/// <summary>Measures the frames, and holds them back to the target frame rate.</summary>
internal sealed class FramePacer
{
    /// <summary>Share of a frame's time within which an early frame is drawn.</summary>
    private const double Early = 0.5;

    private long _start = Stopwatch.GetTimestamp();
    private double _target;

    /// <summary>Duration of the last frame.</summary>
    public float FrameSeconds { get; private set; }

    /// <summary>Whether the frame that is being drawn will have to wait for its time.</summary>
    public bool IsEarly => Stopwatch.GetElapsedTime(_start).TotalSeconds < _target * Early;

    /// <param name="rate">Frames a second; 0 does not hold any back.</param>
    public void BeginFrame(int rate)
    {
        _target = rate > 0 ? 1.0 / rate : 0;
        var left = _target - Stopwatch.GetElapsedTime(_start).TotalSeconds;
        if (left > 0)
            Raylib.WaitTime(left);
        var now = Stopwatch.GetTimestamp();
        FrameSeconds = (float)Stopwatch.GetElapsedTime(_start, now).TotalSeconds;
        _start = now;
    }
}
