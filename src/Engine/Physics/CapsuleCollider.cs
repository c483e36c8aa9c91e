/*
 * Builds a physics capsule from the scaled radius and height, and turns it to lie along the chosen
 * axis.
 */
using Jitter2.Collision.Shapes;

namespace Slipline.Engine.Physics;

public enum Axis
{
    X,
    Y,
    Z,
}

/// <summary>A cylinder with round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    public Vector3 Center { get; init; }
    public float Radius { get; init; } = 0.5f;

    /// <summary>Length from tip to tip, including the round ends.</summary>
    public float Height { get; init; } = 2;

    /// <summary>The axis along which it lies.</summary>
    public Axis Direction { get; init; } = Axis.Y;

    private protected override void Build(List<RigidBodyShape> into, Pose place, Vector3 scale)
    {
        var size = Vector3.Abs(scale);
        // The capsule shape stands along Y, so X and Z need a quarter turn. Its cross-section must
        // stay round, so the larger of the two sideways scales counts.
        var (along, across, turn) = Direction switch
        {
            Axis.X => (size.X, MathF.Max(size.Y, size.Z), Angles.About(Vector3.UnitZ, 90)),
            Axis.Z => (size.Z, MathF.Max(size.X, size.Y), Angles.About(Vector3.UnitX, 90)),
            _ => (size.Y, MathF.Max(size.X, size.Z), Quaternion.Identity),
        };
        var radius = Radius * across;
        // The shape's length excludes the round ends: radius 0.5 and height 2 leave 1. A sideways
        // scale of 3 would leave 2 - 3 = -1, which becomes 0, a sphere.
        var shape = new CapsuleShape(radius, MathF.Max(0, Height * along - 2 * radius));
        into.Add(new SolidShape(this, shape, new Pose(place.ToWorld(Center * scale), place.Rotation * turn)));
    }
}
