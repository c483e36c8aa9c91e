/*
 * Keeps entries only for the part of a list that lies in the viewport, and leaves creating and
 * releasing them to the adapter. Initialize must come before the first show, which sizes the
 * content for the whole list. From then on, each Update compares the visible range of indices with
 * the previous one and tells the adapter which entries came and went. That stored range is the
 * only record of what the adapter has shown, so it must change together with the calls to the
 * adapter.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>Creates, fills and releases the entries of an <see cref="IRecycleView"/>.</summary>
public interface IRecycleViewAdapter
{
    int GetElementCount();

    /// <summary>
    /// Called when the entry comes into view. Its anchors and pivot, and those of the parent, are in the middle.
    /// </summary>
    void OnElementShown(int elementIndex, RectTransform parent, Vector2 anchoredPosition);

    void OnElementHidden(int elementIndex);
}

/// <summary>A list of any length that creates only the visible entries.</summary>
public abstract class IRecycleView : UiComponent
{
    public abstract void Initialize(IRecycleViewAdapter adapter);
    public abstract void ShowView();
    public abstract void ShowViewAndHighlightElement(int elementIndex);
    public abstract void HideView();
    public abstract void ScrollTo(int elementIndex);
}

public sealed class RecycleView : IRecycleView, IUpdate
{
    private const int None = -1;

    private IRecycleViewAdapter? _viewAdapter;
    private RectTransform? _highlightHelper;
    private bool _isShown;
    /// <summary>
    /// Both indices are None while no entry is visible. Otherwise they are the first and last
    /// visible entry, both included.
    /// </summary>
    private int _firstVisibleElementIndex = None;
    private int _lastVisibleElementIndex = None;

    public required RectTransform Content { get; init; }
    public required RectTransform Viewport { get; init; }
    public required IContentSnapperForElementHighlight ContentSnapper { get; init; }
    public Orientation Orientation { get; init; }
    public int ColumnsCount { get; init; } = 1;
    public int RowsCount { get; init; } = 1;
    public Vector2 CellSize { get; init; } = new(100);
    public Vector2 ContentSpacing { get; init; } = new(10);

    /// <summary>Padding before the first line and after the last.</summary>
    public Vector2 ContentPadding { get; init; }

    /// <summary>Canvas units a second.</summary>
    public float ScrollSpeed { get; init; } = 12000;

    /// <summary>
    /// Built anew at each use, so that it has the adapter's current element count. The lower limits
    /// of one keep RecycleGrid from dividing by zero as long as the spacing is not negative.
    /// </summary>
    private RecycleGrid Grid =>
        new(
            Orientation,
            Math.Max(1, Orientation == Orientation.Horizontal ? RowsCount : ColumnsCount),
            Vector2.Max(CellSize, Vector2.One),
            ContentSpacing,
            ContentPadding,
            _viewAdapter?.GetElementCount() ?? 0
        );

    public override void Initialize(IRecycleViewAdapter adapter)
    {
        // Change the adapter only while the view is hidden, because entries shown through the old
        // one would be hidden through the new one.
        _viewAdapter = adapter;
        if (_highlightHelper != null)
            return;
        _highlightHelper = new RectTransform();
        _ = new SceneObject("HighlightHelper", Content.SceneObject, _highlightHelper);
    }

    public override void ShowView()
    {
        if (!TryShow())
            return;
        UpdateVisibility();
    }

    public override void ShowViewAndHighlightElement(int elementIndex)
    {
        // On a view that is already shown this does nothing, not even the highlight. ScrollTo is
        // the call for that case.
        if (!TryShow())
            return;
        // Scrolls before the first visibility check, so that entries at the old position are not
        // created just to be released again.
        ContentSnapper.Highlight(HelperAt(elementIndex));
        UpdateVisibility();
    }

    public override void HideView()
    {
        if (!_isShown)
            return;
        _isShown = false;
        HideAll();
    }

    public override void ScrollTo(int elementIndex)
    {
        if (_isShown)
            ContentSnapper.HighlightAsync(HelperAt(elementIndex), ScrollSpeed).Forget();
    }

    public void Update()
    {
        if (_isShown)
            UpdateVisibility();
    }

    private bool TryShow()
    {
        if (_viewAdapter == null)
            throw new InvalidOperationException($"Trying to Show View for {SceneObject.Name} without IRecycleViewAdapter.");
        if (_isShown)
            return false;
        _isShown = true;
        // The content gets the length of all entries, though few exist, so that the whole list can
        // be scrolled. Ten entries in one column with the default cell and spacing, and no
        // padding, need 10 * 110 - 10 = 1090. The length is set only here, so a new element count
        // needs a hide and a show.
        var length = Grid.Length;
        Content.SizeDelta =
            Orientation == Orientation.Horizontal ? Content.SizeDelta with { X = length } : Content.SizeDelta with { Y = length };
        return true;
    }

    private RectTransform HelperAt(int elementIndex)
    {
        // The entry itself may not exist at this moment, so an empty transform is put in its place
        // as the target to scroll to.
        _highlightHelper!.AnchoredPosition = Grid.PositionOf(elementIndex, Content.Size);
        return _highlightHelper;
    }

    private void UpdateVisibility()
    {
        var grid = Grid;
        // Scrolling on moves the content towards negative x or positive y, so x changes its sign
        // to give the distance from the start.
        var (offset, window) =
            Orientation == Orientation.Horizontal
                ? (-Content.AnchoredPosition.X, Viewport.Size.X)
                : (Content.AnchoredPosition.Y, Viewport.Size.Y);
        if (grid.VisibleIn(offset, window) is not { } visible)
        {
            HideAll();
            return;
        }
        // If 0 to 4 were visible and now 2 to 6 are, then 0 and 1 are hidden, 5 and 6 are shown,
        // and 2 to 4 are left alone.
        var (first, last) = visible;
        var (oldFirst, oldLast) = (_firstVisibleElementIndex, _lastVisibleElementIndex);
        if (first == oldFirst && last == oldLast)
            return;
        // Hide first, so that pooled entries can be reused for the new ones.
        for (var i = oldFirst; i != None && i <= oldLast; i++)
            if (i < first || i > last)
                _viewAdapter!.OnElementHidden(i);
        (_firstVisibleElementIndex, _lastVisibleElementIndex) = visible;
        for (var i = first; i <= last; i++)
            if (oldFirst == None || i < oldFirst || i > oldLast)
                _viewAdapter!.OnElementShown(i, Content, grid.PositionOf(i, Content.Size));
    }

    private void HideAll()
    {
        var (first, last) = (_firstVisibleElementIndex, _lastVisibleElementIndex);
        // Reset before the callbacks, so that one that leads back here finds nothing left to hide.
        // The loop needs its test for None, as -1 <= -1 would otherwise hide an entry -1.
        _firstVisibleElementIndex = _lastVisibleElementIndex = None;
        for (var i = first; i != None && i <= last; i++)
            _viewAdapter!.OnElementHidden(i);
    }
}
