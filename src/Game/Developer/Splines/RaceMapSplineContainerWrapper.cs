/*
 * Lets level tools query a plain spline container as if it were a road. World positions are
 * brought into the container's space to search the spline, and PointAt brings the result back to
 * world space. Distances are measured on the spline itself, in the container's space. The spline
 * is picked once, at construction, so an existing wrapper does not notice when the container's
 * first spline is replaced.
 */
using Slipline.Game.World;

namespace Slipline.Game.Developer;

/// <summary>Adapts the first spline of a container to the interface of a road, for level tools. Too slow for a race.</summary>
public sealed class RaceMapSplineContainerWrapper(SplineContainer container) : IRaceMapSpline
{
    private readonly BezierSpline _spline = container.Splines.FirstOrDefault() ?? new BezierSpline([], isClosed: false);

    public SceneObject SceneObject => container.SceneObject;
    public float SplineLength => _spline.Length;
    public float SplineLengthFloat => SplineLength;
    public bool IsInitialized => true;

    public Task InitializeAsync() => Task.CompletedTask;

    public void Cleanup() { }

    public float WrapDistance(float distance)
    {
        // The remainder by a length of zero would be NaN.
        if (SplineLength <= 0)
            return 0;
        // With a length of 100, 130 becomes 30, 100 becomes 0, and -30 becomes 100 - 30 = 70.
        return distance >= 0 ? distance % SplineLength : SplineLength + distance % SplineLength;
    }

    public void CalculateClosestPoint(Vector3 position, SplinePointExtended splinePoint)
    {
        var distance = NearestDistance(position);
        var point = PointAt(distance);
        splinePoint.Position = point.Position;
        splinePoint.Up = point.Up;
        splinePoint.Forward = point.Forward;
        splinePoint.DistanceFromStart = WrapDistance(distance);
        splinePoint.OffsetX = SplineMaths.OffsetX(position, point.Position, point.Forward);
    }

    public SplinePoint CalculateClosestPoint(Vector3 position) => PointAt(NearestDistance(position));

    public SplinePoint CalculatePointAtDistance(float distance, Vector3 localOffset)
    {
        // Z is added before wrapping, so it follows the curve and can pass the start; X then moves
        // sideways from the point reached.
        var point = PointAt(WrapDistance(distance + localOffset.Z));
        return point with { Position = point.Position + point.Right * localOffset.X };
    }

    public float CalculateDistanceFromStart(Vector3 position) => WrapDistance(NearestDistance(position));

    public void CalculateClosestPoints(Vector3[] positions, SplinePointJobResult[] results) { }

    private float NearestDistance(Vector3 position) => _spline.NearestDistance(container.Transform.InverseTransformPoint(position));

    private SplinePoint PointAt(float distance)
    {
        var (position, tangent) = _spline.EvaluateAtDistance(distance);
        var transform = container.Transform;
        // Normalizing a zero tangent would give NaN, so a degenerate point gets a zero forward
        // vector instead.
        var forward = tangent.Length() > 1e-5f ? Vector3.Normalize(transform.TransformDirection(tangent)) : Vector3.Zero;
        var up = Vector3.Transform(Vector3.UnitY, Angles.LookRotation(forward, transform.Up));
        return new SplinePoint(transform.TransformPoint(position), up, forward);
    }
}
