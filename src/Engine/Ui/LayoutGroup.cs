namespace Slipline.Engine.Ui;

/// <summary>Places the elements below it, anew whenever one of them changes its size or number.</summary>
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

    /// <summary>Places everything below it now, for whoever needs the places before the frame is drawn.</summary>
    public void Rebuild() => Rebuild(RectTransform);

    /// <summary>The same for any element: places what is below it, and the groups around it, on which its own place depends.</summary>
    public static void RebuildLayout(RectTransform element)
    {
        var outermost = element;
        for (var above = element.Parent; above is RectTransform rect; above = rect.Parent)
            if (rect.SceneObject.Get<LayoutGroup>() != null)
                outermost = rect;
        Rebuild(outermost);
    }

    /// <summary>The contents are the same, but have another room.</summary>
    internal void Resized() => IsStale = true;

    /// <summary>The contents want another size.</summary>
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

    /// <summary>The width that an element would like.</summary>
    protected static float WidthOf(RectTransform rect)
    {
        var item = rect.SceneObject.Get<LayoutItem>();
        return MathF.Max(item?.Width ?? rect.SceneObject.Get<IPreferredSize>()?.PreferredWidth ?? rect.OwnSize.X, item?.LeastWidth ?? 0);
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
