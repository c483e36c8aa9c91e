/*
 * Hands the results of a race to the missions when the race ends. FinishReportSystem finds the
 * entities that mark a finish and calls Report, which each concrete system overrides for its own
 * missions. Running totals pass through TakeUnreported, so that a part already reported is not
 * added again; records and the battle win do without it. The reports change values through the
 * _WithoutSave calls, so SaveMissionsOnFinishSystem has to run after them to store the changes
 * together.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Economy;
using Slipline.Game.Race;
using Slipline.Game.Services;

namespace Slipline.Game.Scoring;

/// <summary>Acts once, in the frame in which the end of a race is handled.</summary>
public abstract class FinishReportSystem(GameLifecycleContext gameLifecycle) : IExecuteSystem
{
    /// <summary>
    /// Both components are needed, so a finished race without ProcessGameFinish reports nothing.
    /// </summary>
    private readonly Group<GameLifecycleEntity> _ends = gameLifecycle.GetGroup(
        GameLifecycleMatcher.AllOf(GameLifecycleMatcher.GameFinished, GameLifecycleMatcher.ProcessGameFinish)
    );

    public void Execute()
    {
        foreach (var end in _ends)
            Report(end);
    }

    /// <summary>
    /// Gets the finish entity, so that a mission can depend on GameWinReason.
    /// </summary>
    protected abstract void Report(GameLifecycleEntity end);
}

public sealed class NotifyCloseCallMissionsOnFinishSystem(
    GameLifecycleContext gameLifecycle,
    MetaContext meta,
    IMissionsAggregator missions
) : RaceTotalReportSystem(gameLifecycle)
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.TotalCount, MetaMatcher.MaxCombination)
    );

    protected override void Report(GameLifecycleEntity end)
    {
        foreach (var tracker in _trackers)
        {
            missions.IncrementValue_WithoutSave(MissionType.PerformNearMisses, TakeUnreported(tracker.TotalCount));
            // The longest row is a record, not a sum: a stored 7 stays when this race reached 5.
            // It therefore goes in whole, without TakeUnreported.
            missions.ReplaceValueIfGreater_WithoutSave(MissionType.PerformNearMissesInRow, tracker.MaxCombination);
        }
    }
}

public sealed class NotifyPlayerDriveDistanceMissionOnFinishSystem(
    GameLifecycleContext gameLifecycle,
    GameContext game,
    IMissionsAggregator missions
) : RaceTotalReportSystem(gameLifecycle)
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.TravelDistance));

    protected override void Report(GameLifecycleEntity end)
    {
        // The cast cuts the running total to whole metres, not the part that is new, so a fraction
        // dropped in one report can still count in a later one.
        foreach (var player in _players)
            missions.IncrementValue_WithoutSave(MissionType.DriveMeters, TakeUnreported((int)player.TravelDistance));
    }
}

public sealed class NotifyPlayerDriveDistanceFreeRideRecordMissionOnFinishSystem(
    GameLifecycleContext gameLifecycle,
    GameContext game,
    IMissionsAggregator missions
) : FinishReportSystem(gameLifecycle)
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.TravelDistance));

    protected override void Report(GameLifecycleEntity end)
    {
        // An end without a reason, or with any other reason, leaves the record alone. The
        // component is tested first, so the reason is read only where it exists.
        if (!end.hasGameWinReason || end.GameWinReason is not (WinReason.free_ride_crashed or WinReason.free_ride_exit))
            return;
        // Compares the whole distance of the ride, since a record needs the full length and not
        // just the unreported part. 1234.9 metres count as 1234.
        foreach (var player in _players)
            missions.ReplaceValueIfGreater_WithoutSave(MissionType.DriveMetersFreeRideRecord, (int)player.TravelDistance);
    }
}

public sealed class NotifyDrift360MissionsOnFinishSystem(GameLifecycleContext gameLifecycle, MetaContext meta, IMissionsAggregator missions)
    : RaceTotalReportSystem(gameLifecycle)
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.Drift360Tracker, MetaMatcher.TotalCount));

    protected override void Report(GameLifecycleEntity end)
    {
        // Reports how many were done, not what they scored; drift points go to GainDriftPoints as
        // one sum.
        foreach (var tracker in _trackers)
            missions.IncrementValue_WithoutSave(MissionType.PerformDrift360, TakeUnreported(tracker.TotalCount));
    }
}

public sealed class NotifyDriftDonutsMissionsOnFinishSystem(
    GameLifecycleContext gameLifecycle,
    MetaContext meta,
    IMissionsAggregator missions
) : RaceTotalReportSystem(gameLifecycle)
{
    /// <summary>
    /// The flag in the matcher keeps these trackers apart from the Drift360Tracker ones, which use
    /// the same TotalCount component for another mission.
    /// </summary>
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftDonutsTracker, MetaMatcher.TotalCount));

    protected override void Report(GameLifecycleEntity end)
    {
        foreach (var tracker in _trackers)
            missions.IncrementValue_WithoutSave(MissionType.PerformDriftDonuts, TakeUnreported(tracker.TotalCount));
    }
}

public sealed class NotifyDriftTotalPointsOnFinishSystem(GameLifecycleContext gameLifecycle, MetaContext meta, IMissionsAggregator missions)
    : RaceTotalReportSystem(gameLifecycle)
{
    /// <summary>
    /// DriftTrackerFactory marks its tracker as such a holder. That tracker's TotalPoints include
    /// the drift still going on, so points not yet banked are reported too.
    /// </summary>
    private readonly Group<MetaEntity> _holders = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftPointsHolder, MetaMatcher.TotalPoints));

    protected override void Report(GameLifecycleEntity end)
    {
        // Without holders there is no total, and going on would report a 0 as if it were one.
        if (_holders.Count == 0)
            return;

        // Drifts and both kinds of spin are reported as one total, since the part that is reported already is kept as one number.
        var points = 0;
        // Holders with 300, 50 and 20 points give 370. The saturating sum stops at the int limit
        // instead of turning negative.
        foreach (var holder in _holders)
            points = points.AddSaturating(holder.TotalPoints);
        missions.IncrementValue_WithoutSave(MissionType.GainDriftPoints, TakeUnreported(points));
    }
}

public sealed class NotifyHitWithPvpBotMissionsOnFinishSystem(
    GameLifecycleContext gameLifecycle,
    AnalyticsContext analytics,
    IMissionsAggregator missions
) : RaceTotalReportSystem(gameLifecycle)
{
    /// <summary>
    /// The collisions are counted on analytics entities and only read here, so without such an
    /// entity the mission gets no report.
    /// </summary>
    private readonly Group<AnalyticsEntity> _counters = analytics.GetGroup(
        AnalyticsMatcher.AllOf(AnalyticsMatcher.HitPvpBotAnalytics, AnalyticsMatcher.CollisionsCount)
    );

    protected override void Report(GameLifecycleEntity end)
    {
        foreach (var counter in _counters)
            missions.IncrementValue_WithoutSave(MissionType.HitPvpBot_BattleModeOnly, TakeUnreported(counter.CollisionsCount));
    }
}

public sealed class NotifyHitWithBackgroundCarMissionsOnFinishSystem(
    GameLifecycleContext gameLifecycle,
    AnalyticsContext analytics,
    IMissionsAggregator missions
) : RaceTotalReportSystem(gameLifecycle)
{
    /// <summary>
    /// Only the flag differs from the bot counters, so a wrong flag here would credit hits to the
    /// wrong mission.
    /// </summary>
    private readonly Group<AnalyticsEntity> _counters = analytics.GetGroup(
        AnalyticsMatcher.AllOf(AnalyticsMatcher.HitBackgroundCarAnalytics, AnalyticsMatcher.CollisionsCount)
    );

    protected override void Report(GameLifecycleEntity end)
    {
        foreach (var counter in _counters)
            missions.IncrementValue_WithoutSave(MissionType.HitBackgroundCar_BattleModeOnly, TakeUnreported(counter.CollisionsCount));
    }
}

public sealed class NotifyBattleWinMissionSystem(GameLifecycleContext gameLifecycle, IMissionsAggregator missions)
    : FinishReportSystem(gameLifecycle)
{
    protected override void Report(GameLifecycleEntity end)
    {
        // Adds 1 for each report, as a win is a single event with no running total behind it.
        if (end.hasGameWinReason && end.GameWinReason == WinReason.battle_win)
            missions.IncrementValue_WithoutSave(MissionType.BattleWin, 1);
    }
}

public sealed class NotifyPlayDurationMissionSystem(
    GameLifecycleContext gameLifecycle,
    IDrevantAnalytics analytics,
    IMissionsAggregator missions
) : RaceTotalReportSystem(gameLifecycle)
{
    /// <summary>
    /// Whole seconds are taken from the running duration, so 95.8 seconds count as 95.
    /// </summary>
    protected override void Report(GameLifecycleEntity end) =>
        missions.IncrementValue_WithoutSave(MissionType.PlaySeconds, TakeUnreported((int)analytics.RaceDuration));
}

/// <summary>
/// Must run after the other reports, because a mission value changed later would miss this save.
/// </summary>
public sealed class SaveMissionsOnFinishSystem(GameLifecycleContext gameLifecycle, IMissionsAggregator missions)
    : FinishReportSystem(gameLifecycle)
{
    protected override void Report(GameLifecycleEntity end) => missions.SaveChanges();
}
