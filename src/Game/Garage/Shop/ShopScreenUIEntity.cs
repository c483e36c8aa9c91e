using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>Where the shop opens, and the way back. A currency comes before the club.</summary>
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
