namespace Slipline.Engine.Cameras;

/// <summary>A ready-made camera that goes after a car: low, close, and a little late into the corners.</summary>
public static class ChaseCamera
{
    /// <summary>Gives a detached object: add it to a scene, and it looks.</summary>
    public static SceneObject Build(Transform target, float radius = 5.2f, float height = 1.1f)
    {
        var camera = new SceneObject("Chase camera");
        camera.Add(new VirtualCamera { Follow = target, Lens = new Lens(62) });
        var orbit = camera.Add(new OrbitBody
        {
            Radius = radius,
            TargetOffset = new Vector3(0, height, 0),
            FollowTime = new Vector3(0.1f, 0.25f, 0.08f),
            TurnTime = 0.9f,
        });
        orbit.Vertical.Value = orbit.Vertical.Center = 9;
        orbit.Horizontal.Recentres = orbit.Vertical.Recentres = true;
        camera.Add(new HardLookAt { LookAtOffset = new Vector3(0, height, 0) });
        return camera;
    }
}
