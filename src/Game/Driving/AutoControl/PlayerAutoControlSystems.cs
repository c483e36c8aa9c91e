/*
 * Decides when the player's car steers itself, and works its pedals meanwhile. The systems meet
 * only in the AutoControl flag: one clears it when the countdown finishes, one sets it when the
 * game has finished, and one clears it again on a revive. While it is set,
 * ReadInputWhenAutoControlSystem writes throttle and brakes, and the steering systems supply the
 * steering input.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Driving;

// The player's car drives itself until the start, and again behind the finish screens.

/// <summary>Full throttle, but none for a wreck or after a lost race. The steering input is already set.</summary>
public sealed class ReadInputWhenAutoControlSystem(GameContext game, GameLifecycleContext gameLifecycle) : IExecuteSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.AutoControl));
    private readonly Group<GameLifecycleEntity> _losses = gameLifecycle.GetGroup(GameLifecycleMatcher.GameLose);

    public void Execute()
    {
        // Both brakes are written as zero each time, or a value left from earlier input would keep
        // working against the throttle.
        foreach (var player in _players)
            player
                .ReplaceThrottleInput(player.isHpBelowZero || _losses.HasEntities() ? 0 : 1)
                .ReplaceBrakeInput(0)
                .ReplaceHandbrakeInput(0);
    }
}

public sealed class TurnOffAutoControlOnCountdownFinishSystem(MetaContext meta, GameContext game) : IExecuteSystem
{
    private readonly Group<MetaEntity> _starts = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CountdownCallback, MetaMatcher.CountdownFinished)
    );
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.AutoControl));

    public void Execute()
    {
        if (_starts.HasEntities())
            foreach (var player in _players)
                player.RemoveAutoControl();
    }
}

/// <summary>Keeps the car in the lane in which the race ended.</summary>
public sealed class TurnOnAutoControlOnGameFinishSystem(GameContext game, GameLifecycleContext gameLifecycle) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _ends = gameLifecycle.GetGroup(GameLifecycleMatcher.GameFinished);
    /// <summary>
    /// NoneOf lets a player through only until the flag is set. Without it, the target would be
    /// overwritten with the current offset on each run, and the car would follow its own drift
    /// instead of holding the lane.
    /// </summary>
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.SplineOffsetX, GameMatcher.SplineTargetOffsetX).NoneOf(GameMatcher.AutoControl)
    );

    public void Execute()
    {
        // The limits are not set here; those already on the entity apply.
        if (_ends.HasEntities())
            foreach (var player in _players)
                player.ReplaceSplineTargetOffsetX(player.SplineOffsetX).isAutoControl = true;
    }
}

public sealed class TurnOffAutoControlOnReviveSystem(GameContext game, GameLifecycleContext gameLifecycle) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _revives = gameLifecycle.GetGroup(GameLifecycleMatcher.ReviveCallback);
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.AutoControl));

    public void Execute()
    {
        if (_revives.HasEntities())
            foreach (var player in _players)
                player.RemoveAutoControl();
    }
}
