namespace Slipline.Game.Economy;

/// <summary>
/// One group of missions: the daily ones or the achievements. Progress is counted by mission type, claims and watched ads by mission
/// hash.
/// </summary>
public interface IMissionsService
{
    event Action<MissionType>? onMissionsProgressionByTypeChanged;
    event Action<int>? onMissionsProgressionByHashChanged;
    event Action<int>? onMissionRewardClaimed;

    int GetValue(MissionType missionType);
    void IncrementValue_WithoutSave(MissionType missionType, int value);
    void ReplaceValue_WithoutSave(MissionType missionType, int value);
    void AddUniqueValue_WithoutSave(MissionType missionType, int value);

    /// <summary>Pays the rewards once. The caller has to check that the mission is complete.</summary>
    void ClaimReward_WithoutSave(int hash);
    void SaveChanges();

    IEnumerable<int> GetMissionsHashes();
    MissionType GetMissionType(int hash);
    string GetMissionDescription(int hash);
    MissionRewardConfigEntity[] GetMissionRewards(int hash);
    float GetMissionProgress01(int hash);
    int GetMissionProgressionValue(int hash);
    int GetMissionTargetProgressionValue(int hash);
    MissionStatus GetMissionStatus(int hash);

    bool CanMissionBeSkippedByWatchAds(int hash);
    int GetMissionWatchedAdsCount(int hash);
    int GetMissionTargetWatchAdsCountToSkip(int hash);
    void IncrementMissionWatchedAdsCountToSkip_WithoutSave(int hash);
}

/// <summary>Missions whose progress is never reset.</summary>
public interface IAchievementsService : IMissionsService;

/// <summary>Missions that are replaced by the next set after some hours.</summary>
public interface IDailyMissionsService : IMissionsService
{
    event Action? onDailyMissionsRefreshed;

    /// <summary>Counts from 1.</summary>
    int GetDailyMissionsDay();
    string CalculateRefreshMissionsTimerStr();
}
