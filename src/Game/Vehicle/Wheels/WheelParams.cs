/*
 * Holds the four numbers of a friction curve, blends two sets of them, and writes them to the
 * forward or sideways curve of a wheel.
 */
using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>The shape of a friction curve, without the stiffness, which belongs to the wheel.</summary>
public readonly record struct WheelParams(float extremumSlip, float extremumValue, float asymptoteSlip, float asymptoteValue)
{
    public static WheelParams Lerp(WheelParams from, WheelParams to, float lerp01)
    {
        // Keeps the blend between the two curves: 1.5 counts as 1, where float.Lerp alone would
        // run past the end.
        lerp01 = Math.Clamp(lerp01, 0, 1);
        return new WheelParams(
            float.Lerp(from.extremumSlip, to.extremumSlip, lerp01),
            float.Lerp(from.extremumValue, to.extremumValue, lerp01),
            float.Lerp(from.asymptoteSlip, to.asymptoteSlip, lerp01),
            float.Lerp(from.asymptoteValue, to.asymptoteValue, lerp01)
        );
    }

    public static void AssignForward(WheelCollider wheel, WheelParams values) =>
        wheel.ForwardFriction = values.SetFrictionCurves(wheel.ForwardFriction);

    public static void AssignSideways(WheelCollider wheel, WheelParams values) =>
        wheel.SidewaysFriction = values.SetFrictionCurves(wheel.SidewaysFriction);

    /// <summary>
    /// Carries over the old curve's stiffness, so that a change of handling does not undo the value
    /// set in the physics step.
    /// </summary>
    private FrictionCurve SetFrictionCurves(FrictionCurve curve) =>
        new(extremumSlip, extremumValue, asymptoteSlip, asymptoteValue, curve.Stiffness);
}
