using Slipline.Engine.Data;

namespace Slipline.Game.Scoring;

/// <summary>What a drift is worth.</summary>
public sealed record DriftTrackerConfigEntity : ICheckedData
{
    /// <summary>Less slip than this is no drift.</summary>
    [AtLeast(0)]
    public required float MinDriftSlipValue { get; init; }

    /// <summary>Points for each unit of slip in each physics step, and how much more they are in donuts.</summary>
    [AtLeast(0)]
    public required float DriftSlipValueMultiplier { get; init; }

    [AtLeast(0)]
    public required float DriftSlipValueDonutsMultiplier { get; init; }

    /// <summary>Seconds without sliding after which the points are safe.</summary>
    [AtLeast(0)]
    public required float DriftComboDuration { get; init; }

    /// <summary>A hit that costs this much ends the drift, and for some seconds none counts.</summary>
    [AtLeast(0)]
    public required float MinHpDamageToGrantReward { get; init; }

    [AtLeast(0)]
    public required float CooldownAfterHpHit { get; init; }

    /// <summary>Points needed for the next multiplier, step by step.</summary>
    [Above(0)]
    public required float[] ComboValueForMultiplierIncrease { get; init; }

    [AtLeast(1)]
    public required float[] Multipliers { get; init; }

    public IEnumerable<string> FindMistakes()
    {
        if (ComboValueForMultiplierIncrease.Length < Multipliers.Length)
            yield return "every multiplier needs its value in ComboValueForMultiplierIncrease";
    }
}

/// <summary>What counts as a full turn, and what it is worth.</summary>
public sealed record DriftSpinTrackerConfigEntity
{
    [Above(0)]
    public required float AnglesForDetection { get; init; }

    /// <summary>Seconds in which the turn has to be done.</summary>
    [Above(0)]
    public required float TimeForDetection { get; init; }

    [AtLeast(0)]
    public required int PointsForSpin { get; init; }

    /// <summary>Seconds in which the next turn belongs to the same chain.</summary>
    [AtLeast(0)]
    public required float ComboTimeoutDuration { get; init; }
}
