using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Race;

public enum InfoLabelIconType
{
    None = 0,
    Damage = 1,
    NearMiss = 2,
    Drift = 3,
    Drift360 = 4,
    DriftDonuts = 5,
}

/// <summary>One notice on the HUD. It slides in, stays for a while, and slides out.</summary>
public sealed class InfoLabel : UiComponent
{
    private const float SlideDuration = 0.15f;
    private const float RestDuration = 2;
    private const float ForcedExitDuration = 0.1f;

    private Tween? _animation;

    public required float HiddenFromY { get; init; }
    public required float ShownY { get; init; }
    public required float HiddenToY { get; init; }
    public required Label Label { get; init; }
    public required Image Icon { get; init; }
    public required IReadOnlyDictionary<InfoLabelIconType, Sprite> IconByTypes { get; init; }

    public void AnimateAndMoveToPool(string info, InfoLabelIconType iconType, IPool<InfoLabel> pool)
    {
        Label.Text = info;
        if (IconByTypes.TryGetValue(iconType, out var sprite))
            Icon.Sprite = sprite;
        RectTransform.AnchoredPosition = new Vector2(0, HiddenFromY);
        Play(Tween.Sequence().Then(SlideTo(ShownY, SlideDuration)).Wait(RestDuration).Then(SlideTo(HiddenToY, SlideDuration)), pool);
    }

    public void ForceFinishAnimationAndMoveToPool(IPool<InfoLabel> pool) => Play(SlideTo(HiddenToY, ForcedExitDuration), pool);

    public void KillAnimations() => _animation?.Kill();

    private Tween SlideTo(float y, float seconds) => RectTransform.MoveToY(y, seconds).Eased(Ease.SineIn);

    /// <summary>Returns the label to its pool, unless another animation has started since.</summary>
    private void Play(Tween animation, IPool<InfoLabel> pool)
    {
        _animation?.Kill();
        _animation = Host.Tweens.Play(animation.InGameTime().WhenDone(() => pool.ReturnElement(this)));
    }
}
