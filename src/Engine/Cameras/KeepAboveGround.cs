namespace Slipline.Engine.Cameras;

/// <summary>Raises a camera that comes too close to the ground, and keeps its target at its place in the picture.</summary>
public sealed class KeepAboveGround : CameraEffect
{
    /// <summary>Metres over the ground.</summary>
    private const float Clearance = 0.55f;

    /// <summary>Metres over the camera and the target from which the ground is looked for.</summary>
    private const float Above = 1.5f;

    /// <summary>Metres down to which the ground is looked for.</summary>
    private const float Reach = 20;

    public required int GroundLayers { get; init; }

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        if (camera.Follow is not { } target || target.SceneObject.IsGone())
            return;
        var eye = state.Position;
        var from = eye with { Y = MathF.Max(eye.Y, target.Position.Y) + Above };
        if (!Host.Physics.RayCast(from, -Vector3.UnitY, Reach, out var ground, GroundLayers))
            return;
        var lift = ground.Point.Y + Clearance - eye.Y;
        if (lift <= 0)
            return;

        var way = target.Position - eye;
        var away = (way with { Y = 0 }).Length();
        state.PositionCorrection += new Vector3(0, lift, 0);
        state.OrientationCorrection *= Angles.About(
            Vector3.UnitX,
            float.RadiansToDegrees(MathF.Atan2(lift - way.Y, away) - MathF.Atan2(-way.Y, away))
        );
    }
}
