/*
 * Turns the player's density and speed presets into the factors that scale traffic.
 * TrafficPresetConfigEntity holds one set of gap factors and four sets of lane speed factors. A
 * density preset leads straight to a number, while a speed preset leads to a
 * TrafficSpeedConfigEntity, which is then asked for the factor of a RoadLine. Unknown density
 * presets and lanes end in UnknownPreset, which logs an error and returns a very large factor.
 */
using Slipline.Engine.Data;

namespace Slipline.Game.World;

/// <summary>
/// None is looked up like the other presets and has a factor above 0 of its own, so this lookup
/// does not treat it as "no traffic".
/// </summary>
public enum TrafficDensityPreset
{
    None = 0,
    Light = 1,
    Moderate = 2,
    Extreme = 3,
}

public enum TrafficSpeedPreset
{
    Slow = 0,
    Normal = 1,
    Fast = 2,
    Insane = 3,
}

/// <summary>The player's choices for traffic in free ride.</summary>
public sealed record TrafficPresetConfigEntity
{
    public required TrafficDensityPreset DefaultDistanceMultiplierPreset { get; init; }
    public required TrafficDistanceMultiplierConfigEntity DistanceMultipliers { get; init; }
    public required TrafficSpeedPreset DefaultSpeedPreset { get; init; }
    public required TrafficSpeedConfigEntity SlowSpeedVariables { get; init; }
    public required TrafficSpeedConfigEntity NormalSpeedVariables { get; init; }
    public required TrafficSpeedConfigEntity FastSpeedVariables { get; init; }
    public required TrafficSpeedConfigEntity InsaneSpeedVariables { get; init; }

    public TrafficDensityPreset GetDefaultTrafficDensityPreset() => DefaultDistanceMultiplierPreset;

    public TrafficSpeedPreset GetDefaultTrafficSpeedPreset() => DefaultSpeedPreset;

    public float GetDistanceMultiplierForPreset(TrafficDensityPreset densityPreset) => DistanceMultipliers.GetDensity(densityPreset);

    /// <summary>
    /// The last arm serves Normal and also values outside the enum, which get the normal speeds
    /// without a log entry.
    /// </summary>
    public TrafficSpeedConfigEntity GetRoadSpeedConfigForPreset(TrafficSpeedPreset speedPreset) =>
        speedPreset switch
        {
            TrafficSpeedPreset.Slow => SlowSpeedVariables,
            TrafficSpeedPreset.Fast => FastSpeedVariables,
            TrafficSpeedPreset.Insane => InsaneSpeedVariables,
            _ => NormalSpeedVariables,
        };
}

/// <summary>Factor on the gaps between cars: higher means less traffic.</summary>
public sealed record TrafficDistanceMultiplierConfigEntity
{
    /// <summary>
    /// Has to be above 0, because a factor of 0 would shrink the gaps to nothing.
    /// </summary>
    [Above(0)]
    public required float NoneDensity { get; init; }

    [Above(0)]
    public required float LightDensity { get; init; }

    [Above(0)]
    public required float ModerateDensity { get; init; }

    [Above(0)]
    public required float ExtremeDensity { get; init; }

    /// <summary>
    /// A value outside the enum logs an error and yields 100, so a gap of 50 m would become 5000 m.
    /// </summary>
    public float GetDensity(TrafficDensityPreset densityPreset) =>
        densityPreset switch
        {
            TrafficDensityPreset.None => NoneDensity,
            TrafficDensityPreset.Light => LightDensity,
            TrafficDensityPreset.Moderate => ModerateDensity,
            TrafficDensityPreset.Extreme => ExtremeDensity,
            _ => UnknownPreset.Report($"No density preset for {densityPreset}"),
        };
}

/// <summary>Factor on the speed of each lane.</summary>
public sealed record TrafficSpeedConfigEntity
{
    /// <summary>
    /// Has to be above 0, because a factor of 0 would bring the lane to a standstill.
    /// </summary>
    [Above(0)]
    public required float RoadLine1SpeedMultiplier { get; init; }

    [Above(0)]
    public required float RoadLine2SpeedMultiplier { get; init; }

    [Above(0)]
    public required float RoadLine3SpeedMultiplier { get; init; }

    [Above(0)]
    public required float RoadLine4SpeedMultiplier { get; init; }

    public float GetSpeedMultiplierForRoadLine(RoadLine roadLine) =>
        roadLine switch
        {
            RoadLine.Line1 => RoadLine1SpeedMultiplier,
            RoadLine.Line2 => RoadLine2SpeedMultiplier,
            RoadLine.Line3 => RoadLine3SpeedMultiplier,
            RoadLine.Line4 => RoadLine4SpeedMultiplier,
            _ => UnknownPreset.Report($"No speed for {roadLine}"),
        };
}

file static class UnknownPreset
{
    /// <summary>The value of an unknown preset: so large that the mistake is noticed.</summary>
    private const float Multiplier = 100;

    /// <summary>
    /// Returns a number instead of throwing, so it can stand as a switch arm and the game keeps
    /// running.
    /// </summary>
    public static float Report(string problem)
    {
        Log.Error(problem);
        return Multiplier;
    }
}
