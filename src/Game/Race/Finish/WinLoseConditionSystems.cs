/*
 * Ends the race when the player's car is wrecked, and switches the conditions for that off and on.
 * Two systems turn active condition entities into TryLose or TryWin calls while ProcessHpBelowZero
 * is set on the car. The other two clear Active while a finished result exists and set it again
 * when there is a revive callback. A condition without Active is in neither group that can end the
 * race.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Race;

/// <summary>
/// The reason comes from the condition entity, not from the system. If several conditions are
/// active, the first one counts, because the factory refuses a second end.
/// </summary>
public sealed class ProcessLoseConditionIfPlayerHpIsZeroSystem(GameContext game, GameLifecycleContext lifecycle, IWinLoseFactory winLose)
    : IExecuteSystem
{
    private readonly Group<GameEntity> _wrecks = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.ProcessHpBelowZero));
    private readonly Group<GameLifecycleEntity> _conditions = lifecycle.GetGroup(
        GameLifecycleMatcher.AllOf(
            GameLifecycleMatcher.GameLoseConditionIfPlayerHpIsZero,
            GameLifecycleMatcher.GameLoseReason,
            GameLifecycleMatcher.Active
        )
    );

    public void Execute()
    {
        if (_wrecks.Count == 0)
            return;
        foreach (var condition in _conditions)
            winLose.TryLose(condition.GameLoseReason);
    }
}

/// <summary>
/// PlayerHpWinLoseConditionFeature adds this after the lose system. If conditions of both kinds are
/// active, the loss is therefore recorded first and TryWin does nothing.
/// </summary>
public sealed class ProcessWinConditionIfPlayerHpIsZeroSystem(GameContext game, GameLifecycleContext lifecycle, IWinLoseFactory winLose)
    : IExecuteSystem
{
    private readonly Group<GameEntity> _wrecks = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.ProcessHpBelowZero));
    private readonly Group<GameLifecycleEntity> _conditions = lifecycle.GetGroup(
        GameLifecycleMatcher.AllOf(
            GameLifecycleMatcher.GameWinConditionIfPlayerHpIsZero,
            GameLifecycleMatcher.GameWinReason,
            GameLifecycleMatcher.Active
        )
    );

    public void Execute()
    {
        if (_wrecks.Count == 0)
            return;
        foreach (var condition in _conditions)
            winLose.TryWin(condition.GameWinReason);
    }
}

/// <summary>
/// The finished result lasts until a revive, so a condition that is created after the end is
/// switched off too.
/// </summary>
public sealed class DeactivateGameFinishConditionsOnGameFinishSystem(GameLifecycleContext lifecycle) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _ends = lifecycle.GetGroup(GameLifecycleMatcher.GameFinished);
    private readonly Group<GameLifecycleEntity> _conditions = lifecycle.GetGroup(
        GameLifecycleMatcher.AllOf(GameLifecycleMatcher.GameFinishCondition, GameLifecycleMatcher.Active)
    );

    public void Execute()
    {
        if (_ends.Count == 0)
            return;
        foreach (var condition in _conditions)
            condition.isActive = false;
    }
}

/// <summary>
/// Must stay behind the deactivating system in ManageWinLoseConditionsFeature. The old result may
/// still exist in the frame of the revive, and in the reverse order the conditions would be
/// switched off again, with no callback left to switch them on.
/// </summary>
public sealed class ActivateGameFinishConditionsOnReviveSystem(GameLifecycleContext lifecycle) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _revives = lifecycle.GetGroup(GameLifecycleMatcher.ReviveCallback);
    private readonly Group<GameLifecycleEntity> _conditions = lifecycle.GetGroup(
        GameLifecycleMatcher.AllOf(GameLifecycleMatcher.GameFinishCondition).NoneOf(GameLifecycleMatcher.Active)
    );

    public void Execute()
    {
        if (_revives.Count == 0)
            return;
        foreach (var condition in _conditions)
            condition.isActive = true;
    }
}
