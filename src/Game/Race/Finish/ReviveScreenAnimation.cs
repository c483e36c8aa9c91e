/*
 * Plays the show animation of the revive screen in two steps and lets it be cut short or skipped.
 * The counter _play links the methods: PlayAsync keeps the number of its own run, and a newer run
 * or KillAnimation raises the counter, so an overtaken run stops after the background fade.
 */
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

public sealed record ReviveScreenAnimationConfigEntity(
    FadeAnimationConfigEntity Background,
    FadeAnimationConfigEntity Countdown,
    MoveAnimationConfigEntity Buttons
);

/// <summary>Fades the background in, then the countdown and the buttons.</summary>
public sealed class ReviveScreenAnimation(ReviveScreenAnimationConfigEntity config) : BaseScreenAnimator, UIAnimation
{
    private int _play;

    public async Task PlayAsync()
    {
        var play = ++_play;
        PrepareFadeAnimation(config.Background);
        PrepareFadeAnimation(config.Countdown);
        PrepareMoveAnimation(config.Buttons);
        await AnimateFadeAsync(config.Background);
        if (play == _play)
            await Task.WhenAll(AnimateFadeAsync(config.Countdown), AnimateMoveAsync(config.Buttons));
    }

    /// <summary>Lets the current step end and starts no other.</summary>
    public void KillAnimation() => _play++;

    public void InstantPlay()
    {
        // Without this, a run that still waits for the background would start its second step and
        // move the buttons again.
        KillAnimation();
        FinishFadeAnimation(config.Background);
        FinishFadeAnimation(config.Countdown);
        config.Buttons.Transform.AnchoredPosition = config.Buttons.To;
    }
}
