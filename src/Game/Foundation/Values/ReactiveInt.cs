namespace Slipline.Game.Foundation;

/// <summary>A number that tells when it changes.</summary>
public sealed class ReactiveInt
{
    public event Action<int>? onValueChanged;

    public int Value
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            onValueChanged?.Invoke(value);
        }
    }
}

/// <summary>Lets a click through only while clicks are wanted: whoever acts on one shuts the gate.</summary>
public sealed class ButtonMutex
{
    public bool isButtonClicked { get; private set; }

    public void SetButtonClickEnabled(bool isEnabled) => isButtonClicked = !isEnabled;

    public void EnableButtonClick() => SetButtonClickEnabled(true);

    public void DisableButtonClick() => SetButtonClickEnabled(false);

    public void TryProcessButtonClick(Action? onClick)
    {
        if (!isButtonClicked)
            onClick?.Invoke();
    }
}
