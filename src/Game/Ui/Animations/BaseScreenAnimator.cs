/*
 * Turns the step settings into tweens for the animators that derive from it. A prepare method
 * writes the start values at once, and the matching animate method builds a tween to the end
 * value. Both PlayAsync overloads lead to the element's host, which plays the tween with its ease
 * and delay, and the returned task ends with it. The class keeps no state, so the caller alone
 * decides the order of steps.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>
/// The steps of which screens put their own animations together: prepare all elements in one frame, then await the
/// animate steps, one after another or together. Real time drives them.
/// </summary>
public abstract class BaseScreenAnimator
{
    protected static void PrepareFadeAnimation(FadeAnimationConfigEntity step) => step.CanvasGroup.Alpha = step.From;

    /// <summary>
    /// Jumps to the end value without a tween. It does not stop a fade that is still running, which
    /// would go on writing the alpha.
    /// </summary>
    protected static void FinishFadeAnimation(FadeAnimationConfigEntity step) => step.CanvasGroup.Alpha = step.To;

    protected static Task AnimateFadeAsync(FadeAnimationConfigEntity step) =>
        PlayAsync(step.CanvasGroup, step.CanvasGroup.FadeTo(step.To, step.Duration), step.BeforeDelay, step.Ease);

    protected static void PrepareMoveAnimation(MoveAnimationConfigEntity step) => step.Transform.AnchoredPosition = step.From;

    protected static Task AnimateMoveAsync(MoveAnimationConfigEntity step) =>
        PlayAsync(step.Transform, step.Transform.MoveTo(step.To, step.Duration), step.BeforeDelay, step.Ease);

    protected static void PrepareScaleAnimation(ScaleAnimationConfigEntity step) => step.Transform.LocalScale = step.From;

    protected static Task AnimateScaleAsync(ScaleAnimationConfigEntity step) =>
        PlayAsync(step.Transform, Tween.Scale(step.Transform, step.To, step.Duration), step.BeforeDelay, step.Ease);

    protected static void PrepareFadeAndMoveAnimation(FadeAndMoveYAnimationConfigEntity step)
    {
        step.CanvasGroup.Alpha = 0;
        step.Transform.SetAnchoredPositionY(step.FromPositionY);
    }

    protected static async Task AnimateFadeAndMoveAsync(FadeAndMoveYAnimationConfigEntity step)
    {
        // The move's tween is created only after this await, which is why its delay counts from
        // the end of the fade.
        await PlayAsync(step.CanvasGroup, step.CanvasGroup.FadeTo(1, step.FadeDuration), step.BeforeFadeDelay, step.FadeEase);
        await PlayAsync(step.Transform, step.Transform.MoveToY(step.ToPositionY, step.MoveDuration), step.BeforeMoveDelay, step.MoveEase);
    }

    protected static void PrepareFadeAndMoveAnimation(FadeAndMove2DAnimationConfigEntity step)
    {
        step.CanvasGroup.Alpha = 0;
        step.Transform.AnchoredPosition = step.FromPosition;
    }

    /// <summary>
    /// Both tweens start in the same call, so both delays count from the same moment, and the task
    /// ends with the later one.
    /// </summary>
    protected static Task AnimateFadeAndMoveAsync(FadeAndMove2DAnimationConfigEntity step) =>
        Task.WhenAll(
            PlayAsync(step.CanvasGroup, step.CanvasGroup.FadeTo(1, step.FadeDuration), step.BeforeFadeDelay, step.FadeEase),
            PlayAsync(step.Transform, step.Transform.MoveTo(step.ToPosition, step.MoveDuration), step.BeforeMoveDelay, step.MoveEase)
        );

    /// <summary>
    /// Canvas groups come in here and are passed on by their transform; rect transforms go straight
    /// to the overload below.
    /// </summary>
    private static Task PlayAsync(UiComponent element, Tween tween, float delay, Ease ease) =>
        PlayAsync(element.Transform, tween, delay, ease);

    private static Task PlayAsync(Transform element, Tween tween, float delay, Ease ease) =>
        element.SceneObject.Host.Tweens.Play(tween.Eased(ease).After(delay)).Ended;
}
