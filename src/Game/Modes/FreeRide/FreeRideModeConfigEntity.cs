using Slipline.Engine.Data;

namespace Slipline.Game.Modes.FreeRide;

public sealed record FreeRideModeConfigEntity
{
    /// <summary>From the top speed of the selected car to the traffic's complexity, 0 to 1.</summary>
    public required RemapValue TrafficDensity01FromMaxSpeed { get; init; }

    /// <summary>The first is the normal one and stands in for those that are missing.</summary>
    public required RewardMultipliers[] RewardMultipliersAbVariants { get; init; }

    public RewardMultipliers GetControlVariant() => RewardMultipliersAbVariants.FirstOrDefault() ?? new();

    public RewardMultipliers GetAbVariant(int variant) => RewardMultipliersAbVariants.ElementAtOrDefault(variant) ?? GetControlVariant();
}

/// <summary>Money for a close call, for a drift point and for a metre.</summary>
public sealed record RewardMultipliers
{
    [AtLeast(0)]
    public float CloseCall { get; init; }

    [AtLeast(0)]
    public float Drift { get; init; }

    [AtLeast(0)]
    public float TravelDistance { get; init; }
}
