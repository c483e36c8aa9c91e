/*
 * Groups the systems that pass close calls, distance, drifts, hits, battle wins and play duration
 * to the missions.
 */
namespace Slipline.Game.Scoring;

/// <summary>Reports the totals of a race to the missions when it ends.</summary>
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
        // Saving is added last, after the systems that notify the missions, so that it can include
        // the progress they have just reported.
        Add<SaveMissionsOnFinishSystem>();
    }
}
