/*
 * Turns close passes into points and lets the shown points catch up with the total. A pass is
 * scored from the run's multipliers as they stand, and only then raises them for the next one.
 * Scoring starts an animation on the run, which the second system advances until CurrentPoints
 * reaches the new total.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Scoring;

namespace Slipline.Game.Events.TrafficWeave;

/// <summary>Scores every traffic car that leaves the near zone of the player's car. Each pass also raises the combo for the next.</summary>
public sealed class AddPointsOnBackgroundCarOvertakeSystem(
    GameLifecycleContext lifecycle,
    GameContext game,
    ITrafficWeaveEventDataProvider config,
    ITrafficWeaveGameUIService ui
) : IExecuteSystem
{
    private const float PassFactor = 2;

    /// <summary>Up to this value the combo has decayed, and the next pass starts a new one.</summary>
    private const float NoCombo = 1.01f;

    private readonly Group<GameLifecycleEntity> _runs = lifecycle.ActiveWeavingRuns();
    private readonly Group<GameEntity> _exits = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.TriggerExitCallback, GameMatcher.PlayerTriggerCallback, GameMatcher.ReceiverId, GameMatcher.OtherId)
    );

    public void Execute()
    {
        foreach (var run in _runs)
        foreach (var exit in _exits)
            if (IsClosePass(exit) && !run.BlacklistCooldownEntities.IsBlacklisted(exit.OtherId))
                Score(run, exit.OtherId);
    }

    /// <summary>
    /// If either entity no longer exists, the pass does not count.
    /// </summary>
    private bool IsClosePass(GameEntity exit) =>
        game.GetEntityWithId(exit.OtherId) is { isBackgroundCar: true } car
        && game.GetEntityWithId(exit.ReceiverId)?.CanScoreClosePass(car) == true;

    private void Score(GameLifecycleEntity run, int carId)
    {
        var balance = config.GetBalanceConfig();
        // With speed 3, map 1 and 15 reward points, a first pass is worth 6 and scores 90. The
        // close-call multiplier becomes 2, so an immediate second pass is worth 12 and scores 12 *
        // 6 * 15 = 1080.
        var pass = run.SpeedMultiplier * run.RecentCloseCallMultiplier * PassFactor;
        var points = (int)MathF.Round(pass * run.MapMultiplier * run.ComboMultiplier * balance.RewardPoints);
        ui.AnimateComboMultiplier(pass);
        run.AddPointsWithAnimation(points, balance.PointsAnimationDuration);

        run.ReplaceRecentCloseCallMultiplier(
            MathF.Min(run.RecentCloseCallMultiplier + balance.CloseCallMultiplierAddValue, balance.CloseCallMultiplierMaxValue)
        );
        // A new combo starts at the pass itself, 6 and not 1 + 6; the second pass makes it 18.
        run.ReplaceComboMultiplier(run.ComboMultiplier <= NoCombo ? pass : run.ComboMultiplier + pass);
        // Keeps the same car from scoring again at once if it re-enters and leaves the zone.
        run.BlacklistCooldownEntities.AddToBlacklist(carId, balance.BlacklistCooldown);
    }
}

public sealed class ActualizeCurrentPointsSystem(GameLifecycleContext lifecycle, ITimeService time) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.ActiveWeavingRuns();

    public void Execute()
    {
        foreach (var run in _runs)
        {
            if (!run.hasAnimationPoints)
                continue;

            var animation = run.AnimationPoints;
            if (animation.TryUpdatePoints(time.DeltaTime, out var points))
                run.ReplaceCurrentPoints(points);
            // Stores the advanced animation even when the shown points did not change.
            run.ReplaceAnimationPoints(animation);
        }
    }
}
