namespace Slipline.Engine.Ui;

/// <summary>A visible element of a canvas.</summary>
public abstract class Graphic : UiComponent
{
    public Color Color
    {
        get;
        set => Redraw(ref field, value);
    } = Color.White;

    /// <summary>The pointer hits this element, and nothing behind it.</summary>
    public bool IsTarget
    {
        get;
        set => Redraw(ref field, value);
    }

    public abstract void Draw(UiPen pen);

    protected override void OnEnabled() => Relayout();

    protected override void OnDisabled() => Relayout();
}
