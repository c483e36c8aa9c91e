/*
 * Small effects that begin when their object is enabled: a sweeping highlight, a scale that
 * follows a curve, and a coordinate that is put back to a fixed value. The two animated ones keep
 * the tween they started and kill it on disabling, so that the next enabling starts a new one
 * without the old one still running beside it.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>A highlight that sweeps over its parent repeatedly.</summary>
public sealed class Blick : UiComponent
{
    private Tween? _sweep;

    /// <summary>Start and end of the sweep, as anchored x.</summary>
    public required Vector2 RangeX { get; init; }
    public required float Duration { get; init; }
    public Ease Ease { get; init; }

    /// <summary>Seconds between two sweeps.</summary>
    public float Delay { get; init; }

    protected override void OnEnabled()
    {
        RectTransform.SetAnchoredPositionX(RangeX.X);
        // A cycle without length cannot be repeated, so the highlight then just rests at its
        // start.
        if (Duration + Delay <= 0)
            return;
        _sweep = Host.Tweens.Play(
            Tween
                .Sequence()
                .Then(Tween.Between(RangeX.X, RangeX.Y, Duration, RectTransform.SetAnchoredPositionX).Eased(Ease))
                .Wait(Delay)
                .Repeat()
        );
    }

    protected override void OnDisabled() => _sweep?.Kill();
}

public enum WrapMode
{
    None = 0,
    Loop = 1,
}

/// <summary>Animates the scale along a curve over seconds, once or repeatedly.</summary>
public sealed class TransformScaleOnEnable : UiComponent
{
    private Tween? _pulse;

    public required Curve ScaleFromDuration { get; init; }
    public WrapMode WrapMode { get; init; }

    protected override void OnEnabled()
    {
        var duration = ScaleFromDuration.Duration();
        // A curve without length leaves the scale as it is.
        if (duration <= 0)
            return;
        // The value runs from 0 to the duration in exactly that many seconds, so it equals the
        // elapsed time: half a second into a 2-second curve, the curve is evaluated at 0.5. The
        // ease must stay linear, or it would distort the timing that the curve itself describes.
        var pulse = Tween
            .Between(0f, duration, duration, time => RectTransform.LocalScale = new Vector3(ScaleFromDuration.Evaluate(time)))
            .Eased(Ease.Linear);
        _pulse = Host.Tweens.Play(WrapMode == WrapMode.Loop ? pulse.Repeat() : pulse);
    }

    protected override void OnDisabled() => _pulse?.Kill();
}

public enum ResetOrientation
{
    Vertical = 0,
    Horizontal = 1,
}

/// <summary>Resets one coordinate of its position whenever it is enabled.</summary>
public sealed class ResetAnchoredPositionOnEnable : UiComponent
{
    public ResetOrientation Orientation { get; init; }
    public float Position { get; init; }

    protected override void OnEnabled()
    {
        if (Orientation == ResetOrientation.Vertical)
            RectTransform.SetAnchoredPositionY(Position);
        else
            RectTransform.SetAnchoredPositionX(Position);
    }
}
