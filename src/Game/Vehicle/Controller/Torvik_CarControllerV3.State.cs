/*
 * Offers the car's state read-only, mostly by forwarding fields that the driving code maintains.
 * speed and the drift angles are stored here: OnFixedUpdate copies them from the kinematics
 * tracker, so between physics steps they keep their last value.
 */
namespace Slipline.Game.Vehicle;

// Values that the rest of the game reads.
public sealed partial class Torvik_CarControllerV3
{
    /// <summary>In km/h.</summary>
    public float speed { get; private set; }

    /// <summary>In degrees.</summary>
    public float driftAngle { get; private set; }
    public float driftAngleAbs { get; private set; }

    /// <summary>Whether the car slides after a crash, whatever its driver does.</summary>
    public bool IsThrown => _throw.IsSliding;

    /// <summary>
    /// True as soon as either the component or its scene object is gone.
    /// </summary>
    public bool IsPlatformObjectDestroyed => IsDestroyed || SceneObject.IsDestroyed;
    public Transform CameraTransform => _cameraTransform;
    /// <summary>
    /// Ordered as the search through the scene object's children finds them; use the named
    /// properties below for a particular wheel.
    /// </summary>
    public IReadOnlyList<ICarControllerWheel> Wheels => _allWheelColliders;
    public ICarControllerWheel FrontLeftWheel => FrontLeftWheelCollider;
    public ICarControllerWheel FrontRightWheel => FrontRightWheelCollider;
    public ICarControllerWheel RearRightWheel => RearRightWheelCollider;
    public ICarControllerWheel RearLeftWheel => RearLeftWheelCollider;

    public Vector3 Acceleration => _kinematicsTracker.Acceleration;
    public float ForwardAccelerationF => _kinematicsTracker.ForwardAccelerationF;
    public float SmoothedAccelerationF => _kinematicsTracker.SmoothedAccelerationF;
    public Vector3 SmoothedAcceleration => _kinematicsTracker.SmoothedAcceleration;
    public float SpeedKmh => speed;
    public float MaxSpeedKmh => maxspeed;
    public int EngineRPM => (int)MathF.Round(engineRPM);
    public int MaxEngineRPM => (int)MathF.Round(maxEngineRPM);
    /// <summary>
    /// A share from 0 to 1, not a percentage: 4500 between limits of 1000 and 8000 gives 0.5. Equal
    /// limits would leave no range to map, hence the 0.
    /// </summary>
    public float RPMPercent => maxEngineRPM == minEngineRPM ? 0 : engineRPM.RemapClamped(minEngineRPM, maxEngineRPM, 0, 1);

    public float RawSteerInput => rawInputs.steerInput;
    public float RawThrottleInput => rawInputs.throttleInput;
    public float RawBrakeInput => rawInputs.brakeInput;
    public float RawHandBrakeInput => rawInputs.handbrakeInput;
    public float SteerInput => steerInput;
    /// <summary>
    /// Seconds for which steerInput has stayed on the same side.
    /// </summary>
    public float SteerInputDuration => _steerDuration;

    public bool IsAnyWheelGrounded => isAnyWheelGrounded;
    public bool IsDriftModeTurnedOn => _driftModule.IsDriftModeEnabled;
    public float DriftTransition01 => _driftModule.GetTransitionToDrift01();
    public bool IsDoingDrift => _driftModule.IsDrifting;
    public float DriftAngle => driftAngle;
    public float DriftAngleAbs => driftAngleAbs;

    public bool IsNeutralGear => NGear;
    /// <summary>
    /// currentGear counts from 0, so index 0 is shown as gear 1.
    /// </summary>
    public int CurrentGear => currentGear + 1;
    public bool IsShiftingGear => changingGear;
    /// <summary>
    /// The last request's direction outlives the shift, so it only counts while a gear change runs.
    /// </summary>
    public bool IsShiftingGearUp => changingGear && _isLastShiftRequestUp;
    public bool IsShiftingGearDown => changingGear && !_isLastShiftRequestUp;
    public CarMovementDirection Direction => direction < 0 ? CarMovementDirection.Backward : CarMovementDirection.Forward;
    public bool IsReverse => direction == -1;
    public bool IsCutGas => cutGas;
    /// <summary>
    /// The same flag as IsCutGas, so the two cannot differ.
    /// </summary>
    public bool IsRevLimiter => cutGas;
}
