using Slipline.Game.Economy;
using Slipline.Game.Modes;
using Slipline.Game.Services;

namespace Slipline.Game.Events;

/// <summary>Pays the places of all weekly events, once for each week.</summary>
public interface IWeeklyEventGrantRewardService
{
    bool HasRewardsToGrant(int eventIndex);

    /// <summary>What the player's places earn now, merged into one row for each currency.</summary>
    RewardConfigEntity[] GetRewards();

    /// <summary>What the player's place in one event earns now.</summary>
    RewardConfigEntity[] GetRewardsOfEvent(GameModeHash mode);

    /// <summary>Changes the balances, but not yet the counters that show them.</summary>
    void GrantRewardWithoutCurrencyCountersNotify(int eventIndex);

    void NotifyCurrencyCountersThatRewardGranted();

    /// <summary>A new week is unpaid, even if it has the index of a paid one: the count starts again after a damaged save.</summary>
    void MarkAsNotGranted(int eventIndex);
}

public sealed class WeeklyEventGrantRewardService(
    IDrevantAnalytics analytics,
    IDateTimeService dateTimeService,
    ISecureSaveLoad saveLoad,
    ICurrencyAggregator currencies,
    IReadOnlyList<IWeeklyEvent> weeklyEvents
) : IWeeklyEventGrantRewardService
{
    public const string LastGrantedEventIndexSaveKey = "ls_grntd_evnt_i";

    private const int NoWeek = -1;
    private const float CounterSeconds = 0.5f;

    public bool HasRewardsToGrant(int eventIndex) => !IsRewardGranted(eventIndex) && GetRewards().Length > 0;

    public RewardConfigEntity[] GetRewards()
    {
        var now = dateTimeService.CalculateDateTime();
        return
        [
            .. weeklyEvents
                .SelectMany(weeklyEvent => weeklyEvent.GetEligibleRewards(now))
                .GroupBy(static reward => reward.CurrencyType)
                .Select(static rows => rows.First() with { CurrencyAmount = rows.Sum(static row => row.CurrencyAmount) }),
        ];
    }

    public RewardConfigEntity[] GetRewardsOfEvent(GameModeHash mode) =>
        weeklyEvents
            .First(weeklyEvent => weeklyEvent.GetEventGameModeHash() == mode)
            .GetEligibleRewards(dateTimeService.CalculateDateTime());

    public void GrantRewardWithoutCurrencyCountersNotify(int eventIndex)
    {
        if (IsRewardGranted(eventIndex))
            return;

        // The index and the money go to one store in one frame, so they are saved together or not at all.
        saveLoad.SetInt(LastGrantedEventIndexSaveKey, eventIndex);
        foreach (var reward in GetRewards())
            currencies.FindCurrencyController(reward.CurrencyType).IncreaseSoftCurrencyWithoutNotify(reward.CurrencyAmount);
        foreach (var weeklyEvent in weeklyEvents)
            analytics.ReportEventRewardClaimed(weeklyEvent.EventNameCode, weeklyEvent.GetCurrentPlace());
    }

    public void NotifyCurrencyCountersThatRewardGranted()
    {
        currencies.FindCurrencyController(CurrencyType.money).AnimateUpdateVisualToActualAsync(CounterSeconds).Forget();
        currencies.FindCurrencyController(CurrencyType.gems).AnimateUpdateVisualToActualAsync(CounterSeconds).Forget();
    }

    public void MarkAsNotGranted(int eventIndex)
    {
        if (IsRewardGranted(eventIndex))
            saveLoad.SetInt(LastGrantedEventIndexSaveKey, NoWeek);
    }

    private bool IsRewardGranted(int eventIndex) => saveLoad.GetInt(LastGrantedEventIndexSaveKey, NoWeek) == eventIndex;
}
