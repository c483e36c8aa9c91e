/*
 * Joins two sources by mission hash: the configuration, which says what a mission asks for and
 * pays, and the saved record, which says how far the player has come. Lookups go through Find, and
 * a null from it becomes an empty or zero answer. Nothing is cached, so status and progress are
 * worked out afresh from the record on each call. TryClaimReward marks the claim in the record and
 * pays out.
 */
namespace Slipline.Game.Economy;

/// <summary>Evaluates the configured missions against the saved progress. An unknown mission is empty and never complete.</summary>
public sealed class MissionsServiceHelper(
    IMissionDescriptionBuilder descriptions,
    IMissionRewardClaimer claimer,
    MissionsConfig config,
    MissionsSaveEntity record
)
{
    public MissionsSaveEntity Record => record;

    public bool HasMissionConfig(int hash) => Find(hash) != null;

    public IEnumerable<int> GetMissionsHashes() => config.Missions.Select(static mission => mission.MissionHash);

    public MissionType GetMissionType(int hash) => Find(hash)?.MissionType ?? MissionType.Undefined;

    public MissionRewardConfigEntity[] GetMissionRewards(int hash) => Find(hash)?.Rewards ?? [];

    public bool CanMissionBeSkippedByWatchAds(int hash) => Find(hash) is { IsSkipableByWatchAds: true };

    public int GetMissionTargetWatchAdsCountToSkip(int hash) => Find(hash)?.AdsCountToSkip ?? 0;

    public string GetMissionDescription(int hash) =>
        Find(hash) is { HasTargetValue: true } mission
            ? descriptions.BuildMissionDescription(mission.MissionType, mission.TargetValue)
            : descriptions.BuildEmptyDescription();

    public int GetMissionTargetProgressionValue(int hash) => Find(hash) is { HasTargetValue: true } mission ? mission.TargetValue : 0;

    /// <summary>
    /// Progress is saved per mission type, so missions of one type share a value. It is capped at
    /// the target: 12 saved against a target of 10 gives 10.
    /// </summary>
    public int GetMissionProgressionValue(int hash) =>
        Find(hash) is { HasTargetValue: true } mission ? Math.Min(record.GetValue(mission.MissionType), mission.TargetValue) : 0;

    /// <summary>
    /// The cast keeps the division from truncating, so 3 of 4 gives 0.75. A target of 0 gives 0 and
    /// is never divided by.
    /// </summary>
    public float GetMissionProgress01(int hash) =>
        GetMissionTargetProgressionValue(hash) is not 0 and var target
            ? Math.Clamp(GetMissionProgressionValue(hash) / (float)target, 0, 1)
            : 0;

    public MissionStatus GetMissionStatus(int hash)
    {
        if (Find(hash) is not { } mission)
            return MissionStatus.InProgress;
        if (record.IsRewardClaimed(hash))
            return MissionStatus.Claimed;
        // Without a target value both sides are 0, which counts as reached.
        var isReached = GetMissionProgressionValue(hash) >= GetMissionTargetProgressionValue(hash);
        var isSkipped = mission.IsSkipableByWatchAds && record.GetWatchedAdsCount(hash) >= mission.AdsCountToSkip;
        return isReached || isSkipped ? MissionStatus.ReadyToClaim : MissionStatus.InProgress;
    }

    public bool TryClaimReward(int hash)
    {
        // Progress is not looked at here, so ask GetMissionStatus before calling.
        if (Find(hash) is not { } mission || record.IsRewardClaimed(hash))
            return false;
        // Recorded before the payout, so a repeated call during it is refused.
        record.ClaimReward(hash);
        claimer.ClaimRewards(mission.Rewards);
        return true;
    }

    private MissionConfigEntity? Find(int hash) => Array.Find(config.Missions, mission => mission.MissionHash == hash);
}
