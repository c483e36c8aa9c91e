using Slipline.Engine;
using Slipline.Engine.Cameras;

namespace Slipline.Game.Foundation;

/// <summary>Marks the camera that renders the game, so that code finds it without a reference.</summary>
public sealed class ActiveCamera : Component
{
    private static readonly PerGame<ViewCamera?> Active = new();

    public static ViewCamera? Instance => Active.Value;
    public static Transform? InstanceTransform => Instance?.Transform;

    /// <summary>The director that blends between the virtual cameras.</summary>
    public static CameraDirector? RigBlender => Instance == null ? null : GameHost.Current?.Cameras;

    protected override void OnEnabled() => Active.Of(Host) = SceneObject.Require<ViewCamera>();
}

/// <summary>Copies the field of view of one camera to another in every frame.</summary>
public sealed class CopyFov(ViewCamera copyFrom, ViewCamera copyTo) : Component, ILateUpdate
{
    public void LateUpdate() => copyTo.FieldOfView = copyFrom.FieldOfView;
}

/// <summary>Turns its object towards the active camera.</summary>
public sealed class LookAtActiveCamera : Component, ILateUpdate
{
    public void LateUpdate()
    {
        if (ActiveCamera.InstanceTransform is not { } camera || camera.SceneObject.IsGone())
            return;
        Transform.Rotation = Angles.LookRotation(camera.Position - Transform.Position);
    }
}
