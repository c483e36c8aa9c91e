/*
 * Passes a new result to the finish flow and clears up afterwards. The process systems notify the
 * processor of results that carry a Process flag, and a revive callback makes another system
 * destroy the result. The cleanup systems then clear the Process flags and mark the callback as
 * destructed. They must run after the execute systems, or a system that waits for one of these
 * marks would miss it.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Race;

public sealed class ProcessWinSystem(GameLifecycleContext lifecycle, IGameWinLoseProcessorService processor) : IExecuteSystem
{
    /// <summary>
    /// GameWin stays set as long as the result exists. It is ProcessGameWin that limits the
    /// notification to one frame.
    /// </summary>
    private readonly Group<GameLifecycleEntity> _wins = lifecycle.GetGroup(
        GameLifecycleMatcher.AllOf(GameLifecycleMatcher.GameWin, GameLifecycleMatcher.GameWinReason, GameLifecycleMatcher.ProcessGameWin)
    );

    public void Execute()
    {
        foreach (var win in _wins)
            processor.NotifyWin(win.GameWinReason);
    }
}

public sealed class ProcessLoseSystem(GameLifecycleContext lifecycle, IGameWinLoseProcessorService processor) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _loses = lifecycle.GetGroup(
        GameLifecycleMatcher.AllOf(GameLifecycleMatcher.GameLose, GameLifecycleMatcher.GameLoseReason, GameLifecycleMatcher.ProcessGameLose)
    );

    public void Execute()
    {
        foreach (var lose in _loses)
            processor.NotifyLose(lose.GameLoseReason);
    }
}

/// <summary>Removes the result of the race after a revive, so that the race can end again.</summary>
public sealed class DestroyImmediateGameWinLoseStatusesOnReviveSystem(GameLifecycleContext lifecycle) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _revives = lifecycle.GetGroup(GameLifecycleMatcher.ReviveCallback);
    private readonly Group<GameLifecycleEntity> _ends = lifecycle.GetGroup(GameLifecycleMatcher.GameFinished);

    public void Execute()
    {
        if (_revives.Count == 0)
            return;
        // GameWin or GameLose goes with the entity, so WinLoseFactory accepts a new end.
        foreach (var end in _ends)
            end.Destroy();
    }
}

/// <summary>
/// Clears only the Process flags. GameLose and GameFinished stay, so the race still counts as over.
/// </summary>
public sealed class CleanupLoseProcessStatusSystem(GameLifecycleContext lifecycle) : ICleanupSystem
{
    private readonly Group<GameLifecycleEntity> _loses = lifecycle.GetGroup(GameLifecycleMatcher.ProcessGameLose);

    public void Cleanup()
    {
        foreach (var lose in _loses)
            lose.isProcessGameLose = lose.isProcessGameFinish = false;
    }
}

public sealed class CleanupWinProcessStatusSystem(GameLifecycleContext lifecycle) : ICleanupSystem
{
    private readonly Group<GameLifecycleEntity> _wins = lifecycle.GetGroup(GameLifecycleMatcher.ProcessGameWin);

    public void Cleanup()
    {
        foreach (var win in _wins)
            win.isProcessGameWin = win.isProcessGameFinish = false;
    }
}

/// <summary>
/// Marks the callback instead of destroying it directly. If the callback stayed, the conditions
/// would be switched on and a new result destroyed in every frame.
/// </summary>
public sealed class CleanupReviveCallbackSystem(GameLifecycleContext lifecycle) : ICleanupSystem
{
    private readonly Group<GameLifecycleEntity> _revives = lifecycle.GetGroup(GameLifecycleMatcher.ReviveCallback);

    public void Cleanup()
    {
        foreach (var revive in _revives)
            revive.isDestructed = true;
    }
}
