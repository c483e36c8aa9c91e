/*
 * Reads the player's race statistics from entities that other code keeps up to date. The groups
 * are set up once in the field initialisers and looked at afresh on each call, so nothing is
 * cached here. A statistic whose entity does not exist reads as 0, which makes the methods
 * callable outside a race too.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Services;

/// <summary>The player's statistics in the current race.</summary>
public interface IPlayerCarAnalyticsService
{
    /// <summary>In metres.</summary>
    float GetTravelDistance();
    int GetHitsCountWithPvpBots();
    int GetHitsCountWithBackgroundCars();
    int GetDriftPoints();
    int GetCloseCallsCount();
}

public sealed class PlayerCarAnalyticsService(GameContext game, MetaContext meta, AnalyticsContext analytics) : IPlayerCarAnalyticsService
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.TravelDistance));
    private readonly Group<MetaEntity> _drifts = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftPointsHolder, MetaMatcher.TotalPoints));
    private readonly Group<MetaEntity> _closeCalls = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.TotalCount));
    private readonly Group<AnalyticsEntity> _botHits = analytics.GetGroup(
        AnalyticsMatcher.AllOf(AnalyticsMatcher.HitPvpBotAnalytics, AnalyticsMatcher.CollisionsCount)
    );
    private readonly Group<AnalyticsEntity> _trafficHits = analytics.GetGroup(
        AnalyticsMatcher.AllOf(AnalyticsMatcher.HitBackgroundCarAnalytics, AnalyticsMatcher.CollisionsCount)
    );

    public float GetTravelDistance()
    {
        // Returns within the first pass: one player is expected, and the loop is only a way to
        // take the first entity or none.
        foreach (var player in _players)
            return player.TravelDistance;
        return 0;
    }

    public int GetHitsCountWithPvpBots() => FirstCount(_botHits);

    public int GetHitsCountWithBackgroundCars() => FirstCount(_trafficHits);

    public int GetDriftPoints()
    {
        var points = 0;
        // Unlike the other counts, drift points are summed over all holders. The addition
        // saturates, so a huge total stops at the limit instead of turning negative.
        foreach (var drift in _drifts)
            points = points.AddSaturating(drift.TotalPoints);
        return points;
    }

    public int GetCloseCallsCount()
    {
        foreach (var closeCall in _closeCalls)
            return closeCall.TotalCount;
        return 0;
    }

    /// <summary>
    /// Shared by both kinds of hits. Only the first counter is read, so hits spread over several
    /// entities would not be added up.
    /// </summary>
    private static int FirstCount(Group<AnalyticsEntity> counters)
    {
        foreach (var counter in counters)
            return counter.CollisionsCount;
        return 0;
    }
}
