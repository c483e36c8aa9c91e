/*
 * Fades a bubble in on a click, holds it for ShowTime and fades it out, while Update cuts this
 * short once the parent scroll view moves. Show, Update and HideAtOnce replace or kill the one
 * tween in _animation, so that two fades do not compete for the bubble's alpha. Enabling and
 * disabling both reset the card to a hidden bubble.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Garage;

/// <summary>A bubble that explains a card for some seconds, or until the page is scrolled.</summary>
public sealed class ShopCardInfo : UiComponent, IUpdate
{
    private const float FadeSeconds = 0.2f;

    private Tween? _animation;
    private ScrollView? _page;
    /// <summary>
    /// Keeps Update from restarting the fade in each frame while the page moves.
    /// </summary>
    private bool _isFadingOut;

    public float ShowTime { get; init; } = 4;
    public required CanvasGroup Bubble { get; init; }
    public required Button ShowButton { get; init; }

    public void Update()
    {
        if (_isFadingOut || !Bubble.SceneObject.ActiveSelf || _page is not { IsMoving: true })
            return;
        Play(Fade(0).WhenDone(HideAtOnce));
        _isFadingOut = true;
    }

    protected override void OnWake() => ShowButton.Clicked += Show;

    protected override void OnEnabled()
    {
        // Without a scroll view among the parents this is null, and Update does nothing.
        _page = SceneObject.GetInParents<ScrollView>();
        HideAtOnce();
    }

    protected override void OnDisabled() => HideAtOnce();

    private void Show()
    {
        Bubble.SceneObject.SetActive(true);
        (Bubble.Alpha, _isFadingOut) = (0, false);
        Play(Tween.Sequence().Then(Fade(1)).Then(Fade(0).After(ShowTime)));
    }

    private void HideAtOnce()
    {
        _animation?.Kill();
        _isFadingOut = false;
        Bubble.SceneObject.SetActive(false);
    }

    private Tween Fade(float alpha) => Bubble.FadeTo(alpha, FadeSeconds).Eased(Ease.SineIn);

    private void Play(Tween animation)
    {
        _animation?.Kill();
        _animation = Host.Tweens.Play(animation);
    }
}
