using Slipline.Game.Garage;

namespace Slipline.Game.World;

/// <summary>Whether a map is locked by the campaign, and how many races open it.</summary>
public interface IRaceMapUnlockStatusService
{
    RaceMapLockStatus GetUnlockStatus(IRaceMap map);

    /// <summary>The number of campaign races up to the end of the chapter that opens the map.</summary>
    int GetRacesToUnlockMap(IRaceMap map);

    CarTierLevel GetCampaignCarTierLevelToUnlockMap(IRaceMap map);
}
