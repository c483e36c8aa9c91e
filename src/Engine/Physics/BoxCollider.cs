using Jitter2.Collision.Shapes;

namespace Slipline.Engine.Physics;

public sealed class BoxCollider : Collider
{
    public Vector3 Center { get; init; }
    public Vector3 Size { get; init; } = Vector3.One;

    private protected override void Build(List<RigidBodyShape> into, Pose place, Vector3 scale) =>
        into.Add(new SolidShape(this, new BoxShape(Vector3.Abs(Size * scale)), place with { Position = place.ToWorld(Center * scale) }));
}
