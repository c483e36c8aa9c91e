/*
 * Turns the pedals, gear shifts and measured acceleration of the car into changes of distance,
 * height, pitch and position. MeasureAcceleration runs in the physics step and leaves its result
 * in _localAcceleration. Once per frame UpdateAccelerationPoint smooths that value and places a
 * point that trails the car, and the gap between point and car feeds DynamicPitch and
 * DynamicPositionOffset. UpdateModificators blends the pedal states into _modificators and moves
 * the gear shift progress, which the field of view also reads. Both updates must run before
 * Follow, which uses their results in the same frame.
 */
namespace Slipline.Game.Presentation;

// Moves the camera with the pedals, the gear shifts and the car's acceleration.
public sealed partial class ThirdPersonCameraBehaviour
{
    private const float PedalThreshold = 0.1f;

    /// <summary>Metres per second in one physics step.</summary>
    private const float MaxVelocityChange = 0.1f;
    private const float SidewaysVelocityWeight = 0.04f;
    private const float ForwardAccelerationWeight = 1.75f;
    private const float AccelerationSmoothTime = 0.3f;
    private const float AccelerationPointReach = 2;

    private TPVModificators _modificators;
    /// <summary>
    /// From 0 to 1: it rises while the car shifts up and falls back otherwise.
    /// </summary>
    private float _gearShiftProgress;
    /// <summary>
    /// Speed of the pedal blend, carried from frame to frame by Smoothing.Damp.
    /// </summary>
    private float _stateVelocity;
    private Vector3 _lastLocalVelocity;
    private Vector3 _localAcceleration;
    private Vector3 _smoothedAcceleration;
    private Vector3 _smoothedAccelerationVelocity;

    /// <summary>Trails the car like a weight on a spring.</summary>
    private Transform? _accelerationPoint;

    public TPVDynamic DynamicVariables { get; init; } = new();
    public TPVModificatorGearShift GearShiftModificatorVariables { get; init; } = new();
    public TPVPlayerStatesModificators PlayerStatesModificators { get; init; } = new();
    public bool HasModificators { get; init; }
    public RemapValue DistanceModificatorFromSpeed { get; init; } = new(0, 1, 0, 0);

    /// <summary>The player's factor on all dynamic effects.</summary>
    public float DynamicMultiplierFactor { get; set; } = 1;

    public bool UseModificators => DynamicVariables.Dynamic && HasModificators;

    private float DynamicMultiplier => DynamicVariables.DynamicMultiplier;

    /// <summary>
    /// Points from the car to the trailing point, so it is opposite to the acceleration. It is zero
    /// until UpdateAccelerationPoint has created the point.
    /// </summary>
    private Vector3 AccelerationOffset =>
        DynamicVariables.Dynamic && _accelerationPoint != null ? _accelerationPoint.Position - _target.PlayerPosition : Vector3.Zero;

    /// <summary>
    /// Negative while the car speeds up and positive while it brakes, because the point lags behind
    /// the motion.
    /// </summary>
    private float ForwardAccelerationOffset => Vector3.Dot(AccelerationOffset, Car.Transform.Forward).OrIfNan();

    private void ResetDynamics()
    {
        _localAcceleration = Vector3.Zero;
        _lastLocalVelocity = Vector3.Zero;
        _gearShiftProgress = 0;
        _stateVelocity = 0;
        // The pedal progress lives in the settings object and not in a field here, so a reset has
        // to write it there.
        PlayerStatesModificators.CameraStateProgress = 0;
        _modificators = PlayerStatesModificators.NormalState;
    }

    private void FixDynamics()
    {
        _localAcceleration = _localAcceleration.OrIfNan();
        _lastLocalVelocity = _lastLocalVelocity.OrIfNan();
        _smoothedAcceleration = _smoothedAcceleration.OrIfNan();
        _smoothedAccelerationVelocity = _smoothedAccelerationVelocity.OrIfNan();
        _gearShiftProgress = _gearShiftProgress.OrIfNan();
        _stateVelocity = _stateVelocity.OrIfNan();
        PlayerStatesModificators.CameraStateProgress = PlayerStatesModificators.CameraStateProgress.OrIfNan();
    }

    private void UpdateModificators()
    {
        var states = PlayerStatesModificators;
        if (!UseModificators)
        {
            _gearShiftProgress = 0;
            _modificators = states.NormalState;
            return;
        }
        var shift = GearShiftModificatorVariables;
        // The sign of the duration sets the direction. With an out duration of 0.5 s and a frame
        // of 0.02 s, the progress falls by 0.04.
        var shiftDuration = Car.IsShiftingGearUp ? shift.ShiftGearUpDurationIn : -shift.ShiftGearUpDurationOut;
        // A zero duration in a frame of zero length gives 0/0. Math.Clamp lets NaN through, so it
        // has to be caught before the sum or it would stay in the progress.
        _gearShiftProgress = Clamp01(_gearShiftProgress + (_time.DeltaTime / shiftDuration).OrIfNan());

        var (target, smoothTime) = PedalState();
        var progress = Smoothing.Damp(states.CameraStateProgress, target, ref _stateVelocity, smoothTime, _time.DeltaTime, states.MaxSpeed);
        states.CameraStateProgress = progress;
        // The progress runs from -1, full braking, through 0 to 1, full acceleration. At -0.4 the
        // result lies 40% of the way from the normal state to the brake state.
        var pressed = progress < 0 ? states.BrakeState : states.AccelerationState;
        _modificators = TPVModificators.Lerp(states.NormalState, pressed, MathF.Abs(progress)).Multiply(DynamicMultiplier);
    }

    /// <summary>
    /// Braking is tested first, so it wins when both pedals are down. A change from one pedal to
    /// the other has to pass the normal state, so the two durations are added until the progress
    /// crosses zero.
    /// </summary>
    private (float Target, float SmoothTime) PedalState()
    {
        var states = PlayerStatesModificators;
        var progress = states.CameraStateProgress;
        if (Car.RawBrakeInput > PedalThreshold)
            return (-1, states.DurationFromNormalToBrake + (progress > 0 ? states.DurationFromAccelerationToNormal : 0));
        if (Car.RawThrottleInput > PedalThreshold)
            return (1, states.DurationFromNormalToAcceleration + (progress < 0 ? states.DurationFromBrakeToNormal : 0));
        return (0, progress < 0 ? states.DurationFromBrakeToNormal : states.DurationFromAccelerationToNormal);
    }

    private void MeasureAcceleration()
    {
        var velocity = LocalVelocity;
        // This is the change in one physics step, not divided by the step's length. The cap below
        // keeps a crash from flinging the camera.
        var change = velocity - _lastLocalVelocity;
        _lastLocalVelocity = velocity;
        if (change.Length() > MaxVelocityChange)
            change = Vector3.Normalize(change) * MaxVelocityChange;
        // The sideways part comes from the velocity itself, so a steady slide keeps its offset and
        // the cap does not touch it: 5 m/s gives 0.2. A forward change of 0.3 is capped to 0.1 and
        // becomes 0.175.
        _localAcceleration = new Vector3(velocity.X * SidewaysVelocityWeight, change.Y, change.Z * ForwardAccelerationWeight);
    }

    private void UpdateAccelerationPoint()
    {
        if (!DynamicVariables.Dynamic)
        {
            // Clears the smoothed value, so that an old acceleration does not show when the effect
            // is switched on again.
            _smoothedAcceleration = Vector3.Zero;
            return;
        }
        // Created in the first frame that needs it and then reused. The camera's own object must
        // be in a scene by then.
        _accelerationPoint ??= SceneObject.Scene!.Add(new SceneObject("TPSAccelerationPoint")).Transform;
        _smoothedAcceleration = Smoothing.Damp(
            _smoothedAcceleration,
            _localAcceleration,
            ref _smoothedAccelerationVelocity,
            AccelerationSmoothTime,
            _time.DeltaTime
        );
        // Turns the value from the car's axes to the world's. A smoothed forward value of 0.175
        // puts the point 0.35 m behind the car.
        var trail = Vector3.Transform(_smoothedAcceleration * AccelerationPointReach, _target.PlayerRotation);
        _accelerationPoint.SetPositionAndRotation(_target.PlayerPosition - trail, _target.PlayerRotation);
    }

    private float DynamicPitch()
    {
        var fallOff = DynamicVariables.DynamicPitchFallOffFromSpeed.Evaluate(_target.PlayerSpeedKmh);
        // The fixed step serves as a constant scale here, so the result does not depend on the
        // frame's length. An offset of -0.35 m with a step of 0.02 s gives -0.007 before the
        // multipliers.
        return (
            ForwardAccelerationOffset * _time.FixedDeltaTime * DynamicVariables.DynamicPitchMultiplier * DynamicMultiplier * fallOff
        ).OrIfNan();
    }

    private Vector3 DynamicPositionOffset()
    {
        var fallOff = DynamicVariables.DynamicPositionFallOffFromSpeed.Evaluate(_target.PlayerSpeedKmh);
        // The forward part is used a second time along the world's up axis, so speeding up and
        // braking move the camera vertically in opposite directions.
        var offset =
            AccelerationOffset * DynamicVariables.DynamicPositionMultiplier
            + Vector3.UnitY * (ForwardAccelerationOffset * DynamicVariables.DynamicVerticalPositionMultiplier);
        return offset * (_time.FixedDeltaTime * DynamicMultiplier * fallOff);
    }

    private float SpeedDistance() =>
        UseModificators ? DistanceModificatorFromSpeed.Evaluate(_target.PlayerSpeedKmh) * DynamicMultiplier : 0;
}
