namespace Slipline.Game.Economy;

public sealed record PriceConfigEntity(int Price, CurrencyType CurrencyType);

/// <summary>What something costs in each variant. The first is the normal price and stands in for those that are missing.</summary>
public sealed class PriceConfigEntityAbVariants(params PriceConfigEntity[] pricesAbVariants)
{
    private PriceConfigEntity[] _pricesAbVariants = pricesAbVariants;

    public int GetPriceForAbVariant(int variantIndex) => Of(variantIndex).Price;

    public CurrencyType GetPriceCurrencyForAbVariant(int variantIndex) => Of(variantIndex).CurrencyType;

    public void SetPriceForAbVariant(int price, CurrencyType currencyType, int variantIndex)
    {
        if (variantIndex >= _pricesAbVariants.Length)
            Array.Resize(ref _pricesAbVariants, variantIndex + 1);
        _pricesAbVariants[variantIndex] = new PriceConfigEntity(price, currencyType);
    }

    public void CleanupAbPrices() => Array.Resize(ref _pricesAbVariants, 1);

    private PriceConfigEntity Of(int variant) => _pricesAbVariants[variant >= 0 && variant < _pricesAbVariants.Length ? variant : 0];
}
