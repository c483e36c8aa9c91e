namespace Slipline.Game.Economy;

/// <summary>A price button with one price.</summary>
public sealed class PriceButton : PriceButtonBase
{
    public void Subscribe(Action onSuccess, Action onFailure)
    {
        Subscribe(onSuccess);
        Refused += _ => onFailure();
    }
}
