/*
 * Supplies what the shared weekly-event code needs to run the traffic weaving event: its texts,
 * mode hash, configuration, leaderboard dates and rewards. The base classes do the work and take
 * what differs as overrides or constructor arguments. The leaderboard and reward providers read
 * the current week through the data provider, so its asset must be loaded before they are asked.
 */
using Slipline.Game.Config;
using Slipline.Game.Modes;

namespace Slipline.Game.Events.TrafficWeave;

/// <summary>The weekly event of close passes in traffic: a timed run with three lives.</summary>
public sealed class TrafficWeaveEvent(WeeklyEventServices services) : WeeklyEvent(services)
{
    /// <summary>
    /// TrafficWeaveAnalytics takes the same constant, so the reports of runs and of claimed rewards
    /// agree on the event's name.
    /// </summary>
    public const string NameCode = "traffic_weave";

    public override string EventNameCode => NameCode;
    public override string EventName => Localize("event.name.valid", "Validation Event");
    public override string EventDescription =>
        Localize("event.descr.valid", "Drive through traffic and collect points.\nGet your reward at the end of the event.");

    public override GameModeHash GetEventGameModeHash() => GameModeHash.TrafficWeaveEvent;
}

public interface ITrafficWeaveEventDataProvider : IWeeklyEventConfigProvider
{
    TrafficWeaveGameBalanceConfigEntity GetBalanceConfig();
}

public sealed class TrafficWeaveEventDataProvider(
    IAssetProvider assetProvider,
    IRemoteConfigService remoteConfig,
    IGameEventSaveData saveData
) : WeeklyEventConfigProvider<TrafficWeaveConfig>(ConfigAssetPath, assetProvider, saveData), ITrafficWeaveEventDataProvider
{
    public const string ConfigAssetPath = "traffic_weave_config";

    /// <summary>
    /// Read again at each access. An index for which the asset has no variant leads to the first
    /// one.
    /// </summary>
    protected override int AbVariantIndex =>
        remoteConfig.GetInt(RemoteConfigKeys.TrafficWeaveEventConfigIndex, RemoteConfigKeys.TrafficWeaveEventConfigIndexDefaultValue);

    /// <summary>
    /// Throws InvalidOperationException until LoadAsync has completed.
    /// </summary>
    public TrafficWeaveGameBalanceConfigEntity GetBalanceConfig() => Config.BalanceConfig;
}

public sealed class TrafficWeaveLeaderboardDataProvider(
    ITrafficWeaveEventDataProvider config,
    IGameEventSaveData saveData,
    IGameEventInfoProvider info
) : WeeklyLeaderboardDataProvider(GameModeHash.TrafficWeaveEvent, config, saveData, info);

public sealed class TrafficWeaveRewardServiceDataProvider(ITrafficWeaveEventDataProvider config) : WeeklyRewardServiceDataProvider(config);

public sealed class TrafficWeavePlayerLeaderboardPointsSaveKeyService : IPlayerLeaderboardPointsSaveKeyService
{
    public string GetSaveKey() => "tw.pl.scr";
}
