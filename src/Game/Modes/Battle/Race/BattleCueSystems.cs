using Slipline.Engine.Entities;
using Slipline.Game.Presentation;

namespace Slipline.Game.Modes.Battle;

/// <summary>Announces a change of lead on the HUD and with a sound.</summary>
public sealed class AnnounceBattleLeadSystem(
    GameLifecycleContext lifecycle,
    GameContext game,
    IBattleProgressUIService ui,
    RaceSpeaker speaker
) : IExecuteSystem, ITearDownSystem
{
    /// <summary>Metres. Two cars side by side swap the lead many times; only a clear lead is announced.</summary>
    public const float ClearLead = 3;

    private readonly Group<GameLifecycleEntity> _battles = lifecycle.ActiveBattles();
    private readonly BattleStandingReader _standings = new(game);
    private bool? _isPlayerLeading;

    public void Execute()
    {
        foreach (var battle in _battles)
        {
            if (_standings.Read(battle) is not { } standing || MathF.Abs(standing.Gap) < ClearLead)
                continue;
            if (standing.IsPlayerLeading == _isPlayerLeading)
                continue;

            _isPlayerLeading = standing.IsPlayerLeading;
            ui.AnnounceLead(standing.IsPlayerLeading);
            speaker.Play(standing.IsPlayerLeading ? speaker.Clips.LeadTaken : speaker.Clips.LeadLost, 0.8f);
        }
    }

    public void TearDown() => _isPlayerLeading = null;
}

/// <summary>Plays a tick for each of the last seconds, and a warning when the player's bar runs low.</summary>
public sealed class AnnounceBattleEndSystem(GameLifecycleContext lifecycle, IBattleProgressUIService ui, RaceSpeaker speaker)
    : IExecuteSystem,
        ITearDownSystem
{
    private const int LastSeconds = 10;
    private const int HighTicks = 3;
    private const float LowBar = 0.2f;

    private readonly Group<GameLifecycleEntity> _battles = lifecycle.TimedBattles();
    private int _lastTick;
    private bool _hasWarned;

    public void Execute()
    {
        foreach (var battle in _battles)
        {
            var seconds = (int)MathF.Ceiling(battle.TimeLeft);
            if (seconds is > 0 and <= LastSeconds && seconds != _lastTick)
            {
                _lastTick = seconds;
                ui.AnnounceLastSecond();
                speaker.Play(speaker.Clips.LastSeconds, 0.8f, RaceSpeaker.Climb(seconds <= HighTicks ? 2 : 0));
            }

            if (battle.PlayerProgress01 <= LowBar && !_hasWarned)
            {
                _hasWarned = true;
                speaker.Play(speaker.Clips.Warning, 0.6f);
            }
        }
    }

    public void TearDown()
    {
        _lastTick = 0;
        _hasWarned = false;
    }
}
