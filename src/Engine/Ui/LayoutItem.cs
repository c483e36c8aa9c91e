namespace Slipline.Engine.Ui;

/// <summary>What an element asks of the layout group above it, where its own contents do not say enough.</summary>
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

    /// <summary>Its share of the room that is left over, or of what is missing.</summary>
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

    /// <summary>Stays where it was put.</summary>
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
