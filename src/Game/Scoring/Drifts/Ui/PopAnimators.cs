/*
 * Plays a short pop on a label, growing and colouring it and then taking both back.
 * DriftTrackerInfoUIHolder works with the base class, so the dummy can fill its required animator
 * where no pop is wanted.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Scoring;

/// <summary>Enlarges an element for a moment.</summary>
public abstract class PopAnimatorBase : UiComponent
{
    public abstract void StopAnimation();
    public abstract void AnimatePop();
}

public sealed class DummyPopAnimator : PopAnimatorBase
{
    public override void StopAnimation() { }

    public override void AnimatePop() { }
}

public sealed class PopAnimator : PopAnimatorBase
{
    private const float HalfDuration = 0.2f;

    private Tween? _pop;

    public required float Scale { get; init; }
    public required Color NormalColor { get; init; }
    public required Color PopColor { get; init; }
    public required Label Label { get; init; }
    public required Transform Scaler { get; init; }

    public override void StopAnimation()
    {
        // Killing the tween alone would leave the label at a size and colour between the two ends.
        _pop?.Kill();
        Label.Color = NormalColor;
        Scaler.LocalScale = Vector3.One;
    }

    public override void AnimatePop()
    {
        // A pop that comes during another starts again from the normal look.
        StopAnimation();
        // Colour and scale run side by side in two halves of 0.2 seconds, so a pop takes 0.4
        // seconds.
        _pop = Host.Tweens.Play(
            Tween
                .Sequence()
                .Then(Label.ColorTo(PopColor, HalfDuration).Eased(Ease.SineIn))
                .Together(Tween.Scale(Scaler, Scale, HalfDuration).Eased(Ease.SineIn))
                .Then(Label.ColorTo(NormalColor, HalfDuration).Eased(Ease.SineOut))
                .Together(Tween.Scale(Scaler, 1, HalfDuration).Eased(Ease.SineOut))
        );
    }
}
