using Slipline.Engine.Physics;

namespace Slipline.Game.Race;

/// <summary>Moves points and objects onto the ground, and turns them to its slope. It searches from 1000 m above.</summary>
public static class SnapToGroundUtil
{
    private const float RaycastOffset = 1000;
    private const float RaycastDistance = 3000;

    /// <summary>Returns the point on the ground, or the point itself where there is no ground.</summary>
    public static Vector3 SnapToGround(this PhysicsWorld physics, Vector3 point) =>
        FindGround(physics, point, out var ground) ? ground.Point : point;

    public static Vector3 FindGroundNormal(this PhysicsWorld physics, Vector3 point) =>
        FindGround(physics, point, out var ground) ? ground.Normal : Vector3.UnitY;

    /// <summary>Tilts a rotation so that its up is the ground's.</summary>
    public static Quaternion SnapToGroundRotation(this PhysicsWorld physics, Vector3 point, Quaternion rotation) =>
        FindGround(physics, point, out var ground) ? Tilt(rotation, ground.Normal) : rotation;

    public static void SnapToGround(this PhysicsWorld physics, Transform transform)
    {
        if (!FindGround(physics, transform.Position, out var ground))
            return;
        transform.Rotation = Tilt(transform.Rotation, ground.Normal);
        transform.Position = ground.Point;
    }

    private static bool FindGround(PhysicsWorld physics, Vector3 point, out RayHit ground) =>
        physics.RayCast(point + Vector3.UnitY * RaycastOffset, -Vector3.UnitY, RaycastDistance, out ground, Layers.Mask(Layers.Ground));

    private static Quaternion Tilt(Quaternion rotation, Vector3 up) =>
        Angles.FromTo(Vector3.Transform(Vector3.UnitY, rotation), up) * rotation;
}
