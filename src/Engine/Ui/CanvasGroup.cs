namespace Slipline.Engine.Ui;

/// <summary>Sets the opacity and the input of an element and everything below it.</summary>
public sealed class CanvasGroup : UiComponent
{
    public float Alpha
    {
        get;
        set => Redraw(ref field, value);
    } = 1;

    /// <summary>Off: controls look and act disabled, but still cover what is behind them.</summary>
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

    /// <summary>Off: clicks pass through to what is behind.</summary>
    public bool BlocksInput
    {
        get;
        set => Redraw(ref field, value);
    } = true;

    /// <summary>Off: keys and pad never focus its controls, as in a race, where they drive the car.</summary>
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
