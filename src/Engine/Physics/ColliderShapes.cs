using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Slipline.Engine.Physics;

// The library's shapes, which here know whose they are.

internal interface IColliderShape { Collider Collider { get; } }

internal sealed class SolidShape(Collider collider, RigidBodyShape shape, Pose place)
    : TransformedShape(shape, place.Position, JMatrix.CreateFromQuaternion(place.Rotation)), IColliderShape
{
    public Collider Collider => collider;
}

internal sealed class MeshTriangle(Collider collider, TriangleMesh mesh, int index) : TriangleShape(mesh, index), IColliderShape
{
    public Collider Collider => collider;
}
