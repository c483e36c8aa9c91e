using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

public delegate void CheckBoxStateChanged(bool isChecked);

public abstract class ICheckboxButton : UiComponent
{
    public abstract event CheckBoxStateChanged? onStateChanged;
    public abstract bool IsChecked { get; }
    public abstract void SetIsCheckedWithoutNotify(bool isChecked);
}

/// <summary>A check box made of two buttons, one for each state. Only that of the current state is active.</summary>
public sealed class CheckboxButton : ICheckboxButton
{
    private bool _isChecked;

    public required Button CheckedButton { get; init; }
    public required Button UncheckedButton { get; init; }

    public override event CheckBoxStateChanged? onStateChanged;
    public override bool IsChecked => _isChecked;

    public override void SetIsCheckedWithoutNotify(bool isChecked)
    {
        _isChecked = isChecked;
        // The focus moves to the button that is now active.
        var focused = SceneObject is { Scene: not null } && (Host.Ui.Focused == CheckedButton || Host.Ui.Focused == UncheckedButton);
        CheckedButton.SceneObject.SetActive(isChecked);
        UncheckedButton.SceneObject.SetActive(!isChecked);
        if (focused)
            Host.Ui.Focused = isChecked ? CheckedButton : UncheckedButton;
    }

    protected override void OnWake()
    {
        CheckedButton.Clicked += Toggle;
        UncheckedButton.Clicked += Toggle;
    }

    private void Toggle()
    {
        SetIsCheckedWithoutNotify(!_isChecked);
        onStateChanged?.Invoke(_isChecked);
    }
}
