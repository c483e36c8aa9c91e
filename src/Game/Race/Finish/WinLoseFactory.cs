/*
 * Creates the entities through which the end of a race is communicated: the result, the conditions
 * that can cause it and the revive callback. Systems find them by their flags, so a flag that is
 * left out here silently takes an entity out of a step. TryWin and TryLose do nothing while a win
 * or lose entity exists, and destroying that entity after a revive lets the race end again.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Race;

/// <summary>Ends the race as won or lost. Only the first call counts, until a revive.</summary>
public interface IWinLoseFactory
{
    void TryWin(WinReason winReason);
    void TryLose(LoseReason loseReason);
}

public sealed class WinLoseFactory(GameLifecycleContext lifecycle) : IWinLoseFactory
{
    private readonly Group<GameLifecycleEntity> _wins = lifecycle.GetGroup(GameLifecycleMatcher.GameWin);
    private readonly Group<GameLifecycleEntity> _loses = lifecycle.GetGroup(GameLifecycleMatcher.GameLose);

    /// <summary>
    /// Both groups are checked, so a win blocks a later loss as well as a second win.
    /// </summary>
    private bool IsOver => _wins.Count > 0 || _loses.Count > 0;

    public void TryWin(WinReason winReason)
    {
        if (IsOver)
            return;
        var end = CreateEntity.EmptyGameLifecycle();
        end.isGameFinished = true;
        end.isGameWin = true;
        // The flags above last as long as the result. The two Process flags are cleared in
        // cleanup, so that the finish flow is not notified again in later frames.
        end.isProcessGameFinish = true;
        end.isProcessGameWin = true;
        end.AddGameWinReason(winReason);
    }

    public void TryLose(LoseReason loseReason)
    {
        if (IsOver)
            return;
        var end = CreateEntity.EmptyGameLifecycle();
        end.isGameFinished = true;
        end.isGameLose = true;
        end.isProcessGameFinish = true;
        end.isProcessGameLose = true;
        // ProcessLoseSystem matches only entities that have a reason, so without it the loss would
        // never reach the processor.
        end.AddGameLoseReason(loseReason);
    }
}

/// <summary>Creates the win and lose conditions that all modes share.</summary>
public interface IWinLoseConditionFactory
{
    GameLifecycleEntity CreateWinConditionIfPlayerZeroHp(WinReason winReason);
    GameLifecycleEntity CreateLoseConditionIfPlayerZeroHp(LoseReason loseReason);
}

public sealed class WinLoseConditionFactory : IWinLoseConditionFactory
{
    public GameLifecycleEntity CreateWinConditionIfPlayerZeroHp(WinReason winReason)
    {
        var condition = CreateEntity.EmptyGameLifecycle();
        // This flag puts the condition into the groups that are switched off at the end and on
        // after a revive. Without it the condition would stay active after the race.
        condition.isGameFinishCondition = true;
        condition.isGameWinConditionIfPlayerHpIsZero = true;
        condition.AddGameWinReason(winReason);
        condition.isActive = true;
        return condition;
    }

    public GameLifecycleEntity CreateLoseConditionIfPlayerZeroHp(LoseReason loseReason)
    {
        var condition = CreateEntity.EmptyGameLifecycle();
        condition.isGameFinishCondition = true;
        condition.isGameLoseConditionIfPlayerHpIsZero = true;
        condition.AddGameLoseReason(loseReason);
        // The condition works from its creation on, because the systems that end the race match
        // only active ones.
        condition.isActive = true;
        return condition;
    }
}

public interface IReviveCallbackFactory
{
    /// <summary>Creates an entity that tells all systems for one frame that the race continues after a revive.</summary>
    GameLifecycleEntity CreateReviveCallback();
}

public sealed class ReviveCallbackFactory : IReviveCallbackFactory
{
    /// <summary>
    /// The caller need not remove the entity, as CleanupReviveCallbackSystem marks it as
    /// destructed.
    /// </summary>
    public GameLifecycleEntity CreateReviveCallback()
    {
        var callback = CreateEntity.EmptyGameLifecycle();
        callback.isReviveCallback = true;
        return callback;
    }
}
