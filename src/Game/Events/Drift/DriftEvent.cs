/*
 * Describes the drift event to the code that weekly events share: its names and texts, its game
 * mode, its config and the sources of its leaderboard and rewards. The leaderboard and reward
 * providers both take the config through IDriftEventDataProvider.
 */
using Slipline.Game.Config;
using Slipline.Game.Modes;

namespace Slipline.Game.Events.Drift;

/// <summary>The weekly event of drifting: a timed run without traffic, through gates that multiply the drift in progress.</summary>
public sealed class DriftEvent(WeeklyEventServices services) : WeeklyEvent(services)
{
    /// <summary>
    /// DriftEventAnalytics passes on the same name, so a change here reaches the analytics too.
    /// </summary>
    public const string NameCode = "drift_event";

    public override string EventNameCode => NameCode;
    public override string EventName => Localize("event.name.drift", "Drift Event");
    public override string EventDescription =>
        Localize("event.desc.drift", "Drift and collect points.\nGet your reward at the end of the event.");

    public override GameModeHash GetEventGameModeHash() => GameModeHash.DriftEvent;
}

public interface IDriftEventDataProvider : IWeeklyEventConfigProvider
{
    /// <summary>
    /// Gives the drift config itself, with the gate template and the layouts, which the shared
    /// interface does not know by type.
    /// </summary>
    DriftEventConfig GetGlobalConfig();
}

public sealed class DriftEventDataProvider(IAssetProvider assetProvider, IRemoteConfigService remoteConfig, IGameEventSaveData saveData)
    : WeeklyEventConfigProvider<DriftEventConfig>(ConfigAssetPath, assetProvider, saveData),
        IDriftEventDataProvider
{
    public const string ConfigAssetPath = "drift_event_config";

    /// <summary>
    /// Read from the remote config at each access, with the default value as the fallback.
    /// </summary>
    protected override int AbVariantIndex =>
        remoteConfig.GetInt(RemoteConfigKeys.DriftEventConfigIndex, RemoteConfigKeys.DriftEventConfigIndexDefaultValue);

    public DriftEventConfig GetGlobalConfig() => Config;
}

public sealed class DriftEventLeaderboardDataProvider(
    IDriftEventDataProvider config,
    IGameEventSaveData saveData,
    IGameEventInfoProvider info
) : WeeklyLeaderboardDataProvider(GameModeHash.DriftEvent, config, saveData, info);

public sealed class DriftEventRewardServiceDataProvider(IDriftEventDataProvider config) : WeeklyRewardServiceDataProvider(config);

public sealed class DriftEventPlayerLeaderboardPointsSaveKeyService : IPlayerLeaderboardPointsSaveKeyService
{
    /// <summary>
    /// Saved points are found under this key, so a changed key would leave them behind.
    /// </summary>
    public string GetSaveKey() => "drift.pl.scr";
}
