using Jitter2.Collision.Shapes;

namespace Slipline.Engine.Physics;

public sealed class BoxCollider : Collider
{
    private SolidShape? _shape;

    public Vector3 Center { get; init; }
    public Vector3 Size { get; init; } = Vector3.One;

    private protected override void Build(List<RigidBodyShape> into, Pose place, Vector3 scale)
    {
        // Pooled cars rebuild their boxes each time they are reused, so this must stay cheap.
        var (size, middle) = (Vector3.Abs(Size * scale), place with { Position = place.ToWorld(Center * scale) });
        if (_shape is { RigidBody: null, OriginalShape: BoxShape box })
        {
            box.Size = size;
            _shape.PlaceAt(middle);
        }
        else
            _shape = new SolidShape(this, new BoxShape(size), middle);
        into.Add(_shape);
    }
}
