/*
 * Offers skins for a price that depends on the player's A/B variant. CanUnlockSkinByHash compares
 * that price with the balance and changes nothing. TryForceUnlockSkinByHash passes the hash to the
 * controller and takes no money. Subclasses supply the rows and the remote config key of the
 * variant.
 */
using Slipline.Game.Config;
using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

public interface IPriceSkinConfigEntity
{
    int GetPriceForAbVariant(int abVariantIndex);
    CurrencyType GetCurrencyTypeForAbVariant(int abVariantIndex);
}

/// <summary>Unlocks skins that are sold. The caller takes the price first.</summary>
public abstract class PriceSkinUnlocker<THashableSkin, TPriceHashableSkin>(
    ISkinControllerCore<THashableSkin> skinController,
    ICurrencyAggregator currencies,
    IRemoteConfigService remoteConfig
) : ISkinUnlocker
    where THashableSkin : IHashableSkinConfigEntity
    where TPriceHashableSkin : class, IHashableSkinConfigEntity, IPriceSkinConfigEntity
{
    public abstract void Initialize();
    public abstract IReadOnlyList<TPriceHashableSkin> GetSettings();
    public abstract string GetAbVariantIndexKey();
    public abstract int GetAbVariantIndexDefaultValue();

    public bool ContainsSkinByHash(int skinHash) => FindSkinLocalIndexByHash(skinHash) >= 0;

    public bool TryForceUnlockSkinByHash(int skinHash) => skinController.TryAddUnlockedSkinByHash(skinHash);

    public int FindSkinLocalIndexByHash(int hash) => GetSettings().IndexOfHash(hash);

    /// <summary>
    /// Throws InvalidOperationException for a hash outside the list.
    /// </summary>
    public TPriceHashableSkin FindSkinSettingsByHash(int skinHash) => GetSettings().First(s => s.SkinHash == skinHash);

    /// <summary>True if the player can pay the price.</summary>
    public bool CanUnlockSkinByHash(int skinHash)
    {
        // One variant index picks both currency and price, so the two belong together: a row may
        // cost 500 of one currency in variant 0 and 20 of another in variant 1.
        var variant = remoteConfig.GetInt(GetAbVariantIndexKey(), GetAbVariantIndexDefaultValue());
        var skin = FindSkinSettingsByHash(skinHash);
        return currencies
            .FindCurrencyController(skin.GetCurrencyTypeForAbVariant(variant))
            .IsActualSoftCurrencyEnough(skin.GetPriceForAbVariant(variant));
    }
}
