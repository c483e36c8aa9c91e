using Jitter2.Collision.Shapes;
using JitterBody = Jitter2.Dynamics.RigidBody;

namespace Slipline.Engine.Physics;

/// <summary>
/// A collision shape. It belongs to the nearest <see cref="RigidBody"/> on its object or above it, and keeps the offset
/// that it had when it was enabled; without a body it is static. Its layer is its object's, and may change at any time.
/// </summary>
public abstract class Collider : Component
{
    private readonly List<RigidBodyShape> _shapes = [];
    private JitterBody? _jitter;

    /// <summary>A sensor: bodies pass through it, but both sides are told what enters and leaves.</summary>
    public bool IsTrigger
    {
        get;
        set
        {
            if (field == value)
                return;
            if (IsLive)
                Leave();
            field = value;
            if (IsLive)
                Join();
        }
    }

    /// <summary>The friction and bounciness. If several colliders of a body differ, the last one's value applies to all.</summary>
    public SurfaceMaterial Surface
    {
        get;
        set
        {
            field = value;
            Jitter?.ApplySurface(value);
        }
    } = SurfaceMaterial.Default;

    public int Layer { get; private set; }

    /// <summary>The body that it belongs to, or last belonged to.</summary>
    public RigidBody? Body { get; private set; }

    internal List<RigidBodyShape> Shapes => _shapes;

    /// <summary>The library's body that carries its shapes, while there is one.</summary>
    internal JitterBody? Jitter => Body == null ? _jitter : Body.Jitter;

    /// <summary>The object whose listeners receive its contacts: that of its body, or its own.</summary>
    internal SceneObject ListenerObject => Body?.SceneObject ?? SceneObject;

    /// <summary>Adds the shapes, placed relative to the body that carries them.</summary>
    private protected abstract void Build(List<RigidBodyShape> into, Pose place, Vector3 scale);

    protected override void OnWake() => SceneObject.LayerChanged += ChangeLayer;

    protected override void OnDestroyed() => SceneObject.LayerChanged -= ChangeLayer;

    protected override void OnEnabled()
    {
        Layer = SceneObject.Layer;
        Join();
    }

    protected override void OnDisabled() => Leave();

    /// <summary>Finds its body again, after a body was added or removed above it.</summary>
    internal void Rejoin()
    {
        Leave();
        Join();
    }

    /// <summary>Creates the shapes for a body with its origin at this pose.</summary>
    internal List<RigidBodyShape> BuildFor(Pose carrier)
    {
        _shapes.Clear();
        var place = new Pose(carrier.ToLocal(Transform.Position), Quaternion.Conjugate(carrier.Rotation) * Transform.Rotation);
        Build(_shapes, place, Transform.LossyScale);
        return _shapes;
    }

    internal void TakeMovedPlace() => _jitter?.PlaceAt(Pose.Of(Transform));

    private void Join()
    {
        var world = Host.Physics;
        Body = SceneObject.GetInParents<RigidBody>();
        if (IsTrigger)
        {
            BuildFor(Pose.Of(Transform));
            world.Triggers.Add(this);
        }
        else if (Body != null)
            Body.Attach(this);
        else
        {
            _jitter = world.CreateFixedBody(Pose.Of(Transform));
            world.AddShapes(_jitter, BuildFor(Pose.Of(Transform)));
            _jitter.ApplySurface(Surface);
            Transform.Moved += MarkMoved;
        }
    }

    private void Leave()
    {
        var world = Host.Physics;
        if (IsTrigger)
            world.Triggers.Remove(this);
        else if (_jitter == null)
            Body?.Detach(this);
        else
        {
            Transform.Moved -= MarkMoved;
            world.Remove(_jitter);
            _jitter = null;
        }
    }

    private void MarkMoved() => Host.Physics.MarkMoved(this);

    private void ChangeLayer()
    {
        if (!IsLive)
            return;
        Layer = SceneObject.Layer;
        // The next step finds the pairs that still touch; the others count as separated.
        Jitter?.ForgetContacts();
    }
}
