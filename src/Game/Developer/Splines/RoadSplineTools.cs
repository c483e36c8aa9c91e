using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Slipline.Engine.Drawing;
using Slipline.Game.World;

namespace Slipline.Game.Developer;

/// <summary>The base of level-building components that use a road spline.</summary>
public abstract class RoadSplineTool : Component
{
    public IRaceMapSplineBehaviour? Spline { get; set; }

    /// <summary>Initializes the spline if necessary. Returns true once it can be used.</summary>
    [MemberNotNullWhen(true, nameof(Spline))]
    protected bool PrepareSpline()
    {
        if (Spline is { IsInitialized: false })
            Spline.InitializeAsync().Forget();
        return Spline is { IsInitialized: true };
    }
}

/// <summary>Reads its object's position along the road.</summary>
public sealed class RaceMapSplinePointInfo : RoadSplineTool, IUpdate
{
    public float SplineLength { get; private set; }
    public float DistanceAlongSpline { get; private set; }
    public Vector3 ClosestPosition { get; private set; }

    /// <summary>Euler angles.</summary>
    public Vector3 ClosestRotation { get; private set; }

    public void Update()
    {
        if (!PrepareSpline())
            return;
        var closest = Spline.CalculateClosestPoint(Transform.Position);
        SplineLength = Spline.SplineLengthFloat;
        DistanceAlongSpline = Spline.CalculateDistanceFromStart(Transform.Position);
        ClosestPosition = closest.Position;
        ClosestRotation = Angles.ToEuler(closest.Rotation);
    }
}

/// <summary>Places its object at a distance along the road.</summary>
public sealed class RaceMapSplineSnapper : RoadSplineTool, IUpdate
{
    public float DistanceAlongSpline { get; set; }

    /// <summary>X to the right and z along the road; y is not used.</summary>
    public Vector3 PositionOffset { get; set; }

    /// <summary>Euler angles relative to the road's direction.</summary>
    public Vector3 RotationOffset { get; set; }
    public float SplineLength { get; private set; }

    public void Update()
    {
        if (!PrepareSpline())
            return;
        var point = Spline.CalculatePointAtDistance(DistanceAlongSpline, PositionOffset);
        Transform.SetPositionAndRotation(point.Position, point.Rotation * Angles.FromEuler(RotationOffset));
        SplineLength = Spline.SplineLengthFloat;
    }
}

/// <summary>Draws the closest point of the road, with its distance along the road and the object's sideways offset.</summary>
public sealed class SplineClosestPointVisualizer : RoadSplineTool, IDrawGizmos
{
    private readonly SplinePointExtended _point = new();

    public float ForwardArrowLength { get; init; }

    public void DrawGizmos()
    {
        if (!PrepareSpline())
            return;
        Spline.CalculateClosestPoint(Transform.Position, _point);
        GizmosDrawer.Color = new Color(0, 1, 0);
        GizmosDrawer.DrawSphere(_point.Position, 1);
        GizmosDrawer.DrawLine(_point.Position, _point.Position + _point.Forward * ForwardArrowLength);
        GizmosDrawer.DrawText(_point.Position, _point.DistanceFromStart.ToString("0.#", CultureInfo.InvariantCulture));
        GizmosDrawer.Color = new Color(1, 1, 0);
        GizmosDrawer.DrawLine(Transform.Position, _point.Position);
        GizmosDrawer.DrawText(Transform.Position, _point.OffsetX.ToString("0.#", CultureInfo.InvariantCulture));
    }
}
