using Slipline.Engine.Ui;

namespace Slipline.Game.Economy;

/// <summary>Shows what kind of money an amount is. Its template holds a picture for each currency that it can show.</summary>
public sealed class CurrencyIcon : UiComponent
{
    public required IReadOnlyDictionary<CurrencyType, SceneObject> Pictures { get; init; }

    public void Show(CurrencyType currencyType)
    {
        if (!Pictures.ContainsKey(currencyType))
            throw new KeyNotFoundException($"There is no picture of the currency {currencyType}.");
        foreach (var (currency, picture) in Pictures)
            picture.SetActive(currency == currencyType);
    }
}
