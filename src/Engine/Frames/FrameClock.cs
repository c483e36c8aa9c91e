namespace Slipline.Engine.Frames;

/// <summary>Game time and real time, and the number of physics steps that are due in a frame.</summary>
public sealed class FrameClock
{
    /// <summary>Longest delta time in seconds. A slower frame is cut to it, so that a hiccup never becomes a jump.</summary>
    public const float MaxFrame = 0.1f;

    private const double StepLength = 0.02;

    private double _owed;
    private double _sinceStartup;
    private float _frameDelta;
    private bool _inPhysicsStep;

    /// <summary>Game seconds since the start. They stop while <see cref="TimeScale"/> is 0.</summary>
    public float Time => (float)ExactTime;

    /// <summary>Sum of <see cref="UnscaledDeltaTime"/>: real seconds, in which a stall counts as one long frame.</summary>
    public float RealTime => (float)ExactRealTime;

    /// <summary>Real seconds since the start, stalls included.</summary>
    public float RealTimeSinceStartup => (float)_sinceStartup;

    /// <summary>Game seconds of this frame, or of the physics step while one runs.</summary>
    public float DeltaTime => _inPhysicsStep ? FixedDeltaTime : _frameDelta;

    public float UnscaledDeltaTime { get; private set; }

    public float FixedDeltaTime => (float)StepLength;

    /// <summary>1 is normal speed, 0 stops physics and game time. Real time always runs.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Stops game time whatever the time scale is, which others may change in the meantime.</summary>
    public bool IsHeld { get; set; }

    /// <summary>Frames per second that the window aims at.</summary>
    public int TargetFrameRate { get; set; } = 60;

    public int FrameCount { get; private set; }

    /// <summary>Position of the present between the last two physics steps, 0 to 1. Drawn poses are interpolated by it.</summary>
    public float StepFraction => (float)Math.Clamp(_owed / StepLength, 0, 1);

    internal double ExactTime { get; private set; }
    internal double ExactRealTime { get; private set; }

    internal void BeginFrame(float realSeconds)
    {
        UnscaledDeltaTime = Math.Clamp(realSeconds, 0, MaxFrame);
        _frameDelta = IsHeld ? 0 : UnscaledDeltaTime * Math.Max(0, TimeScale);
        _sinceStartup += Math.Max(0, realSeconds);
        ExactRealTime += UnscaledDeltaTime;
        ExactTime += _frameDelta;
        _owed += _frameDelta;
        FrameCount++;
    }

    internal bool BeginPhysicsStep()
    {
        // The small tolerance keeps rounding from splitting a frame of exactly one step.
        if (_owed < StepLength - 1e-6)
            return false;
        _owed -= StepLength;
        return _inPhysicsStep = true;
    }

    internal void EndPhysicsStep() => _inPhysicsStep = false;
}
