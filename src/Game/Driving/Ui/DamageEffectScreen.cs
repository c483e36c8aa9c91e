/*
 * Drives the alpha of one image with tweens. A hit sets a peak, fades to a resting level that
 * depends on the HP left, and then hands over to Pulse, which swings below that level until
 * another animation replaces it. A strong hit instead ends by hiding the screen through the
 * service. _animation holds the latest tween, and Animate kills it before playing the next, so
 * that two tweens do not compete for the alpha.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Driving;

/// <summary>Tints the edges of the screen by the car's damage, pulsing gently, and flashes with each collision.</summary>
public sealed class DamageEffectScreen : FullScreenUI
{
    private const float HitSeconds = 0.1f;
    private const float StrongHitSeconds = 0.1f;
    private const float StrongHitAlpha = 1;
    private const float PulseSeconds = 1.8f;
    private const float FaintestShare = 0.45f;

    /// <summary>
    /// The alpha is 0.7 at 10 HP or less and 0 at 45 or more; 24 HP gives 0.42.
    /// </summary>
    private static readonly RemapValue AlphaFromHp = new(10, 45, 0.7f, 0);
    private static readonly RemapValue AlphaFromHit = new(0, 40, 0.15f, 0.5f);

    private IFullScreenUIService _fullScreenUIService = null!;
    private Tween? _animation;

    public required Image EffectImage { get; init; }

    public void SetDependencies(IFullScreenUIService fullScreenUIService) => _fullScreenUIService = fullScreenUIService;

    public override void OnShown()
    {
        base.OnShown();
        SetAlpha(0);
    }

    public void AnimateDamage(int hpLeft, int damage)
    {
        // A wreck is seen in clear view.
        var rest = hpLeft > 0 ? ((float)hpLeft).RemapClamped(AlphaFromHp) : 0;
        // The flash adds to the resting level: 24 HP left and 20 damage start at 0.42 + 0.325 =
        // 0.745 and fall back to 0.42.
        SetAlpha(rest + ((float)damage).RemapClamped(AlphaFromHit));
        Animate(EffectImage.FadeTo(rest, HitSeconds).Eased(Ease.QuadOut).WhenDone(Pulse));
    }

    public void ReviveHp(int hp)
    {
        // Killed here because Pulse plays nothing at alpha 0, and the old tween would then go on
        // changing the image.
        _animation?.Kill();
        SetAlpha(((float)hp).RemapClamped(AlphaFromHp));
        Pulse();
    }

    public void AnimateStrongHitAndHideUI() =>
        Animate(
            Tween
                .Sequence()
                .Then(EffectImage.FadeTo(StrongHitAlpha, StrongHitSeconds).Eased(Ease.QuadOut))
                .Then(EffectImage.FadeTo(0, StrongHitSeconds).Eased(Ease.QuadIn))
                .WhenDone(() => _fullScreenUIService.InstantHide<DamageEffectScreen>())
        );

    protected override void OnDisabled()
    {
        _animation?.Kill();
        base.OnDisabled();
    }

    private void Pulse()
    {
        // The current alpha becomes the upper end of the pulse, so callers have to leave the image
        // at its resting level first. From 0.42 it swings down to 0.189 and back.
        var rest = EffectImage.Color.A;
        if (rest > 0)
            Animate(EffectImage.FadeTo(rest * FaintestShare, PulseSeconds).Eased(Ease.SineInOut).ThereAndBack().Repeat().InGameTime());
    }

    private void Animate(Tween animation)
    {
        _animation?.Kill();
        _animation = Host.Tweens.Play(animation.For(SceneObject));
    }

    private void SetAlpha(float alpha) => EffectImage.Color = EffectImage.Color.WithAlpha(alpha);
}
