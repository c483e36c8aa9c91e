/*
 * Creates and releases the placeholders of a list, numbering them in creation order. The base
 * class makes and destroys objects, while the reusable one overrides Take and Release to keep them
 * in a pool.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui.PlaceholderLists;

public interface IRecycleViewElementPlaceholderFactory
{
    RecycleViewElementPlaceholder CreatePlaceholder(RectTransform parent, Vector2 size);
    void DestroyPlaceholder(RecycleViewElementPlaceholder placeholder);
}

public class HorizontalRecycleViewElementPlaceholderFactory : IRecycleViewElementPlaceholderFactory
{
    /// <summary>
    /// Number of placeholders in use, and so the index of the next one. After three are created and
    /// all three destroyed it is 0 again, and the next build starts from the front.
    /// </summary>
    private int _createdCount;

    public RecycleViewElementPlaceholder CreatePlaceholder(RectTransform parent, Vector2 size)
    {
        var placeholder = Take(parent);
        placeholder.SceneObject.Name = $"Placeholder_{_createdCount}";
        placeholder.RectTransform.SizeDelta = size;
        // Needed for pooled placeholders, which come back in reverse: released as 0, 1, 2, they
        // are taken as 2, 1, 0.
        placeholder.Transform.SiblingIndex = _createdCount++;
        return placeholder;
    }

    public void DestroyPlaceholder(RecycleViewElementPlaceholder placeholder)
    {
        // Leaves the layout at once, since the object is destroyed only later.
        placeholder.SceneObject.SetActive(false);
        Release(placeholder);
        _createdCount--;
    }

    protected virtual RecycleViewElementPlaceholder Take(RectTransform parent) =>
        new SceneObject("Placeholder", parent.SceneObject, new RectTransform()).Add<HorizontalRecycleViewElementPlaceholder>();

    protected virtual void Release(RecycleViewElementPlaceholder placeholder) => placeholder.SceneObject.Destroy();
}

/// <summary>Pools placeholders for the next build. They stay under their first parent.</summary>
public sealed class ReusableHorizontalRecycleViewElementPlaceholderFactory : HorizontalRecycleViewElementPlaceholderFactory
{
    private readonly Stack<RecycleViewElementPlaceholder> _placeholdersPool = new();

    protected override RecycleViewElementPlaceholder Take(RectTransform parent)
    {
        if (!_placeholdersPool.TryPop(out var placeholder))
            return base.Take(parent);
        // Undoes the deactivation in DestroyPlaceholder. The shown flag is not reset here, so a
        // placeholder must be hidden before it is released.
        placeholder.SceneObject.SetActive(true);
        return placeholder;
    }

    protected override void Release(RecycleViewElementPlaceholder placeholder) => _placeholdersPool.Push(placeholder);
}
