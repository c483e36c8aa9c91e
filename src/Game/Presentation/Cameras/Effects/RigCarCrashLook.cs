using Slipline.Engine.Cameras;
using Slipline.Engine.Entities;
using Slipline.Engine.Motion;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>
/// Shows a hard crash at the car's front, which the car itself would hide: with the blow, the camera swings out and up. It comes back
/// as soon as the player drives on. The road ahead stays in view.
/// </summary>
public sealed class RigCarCrashLook : RigCarEffect, IRigCarCamera
{
    /// <summary>Severity of the lightest crash that is shown until the player drives on.</summary>
    private const float HardSeverity = 0.8f;

    /// <summary>km/h from which the player drives on.</summary>
    private const float DrivesOn = 32;

    /// <summary>Cosine between the car's nose and the push, from which a crash is one of the front.</summary>
    private const float FromAhead = 0.6f;

    /// <summary>Seconds from the blow until the camera turns back, if a hard crash has stopped the car.</summary>
    private const float Seconds = 1.5f;

    /// <summary>Seconds until the camera turns back otherwise.</summary>
    private const float SecondsAtSpeed = 0.45f;

    /// <summary>Smooth time in seconds on the way out. It is short enough to show the burst.</summary>
    private const float TimeOut = 0.18f;

    /// <summary>Smooth time in seconds on the way back.</summary>
    private const float TimeBack = 0.38f;

    /// <summary>Degrees from the car's tail to the camera.</summary>
    private const float Angle = 72;

    /// <summary>Degrees of free way from which the camera goes round the better side.</summary>
    private const float MinSwing = 35;

    /// <summary>Share of the swing that is left for a player who drives on.</summary>
    private const float ShareAtSpeed = 0.45f;

    /// <summary>km/h up to which that share is left.</summary>
    private const float Calm = 90;

    /// <summary>km/h from which nothing is left, since the road matters more.</summary>
    private const float Fast = 160;

    /// <summary>Degrees by which the camera rises over the roof.</summary>
    private const float Rise = 7;

    /// <summary>Degrees that the car may still turn after the blow.</summary>
    private const float Turns = 40;

    /// <summary>Share of the swing by which the view turns. The rest keeps the road ahead in the picture.</summary>
    private const float TurnShare = 0.8f;

    /// <summary>Share of the swing that is too small to be seen.</summary>
    private const float MinShare = 0.002f;

    /// <summary>Half the size of the space that has to be free between car and camera: small, since many cars crash beside a wall.</summary>
    private static readonly Vector3 ClearView = new(0.25f);

    /// <summary>The other car is still spinning away, and does not count.</summary>
    private static readonly int Blockers = Layers.Mask(Layers.Opaque) | Layers.Mask(Layers.Wall);

    private Group<GameEntity> _wrecks = null!;
    private float _time = float.MaxValue;
    private float _severity;
    private float _progress;
    private float _progressSpeed;
    private float _free;
    private float _heading;
    private int _side;
    private float _dynamicMultiplier = 1;

    public void SetDependencies(GameContext game) =>
        _wrecks = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.HpBelowZero));

    public void SetDynamicMultiplier(float dynamicMultiplier) => _dynamicMultiplier = Math.Clamp(dynamicMultiplier, 0, 1);

    public void OnCrash(Crash crash)
    {
        if (Car is not { } car || Vector3.Dot(crash.Contact.Normal, car.Transform.Forward) > -FromAhead)
            return;
        if (crash.Severity < Crash.Notable || _time < Seconds && crash.Severity <= _severity)
            return;
        _time = 0;
        _severity = crash.Severity;
    }

    protected override void Restart() => (_time, _progress, _progressSpeed) = (float.MaxValue, 0, 0);

    /// <summary>Runs on real time, so that the camera is there while a hard crash almost stops the game's.</summary>
    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        if (_time == float.MaxValue)
            return;
        if (deltaTime > 0)
            deltaTime = Host.Clock.UnscaledDeltaTime;
        _time += deltaTime;
        var fromCar = state.Position - car.Transform.Position;
        // A wreck drives nowhere: the view of the result begins from here.
        var isWreck = _wrecks.Count > 0;
        var share =
            isWreck || _time < Seconds && _severity >= HardSeverity && car.SpeedKmh < DrivesOn ? 1
            : _time < SecondsAtSpeed ? ShareAtSpeed * Smoothing.Ramp(car.SpeedKmh, Fast, Calm)
            : 0;
        share *= _dynamicMultiplier;
        if (share > 0 && _progress <= 0)
            ChooseSide(car, fromCar);
        _progress = Smoothing.Damp(_progress, share, ref _progressSpeed, share > _progress ? TimeOut : TimeBack, deltaTime);
        if (share == 0 && _progress < MinShare)
        {
            _progress = _progressSpeed = 0;
            if (_time >= Seconds)
                _time = float.MaxValue;
            return;
        }
        // The car is still turning, and the camera behind it as well: together with the swing by more than half a turn.
        var heading = CameraSwing.Heading(fromCar);
        _free -= _side * Angles.Delta(_heading, heading);
        _heading = heading;
        var swing = _side * MathF.Max(0, MathF.Min(CameraSwing.WayTo(Angle, car.Transform, fromCar, _side), _free)) * _progress;
        var rise = Angles.About(Vector3.Transform(Vector3.UnitX, Angles.FromEuler(0, heading + 180, 0)), Rise * Ease.SineOut.At(_progress));
        state.PositionCorrection += Vector3.Transform(fromCar, Angles.About(Vector3.UnitY, swing) * rise) - fromCar;
        var turn = Angles.About(Vector3.UnitY, swing * (isWreck ? 1 : TurnShare));
        state.OrientationCorrection = Quaternion.Inverse(state.RawOrientation) * turn * rise * state.Orientation;
    }

    /// <summary>The side that the spinning car turns to the camera anyway, unless something blocks the view from there.</summary>
    private void ChooseSide(ICarController car, Vector3 fromCar)
    {
        _side = car.Body.AngularVelocity.Y < 0 ? 1 : -1;
        var free = FindFree(_side);
        if (free < MinSwing && FindFree(-_side) is var other && other > free)
            (_side, free) = (-_side, other);
        (_free, _heading) = (free, CameraSwing.Heading(fromCar));

        float FindFree(int side) =>
            CameraSwing.Find(
                Host.Physics,
                car.Transform.Position,
                fromCar,
                side,
                ClearView,
                CameraSwing.WayTo(Angle, car.Transform, fromCar, side) + Turns,
                Blockers
            );
    }
}
