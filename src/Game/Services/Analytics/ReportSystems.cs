/*
 * Sends progress reports during a race, one system by elapsed time and the other by the farthest
 * distance along the spline. Each runs once per frame over schedule entities, which hold the
 * interval, the mode and the number of reports made so far. The systems keep no progress of their
 * own: a schedule's components are replaced after a report, and the next frame continues from
 * them. Without a schedule, nothing is sent.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Services;

// Reports carry the time or distance mark that was passed. At most one is sent per frame; the next frames catch up.

public sealed class ReportAnalyticsByTimeSystem(
    AnalyticsContext analytics,
    GameLifecycleContext gameLifecycle,
    GameContext game,
    IDrevantAnalytics reports
) : IExecuteSystem
{
    private readonly Group<AnalyticsEntity> _schedules = analytics.GetGroup(
        AnalyticsMatcher.AllOf(
            AnalyticsMatcher.ReportAnalyticsByTime,
            AnalyticsMatcher.AnalyticsReportIntervalSeconds,
            AnalyticsMatcher.AnalyticsTimeReportIndex,
            AnalyticsMatcher.AnalyticsMode
        )
    );
    private readonly Group<GameLifecycleEntity> _races = gameLifecycle.GetGroup(
        GameLifecycleMatcher.AllOf(GameLifecycleMatcher.GameMode, GameLifecycleMatcher.Duration)
    );
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.TravelDistance, GameMatcher.SpeedKmh)
    );

    public void Execute()
    {
        foreach (var schedule in _schedules)
        {
            foreach (var race in _races)
            {
                // The index counts the marks already passed. With an interval of 10 and index 0
                // the mark is 10. If a frame comes at 35 seconds, it reports 10, the next two
                // frames report 20 and 30, and then 40 is awaited.
                var number = schedule.AnalyticsTimeReportIndex + 1;
                var mark = schedule.AnalyticsReportIntervalSeconds * number;
                if (race.Duration < mark)
                    continue;
                foreach (var player in _players)
                    reports.ReportTimePassed(player.TravelDistance, mark, player.SpeedKmh, schedule.AnalyticsMode);
                // Moves on even if no player matched above, so that mark is not reported later.
                schedule.ReplaceAnalyticsTimeReportIndex(number);
            }
        }
    }
}

public sealed class ReportAnalyticsBySplineDistanceSystem(
    AnalyticsContext analytics,
    GameLifecycleContext gameLifecycle,
    GameContext game,
    IDrevantAnalytics reports
) : IExecuteSystem
{
    private readonly Group<AnalyticsEntity> _schedules = analytics.GetGroup(
        AnalyticsMatcher.AllOf(
            AnalyticsMatcher.ReportAnalyticsBySplineDistance,
            AnalyticsMatcher.AnalyticsReportIntervalMeters,
            AnalyticsMatcher.AnalyticsDistanceReportIndex,
            AnalyticsMatcher.AnalyticsMode
        )
    );
    private readonly Group<GameLifecycleEntity> _races = gameLifecycle.GetGroup(
        GameLifecycleMatcher.AllOf(GameLifecycleMatcher.GameMode, GameLifecycleMatcher.Duration)
    );
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.SplineMaxTotalTravelDistance, GameMatcher.SpeedKmh)
    );

    public void Execute()
    {
        foreach (var schedule in _schedules)
        {
            foreach (var player in _players)
            {
                var (farthest, interval) = (player.SplineMaxTotalTravelDistance, schedule.AnalyticsReportIntervalMeters);
                // A new schedule has no threshold yet. Its first frame with a player only sets one
                // and reports nothing.
                if (schedule.hasAnalyticsNextReportSplineDistance)
                {
                    // The farthest distance is compared, so driving back and over the same stretch
                    // again does not trigger another report.
                    if (schedule.AnalyticsNextReportSplineDistance > farthest)
                        continue;
                    var number = schedule.AnalyticsDistanceReportIndex + 1;
                    // The reported distance comes from the count and not from the player's
                    // position: with an interval of 100, the second report says 200.
                    foreach (var race in _races)
                        reports.ReportDistancePassed(interval * number, race.Duration, player.SpeedKmh, schedule.AnalyticsMode);
                    schedule.ReplaceAnalyticsDistanceReportIndex(number);
                }
                // The threshold is counted from where the player is now. With an interval of 100
                // and a start at 5 it is 105; if that is passed at 107, the report says 100 and
                // the next threshold is 207. It has to be replaced after each report, or the next
                // frame would report again.
                schedule.ReplaceAnalyticsNextReportSplineDistance(interval + farthest);
            }
        }
    }
}
