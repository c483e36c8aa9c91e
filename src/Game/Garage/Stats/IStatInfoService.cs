using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>The stats of each car, now and after its next upgrades.</summary>
public interface IStatInfoService
{
    /// <summary>Raised after a stat of a car was upgraded.</summary>
    event Action<StatType, int>? onStatUpgraded;

    /// <summary>The ends of a stat bar: the worst car as bought, and the best one with all upgrades.</summary>
    (int Worst, int Best) GetStatValuesRangeBetweenAllCars(StatType statType);

    int GetBaseStatValueForCar(StatType statType, int carHash);
    int GetMaxStatValueForCar(StatType statType, int carHash);
    int GetStatValueForCar(StatType statType, int carHash);

    /// <summary>Performance points from the bought upgrades, and from all upgrades.</summary>
    int GetStatPpForCar(StatType statType, int carHash);
    int GetStatMaxPpForCar(StatType statType, int carHash);

    int GetStatUpgradeIndexForCar(StatType statType, int carHash);
    int GetStatUpgradesCountForCar(StatType statType, int carHash);

    bool HasNextStatUpgradeForCar(StatType statType, int carHash);
    int GetNextStatUpgradeValueForCar(StatType statType, int carHash);
    int GetNextStatUpgradePpForCar(StatType statType, int carHash);
    PriceConfigEntity GetNextStatUpgradePriceForCar(StatType statType, int carHash);

    /// <summary>Raises the level. The caller has checked that there is a next one, and has taken the price.</summary>
    void UpgradeStatForCar(StatType statType, int carHash);
}
