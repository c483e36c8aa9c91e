using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;
using JitterBody = Jitter2.Dynamics.RigidBody;

namespace Slipline.Engine.Physics;

/// <summary>
/// All bodies and colliders of a game. In a step, wheels find the ground, forces are applied, bodies collide and move, and
/// then the listeners are notified.
/// </summary>
public sealed partial class PhysicsWorld : IBroadPhaseFilter
{
    private const int PartsPerStep = 2;

    /// <summary>Solves contacts in a fixed order, so that the same crash ends the same way after each start of the program.</summary>
    private readonly World _world = new()
    {
        SolveMode = SolveMode.Deterministic,
        SubstepCount = PartsPerStep,
        Gravity = JVector.Zero,
    };
    private readonly List<RigidBody> _bodies = [];
    private readonly Stack<JitterBody> _spareBodies = [];
    private readonly List<Collider> _moved = [];
    private readonly CollisionReports _collisions;

    public PhysicsWorld()
    {
        _collisions = new CollisionReports(_world);
        Triggers = new TriggerReports(this);
        _world.BroadPhaseFilter = this;
        _world.DynamicTree.Filter = CanEverMeet;
        _world.PreSubStep += BeginPart;
        _world.PostSubStep += EndPart;
        _rayFilter = CanBeHit;
        _rayTest = static hit => hit.Normal != JVector.Zero;
        _sweepFilter = CanBeHit;
        _sweepTest = static hit => hit.Normal != JVector.Zero;
    }

    public LayerMatrix Layers { get; } = new();
    public Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

    /// <summary>Position of the drawn moment between the last two steps, 0 to 1.</summary>
    internal float ShownFraction { get; private set; } = 1;

    internal TriggerReports Triggers { get; }
    internal DynamicTree Tree => _world.DynamicTree;

    /// <summary>Sets the transforms of all bodies to their true poses, for code that runs in the coming step.</summary>
    internal void ShowTruePoses()
    {
        ShownFraction = 1;
        for (var i = 0; i < _bodies.Count; i++)
            _bodies[i].ShowTruePose();
    }

    /// <summary>Sets the transforms of all bodies to the poses interpolated for this frame.</summary>
    internal void ShowPosesBetweenSteps(float fraction)
    {
        ShownFraction = fraction;
        for (var i = 0; i < _bodies.Count; i++)
            _bodies[i].ShowPoseBetweenSteps(fraction);
    }

    internal void Step(float seconds)
    {
        TakeMovedColliders();
        for (var i = 0; i < _bodies.Count; i++)
            _bodies[i].BeginStep(seconds);
        for (var i = 0; i < _bodies.Count; i++)
            foreach (var wheel in _bodies[i].Wheels)
                wheel.FindGround(_bodies[i]);
        _collisions.BeginStep();
        _world.Step(seconds, multiThread: false);
        for (var i = 0; i < _bodies.Count; i++)
            _bodies[i].EndStep();
        ShowTruePoses();
        _collisions.Report();
        Triggers.Report();
    }

    internal JitterBody CreateBody(RigidBody owner, Pose pose)
    {
        _bodies.Add(owner);
        var body = _spareBodies.TryPop(out var spare) ? spare : _world.CreateRigidBody();
        body.Damping = (0, 0);
        body.AffectedByGravity = false;
        body.PlaceAt(pose);
        return body;
    }

    internal JitterBody CreateFixedBody(Pose pose)
    {
        var body = _world.CreateRigidBody();
        body.MotionType = MotionType.Static;
        body.PlaceAt(pose);
        return body;
    }

    internal void AddShapes(JitterBody body, List<RigidBodyShape> shapes)
    {
        foreach (var shape in shapes)
        {
            body.AddShape(shape, MassInertiaUpdateMode.Preserve);
            _collisions.Owners.Add(shape.ShapeId, ((IColliderShape)shape).Collider);
        }
    }

    internal void Remove(RigidBodyShape shape, JitterBody body)
    {
        _collisions.Owners.Remove(shape.ShapeId);
        body.RemoveShape(shape, MassInertiaUpdateMode.Preserve);
    }

    internal void Remove(JitterBody body)
    {
        foreach (var shape in body.Shapes)
            _collisions.Owners.Remove(shape.ShapeId);
        _world.Remove(body);
    }

    /// <summary>Returns the library's body to the pool, empty and at rest.</summary>
    internal void Remove(RigidBody owner)
    {
        _bodies.Remove(owner);
        var body = owner.Jitter!;
        body.ForgetContacts();
        while (body.Shapes.Count > 0)
            Remove(body.Shapes[^1], body);
        body.MotionType = MotionType.Static;
        _spareBodies.Push(body);
    }

    internal void MarkMoved(Collider collider)
    {
        if (!_moved.Contains(collider))
            _moved.Add(collider);
    }

    /// <summary>Whether two colliders collide, by their present layers.</summary>
    bool IBroadPhaseFilter.Filter(IDynamicTreeProxy one, IDynamicTreeProxy other) =>
        Layers.Collides(((IColliderShape)one).Collider.Layer, ((IColliderShape)other).Collider.Layer);

    private static bool CanEverMeet(IDynamicTreeProxy one, IDynamicTreeProxy other)
    {
        var (body, otherBody) = (((RigidBodyShape)one).RigidBody, ((RigidBodyShape)other).RigidBody);
        return body != otherBody && (body.MotionType != MotionType.Static || otherBody.MotionType != MotionType.Static);
    }

    private void TakeMovedColliders()
    {
        for (var i = 0; i < _moved.Count; i++)
            _moved[i].TakeMovedPlace();
        _moved.Clear();
    }

    private void BeginPart(TimeStep time)
    {
        for (var i = 0; i < _bodies.Count; i++)
            _bodies[i].ApplyForces(time.SubstepDt, Gravity);
    }

    private void EndPart(TimeStep time)
    {
        for (var i = 0; i < _bodies.Count; i++)
            _bodies[i].LimitSpin();
        _collisions.Collect();
    }
}
