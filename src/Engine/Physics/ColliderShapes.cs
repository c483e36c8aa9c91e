/*
 * Ties the physics library's shapes to the collider they belong to, so that casts, filters and
 * contacts can get from a found shape back to its collider. A solid shape is wrapped with a pose
 * relative to its body, while a mesh becomes one shape per triangle, with a ray test of its own.
 */
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Slipline.Engine.Physics;

// The library's shapes, with a reference to their collider.

internal interface IColliderShape
{
    Collider Collider { get; }
}

internal sealed class SolidShape(Collider collider, RigidBodyShape shape, Pose place)
    : TransformedShape(shape, place.Position, JMatrix.CreateFromQuaternion(place.Rotation)),
        IColliderShape
{
    public Collider Collider => collider;

    public void PlaceAt(Pose to) => (Translation, Transformation) = (to.Position, JMatrix.CreateFromQuaternion(to.Rotation));
}

internal sealed class MeshTriangle(Collider collider, TriangleMesh mesh, int index) : TriangleShape(mesh, index), IColliderShape
{
    // Triangles are this much larger for ray casts, or rays would slip through the seam between two.
    private const float Overlap = 1e-4f;

    public Collider Collider => collider;

    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float distance)
    {
        var triangle = Mesh.Indices[Index];
        var (a, b, c) = (Mesh.Vertices[triangle.IndexA], Mesh.Vertices[triangle.IndexB], Mesh.Vertices[triangle.IndexC]);
        var (ab, ac) = (b - a, c - a);
        (normal, distance) = (triangle.Normal, 0);

        // Only the front is solid.
        var across = JVector.Cross(direction, ac);
        var facing = JVector.Dot(ab, across);
        // A nearly zero divisor means that the ray runs almost within the triangle's plane, and
        // would make the quotients below useless.
        if (JVector.Dot(normal, direction) >= 0 || MathF.Abs(facing) < 1e-12f)
            return false;
        // Solves origin + direction * distance = a + alongB * ab + alongC * ac. With a = 0, ab =
        // (1, 0, 0) and ac = (0, 0, 1), a ray straight down from (0.25, 2, 0.25) gives 0.25, 0.25
        // and the distance 2.
        var toOrigin = origin - a;
        var alongB = JVector.Dot(toOrigin, across) / facing;
        var upwards = JVector.Cross(toOrigin, ab);
        var alongC = JVector.Dot(direction, upwards) / facing;
        if (alongB < -Overlap || alongC < -Overlap || alongB + alongC > 1 + Overlap)
            return false;
        distance = JVector.Dot(ac, upwards) / facing;
        return distance >= 0;
    }
}
