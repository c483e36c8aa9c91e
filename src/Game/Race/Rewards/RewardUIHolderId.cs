namespace Slipline.Game.Race;

/// <summary>The place on the finish screen that shows a reward.</summary>
public enum RewardUIHolderId
{
    TravelDistance = 1,
    NearMiss = 2,
    PvpBattle = 3,
    Race = 4,
    MilestoneBar = 5,
    WinStreak = 6,
    Drift = 7,
    Tournament = 8,
    Online = 11,
    FreeRide = 12,
    DriftCampaign = 13,
}
