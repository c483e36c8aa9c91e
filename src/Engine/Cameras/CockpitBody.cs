namespace Slipline.Engine.Cameras;

/// <summary>Places the camera on its target and turns it with the target, like a driver's head.</summary>
public sealed class CockpitBody : CameraPart
{
    public override CameraStage Stage => CameraStage.Body;

    /// <summary>Degrees by which the camera looks down.</summary>
    public float Pitch { get; init; }

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        if (camera.Follow is not { } target || target.SceneObject.IsGone())
            return;
        (state.RawPosition, state.RawOrientation) = (target.Position, target.Rotation * Angles.FromEuler(Pitch, 0, 0));
    }
}

/// <summary>Moves the camera by a fixed offset along its own axes.</summary>
public sealed class CameraOffset : CameraEffect
{
    public Vector3 Offset { get; set; }

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime) =>
        state.PositionCorrection += Vector3.Transform(Offset, state.Orientation);
}
