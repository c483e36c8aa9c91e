using Slipline.Game.Garage;

namespace Slipline.Game.World;

/// <summary>Whether a map still waits for a chapter of the campaign, and for how much of it.</summary>
public interface IRaceMapUnlockStatusService
{
    RaceMapLockStatus GetUnlockStatus(IRaceMap map);

    /// <summary>All races of the campaign up to the end of the chapter that opens the map.</summary>
    int GetRacesToUnlockMap(IRaceMap map);

    CarTierLevel GetCampaignCarTierLevelToUnlockMap(IRaceMap map);
}
