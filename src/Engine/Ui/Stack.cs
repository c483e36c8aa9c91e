namespace Slipline.Engine.Ui;

public enum StackDirection
{
    Down,
    Right,
}

public enum StackAlign
{
    Start,
    Middle,
    End,
    Stretch,
}

/// <summary>Places elements below each other, or side by side from left to right.</summary>
public sealed class Stack : LayoutGroup
{
    public StackDirection Direction
    {
        get;
        set => Relayout(ref field, value);
    }
    public float Gap
    {
        get;
        set => Relayout(ref field, value);
    }
    public Insets Padding
    {
        get;
        set => Relayout(ref field, value);
    }

    /// <summary>Alignment across the direction. Stretch skips elements with a width of their own.</summary>
    public StackAlign Align
    {
        get;
        set => Relayout(ref field, value);
    }

    /// <summary>Alignment along the direction when space is left. Stretch increases the gaps.</summary>
    public StackAlign Spread
    {
        get;
        set => Relayout(ref field, value);
    }

    /// <summary>Takes the preferred width or height of the contents, unless another group places the stack.</summary>
    public bool FitsWidth
    {
        get;
        set => Relayout(ref field, value);
    }
    public bool FitsHeight
    {
        get;
        set => Relayout(ref field, value);
    }

    private bool IsRow => Direction == StackDirection.Right;

    protected override float MeasureWidth()
    {
        var (sum, widest, count) = (0f, 0f, 0);
        for (var i = 0; i < RectTransform.Children.Count; i++)
        {
            if (!Counts(RectTransform.Children[i]))
                continue;
            var width = WidthOf((RectTransform)RectTransform.Children[i]);
            (sum, widest, count) = (sum + width, MathF.Max(widest, width), count + 1);
        }
        return Padding.Left + Padding.Right + (IsRow ? sum + Gap * Math.Max(0, count - 1) : widest);
    }

    protected override float MeasureHeight(float width)
    {
        var (sum, tallest, count) = (0f, 0f, 0);
        var room = width - Padding.Left - Padding.Right;
        var share = IsRow ? ShareOf(room, alongWidth: true, 0) : default;
        for (var i = 0; i < RectTransform.Children.Count; i++)
        {
            if (!Counts(RectTransform.Children[i]))
                continue;
            var child = (RectTransform)RectTransform.Children[i];
            var height = HeightOf(child, IsRow ? share.Of(child, WidthOf(child)) : AcrossWidth(child, room));
            (sum, tallest, count) = (sum + height, MathF.Max(tallest, height), count + 1);
        }
        return Padding.Bottom + Padding.Top + (IsRow ? tallest : sum + Gap * Math.Max(0, count - 1));
    }

    protected override void Arrange()
    {
        var size = RectTransform.Size;
        if (RectTransform.Parent?.SceneObject.Get<LayoutGroup>() == null || !Counts(RectTransform))
        {
            if (FitsWidth)
                size.X = PreferredWidth;
            if (FitsHeight)
                size.Y = PreferredHeight(size.X);
            if (size != RectTransform.Size)
                RectTransform.Size = size;
        }

        var room = size - new Vector2(Padding.Left + Padding.Right, Padding.Bottom + Padding.Top);
        var share = ShareOf(IsRow ? room.X : room.Y, IsRow, room.X);
        var spare = share.Grow > 0 ? 0 : share.Spare;
        var gap = Gap + (Spread == StackAlign.Stretch && share.Count > 1 ? MathF.Max(spare, 0) / (share.Count - 1) : 0);
        var at = Spread switch
        {
            StackAlign.Middle => spare / 2,
            StackAlign.End => spare,
            _ => 0,
        };
        for (var i = 0; i < RectTransform.Children.Count; i++)
        {
            if (!Counts(RectTransform.Children[i]))
                continue;
            var child = (RectTransform)RectTransform.Children[i];
            if (IsRow)
            {
                var width = share.Of(child, WidthOf(child));
                var height = Align == StackAlign.Stretch ? room.Y : MathF.Min(HeightOf(child, width), room.Y);
                child.PlaceFromTop(new Vector2(Padding.Left + at, Padding.Top + Offset(room.Y - height)), new Vector2(width, height));
                at += width + gap;
            }
            else
            {
                var width = AcrossWidth(child, room.X);
                var height = share.Of(child, HeightOf(child, width));
                child.PlaceFromTop(new Vector2(Padding.Left + Offset(room.X - width), Padding.Top + at), new Vector2(width, height));
                at += height + gap;
            }
        }
    }

    private float Offset(float spare) =>
        Align switch
        {
            StackAlign.Middle => spare / 2,
            StackAlign.End => spare,
            _ => 0,
        };

    private float AcrossWidth(RectTransform child, float room) =>
        Align == StackAlign.Stretch && child.SceneObject.Get<LayoutItem>()?.Width == null ? room : MathF.Min(WidthOf(child), room);

    private Share ShareOf(float room, bool alongWidth, float width)
    {
        var (spare, grow, count) = (room, 0f, 0);
        for (var i = 0; i < RectTransform.Children.Count; i++)
        {
            if (!Counts(RectTransform.Children[i]))
                continue;
            var child = (RectTransform)RectTransform.Children[i];
            spare -= (alongWidth ? WidthOf(child) : HeightOf(child, AcrossWidth(child, width))) + (count > 0 ? Gap : 0);
            grow += child.SceneObject.Get<LayoutItem>()?.Grow ?? 0;
            count++;
        }
        return new Share(spare, grow, count);
    }

    /// <summary>Distributes the remaining or missing space among the elements that grow.</summary>
    private readonly record struct Share(float Spare, float Grow, int Count)
    {
        public float Of(RectTransform child, float length) =>
            Grow > 0 && child.SceneObject.Get<LayoutItem>() is { Grow: > 0 } item
                ? MathF.Max(0, length + Spare * item.Grow / Grow)
                : length;
    }
}
