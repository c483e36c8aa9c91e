using Slipline.Engine.Physics;

namespace Slipline.Game.Presentation;

// The settings of ThirdPersonCameraBehaviour, in metres, degrees, seconds and km/h.

/// <summary>Where the chase camera stands behind a car.</summary>
public sealed record TPVCameraConfigEntity(float Distance, float Height, float Angle)
{
    public string Name { get; init; } = "";

    /// <summary>How far the camera falls back at full throttle.</summary>
    public float AccelerationDistance { get; } = 0.28875f;
}

public sealed record TPVBaseVariables
{
    /// <summary>The camera turns about this axis with the car. An axis that is not locked stays at 0.</summary>
    public bool LockX { get; init; } = true;
    public bool LockY { get; init; } = true;
    public bool LockZ { get; init; } = true;
    public Vector3 Offset { get; init; }

    /// <summary>Added to the distance while the car spins on the spot.</summary>
    public float DonutsDistance { get; init; }
    public float Distance { get; set; }
    public float Height { get; set; }
    public float Pitch { get; set; }
}

/// <summary>The tilt in force: all but the maximum speed is blended from the racing and the drift values every frame.</summary>
public sealed record TPVTiltVariablesShared
{
    public float TiltSmoothDampMaxSpeed { get; init; } = 3;
    public float TiltSmoothDampSpeed { get; set; }
    public float MaxTiltAngle { get; set; }
    public float TiltMultiplier { get; set; }
    public float SteerTiltMultiplier { get; set; }
    public float NoSteerInputDurationToZeroTilt { get; set; }
}

public sealed record TPVTiltVariables
{
    /// <summary>A smoothing time.</summary>
    public float TiltSmoothDampSpeed { get; init; }
    public RemapValue MaxTiltAngleFromSpeed { get; init; } = new(0, 1, 0, 0);

    /// <summary>Tilts by the sideways velocity. At 0 the tilt builds up from the steering instead.</summary>
    public float TiltMultiplier { get; init; }
    public float SteerTiltMultiplier { get; init; }
    public float NoSteerInputDurationToZeroTilt { get; init; }
}

/// <summary>The damping in force, blended from the racing and the drift values every frame.</summary>
public sealed record TPVRotationDampingShared
{
    public float RotationDamping { get; set; }
    public float RotationDampingNoSteerInput { get; set; }
}

/// <summary>The camera's smoothing time is 1 minus the damping, so 1 is rigid.</summary>
public sealed record TPVRotationDamping(float RotationDamping = 0, float RotationDampingNoSteerInput = 0);

public sealed record TPVFov
{
    public float Fov { get; set; } = 63;
    public Curve AdditionalFOVFromSpeed { get; init; } = Curve.Constant(0);
}

public sealed record TPVAutoReverse
{
    public bool AutoReverse { get; init; } = true;
    public float DurationToReachReverseAngle { get; init; } = 0.3f;
    public int ReverseAngle { get; init; } = 180;
    public float ReverseOrbitSmoothDamp { get; init; } = 0.15f;
}

public sealed record TPVOrbit
{
    public bool UseOrbit { get; set; }

    /// <summary>How long the view stays where the player dragged it.</summary>
    public float OrbitDuration { get; set; }
    public float TransitionDurationFromOrbit { get; init; }

    /// <summary>Degrees per pixel.</summary>
    public float OrbitSensitivity { get; init; } = 0.05f;
    public Vector2 OrbitPitchClamp { get; init; }
    public float OrbitSmoothDamp { get; init; } = 0.05f;
    public bool UseOcclusion { get; init; }

    /// <summary>What must not stand between the car and the camera.</summary>
    public int OcclusionLayerMask { get; init; } = PhysicsWorld.AllLayers;

    /// <summary>What the camera must not be inside of.</summary>
    public int OverlapOcclusionLayerMask { get; init; } = PhysicsWorld.AllLayers;
}

public sealed record TPVCollisions(bool TPSCollision = true, float CollisionPositionMultiplier = 1, float CollisionRotationMultiplier = 1);

public sealed record TPVShake(
    bool TPSShake = true,
    Vector2 ShakeSpeedRange = default,
    float ShakeFrequency = 3,
    float ShakeMagnitude = 0.1f
);

public sealed record TPVDynamic
{
    public bool Dynamic { get; init; }

    /// <summary>Scales all dynamic effects. Blended from the racing and the drift value every frame.</summary>
    public float DynamicMultiplier { get; set; }
    public float DynamicMultiplierRacing { get; init; }
    public float DynamicMultiplierDrift { get; init; }
    public Curve DynamicPositionFallOffFromSpeed { get; init; } = Curve.Constant(0);
    public float DynamicPositionMultiplier { get; init; }
    public float DynamicVerticalPositionMultiplier { get; init; }
    public Curve DynamicPitchFallOffFromSpeed { get; init; } = Curve.Constant(0);
    public float DynamicPitchMultiplier { get; init; }
}

public sealed record TPVModificatorGearShift(
    float ShiftGearUpDurationIn = 0,
    float ShiftGearUpDurationOut = 0,
    float ShiftGearUpFovModificator = 0
);

public sealed record TPVPlayerStatesModificators
{
    /// <summary>Of <see cref="CameraStateProgress"/>, per second.</summary>
    public float MaxSpeed { get; init; }
    public float DurationFromNormalToAcceleration { get; init; }
    public float DurationFromAccelerationToNormal { get; init; }
    public float DurationFromNormalToBrake { get; init; }
    public float DurationFromBrakeToNormal { get; init; }
    public TPVModificators NormalState { get; init; }
    public TPVModificators AccelerationState { get; init; }
    public TPVModificators BrakeState { get; init; }

    /// <summary>From -1 when braking to 1 when accelerating.</summary>
    public float CameraStateProgress { get; set; }
}

/// <summary>Added to the camera's distance, height and pitch.</summary>
public readonly record struct TPVModificators(float DistanceModificator, float HeightModificator, float PitchModificator)
{
    public static TPVModificators Lerp(TPVModificators from, TPVModificators to, float progress)
    {
        var t = Math.Clamp(progress, 0, 1);
        return new(
            float.Lerp(from.DistanceModificator, to.DistanceModificator, t),
            float.Lerp(from.HeightModificator, to.HeightModificator, t),
            float.Lerp(from.PitchModificator, to.PitchModificator, t)
        );
    }

    public TPVModificators Multiply(float factor) =>
        new(DistanceModificator * factor, HeightModificator * factor, PitchModificator * factor);
}
