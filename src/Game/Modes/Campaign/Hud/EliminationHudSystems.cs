using Slipline.Engine.Entities;
using Slipline.Game.Ai;
using Slipline.Game.Presentation;

namespace Slipline.Game.Modes.Campaign;

public sealed class ShowGameUIOnCountdownFinishSystem(MetaContext meta, IEliminationRaceProgressBarUIService ui) : IExecuteSystem
{
    private readonly Group<MetaEntity> _starts = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CountdownCallback, MetaMatcher.CountdownAnimationFinished)
    );

    public void Execute()
    {
        if (_starts.Count > 0)
            ui.ShowScreen();
    }
}

/// <summary>Moves all cars along the progress bar, and shows the player's standing.</summary>
public sealed class UpdateGameUISystem(GameLifecycleContext lifecycle, GameContext game, IEliminationRaceProgressBarUIService ui)
    : IExecuteSystem
{
    /// <summary>Metres from the start within which the cars are still side by side. A player who stays there is soon alone.</summary>
    private const float OpenMetres = 100;

    private readonly Group<GameLifecycleEntity> _races = lifecycle.EliminationRaces();
    private readonly Group<GameEntity> _cars = game.RacingCars();
    private readonly List<float> _opponents = new(EliminationRaceModeConfigEntity.BotsCount);

    public void Execute()
    {
        foreach (var race in _races)
        {
            var isOpen = true;
            _opponents.Clear();
            foreach (var car in _cars)
            {
                var progress = car.SplineTotalTravelDistance.RemapTo01(
                    race.EliminationStartDistanceAtSpline,
                    race.EliminationDistancesAtSpline[^1]
                );
                isOpen &= car.SplineTotalTravelDistance < race.EliminationStartDistanceAtSpline + OpenMetres;
                if (car.isPlayer)
                    ui.SetPlayerProgress01(progress);
                else
                    _opponents.Add(progress);
            }
            ui.SetOpponentsProgress01(_opponents);
            if (EliminationStanding.Read(race, _cars) is { } standing)
                ui.SetStanding(standing, isOpen);
        }
    }
}

/// <summary>Announces an eliminated opponent on the HUD and with a sound, in the frame in which its car is removed.</summary>
public sealed class AnnounceEliminationSystem(
    GameContext game,
    IPvpBotVisualsService looks,
    IEliminationRaceProgressBarUIService ui,
    RaceSpeaker speaker
) : IExecuteSystem
{
    private readonly Group<GameEntity> _eliminated = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.Transform, GameMatcher.Destructed)
    );

    public void Execute()
    {
        foreach (var bot in _eliminated)
        {
            var look = bot.Transform.SceneObject.Require<PvpBotVisualIndexMarker>();
            ui.AnnounceElimination(looks.GetCarConfig(look.CarHash).CarName);
            speaker.Play(speaker.Clips.Elimination);
        }
    }
}

/// <summary>Beeps at shortening intervals while the player approaches a gate in last place.</summary>
public sealed class WarnOfEliminationSystem(
    GameLifecycleContext lifecycle,
    GameContext game,
    ITimeService time,
    IEliminationRaceProgressBarUIService ui,
    RaceSpeaker speaker
) : IExecuteSystem, ITearDownSystem
{
    private const float WarningMetres = 350;
    private const float SecondsApartAtFirst = 0.9f;
    private const float SecondsApartAtTheGate = 0.25f;

    private readonly Group<GameLifecycleEntity> _races = lifecycle.ActiveEliminationRaces();
    private readonly Group<GameEntity> _cars = game.RacingCars();
    private float _nextBeepAt;

    public void Execute()
    {
        foreach (var race in _races)
        {
            if (
                time.Time < _nextBeepAt
                || EliminationStanding.Read(race, _cars) is not { IsLast: true, MetresToGate: < WarningMetres } standing
            )
                continue;

            _nextBeepAt = (float)time.Time + float.Lerp(SecondsApartAtTheGate, SecondsApartAtFirst, standing.MetresToGate / WarningMetres);
            ui.AnnounceDanger();
            speaker.Play(speaker.Clips.LastSeconds, 0.8f);
        }
    }

    public void TearDown() => _nextBeepAt = 0;
}

/// <summary>Announces on the HUD and with a sound that the player has won or lost a place, or passed a gate.</summary>
public sealed class AnnounceStandingSystem(
    GameLifecycleContext lifecycle,
    GameContext game,
    ITimeService time,
    IEliminationRaceProgressBarUIService ui,
    RaceSpeaker speaker
) : IExecuteSystem, ITearDownSystem
{
    /// <summary>Two cars side by side swap places many times. Only a place held for this long is announced.</summary>
    public const float SecondsHeld = 0.4f;

    /// <summary>The distance to the next gate shrinks until the player passes one.</summary>
    private const float JumpAtGate = 20;

    private readonly Group<GameLifecycleEntity> _races = lifecycle.ActiveEliminationRaces();
    private readonly Group<GameEntity> _cars = game.RacingCars();
    private int _announcedPlace;
    private float _announcedPlaceHeldUntil;
    private float _metresToGate = float.MaxValue;

    public void Execute()
    {
        foreach (var race in _races)
        {
            if (EliminationStanding.Read(race, _cars) is not { } standing)
                continue;

            AnnouncePlace(standing.Place);
            if (standing.MetresToGate > _metresToGate + JumpAtGate)
            {
                ui.AnnounceGate();
                speaker.Play(speaker.Clips.DriftBanked, 0.7f);
            }
            _metresToGate = standing.MetresToGate;
        }
    }

    public void TearDown()
    {
        _announcedPlace = 0;
        _metresToGate = float.MaxValue;
    }

    private void AnnouncePlace(int place)
    {
        if (place == _announcedPlace || _announcedPlace == 0)
        {
            _announcedPlace = place;
            _announcedPlaceHeldUntil = time.Time;
            return;
        }
        if (time.Time - _announcedPlaceHeldUntil < SecondsHeld)
            return;

        var isWon = place < _announcedPlace;
        _announcedPlace = place;
        ui.AnnouncePlace(isWon);
        speaker.Play(isWon ? speaker.Clips.LeadTaken : speaker.Clips.LeadLost, 0.7f);
    }
}
