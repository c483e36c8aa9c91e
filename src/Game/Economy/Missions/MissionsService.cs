/*
 * Joins a group's configured missions with its saved progress. A subclass loads its config in
 * LoadAsync and calls Continue, which creates the helper behind all queries and changes; used
 * earlier, they fail on null. Changes go to the helper's record first and raise an event
 * afterwards, so listeners read the new state. They are not written until SaveChanges is called.
 * StartOver swaps in other missions with empty progress, and it is the one step here that saves by
 * itself.
 */
namespace Slipline.Game.Economy;

/// <summary>One group of missions with its saved progress. Its proxy loads it before anything else uses it.</summary>
public abstract class MissionsService(
    ISecureSaveLoad progress,
    string saveKey,
    IMissionDescriptionBuilder descriptions,
    IMissionRewardClaimer claimer
) : IMissionsService
{
    private MissionsServiceHelper _missions = null!;

    public event Action<MissionType>? onMissionsProgressionByTypeChanged;
    public event Action<int>? onMissionsProgressionByHashChanged;
    public event Action<int>? onMissionRewardClaimed;

    /// <summary>
    /// Read through the helper each time, because Continue and StartOver replace the helper.
    /// </summary>
    private MissionsSaveEntity Record => _missions.Record;

    public abstract Task LoadAsync();

    public int GetValue(MissionType missionType) => Record.GetValue(missionType);

    public IEnumerable<int> GetMissionsHashes() => _missions.GetMissionsHashes();

    public MissionType GetMissionType(int hash) => _missions.GetMissionType(hash);

    public string GetMissionDescription(int hash) => _missions.GetMissionDescription(hash);

    public MissionRewardConfigEntity[] GetMissionRewards(int hash) => _missions.GetMissionRewards(hash);

    public float GetMissionProgress01(int hash) => _missions.GetMissionProgress01(hash);

    public int GetMissionProgressionValue(int hash) => _missions.GetMissionProgressionValue(hash);

    public int GetMissionTargetProgressionValue(int hash) => _missions.GetMissionTargetProgressionValue(hash);

    public MissionStatus GetMissionStatus(int hash) => _missions.GetMissionStatus(hash);

    public bool CanMissionBeSkippedByWatchAds(int hash) => _missions.CanMissionBeSkippedByWatchAds(hash);

    public int GetMissionTargetWatchAdsCountToSkip(int hash) => _missions.GetMissionTargetWatchAdsCountToSkip(hash);

    public int GetMissionWatchedAdsCount(int hash) => Record.GetWatchedAdsCount(hash);

    /// <summary>
    /// Counts the type even if no mission of the group uses it. The event names the type, so
    /// listeners have to work out which missions it affects.
    /// </summary>
    public void IncrementValue_WithoutSave(MissionType missionType, int value)
    {
        Record.IncrementValue(missionType, value);
        onMissionsProgressionByTypeChanged?.Invoke(missionType);
    }

    /// <summary>
    /// Stores a lower value as well. MissionsAggregator checks for a greater one before it calls
    /// this.
    /// </summary>
    public void ReplaceValue_WithoutSave(MissionType missionType, int value)
    {
        Record.ReplaceValue(missionType, value);
        onMissionsProgressionByTypeChanged?.Invoke(missionType);
    }

    /// <summary>
    /// The event is raised even if the value was already in the list.
    /// </summary>
    public void AddUniqueValue_WithoutSave(MissionType missionType, int value)
    {
        Record.AddUniqueValue(missionType, value);
        onMissionsProgressionByTypeChanged?.Invoke(missionType);
    }

    public void IncrementMissionWatchedAdsCountToSkip_WithoutSave(int hash)
    {
        Record.IncrementWatchAdsCountToSkip(hash);
        onMissionsProgressionByHashChanged?.Invoke(hash);
    }

    public void ClaimReward_WithoutSave(int hash)
    {
        // Listeners hear only of claims that the helper accepted. The claim still has to be saved
        // by the caller.
        if (_missions.TryClaimReward(hash))
            onMissionRewardClaimed?.Invoke(hash);
    }

    /// <summary>
    /// Writes the whole record under the group's key, so one call covers all changes since the last
    /// save.
    /// </summary>
    public void SaveChanges() => progress.Write(saveKey, Record);

    protected void Continue(MissionsConfig missions) =>
        _missions = new(descriptions, claimer, missions, progress.Read<MissionsSaveEntity>(saveKey));

    protected void StartOver(MissionsConfig missions)
    {
        // Emptied and saved before the new missions are attached, so that a restart does not pair
        // old counts and claims with them.
        Record.Clear();
        SaveChanges();
        // Passes on the same, now empty record instead of reading it back from the save.
        _missions = new(descriptions, claimer, missions, Record);
    }
}

public sealed class AchievementsService(
    ISecureSaveLoad progress,
    IAssetProvider assets,
    IMissionDescriptionBuilder descriptions,
    IMissionRewardClaimer claimer
) : MissionsService(progress, AchievementsSaveKey, descriptions, claimer), IAchievementsService
{
    /// <summary>
    /// Has the same text as the save key but names an asset. The save key names stored progress,
    /// which would no longer be found under another text.
    /// </summary>
    public const string AchievementsConfigKey = "achievements";
    public const string AchievementsSaveKey = "achievements";

    /// <summary>
    /// Only continues and never starts over, so progress carries on from one launch to the next.
    /// </summary>
    public override async Task LoadAsync() => Continue((await assets.LoadRequiredAssetAsync<MissionsConfig>(AchievementsConfigKey)).Asset);
}
