using System.Diagnostics;
using Raylib_cs;
using Slipline.Engine.Desktop.Rendering;

namespace Slipline.Engine.Desktop.Window;

/// <summary>Measures the frames, and holds them back to the target frame rate.</summary>
/// <param name="isSynced">Whether frames also wait for the display. Otherwise they are torn in full screen.</param>
internal sealed class FramePacer(bool isSynced)
{
    /// <summary>Share of a frame's time within which an early frame is drawn.</summary>
    private const double Early = 0.5;

    /// <summary>Seconds of a delay that the next frame makes up for. With more, several would follow in a rush after a pause.</summary>
    private const double MaxCatchUp = 0.0005;

    private const float SecondsBetweenLooks = 1;

    /// <summary>Frames a second behind another window, to spare a laptop's battery.</summary>
    private const int MaxRateWhileAway = 30;

    private long _start = Stopwatch.GetTimestamp();
    private double _target;
    private double _delay;
    private int _refreshRate;
    private float _untilLook;
    private int _refreshes;

    /// <summary>Duration of the last frame.</summary>
    public float FrameSeconds { get; private set; }

    /// <summary>Whether the frame that is being drawn will have to wait for its time.</summary>
    public bool IsEarly => Stopwatch.GetElapsedTime(_start).TotalSeconds < _target * Early;

    /// <param name="rate">Frames a second; 0 does not hold any back.</param>
    /// <param name="isAway">Whether the player is in another window.</param>
    public void BeginFrame(int rate, bool isAway)
    {
        if (isAway)
            rate = Math.Min(rate, MaxRateWhileAway);
        if (isSynced && isAway)
            LeaveDisplay();
        else if (isSynced && rate > 0)
            FollowDisplay(rate);
        _target = SecondsFor(rate, _refreshRate);
        var left = _target - _delay - Stopwatch.GetElapsedTime(_start).TotalSeconds;
        // The library waits more exactly, but with a busy processor.
        if (left > 0 && isAway)
            Thread.Sleep(TimeSpan.FromSeconds(left));
        else if (left > 0)
            Raylib.WaitTime(left);
        var now = Stopwatch.GetTimestamp();
        var seconds = Stopwatch.GetElapsedTime(_start, now).TotalSeconds;
        _delay = Math.Clamp(_delay + seconds - _target, 0, MaxCatchUp);
        FrameSeconds = (float)seconds;
        _start = now;
    }

    /// <summary>
    /// A whole number of the display's refreshes, since otherwise some frames would be shown longer than others. Frames come a little early:
    /// a display that holds them back does so more exactly than a timer.
    /// </summary>
    /// <param name="refreshRate">0 or 1 if it is unknown.</param>
    internal static double SecondsFor(int rate, int refreshRate) =>
        rate <= 0 ? 0
        : RefreshesFor(rate, refreshRate) is > 0 and var refreshes ? (refreshes - 0.02) / refreshRate
        : 1.0 / rate;

    /// <summary>0 for an unknown rate. On a display of 100 Hz, 50 frames a second are nearer to 60 than 100 are.</summary>
    private static int RefreshesFor(int rate, int refreshRate) => (int)(refreshRate / (float)rate + 0.35f);

    /// <summary>The player may choose another frame rate, or move the window to another display.</summary>
    private void FollowDisplay(int rate)
    {
        _untilLook -= FrameSeconds;
        if (_untilLook <= 0)
        {
            _untilLook = SecondsBetweenLooks;
            _refreshRate = ReadRefreshRate();
            Raylib.SetWindowState(ConfigFlags.VSyncHint);
        }
        var refreshes = RefreshesFor(rate, _refreshRate);
        if (refreshes != _refreshes)
            GlApi.ShowFramesFor(Math.Max(1, _refreshes = refreshes));
    }

    /// <summary>A display may show a covered window only once a second, and would hold the game back to that.</summary>
    private void LeaveDisplay()
    {
        Raylib.ClearWindowState(ConfigFlags.VSyncHint);
        (_untilLook, _refreshes) = (0, 0);
    }

    /// <summary>0 while the display is switched off or changed: the library would then crash when asked for the rate.</summary>
    private static int ReadRefreshRate() =>
        Raylib.GetMonitorCount() > 0 && Raylib.GetCurrentMonitor() is var display && Raylib.GetMonitorWidth(display) > 0
            ? Raylib.GetMonitorRefreshRate(display)
            : 0;
}
