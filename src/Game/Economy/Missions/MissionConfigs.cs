/*
 * Describes missions as configured, with what each one counts, its target, its rewards and whether
 * watched ads can skip it, along with the states a mission can be in.
 */
namespace Slipline.Game.Economy;

public enum MissionStatus
{
    InProgress = 0,
    ReadyToClaim = 1,
    Claimed = 2,
}

public enum MissionScreenTabType
{
    DailyMissions = 0,
    Achievements = 1,
}

public sealed record MissionsConfig(MissionConfigEntity[] Missions);

/// <param name="DailyMissions">One set for each period, in turn. There must be at least one.</param>
public sealed record DailyMissionsConfig(int RefreshEachHours, MissionsConfig[] DailyMissions);

public sealed record MissionConfigEntity
{
    /// <summary>Identifies the mission in saved games.</summary>
    public required int MissionHash { get; init; }
    public required MissionType MissionType { get; init; }
    public int TargetValue { get; init; }
    public int[] TargetUniqueValues { get; init; } = [];
    public bool IsSkipableByWatchAds { get; init; }
    public int AdsCountToSkip { get; init; }
    /// <summary>
    /// A mission configured without rewards gets an empty array, so code that loops over them needs
    /// no special case.
    /// </summary>
    public MissionRewardConfigEntity[] Rewards { get; init; } = [];

    /// <summary>
    /// Undefined is itself a defined member and needs its own check. Enum.IsDefined then rejects
    /// numbers that have no name, such as 7.
    /// </summary>
    public bool HasTargetValue => MissionType != MissionType.Undefined && Enum.IsDefined(MissionType);
    public bool HasTargetUniqueValues => false;
}

public sealed record MissionRewardConfigEntity(CurrencyType Currency, int Count);
