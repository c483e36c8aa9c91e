using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>The values are part of the keys in saved games.</summary>
public enum StatType
{
    MaxSpeed = 0,
    Torque = 1,
    Stability = 2,
    Brake = 3,
    Weight = 4,
    Hp = 5,
}

public static class StatTypeExtensions
{
    /// <summary>The stats whose upgrades earn performance points.</summary>
    public static StatType[] PPDependableValues =>
        [StatType.MaxSpeed, StatType.Torque, StatType.Stability, StatType.Brake, StatType.Weight];
}

/// <summary>
/// One stat of one car. Values may fall, where less is better. There is one price and one gain fewer than values.
/// </summary>
public sealed class StatConfigEntity(StatType statType)
{
    public StatType StatType { get; } = statType;

    /// <summary>As bought, then after each upgrade.</summary>
    public required int[] Values { get; init; }
    public CurrencyType UpgradeCurrency { get; init; }
    public int[] UpgradePrices { get; init; } = [];
    public int[] PpPerUpgrades { get; init; } = [];
}

/// <summary>The stats of one car. Of duplicates the first is used.</summary>
public sealed record AllStatsConfig(params IReadOnlyList<StatConfigEntity> StatsUpgrades);
