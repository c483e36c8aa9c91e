using Slipline.Engine.Cameras;

namespace Slipline.Game.Foundation;

/// <summary>Put beside the camera that takes the picture, so that the game finds it without holding a reference.</summary>
public sealed class ActiveCamera : Component
{
    public static ViewCamera? Instance { get; private set; }
    public static Transform? InstanceTransform { get; private set; }

    /// <summary>Chooses among the virtual cameras.</summary>
    public static CameraDirector? RigBlender { get; private set; }

    protected override void OnEnabled()
    {
        Instance = SceneObject.Require<ViewCamera>();
        InstanceTransform = Transform;
        RigBlender = Host.Cameras;
    }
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
