namespace Slipline.Game.Economy;

/// <summary>For a screen that never asks for a second price.</summary>
public sealed class PriceButton : PriceButtonBase
{
    public void Subscribe(Action onSuccess, Action onFailure)
    {
        Subscribe(onSuccess);
        Refused += _ => onFailure();
    }
}
