namespace Slipline.Engine.Ui;

/// <summary>A component of an element in a canvas.</summary>
public abstract class UiComponent : Component
{
    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>Call this when the element looks different.</summary>
    protected void Redraw()
    {
        if (SceneObject != null)
            RectTransform.Redraw();
    }

    /// <summary>Call this when the element may need another size.</summary>
    protected void Relayout()
    {
        if (SceneObject != null)
            RectTransform.Relayout();
    }

    /// <summary>Sets a property, and redraws the element if the value is new.</summary>
    protected void Redraw<T>(ref T property, T value)
    {
        if (Change(ref property, value))
            Redraw();
    }

    /// <summary>Sets a property, and updates the layout if the value is new.</summary>
    protected void Relayout<T>(ref T property, T value)
    {
        if (Change(ref property, value))
            Relayout();
    }

    /// <summary>Returns whether the value is new.</summary>
    protected static bool Change<T>(ref T property, T value)
    {
        if (EqualityComparer<T>.Default.Equals(property, value))
            return false;
        property = value;
        return true;
    }
}
