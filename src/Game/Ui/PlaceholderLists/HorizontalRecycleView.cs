/*
 * Keeps one placeholder per entry in the layout and has the adapter fill those that overlap the
 * mask. CreateView builds the placeholders without showing them. A show method then starts the
 * view, and from there Update compares the placeholders with the mask and reports changes to the
 * adapter. CreateView must come before a show, which throws otherwise.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui.PlaceholderLists;

public sealed class HorizontalRecycleView : IRecycleView, IUpdate
{
    private readonly List<RecycleViewElementPlaceholder> _placeholders = [];
    private IRecycleViewAdapter? _adapter;
    private bool _isShown;

    /// <summary>The visible part of the list.</summary>
    public required RectTransform ContentMaskBounds { get; init; }

    /// <summary>The parent of the placeholders, which arranges them.</summary>
    public required LayoutGroup ElementsLayout { get; init; }
    public required IContentSnapperForElementHighlight ContentSnapper { get; init; }
    public IRecycleViewElementPlaceholderFactory PlaceholderFactory { get; init; } =
        new ReusableHorizontalRecycleViewElementPlaceholderFactory();

    /// <summary>Canvas units a second.</summary>
    public float ScrollSpeed { get; init; } = 12000;

    private IRecycleViewAdapter Adapter =>
        _adapter ?? throw new InvalidOperationException($"Trying to Show View for {SceneObject.Name} when View is not created.");

    public override void CreateView(IRecycleViewAdapter adapter)
    {
        // Must run before the adapter is replaced, because the old adapter is the one told about
        // the old placeholders.
        DestroyView();
        _adapter = adapter;
        foreach (var size in adapter.CalculatePlaceholdersSizes())
        {
            var placeholder = PlaceholderFactory.CreatePlaceholder(ElementsLayout.RectTransform, size);
            // The count before Add is the index of the new entry, so the first one gets 0.
            adapter.OnElementPlaceholderCreated(_placeholders.Count, placeholder.ContentParent);
            _placeholders.Add(placeholder);
        }
        LayoutGroup.RebuildLayout(ElementsLayout.RectTransform);
    }

    public override void DestroyView()
    {
        // Hiding first gives the adapter its hidden call for a filled entry before the destroy
        // call. The adapter is cleared last because both loops use it. Without a view the list is
        // empty and the throwing Adapter property is not read, so a repeated call does nothing.
        HideView();
        for (var i = 0; i < _placeholders.Count; i++)
        {
            Adapter.OnElementPlaceholderBeforeDestroy(i, _placeholders[i].ContentParent);
            PlaceholderFactory.DestroyPlaceholder(_placeholders[i]);
        }
        _placeholders.Clear();
        _adapter = null;
    }

    public override void ShowView() => Show(highlightedIndex: null);

    public override void ShowViewAndHighlightElement(int elementIndex) => Show(elementIndex);

    public override void HideView()
    {
        _isShown = false;
        for (var i = 0; i < _placeholders.Count; i++)
            if (_placeholders[i].TryHide())
                Adapter.OnElementPlaceholderHidden(i, _placeholders[i].ContentParent);
    }

    public override void ScrollTo(int elementIndex)
    {
        // Ignored while the view is hidden; the index is then not checked either.
        if (_isShown)
            ContentSnapper.HighlightAsync(_placeholders[elementIndex].HighlightPoint, ScrollSpeed).Forget();
    }

    public void Update()
    {
        if (_isShown)
            UpdateVisibility(Adapter);
    }

    private void Show(int? highlightedIndex)
    {
        // Read first, so that a show without a view throws before _isShown changes.
        var adapter = Adapter;
        if (_isShown)
            return;
        _isShown = true;
        // Moves the content before the visibility check, so the entries around the highlighted one
        // are filled, not those at the old position.
        if (highlightedIndex is { } index)
            ContentSnapper.Highlight(_placeholders[index].HighlightPoint);
        UpdateVisibility(adapter);
    }

    /// <summary>
    /// TryShow and TryHide are true just on a change, so an entry that stays in view is reported
    /// once, not at every update.
    /// </summary>
    private void UpdateVisibility(IRecycleViewAdapter adapter)
    {
        for (var i = 0; i < _placeholders.Count; i++)
        {
            var placeholder = _placeholders[i];
            var isInView = placeholder.IsInView(ContentMaskBounds);
            if (isInView && placeholder.TryShow())
                adapter.OnElementPlaceholderShown(i, placeholder.ContentParent);
            else if (!isInView && placeholder.TryHide())
                adapter.OnElementPlaceholderHidden(i, placeholder.ContentParent);
        }
    }
}
