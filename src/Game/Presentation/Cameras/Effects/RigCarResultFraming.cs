using Slipline.Engine.Cameras;
using Slipline.Engine.Entities;
using Slipline.Engine.Motion;
using Slipline.Game.Race;
using Slipline.Game.Ui;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>
/// Moves the car to the right of the picture while the result or the repair offer covers the left. Runs on real time, since
/// the race stands still. A wreck is seen from the front, where it smokes, or from the nearest place that walls and other cars leave free.
/// </summary>
public sealed class RigCarResultFraming : RigCarEffect, IRigCarCamera
{
    private const float SecondsIn = 1.3f;
    private const float SecondsRoundWreck = 2.2f;
    private const float SecondsOut = 0.5f;

    /// <summary>Smooth time in seconds of the way round a wreck.</summary>
    private const float TimeRoundWreck = 0.85f;

    /// <summary>Degrees round the car.</summary>
    private const float Swing = 24;

    /// <summary>Degrees that the view turns left.</summary>
    private const float TurnAside = 19;

    /// <summary>Degrees that the view turns left from a wreck, which shows its longer side.</summary>
    private const float TurnAsideFromWreck = 23.5f;

    /// <summary>Degrees that the view turns down.</summary>
    private const float TurnDown = 3;

    /// <summary>Metres from the ground to the middle of a car.</summary>
    private const float HalfHeight = 0.7f;

    /// <summary>The view narrows to this many degrees, since speed has widened it.</summary>
    private const float FieldOfView = 52;

    private IFullScreenUIService? _ui;
    private Group<GameEntity> _wrecks = null!;
    private float _progress;
    private float _swing;
    private float _heading;
    private float _headingSpeed;
    private float _bestHeading;

    public void SetDependencies(IFullScreenUIService ui, GameContext game)
    {
        _ui = ui;
        _wrecks = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.HpBelowZero));
    }

    public void SetDynamicMultiplier(float dynamicMultiplier) { }

    protected override void Restart() => _progress = 0;

    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        var isWreck = _wrecks.Count > 0;
        // Between the repair offer and the result, the camera stays where it is.
        var isShown = _ui != null && (_ui.ShowsResult() || isWreck && _progress > 0);
        var isFirst = isShown && _progress <= 0;
        var fromCar = state.Position - car.Transform.Position;
        var seconds =
            !isShown ? SecondsOut
            : isWreck ? SecondsRoundWreck
            : SecondsIn;
        _progress = Smoothing.MoveTowards(_progress, isShown ? 1 : 0, Host.Clock.UnscaledDeltaTime / seconds);
        if (_progress <= 0)
            return;

        var amount = Ease.SineInOut.At(_progress);
        if (isShown && isWreck)
            GoRoundWreck(car.Transform, fromCar, isFirst);
        else if (isFirst)
            _swing = WreckView.IsBehindWall(Host.Physics, car.Transform.Position, CameraSwing.Turn(fromCar, Swing)) ? -Swing : Swing;
        var swing = isShown && isWreck ? _swing : _swing * amount;
        // The camera keeps its height above the middle of the car, which lies lower if the car has turned over.
        var drop = (1 - car.Transform.Up.Y) * HalfHeight * amount;
        state.PositionCorrection += CameraSwing.Turn(fromCar, swing) - fromCar - Vector3.UnitY * drop;
        var orientation =
            Angles.About(Vector3.UnitY, swing - (isWreck ? TurnAsideFromWreck : TurnAside) * amount)
            * state.Orientation
            * Angles.About(Vector3.UnitX, TurnDown * amount);
        state.OrientationCorrection = Quaternion.Inverse(state.RawOrientation) * orientation;
        state.Widen(MathF.Min(0, FieldOfView - state.Lens.FieldOfView) * amount);
    }

    /// <summary>Moves the camera towards the best place, which changes until wreck and traffic stand still.</summary>
    private void GoRoundWreck(Transform car, Vector3 fromCar, bool isFirst)
    {
        var heading = CameraSwing.Heading(fromCar);
        if (isFirst)
            (_heading, _headingSpeed) = (heading, 0);
        if (isFirst || Host.Clock.TimeScale > 0)
            _bestHeading = _heading + WreckView.FindWay(Host.Physics, car, CameraSwing.Turn(fromCar, _heading - heading));
        _heading = Smoothing.Damp(_heading, _bestHeading, ref _headingSpeed, TimeRoundWreck, Host.Clock.UnscaledDeltaTime);
        _swing = Angles.Delta(heading, _heading);
    }
}
