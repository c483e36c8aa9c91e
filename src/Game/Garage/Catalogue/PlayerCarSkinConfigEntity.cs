using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>A car in the catalogue. Its kind says how the player comes by it.</summary>
public abstract class PlayerCarSkinConfigEntity(PlayerCarSkinConfig config) : IHashableSkinConfigEntity
{
    public PlayerCarSkinConfig Config { get; } = config;
    public int SkinHash => Config.SkinHash;
}

/// <summary>For sale.</summary>
public sealed class PlayerCarSkinConfigEntityWithPrice(PlayerCarSkinConfig config, PriceConfigEntityAbVariants pricesAbVariants)
    : PlayerCarSkinConfigEntity(config),
        IPriceSkinConfigEntity
{
    public int GetPriceForAbVariant(int abVariantIndex) => pricesAbVariants.GetPriceForAbVariant(abVariantIndex);

    public CurrencyType GetCurrencyTypeForAbVariant(int abVariantIndex) => pricesAbVariants.GetPriceCurrencyForAbVariant(abVariantIndex);
}

/// <summary>Comes with the VIP club, and stays.</summary>
public sealed class PlayerCarSkinConfigEntityVIP(PlayerCarSkinConfig config) : PlayerCarSkinConfigEntity(config);

/// <summary>Can't be bought: a prize.</summary>
public sealed class PlayerCarSkinConfigEntityGranted(PlayerCarSkinConfig config) : PlayerCarSkinConfigEntity(config);
