using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>A tyre texture that every car can wear.</summary>
public class WheelSkinConfigEntity : IHashableSkinConfigEntity
{
    public required int SkinHash { get; init; }

    /// <summary>Shown in the store. Not translated.</summary>
    public required string Name { get; init; }
    public Sprite? Icon { get; init; }
    public required Texture Texture { get; init; }
}

public sealed class WheelSkinWithPriceConfigEntity(PriceConfigEntityAbVariants prices) : WheelSkinConfigEntity, IPriceSkinConfigEntity
{
    public PriceConfigEntityAbVariants Prices => prices;

    public int GetPriceForAbVariant(int abVariantIndex) => prices.GetPriceForAbVariant(abVariantIndex);

    public CurrencyType GetCurrencyTypeForAbVariant(int abVariantIndex) => prices.GetPriceCurrencyForAbVariant(abVariantIndex);
}

/// <summary>The tyre catalogue, in the order of the store.</summary>
public sealed record WheelSkinsConfig(IReadOnlyList<WheelSkinWithPriceConfigEntity> WheelsForPriceConfigs)
{
    public const string AssetKey = "player_wheels_config";

    private const int MinPrice = 5000;
    private const int MaxPrice = 10000;
    private const int DefaultAbVariantIndex = 0;

    public List<WheelSkinConfigEntity> CreateAllSkinConfigs() => [.. WheelsForPriceConfigs];

    /// <summary>Prices the rows in even steps, rounded to hundreds. For authoring the catalogue.</summary>
    public void FillPrices()
    {
        var steps = Math.Max(1, WheelsForPriceConfigs.Count - 1);
        foreach (var (index, row) in WheelsForPriceConfigs.Index())
        {
            var price = MinPrice + (MaxPrice - MinPrice) * index / steps;
            row.Prices.SetPriceForAbVariant((int)Math.Round(price / 100.0) * 100, CurrencyType.money, DefaultAbVariantIndex);
        }
    }
}
