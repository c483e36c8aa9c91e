using Jitter2.Dynamics;
using Jitter2.LinearMath;
using JitterBody = Jitter2.Dynamics.RigidBody;

namespace Slipline.Engine.Physics;

/// <summary>
/// Simulates its object together with all colliders on and below it. While frames are drawn, the transform shows a pose
/// between the last two physics steps; physics steps, and <see cref="Position"/> at any time, use the true one. A body
/// without colliders moves too.
/// </summary>
public sealed partial class RigidBody : Component
{
    private readonly List<Collider> _colliders = [];
    private readonly List<Collider> _below = [];
    private readonly List<WheelCollider> _wheels = [];
    private Vector3? _centerOfMass;
    private Vector3? _inertia;
    private Vector3 _center;
    private Vector3 _foundInertia = Vector3.One;
    private bool _massIsStale;

    public float Mass
    {
        get;
        set
        {
            if (!(value > 0))
                throw new ArgumentOutOfRangeException(nameof(value), value, "A body's mass must be more than 0.");
            field = value;
            _massIsStale = true;
        }
    } = 1;

    /// <summary>In the object's space. Calculated from the colliders until it is set, and may change in every step.</summary>
    public Vector3 CenterOfMass
    {
        get
        {
            RefreshMass();
            return _centerOfMass ?? _center;
        }
        set
        {
            _centerOfMass = value;
            if (Jitter != null && !_massIsStale && !IsKinematic)
                MoveCenter(value);
        }
    }

    public Vector3 WorldCenterOfMass => new Pose(Position, Rotation).ToWorld(CenterOfMass);

    /// <summary>Moment of inertia about the object's own axes, in kg·m². Calculated from the colliders until it is set.</summary>
    public Vector3 Inertia
    {
        get
        {
            RefreshMass();
            return _inertia ?? _foundInertia;
        }
        set
        {
            _inertia = value;
            _massIsStale = true;
        }
    }

    /// <summary>Share of its speed that a body loses per second.</summary>
    public float LinearDamping { get; set; }

    /// <inheritdoc cref="LinearDamping"/>
    public float AngularDamping { get; set; } = 0.05f;

    /// <summary>In radians per second.</summary>
    public float MaxAngularSpeed { get; set; } = 7;

    public bool UseGravity { get; set; } = true;

    /// <summary>
    /// Prevents the body from passing through thin walls at any speed. This is costly: use it for the few cars that the
    /// player watches.
    /// </summary>
    public bool IsContinuous
    {
        get;
        set
        {
            field = value;
            if (Jitter != null)
                Jitter.EnableCcd = value;
        }
    }

    /// <summary>Moved only by writing its transform. It pushes other bodies and is never pushed.</summary>
    public bool IsKinematic
    {
        get;
        set
        {
            if (field == value)
                return;
            if (Jitter != null)
                ShowTruePose();
            field = value;
            _massIsStale = true;
            if (Jitter == null)
                return;
            Jitter.MotionType = value ? MotionType.Kinematic : MotionType.Dynamic;
            Stop();
        }
    }

    internal JitterBody? Jitter { get; private set; }
    internal List<WheelCollider> Wheels => _wheels;

    protected override void OnWake() => Transform.Moved += MarkWritten;

    protected override void OnEnabled()
    {
        var world = Host.Physics;
        _previous = _current = _shown = Pose.Of(Transform);
        _center = default;
        Jitter = world.CreateBody(this, _current);
        Jitter.MotionType = IsKinematic ? MotionType.Kinematic : MotionType.Dynamic;
        Jitter.EnableCcd = IsContinuous;
        foreach (var collider in _colliders)
            AddShapes(collider);
        _below.Clear();
        SceneObject.CollectInChildren(_below, includeInactive: true);
        foreach (var collider in _below)
            if (collider.IsLive && !_colliders.Contains(collider) && collider.SceneObject.GetInParents<RigidBody>() == this)
                collider.Rejoin();
        _massIsStale = true;
    }

    protected override void OnDisabled()
    {
        Host.Physics.Remove(this);
        Jitter = null;
        ForgetForces();
    }

    protected override void OnDestroyed()
    {
        Transform.Moved -= MarkWritten;
        foreach (var collider in _colliders.ToArray())
            collider.Rejoin();
    }

    internal void Attach(Collider collider)
    {
        _colliders.Add(collider);
        if (Jitter != null)
            AddShapes(collider);
    }

    internal void Detach(Collider collider)
    {
        _colliders.Remove(collider);
        _massIsStale = true;
        if (Jitter == null)
            return;
        foreach (var shape in collider.Shapes)
            Host.Physics.Remove(shape, Jitter);
    }

    internal void RefreshMass()
    {
        if (!_massIsStale || Jitter == null)
            return;
        _massIsStale = false;
        FindMass(out var center, out var inertia);
        MoveCenter(IsKinematic ? default : _centerOfMass ?? center);
        Jitter.SetMassInertia(_inertia is { } given ? JitterExtensions.Diagonal(given) : inertia, Mass);
        _foundInertia = new Vector3(inertia.M11, inertia.M22, inertia.M33);
    }

    private void AddShapes(Collider collider)
    {
        // The library places a body's origin at its centre of mass.
        var carrier = new Pose(_current.ToWorld(_center), _current.Rotation);
        Host.Physics.AddShapes(Jitter!, collider.BuildFor(carrier));
        Jitter!.ApplySurface(collider.Surface);
        _massIsStale = true;
    }

    /// <summary>Distributes the mass evenly over the colliders.</summary>
    private void FindMass(out Vector3 center, out JSymmetricMatrix inertia)
    {
        var (volume, moment, sum) = (0f, Vector3.Zero, JSymmetricMatrix.Zero);
        foreach (var collider in _colliders)
        {
            foreach (var shape in collider.Shapes)
            {
                if (shape is not SolidShape)
                    continue;
                shape.CalculateMassInertia(out var part, out var middle, out var size);
                (volume, moment, sum) = (volume + size, moment + size * (Vector3)middle, sum + part);
            }
        }
        if (volume == 0)
        {
            center = default;
            inertia = JitterExtensions.Diagonal(new Vector3(Mass / 6));
            return;
        }
        JVector mean = moment / volume;
        sum -= volume * (JSymmetricMatrix.Identity * mean.LengthSquared() - JSymmetricMatrix.Outer(mean));
        center = _center + (Vector3)mean;
        inertia = sum * (Mass / volume);
    }

    private void MoveCenter(Vector3 center)
    {
        const float noticeable = 0.001f;
        var change = center - _center;
        if (change.LengthSquared() < noticeable * noticeable)
            return;
        _center = center;
        ref var data = ref Jitter!.Data;
        var way = Vector3.Transform(change, data.Orientation);
        data.Position += (JVector)way;
        if (!IsKinematic)
            data.Velocity += (JVector)Vector3.Cross(data.AngularVelocity, way);
        foreach (var collider in _colliders)
        foreach (var shape in collider.Shapes)
            if (shape is SolidShape solid)
                solid.Translation -= (JVector)change;
        Jitter.ClearContactCache();
    }
}
