namespace Slipline.Engine.Ui;

/// <summary>Overrides the size that an element requests from its layout group.</summary>
public sealed class LayoutItem : UiComponent
{
    public float? Width
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Relayout();
        }
    }
    public float? Height
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Relayout();
        }
    }
    public float LeastWidth
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Relayout();
        }
    }

    /// <summary>Share of the remaining space that the element gets, or of the missing space that it gives up.</summary>
    public float Grow
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Relayout();
        }
    }

    /// <summary>The layout group does not move this element.</summary>
    public bool IsIgnored
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Relayout();
        }
    }
}
