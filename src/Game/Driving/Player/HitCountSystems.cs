/*
 * Adds the player's collisions to counter entities, with one rule for background cars and another
 * for opponents. Both counting systems read the contacts matched by PlayerHits and look up the
 * other car by its id. Repeated contacts are filtered by the last car's id for background cars,
 * and by a cooldown for opponents, which a third system runs down.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Driving;

// Counts the player's collisions in a battle. Other modes have no counter entity.

public sealed class CalculatePlayerHitsCountWithBackgroundCarSystem(AnalyticsContext analytics, GameContext game) : IExecuteSystem
{
    private readonly Group<AnalyticsEntity> _counters = analytics.GetGroup(
        AnalyticsMatcher.AllOf(
            AnalyticsMatcher.HitBackgroundCarAnalytics,
            AnalyticsMatcher.CollisionsCount,
            AnalyticsMatcher.LastGameEntityId
        )
    );
    private readonly Group<GameEntity> _hits = game.GetGroup(PlayerHits.Matcher);

    public void Execute()
    {
        foreach (var counter in _counters)
        {
            foreach (var hit in _hits)
            {
                // Skips contacts with anything but a background car, and repeats with the car
                // counted last. Hits on cars A, A, B, A therefore count as 3, because B replaces A
                // as the last one.
                if (game.GetEntityWithId(hit.OtherId) is not { isBackgroundCar: true } || hit.OtherId == counter.LastGameEntityId)
                    continue;
                counter.ReplaceLastGameEntityId(hit.OtherId).ReplaceCollisionsCount(counter.CollisionsCount + 1);
            }
        }
    }
}

public sealed class CalculatePlayerHitsCountWithPvpBotSystem(AnalyticsContext analytics, GameContext game) : IExecuteSystem
{
    /// <summary>
    /// Seconds after a counted hit in which further opponent hits are ignored.
    /// </summary>
    private const float Cooldown = 2;

    private readonly Group<AnalyticsEntity> _counters = analytics.GetGroup(
        AnalyticsMatcher
            .AllOf(AnalyticsMatcher.HitPvpBotAnalytics, AnalyticsMatcher.CollisionsCount)
            .NoneOf(AnalyticsMatcher.CooldownAfterHit)
    );
    private readonly Group<GameEntity> _hits = game.GetGroup(PlayerHits.Matcher);

    /// <summary>
    /// A counter on cooldown is outside the group and so is not visited. The inner loop does not
    /// check again, so contacts with two opponents in the same run both count.
    /// </summary>
    public void Execute()
    {
        foreach (var counter in _counters)
        foreach (var hit in _hits)
            if (game.GetEntityWithId(hit.OtherId) is { isPvpBot: true })
                counter.ReplaceCollisionsCount(counter.CollisionsCount + 1).ReplaceCooldownAfterHit(Cooldown);
    }
}

public sealed class DecreaseCooldownOnPlayerHitsCountWithPvpBotSystem(AnalyticsContext analytics, ITimeService time) : IExecuteSystem
{
    private readonly Group<AnalyticsEntity> _counters = analytics.GetGroup(
        AnalyticsMatcher.AllOf(AnalyticsMatcher.HitPvpBotAnalytics, AnalyticsMatcher.CooldownAfterHit)
    );

    public void Execute()
    {
        foreach (var counter in _counters)
        {
            counter.ReplaceCooldownAfterHit(counter.CooldownAfterHit - time.DeltaTime);
            // Removing the component, not just reaching zero, is what brings the counter back into
            // the counting system's group.
            if (counter.CooldownAfterHit <= 0)
                counter.RemoveCooldownAfterHit();
        }
    }
}

internal static class PlayerHits
{
    /// <summary>
    /// PlayerCollisionCallback is set on contacts by the callback that PlayerCarFactory registers,
    /// which limits the matches to the player's collisions.
    /// </summary>
    public static readonly Matcher<GameEntity> Matcher = GameMatcher.AllOf(
        GameMatcher.PlayerCollisionCallback,
        GameMatcher.CollisionEnterCallback,
        GameMatcher.ReceiverId,
        GameMatcher.OtherId
    );
}
