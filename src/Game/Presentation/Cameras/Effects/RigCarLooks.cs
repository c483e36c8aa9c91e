/*
 * Turns the camera by angles taken from the car's acceleration, drift angle or sideways speed.
 * Each effect works out a target per frame, damps its stored angle towards it and turns the state
 * by the result. The stored angle and its velocity belong together, so Restart clears both before
 * the first Apply after a reset. The dynamic multiplier scales the target rather than the damped
 * angle, so a change of the setting is eased in as well.
 */
using Slipline.Engine.Cameras;
using Slipline.Game.Vehicle;
using Smoothing = Slipline.Engine.Maths.Smoothing;

namespace Slipline.Game.Presentation;

/// <summary>Tilts the driver's view with the acceleration of the car.</summary>
public sealed class RigCarCockpitLook : RigCarEffect, IRigCarCamera
{
    private Vector3 _offset;
    private Vector3 _offsetVelocity;
    private float _dynamicMultiplier = 1;

    /// <summary>Seconds.</summary>
    public float MotionDamping { get; init; } = 0.15f;
    /// <summary>
    /// Width of the range below the top speed in which the forward acceleration fades out; 0 turns
    /// the fade off.
    /// </summary>
    public float ForwardAccelFadeToMaxSpeedWindowKmh { get; init; } = 20;
    public float GlobalMultiplier { get; init; } = 0.1f;

    /// <summary>Degrees. A crash must not turn the view into the footwell.</summary>
    public float MaxAngle { get; init; } = 90;

    /// <summary>Tenths of a degree for 1 m/s².</summary>
    public ValueFromSpeed PitchMultiplierFromSpeed { get; init; }
    /// <summary>
    /// Replaces the pitch multiplier while the car decelerates, in the same unit. If left unset,
    /// both its speeds are equal and it evaluates to 0, so braking does not pitch the view.
    /// </summary>
    public ValueFromSpeed BrakePitchMultiplierFromSpeed { get; init; }
    public ValueFromSpeed RollMultiplierFromSpeed { get; init; }
    public ValueFromSpeed DriftRollMultiplierFromSpeed { get; init; }
    public ValueFromSpeed YawMultiplierFromSpeed { get; init; }

    public void SetDynamicMultiplier(float dynamicMultiplier) => _dynamicMultiplier = dynamicMultiplier;

    protected override void Restart() => _offset = _offsetVelocity = Vector3.Zero;

    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        var speed = car.SpeedKmh;
        // The inverse rotation brings the world acceleration into the car's own axes, where X is
        // sideways.
        var sideways = Vector3.Transform(car.Acceleration, Quaternion.Inverse(car.Transform.Rotation)).X;
        var forward = Vector3.Dot(car.SmoothedAcceleration, Vector3.Transform(Vector3.UnitZ, car.CameraTransform.Rotation));
        // With a top speed of 200 and a window of 20, acceleration counts half at 190 km/h and not
        // at all from 200. Braking, which is negative, keeps its full effect.
        if (forward > 0 && ForwardAccelFadeToMaxSpeedWindowKmh > 0)
            forward *= Math.Clamp((car.MaxSpeedKmh - speed) / ForwardAccelFadeToMaxSpeedWindowKmh, 0, 1);

        // The sign of the acceleration picks the multiplier. During an upshift only the target
        // drops to 0, and the damping below eases the view there.
        var pitch = car.IsShiftingGearUp
            ? 0
            : -forward * (forward < 0 ? BrakePitchMultiplierFromSpeed : PitchMultiplierFromSpeed).Evaluate(speed);
        // Clamped because Lerp would extrapolate outside 0 to 1.
        var roll = float.Lerp(
            RollMultiplierFromSpeed.Evaluate(speed),
            DriftRollMultiplierFromSpeed.Evaluate(speed),
            Math.Clamp(car.DriftTransition01, 0, 1)
        );
        var target =
            new Vector3(pitch, sideways * roll, sideways * YawMultiplierFromSpeed.Evaluate(speed)) * GlobalMultiplier * _dynamicMultiplier;
        // Limits each axis on its own, and before the damping, so that a spike in the acceleration
        // cannot pull the view towards a larger angle.
        target = Vector3.Clamp(target, new Vector3(-MaxAngle), new Vector3(MaxAngle));
        _offset = Smoothing.Damp(_offset, target, ref _offsetVelocity, MotionDamping, deltaTime);
        state.Turn(EffectSpace, car, _offset);
    }
}

/// <summary>Turns the view towards the direction of travel while the car drifts.</summary>
public sealed class RigCarDriftLook : RigCarEffect, IRigCarCamera
{
    private float _lookAtAngle;
    private float _lookAtAngleSpeed;
    private float _dynamicMultiplier = 1;

    /// <summary>
    /// Limits the angle after the dynamic multiplier, while DriftModeAngle limits it before: in a
    /// full drift a multiplier of 2 makes 34 out of 17, which is cut to 25.
    /// </summary>
    public float MaxDriftModeAngle { get; init; } = 25;
    public float DriftModeAngle { get; init; } = 17;

    /// <summary>From this drift angle on the car is spinning, and the view stays straight.</summary>
    public float MaxDriftAngleWhenLookAside { get; init; } = 75;

    public float RotationTime { get; init; } = 0.25f;
    public float MaxRotationSpeed { get; init; } = 30;
    public float MinSpeedKmh { get; init; } = 2;

    public void SetDynamicMultiplier(float dynamicMultiplier) => _dynamicMultiplier = dynamicMultiplier;

    protected override void Restart() => (_lookAtAngle, _lookAtAngleSpeed) = (0, 0);

    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        _lookAtAngle = Smoothing.DampAngle(_lookAtAngle, Aim(car), ref _lookAtAngleSpeed, RotationTime, deltaTime, MaxRotationSpeed);
        state.Turn(EffectSpace, car, new Vector3(0, _lookAtAngle, 0));
    }

    /// <summary>
    /// Returns the angle to damp towards, in degrees; 0 means straight ahead.
    /// </summary>
    private float Aim(ICarController car)
    {
        // At a crawl the direction of the velocity says little about where the car is going.
        if (!car.IsDoingDrift || car.SpeedKmh < MinSpeedKmh)
            return 0;
        var own = car.Transform.Rotation;
        // Signed angle from the car's nose to its velocity, about the car's own up axis, so a
        // banked road does not distort it.
        var angle = Angles.Signed(Vector3.Transform(Vector3.UnitZ, own), car.Body.Velocity, Vector3.Transform(Vector3.UnitY, own));
        // The target jumps here, from 17 degrees to 0 by default in a full drift; DampAngle turns
        // the jump into a smooth return.
        if (MathF.Abs(angle) >= MaxDriftAngleWhenLookAside)
            return 0;
        return Math.Clamp(
            _dynamicMultiplier * Math.Clamp(angle, -DriftModeAngle, DriftModeAngle) * car.DriftTransition01,
            -MaxDriftModeAngle,
            MaxDriftModeAngle
        );
    }
}

/// <summary>Rolls the camera while the car slides.</summary>
public sealed class RigCarDrift : RigCarEffect, IRigCarCamera
{
    private const float MaxSlideSpeed = 10;
    private const float TiltPerSlide = 0.04f;

    private float _tiltAngle;
    private float _tiltSpeed;
    private float _dynamicMultiplier = 1;

    public float SmoothTime { get; init; }
    /// <summary>
    /// Degrees. This and TiltMultiplier default to 0, and either one at 0 keeps the camera level.
    /// </summary>
    public float MaxTiltAngle { get; init; }
    public float TiltMultiplier { get; init; }

    public void SetDynamicMultiplier(float dynamicMultiplier) => _dynamicMultiplier = dynamicMultiplier;

    protected override void Restart() => (_tiltAngle, _tiltSpeed) = (0, 0);

    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        var slide = Vector3.Transform(car.Body.Velocity, Quaternion.Inverse(car.Transform.Rotation)).X;
        // A slide of 15 counts as 10; with a TiltMultiplier of 5 that gives 2 degrees, and 1
        // degree halfway into the drift transition.
        var tilt = TiltMultiplier * Math.Clamp(slide, -MaxSlideSpeed, MaxSlideSpeed) * TiltPerSlide * car.DriftTransition01;
        _tiltAngle = Smoothing.DampAngle(
            _tiltAngle,
            _dynamicMultiplier * Math.Clamp(tilt, -MaxTiltAngle, MaxTiltAngle),
            ref _tiltSpeed,
            SmoothTime,
            deltaTime
        );
        // Uses the camera's space whatever EffectSpace is set to.
        state.Turn(EffectSpace.Camera, car, new Vector3(0, 0, _tiltAngle));
    }
}
