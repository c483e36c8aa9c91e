/*
 * Finds the configuration of the current week and derives the leaderboard's dates, states and name
 * seed and the rewards from it. LoadAsync must complete first. The providers ask again on each
 * call, so they follow a change of the week's index.
 */
using Slipline.Game.Modes;

namespace Slipline.Game.Events;

public interface IWeeklyEventDataLoader
{
    Task LoadAsync();
}

/// <summary>Picks an event's configuration by the index of the week. Callers do not cache it, as the week may change.</summary>
public interface IWeeklyEventConfigProvider
{
    EventConfigEntity GetCurrentEventConfig();
    EventConfigEntity GetEventConfig(int eventIndex);
}

public abstract class WeeklyEventConfigProvider<TConfig>(string assetPath, IAssetProvider assetProvider, IGameEventSaveData saveData)
    : IWeeklyEventConfigProvider,
        IWeeklyEventDataLoader
    where TConfig : WeeklyEventConfig
{
    private TConfig? _config;

    protected TConfig Config => _config ?? throw new InvalidOperationException($"\"{assetPath}\" has not been loaded yet.");

    protected abstract int AbVariantIndex { get; }

    /// <summary>The asset is never released.</summary>
    public async Task LoadAsync() => _config = (await assetProvider.LoadRequiredAssetAsync<TConfig>(assetPath)).Asset;

    public EventConfigEntity GetCurrentEventConfig() => GetEventConfig(saveData.GetEventIndex(GameEventsIds.WeeklyEvents));

    /// <summary>
    /// The variant is chosen first, then the week within it. With three weeks, index 4 wraps round
    /// to the entry at index 1.
    /// </summary>
    public EventConfigEntity GetEventConfig(int eventIndex) =>
        Config.GetAbVariant(AbVariantIndex).Events.GetElementWithCircledIndex(eventIndex);
}

public abstract class WeeklyLeaderboardDataProvider(
    GameModeHash mode,
    IWeeklyEventConfigProvider config,
    IGameEventSaveData saveData,
    IGameEventInfoProvider info
) : ILeaderboardDataProvider
{
    public DateTime GetStartDate() => saveData.FindLastStartDate(GameEventsIds.WeeklyEvents);

    /// <summary>
    /// The rivals' scores reach their end state when the freeze begins, not when the week ends. A
    /// week of 604,800 seconds with a 12-hour freeze ends here after 604,800 - 43,200 = 561,600
    /// seconds.
    /// </summary>
    public DateTime GetEndDate() =>
        GetStartDate()
            .AddSeconds(
                info.GetEventDurationSeconds(GameEventsIds.WeeklyEvents) - config.GetCurrentEventConfig().LeaderboardFreezeDurationSeconds
            );

    public FakeLeaderboardState GetStartState() => config.GetCurrentEventConfig().LeaderboardStartState;

    public FakeLeaderboardState GetEndState() => config.GetCurrentEventConfig().LeaderboardEndState;

    /// <summary>
    /// Stays the same for the whole week, as it depends on the start date only. The factor of 10
    /// leaves the last digit to the mode: day 700,000 and mode value 3 give 7,000,003. Values from
    /// 0 to 9 cannot collide with those of another day.
    /// </summary>
    public int GetNamesSeed() => DateOnly.FromDateTime(GetStartDate()).DayNumber * 10 + (int)mode;
}

public abstract class WeeklyRewardServiceDataProvider(IWeeklyEventConfigProvider config) : IRewardServiceDataProvider
{
    public RewardConfigEntity[] GetRewardConfigs() => config.GetCurrentEventConfig().Rewards;
}
