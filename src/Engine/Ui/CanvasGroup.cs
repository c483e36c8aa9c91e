namespace Slipline.Engine.Ui;

/// <summary>Fades an element with everything below it, and takes it away from pointer and keys.</summary>
public sealed class CanvasGroup : UiComponent
{
    public float Alpha
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Redraw();
        }
    } = 1;

    /// <summary>Off: its buttons look and act disabled, yet still cover what lies behind them.</summary>
    public bool Interactable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            RefreshControls();
        }
    } = true;

    /// <summary>Off: clicks go through to what lies behind.</summary>
    public bool BlocksInput
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Redraw();
        }
    } = true;

    /// <summary>Off: keys and pad never choose its elements, as in a race, where they drive.</summary>
    public bool TakesFocus { get; set; } = true;

    protected override void OnEnabled() => RefreshControls();

    protected override void OnDisabled() => RefreshControls();

    private void RefreshControls()
    {
        Redraw();
        if (SceneObject is not { Scene: not null })
            return;
        foreach (var control in SceneObject.GetAllInChildren<Control>())
            control.RefreshState();
    }
}
