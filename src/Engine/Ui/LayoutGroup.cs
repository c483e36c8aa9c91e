namespace Slipline.Engine.Ui;

/// <summary>Places its child elements, again whenever their size or number changes.</summary>
public abstract class LayoutGroup : UiComponent, IPreferredSize
{
    private float? _width;
    private (float ForWidth, float Height)? _height;

    internal bool IsStale { get; private set; } = true;

    public float PreferredWidth => _width ??= MeasureWidth();

    public float PreferredHeight(float width)
    {
        if (_height is not { } known || known.ForWidth != width)
            _height = known = (width, MeasureHeight(width));
        return known.Height;
    }

    /// <summary>Updates the layout now, for code that needs positions before the frame is drawn.</summary>
    public void Rebuild() => Rebuild(RectTransform);

    /// <summary>Updates the layout below an element, and of the groups above it that determine its own position.</summary>
    public static void RebuildLayout(RectTransform element)
    {
        var outermost = element;
        for (var above = element.Parent; above is RectTransform rect; above = rect.Parent)
            if (rect.SceneObject.Get<LayoutGroup>() != null)
                outermost = rect;
        Rebuild(outermost);
    }

    /// <summary>The available space has changed, but not the contents.</summary>
    internal void Resized() => IsStale = true;

    /// <summary>The preferred size of the contents has changed.</summary>
    internal void Invalidate()
    {
        IsStale = true;
        _width = null;
        _height = null;
    }

    internal void ArrangeIfStale()
    {
        if (!IsStale)
            return;
        Arrange();
        IsStale = false;
    }

    protected abstract float MeasureWidth();
    protected abstract float MeasureHeight(float width);
    protected abstract void Arrange();

    /// <summary>The preferred width of an element.</summary>
    protected static float WidthOf(RectTransform rect)
    {
        var item = rect.SceneObject.Get<LayoutItem>();
        return MathF.Max(item?.Width ?? rect.SceneObject.Get<IPreferredSize>()?.PreferredWidth ?? rect.OwnSize.X, item?.MinWidth ?? 0);
    }

    protected static float HeightOf(RectTransform rect, float width) =>
        rect.SceneObject.Get<LayoutItem>()?.Height ?? rect.SceneObject.Get<IPreferredSize>()?.PreferredHeight(width) ?? rect.OwnSize.Y;

    /// <summary>Whether a child takes part in the layout.</summary>
    protected static bool Counts(Transform child) =>
        child is RectTransform && child.SceneObject.ActiveSelf && child.SceneObject.Get<LayoutItem>() is not { IsIgnored: true };

    private static void Rebuild(RectTransform rect)
    {
        rect.SceneObject.Get<LayoutGroup>()?.ArrangeIfStale();
        foreach (var child in rect.Children)
            if (child is RectTransform { SceneObject.ActiveSelf: true } element)
                Rebuild(element);
    }
}
