using Slipline.Engine.Ui;

namespace Slipline.Game.Ui.PlaceholderLists;

/// <summary>Sizes the placeholders of an <see cref="IRecycleView"/>, and fills those that are in view.</summary>
public interface IRecycleViewAdapter
{
    /// <summary>One size for each entry, in order.</summary>
    IEnumerable<Vector2> CalculatePlaceholdersSizes();
    void OnElementPlaceholderCreated(int index, RectTransform contentParent);
    void OnElementPlaceholderBeforeDestroy(int index, RectTransform contentParent);
    void OnElementPlaceholderShown(int index, RectTransform contentParent);
    void OnElementPlaceholderHidden(int index, RectTransform contentParent);
}

/// <summary>
/// A list with an empty placeholder for every entry, so entries may differ in size. For many entries of one size,
/// <see cref="RecycleView"/> is cheaper.
/// </summary>
public abstract class IRecycleView : UiComponent
{
    /// <summary>Replaces the entries. The view is hidden afterwards.</summary>
    public abstract void CreateView(IRecycleViewAdapter adapter);
    public abstract void DestroyView();
    public abstract void ShowView();
    public abstract void ShowViewAndHighlightElement(int elementIndex);
    public abstract void HideView();
    public abstract void ScrollTo(int elementIndex);
}
