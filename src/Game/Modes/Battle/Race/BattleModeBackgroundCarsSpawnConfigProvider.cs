/*
 * Turns the number of battles won into the spacing of background traffic. The config provider
 * first copies the saved count into the density service's cache and then reads the multiplier,
 * which uses that cached index. A win is written to the save alone, so the cached index stays the
 * same until another fetch.
 */
using Slipline.Game.Config;
using Slipline.Game.Garage;
using Slipline.Game.World;

namespace Slipline.Game.Modes.Battle;

public interface IBattleModeBackgroundCarsSpawnConfigProvider
{
    BackgroundCarsSpawnBehaviourEntity CreateCarsSpawnConfigForSelectedRaceMap();
}

public sealed class BattleModeBackgroundCarsSpawnConfigProvider(
    IRaceMapSelector maps,
    IBattleModeBackgroundCarTrafficDensityService density
) : IBattleModeBackgroundCarsSpawnConfigProvider
{
    public BackgroundCarsSpawnBehaviourEntity CreateCarsSpawnConfigForSelectedRaceMap()
    {
        // Must precede GetCachedDistanceMultiplier below, which would otherwise use index 0 or the
        // one left from an earlier race.
        density.FetchDistanceMultiplierIndexToCache();
        var (traffic, farthest) = maps.GetCurrentTraffic();
        return new(
            traffic.CarsVisualsConfig.RoadLinesVisualConfigs,
            traffic.BattleModeSpawnConfig.CreateLinesSpawnConfigs(density.GetCachedDistanceMultiplier(), farthest)
        );
    }
}

/// <summary>Makes traffic denser with every win. A race keeps the density that it started with.</summary>
public interface IBattleModeBackgroundCarTrafficDensityService
{
    void FetchDistanceMultiplierIndexToCache();

    /// <summary>Counts a win. It shows from the next fetch on.</summary>
    void IncreaseDistanceMultiplierIndexWithoutCaching();

    int GetCachedDistanceMultiplierIndex();

    /// <summary>Multiplies the gaps between cars, so a higher value means less traffic.</summary>
    float GetCachedDistanceMultiplier();
}

public sealed class BattleModeBackgroundCarTrafficDensityService(
    ISaveLoad saveLoad,
    IStaticDataProvider staticData,
    IPlayerCarSkinController playerCars,
    IStatInfoService stats,
    IRemoteConfigService remoteConfig
) : IBattleModeBackgroundCarTrafficDensityService
{
    public const string SaveKey = "traf.comle.win.cont";

    private int _index;

    public void FetchDistanceMultiplierIndexToCache() => _index = saveLoad.GetInt(SaveKey);

    public void IncreaseDistanceMultiplierIndexWithoutCaching() => saveLoad.IncrementInt(SaveKey, 0);

    public int GetCachedDistanceMultiplierIndex() => _index;

    public float GetCachedDistanceMultiplier()
    {
        var variant = remoteConfig.GetInt(RemoteConfigKeys.TrafficComplexityIndex, RemoteConfigKeys.TrafficComplexityIndexDefaultValue);
        var battle = staticData.GetBattleModeConfig();
        var multipliers = battle.TrafficDistanceMultiplierFromWinsCountAbVariants.GetArrayForAbVariant(variant);
        // Wins beyond the table keep its last value: with 4 multipliers, index 6 reads entry 3.
        // The table must not be empty, as Math.Clamp throws when the upper limit is -1.
        var multiplier = multipliers[Math.Clamp(_index, 0, multipliers.Length - 1)];
        // Variant 0 depends on wins alone. The others also scale by the selected car's top speed:
        // 0.8 from the table and 1.1 from the curve give 0.88.
        if (variant == 0)
            return multiplier;
        return multiplier
            * battle.TrafficDensityMultiplierFromMaxSpeed.Evaluate(
                stats.GetStatValueForCar(StatType.MaxSpeed, playerCars.GetSelectedSkinHash())
            );
    }
}
