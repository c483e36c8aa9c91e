namespace Slipline.Engine.Ui;

/// <summary>
/// A rectangle relative to its parent's. The anchors are points of the parent's rectangle (0 to 1, from its lower left
/// corner). The pivot is the element's own point that <see cref="AnchoredPosition"/> moves.
/// </summary>
public sealed class RectTransform : Transform
{
    private Vector2 _anchorMin = new(0.5f);
    private Vector2 _anchorMax = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _sizeDelta = new(100);
    private Vector2 _size = new(100);
    private Vector2 _reference;
    private Vector2 _anchored;
    private Vector2 _placed;
    private RectTransform? _placedIn;

    /// <summary>The rectangle for which everything below was placed.</summary>
    private Rect _shape = new(-50, -50, 100, 100);

    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set
        {
            _anchorMin = value;
            Place(AnchoredPosition);
        }
    }
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set
        {
            _anchorMax = value;
            Place(AnchoredPosition);
        }
    }
    public Vector2 Pivot
    {
        get => _pivot;
        set
        {
            _pivot = value;
            Place(AnchoredPosition);
        }
    }

    /// <summary>Difference between the element's size and the distance of its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set
        {
            if (value == _sizeDelta)
                return;
            _sizeDelta = value;
            Place(AnchoredPosition);
            OwnSize = _size;
        }
    }

    /// <summary>Position of the pivot relative to the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            var local = new Vector2(LocalPosition.X, LocalPosition.Y);
            return local == _placed ? _anchored : local - _reference;
        }
        set => Place(value);
    }

    /// <summary>Lower left corner relative to the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - _sizeDelta * _pivot;
        set
        {
            var offset = value - OffsetMin;
            _sizeDelta -= offset;
            Place(AnchoredPosition + offset * (Vector2.One - _pivot));
        }
    }

    /// <summary>Upper right corner relative to the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set
        {
            var offset = value - OffsetMax;
            _sizeDelta += offset;
            Place(AnchoredPosition + offset * _pivot);
        }
    }

    /// <summary>Size from anchors and <see cref="SizeDelta"/>. Setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => _size;
        set => SizeDelta = value - ParentSize * (_anchorMax - _anchorMin);
    }

    /// <summary>The size that was set, before a layout group changed it.</summary>
    public Vector2 OwnSize
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            TellGroupAbove();
        }
    } = new(100);

    /// <summary>The rectangle in the element's own space, with the pivot at 0.</summary>
    public Rect Rect => new(-_pivot * _size, _size);

    /// <summary>The canvas that last drew the element.</summary>
    public Canvas? Canvas { get; internal set; }

    private Vector2 ParentSize => (Parent as RectTransform)?._size ?? Vector2.Zero;

    /// <summary>Sets all values of the rectangle at once.</summary>
    public void Set(Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, Vector2 position, Vector2 sizeDelta)
    {
        _anchorMin = anchorMin;
        _anchorMax = anchorMax;
        _pivot = pivot;
        _sizeDelta = sizeDelta;
        Place(position);
        OwnSize = _size;
    }

    /// <summary>Places the element for a layout group: the position of its top left corner, right and down from the parent's.</summary>
    internal void PlaceFromTop(Vector2 corner, Vector2 size)
    {
        var topLeft = new Vector2(0, 1);
        (_anchorMin, _anchorMax, _sizeDelta) = (topLeft, topLeft, size);
        Place(new Vector2(corner.X + _pivot.X * size.X, -corner.Y - (1 - _pivot.Y) * size.Y));
    }

    /// <summary>Notifies the canvas that the element looks different.</summary>
    public void Redraw()
    {
        for (var rect = this; rect != null; rect = rect.Parent as RectTransform)
        {
            if (rect.Canvas == null)
                continue;
            rect.Canvas.IsStale = true;
            return;
        }
    }

    /// <summary>Notifies the layout groups above that the element needs another size.</summary>
    public void Relayout()
    {
        Redraw();
        SceneObject.Get<LayoutGroup>()?.Invalidate();
        TellGroupAbove();
    }

    private void TellGroupAbove()
    {
        for (var above = Parent; above?.SceneObject.Get<LayoutGroup>() is { } group; above = above.Parent)
            group.Invalidate();
    }

    protected override void OnMoved()
    {
        if (Parent != _placedIn)
            _placedIn = null;
        Redraw();
    }

    protected internal override void OnSwitched() => Relayout();

    protected override void OnChildrenChanged()
    {
        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is not RectTransform rect || rect._placedIn == this)
                continue;
            rect.ForgetCanvas();
            rect.Place(rect.AnchoredPosition);
        }
        Relayout();
    }

    private void Place(Vector2 anchored)
    {
        _placedIn = Parent as RectTransform;
        var parent = _placedIn?.Rect ?? default;
        _size = parent.Size * (_anchorMax - _anchorMin) + _sizeDelta;
        _reference = parent.Min + parent.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot);
        _anchored = anchored;
        _placed = _reference + anchored;
        if (_placed != new Vector2(LocalPosition.X, LocalPosition.Y))
            LocalPosition = new Vector3(_placed, LocalPosition.Z);
        if (Rect == _shape)
            return;
        _shape = Rect;
        SceneObject?.Get<LayoutGroup>()?.Resized();
        for (var i = 0; i < Children.Count; i++)
            if (Children[i] is RectTransform rect)
                rect.Place(rect.AnchoredPosition);
        Redraw();
    }

    private void ForgetCanvas()
    {
        Canvas = null;
        for (var i = 0; i < Children.Count; i++)
            (Children[i] as RectTransform)?.ForgetCanvas();
    }
}
