namespace Slipline.Engine.Cameras;

/// <summary>Sits on what it follows and turns with it, like a head in a car.</summary>
public sealed class CockpitBody : CameraPart
{
    public override CameraStage Stage => CameraStage.Body;

    /// <summary>Degrees by which the head looks down.</summary>
    public float Pitch { get; init; }

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        if (camera.Follow is not { } target || target.SceneObject.IsGone())
            return;
        (state.RawPosition, state.RawOrientation) = (target.Position, target.Rotation * Angles.FromEuler(Pitch, 0, 0));
    }
}

/// <summary>Moves the picture by a fixed step along the camera's own axes.</summary>
public sealed class CameraOffset : CameraEffect
{
    public Vector3 Offset { get; set; }

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime) =>
        state.PositionCorrection += Vector3.Transform(Offset, state.Orientation);
}
