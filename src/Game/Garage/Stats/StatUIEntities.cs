using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>One stat as a labelled bar.</summary>
public sealed record StatUIEntity(string StatName, string StatValueString, float StatProgress01);

/// <summary>Two values of a stat. The bar shows their common part and then the difference.</summary>
public sealed record StatComparisonUIEntity(string StatName, string StatValueString, float StatProgress01)
{
    public bool IsBetter { get; init; }
    public string BetterStatValueDifferenceString { get; init; } = "";
    public float BetterStatProgress01 { get; init; }
    public bool IsWorse { get; init; }
    public string WorseStatValueDifferenceString { get; init; } = "";
    public float WorseStatProgress01 { get; init; }
}

/// <summary>The upgrade level of a stat, and the next upgrade.</summary>
public sealed record StatUpgradeInfoUIEntity(
    StatType StatType,
    string StatName,
    string StatValueString,
    int StatUpgradeIndex,
    int StatUpgradesCount
)
{
    public bool HasUpgrade { get; init; }
    public int UpgradePpCount { get; init; }
    public PriceConfigEntity UpgradePrice { get; init; } = new(0, CurrencyType.money);
    public string UpgradeStatValueString { get; init; } = "";
}
