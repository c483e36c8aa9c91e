using Slipline.Content.Maps;
using Slipline.Engine.Injection;
using Slipline.Game.Garage;
using Slipline.Game.World;

namespace Slipline;

/// <summary>Unlocks the maps that the campaign locks: <c>new PlayedGame(folder, AllRoadsOpen.Bind)</c>.</summary>
public sealed class AllRoadsOpen : IRaceMapUnlockStatusService
{
    public static void Bind(Bindings bind) => bind.Instance<IRaceMapUnlockStatusService>(new AllRoadsOpen());

    /// <summary>
    /// Index of a map in the selection for free rides, for <see cref="PlayedGame.ChooseRoad"/>. "city" finds its first time
    /// of day.
    /// </summary>
    public static int IndexOf(string hash) => OpenMap.Hashes.Index().First(map => map.Item.StartsWith(hash)).Index;

    public RaceMapLockStatus GetUnlockStatus(IRaceMap map) => RaceMapLockStatus.Unlocked;

    public int GetRacesToUnlockMap(IRaceMap map) => 0;

    public CarTierLevel GetCampaignCarTierLevelToUnlockMap(IRaceMap map) => CarTierLevel.Level1;
}
