using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>A material that covers the paint, with its price and its picture in the store.</summary>
public record struct PlayerLiveryData(int Price, CurrencyType CurrencyType, Material LiveryMaterial, Sprite? LiverySprite)
{
    public void SetPrice(int price, CurrencyType currencyType) => (Price, CurrencyType) = (price, currencyType);
}

/// <summary>
/// The liveries of one car, in the order of the store. Saved games hold the index counted from 1; 0 is plain paint.
/// </summary>
public sealed class PlayerLiveryConfig(params PlayerLiveryData[]? liveries)
{
    public int LiveryCount => liveries?.Length ?? 0;

    public PlayerLiveryData[] GetLiveryData() => liveries ?? [];

    public void SetLiveryPrice(int liveryIndex, int price, CurrencyType currencyType)
    {
        if (liveries == null)
            throw new InvalidOperationException("PlayerLiveryConfig has no livery data.");
        if (liveryIndex < 0 || liveryIndex >= liveries.Length)
            throw new ArgumentOutOfRangeException(nameof(liveryIndex), $"Livery index must be between 0 and {liveries.Length - 1}.");
        liveries[liveryIndex].SetPrice(price, currencyType);
    }
}
