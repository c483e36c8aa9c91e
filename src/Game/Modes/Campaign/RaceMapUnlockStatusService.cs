/*
 * Answers how campaign progress unlocks maps, from each map's own settings, the current race
 * number and the chapter configurations.
 */
using Slipline.Game.Garage;
using Slipline.Game.World;

namespace Slipline.Game.Modes.Campaign;

public sealed class RaceMapUnlockStatusService(
    IEliminationRaceProgressionService progressionService,
    IEliminationRaceConfigProvider configProvider
) : IRaceMapUnlockStatusService
{
    /// <summary>
    /// A map locked by chapter index 1 opens when the current chapter index reaches 2; otherwise
    /// its configured status applies.
    /// </summary>
    public RaceMapLockStatus GetUnlockStatus(IRaceMap map) =>
        map.UIConfig.IsLockedByCampaign && progressionService.GetCurrentRaceNumber().ChapterIndex > map.UIConfig.LockedByCampaignIndex
            ? RaceMapLockStatus.Unlocked
            : map.UIConfig.LockStatus;

    public int GetRacesToUnlockMap(IRaceMap map)
    {
        if (!map.UIConfig.IsLockedByCampaign)
            return 0;
        var count = 0;
        // The locking chapter itself is included. The result is the total of races, whatever has
        // been won so far.
        for (var i = 0; i <= map.UIConfig.LockedByCampaignIndex; i++)
            count += configProvider.GetRacesCount(i);
        return count;
    }

    /// <summary>
    /// Level1 also stands in when the locking chapter is not found.
    /// </summary>
    public CarTierLevel GetCampaignCarTierLevelToUnlockMap(IRaceMap map) =>
        map.UIConfig.IsLockedByCampaign && configProvider.FindChapterConfig(map.UIConfig.LockedByCampaignIndex) is { } chapter
            ? chapter.RequiredPlayerCarLevel
            : CarTierLevel.Level1;
}
