/*
 * Applies the consequences of contacts and hits to the active weaving run. A contact puts the
 * traffic car on the run's blacklist, which the scoring of passes consults, and a second system
 * lets the cooldowns run down. Damage to the player is read by two independent systems with their
 * own limits, so one hit can cost both a life and points. The last system reports the loss once no
 * life is left.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Race;

namespace Slipline.Game.Events.TrafficWeave;

/// <summary>A car that touches the player's does not score as a close pass, until a while after the contact has ended.</summary>
public sealed class BlacklistBackgroundCarOnHitSystem(
    GameLifecycleContext lifecycle,
    GameContext game,
    ITrafficWeaveEventDataProvider config
) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.ActiveWeavingRuns();
    private readonly Group<GameEntity> _contacts = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCarCollisionCallback, GameMatcher.ReceiverId, GameMatcher.OtherId)
    );

    public void Execute()
    {
        foreach (var contact in _contacts)
        {
            // The receiver is the traffic car and the other party must be the player. Callbacks of
            // a lasting contact are skipped; the remaining ones start the cooldown.
            if (contact.isCollisionStayCallback || game.GetEntityWithId(contact.OtherId) is not { isPlayer: true })
                continue;

            foreach (var run in _runs)
                run.BlacklistCooldownEntities.AddToBlacklist(contact.ReceiverId, config.GetBalanceConfig().BlacklistCooldown);
        }
    }
}

public sealed class UpdateBlacklistCooldownSystem(GameLifecycleContext lifecycle, ITimeService time) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.ActiveWeavingRuns();

    public void Execute()
    {
        foreach (var run in _runs)
            run.BlacklistCooldownEntities.DecreaseCooldown(time.DeltaTime);
    }
}

/// <summary>Takes a life for a hit that takes too much speed off the car, whatever the car weighs.</summary>
public sealed class DecreaseLifesOnPlayerHitSystem(
    GameLifecycleContext lifecycle,
    GameContext game,
    ITrafficWeaveEventDataProvider config,
    ITrafficWeaveGameUIService ui,
    IPlayerDamageUIService damageUI
) : IExecuteSystem
{
    /// <summary>kg: the car for which the balance gives the limit. Damage grows with the impulse, and so with the car's mass.</summary>
    private const float MassOfLimit = 1000;

    private readonly Group<GameLifecycleEntity> _runs = lifecycle.ActiveWeavingRuns();
    private readonly Group<GameEntity> _hitPlayers = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.HpDamageCallback, GameMatcher.Rigidbody)
    );

    public void Execute()
    {
        foreach (var run in _runs)
        foreach (var player in _hitPlayers)
        {
            // Scales the damage to a car of 1000 kg. With the default limit of 20, a car of 1500
            // kg loses a life at a damage of 30, which gives 20, but not at 27, which gives 18.
            var damage = player.HpDamageCallback * MassOfLimit / player.Rigidbody.Mass;
            if (damage < config.GetBalanceConfig().MinHpDamageToDecreaseLifes)
                continue;

            // Comes before the animation, which shows the new count.
            run.ReplaceLeftLifesCount(run.LeftLifesCount - 1);
            ui.AnimateCrash(run.LeftLifesCount);
            damageUI.AnimateStrongHit();
        }
    }
}

public sealed class DecreasePointsOnPlayerHitSystem(
    GameLifecycleContext lifecycle,
    GameContext game,
    ITrafficWeaveEventDataProvider config,
    ITrafficWeaveGameUIService ui
) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.ActiveWeavingRuns();
    private readonly Group<GameEntity> _hitPlayers = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.HpDamageCallback));

    public void Execute()
    {
        foreach (var run in _runs)
        foreach (var player in _hitPlayers)
        {
            var balance = config.GetBalanceConfig();
            if (player.HpDamageCallback < balance.MinHpDamageToDecreasePointsOnHit)
                continue;

            // The product is a long because a large total times the percentage can exceed an int.
            // Math.Round takes halves to the even number: at 10 percent, 25 points lose 2 and 35
            // lose 4.
            var lost = (int)Math.Round((long)run.TotalPoints * balance.DecreasePointsPercentageOnHit / 100.0);
            run.DecreasePointsWithAnimation(lost, balance.PointsAnimationDuration);
            ui.AnimatePointsLose();
        }
    }
}

public sealed class LoseOnZeroLifesSystem(GameLifecycleContext lifecycle, IWinLoseFactory winLose) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.ActiveWeavingRuns();

    public void Execute()
    {
        // Tests for less than one because the count is not stopped at zero when lives are taken.
        foreach (var run in _runs)
            if (run.LeftLifesCount < 1)
                winLose.TryLose(run.GameLoseReason);
    }
}
