namespace Slipline.Engine.Ui;

/// <summary>Shows what lies below it only inside its own rectangle.</summary>
public sealed class ClipArea : UiComponent
{
    /// <summary>Moves the clipping edges inward; negative values give room outside.</summary>
    public Insets Padding
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Redraw();
        }
    }

    protected override void OnEnabled() => Redraw();

    protected override void OnDisabled() => Redraw();
}
