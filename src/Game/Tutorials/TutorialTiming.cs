using Slipline.Engine.Entities;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Tutorials;

/// <summary>Decides when a tutorial may stop the race. The race goes on from the same moment, so that moment has to be a safe one.</summary>
public sealed class TutorialTiming(GameContext game, GameLifecycleContext lifecycle, IFullScreenUIService ui, ITimeService time)
    : IUpdatable
{
    /// <summary>Seconds of driving between two tutorials.</summary>
    public const float SecondsBetweenTutorials = 10;

    /// <summary>Seconds after a hit in which the player looks at the crash.</summary>
    public const float SecondsToSeeCrash = 4;

    /// <summary>m/s from which the player counts as driving.</summary>
    private const float DrivingSpeed = 4;

    /// <summary>A car is in the way if, after <see cref="SecondsToReact"/>, it is fewer metres or seconds ahead than this.</summary>
    private const float SafeMetres = 25;
    private const float SafeSeconds = 1.2f;
    private const float SecondsToReact = 3;

    /// <summary>Metres across the road, between the middles of two cars that would touch.</summary>
    private const float PathHalfWidth = 2.2f;

    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.Speed, GameMatcher.SplineOffsetX, GameMatcher.SplineTotalTravelDistance)
    );
    private readonly Group<GameEntity> _otherCars = game.GetGroup(
        GameMatcher
            .AllOf(GameMatcher.Speed, GameMatcher.SplineOffsetX, GameMatcher.SplineTotalTravelDistance)
            .WithAnyOf(GameMatcher.BackgroundCar, GameMatcher.PvpBot)
    );
    private readonly Group<GameLifecycleEntity> _raceEnds = lifecycle.GetGroup(GameLifecycleMatcher.GameFinished);
    private float _secondsLeftToDrive;
    private float _secondsLeftOfCrash;
    private float _hp;

    public bool IsRaceOver => _raceEnds.Count > 0;

    public void OnUpdate()
    {
        if (_secondsLeftToDrive > 0 && _players.First is { Speed: > DrivingSpeed })
            _secondsLeftToDrive -= time.DeltaTime;
        _secondsLeftOfCrash -= time.DeltaTime;
        if (_players.First is not { hasHp: true } player)
            return;
        if (player.Hp < _hp)
            _secondsLeftOfCrash = SecondsToSeeCrash;
        _hp = player.Hp;
    }

    /// <summary>Holds back the next tutorial until the player has driven for a while.</summary>
    public void OnTutorialShown() => _secondsLeftToDrive = SecondsBetweenTutorials;

    public bool CanStopRace() =>
        _secondsLeftToDrive <= 0
        && _secondsLeftOfCrash <= 0
        && time.GetTimeScale() == 1
        && !IsRaceOver
        && ui.IsShown<GameScreen>()
        && ui.IsHidden<LoadingCurtainBetweenMenuAndGame>()
        && _players.First is { } player and not { hasHp: true, Hp: <= 0 }
        && !HasCarAhead(player);

    private static int DirectionOf(GameEntity car) => car.isMovingBackwardAlongSpline ? -1 : 1;

    private bool HasCarAhead(GameEntity player)
    {
        var direction = DirectionOf(player);
        var safeGap = MathF.Max(SafeMetres, player.Speed * SafeSeconds);
        foreach (var car in _otherCars)
        {
            var gap = (car.SplineTotalTravelDistance - player.SplineTotalTravelDistance) * direction;
            if (gap < 0 || MathF.Abs(car.SplineOffsetX - player.SplineOffsetX) > PathHalfWidth)
                continue;

            var closingSpeed = MathF.Max(0, player.Speed - car.Speed * DirectionOf(car) * direction);
            if (gap - closingSpeed * SecondsToReact < safeGap)
                return true;
        }
        return false;
    }
}
