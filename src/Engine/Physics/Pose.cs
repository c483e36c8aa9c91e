/*
 * Converts points between world and local space, blends poses and compares them with a tolerance;
 * rotations must have length 1.
 */
namespace Slipline.Engine.Physics;

/// <summary>A position and a rotation in the world.</summary>
internal readonly record struct Pose(Vector3 Position, Quaternion Rotation)
{
    /// <summary>
    /// Compared with a squared distance, so the limit itself is about 0.00003 units.
    /// </summary>
    private const float SamePlace = 1e-9f;
    private const float SameDirection = 1 - 1e-7f;

    public static Pose Of(Transform transform) => new(transform.Position, transform.Rotation);

    public Vector3 ToWorld(Vector3 local) => Position + Vector3.Transform(local, Rotation);

    public Vector3 ToLocal(Vector3 world) => Vector3.Transform(world - Position, Quaternion.Conjugate(Rotation));

    public bool HasPositionOf(Pose other) => Vector3.DistanceSquared(Position, other.Position) < SamePlace;

    /// <summary>
    /// A quaternion and its negative describe the same rotation, so the sign of the dot product is
    /// dropped.
    /// </summary>
    public bool HasRotationOf(Pose other) => MathF.Abs(Quaternion.Dot(Rotation, other.Rotation)) > SameDirection;

    public static Pose Between(Pose from, Pose to, float fraction) =>
        new(Vector3.Lerp(from.Position, to.Position, fraction), Quaternion.Lerp(from.Rotation, to.Rotation, fraction));
}
