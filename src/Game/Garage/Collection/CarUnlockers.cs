/*
 * Holds an unlocker for each way to obtain a car: by price, through the VIP club or as a prize.
 * Each takes its own list from the car data in Initialize and has an empty one until then. All
 * three are given the controller that records unlocked cars, so the lists only say which cars
 * belong to which way.
 */
using Slipline.Game.Config;
using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>Unlocks cars that are for sale. The store takes the price first.</summary>
public sealed class PlayerCarPriceSkinUnlocker(
    IPlayerCarSkinController cars,
    ICurrencyAggregator currencies,
    ICarSkinDataProvider data,
    IRemoteConfigService remoteConfig
) : PriceSkinUnlocker<PlayerCarSkinConfigEntity, PlayerCarSkinConfigEntityWithPrice>(cars, currencies, remoteConfig)
{
    private IReadOnlyList<PlayerCarSkinConfigEntityWithPrice> _settings = [];

    /// <summary>
    /// Keeps the list that the provider returns at this moment, so the car data must be ready
    /// before this call.
    /// </summary>
    public override void Initialize() => _settings = data.CarSkinsForPriceConfigEntities;

    public override IReadOnlyList<PlayerCarSkinConfigEntityWithPrice> GetSettings() => _settings;

    public override string GetAbVariantIndexKey() => RemoteConfigKeys.CarsPriceIndex;

    public override int GetAbVariantIndexDefaultValue() => RemoteConfigKeys.CarsPriceIndexDefaultValue;
}

/// <summary>Unlocks cars that belong to the VIP club.</summary>
public sealed class PlayerCarVipSkinUnlocker(IPlayerCarSkinController cars, ICarSkinDataProvider data) : ISkinUnlocker
{
    private IReadOnlyList<PlayerCarSkinConfigEntityVIP> _settings = [];

    public void Initialize() => _settings = data.VipCarSkinsConfigEntities;

    public IReadOnlyList<PlayerCarSkinConfigEntityVIP> GetSettings() => _settings;

    public bool ContainsSkinByHash(int skinHash) => _settings.Any(car => car.SkinHash == skinHash);

    /// <summary>
    /// The hash goes to the controller without a look at the list. A caller that wants VIP cars
    /// only must ask ContainsSkinByHash first.
    /// </summary>
    public bool TryForceUnlockSkinByHash(int skinHash) => cars.TryAddUnlockedSkinByHash(skinHash);

    public void UnlockAllVipCars()
    {
        // Results are ignored, so a car that the controller turns down does not keep the rest from
        // being tried.
        foreach (var car in _settings)
            cars.TryAddUnlockedSkinByHash(car.SkinHash);
    }
}

/// <summary>Unlocks cars that are prizes.</summary>
public sealed class PlayerCarGrantedSkinUnlocker(IPlayerCarSkinController cars, ICarSkinDataProvider data) : ISkinUnlocker
{
    private IReadOnlyList<PlayerCarSkinConfigEntityGranted> _settings = [];

    public void Initialize() => _settings = data.GrantedCarSkinsConfigEntities;

    public IReadOnlyList<PlayerCarSkinConfigEntityGranted> GetSettings() => _settings;

    /// <summary>
    /// Null if the car is not a prize, which ContainsSkinByHash turns into false.
    /// </summary>
    public PlayerCarSkinConfigEntityGranted? FindSkinSettingsByHash(int hash) => _settings.FirstOrDefault(car => car.SkinHash == hash);

    public bool ContainsSkinByHash(int skinHash) => FindSkinSettingsByHash(skinHash) != null;

    public bool TryForceUnlockSkinByHash(int skinHash) => cars.TryAddUnlockedSkinByHash(skinHash);
}
