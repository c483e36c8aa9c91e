using Slipline.Engine.Ui;
using Slipline.Game.Config;
using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>What the store shows about one car.</summary>
public sealed record SelectedCarUIEntity
{
    public required string CarName { get; init; }
    public required CarTierLevel CarLevel { get; init; }
    public required bool IsMaxPerformancePointsLevelReached { get; init; }
    public required int CarPerformancePoints { get; init; }
    public required int CarMaxPerformancePoints { get; init; }
    public Sprite? Icon { get; init; }

    public required bool IsLocked { get; init; }

    /// <summary>The car is tried on, or it is the player's car and no other is tried on.</summary>
    public required bool IsSelected { get; init; }
    public bool IsUnlockedAndNotSelected { get; init; }
    public bool IsUnlockedAndSelected { get; init; }

    /// <summary>Set for owned cars too.</summary>
    public bool HasPrice { get; private set; }
    public int Price { get; private set; }
    public CurrencyType CurrencyType { get; private set; }
    public bool IsVip { get; private set; }

    /// <summary>Number of the campaign race that awards the car, or null.</summary>
    public int? PrizeRaceNumber { get; init; }

    public static SelectedCarUIEntity Create(
        IPlayerCarSkinController cars,
        int carHash,
        IPlayerPerformancePoints points,
        IRemoteConfigService remoteConfig
    )
    {
        var config = cars.FindSkinSettingsByHash(carHash).Config;
        var (isOwned, isDriven) = (cars.IsSkinUnlockedByHash(carHash), cars.IsSkinSelectedInSaveByHash(carHash));
        var entity = new SelectedCarUIEntity
        {
            CarName = config.CarGameName,
            CarLevel = config.CarTierLevel,
            Icon = config.Icon,
            IsMaxPerformancePointsLevelReached = points.IsMaxPerformancePointsForCar(carHash),
            CarPerformancePoints = points.GetPerformancePointsForCar(carHash),
            CarMaxPerformancePoints = points.GetMaxPerformancePointsForCar(carHash),
            IsLocked = !isOwned,
            IsSelected = cars.IsSkinSelectedByHash(carHash),
            IsUnlockedAndSelected = isOwned && isDriven,
            IsUnlockedAndNotSelected = isOwned && !isDriven,
        };
        if (!entity.TryUpdatePriceParameters(cars, carHash, remoteConfig))
            entity.IsVip = cars.VipCarSkinUnlocker.ContainsSkinByHash(carHash);
        return entity;
    }

    private bool TryUpdatePriceParameters(IPlayerCarSkinController cars, int carHash, IRemoteConfigService remoteConfig)
    {
        if (!cars.CarPriceSkinUnlocker.ContainsSkinByHash(carHash))
            return false;
        var variant = remoteConfig.GetInt(RemoteConfigKeys.CarsPriceIndex, RemoteConfigKeys.CarsPriceIndexDefaultValue);
        var offer = cars.CarPriceSkinUnlocker.FindSkinSettingsByHash(carHash);
        (HasPrice, Price, CurrencyType) = (true, offer.GetPriceForAbVariant(variant), offer.GetCurrencyTypeForAbVariant(variant));
        return true;
    }
}
