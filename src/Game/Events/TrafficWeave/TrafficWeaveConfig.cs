using Slipline.Engine.Data;

namespace Slipline.Game.Events.TrafficWeave;

public sealed class TrafficWeaveConfig : WeeklyEventConfig
{
    /// <summary>The same in every week and every variant.</summary>
    public TrafficWeaveGameBalanceConfigEntity BalanceConfig { get; init; } = new();
}

/// <summary>The scoring of a weaving run. Rates are per second.</summary>
public sealed record TrafficWeaveGameBalanceConfigEntity
{
    /// <summary>Seconds that the shown points take to reach a new total.</summary>
    [Above(0)]
    public float PointsAnimationDuration { get; init; } = 1;

    /// <summary>The points of a close pass, before the multipliers.</summary>
    [Above(0)]
    public float RewardPoints { get; init; } = 15;

    /// <summary>Seconds for which a car cannot score after it has scored or touched the player's.</summary>
    [AtLeast(0)]
    public float BlacklistCooldown { get; init; } = 1;

    [AtLeast(0)]
    public float CloseCallMultiplierAddValue { get; init; } = 1;

    [AtLeast(1)]
    public float CloseCallMultiplierMaxValue { get; init; } = 3;

    [AtLeast(0)]
    public float CloseCallDecreaseRate { get; init; } = 2;

    [AtLeast(0)]
    public float ComboMultiplierDecreaseRate { get; init; } = 2;

    public float SpeedMultiplier_MinSpeedKmh { get; init; } = 60;
    public float SpeedMultiplier_MaxSpeedKmh { get; init; } = 340;

    [Above(0)]
    public float MinSpeedMultiplier { get; init; } = 1;

    [Above(0)]
    public float MaxSpeedMultiplier { get; init; } = 5;

    public float MinHpDamageToDecreaseLifes { get; init; } = 20;
    public float MinHpDamageToDecreasePointsOnHit { get; init; } = 3;

    [Between(0, 100)]
    public int DecreasePointsPercentageOnHit { get; init; } = 10;
}
