/*
 * Describes one handling preset as plain values that are set at creation and only read afterwards.
 * The car controller applies a preset by copying from it, and can mix two of them during a
 * transition. Flags, enums and nested settings then come whole from one preset, while strengths
 * and forces are interpolated, so a new value has to be put in one of these two groups.
 */
namespace Slipline.Game.Vehicle;

/// <summary>
/// Cannot be interpolated, so in a transition it changes in one step with the flags.
/// </summary>
public enum SteerHelperVersion
{
    Default = 0,
    Pro = 1,
}

/// <summary>How the centre of mass moves while the car turns.</summary>
public enum COMAssisterTypes
{
    Off = 0,
    Slight = 1,
    Medium = 2,
    Opposite = 3,
}

/// <summary>A handling preset: driving aids, steering and grip.</summary>
public sealed record BehaviorType
{
    public string behaviorName { get; init; } = "New Behavior";

    public bool ABS { get; init; }
    public bool ESP { get; init; }
    public bool TCS { get; init; }
    public float TCSStrength { get; init; } = 0.1f;

    public bool steeringHelper { get; init; } = true;
    public SteerHelperVersion steerHelperVersion { get; init; }
    public float steerHelperLinearVelStrength { get; init; } = 0.1f;
    public float steerHelperAngularVelStrength { get; init; } = 0.1f;
    public bool tractionHelper { get; init; } = true;
    /// <summary>
    /// Replaced by an OverrideBehaviourConfig that overrides traction, as is
    /// angularDragHelperStrength by one that overrides angular drag.
    /// </summary>
    public float tractionHelperStrength { get; init; } = 0.1f;

    public bool angularDragHelper { get; init; }
    public float angularDragHelperStrength { get; init; } = 0.1f;
    /// <summary>
    /// While this or angularDragHelper is on, applying the preset leaves the body's damping alone
    /// and angularDrag has no effect.
    /// </summary>
    public bool useAngularDragFromSpeedHelper { get; init; }
    /// <summary>
    /// Null unless the preset gives a curve, unlike the other curves and settings here, which start
    /// with an instance.
    /// </summary>
    public Curve? angularDragFromSpeedCurve { get; init; }

    /// <summary>Angular drag while neither of the aids above sets it.</summary>
    public float angularDrag { get; init; } = 0.1f;

    /// <summary>
    /// Stays paired with this preset's own curve, even while two presets are mixed.
    /// </summary>
    public float steeringAngleCurveMultiplier { get; init; } = 1;

    /// <summary>Maximum steering angle in degrees over speed in km/h.</summary>
    public Curve steeringAngleCurve { get; init; } = new(new CurveKey(0, 40), new(50, 20), new(100, 11), new(150, 6), new(200, 5));

    public float steeringSpeed { get; init; } = 1;
    public bool useInstantSteerWhenSwitchSide { get; init; } = true;
    public bool limitSteering { get; init; } = true;
    public bool counterSteering { get; init; } = true;
    /// <summary>
    /// Taken over together with its flag and not interpolated, so the numbers inside jump at the
    /// switching point. The same goes for the other settings objects.
    /// </summary>
    public CounterSteerSettings counterSteerSettings { get; init; } = new();
    public bool visualCounterSteeringWhileDrift { get; init; }
    public VisualCounterSteerSettings visualCounterSteerSettings { get; init; } = new();

    public COMAssisterTypes comAssister { get; init; }
    public float gearShiftingDelay { get; init; } = 0.15f;
    public float gearShiftingDelayManualGearbox { get; init; } = 0.2f;
    public float engineBrakeForce { get; init; }
    public float antiRollForce { get; init; } = 1000;
    public float antiPitchForce { get; init; }
    /// <summary>
    /// Interpolated separately from downForcePro; the controller keeps the two results in separate
    /// fields.
    /// </summary>
    public float downForceDefault { get; init; }
    public float downForcePro { get; init; }

    public bool useAntiFrontHitHelper { get; init; }
    public AntiFrontHitHelperSettings antiFrontHitHelperSettings { get; init; } = new();
    public bool useDriftSteerHelper { get; init; }
    public DriftSteerHelperSettings driftSteerHelperSettings { get; init; } = new();
    public bool useDriftKeepAngle { get; init; }
    public DriftKeepAngleSettings driftKeepAngleSettings { get; init; } = new();
    public bool useSplineAlignedDriftStabilization { get; init; }
    public SplineAlignedDriftStabilizationSettings splineAlignedDriftStabilizationSettings { get; init; } = new();
    public bool useDonutDriftForce { get; init; }
    public DonutDriftSettings donutDriftSettings { get; init; } = new();

    /// <summary>
    /// SetBehaviourLerped does not copy the four wheel values. The controller passes the whole
    /// preset to each wheel collider instead.
    /// </summary>
    public WheelParams frontWheelForward { get; init; }
    public WheelParams frontWheelSideways { get; init; }
    public WheelParams rearWheelForward { get; init; }
    public WheelParams rearWheelSideways { get; init; }
}
