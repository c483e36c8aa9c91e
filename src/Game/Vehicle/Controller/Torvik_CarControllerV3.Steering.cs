/*
 * Derives MaxSteerAngle from speed curves or a custom angle, as steeringType selects. The setters
 * only store their values; UpdateMaxSteerAngle applies them in the next physics step, after speed
 * has been updated, since the curves depend on it.
 */
namespace Slipline.Game.Vehicle;

// Calculates the steering angle of the front wheels.
public sealed partial class Torvik_CarControllerV3
{
    public float MaxSteerAngle { get; private set; }
    public SteeringType steeringType { get; private set; }

    /// <summary>Set from outside in every frame; 1 has no effect.</summary>
    public float External_SteerAngleCurveMultiplier { get; private set; } = 1;
    public float customSteerAngle { get; private set; }

    // Maximum angle in degrees over km/h. While two presets blend, both curves apply.
    private Curve _steerAngleCurve1 = new();
    private Curve _steerAngleCurve2 = new();

    private float _steerAngleCurve1Multiplier = 1;
    private float _steerAngleCurve2Multiplier = 1;
    /// <summary>
    /// 0 uses only the first curve, 1 only the second.
    /// </summary>
    private float _steerAngleCurveLerp;

    public void SetSteeringType(SteeringType steeringType) => this.steeringType = steeringType;

    public void SetCustomSteerAngle(float angle) => customSteerAngle = Finite(angle, customSteerAngle);

    public void SetCurveSteeringMultiplier(float multiplier) =>
        External_SteerAngleCurveMultiplier = Finite(multiplier, External_SteerAngleCurveMultiplier);

    public float GetMaxSteerAngle() => MaxSteerAngle;

    /// <summary>
    /// The blended angle at the current speed, without the curves' own multipliers or the external
    /// one.
    /// </summary>
    public float GetCurveSteeringOriginalMaxAngle() => SteerAngle(1, 1);

    /// <summary>
    /// A steering type without a case here keeps the last angle.
    /// </summary>
    private void UpdateMaxSteerAngle() =>
        MaxSteerAngle = steeringType switch
        {
            SteeringType.Curve => External_SteerAngleCurveMultiplier * SteerAngle(_steerAngleCurve1Multiplier, _steerAngleCurve2Multiplier),
            SteeringType.Custom => customSteerAngle,
            _ => MaxSteerAngle,
        };

    /// <summary>
    /// Each curve is scaled before the blend: 40 * 1 and 30 * 0.9 at a blend of 0.5 give 33.5.
    /// </summary>
    private float SteerAngle(float multiplier1, float multiplier2) =>
        float.Lerp(
            _steerAngleCurve1.Evaluate(speed) * multiplier1,
            _steerAngleCurve2.Evaluate(speed) * multiplier2,
            Math.Clamp(_steerAngleCurveLerp, 0, 1)
        );
}
