/*
 * Measures the session in two independent ways: by adding up frame times in OnUpdate and by
 * comparing saved clock times with the present. LoadStarted must come first and LoadFinished
 * second, since they set the points from which the durations count.
 */
namespace Slipline.Game.Foundation;

/// <summary>The running time of the game in seconds, measured by frames and by the clock.</summary>
public interface IUserSessionDurationMeter
{
    float UnscaledDeltaTimeCumulative { get; }
    float UnscaledDeltaTimeCumulativeSinceLoad { get; }
    float UnscaledDeltaTimeLoadDuration { get; }

    float SessionDuration { get; }

    /// <summary>Valid only after loading has finished.</summary>
    float SessionDurationSinceLoad { get; }
    float SessionLoadDuration { get; }

    void LoadStarted();
    void LoadFinished();
}

public sealed class UserSessionDurationMeter(ITimeService time, IDateTimeService dateTime) : IUserSessionDurationMeter, IUpdatable
{
    private DateTime _loadStartedAt;
    private DateTime _loadFinishedAt;
    private bool _isLoadFinished;

    public float UnscaledDeltaTimeCumulative { get; private set; }
    public float UnscaledDeltaTimeCumulativeSinceLoad { get; private set; }
    /// <summary>
    /// Grows until LoadFinished, then stays constant: 12 seconds in total less 4 since loading
    /// gives 8.
    /// </summary>
    public float UnscaledDeltaTimeLoadDuration => UnscaledDeltaTimeCumulative - UnscaledDeltaTimeCumulativeSinceLoad;

    public float SessionDuration => (float)dateTime.CalculateSecondsDifferenceWithCurrentDateTimeAbs(_loadStartedAt);
    public float SessionDurationSinceLoad => (float)dateTime.CalculateSecondsDifferenceWithCurrentDateTimeAbs(_loadFinishedAt);
    /// <summary>
    /// Needs LoadFinished as well, because it subtracts the time since then.
    /// </summary>
    public float SessionLoadDuration => SessionDuration - SessionDurationSinceLoad;

    public void LoadStarted()
    {
        // Replaces the sum rather than adding to it, so time before this call is counted once. The
        // clock measure starts only now and can therefore be shorter.
        UnscaledDeltaTimeCumulative = time.RealtimeSinceStartup;
        _loadStartedAt = dateTime.CalculateDateTime();
    }

    public void LoadFinished()
    {
        _isLoadFinished = true;
        _loadFinishedAt = dateTime.CalculateDateTime();
    }

    public void OnUpdate()
    {
        UnscaledDeltaTimeCumulative += time.UnscaledDeltaTime;
        if (_isLoadFinished)
            UnscaledDeltaTimeCumulativeSinceLoad += time.UnscaledDeltaTime;
    }
}
