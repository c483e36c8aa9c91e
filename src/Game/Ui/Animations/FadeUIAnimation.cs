using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>Fades a group on real time. Meanwhile clicks go through it to what lies behind.</summary>
public sealed class FadeUIAnimation(CanvasGroup canvasGroup, float from, float to, float duration) : UIAnimation
{
    private Tween? _fade;

    public float Duration { get; set; } = duration;

    public Task PlayAsync()
    {
        _fade?.Kill();
        canvasGroup.Alpha = from;
        canvasGroup.BlocksInput = false;
        _fade = canvasGroup.Host.Tweens.Play(
            canvasGroup.FadeTo(to, Duration).Eased(Ease.SineIn).WhenDone(() => canvasGroup.BlocksInput = true)
        );
        return _fade.Ended;
    }

    public void KillAnimation()
    {
        if (_fade == null)
            return;
        _fade.Kill();
        _fade = null;
        canvasGroup.BlocksInput = true;
    }

    public void InstantPlay()
    {
        // A fade under way would bring the old look back.
        KillAnimation();
        canvasGroup.Alpha = to;
        canvasGroup.BlocksInput = true;
    }
}
