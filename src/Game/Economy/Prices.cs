/*
 * Keeps an amount and its currency together as one value per A/B variant, so that both parts are
 * read and replaced as a pair.
 */
using Slipline.Game.Config;

namespace Slipline.Game.Economy;

public sealed record PriceConfigEntity(int Price, CurrencyType CurrencyType);

/// <summary>The price of an item in each A/B variant.</summary>
public sealed class PriceConfigEntityAbVariants(params PriceConfigEntity[] prices) : ValueAbVariants<PriceConfigEntity>(prices)
{
    public int GetPriceForAbVariant(int variant) => GetValueForAbVariant(variant).Price;

    public CurrencyType GetPriceCurrencyForAbVariant(int variant) => GetValueForAbVariant(variant).CurrencyType;

    /// <summary>
    /// Puts a new record in place; code still holding the old one keeps the old price.
    /// </summary>
    public void SetPriceForAbVariant(int price, CurrencyType currencyType, int variant) =>
        SetValueForAbVariant(new PriceConfigEntity(price, currencyType), variant);

    public void CleanupAbPrices() => CleanupAbTestData();
}
