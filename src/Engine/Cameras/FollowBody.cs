namespace Slipline.Engine.Cameras;

/// <summary>Keeps at a fixed step from what the camera follows, level whatever the target does.</summary>
public sealed class FollowBody : CameraPart
{
    private TargetTrail _trail;

    public override CameraStage Stage => CameraStage.Body;

    /// <summary>From the target to the camera, by the target's heading.</summary>
    public Vector3 Offset { get; set; } = new(0, 2, -6);

    /// <summary>Comes round with the target; otherwise it stays on its side of the world.</summary>
    public bool TurnsWithTarget { get; set; } = true;

    /// <summary>Seconds in which the camera catches up: sideways, up and along the target's heading. 0 is at once.</summary>
    public Vector3 FollowTime { get; set; }

    /// <summary>Seconds in which the camera comes round after the target has turned.</summary>
    public float TurnTime { get; set; }

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        if (camera.Follow is not { } target || target.SceneObject.IsGone()) return;
        _trail.Follow(target, TurnsWithTarget, FollowTime, TurnTime, deltaTime);
        var turn = Angles.FromEuler(0, _trail.TrailingHeading, 0);
        state.RawPosition = _trail.Position + Vector3.Transform(Offset, turn);
        if (TurnsWithTarget) state.RawOrientation = turn;
    }
}
