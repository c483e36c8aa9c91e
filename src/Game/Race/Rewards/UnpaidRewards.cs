using Slipline.Engine;
using Slipline.Engine.Entities;
using Slipline.Game.Economy;

namespace Slipline.Game.Race;

/// <summary>
/// Saves the rewards of a decided race or a free ride until the finish screen pays them. If the game is closed before, the next
/// start pays them.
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
/// Saves what an ended race or a running free ride has yet to pay. It runs at clean-up, after the frame's payments, so that a debt and
/// its payment are written to disk together.
/// </summary>
public sealed class SaveUnpaidRewardsSystem(
    GameHost host,
    GameLifecycleContext lifecycle,
    MetaContext meta,
    IPendingRewardService pending,
    IUnpaidRewardService unpaid
) : ICleanupSystem, ITearDownSystem
{
    /// <summary>
    /// Coins between two writes of a running ride's pay, which are all that a crash of the game can cost. The last frame writes the rest.
    /// </summary>
    private const int RideStep = 50;

    /// <summary>Only free rides are won by a wreck: they pay however they end.</summary>
    private readonly Group<GameLifecycleEntity> _rides = lifecycle.GetGroup(GameLifecycleMatcher.GameWinConditionIfPlayerHpIsZero);
    private readonly Group<GameLifecycleEntity> _wins = lifecycle.GetGroup(GameLifecycleMatcher.GameWin);
    private readonly Group<MetaEntity> _rewards = meta.GetGroup(RewardMatchers.Ungranted);

    public void Cleanup()
    {
        var isRiding = _rides.Count > 0 && _wins.Count == 0;
        foreach (var currency in UnpaidRewardService.Currencies)
            unpaid.SetUnpaid(currency, isRiding ? OwedByRide(currency) : pending.GetPendingRewardValue(currency));
    }

    public void TearDown() => unpaid.PayAll();

    private int OwedByRide(CurrencyType currency)
    {
        var owed = 0;
        foreach (var reward in _rewards)
            if (reward.RewardCurrency == currency && reward.GrantRewardConditions.Contains(GrantRewardCondition.GameWin))
                owed += reward.RewardValue;
        return host.IsOver ? owed : owed - owed % RideStep;
    }
}
