/*
 * Builds the collision shape of a sphere from its centre, its radius and the scale.
 */
using Jitter2.Collision.Shapes;

namespace Slipline.Engine.Physics;

public sealed class SphereCollider : Collider
{
    public Vector3 Center { get; init; }
    public float Radius { get; init; } = 0.5f;

    private protected override void Build(List<RigidBodyShape> into, Pose place, Vector3 scale)
    {
        var size = Vector3.Abs(scale);
        // A sphere cannot stretch, so the largest scale counts: a radius of 0.5 at (1, -3, 2)
        // gives 1.5.
        var shape = new SphereShape(Radius * MathF.Max(size.X, MathF.Max(size.Y, size.Z)));
        into.Add(new SolidShape(this, shape, place with { Position = place.ToWorld(Center * scale) }));
    }
}
