using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>What each car can do, now and after its next upgrades.</summary>
public interface IStatInfoService
{
    /// <summary>A stat of a car went up a level.</summary>
    event Action<StatType, int>? onStatUpgraded;

    /// <summary>From the worst car as bought to the best with all its upgrades: the ends of a bar.</summary>
    (int Worst, int Best) GetStatValuesRangeBetweenAllCars(StatType statType);

    int GetBaseStatValueForCar(StatType statType, int carHash);
    int GetMaxStatValueForCar(StatType statType, int carHash);
    int GetStatValueForCar(StatType statType, int carHash);

    /// <summary>Performance points from the upgrades bought so far, and from all there are.</summary>
    int GetStatPpForCar(StatType statType, int carHash);
    int GetStatMaxPpForCar(StatType statType, int carHash);

    int GetStatUpgradeIndexForCar(StatType statType, int carHash);
    int GetStatUpgradesCountForCar(StatType statType, int carHash);

    bool HasNextStatUpgradeForCar(StatType statType, int carHash);
    int GetNextStatUpgradeValueForCar(StatType statType, int carHash);
    int GetNextStatUpgradePpForCar(StatType statType, int carHash);
    PriceConfigEntity GetNextStatUpgradePriceForCar(StatType statType, int carHash);

    /// <summary>Raises the level. Whoever calls has made sure that there is one, and taken the price.</summary>
    void UpgradeStatForCar(StatType statType, int carHash);
}
