namespace Slipline.Engine.Physics;

/// <summary>
/// How much grip a tyre has by how much it slips: up from nothing to the extremum, down to the asymptote, level from there.
/// The values are parts of the wheel's load.
/// </summary>
public record struct FrictionCurve(float ExtremumSlip, float ExtremumValue, float AsymptoteSlip, float AsymptoteValue, float Stiffness = 1)
{
    public readonly float Evaluate(float slip)
    {
        slip = MathF.Abs(slip);
        var value =
            slip < ExtremumSlip ? ExtremumValue * slip / ExtremumSlip
            : slip < AsymptoteSlip ? float.Lerp(ExtremumValue, AsymptoteValue, (slip - ExtremumSlip) / (AsymptoteSlip - ExtremumSlip))
            : AsymptoteValue;
        return value * Stiffness;
    }
}
