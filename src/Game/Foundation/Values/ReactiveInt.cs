namespace Slipline.Game.Foundation;

/// <summary>An integer that raises an event when it changes.</summary>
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

/// <summary>Blocks further clicks while one is being processed.</summary>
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
