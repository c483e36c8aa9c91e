using Slipline.Engine.Data;

namespace Slipline.Game.Scoring;

/// <summary>The scoring of drifts.</summary>
public sealed record DriftTrackerConfigEntity : ICheckedData
{
    /// <summary>The least wheel slip that counts as a drift.</summary>
    [AtLeast(0)]
    public required float MinDriftSlipValue { get; init; }

    /// <summary>Points for each unit of slip and physics step.</summary>
    [AtLeast(0)]
    public required float DriftSlipValueMultiplier { get; init; }

    /// <summary>The factor on these points in donuts.</summary>
    [AtLeast(0)]
    public required float DriftSlipValueDonutsMultiplier { get; init; }

    /// <summary>Seconds without sliding after which the points are banked.</summary>
    [AtLeast(0)]
    public required float DriftComboDuration { get; init; }

    /// <summary>Damage in hit points from which a hit ends the drift.</summary>
    [AtLeast(0)]
    public required float MinHpDamageToGrantReward { get; init; }

    /// <summary>Seconds after such a hit in which no drift counts.</summary>
    [AtLeast(0)]
    public required float CooldownAfterHpHit { get; init; }

    /// <summary>The combo's points at which each multiplier begins.</summary>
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

/// <summary>The detection of spins, in degrees and seconds, and their points.</summary>
public sealed record DriftSpinTrackerConfigEntity
{
    [Above(0)]
    public required float AnglesForDetection { get; init; }

    /// <summary>Seconds within which the turn must be completed.</summary>
    [Above(0)]
    public required float TimeForDetection { get; init; }

    [AtLeast(0)]
    public required int PointsForSpin { get; init; }

    /// <summary>Seconds within which the next turn continues the combo.</summary>
    [AtLeast(0)]
    public required float ComboTimeoutDuration { get; init; }
}
