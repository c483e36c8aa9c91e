namespace Slipline.Game.World;

/// <summary>
/// The line that distances in a race are measured along: a loop at height 0. Every place has a distance from the start and an
/// offset to the side. Objects on the road are snapped to the ground above or below the line.
/// </summary>
public interface IRaceMapSpline
{
    SceneObject SceneObject { get; }
    float SplineLength { get; }
    float SplineLengthFloat { get; }
    bool IsInitialized { get; }
    Task InitializeAsync();
    void Cleanup();

    /// <summary>Wraps a distance into the loop. The start itself gives the full length.</summary>
    float WrapDistance(float distance);

    /// <summary>Fills the caller's object, so that a query in every frame allocates nothing.</summary>
    void CalculateClosestPoint(Vector3 position, SplinePointExtended splinePoint);

    SplinePoint CalculateClosestPoint(Vector3 position);

    /// <summary>The place at a distance. The offset's x moves it to the right, its z further along; y is not used.</summary>
    SplinePoint CalculatePointAtDistance(float distance, Vector3 localOffset);

    float CalculateDistanceFromStart(Vector3 position);

    /// <summary>Whether <see cref="CalculateClosestPoints"/> is supported. If not, callers query each place by itself.</summary>
    bool IsJobsCompatible() => false;

    /// <summary>The closest points to several places in one call.</summary>
    void CalculateClosestPoints(Vector3[] positions, SplinePointJobResult[] results) =>
        throw new NotSupportedException($"A {GetType().Name} answers for one place at a time.");
}

/// <summary>A road spline as a component of a map's spline template.</summary>
public abstract class IRaceMapSplineBehaviour : Component, IRaceMapSpline
{
    public abstract float SplineLength { get; }
    public float SplineLengthFloat => SplineLength;
    public abstract bool IsInitialized { get; }
    public abstract Task InitializeAsync();

    public virtual void Cleanup() { }

    public abstract float WrapDistance(float distance);
    public abstract void CalculateClosestPoint(Vector3 position, SplinePointExtended splinePoint);
    public abstract SplinePoint CalculateClosestPoint(Vector3 position);
    public abstract SplinePoint CalculatePointAtDistance(float distance, Vector3 localOffset);
    public abstract float CalculateDistanceFromStart(Vector3 position);
}
