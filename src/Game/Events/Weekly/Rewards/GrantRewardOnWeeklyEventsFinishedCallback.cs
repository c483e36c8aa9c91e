using Slipline.Game.App;
using Slipline.Game.Economy;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Ui;

namespace Slipline.Game.Events;

public interface IWeeklyEventsRewardScreenPresenter
{
    CurrencyRewardConfigEntity[] GetRewards();
    CurrencyRewardConfigEntity[] GetRewardsOfEvent(GameModeHash mode);
    void Click_GrantReward();
}

/// <summary>Pays an ended week and shows the reward screen, as soon as the player is in the menu. The next week waits for the claim.</summary>
public sealed class GrantRewardOnWeeklyEventsFinishedCallback(
    IFullScreenUIService ui,
    IPriorityScheduler priorityScheduler,
    IWeeklyEventGrantRewardService grantRewardService,
    IWeeklyEventSelectionScreenPresenter selection,
    IGame game,
    ITravel travel
) : IGameEventFinishedCallback, IWeeklyEventsRewardScreenPresenter
{
    public int GameEventId => GameEventsIds.WeeklyEvents;
    public int LocalPriority => 0;

    public async Task OnEventFinishedAsync(int eventIndex)
    {
        if (!grantRewardService.HasRewardsToGrant(eventIndex))
            return;

        var turn = await priorityScheduler.WaitForExecutionAsync(PriorityConst.WeeklyEventsGiveReward, IsMenuScreenOpened);
        try
        {
            grantRewardService.GrantRewardWithoutCurrencyCountersNotify(eventIndex);
            ui.InstantHide<MenuScreen>();
            ui.InstantHide<WeeklyEventSelectionScreen>();
            ui.InstantHide<WeeklyEventStatisticsScreen>();
            ui.InstantShow<WeeklyEventsRewardScreen>();
            await new WaitForScreenHide<WeeklyEventsRewardScreen>(ui);
            ui.InstantShow<MenuScreen>();
        }
        finally
        {
            turn.Complete();
        }
    }

    public CurrencyRewardConfigEntity[] GetRewards() => ToShow(grantRewardService.GetRewards());

    public CurrencyRewardConfigEntity[] GetRewardsOfEvent(GameModeHash mode) => ToShow(grantRewardService.GetRewardsOfEvent(mode));

    public void Click_GrantReward()
    {
        grantRewardService.NotifyCurrencyCountersThatRewardGranted();
        ui.InstantHide<WeeklyEventsRewardScreen>();
    }

    private static CurrencyRewardConfigEntity[] ToShow(RewardConfigEntity[] rewards) =>
        [.. rewards.Select(static reward => new CurrencyRewardConfigEntity(reward.CurrencyType, reward.CurrencyAmount, []))];

    /// <summary>
    /// A screen also counts as shown under a closing curtain and while it gives way to another. The curtain is asked as well as the
    /// journey, which ends before the curtain has opened.
    /// </summary>
    private bool IsMenuScreenOpened() =>
        game.GetCurrentState() is MenuGSM
        && !travel.IsUnderWay
        && ui.IsHidden<LoadingCurtainBetweenMenuAndGame>()
        && !selection.IsChangingScreens
        && (ui.IsShown<MenuScreen>() || ui.IsShown<WeeklyEventSelectionScreen>() || ui.IsShown<WeeklyEventStatisticsScreen>());
}
