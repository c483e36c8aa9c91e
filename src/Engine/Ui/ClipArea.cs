namespace Slipline.Engine.Ui;

/// <summary>Clips everything below it to its own rectangle.</summary>
public sealed class ClipArea : UiComponent
{
    /// <summary>Moves the clipping edges inward; negative values move them outward.</summary>
    public Insets Padding
    {
        get;
        set => Redraw(ref field, value);
    }

    protected override void OnEnabled() => Redraw();

    protected override void OnDisabled() => Redraw();
}
