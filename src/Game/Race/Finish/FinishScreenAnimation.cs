/*
 * Plays the finish screen as a strict sequence: the background fades, the reason moves in, and
 * then the rewards scale up. Every part is put into its start state before the first wait, so that
 * none stands in its final place while an earlier step plays. The background type has to be set
 * before PlayAsync, which reads it once at its start. The buttons have an animation of their own,
 * which their owner starts separately.
 */
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

// Show animations made of tweens, for finish screen templates without timelines.

public sealed record FinishScreenAnimationConfigEntity(
    FadeAnimationConfigEntity Background,
    MoveAnimationConfigEntity FinishReason,
    ScaleAnimationConfigEntity RewardsHolder
);

public sealed class FinishScreenAnimation(FinishScreenAnimationConfigEntity config) : BaseScreenAnimator, UIAnimation
{
    /// <summary>
    /// Starts as Fade, the zero value of the enum, until it is set.
    /// </summary>
    private BackgroundAnimationType _background;

    public void SetBackgroundAnimationType(BackgroundAnimationType background) => _background = background;

    public async Task PlayAsync()
    {
        var fades = _background == BackgroundAnimationType.Fade;
        // InstantShow completes the fade at once and has nothing to wait for, so the reason starts
        // to move straight away.
        if (fades)
            PrepareFadeAnimation(config.Background);
        else
            FinishFadeAnimation(config.Background);
        PrepareMoveAnimation(config.FinishReason);
        PrepareScaleAnimation(config.RewardsHolder);
        if (fades)
            await AnimateFadeAsync(config.Background);
        await AnimateMoveAsync(config.FinishReason);
        await AnimateScaleAsync(config.RewardsHolder);
    }

    public void KillAnimation() => Log.Warning("Kill animation is not supported in FinishScreenAnimation");

    public void InstantPlay() => Log.Warning("Instant Play animation is not supported in FinishScreenAnimation");
}

public sealed record FinishScreenButtonsAnimationConfigEntity(MoveAnimationConfigEntity ButtonsMove);

public sealed class FinishScreenButtonsAnimation(FinishScreenButtonsAnimationConfigEntity config) : BaseScreenAnimator
{
    /// <summary>
    /// Belongs before ShowButtonsAsync, which plays the move prepared here.
    /// </summary>
    public void HideButtons() => PrepareMoveAnimation(config.ButtonsMove);

    public Task ShowButtonsAsync() => AnimateMoveAsync(config.ButtonsMove);
}
