/*
 * Moves the content of a scroll view along one axis, at once with Highlight or over time with
 * HighlightAsync. Both stop the view's own movement and ask the subclass, through PositionFor, for
 * the value that Scrolled should reach. Subclasses decide on the target and, if they wish, on the
 * duration. IsAnimatingHighlight lets a caller tell such a scroll from one made by the player.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

public enum Orientation
{
    Horizontal = 0,
    Vertical = 1,
}

/// <summary>Scrolls to an element.</summary>
public abstract class IContentSnapperForElementHighlight : UiComponent
{
    private readonly TweenSlot _animation = new();

    public required ScrollView ScrollView { get; init; }
    public Orientation Orientation { get; init; }

    public bool IsAnimatingHighlight => _animation.IsRunning;

    protected RectTransform Content => ScrollView.Content;
    protected bool IsHorizontal => Orientation == Orientation.Horizontal;

    protected float Scrolled
    {
        get => IsHorizontal ? Content.AnchoredPosition.X : Content.AnchoredPosition.Y;
        set
        {
            if (IsHorizontal)
                Content.SetAnchoredPositionX(value);
            else
                Content.SetAnchoredPositionY(value);
        }
    }

    public virtual void Highlight(RectTransform target)
    {
        ScrollView.StopMovement();
        Scrolled = PositionFor(target);
        _animation.Kill();
    }

    /// <param name="scrollSpeed">Canvas units a second.</param>
    public virtual Task HighlightAsync(RectTransform target, float scrollSpeed)
    {
        ScrollView.StopMovement();
        // Read once, before the tween moves the content, so the target may move afterwards without
        // changing where the scroll ends.
        var position = PositionFor(target);
        var scroll = Tween.To(() => Scrolled, v => Scrolled = v, position, SecondsTo(position, scrollSpeed));
        return _animation.Replace(Host.Tweens.Play(scroll.Eased(Ease.SineOut).For(SceneObject)));
    }

    protected abstract float PositionFor(RectTransform target);

    /// <summary>
    /// From 0 to -3000 at 6000 units a second takes 0.5 seconds. The speed must be above zero, as
    /// it is the divisor.
    /// </summary>
    protected virtual float SecondsTo(float position, float scrollSpeed) => MathF.Abs(Scrolled - position) / scrollSpeed;
}

/// <summary>Scrolls until the element is at a given point, as far as the content allows.</summary>
public sealed class ContentSnapperForElementHighlight : IContentSnapperForElementHighlight
{
    public required RectTransform HighlightPoint { get; init; }

    protected override float PositionFor(RectTransform target)
    {
        var (view, content) = (ScrollView.RectTransform.Size, Content.Size);
        var way = HighlightPoint.Position - target.Position;
        // Horizontal content scrolls towards negative x: a view of 800 and content of 2000 allow
        // -1200 to 0. Vertical content scrolls towards positive y, here 0 to 1200. If the content
        // is shorter than the view, Min and Max reduce the range to 0. Without them the limits
        // would cross and Clamp would throw.
        return IsHorizontal
            ? Math.Clamp(Scrolled + way.X, MathF.Min(view.X - content.X, 0), 0)
            : Math.Clamp(Scrolled + way.Y, 0, MathF.Max(content.Y - view.Y, 0));
    }
}

/// <summary>Scrolls to the start of the content, whatever the element.</summary>
public sealed class ResetContentSnapperForElementHighlight : IContentSnapperForElementHighlight
{
    private const float Seconds = 0.5f;

    protected override float PositionFor(RectTransform target) => 0;

    protected override float SecondsTo(float position, float scrollSpeed) => Seconds;
}
