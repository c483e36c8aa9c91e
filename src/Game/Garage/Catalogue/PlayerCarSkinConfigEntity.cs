using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>A car in the catalogue. Its type says how it is unlocked.</summary>
public abstract class PlayerCarSkinConfigEntity(PlayerCarSkinConfig config) : IHashableSkinConfigEntity
{
    public PlayerCarSkinConfig Config { get; } = config;
    public int SkinHash => Config.SkinHash;
}

/// <summary>A car with a price.</summary>
public sealed class PlayerCarSkinConfigEntityWithPrice(PlayerCarSkinConfig config, PriceConfigEntityAbVariants pricesAbVariants)
    : PlayerCarSkinConfigEntity(config),
        IPriceSkinConfigEntity
{
    public int GetPriceForAbVariant(int abVariantIndex) => pricesAbVariants.GetPriceForAbVariant(abVariantIndex);

    public CurrencyType GetCurrencyTypeForAbVariant(int abVariantIndex) => pricesAbVariants.GetPriceCurrencyForAbVariant(abVariantIndex);
}

/// <summary>A car that VIP club members get, and keep.</summary>
public sealed class PlayerCarSkinConfigEntityVIP(PlayerCarSkinConfig config) : PlayerCarSkinConfigEntity(config);

/// <summary>A prize car, which cannot be bought.</summary>
public sealed class PlayerCarSkinConfigEntityGranted(PlayerCarSkinConfig config) : PlayerCarSkinConfigEntity(config);
