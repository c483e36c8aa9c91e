using Slipline.Engine.Cameras;
using Slipline.Engine.Entities;
using Slipline.Engine.Motion;
using Slipline.Engine.Physics;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>
/// Shows the crushed nose after a crash that has stopped the car: the camera swings out, and back as soon as
/// the player drives on. The road ahead stays in view.
/// </summary>
public sealed class RigCarCrashLook : RigCarEffect, IRigCarCamera
{
    /// <summary>Severity of the lightest crash that is shown, and km/h above which the car drives on.</summary>
    private const float LeastSeverity = 0.8f,
        DrivesOn = 32;

    /// <summary>Cosine between the car's nose and the push, from which a crash is one of the front.</summary>
    private const float FromAhead = 0.6f;

    /// <summary>Seconds from the blow until the camera turns back, for its way out and for its way back.</summary>
    private const float Seconds = 1.5f,
        SecondsOut = 0.55f,
        SecondsBack = 0.9f;

    /// <summary>Degrees from the car's tail to the camera, and the least free way for which it goes round the better side.</summary>
    private const float Angle = 72,
        LeastSwing = 35;

    /// <summary>Degrees that the car may still turn after the blow.</summary>
    private const float Turns = 40;

    /// <summary>Share of the swing by which the view turns. The rest keeps the road ahead in the picture.</summary>
    private const float TurnShare = 0.8f;

    /// <summary>Half the size of the space that has to be free between car and camera: small, since many cars crash beside a wall.</summary>
    private static readonly Vector3 ClearView = new(0.25f);

    /// <summary>The other car is still spinning away, and does not count.</summary>
    private static readonly int Blockers = Layers.Mask(Layers.Opaque) | Layers.Mask(Layers.Wall);

    private Group<GameEntity> _wrecks = null!;
    private float _time = float.MaxValue;
    private float _progress;
    private float _free,
        _heading;
    private int _side;

    public void SetDependencies(GameContext game) =>
        _wrecks = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.HpBelowZero));

    public void SetDynamicMultiplier(float dynamicMultiplier) { }

    public void OnCollision(Collision collision)
    {
        if (Car is not { } car || collision.Other.Layer == Layers.Ground || _time < Seconds)
            return;
        var isAhead = Vector3.Dot(collision.Centre.Normal, car.Transform.Forward) < -FromAhead;
        if (!isAhead || CrashSeverity.Of(collision, car.Body) < LeastSeverity)
            return;
        _time = 0;
    }

    protected override void Restart() => (_time, _progress) = (float.MaxValue, 0);

    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        if (_time == float.MaxValue)
            return;
        _time += deltaTime;
        var fromCar = state.Position - car.Transform.Position;
        // A wreck drives nowhere: the view of the result begins from here.
        var isWreck = _wrecks.Count > 0;
        var isShown = isWreck || _time < Seconds && car.SpeedKmh < DrivesOn;
        if (isShown && _progress <= 0)
            ChooseSide(car, fromCar);
        _progress = Smoothing.MoveTowards(_progress, isShown ? 1 : 0, deltaTime / (isShown ? SecondsOut : SecondsBack));
        if (_progress <= 0)
        {
            if (_time >= Seconds)
                _time = float.MaxValue;
            return;
        }
        // The car is still turning, and the camera behind it as well: together with the swing by more than half a turn.
        var heading = CameraSwing.Heading(fromCar);
        _free -= _side * Angles.Delta(_heading, heading);
        _heading = heading;
        var swing =
            _side * MathF.Max(0, MathF.Min(CameraSwing.WayTo(Angle, car.Transform, fromCar, _side), _free)) * Ease.SineInOut.At(_progress);
        state.PositionCorrection += Vector3.Transform(fromCar, Angles.About(Vector3.UnitY, swing)) - fromCar;
        var turn = swing * (isWreck ? 1 : TurnShare);
        state.OrientationCorrection = Quaternion.Inverse(state.RawOrientation) * Angles.About(Vector3.UnitY, turn) * state.Orientation;
    }

    /// <summary>The side that the spinning car turns to the camera anyway, unless something blocks the view from there.</summary>
    private void ChooseSide(ICarController car, Vector3 fromCar)
    {
        _side = car.Body.AngularVelocity.Y < 0 ? 1 : -1;
        var free = FindFree(_side);
        if (free < LeastSwing && FindFree(-_side) is var other && other > free)
            (_side, free) = (-_side, other);
        (_free, _heading) = (free, CameraSwing.Heading(fromCar));

        float FindFree(int side) =>
            CameraSwing.Find(
                Host.Physics,
                car.Transform.Position,
                fromCar,
                side,
                ClearView,
                least: 0,
                CameraSwing.WayTo(Angle, car.Transform, fromCar, side) + Turns,
                Blockers
            );
    }
}
