using Slipline.Engine.Entities;
using Slipline.Engine.Input;
using Slipline.Game.Race;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Development aid: Z wins the race. The shipped feature leaves it out.</summary>
public sealed class Debug_WinMode_System(GameLifecycleContext lifecycle, InputState input, IWinLoseFactory winLose) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _races = lifecycle.EliminationRaces();

    public void Execute()
    {
        if (input.WasPressed(Key.Z) && _races.First is { } race)
            winLose.TryWin(race.GameWinReason);
    }
}

/// <summary>Development aid: X loses the race. The shipped feature leaves it out.</summary>
public sealed class Debug_LoseMode_System(GameLifecycleContext lifecycle, InputState input, IWinLoseFactory winLose) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _races = lifecycle.EliminationRaces();

    public void Execute()
    {
        if (input.WasPressed(Key.X) && _races.First is { } race)
            winLose.TryLose(race.GameLoseReason);
    }
}
