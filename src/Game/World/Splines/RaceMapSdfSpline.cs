/*
 * Wraps another road spline and answers one query, the one that fills the caller's object, from a
 * baked distance field; the rest goes to the wrapped spline. The field has to be baked from the
 * same road, since callers cannot tell its answers from those of the fallback.
 */
namespace Slipline.Game.World;

/// <summary>
/// Reads the closest point from a distance field. Where the field is empty, and for all other queries, it uses the road's own
/// spline.
/// </summary>
public sealed class RaceMapSdfSpline(IRaceMapSplineBehaviour spline, SdfTexture texture) : IRaceMapSplineBehaviour
{
    public override float SplineLength => spline.SplineLength;
    public override bool IsInitialized => spline.IsInitialized;

    public override Task InitializeAsync() => spline.InitializeAsync();

    public override void Cleanup() => spline.Cleanup();

    public override float WrapDistance(float distance) => spline.WrapDistance(distance);

    public override void CalculateClosestPoint(Vector3 position, SplinePointExtended splinePoint)
    {
        if (!SdfUtils.TryCalculateClosestPoint(position, texture, out var found))
        {
            spline.CalculateClosestPoint(position, splinePoint);
            return;
        }
        (splinePoint.DistanceFromStart, splinePoint.OffsetX, splinePoint.Position, splinePoint.Forward) = found;
        // The field stores no up vector, and the reused object may still hold another one.
        splinePoint.Up = Vector3.UnitY;
    }

    /// <summary>
    /// Computed by the wrapped spline, so it can differ slightly from the interpolated answer of
    /// the other overload.
    /// </summary>
    public override SplinePoint CalculateClosestPoint(Vector3 position) => spline.CalculateClosestPoint(position);

    public override SplinePoint CalculatePointAtDistance(float distance, Vector3 localOffset) =>
        spline.CalculatePointAtDistance(distance, localOffset);

    public override float CalculateDistanceFromStart(Vector3 position) => spline.CalculateDistanceFromStart(position);
}
