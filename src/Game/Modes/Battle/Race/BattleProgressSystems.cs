/*
 * Carries a battle from the countdown to its decision, with the state kept on the battle entity.
 * BattleModeFeature adds these systems in the order activation, drain, clock and HUD, so the HUD
 * receives values already updated in the same pass. The last three work on groups that require
 * Active, so nothing drains or counts before activation.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Modes.Battle;

public sealed class ActivatePvpBotBattleProgressAfterCountdownFinishSystem(
    MetaContext meta,
    GameLifecycleContext lifecycle,
    IBattleProgressUIService ui
) : IExecuteSystem
{
    private readonly Group<MetaEntity> _starts = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CountdownCallback, MetaMatcher.CountdownAnimationFinished)
    );
    private readonly Group<GameLifecycleEntity> _battles = lifecycle.Battles();

    public void Execute()
    {
        if (_starts.Count == 0)
            return;

        foreach (var battle in _battles)
        {
            // A start entity may still be there in the next pass; without this check the UI would
            // be told to show the bar again.
            if (battle.isActive)
                continue;

            battle.isActive = true;
            ui.ShowPvpBattleProgressBar();
        }
    }
}

/// <summary>Drains the bar of the trailing car.</summary>
public sealed class UpdatePvpBotBattleProgressSystem(GameLifecycleContext lifecycle, GameContext game, ITimeService time) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _battles = lifecycle.ActiveBattles();
    private readonly BattleStandingReader _standings = new(game);

    public void Execute()
    {
        foreach (var battle in _battles)
        {
            // With a car missing no bar drains, but the clock system keeps counting.
            if (_standings.Read(battle) is not { } standing)
                continue;

            // At 0.05 per second, a frame of 0.02 seconds costs 0.001 of the bar. The result is
            // not clamped and can fall just below 0, which is why the outcome is tested with <= 0
            // and the side bar clamps what it shows.
            var loss = standing.DrainPerSecond * time.DeltaTime;
            if (standing.IsPlayerLeading)
                battle.ReplaceBotProgress01(battle.BotProgress01 - loss);
            else
                battle.ReplacePlayerProgress01(battle.PlayerProgress01 - loss);
        }
    }
}

public sealed class DecreasePvpBotBattleTimeLeftSystem(GameLifecycleContext lifecycle, ITimeService time) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _battles = lifecycle.TimedBattles();

    public void Execute()
    {
        foreach (var battle in _battles)
        {
            battle.ReplaceTimeLeft(battle.TimeLeft - time.DeltaTime);
            battle.ReplaceDuration(battle.Duration + time.DeltaTime);
        }
    }
}

public sealed class NotifyUIAboutPvpBotBattleProgressSystem(GameLifecycleContext lifecycle, GameContext game, IBattleProgressUIService ui)
    : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _battles = lifecycle.TimedBattles();
    private readonly BattleStandingReader _standings = new(game);

    public void Execute()
    {
        foreach (var battle in _battles)
        {
            // Rounding up shows 1 while 0.2 seconds remain, and 0 only when time has run out.
            ui.SetPvpBattleProgress(battle.PlayerProgress01, battle.BotProgress01, (int)MathF.Ceiling(battle.TimeLeft));
            if (_standings.Read(battle) is { } standing)
                ui.SetStanding(standing);
        }
    }
}
