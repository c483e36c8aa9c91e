using Slipline.Engine.Entities;
using Slipline.Game.Economy;

namespace Slipline.Game.Race;

/// <summary>
/// Saves the rewards of a decided race until the finish screen pays them. If the game is closed in between, the
/// next start pays them.
/// </summary>
public interface IUnpaidRewardService
{
    void SetUnpaid(CurrencyType currency, int amount);
    void PayAll();
}

public sealed class UnpaidRewardService(ISecureSaveLoad saveLoad, ICurrencyAggregator currencies) : IUnpaidRewardService, IFirstPassLoader
{
    internal static readonly CurrencyType[] Currencies = [CurrencyType.money, CurrencyType.gems];

    /// <summary>Runs after the currencies have loaded their balances.</summary>
    public int LoadPriority => -399;

    public Task LoadAsync()
    {
        PayAll();
        return Task.CompletedTask;
    }

    public void SetUnpaid(CurrencyType currency, int amount)
    {
        if (saveLoad.GetInt(KeyOf(currency)) != amount)
            saveLoad.SetInt(KeyOf(currency), amount);
    }

    public void PayAll()
    {
        foreach (var currency in Currencies)
        {
            var amount = saveLoad.GetInt(KeyOf(currency));
            if (amount > 0)
                currencies.FindCurrencyController(currency).IncreaseSoftCurrency(amount);
            SetUnpaid(currency, 0);
        }
    }

    private static string KeyOf(CurrencyType currency) => currency == CurrencyType.gems ? "unpaid.gems" : "unpaid.money";
}

/// <summary>
/// Saves what an ended race has yet to pay. It runs at clean-up, after the frame's payments, so that a debt and its payment are
/// written to disk together.
/// </summary>
public sealed class SaveUnpaidRewardsSystem(IPendingRewardService pending, IUnpaidRewardService unpaid) : ICleanupSystem, ITearDownSystem
{
    public void Cleanup()
    {
        foreach (var currency in UnpaidRewardService.Currencies)
            unpaid.SetUnpaid(currency, pending.GetPendingRewardValue(currency));
    }

    public void TearDown() => unpaid.PayAll();
}
