/*
 * Keeps the three changing multipliers of an active weaving run up to date between passes. The
 * combo and the close-call multiplier fall steadily towards 1, and scoring a pass raises them
 * again. The speed multiplier has no memory: it is computed anew from the player's current speed.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Events.TrafficWeave;

public sealed class UpdateComboMultiplier(GameLifecycleContext lifecycle, ITrafficWeaveEventDataProvider config, ITimeService time)
    : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.ActiveWeavingRuns();

    public void Execute()
    {
        // The floor of 1 keeps a decayed combo neutral in the product of the points. At a rate of
        // 2, a combo of 6 is back at 1 after 2.5 seconds.
        foreach (var run in _runs)
            run.ReplaceComboMultiplier(
                MathF.Max(run.ComboMultiplier - config.GetBalanceConfig().ComboMultiplierDecreaseRate * time.DeltaTime, 1)
            );
    }
}

public sealed class UpdateRecentCloseCallMultiplier(
    GameLifecycleContext lifecycle,
    ITrafficWeaveEventDataProvider config,
    ITimeService time
) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.ActiveWeavingRuns();

    public void Execute()
    {
        foreach (var run in _runs)
        {
            var decay = config.GetBalanceConfig().CloseCallDecreaseRate * time.DeltaTime;
            run.ReplaceRecentCloseCallMultiplier(MathF.Max(run.RecentCloseCallMultiplier - decay, 1));
        }
    }
}

public sealed class UpdateSpeedMultiplier(GameLifecycleContext lifecycle, GameContext game, ITrafficWeaveEventDataProvider config)
    : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.ActiveWeavingRuns();
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.SpeedKmh));

    public void Execute()
    {
        foreach (var run in _runs)
        foreach (var player in _players)
        {
            var balance = config.GetBalanceConfig();
            // By default 60 km/h gives 1, 200 km/h gives 3 and 340 km/h gives 5; speeds outside
            // are clamped. Without a player the last value stays.
            run.ReplaceSpeedMultiplier(
                player.SpeedKmh.RemapClamped(
                    balance.SpeedMultiplier_MinSpeedKmh,
                    balance.SpeedMultiplier_MaxSpeedKmh,
                    balance.MinSpeedMultiplier,
                    balance.MaxSpeedMultiplier
                )
            );
        }
    }
}
