using Slipline.Engine;
using Slipline.Engine.Cameras;

namespace Slipline.Game.Foundation;

/// <summary>Put beside the camera that takes the picture, so that the game finds it without holding a reference.</summary>
public sealed class ActiveCamera : Component
{
    private static readonly PerGame<ViewCamera?> Active = new();

    public static ViewCamera? Instance => Active.Value;
    public static Transform? InstanceTransform => Instance?.Transform;

    /// <summary>Chooses among the virtual cameras.</summary>
    public static CameraDirector? RigBlender => Instance == null ? null : GameHost.Current?.Cameras;

    protected override void OnEnabled() => Active.Of(Host) = SceneObject.Require<ViewCamera>();
}

/// <summary>Keeps the field of view of one camera equal to another's.</summary>
public sealed class CopyFov(ViewCamera copyFrom, ViewCamera copyTo) : Component, ILateUpdate
{
    public void LateUpdate() => copyTo.FieldOfView = copyFrom.FieldOfView;
}

/// <summary>Turns its object towards the player's eye.</summary>
public sealed class LookAtActiveCamera : Component, ILateUpdate
{
    public void LateUpdate()
    {
        if (ActiveCamera.InstanceTransform is not { } camera || camera.SceneObject.IsGone())
            return;
        Transform.Rotation = Angles.LookRotation(camera.Position - Transform.Position);
    }
}
