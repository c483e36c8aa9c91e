namespace Slipline.Game.Garage;

/// <summary>
/// The bodywork around a wheel. Limits the wheel's position so that the tyre does not cut through the body. Lengths are
/// in metres.
/// </summary>
/// <param name="Surface">Points on the outside of the body, from the wheel's hub at rest: x outward, y up, z forward.</param>
/// <param name="Headroom">From the tread at rest up to the bodywork above it.</param>
public sealed record WheelArch(float TyreRadius, float TyreWidth, IReadOnlyList<Vector3> Surface, float Headroom)
{
    /// <summary>Distance between the tyre and the surface.</summary>
    private const float Clearance = 0.006f;

    /// <summary>How much closer the body may be between two points of <see cref="Surface"/> than at them.</summary>
    private const float SampleSlack = 0.012f;

    /// <summary>Distance from the arch at which a tyre starts to move inwards, so that it does not jump.</summary>
    private const float Approach = 0.014f;

    /// <summary>The tread's share of the tyre's width.</summary>
    private const float TreadShare = 0.72f;

    /// <summary>The shoulder's share of the tyre's radius.</summary>
    private const float ShoulderShare = 0.08f;

    /// <summary>How far a wheel can rise. Camber reduces it, since it lifts one edge of the tread.</summary>
    public float MaxRise(float camber) => Headroom - TyreWidth / 2 * MathF.Abs(MathF.Sin(camber * Angles.ToRadians));

    /// <summary>
    /// The largest offset up to the wanted one at which the wheel fits. Negative if the wheel has to move inwards.
    /// </summary>
    /// <param name="rise">How far the wheel is pushed up into the arch.</param>
    public float FitOffset(float offset, float camber, float rise)
    {
        var (sin, cos) = MathF.SinCos(camber * Angles.ToRadians);
        var halfWidth = TyreWidth / 2;
        var excess = 0f;
        foreach (var point in Surface)
        {
            var height = point.Y - rise;
            // Camber lifts one edge of the tread.
            var depth = TyreRadius + halfWidth * TreadShare * MathF.Abs(sin) - float.Hypot(height, point.Z);
            var wall = halfWidth * (depth + SampleSlack).RemapClamped(0, ShoulderShare * TyreRadius, TreadShare, 1);
            var outside = offset + (wall - height * sin) / cos - point.X + Clearance;
            excess = MathF.Max(excess, outside * depth.RemapClamped(-Approach, 0, 0, 1));
        }
        return offset - excess;
    }
}
