using Slipline.Engine.Cameras;
using Slipline.Engine.Entities;
using Slipline.Engine.Motion;
using Slipline.Game.Race;
using Slipline.Game.Ui;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>
/// Moves the car to the right of the picture while the result or the repair offer covers the left. Runs on real time, since
/// the race stands still. A wreck is seen from the front, where it smokes, as far as walls and other cars let the camera round.
/// </summary>
public sealed class RigCarResultFraming : RigCarEffect, IRigCarCamera
{
    private const float SecondsIn = 1.3f;
    private const float SecondsRoundWreck = 2.2f;
    private const float SecondsOut = 0.5f;

    /// <summary>Degrees round the car.</summary>
    private const float Swing = 24;

    /// <summary>Degrees that the view turns left.</summary>
    private const float TurnAside = 19;

    /// <summary>Degrees that the view turns left from a wreck, which shows its longer side.</summary>
    private const float TurnAsideFromWreck = 23.5f;

    /// <summary>Degrees that the view turns down.</summary>
    private const float TurnDown = 3;

    /// <summary>Degrees from a wreck's tail to the camera at most.</summary>
    private const float WreckSwing = 144;

    /// <summary>Half the size of the space that has to be free between wreck and camera, in metres.</summary>
    private static readonly Vector3 ClearView = new(1.4f, 0.5f, 1.4f);

    private static readonly int ViewBlockers =
        Layers.Mask(Layers.Opaque)
        | Layers.Mask(Layers.Traffic)
        | Layers.Mask(Layers.PvpBotPlayerInteraction)
        | Layers.Mask(Layers.PvpBotNoPlayerInteraction);

    /// <summary>The view narrows to this many degrees, since speed has widened it.</summary>
    private const float FieldOfView = 52;

    private IFullScreenUIService? _ui;
    private Group<GameEntity> _wrecks = null!;
    private float _progress;
    private float _swing;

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
        var fromCar = state.Position - car.Transform.Position;
        if (isShown && _progress <= 0)
            _swing = isWreck ? FindSwingRound(car.Transform, fromCar) : Swing;
        var seconds =
            !isShown ? SecondsOut
            : isWreck ? SecondsRoundWreck
            : SecondsIn;
        _progress = Smoothing.MoveTowards(_progress, isShown ? 1 : 0, Host.Clock.UnscaledDeltaTime / seconds);
        if (_progress <= 0)
            return;

        var amount = Ease.SineInOut.At(_progress);
        state.PositionCorrection += Vector3.Transform(fromCar, Angles.About(Vector3.UnitY, _swing * amount)) - fromCar;
        var orientation =
            Angles.About(Vector3.UnitY, (_swing - (isWreck ? TurnAsideFromWreck : TurnAside)) * amount)
            * state.Orientation
            * Angles.About(Vector3.UnitX, TurnDown * amount);
        state.OrientationCorrection = Quaternion.Inverse(state.RawOrientation) * orientation;
        state.Widen(MathF.Min(0, FieldOfView - state.Lens.FieldOfView) * amount);
    }

    /// <summary>The widest swing towards the car's front that nothing blocks, in degrees; positive leads past its left side.</summary>
    private float FindSwingRound(Transform car, Vector3 fromCar)
    {
        var left = FindSwing(1);
        var right = FindSwing(-1);
        return left >= right ? left : -right;

        float FindSwing(int side) =>
            CameraSwing.Find(
                Host.Physics,
                car.Position,
                fromCar,
                side,
                ClearView,
                least: Swing,
                CameraSwing.WayTo(WreckSwing, car, fromCar, side),
                ViewBlockers
            );
    }
}
