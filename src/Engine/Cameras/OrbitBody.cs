namespace Slipline.Engine.Cameras;

/// <summary>
/// Circles the camera round its target. With all axes at 0 it stands straight behind the target (<see
/// cref="TurnsWithTarget"/>), or south of it. The centre can trail behind and the turn can lag a little, which makes speed
/// and bends felt.
/// </summary>
public sealed class OrbitBody : CameraPart
{
    private TargetTrail _trail;

    public override CameraStage Stage => CameraStage.Body;

    public float Radius { get; set; } = 6;

    /// <summary>Offset from the target's position to the centre of the orbit, along the target's heading.</summary>
    public Vector3 TargetOffset { get; set; }

    /// <summary>Degrees round the target; positive moves the camera to its left side.</summary>
    public OrbitAxis Horizontal { get; } = new("Orbit Turn", 0, -180, 180, wraps: true);

    /// <summary>Degrees above the horizon.</summary>
    public OrbitAxis Vertical { get; } = new("Orbit Tilt", 0, -10, 60);

    /// <summary>Factor of the radius.</summary>
    public OrbitAxis Radial { get; } = new("Orbit Distance", 1, 1, 1);

    public bool TurnsWithTarget { get; set; } = true;

    /// <summary>Seconds in which the camera catches up: sideways, vertically and along the target's heading. 0 follows at once.</summary>
    public Vector3 FollowTime { get; set; }

    /// <summary>Seconds in which the camera follows a turn of the target.</summary>
    public float TurnTime { get; set; }

    /// <summary>Returns the axis of that name to its centre.</summary>
    public void Recentre(string axisName)
    {
        foreach (var axis in (ReadOnlySpan<OrbitAxis>)[Horizontal, Vertical, Radial])
            if (axis.Name == axisName)
                axis.Recentre();
    }

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        Horizontal.Advance(deltaTime);
        Vertical.Advance(deltaTime);
        Radial.Advance(deltaTime);
        if (camera.Follow is not { } target || target.SceneObject.IsGone())
            return;

        _trail.Follow(target, TurnsWithTarget, FollowTime, TurnTime, deltaTime);
        var middle = _trail.Position + Vector3.Transform(TargetOffset, Angles.FromEuler(0, _trail.Heading, 0));
        state.RawOrientation = Angles.FromEuler(Vertical.Value, _trail.TrailingHeading + Horizontal.Value, 0);
        state.RawPosition = middle - Vector3.Transform(Vector3.UnitZ, state.RawOrientation) * (Radius * Radial.Value);
    }
}
