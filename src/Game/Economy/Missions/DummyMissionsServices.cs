/*
 * Stands for a group without missions: it lists no hashes, answers queries with zeros, empty
 * results or false, and ignores changes and saves. Callers can use it like a running group,
 * without asking whether missions are switched on. The abstract class covers the shared interface,
 * and the two sealed classes add what achievements and daily missions need.
 */
namespace Slipline.Game.Economy;

/// <summary>Answers in place of a group of missions that is switched off.</summary>
public abstract class DummyMissionsService : IMissionsService
{
    /// <summary>
    /// The empty accessors keep no reference to a subscriber, which would wait for an event that is
    /// never raised.
    /// </summary>
    public event Action<MissionType>? onMissionsProgressionByTypeChanged
    {
        add { }
        remove { }
    }
    public event Action<int>? onMissionsProgressionByHashChanged
    {
        add { }
        remove { }
    }
    public event Action<int>? onMissionRewardClaimed
    {
        add { }
        remove { }
    }

    public void IncrementValue_WithoutSave(MissionType missionType, int value) { }

    public void ReplaceValue_WithoutSave(MissionType missionType, int value) { }

    public void AddUniqueValue_WithoutSave(MissionType missionType, int value) { }

    public void IncrementMissionWatchedAdsCountToSkip_WithoutSave(int hash) { }

    public void ClaimReward_WithoutSave(int hash) { }

    public void SaveChanges() { }

    /// <summary>
    /// Stays 0 whatever is reported. A check for a greater value therefore passes for any positive
    /// number, and the replacement that follows does nothing.
    /// </summary>
    public int GetValue(MissionType missionType) => 0;

    public IEnumerable<int> GetMissionsHashes() => [];

    public MissionType GetMissionType(int hash) => MissionType.Undefined;

    public string GetMissionDescription(int hash) => "";

    public MissionRewardConfigEntity[] GetMissionRewards(int hash) => [];

    public float GetMissionProgress01(int hash) => 0;

    public int GetMissionProgressionValue(int hash) => 0;

    public int GetMissionTargetProgressionValue(int hash) => 0;

    /// <summary>
    /// Neither claimable nor claimed, so no hash appears to have a reward waiting.
    /// </summary>
    public MissionStatus GetMissionStatus(int hash) => MissionStatus.InProgress;

    public bool CanMissionBeSkippedByWatchAds(int hash) => false;

    public int GetMissionTargetWatchAdsCountToSkip(int hash) => 0;

    public int GetMissionWatchedAdsCount(int hash) => 0;
}

public sealed class DummyAchievementsService : DummyMissionsService, IAchievementsService;

public sealed class DummyDailyMissionsService : DummyMissionsService, IDailyMissionsService
{
    public event Action? onDailyMissionsRefreshed
    {
        add { }
        remove { }
    }

    /// <summary>
    /// Not a real day, since the running service starts at 1.
    /// </summary>
    public int GetDailyMissionsDay() => 0;

    public string CalculateRefreshMissionsTimerStr() => "";
}
