namespace Slipline.Engine.Cameras;

/// <summary>
/// The order in which a camera's parts run: first its position, then its direction, then effects such as shake, tilt and
/// zoom.
/// </summary>
public enum CameraStage
{
    Body,
    Aim,
    Effect,
}

/// <summary>
/// A component beside a <see cref="VirtualCamera"/> that changes the camera's state in every frame: by stage, then in
/// component order.
/// </summary>
public abstract class CameraPart : Component
{
    public abstract CameraStage Stage { get; }

    /// <summary>The delta time is -1 in the first frame after a cut: then nothing is smoothed.</summary>
    public abstract void Apply(VirtualCamera camera, ref CameraState state, float deltaTime);
}

/// <summary>Changes the finished pose and lens. Its state belongs to one camera.</summary>
public abstract class CameraEffect : CameraPart
{
    public sealed override CameraStage Stage => CameraStage.Effect;
}
