namespace Slipline.Game.Foundation;

/// <summary>Game time and real time, in seconds. The time scale is changed only here.</summary>
public interface ITimeService
{
    /// <summary>Game time since the start. It stops while the time scale is 0.</summary>
    float Time { get; }
    float FixedDeltaTime { get; }
    float DeltaTime { get; }
    float UnscaledDeltaTime { get; }
    float RealtimeSinceStartup { get; }
    int FrameCount { get; }

    float GetTimeScale();

    /// <summary>Changes the time scale immediately. Every change cancels a running transition.</summary>
    void SetTimeScale(float timeScale);

    /// <summary>
    /// Changes the time scale gradually, over a duration in real seconds. The task also ends when another change replaces this one.
    /// </summary>
    Task SetTimeScaleAsync(float timeScale, float duration);

    /// <summary>Follows a curve from real seconds to the time scale.</summary>
    Task SetTimeScaleAsync(Curve timeScaleFromDurationCurve);
}
