/*
 * Passes on the frame clock's readings and changes its time scale, at once or gradually. Gradual
 * changes share one tween slot, through which an immediate change can stop them.
 */
using Slipline.Engine.Motion;

namespace Slipline.Game.Foundation;

public sealed class TimeService(FrameClock clock, Tweens tweens) : ITimeService
{
    private readonly TweenSlot _change = new();

    public float Time => clock.Time;
    public float FixedDeltaTime => clock.FixedDeltaTime;
    public float DeltaTime => clock.DeltaTime;
    public float UnscaledDeltaTime => clock.UnscaledDeltaTime;
    public float RealtimeSinceStartup => clock.RealTimeSinceStartup;
    public int FrameCount => clock.FrameCount;

    public float GetTimeScale() => clock.TimeScale;

    public void SetTimeScale(float timeScale)
    {
        clock.TimeScale = timeScale;
        // A tween left running would overwrite the scale just set.
        _change.Kill();
    }

    public Task SetTimeScaleAsync(float timeScale, float duration) =>
        Change(Tween.Between(clock.TimeScale, timeScale, duration, scale => clock.TimeScale = scale));

    public Task SetTimeScaleAsync(Curve timeScaleFromDurationCurve)
    {
        var length = timeScaleFromDurationCurve.Duration;
        // The value runs from 0 to length over that same length, and linear easing keeps it equal
        // to the time elapsed: a curve of 2 seconds is read at 0.5 after 0.5.
        return Change(
            Tween.Between(0, length, length, second => clock.TimeScale = timeScaleFromDurationCurve.Evaluate(second)).Eased(Ease.Linear)
        );
    }

    private Task Change(Tween change) => _change.Replace(tweens.Play(change));
}
