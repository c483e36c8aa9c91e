using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>Where the largest steer angle comes from.</summary>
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
/// A full car, as the rest of the game drives it and reads it: the player's and every opponent's. In a race it does
/// nothing by itself: the race updates it once a frame and once a physics step. Speeds are km/h, angles degrees.
/// </summary>
public interface ICarController
{
    event Action? onDriftModeEnabled;
    event Action? onDriftModeDisabled;
    event Action<float>? onTransitionFromDriftToStableTraction;
    event Action? onStableTraction;
    event Action? onStartDrift;
    event Action<Collision>? onCollision;

    bool IsPlatformObjectDestroyed { get; }
    Transform Transform { get; }

    /// <summary>What cameras follow: calmer than the car itself.</summary>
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

    /// <summary>Lets the car update itself: outside a race.</summary>
    void EnableAutomaticUpdate();
    void DisableAutomaticUpdate();
    void OnUpdate();
    void OnFixedUpdate(GameEntity? car);

    /// <summary>Radians per second.</summary>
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

    /// <summary>-1 to 1: from half the engine's power to one and a half times.</summary>
    void SetRelativePower(float relativePower);

    void SetIsNeutralGear(bool isNeutralGear);
    void SetIsAutomaticGearbox(bool isAutomaticGearbox);
    void ShiftGearUp();
    void ShiftGearDown();

    /// <summary>Steer -1 to 1, the others 0 to 1. They hold until the next call.</summary>
    void OverrideInputs(float steer, float throttle, float brake, float handbrake);

    /// <summary>Puts the car to another place, standing still.</summary>
    void Teleport(Vector3 position, Quaternion rotation);

    /// <summary>Takes over another car's engine and gears, scaled to this car's mass and wheels.</summary>
    void CopySettingsFrom(ICarController other);

    void SetRacingBehaviour();
    void SetDriftBehaviour();
    void SetTransitionFromRacingToDriftBehaviour(float transition01);
    void SetTransitionFromDriftToRacingBehaviour(float transition01);
}
