namespace Slipline.Engine.Ui;

/// <summary>Overrides the size that an element requests from its layout group.</summary>
public sealed class LayoutItem : UiComponent
{
    public float? Width
    {
        get;
        set => Relayout(ref field, value);
    }
    public float? Height
    {
        get;
        set => Relayout(ref field, value);
    }
    public float MinWidth
    {
        get;
        set => Relayout(ref field, value);
    }

    /// <summary>Share of the remaining space that the element gets, or of the missing space that it gives up.</summary>
    public float Grow
    {
        get;
        set => Relayout(ref field, value);
    }

    /// <summary>The layout group does not move this element.</summary>
    public bool IsIgnored
    {
        get;
        set => Relayout(ref field, value);
    }
}
