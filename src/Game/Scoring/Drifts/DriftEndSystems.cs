/*
 * Decides when a drift is over and when scoring may start again. The clock and the hit check only
 * set GrantRewardRequest; GrantDriftCurrentPointsSystem does the banking, so it has to run after
 * them. A hard hit also swaps Active for CooldownAfterHit, which keeps
 * IncreaseDriftTrackerPointsSystem from adding points until the cooldown has run out. Both hit
 * systems must use the same damage limit, or a drift could be banked without a cooldown.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;

namespace Slipline.Game.Scoring;

// A drift ends some time after the last slide, or at once by a hard hit, after which no drift counts for some seconds.

public sealed class CheckDriftExpirationToGrantCurrentPointsSystem(MetaContext meta, IStaticDataProvider staticData, ITimeService time)
    : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftTracker, MetaMatcher.TimeLeft));

    public void Execute()
    {
        foreach (var tracker in _trackers)
        {
            var left = tracker.TimeLeft - time.DeltaTime;
            if (left > 0)
            {
                // TimeLeft is refilled while points come in, so it runs down only between slides.
                // With 0.5 seconds left of 2 and a step of 0.02, this stores 0.48 and 0.24. A
                // duration of 0 leaves nothing above zero, so it is not used as a divisor here.
                tracker
                    .ReplaceTimeLeft(left)
                    .ReplaceTimeLeftProgress01(Math.Clamp(left / staticData.GetPlayerConfig().DriftTrackerConfig.DriftComboDuration, 0, 1));
                continue;
            }
            // Without TimeLeft the tracker leaves this group, so one expiry makes one request.
            tracker.RemoveTimeLeft();
            if (tracker.hasTimeLeftProgress01)
                tracker.RemoveTimeLeftProgress01();
            tracker.isGrantRewardRequest = true;
        }
    }
}

public sealed class CheckPlayerHitWhileDriftToGrantCurrentPointsSystem(MetaContext meta, GameContext game, IStaticDataProvider staticData)
    : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.DriftTracker);
    private readonly Group<GameEntity> _hitPlayers = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.HpDamageCallback));

    public void Execute()
    {
        foreach (var player in _hitPlayers)
        {
            // Damage equal to the limit already ends the drift.
            if (player.HpDamageCallback < staticData.GetPlayerConfig().DriftTrackerConfig.MinHpDamageToGrantReward)
                continue;
            foreach (var tracker in _trackers)
                tracker.isGrantRewardRequest = true;
        }
    }
}

public sealed class DeactivateDriftTrackerForTimeAfterPlayerHitSystem(MetaContext meta, GameContext game, IStaticDataProvider staticData)
    : IExecuteSystem
{
    /// <summary>
    /// Only active trackers match, so a further hit during the cooldown does not lengthen it.
    /// </summary>
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftTracker, MetaMatcher.Active));
    private readonly Group<GameEntity> _hitPlayers = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.HpDamageCallback));

    public void Execute()
    {
        foreach (var player in _hitPlayers)
        {
            var config = staticData.GetPlayerConfig().DriftTrackerConfig;
            if (player.HpDamageCallback < config.MinHpDamageToGrantReward)
                continue;
            foreach (var tracker in _trackers)
                tracker.ReplaceCooldownAfterHit(config.CooldownAfterHpHit).isActive = false;
        }
    }
}

public sealed class ExpireDriftTrackerCooldownAfterPlayerHitSystem(MetaContext meta, ITimeService time) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.DriftTracker, MetaMatcher.CooldownAfterHit).NoneOf(MetaMatcher.Active)
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
        {
            // DriftTrackerFeature_FixedUpdate adds this right after the deactivation, so the step
            // of the hit already counts: 2 seconds become 1.98 at a step of 0.02. A cooldown of 0
            // ends in that same step.
            tracker.ReplaceCooldownAfterHit(tracker.CooldownAfterHit - time.DeltaTime);
            if (tracker.CooldownAfterHit <= 0)
                tracker.RemoveCooldownAfterHit().isActive = true;
        }
    }
}
