/*
 * Sets the opacity and scale of a list of blocks so that one stands out. Initialize hands over the
 * blocks, whose order defines the indices. SelectBlock then sets all of them at once, while
 * AnimateSelectBlock moves just two of them over time. Both share the one tween in _animation and
 * stop it first.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

public abstract class IContentBlockAnimator : UiComponent
{
    public abstract void Initialize(IReadOnlyList<CanvasGroup> blocks);
    public abstract void SelectBlock(int index);
    public abstract void AnimateSelectBlock(int from, int to);
}

/// <summary>Shows the selected block at full size, and the others smaller and faded.</summary>
public sealed class ContentBlockAnimator : IContentBlockAnimator
{
    private IReadOnlyList<CanvasGroup> _blocks = [];
    private Tween? _animation;

    public float AnimationDuration { get; init; } = 0.25f;
    public Ease Ease { get; init; } = Ease.SineOut;
    public float UnselectedScale { get; init; } = 0.85f;
    public float UnselectedFade { get; init; } = 0.5f;

    public override void Initialize(IReadOnlyList<CanvasGroup> blocks) => _blocks = blocks;

    public override void SelectBlock(int index)
    {
        // A tween left running would keep writing over the values set below. An index outside the
        // list, such as -1, leaves all blocks faded and reduced.
        _animation?.Kill();
        for (var i = 0; i < _blocks.Count; i++)
        {
            _blocks[i].Alpha = i == index ? 1 : UnselectedFade;
            _blocks[i].Transform.LocalScale = new Vector3(i == index ? 1 : UnselectedScale);
        }
    }

    /// <summary>
    /// Both indices must be valid, since the list is read without a check.
    /// </summary>
    public override void AnimateSelectBlock(int from, int to)
    {
        _animation?.Kill();
        var (old, chosen) = (_blocks[from], _blocks[to]);
        _animation = Host.Tweens.Play(
            Tween
                .Sequence()
                .Then(old.FadeTo(UnselectedFade, AnimationDuration).Eased(Ease))
                .Together(Tween.Scale(old.Transform, UnselectedScale, AnimationDuration).Eased(Ease))
                .Together(chosen.FadeTo(1, AnimationDuration).Eased(Ease))
                .Together(Tween.Scale(chosen.Transform, 1, AnimationDuration).Eased(Ease))
        );
    }
}
