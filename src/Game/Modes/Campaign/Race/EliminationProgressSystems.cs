/*
 * Ties campaign progress to the life of a race: a win is reported to the progression service, and
 * tear-down brings the race number up to date and clears the checkpoints.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Saves the next race in the frame of the win.</summary>
public sealed class IncreaseLevelNumberOnWinSystem(GameLifecycleContext lifecycle, IEliminationRaceProgressionService progression)
    : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _wins = lifecycle.GetGroup(GameLifecycleMatcher.ProcessGameWin);

    public void Execute()
    {
        // While the group of wins is empty, nothing is reported and the progress stays as it is.
        if (_wins.Count > 0)
            progression.OnRaceCompleted();
    }
}

public sealed class ActualizeLevelNumberTearDownSystem(IEliminationRaceProgressionService progression) : ITearDownSystem
{
    public void TearDown() => progression.ActualizeCurrentRaceNumber();
}

public sealed class UnloadCheckpointsTearDownSystem(IEliminationRaceCheckpointsService checkpoints) : ITearDownSystem
{
    public void TearDown() => checkpoints.UnloadCheckpoints();
}
