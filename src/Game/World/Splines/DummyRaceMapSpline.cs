/*
 * Answers a race's spline queries with constants and is ready from the start: one fixed point for
 * a place, 0 for a distance from the start, and a length of 100. Distances come back unwrapped.
 */
namespace Slipline.Game.World;

/// <summary>The spline of maps without a road: every place is the origin, facing in the map's spawn direction.</summary>
public sealed class DummyRaceMapSpline(Vector3 eulerAngles) : IRaceMapSpline
{
    private const float Length = 100;

    private readonly SplinePoint _origin = new(Vector3.Zero, Angles.FromEuler(eulerAngles));

    public SceneObject SceneObject => throw new InvalidOperationException("A map without a road has no spline object.");
    public float SplineLength => Length;
    public float SplineLengthFloat => Length;
    public bool IsInitialized => true;

    public Task InitializeAsync() => Task.CompletedTask;

    public void Cleanup() { }

    public float WrapDistance(float distance) => distance;

    public void CalculateClosestPoint(Vector3 position, SplinePointExtended splinePoint) { }

    public SplinePoint CalculateClosestPoint(Vector3 position) => _origin;

    public SplinePoint CalculatePointAtDistance(float distance, Vector3 localOffset) => _origin;

    public float CalculateDistanceFromStart(Vector3 position) => 0;

    /// <summary>
    /// Leaves the results untouched. IsJobsCompatible keeps its default of false, which tells
    /// callers to query each place by itself.
    /// </summary>
    public void CalculateClosestPoints(Vector3[] positions, SplinePointJobResult[] results) { }
}
