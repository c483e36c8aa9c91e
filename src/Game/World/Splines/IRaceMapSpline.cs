namespace Slipline.Game.World;

/// <summary>
/// The line that a race is measured along: a loop at height 0 on which every place has a distance from the start and an
/// offset to the side. Wherever the road itself climbs, things are put on the ground above or below the line.
/// </summary>
public interface IRaceMapSpline
{
    SceneObject SceneObject { get; }
    float SplineLength { get; }
    float SplineLengthFloat { get; }
    bool IsInitialized { get; }
    Task InitializeAsync();
    void Cleanup();

    /// <summary>Any distance brought into the loop. The start itself answers with the full length.</summary>
    float WrapDistance(float distance);

    /// <summary>Fills the caller's record, so that a query every frame costs no memory.</summary>
    void CalculateClosestPoint(Vector3 position, SplinePointExtended splinePoint);

    SplinePoint CalculateClosestPoint(Vector3 position);

    /// <summary>The place at a distance. The offset's x moves it to the right, its z goes further along; y is not used.</summary>
    SplinePoint CalculatePointAtDistance(float distance, Vector3 localOffset);

    float CalculateDistanceFromStart(Vector3 position);

    /// <summary>Whether <see cref="CalculateClosestPoints"/> may be asked. Where not, callers ask place by place.</summary>
    bool IsJobsCompatible() => false;

    /// <summary>The closest points of many places at once.</summary>
    void CalculateClosestPoints(Vector3[] positions, SplinePointJobResult[] results) =>
        throw new NotSupportedException($"A {GetType().Name} answers for one place at a time.");
}

/// <summary>A road spline that lives on a map's spline template.</summary>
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
