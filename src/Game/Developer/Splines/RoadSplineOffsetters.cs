using Slipline.Engine.Motion;

namespace Slipline.Game.Developer;

/// <summary>Moves its object along the road by an offset. All lengths are in metres.</summary>
public sealed class RaceMapSplineOffsetter : RoadSplineTool, IUpdate
{
    /// <summary>Without it, the object is not moved.</summary>
    public bool ApplyOffset { get; set; }
    public float Offset { get; set; }

    /// <summary>The object's distance along the road without <see cref="Offset"/>.</summary>
    public float InitSplineOffset { get; set; }
    public float GroundOffset { get; set; }

    /// <summary>X to the right and z along the road; y is not used.</summary>
    public Vector3 PositionOffset { get; set; }
    public Quaternion RotationOffset { get; set; } = Quaternion.Identity;

    public void Update()
    {
        if (!ApplyOffset || !PrepareSpline())
            return;
        var point = Spline.CalculatePointAtDistance(InitSplineOffset + Offset, PositionOffset);
        Transform.SetPositionAndRotation(point.Position + point.Up * GroundOffset, point.Rotation * RotationOffset);
    }
}

/// <summary>Creates a camera path along the road, and moves it by an offset. The lists have one entry for each waypoint.</summary>
public sealed class RaceMapSplineRigSmoothPathOffsetter : RoadSplineTool, IUpdate
{
    /// <summary>Null until an offset was applied.</summary>
    public SmoothPath? Path { get; private set; }

    /// <summary>Without it, the path does not change.</summary>
    public bool ApplyOffset { get; set; }
    public float Offset { get; set; }

    /// <summary>The waypoints' distances along the road without <see cref="Offset"/>.</summary>
    public float[] InitSplineOffsets { get; set; } = [];
    public float[] GroundOffsets { get; set; } = [];

    /// <summary>X to the right and z along the road; y is not used.</summary>
    public Vector3[] WaypointsOffsets { get; set; } = [];

    public void Update()
    {
        if (!ApplyOffset || InitSplineOffsets.Length == 0 || !PrepareSpline())
            return;
        var waypoints = new Vector3[InitSplineOffsets.Length];
        for (var i = 0; i < waypoints.Length; i++)
        {
            var point = Spline.CalculatePointAtDistance(InitSplineOffsets[i] + Offset, WaypointsOffsets.ElementAtOrDefault(i));
            waypoints[i] = point.Position + point.Up * GroundOffsets.ElementAtOrDefault(i);
        }
        Path = new SmoothPath(waypoints);
    }
}
