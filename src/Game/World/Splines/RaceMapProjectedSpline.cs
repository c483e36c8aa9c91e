/*
 * Converts between race distances and places by projecting onto a RoadCurve. Race distance 0 lies
 * at StartDistanceOffset on the curve, so queries by position subtract that offset and queries by
 * distance add it, and both wrap the result. Curve has to be set first; IsInitialized turns true
 * once InitializeAsync has waited its frames.
 */
namespace Slipline.Game.World;

/// <summary>A road spline that answers queries by projection onto its curve.</summary>
public sealed class RaceMapProjectedSpline : IRaceMapSplineBehaviour
{
    private const int FramesToSettle = 2;

    private bool _isStartedInitialization;
    private bool _isInitialized;

    /// <summary>The road's curve. Has to be set before the spline is initialized.</summary>
    public RoadCurve? Curve { get; set; }

    /// <summary>Distance along the curve at which the race's distance 0 lies.</summary>
    public float StartDistanceOffset { get; init; }

    public override float SplineLength => Line.Length;
    public override bool IsInitialized => _isInitialized;

    private RoadCurve Line => Curve ?? throw new InvalidOperationException($"The road spline \"{SceneObject.Name}\" has no curve.");

    public override async Task InitializeAsync()
    {
        if (_isStartedInitialization)
            return;
        _isStartedInitialization = true;
        // Reading Line throws if Curve is null, so a missing curve shows here and not in the first
        // query.
        _ = Line;
        await FrameTasks.Current.Frames(FramesToSettle);
        _isInitialized = true;
    }

    /// <summary>
    /// For a length of 1000, 1250 gives 250 and -30 gives 970. The ends differ: 0 and -1000 give
    /// 1000, but 1000 gives 0.
    /// </summary>
    public override float WrapDistance(float distance) =>
        distance > 0 ? distance % SplineLength : SplineLength - MathF.Abs(distance) % SplineLength;

    public override void CalculateClosestPoint(Vector3 position, SplinePointExtended splinePoint)
    {
        var (distance, closest, forward) = Line.Project(position);
        splinePoint.DistanceFromStart = WrapDistance(distance - StartDistanceOffset);
        splinePoint.Position = closest;
        splinePoint.Up = Vector3.UnitY;
        splinePoint.Forward = forward;
        splinePoint.OffsetX = SplineMaths.OffsetX(position, closest, forward);
    }

    public override SplinePoint CalculateClosestPoint(Vector3 position)
    {
        var (_, closest, forward) = Line.Project(position);
        return new SplinePoint(closest, Vector3.UnitY, forward);
    }

    public override SplinePoint CalculatePointAtDistance(float distance, Vector3 localOffset)
    {
        // Undoes the shift of the queries by position: with an offset of 200 on a loop of 1000,
        // curve distance 50 is race distance 850, and 850 + 200 wraps back to 50.
        var (position, forward) = Line.At(WrapDistance(distance + StartDistanceOffset + localOffset.Z));
        return new SplinePoint(position + SplineMaths.RightOf(forward) * localOffset.X, Vector3.UnitY, forward);
    }

    public override float CalculateDistanceFromStart(Vector3 position) =>
        WrapDistance(Line.Project(position).Distance - StartDistanceOffset);
}
