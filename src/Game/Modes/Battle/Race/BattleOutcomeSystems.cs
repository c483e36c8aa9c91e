/*
 * Decides battles and passes wins on. An empty bar ends a battle early; otherwise the bars are
 * compared when the clock expires. Both paths call TryWin or TryLose with the reasons stored on
 * the battle entity. Two more systems watch for ProcessGameWin entities and report the win to the
 * rival ladder and the traffic service.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Race;

namespace Slipline.Game.Modes.Battle;

public sealed class ProcessPvpBotBattleWinLoseConditionFromProgressSystem(GameLifecycleContext lifecycle, IWinLoseFactory winLose)
    : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _battles = lifecycle.ActiveBattles();

    public void Execute()
    {
        foreach (var battle in _battles)
        {
            // The player's bar is tested first, so if both bars are empty in the same pass the
            // battle is lost.
            if (battle.PlayerProgress01 <= 0)
                winLose.TryLose(battle.GameLoseReason);
            else if (battle.BotProgress01 <= 0)
                winLose.TryWin(battle.GameWinReason);
        }
    }
}

/// <summary>When the clock expires the fuller bar wins; a tie goes to the player.</summary>
public sealed class ProcessPvpBotBattleWinLoseConditionFromTimeExpiredSystem(GameLifecycleContext lifecycle, IWinLoseFactory winLose)
    : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _battles = lifecycle.TimedBattles();

    public void Execute()
    {
        foreach (var battle in _battles)
        {
            if (battle.TimeLeft > 0)
                continue;

            // Without TimeLeft the entity leaves the timed group, so expiry is judged once and the
            // clock and HUD updates stop for it.
            battle.RemoveTimeLeft();
            if (battle.PlayerProgress01 >= battle.BotProgress01)
                winLose.TryWin(battle.GameWinReason);
            else
                winLose.TryLose(battle.GameLoseReason);
        }
    }
}

public sealed class CompletePvpBotDifficultyOnGameWinSystem(
    GameLifecycleContext lifecycle,
    IPvpBotDifficultyProgression ladder,
    IPvpBotConfigSelector rivals
) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _wins = lifecycle.GetGroup(GameLifecycleMatcher.ProcessGameWin);

    public void Execute()
    {
        // The win is credited to the rival selected at this moment; the battle entity does not
        // store a difficulty.
        if (_wins.Count > 0)
            ladder.CompleteDifficulty(rivals.GetSelectedBotConfig().Difficulty);
    }
}

/// <summary>Counts the win, which makes the traffic of the next battle denser.</summary>
public sealed class NotifyBattleTrafficComplexityAboutGameWin(
    GameLifecycleContext lifecycle,
    IBattleModeBackgroundCarTrafficDensityService density
) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _wins = lifecycle.GetGroup(GameLifecycleMatcher.ProcessGameWin);

    public void Execute()
    {
        if (_wins.Count > 0)
            density.IncreaseDistanceMultiplierIndexWithoutCaching();
    }
}
