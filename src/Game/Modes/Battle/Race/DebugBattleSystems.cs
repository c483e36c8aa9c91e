/*
 * Ends a battle by key press, but only indirectly: a bar is set to 0, and
 * ProcessPvpBotBattleWinLoseConditionFromProgressSystem then decides the result.
 */
using Slipline.Engine.Entities;
using Slipline.Engine.Input;

namespace Slipline.Game.Modes.Battle;

/// <summary>Development aid: Z empties the rival's bar.</summary>
public sealed class Debug_WinBattle_System(GameLifecycleContext lifecycle, InputState input) : IExecuteSystem
{
    /// <summary>
    /// This group also holds battles still in the countdown. A bar emptied that early takes effect
    /// once the battle becomes active.
    /// </summary>
    private readonly Group<GameLifecycleEntity> _battles = lifecycle.Battles();

    public void Execute()
    {
        if (!input.WasPressed(Key.Z))
            return;

        foreach (var battle in _battles)
            battle.ReplaceBotProgress01(0);
    }
}

/// <summary>Development aid: X empties the player's bar.</summary>
public sealed class Debug_LoseBattle_System(GameLifecycleContext lifecycle, InputState input) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _battles = lifecycle.Battles();

    public void Execute()
    {
        if (!input.WasPressed(Key.X))
            return;

        foreach (var battle in _battles)
            battle.ReplacePlayerProgress01(0);
    }
}
