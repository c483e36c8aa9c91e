/*
 * Builds the traffic for a free ride on the selected map. The overload without presets derives a
 * density from the top speed of the player's car; the one with presets starts from that result and
 * then adjusts spacing and speed line by line. Both take their limits from the current map's
 * traffic.
 */
using Slipline.Game.Config;
using Slipline.Game.Garage;
using Slipline.Game.World;

namespace Slipline.Game.Modes.FreeRide;

public interface IFreeRideBackgroundCarsSpawnConfigProvider
{
    BackgroundCarsSpawnBehaviourEntity CreateCarsSpawnConfigForSelectedRaceMap();
    BackgroundCarsSpawnBehaviourEntity CreateCarsSpawnConfigForSelectedRaceMap(
        TrafficSpeedPreset speedPreset,
        TrafficDensityPreset densityPreset
    );
}

/// <summary>Creates the traffic for the top speed of the player's car and the chosen presets.</summary>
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
        // A curve in the mode's config turns the car's top speed into a density, so a faster car
        // can meet different traffic on the same map.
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
        // Starts from the traffic for the car, so the presets scale that result and do not replace
        // it.
        var setUp = CreateCarsSpawnConfigForSelectedRaceMap();
        // The lines' visuals are kept and only the spawn configs are emptied. This returns before
        // any multiplier is looked up for None.
        if (densityPreset == TrafficDensityPreset.None)
            return setUp with { RoadLinesSpawnConfigs = [] };

        var presets = staticData.GetCustomTrafficConfig();
        var multiplier = presets.GetDistanceMultiplierForPreset(densityPreset);
        var speeds = presets.GetRoadSpeedConfigForPreset(speedPreset);
        var (_, farthest) = maps.GetCurrentTraffic();
        // The result of the chain is not stored, so this counts on the calls changing the line
        // object itself, and on the collection giving the same objects again when it is read
        // later.
        foreach (var line in setUp.RoadLinesSpawnConfigs)
        {
            // One multiplier stretches both the end of the spawn range and the gaps between cars,
            // but the range is capped by the map's farthest distance. Speed is set for each road
            // line separately.
            line.MultiplyEndSpawnRangeDistanceWithCap(multiplier, farthest)
                .MultiplyDistanceBetweenCars(multiplier)
                .OverrideSpeedMultiplier(speeds.GetSpeedMultiplierForRoadLine(line.RoadLine));
        }
        return setUp;
    }
}
