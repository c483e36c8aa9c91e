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
}
