namespace Slipline.Game.World;

/// <summary>How a map's scene is obtained.</summary>
public enum SceneLoadType
{
    /// <summary>Loaded beside the other scenes by its asset key.</summary>
    Keyed = 0,

    /// <summary>Loaded beside the other scenes by its place in the build.</summary>
    BuildSettings = 1,

    /// <summary>The garage scene, which the menu has loaded already.</summary>
    MenuScene = 2,

    /// <summary>The map has no scene.</summary>
    Dummy = 3,
}

/// <summary>The handling presets that the player's car uses on a map.</summary>
public enum PlayerRaceMapDriftType
{
    Highway = 0,
    FreeRoam = 1,
}

public enum RaceMapLockStatus
{
    Unlocked = 0,
    LockedByCampaign = 1,
}

public enum SeasonAvailabilityStatus
{
    Unlocked = 0,
    ComingSoon = 1,
}
