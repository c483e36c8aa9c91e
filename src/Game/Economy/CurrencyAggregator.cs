namespace Slipline.Game.Economy;

/// <summary>The way to every currency of the player.</summary>
public interface ICurrencyAggregator
{
    IReadOnlyList<SoftCurrencyController> GetAllCurrencyControllers();
    SoftCurrencyController FindCurrencyController(CurrencyType currencyType);
}

public sealed class CurrencyAggregator(MoneyController money, GemsController gems, PerformancePointsController performancePoints, XPController xp) : ICurrencyAggregator
{
    private readonly SoftCurrencyController[] _allCurrencyControllers = [money, gems, performancePoints, xp];

    public IReadOnlyList<SoftCurrencyController> GetAllCurrencyControllers() => _allCurrencyControllers;

    public SoftCurrencyController FindCurrencyController(CurrencyType currencyType) => currencyType switch
    {
        CurrencyType.money => money,
        CurrencyType.gems => gems,
        CurrencyType.PerformancePoints => performancePoints,
        CurrencyType.XP => xp,
        _ => throw new KeyNotFoundException($"No controller holds the currency {currencyType}."),
    };
}
