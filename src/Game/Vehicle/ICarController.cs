using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>How the maximum steering angle is determined.</summary>
public enum SteeringType
{
    Curve = 0,
    Custom = 1,
}

public enum CarMovementDirection
{
    Forward = 0,
    Backward = 1,
}

/// <summary>
/// The interface of a car with a full controller, such as the player's and every opponent's. During a race, the race's
/// systems update it once a frame and once a physics step. Speeds are in km/h, angles in degrees.
/// </summary>
public interface ICarController
{
    event Action? onDriftModeEnabled;
    event Action? onDriftModeDisabled;
    event Action<float>? onTransitionFromDriftToStableTraction;
    event Action? onStableTraction;
    event Action? onStartDrift;
    event Action<Collision>? onCollision;

    /// <summary>Raised for each crash that is more than a touch. Landings on the road only raise <see cref="onCollision"/>.</summary>
    event Action<Crash>? Crashed;

    bool IsPlatformObjectDestroyed { get; }
    Transform Transform { get; }

    /// <summary>The transform that cameras follow. It moves more smoothly than the car.</summary>
    Transform CameraTransform { get; }

    RigidBody Body { get; }
    IReadOnlyList<ICarControllerWheel> Wheels { get; }
    ICarControllerWheel FrontLeftWheel { get; }
    ICarControllerWheel FrontRightWheel { get; }
    ICarControllerWheel RearRightWheel { get; }
    ICarControllerWheel RearLeftWheel { get; }

    Vector3 Acceleration { get; }
    float ForwardAccelerationF { get; }
    float SmoothedAccelerationF { get; }
    Vector3 SmoothedAcceleration { get; }
    float SpeedKmh { get; }
    float MaxSpeedKmh { get; }
    int EngineRPM { get; }
    int MaxEngineRPM { get; }

    float RawSteerInput { get; }
    float RawThrottleInput { get; }
    float RawBrakeInput { get; }
    float RawHandBrakeInput { get; }
    float MaxSteerAngle { get; }
    float SteerInput { get; }
    float SteerInputDuration { get; }
    float NoSteerInputDuration { get; }
    float NoRawSteerInputDuration { get; }

    bool IsAnyWheelGrounded { get; }
    bool IsDriftModeTurnedOn { get; }
    float DriftTransition01 { get; }
    bool IsDoingDrift { get; }
    bool IsDoingDriftDonuts { get; }
    float DriftAngle { get; }
    float DriftAngleAbs { get; }

    bool IsNeutralGear { get; }

    /// <summary>First gear is 1.</summary>
    int CurrentGear { get; }

    bool IsShiftingGear { get; }
    bool IsShiftingGearUp { get; }
    bool IsShiftingGearDown { get; }
    CarMovementDirection Direction { get; }

    /// <summary>Lets the car update itself, as it does outside a race.</summary>
    void EnableAutomaticUpdate();
    void DisableAutomaticUpdate();
    void OnUpdate();
    void OnFixedUpdate(GameEntity? car);

    /// <summary>In radians per second.</summary>
    void SetMaxAngularVelocity(float maxAngularVelocity);

    void InitializeDriftModule(bool isDriftModeTurnedOn);
    void TurnOnDriftMode();
    void TurnOffDriftMode();

    void SetSteeringType(SteeringType steeringType);
    float GetMaxSteerAngle();
    float GetCurveSteeringOriginalMaxAngle();
    void SetCurveSteeringMultiplier(float multiplier);
    void SetCustomSteerAngle(float angle);
    void EnableCounterSteering();
    void DisableCounterSteering();

    void SetMaxSpeedKmh(float maxSpeedKmh);
    void SetMaxEngineTorque(float torque);
    void SetBrakeTorque(float torque);

    /// <summary>-1 to 1, for half to one and a half times the engine's power.</summary>
    void SetRelativePower(float relativePower);

    void SetIsNeutralGear(bool isNeutralGear);
    void SetIsAutomaticGearbox(bool isAutomaticGearbox);
    void ShiftGearUp();
    void ShiftGearDown();

    /// <summary>Steer is -1 to 1, the others 0 to 1. The values apply until the next call.</summary>
    void OverrideInputs(float steer, float throttle, float brake, float handbrake);

    /// <summary>Moves the car and stops it.</summary>
    void Teleport(Vector3 position, Quaternion rotation);

    /// <summary>Copies another car's engine and gears, scaled to this car's mass and wheels.</summary>
    void CopySettingsFrom(ICarController other);

    void SetRacingBehaviour();
    void SetDriftBehaviour();
    void SetTransitionFromRacingToDriftBehaviour(float transition01);
    void SetTransitionFromDriftToRacingBehaviour(float transition01);
}
