using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>
/// The tab at which the shop opens, and the action after it has closed. A currency takes precedence over the club.
/// </summary>
public sealed record ShopScreenUIEntity(Action? ShopClosedAction)
{
    public bool OpenAtSpecificCurrency { get; init; }
    public CurrencyType SpecificCurrency { get; init; }
    public bool OpenAtVip { get; init; }

    public static ShopScreenUIEntity Create(Action? closed) => new(closed);

    public static ShopScreenUIEntity CreateAtVipTab(Action? closed) => new(closed) { OpenAtVip = true };

    public static ShopScreenUIEntity CreateAtCurrencyTab(Action? closed, CurrencyType currency) =>
        new(closed) { OpenAtSpecificCurrency = true, SpecificCurrency = currency };
}

/// <summary>What one tab of the shop sells.</summary>
public readonly record struct ShopScreenTabConfiguration(bool IsVip = false, bool HasCurrency = false, CurrencyType CurrencyType = default);
