/*
 * Describes the rims on sale: what each one looks like, and what it costs in each price variant.
 * The selector finds rows by SkinHash, while the store's list addresses them by their position in
 * the catalogue.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>A rim that fits every car.</summary>
public class RimSkinConfigEntity : IHashableSkinConfigEntity
{
    public required int SkinHash { get; init; }

    /// <summary>Shown in the store. Not translated.</summary>
    public required string Name { get; init; }
    public Sprite? Icon { get; init; }
    public required Template<ICarRimView> RimTemplate { get; init; }
}

public sealed class RimSkinWithPriceConfigEntity(PriceConfigEntityAbVariants prices) : RimSkinConfigEntity, IPriceSkinConfigEntity
{
    public PriceConfigEntityAbVariants Prices => prices;

    public int GetPriceForAbVariant(int abVariantIndex) => prices.GetPriceForAbVariant(abVariantIndex);

    public CurrencyType GetCurrencyTypeForAbVariant(int abVariantIndex) => prices.GetPriceCurrencyForAbVariant(abVariantIndex);
}

/// <summary>The rim catalogue, in the order of the store.</summary>
public sealed record RimsSkinsConfig(IReadOnlyList<RimSkinWithPriceConfigEntity> RimsForPriceConfigs)
{
    public const string AssetKey = "player_rims_config";

    /// <summary>
    /// A new list with the same rows in the same order, so a change to this list leaves the
    /// catalogue's own list alone.
    /// </summary>
    public List<RimSkinConfigEntity> CreateAllSkinConfigs() => [.. RimsForPriceConfigs];
}
