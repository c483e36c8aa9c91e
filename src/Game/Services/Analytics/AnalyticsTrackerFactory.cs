/*
 * Creates the analytics entities that hold the state of periodic reports and hit counts. The
 * factories only set starting values and flags; the counting and reporting are done by systems
 * that find these entities by their components.
 */
namespace Slipline.Game.Services;

public sealed class AnalyticsTrackerFactory : IAnalyticsTrackerFactory
{
    private const float IntervalSeconds = 5;
    private const float IntervalMeters = 200;

    /// <summary>
    /// Time and distance get separate entities, each with its own interval and index, so the two
    /// series advance independently. Both carry the same label as their mode.
    /// </summary>
    public void CreateTrackers(string label)
    {
        CreateEntity
            .EmptyAnalytics()
            .AddAnalyticsReportIntervalSeconds(IntervalSeconds)
            .AddAnalyticsTimeReportIndex(0)
            .AddAnalyticsMode(label)
            .isReportAnalyticsByTime = true;
        CreateEntity
            .EmptyAnalytics()
            .AddAnalyticsReportIntervalMeters(IntervalMeters)
            .AddAnalyticsDistanceReportIndex(0)
            .AddAnalyticsMode(label)
            .isReportAnalyticsBySplineDistance = true;
    }
}

public interface IPlayerCarAnalyticsFactory
{
    AnalyticsEntity CreateTrackerForPvpBotHitsCount();

    /// <summary>Repeated hits on the same car count once, until another car is hit.</summary>
    AnalyticsEntity CreateTrackerForUniqueBackgroundCarHitsCount();
}

public sealed class PlayerCarAnalyticsFactory : IPlayerCarAnalyticsFactory
{
    /// <summary>
    /// The id stored before any car has been hit.
    /// </summary>
    private const int Nobody = -1;

    /// <summary>
    /// Holds no last entity id, unlike the background car counter, so it has nothing by which to
    /// tell repeated hits on one bot apart.
    /// </summary>
    public AnalyticsEntity CreateTrackerForPvpBotHitsCount()
    {
        var counter = CreateEntity.EmptyAnalytics().AddCollisionsCount(0);
        counter.isHitPvpBotAnalytics = true;
        return counter;
    }

    public AnalyticsEntity CreateTrackerForUniqueBackgroundCarHitsCount()
    {
        var counter = CreateEntity.EmptyAnalytics().AddCollisionsCount(0).AddLastGameEntityId(Nobody);
        counter.isHitBackgroundCarAnalytics = true;
        return counter;
    }
}
