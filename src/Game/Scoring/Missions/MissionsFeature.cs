namespace Slipline.Game.Scoring;

/// <summary>Reports the run to the missions at its end.</summary>
public sealed class MissionsFeature : Feature
{
    public MissionsFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<NotifyCloseCallMissionsOnFinishSystem>();
        Add<NotifyPlayerDriveDistanceMissionOnFinishSystem>();
        Add<NotifyPlayerDriveDistanceFreeRideRecordMissionOnFinishSystem>();
        Add<NotifyDrift360MissionsOnFinishSystem>();
        Add<NotifyDriftDonutsMissionsOnFinishSystem>();
        Add<NotifyDriftTotalPointsOnFinishSystem>();
        Add<NotifyHitWithPvpBotMissionsOnFinishSystem>();
        Add<NotifyHitWithBackgroundCarMissionsOnFinishSystem>();
        Add<NotifyBattleWinMissionSystem>();
        Add<NotifyPlayDurationMissionSystem>();
        Add<SaveMissionsOnFinishSystem>();
    }
}
