/*
 * Stands in for one list entry: it takes up the entry's space, remembers whether the entry is
 * shown, and tells whether it lies in a window. The view calls IsInView first and then TryShow or
 * TryHide, whose result says if the adapter must act.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui.PlaceholderLists;

/// <summary>Reserves the space of one entry in the layout.</summary>
public abstract class RecycleViewElementPlaceholder : UiComponent
{
    public abstract RectTransform ContentParent { get; }

    /// <summary>Scrolling to the entry stops here.</summary>
    public abstract RectTransform HighlightPoint { get; }

    /// <summary>False if it was shown already.</summary>
    public abstract bool TryShow();

    /// <summary>False if it was hidden already.</summary>
    public abstract bool TryHide();
    public abstract bool IsInView(RectTransform window);
}

public sealed class HorizontalRecycleViewElementPlaceholder : RecycleViewElementPlaceholder
{
    private bool _isShown;

    public override RectTransform ContentParent => RectTransform;
    /// <summary>
    /// Created on first use, so entries that are not scrolled to get no extra object.
    /// </summary>
    public override RectTransform HighlightPoint => field ??= CreateHighlightPoint();

    public override bool TryShow() => TrySetShown(true);

    public override bool TryHide() => TrySetShown(false);

    public override bool IsInView(RectTransform window)
    {
        var own = WorldRangeOf(RectTransform);
        var visible = WorldRangeOf(window);
        // Touching edges do not count. With a window from 0 to 100, an entry from 99 to 149 is in
        // view and one from 100 to 150 is not.
        return own.Left < visible.Right && own.Right > visible.Left;
    }

    /// <summary>
    /// With position 50, a rect from -10 to 10 and scale 2, the range is 30 to 70.
    /// </summary>
    private static (float Left, float Right) WorldRangeOf(RectTransform element) =>
        (element.Position.X + element.Rect.Min.X * element.LossyScale.X, element.Position.X + element.Rect.Max.X * element.LossyScale.X);

    private bool TrySetShown(bool isShown)
    {
        var changes = _isShown != isShown;
        _isShown = isShown;
        return changes;
    }

    private RectTransform CreateHighlightPoint()
    {
        var point = new RectTransform();
        _ = new SceneObject("HighlightPoint", SceneObject, point);
        point.SnapToLeft();
        point.SizeDelta = Vector2.Zero;
        point.AnchoredPosition = Vector2.Zero;
        return point;
    }
}
