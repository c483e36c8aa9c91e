using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>Fades a group on real time. Meanwhile clicks go through it to what lies behind.</summary>
public sealed class FadeUIAnimation(CanvasGroup canvasGroup, float from, float to, float duration) : UIAnimation
{
    private readonly TweenSlot _fade = new();

    public float Duration { get; set; } = duration;

    public Task PlayAsync()
    {
        canvasGroup.Alpha = from;
        canvasGroup.BlocksInput = false;
        var fade = canvasGroup.FadeTo(to, Duration).Eased(Ease.SineIn).WhenDone(() => canvasGroup.BlocksInput = true);
        return _fade.Replace(canvasGroup.Host.Tweens.Play(fade));
    }

    public void KillAnimation()
    {
        if (_fade.IsRunning)
            canvasGroup.BlocksInput = true;
        _fade.Kill();
    }

    public void InstantPlay()
    {
        // A running fade would overwrite the alpha.
        KillAnimation();
        canvasGroup.Alpha = to;
        canvasGroup.BlocksInput = true;
    }
}
