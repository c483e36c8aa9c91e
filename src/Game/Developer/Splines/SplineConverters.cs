/*
 * Converts between closed roads and editable splines, one component for each direction. Both go
 * through world space: knots are moved into the target container's space, and sampled points are
 * moved out of the source container's space. ConvertNow checks its references first, and logs the
 * problem and leaves the target unchanged if one is missing.
 */
using Slipline.Game.World;

namespace Slipline.Game.Developer;

/// <summary>Copies the knots of a road into the first spline of a container.</summary>
public sealed class ProjectedToSplineContainer : Component
{
    public RaceMapProjectedSpline? Source { get; set; }
    public SplineContainer? Target { get; set; }

    public void ConvertNow()
    {
        if (Target == null || Source?.Curve is not { } road)
        {
            Log.Error(Target == null ? "The target container is missing." : "The source spline is missing.");
            return;
        }
        var spline = BezierSpline.SmoothThrough([.. road.Knots.Select(Target.Transform.InverseTransformPoint)], isClosed: true);
        // Only the first spline is replaced, so the others keep their indices; an empty container
        // just gains one.
        if (Target.Splines.Count > 0)
            Target.Splines.RemoveAt(0);
        Target.Splines.Insert(0, spline);
        Log.Info($"Converted {road.Knots.Count} points to the container \"{Target.SceneObject.Name}\".");
    }
}

/// <summary>Converts one spline of a container to a road. A road is always closed and lies at height 0.</summary>
public sealed class SplineContainerToProjected : Component
{
    /// <summary>A road's knots have no tangents, so additional points between the knots keep the shape.</summary>
    private const int PointsPerSpan = 4;

    public SplineContainer? Source { get; set; }
    public RaceMapProjectedSpline? Target { get; set; }
    public int SplineIndex { get; set; }

    public void ConvertNow()
    {
        if (FindProblem() is { } problem)
        {
            Log.Error(problem);
            return;
        }
        var spline = Source!.Splines[SplineIndex];
        // An open spline without spans would still ask for one point below, so it is stopped here.
        if (spline.SpanCount == 0)
        {
            Log.Warning("Source spline is empty.");
            return;
        }
        // Five spans give 20 points if closed, because the last span ends at the first point. An
        // open spline needs a 21st point for its far end.
        var points = new Vector3[spline.SpanCount * PointsPerSpan + (spline.IsClosed ? 0 : 1)];
        // The whole part of the parameter selects the span and the fraction the place in it: i = 6
        // gives 1.5, the middle of the second span.
        for (var i = 0; i < points.Length; i++)
            points[i] = Source.Transform.TransformPoint(spline.Evaluate((float)i / PointsPerSpan).Position);
        Target!.Curve = new RoadCurve(points);
        Log.Info($"Converted {spline.Knots.Count} knots (closed: {spline.IsClosed}) to \"{Target.SceneObject.Name}\".");
    }

    /// <summary>
    /// Returns the first problem found, or null if ConvertNow may use Source, Target and
    /// SplineIndex. The order matters: Source is checked before its splines are read, and an empty
    /// container before the range is printed.
    /// </summary>
    private string? FindProblem()
    {
        if (Source == null)
            return "The source container is missing.";
        if (Source.Splines.Count == 0)
            return "Source container has no splines.";
        if (SplineIndex < 0 || SplineIndex >= Source.Splines.Count)
            return $"splineIndex {SplineIndex} out of range (0..{Source.Splines.Count - 1}).";
        return Target == null ? "The target spline is missing." : null;
    }
}
