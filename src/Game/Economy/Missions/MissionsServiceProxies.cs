/*
 * Lets callers hold one missions service from the start, whatever the remote configuration later
 * decides. Calls go to Target, which begins as the dummy and becomes the real service once the
 * configuration is ready, the switch is on and the load has finished. Events travel the other way:
 * subscribers attach to the proxy, which relays what the real service raises, so they need not
 * subscribe again after the swap. The two sealed classes bind this to achievements and daily
 * missions, and the daily one adds its own event and queries.
 */
using Slipline.Game.Config;

namespace Slipline.Game.Economy;

/// <summary>
/// Answers as if there were no missions until the remote configuration has switched them on and they have loaded. Loading the
/// game does not wait for that, and reports made before are lost.
/// </summary>
public abstract class MissionsServiceProxy<TService>(IRemoteConfigService remoteConfig, TService service, Func<Task> load, TService dummy)
    : IMissionsService,
        IFirstPassLoader
    where TService : IMissionsService
{
    public event Action<MissionType>? onMissionsProgressionByTypeChanged;
    public event Action<int>? onMissionsProgressionByHashChanged;
    public event Action<int>? onMissionRewardClaimed;

    public abstract int LoadPriority { get; }

    /// <summary>
    /// Read anew on each call, so whoever keeps the proxy reaches the real service after the swap.
    /// Code here must not store its value elsewhere.
    /// </summary>
    protected TService Target { get; private set; } = dummy;

    public Task LoadAsync()
    {
        remoteConfig.SubscribeOnRemoteConfigReady(() =>
        {
            // With the switch off no load is started and the dummy stays in place.
            if (remoteConfig.GetBool(RemoteConfigKeys.MissionsEnabled, RemoteConfigKeys.MissionsEnabledDefaultValue))
                InitializeServiceAsync().Forget();
        });
        return Task.CompletedTask;
    }

    public void IncrementValue_WithoutSave(MissionType missionType, int value) => Target.IncrementValue_WithoutSave(missionType, value);

    public void ReplaceValue_WithoutSave(MissionType missionType, int value) => Target.ReplaceValue_WithoutSave(missionType, value);

    public void AddUniqueValue_WithoutSave(MissionType missionType, int value) => Target.AddUniqueValue_WithoutSave(missionType, value);

    public void IncrementMissionWatchedAdsCountToSkip_WithoutSave(int hash) =>
        Target.IncrementMissionWatchedAdsCountToSkip_WithoutSave(hash);

    public void ClaimReward_WithoutSave(int hash) => Target.ClaimReward_WithoutSave(hash);

    public void SaveChanges() => Target.SaveChanges();

    public int GetValue(MissionType missionType) => Target.GetValue(missionType);

    public IEnumerable<int> GetMissionsHashes() => Target.GetMissionsHashes();

    public MissionType GetMissionType(int hash) => Target.GetMissionType(hash);

    public string GetMissionDescription(int hash) => Target.GetMissionDescription(hash);

    public MissionRewardConfigEntity[] GetMissionRewards(int hash) => Target.GetMissionRewards(hash);

    public float GetMissionProgress01(int hash) => Target.GetMissionProgress01(hash);

    public int GetMissionProgressionValue(int hash) => Target.GetMissionProgressionValue(hash);

    public int GetMissionTargetProgressionValue(int hash) => Target.GetMissionTargetProgressionValue(hash);

    public MissionStatus GetMissionStatus(int hash) => Target.GetMissionStatus(hash);

    public bool CanMissionBeSkippedByWatchAds(int hash) => Target.CanMissionBeSkippedByWatchAds(hash);

    public int GetMissionTargetWatchAdsCountToSkip(int hash) => Target.GetMissionTargetWatchAdsCountToSkip(hash);

    public int GetMissionWatchedAdsCount(int hash) => Target.GetMissionWatchedAdsCount(hash);

    private async Task InitializeServiceAsync()
    {
        // The relays are attached before the load, so events raised while loading get through as
        // well. Each one reads the proxy's handlers when it fires, which includes those added
        // later.
        service.onMissionRewardClaimed += hash => onMissionRewardClaimed?.Invoke(hash);
        service.onMissionsProgressionByHashChanged += hash => onMissionsProgressionByHashChanged?.Invoke(hash);
        service.onMissionsProgressionByTypeChanged += type => onMissionsProgressionByTypeChanged?.Invoke(type);
        await load();
        // Comes after the load so that callers never reach a half-loaded service through Target.
        // If the load throws, this line is not reached and the dummy goes on answering.
        Target = service;
    }
}

/// <summary>
/// The base gets the service as an interface and its LoadAsync as a separate delegate, so the same
/// object is both loaded and later made the target.
/// </summary>
public sealed class AchievementsServiceProxy(IRemoteConfigService remoteConfig, AchievementsService service, DummyAchievementsService dummy)
    : MissionsServiceProxy<IAchievementsService>(remoteConfig, service, service.LoadAsync, dummy),
        IAchievementsService
{
    public override int LoadPriority => 55;
}

public sealed class DailyMissionsServiceProxy : MissionsServiceProxy<IDailyMissionsService>, IDailyMissionsService
{
    /// <summary>
    /// The base relays only the events that it declares itself, so the refresh event is wired here.
    /// This happens on construction and does not depend on the switch.
    /// </summary>
    public DailyMissionsServiceProxy(IRemoteConfigService remoteConfig, DailyMissionsService service, DummyDailyMissionsService dummy)
        : base(remoteConfig, service, service.LoadAsync, dummy) =>
        service.onDailyMissionsRefreshed += () => onDailyMissionsRefreshed?.Invoke();

    public event Action? onDailyMissionsRefreshed;

    public override int LoadPriority => 56;

    public int GetDailyMissionsDay() => Target.GetDailyMissionsDay();

    public string CalculateRefreshMissionsTimerStr() => Target.CalculateRefreshMissionsTimerStr();
}
