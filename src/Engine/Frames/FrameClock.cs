namespace Slipline.Engine.Frames;

/// <summary>Game time and real time, and how many physics steps a frame owes.</summary>
public sealed class FrameClock
{
    /// <summary>A frame that took longer than this counts as this long, so that a hiccup never becomes a jump.</summary>
    public const float LongestFrame = 0.1f;

    private const double StepLength = 0.02;

    private double _owed;
    private double _sinceStartup;
    private float _frameDelta;
    private bool _inPhysicsStep;

    /// <summary>Game seconds since the start: stands still while <see cref="TimeScale"/> is 0.</summary>
    public float Time => (float)ExactTime;

    /// <summary>The sum of <see cref="UnscaledDeltaTime"/>: real seconds, in which a stall counts as one long frame.</summary>
    public float RealTime => (float)ExactRealTime;

    /// <summary>Real seconds since the start, stalls included.</summary>
    public float RealTimeSinceStartup => (float)_sinceStartup;

    /// <summary>Game seconds of this frame; the length of the step while a physics step runs.</summary>
    public float DeltaTime => _inPhysicsStep ? FixedDeltaTime : _frameDelta;

    public float UnscaledDeltaTime { get; private set; }

    public float FixedDeltaTime => (float)StepLength;

    /// <summary>1 is normal speed, 0 stops physics and game time. Real time always runs.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Frames a second that the window aims at.</summary>
    public int TargetFrameRate { get; set; } = 60;

    public int FrameCount { get; private set; }

    /// <summary>How far the present lies between the last two physics steps, 0 to 1: what is drawn is interpolated by it.</summary>
    public float StepFraction => (float)Math.Clamp(_owed / StepLength, 0, 1);

    internal double ExactTime { get; private set; }
    internal double ExactRealTime { get; private set; }

    internal void BeginFrame(float realSeconds)
    {
        UnscaledDeltaTime = Math.Clamp(realSeconds, 0, LongestFrame);
        _frameDelta = UnscaledDeltaTime * Math.Max(0, TimeScale);
        _sinceStartup += Math.Max(0, realSeconds);
        ExactRealTime += UnscaledDeltaTime;
        ExactTime += _frameDelta;
        _owed += _frameDelta;
        FrameCount++;
    }

    internal bool BeginPhysicsStep()
    {
        // The tiny tolerance keeps a frame of exactly one step from being split by rounding.
        if (_owed < StepLength - 1e-6)
            return false;
        _owed -= StepLength;
        return _inPhysicsStep = true;
    }

    internal void EndPhysicsStep() => _inPhysicsStep = false;
}
