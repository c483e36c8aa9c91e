namespace Slipline.Engine.Cameras;

/// <summary>Always keeps one point in the centre of the view.</summary>
public sealed class HardLookAt : CameraPart
{
    public override CameraStage Stage => CameraStage.Aim;

    /// <summary>Offset of that point from the target's position, along the target's own axes.</summary>
    public Vector3 LookAtOffset { get; set; }

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        var target = camera.LookAt ?? camera.Follow;
        if (target == null || target.SceneObject.IsGone())
            return;
        var way = target.Position + Vector3.Transform(LookAtOffset, target.Rotation) - state.RawPosition;
        if (way.LengthSquared() > 1e-6f)
            state.RawOrientation = Angles.LookRotation(way);
    }
}
