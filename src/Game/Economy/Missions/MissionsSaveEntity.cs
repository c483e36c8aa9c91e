/*
 * Keeps progress in two lists, one keyed by mission type and one by mission hash. Reading a key
 * without an entry gives 0, false or an empty list and adds nothing, while writing creates the
 * entry first. The lists do not enforce unique keys, so additions have to go through FindOrAdd.
 * The short JSON names are part of saved games: under a changed name, older data is no longer
 * found.
 */
using System.Text.Json.Serialization;

namespace Slipline.Game.Economy;

/// <summary>The saved progress of one group of missions: a value for each mission type, and a status for each mission.</summary>
public sealed class MissionsSaveEntity
{
    [JsonPropertyName("t")]
    public List<MissionProgressionValueSaveEntity> MissionsProgressionValue { get; set; } = [];

    [JsonPropertyName("r")]
    public List<MissionRewardStatusSaveEntity> MissionsRewardStatuses { get; set; } = [];

    public int GetValue(MissionType type) => Find(type)?.Value ?? 0;

    /// <summary>
    /// Saturating addition holds the sum at the int limit. A wrapped sum would be negative, which
    /// IsValid rejects.
    /// </summary>
    public void IncrementValue(MissionType type, int value) => ReplaceValue(type, GetValue(type).AddSaturating(value));

    public void ReplaceValue(MissionType type, int value) => FindOrAdd(type).Value = value;

    /// <summary>
    /// Returns a new list, so a caller that changes it does not touch the saved one.
    /// </summary>
    public List<int> GetUniqueValues(MissionType type) => [.. Find(type)?.UniqueValues ?? []];

    public void AddUniqueValue(MissionType type, int value)
    {
        // Adding 3, 5 and 3 again keeps 3 and 5. The counted Value of the entry is not changed.
        var values = FindOrAdd(type).UniqueValues;
        if (!values.Contains(value))
            values.Add(value);
    }

    public bool IsRewardClaimed(int hash) => Find(hash)?.IsRewardClaimed ?? false;

    /// <summary>
    /// Only sets the flag, so a repeated call changes nothing, and paying the reward is up to the
    /// caller.
    /// </summary>
    public void ClaimReward(int hash) => FindOrAdd(hash).IsRewardClaimed = true;

    public int GetWatchedAdsCount(int hash) => Find(hash)?.WatchedAdsCount ?? 0;

    public void IncrementWatchAdsCountToSkip(int hash) => FindOrAdd(hash).WatchedAdsCount++;

    /// <summary>
    /// Drops claims and watched ads along with the values, so a mission whose hash comes round
    /// again can be earned afresh.
    /// </summary>
    public void Clear()
    {
        MissionsProgressionValue.Clear();
        MissionsRewardStatuses.Clear();
    }

    /// <summary>
    /// Returns the first match. If a loaded list held a type twice, reads and writes would both use
    /// the earlier entry.
    /// </summary>
    private MissionProgressionValueSaveEntity? Find(MissionType type) => MissionsProgressionValue.Find(entry => entry.MissionType == type);

    private MissionRewardStatusSaveEntity? Find(int hash) => MissionsRewardStatuses.Find(entry => entry.MissionHash == hash);

    private MissionProgressionValueSaveEntity FindOrAdd(MissionType type)
    {
        if (Find(type) is { } found)
            return found;
        var added = new MissionProgressionValueSaveEntity { MissionType = type };
        MissionsProgressionValue.Add(added);
        return added;
    }

    private MissionRewardStatusSaveEntity FindOrAdd(int hash)
    {
        if (Find(hash) is { } found)
            return found;
        var added = new MissionRewardStatusSaveEntity { MissionHash = hash };
        MissionsRewardStatuses.Add(added);
        return added;
    }
}

public sealed class MissionProgressionValueSaveEntity : ISavedRecord
{
    [JsonPropertyName("t")]
    public MissionType MissionType { get; set; }

    [JsonPropertyName("v")]
    public int Value { get; set; }

    [JsonPropertyName("u")]
    public List<int> UniqueValues { get; set; } = [];

    /// <summary>
    /// Zero has to pass, because an entry created by AddUniqueValue keeps that value.
    /// </summary>
    public bool IsValid() => Value >= 0;
}

public sealed class MissionRewardStatusSaveEntity : ISavedRecord
{
    [JsonPropertyName("h")]
    public int MissionHash { get; set; }

    [JsonPropertyName("r")]
    public bool IsRewardClaimed { get; set; }

    [JsonPropertyName("a")]
    public int WatchedAdsCount { get; set; }

    /// <summary>
    /// Zero has to pass here too, as a mission claimed without ads has that count.
    /// </summary>
    public bool IsValid() => WatchedAdsCount >= 0;
}
