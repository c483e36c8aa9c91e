namespace Slipline.Game.Foundation;

/// <summary>Game time and real time, in seconds, and the one place where the time scale is changed.</summary>
public interface ITimeService
{
    /// <summary>Game seconds since the start: stands still while the time scale is 0.</summary>
    float Time { get; }
    float FixedDeltaTime { get; }
    float DeltaTime { get; }
    float UnscaledDeltaTime { get; }
    float RealtimeSinceStartup { get; }
    int FrameCount { get; }

    float GetTimeScale();

    /// <summary>At once. Like every change, it ends the one that is still under way.</summary>
    void SetTimeScale(float timeScale);

    /// <summary>Over real seconds, from the present scale. Ends also when another change takes over.</summary>
    Task SetTimeScaleAsync(float timeScale, float duration);

    /// <summary>Along a curve that gives the scale for each real second.</summary>
    Task SetTimeScaleAsync(Curve timeScaleFromDurationCurve);
}
