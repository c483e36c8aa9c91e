namespace Slipline.Engine.Physics;

/// <summary>
/// A tyre's grip by its slip: rises from 0 to the extremum, falls to the asymptote, and stays there. The values are factors
/// of the wheel's load.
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
