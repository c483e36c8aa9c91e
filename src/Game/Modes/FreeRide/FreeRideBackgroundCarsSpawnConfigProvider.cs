using Slipline.Game.Config;
using Slipline.Game.Garage;

namespace Slipline.Game.World;

public interface IFreeRideBackgroundCarsSpawnConfigProvider
{
    BackgroundCarsSpawnBehaviourEntity CreateCarsSpawnConfigForSelectedRaceMap();
    BackgroundCarsSpawnBehaviourEntity CreateCarsSpawnConfigForSelectedRaceMap(
        TrafficSpeedPreset speedPreset,
        TrafficDensityPreset densityPreset
    );
}

/// <summary>Traffic that suits the speed of the player's car, and his wishes.</summary>
public sealed class FreeRideBackgroundCarsSpawnConfigProvider(
    IStaticDataProvider staticData,
    IRaceMapSelector maps,
    IPlayerCarSkinController playerCars,
    IStatInfoService stats
) : IFreeRideBackgroundCarsSpawnConfigProvider
{
    public BackgroundCarsSpawnBehaviourEntity CreateCarsSpawnConfigForSelectedRaceMap()
    {
        var speed = stats.GetStatValueForCar(StatType.MaxSpeed, playerCars.GetSelectedSkinHash());
        var complexity = staticData.GetFreeRideModeConfig().TrafficDensity01FromMaxSpeed.Evaluate(speed);
        var (traffic, farthest) = maps.GetCurrentTraffic();
        return new(
            traffic.CarsVisualsConfig.RoadLinesVisualConfigs,
            traffic.FreeRideSpawnConfig.CreateLinesSpawnConfigs(complexity, farthest)
        );
    }

    public BackgroundCarsSpawnBehaviourEntity CreateCarsSpawnConfigForSelectedRaceMap(
        TrafficSpeedPreset speedPreset,
        TrafficDensityPreset densityPreset
    )
    {
        var setUp = CreateCarsSpawnConfigForSelectedRaceMap();
        if (densityPreset == TrafficDensityPreset.None)
            return setUp with { RoadLinesSpawnConfigs = [] };

        var presets = staticData.GetCustomTrafficConfig();
        var multiplier = presets.GetDistanceMultiplierForPreset(densityPreset);
        var speeds = presets.GetRoadSpeedConfigForPreset(speedPreset);
        var (_, farthest) = maps.GetCurrentTraffic();
        foreach (var line in setUp.RoadLinesSpawnConfigs)
        {
            line.MultiplyEndSpawnRangeDistanceWithCap(multiplier, farthest)
                .MultiplyDistanceBetweenCars(multiplier)
                .OverrideSpeedMultiplier(speeds.GetSpeedMultiplierForRoadLine(line.RoadLine));
        }
        return setUp;
    }
}

internal static class CurrentTrafficExtensions
{
    /// <summary>The traffic of the map that is loaded, and how far away its cars may appear: half a lap, since beyond that is behind.</summary>
    public static (TrafficConfig Traffic, float Farthest) GetCurrentTraffic(this IRaceMapSelector maps)
    {
        var map = maps.GetCurrentRaceMap();
        if (map?.TrafficConfig is not { } traffic || map.MapSpline is not { } road)
            throw new InvalidOperationException("Traffic needs a map that is loaded.");
        return (traffic, road.SplineLengthFloat * 0.5f);
    }
}
