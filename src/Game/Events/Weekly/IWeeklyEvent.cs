using Slipline.Game.Modes;
using Slipline.Game.Ui;

namespace Slipline.Game.Events;

/// <summary>One of the events that run side by side every week. Each has its own leaderboard and rewards.</summary>
public interface IWeeklyEvent
{
    ILeaderboardService LeaderboardService { get; }
    IPlayerLeaderboardStateService PlayerLeaderboardStateService { get; }
    IRewardService RewardService { get; }

    /// <summary>The event's name in analytics.</summary>
    string EventNameCode { get; }

    string EventName { get; }
    string EventDescription { get; }

    GameModeHash GetEventGameModeHash();

    /// <summary>Called when a week starts, and when a running one is resumed at launch.</summary>
    void OnEventStarted(bool isEventIndexChanged, int eventIndex);

    int GetCurrentPlace();

    /// <summary>The one row that the player's place earns, or none.</summary>
    RewardConfigEntity[] GetEligibleRewards(DateTime dateTime);
}

/// <summary>The services of one weekly event. Each event's sub-container has its own instance.</summary>
public sealed record WeeklyEventServices(
    ILocalizationProvider Localization,
    IDateTimeService Clock,
    ILeaderboardService Leaderboard,
    IPlayerLeaderboardStateService PlayerState,
    IRewardService Rewards
);

public abstract class WeeklyEvent(WeeklyEventServices services) : IWeeklyEvent
{
    public ILeaderboardService LeaderboardService => services.Leaderboard;
    public IPlayerLeaderboardStateService PlayerLeaderboardStateService => services.PlayerState;
    public IRewardService RewardService => services.Rewards;

    public abstract string EventNameCode { get; }
    public abstract string EventName { get; }
    public abstract string EventDescription { get; }

    public abstract GameModeHash GetEventGameModeHash();

    /// <summary>If the first week finds points, the record of the weeks was damaged. They count for this week.</summary>
    public void OnEventStarted(bool isEventIndexChanged, int eventIndex) =>
        LeaderboardService.Reinitialize(
            isEventIndexChanged && eventIndex > 0 ? LeaderboardReinitializeParam.ClearPlayerPoints : LeaderboardReinitializeParam.None
        );

    public int GetCurrentPlace() => LeaderboardService.GetPlayerInfo(services.Clock.CalculateDateTime()).Place;

    public RewardConfigEntity[] GetEligibleRewards(DateTime dateTime) =>
        RewardService.IsPlayerEligibleForReward(dateTime)
            ? [RewardService.GetRewardConfig(RewardService.FindPlayerEligibleRewardIndex(dateTime))]
            : [];

    protected string Localize(string key, string fallback) =>
        services.Localization.GetLocalizationOrDefault(TextLocalizer.GameTable, key, fallback);
}
