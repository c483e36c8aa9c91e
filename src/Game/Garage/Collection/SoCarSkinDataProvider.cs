/*
 * Loads the car catalogue from one asset and answers from it, so LoadAsync must finish before the
 * cars, the order or the first car are read. Two separate remote config values choose the
 * variants: one for the store order, one for the first car and the money needed to buy it.
 */
using Slipline.Game.Config;

namespace Slipline.Game.Garage;

/// <summary>The car catalogue, in the order of this player's A/B variant.</summary>
public interface ICarSkinDataProvider
{
    IReadOnlyList<PlayerCarSkinConfigEntityWithPrice> CarSkinsForPriceConfigEntities { get; }
    IReadOnlyList<PlayerCarSkinConfigEntityVIP> VipCarSkinsConfigEntities { get; }
    IReadOnlyList<PlayerCarSkinConfigEntityGranted> GrantedCarSkinsConfigEntities { get; }

    /// <summary>All cars in the order of the store.</summary>
    IReadOnlyList<int> SkinsOrder { get; }

    bool HasFirstCar { get; }
    int FirstCarHash { get; }
    int NeededMoneyCountToBuyFirstCar { get; }
}

public sealed class SoCarSkinDataProvider(IAssetProvider assetProvider, IRemoteConfigService remoteConfig)
    : ICarSkinDataProvider,
        IFirstPassLoader
{
    /// <summary>
    /// Completed orders by variant, so that the configured order and the catalogue are merged once
    /// for each.
    /// </summary>
    private readonly Dictionary<int, int[]> _orders = [];
    private CarSkinsConfig _config = null!;

    public int LoadPriority => 1;

    public async Task LoadAsync() => (_, _config) = await assetProvider.LoadRequiredAssetAsync<CarSkinsConfig>(CarSkinsConfig.AssetKey);

    public IReadOnlyList<PlayerCarSkinConfigEntityWithPrice> CarSkinsForPriceConfigEntities => _config.CarsForPriceConfigs;
    public IReadOnlyList<PlayerCarSkinConfigEntityVIP> VipCarSkinsConfigEntities => _config.VipCarsConfigs;
    public IReadOnlyList<PlayerCarSkinConfigEntityGranted> GrantedCarSkinsConfigEntities => _config.GrantedCarsConfigs;

    /// <summary>
    /// The variant is read each time, so a changed remote value gives another order without a
    /// reload. If the configured order is [3, 1] and the catalogue has 1, 2 and 3, the result is
    /// [3, 1, 2]. Union also drops repeats, so a hash has one index.
    /// </summary>
    public IReadOnlyList<int> SkinsOrder
    {
        get
        {
            var variant = remoteConfig.GetInt(RemoteConfigKeys.CarsOrderIndex, RemoteConfigKeys.CarsOrderIndexDefaultValue);
            return _orders.TryGetValue(variant, out var order) ? order : _orders[variant] = CompleteOrder(variant);
        }
    }

    /// <summary>
    /// Tells whether this variant has a first car at all; the selection code checks it before it
    /// treats FirstCarHash as owned.
    /// </summary>
    public bool HasFirstCar => _config.FirstCarAbVariants.HasDefaultCar(FirstCarVariant);
    public int FirstCarHash => _config.FirstCarAbVariants.GetDefaultCarHash(FirstCarVariant);
    public int NeededMoneyCountToBuyFirstCar => _config.FirstCarAbVariants.GetNeededMoneyToBuyFirstCar(FirstCarVariant);

    private int FirstCarVariant => remoteConfig.GetInt(RemoteConfigKeys.DefaultCarIndex, RemoteConfigKeys.DefaultCarIndexDefaultValue);

    /// <summary>A car missing from the configured order comes last.</summary>
    private int[] CompleteOrder(int variant) =>
        [
            .. _config
                .SkinsOrderAbVariants.GetArrayForAbVariant(variant)
                .Union(_config.CreateAllSkinConfigs().Select(static car => car.SkinHash)),
        ];
}
