/*
 * Answers what a car's stat is worth now, after the next upgrade and after all of them, by
 * combining car configs with saved upgrade levels. LoadAsync must run first, because lookups use
 * the dictionary it fills and throw for an unknown car hash. Levels are read from the saver on
 * each call, so saving a new one changes the later answers. Level n selects Values[n], while the
 * gain and price of the step from n to n + 1 are at index n of their arrays.
 */
using Slipline.Game.Economy;
using Slipline.Game.Services;

namespace Slipline.Game.Garage;

public sealed class StatInfoService(
    IStatInfoDataSaver saver,
    IPlayerCarSkinController cars,
    IMissionsAggregator missions,
    IDrevantAnalytics analytics
) : IStatInfoService, IFirstPassLoader
{
    private readonly Dictionary<int, AllStatsConfig> _stats = [];

    public event Action<StatType, int>? onStatUpgraded;

    public int LoadPriority => 6;

    public Task LoadAsync()
    {
        // Without this, a second load would throw on the first car hash that is already present.
        _stats.Clear();
        foreach (var car in cars.AllSettings)
            _stats.Add(car.SkinHash, car.Config.AllStatsConfig);
        return Task.CompletedTask;
    }

    public (int Worst, int Best) GetStatValuesRangeBetweenAllCars(StatType statType)
    {
        // Each car votes with the sign of its change, so the size of the change does not matter.
        // Weights of 1400 to 1300 and 1200 to 1100 give rising = -2, so lower is better and the
        // range is (1400, 1100).
        var (lowestBase, highestBase, lowestMax, highestMax, rising) = (int.MaxValue, int.MinValue, int.MaxValue, int.MinValue, 0);
        foreach (var carHash in _stats.Keys)
        {
            var (atFirst, atLast) = (GetBaseStatValueForCar(statType, carHash), GetMaxStatValueForCar(statType, carHash));
            (lowestBase, highestBase) = (Math.Min(lowestBase, atFirst), Math.Max(highestBase, atFirst));
            (lowestMax, highestMax) = (Math.Min(lowestMax, atLast), Math.Max(highestMax, atLast));
            rising += Math.Sign(atLast - atFirst);
        }
        // A car without upgrades of this stat does not tell whether higher or lower is better.
        return rising > 0 ? (lowestBase, highestMax) : (highestBase, lowestMax);
    }

    public int GetBaseStatValueForCar(StatType statType, int carHash) => Find(statType, carHash).Values[0];

    public int GetMaxStatValueForCar(StatType statType, int carHash) => Find(statType, carHash).Values[^1];

    public int GetStatValueForCar(StatType statType, int carHash) =>
        Clamped(Find(statType, carHash).Values, GetStatUpgradeIndexForCar(statType, carHash));

    public int GetStatPpForCar(StatType statType, int carHash) => PpUpTo(GetStatUpgradeIndexForCar(statType, carHash), statType, carHash);

    public int GetStatMaxPpForCar(StatType statType, int carHash) =>
        PpUpTo(GetStatUpgradesCountForCar(statType, carHash), statType, carHash);

    public int GetStatUpgradeIndexForCar(StatType statType, int carHash) => saver.GetStatUpgradeIndex(statType, carHash);

    /// <summary>
    /// The first value is the one without upgrades, so three values mean two upgrades.
    /// </summary>
    public int GetStatUpgradesCountForCar(StatType statType, int carHash) => Find(statType, carHash).Values.Length - 1;

    public bool HasNextStatUpgradeForCar(StatType statType, int carHash) =>
        GetStatUpgradeIndexForCar(statType, carHash) < GetStatUpgradesCountForCar(statType, carHash);

    public int GetNextStatUpgradeValueForCar(StatType statType, int carHash) =>
        Clamped(Find(statType, carHash).Values, GetStatUpgradeIndexForCar(statType, carHash) + 1);

    public int GetNextStatUpgradePpForCar(StatType statType, int carHash) =>
        Clamped(Find(statType, carHash).PpPerUpgrades, GetStatUpgradeIndexForCar(statType, carHash));

    public PriceConfigEntity GetNextStatUpgradePriceForCar(StatType statType, int carHash)
    {
        var stat = Find(statType, carHash);
        return new(Clamped(stat.UpgradePrices, GetStatUpgradeIndexForCar(statType, carHash)), stat.UpgradeCurrency);
    }

    public void UpgradeStatForCar(StatType statType, int carHash)
    {
        // From level 0, level 1 is saved and analytics receives 2.
        var level = GetStatUpgradeIndexForCar(statType, carHash);
        saver.SaveStatUpgradeIndex(statType, carHash, level + 1);
        // Analytics count levels from 1.
        analytics.ReportCarUpgrade(carHash, statType, level + 2);
        missions.IncrementValue_WithoutSave(MissionType.UpgradeCar, 1);
        missions.SaveChanges();
        // Raised after saving, so listeners that read stats or points get the new level.
        onStatUpgraded?.Invoke(statType, carHash);
    }

    /// <summary>
    /// Adds the gains of the first level upgrades. When there are fewer gains than levels, the last
    /// one repeats: gains of 5 and 8 at level 3 give 5 + 8 + 8 = 21.
    /// </summary>
    private int PpUpTo(int level, StatType statType, int carHash)
    {
        var (gains, sum) = (Find(statType, carHash).PpPerUpgrades, 0);
        for (var i = 0; i < level; i++)
            sum += Clamped(gains, i);
        return sum;
    }

    private StatConfigEntity Find(StatType statType, int carHash)
    {
        foreach (var stat in _stats[carHash].StatsUpgrades)
            if (stat.StatType == statType)
                return stat;
        throw new InvalidOperationException($"Not found upgrade values for Stat of type {statType} for car with hash {carHash}");
    }

    /// <summary>
    /// An index past the end gives the last entry, so a saved level above the configured upgrades
    /// reads as fully upgraded. An empty array gives 0.
    /// </summary>
    private static int Clamped(int[] values, int index) => values.Length == 0 ? 0 : values[Math.Clamp(index, 0, values.Length - 1)];
}
