/*
 * Maps a currency type to its controller and to its icons. Controllers come from a fixed switch
 * over the injected instances, icons from a search of the static data on each call. Both lookups
 * throw KeyNotFoundException for a type they do not find, instead of returning null. A new
 * currency therefore needs a place in the array, a case in the switch and an entry in the static
 * data.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Config;

namespace Slipline.Game.Economy;

/// <summary>The icons of the currencies, from the static data.</summary>
public interface ICurrencyIcons
{
    /// <summary>The icon of the player's balance.</summary>
    Sprite FindCounterCurrency(CurrencyType currencyType);

    /// <summary>The icon beside an amount.</summary>
    Sprite FindCurrencyActiveIcon(CurrencyType currencyType);
}

/// <summary>Finds the controller and the icons of each currency.</summary>
public interface ICurrencyAggregator : ICurrencyIcons
{
    IReadOnlyList<SoftCurrencyController> GetAllCurrencyControllers();
    SoftCurrencyController FindCurrencyController(CurrencyType currencyType);
}

public sealed class CurrencyAggregator(
    IStaticDataProvider staticData,
    MoneyController money,
    GemsController gems,
    PerformancePointsController performancePoints,
    XPController xp
) : ICurrencyAggregator
{
    /// <summary>
    /// Has to list the same controllers as the switch in FindCurrencyController, since neither is
    /// derived from the other. Callers that go through all controllers meet them in this order.
    /// </summary>
    private readonly SoftCurrencyController[] _allCurrencyControllers = [money, gems, performancePoints, xp];

    public IReadOnlyList<SoftCurrencyController> GetAllCurrencyControllers() => _allCurrencyControllers;

    public SoftCurrencyController FindCurrencyController(CurrencyType currencyType) =>
        currencyType switch
        {
            CurrencyType.money => money,
            CurrencyType.gems => gems,
            CurrencyType.PerformancePoints => performancePoints,
            CurrencyType.XP => xp,
            _ => throw new KeyNotFoundException($"No controller holds the currency {currencyType}."),
        };

    public Sprite FindCounterCurrency(CurrencyType currencyType) => Find(currencyType).CounterIcon;

    public Sprite FindCurrencyActiveIcon(CurrencyType currencyType) => Find(currencyType).ActiveIcon;

    /// <summary>
    /// The first entry of the type wins, so a duplicate further down has no effect.
    /// </summary>
    private CurrencyConfigEntity Find(CurrencyType currencyType) =>
        staticData.GetCurrencyConfigEntities().Find(entry => entry.CurrencyType == currencyType)
        ?? throw new KeyNotFoundException($"The static data has no icons for {currencyType}.");
}
