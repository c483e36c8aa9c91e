using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>The numbers are part of the keys in saved games.</summary>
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

/// <summary>One stat of one car. Its values may fall: less can be better. It has one price and one gain less than values.</summary>
public sealed class StatConfigEntity(StatType statType)
{
    public StatType StatType { get; } = statType;

    /// <summary>As bought, then after each upgrade.</summary>
    public required int[] Values { get; init; }
    public CurrencyType UpgradeCurrency { get; init; }
    public int[] UpgradePrices { get; init; } = [];
    public int[] PpPerUpgrades { get; init; } = [];
}

/// <summary>The stats of one car. Where one stands twice, the first counts.</summary>
public sealed record AllStatsConfig(params IReadOnlyList<StatConfigEntity> StatsUpgrades);
