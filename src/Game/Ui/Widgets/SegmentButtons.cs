/*
 * Buttons that show whether their segment is selected and report clicks with their index. A block
 * calls Initialize, which stores the index and connects the inner buttons, and then drives the
 * look through the Force methods, which act at once, or the Animate methods. A click does not
 * change the look by itself: it only raises onClicked, and the listener decides what is selected.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

public delegate void SegmentButtonClick(int index);

/// <summary>One of the buttons of a <see cref="ISegmentButtonsBlock"/>.</summary>
public abstract class ISegmentButton : UiComponent
{
    private int _segmentButtonIndex;

    public event SegmentButtonClick? onClicked;

    public virtual void Initialize(int index) => _segmentButtonIndex = index;

    public abstract void ForceSelectSegment();
    public abstract void ForceDeselectSegment();

    /// <summary>
    /// Without an animation of its own, a segment switches at once. Override both Animate methods
    /// to add one.
    /// </summary>
    public virtual void AnimateSelectSegment() => ForceSelectSegment();

    public virtual void AnimateDeselectSegment() => ForceDeselectSegment();

    protected void ListenTo(Button button)
    {
        // Removing the handler first keeps one subscription if Initialize runs again. Otherwise a
        // single click would be reported twice.
        button.Clicked -= Click;
        button.Clicked += Click;
    }

    private void Click() => onClicked?.Invoke(_segmentButtonIndex);
}

/// <summary>Shows its state by a sprite.</summary>
public sealed class ImageSegmentButton : ISegmentButton
{
    public required Sprite Active { get; init; }
    public required Sprite Inactive { get; init; }
    public required Image Image { get; init; }
    public required Button Button { get; init; }

    public override void Initialize(int index)
    {
        base.Initialize(index);
        ListenTo(Button);
    }

    public override void ForceSelectSegment() => Image.Sprite = Active;

    public override void ForceDeselectSegment() => Image.Sprite = Inactive;
}

/// <summary>Has one button for each state.</summary>
public sealed class SegmentButton : ISegmentButton
{
    public required Button ActiveButton { get; init; }
    public required Button InactiveButton { get; init; }

    public override void Initialize(int index)
    {
        // Both buttons report the same index, so a click on the active one also arrives, as a
        // click on the segment that is already selected.
        base.Initialize(index);
        ListenTo(ActiveButton);
        ListenTo(InactiveButton);
    }

    public override void ForceSelectSegment() => Show(true);

    public override void ForceDeselectSegment() => Show(false);

    private void Show(bool selected)
    {
        // Read before the buttons are switched, as deactivating the focused one could change the
        // focus. Outside a scene the focus is not asked for at all.
        var focused = SceneObject is { Scene: not null } && (Host.Ui.Focused == ActiveButton || Host.Ui.Focused == InactiveButton);
        ActiveButton.SceneObject.SetActive(selected);
        InactiveButton.SceneObject.SetActive(!selected);
        // The focus follows to the button that is now active, but is not taken from an element
        // outside this segment.
        if (focused)
            Host.Ui.Focused = selected ? ActiveButton : InactiveButton;
    }
}

/// <summary>Animates its position and transparency between the two states.</summary>
public sealed class SegmentButtonWithPositionAnimation : ISegmentButton
{
    private Tween? _animation;

    public required Button Button { get; init; }
    public required Graphic Graphic { get; init; }
    public required RectTransform Holder { get; init; }
    public float DeselectedFade { get; init; } = 0.5f;
    public float AnimationDuration { get; init; } = 0.2f;
    public Vector2 SelectedPosition { get; init; }
    public Vector2 DeselectedPosition { get; init; }

    public override void Initialize(int index)
    {
        base.Initialize(index);
        ListenTo(Button);
    }

    public override void ForceSelectSegment() => Force(SelectedPosition, 1);

    public override void ForceDeselectSegment() => Force(DeselectedPosition, DeselectedFade);

    public override void AnimateSelectSegment() => Animate(SelectedPosition, 1);

    public override void AnimateDeselectSegment() => Animate(DeselectedPosition, DeselectedFade);

    private void Force(Vector2 position, float fade)
    {
        // A running animation would go on writing position and transparency over the values set
        // here.
        _animation?.Kill();
        Holder.AnchoredPosition = position;
        Graphic.Color = Graphic.Color.WithAlpha(fade);
    }

    private void Animate(Vector2 position, float fade)
    {
        // The new animation starts from wherever the old one had come to, so quick changes of
        // selection do not jump. Position and transparency change together over the same duration.
        _animation?.Kill();
        _animation = Host.Tweens.Play(
            Tween
                .Sequence()
                .Then(Holder.MoveTo(position, AnimationDuration).Eased(Ease.SineIn))
                .Together(Graphic.FadeTo(fade, AnimationDuration).Eased(Ease.SineIn))
        );
    }
}
