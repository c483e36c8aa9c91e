/*
 * Answers where a ray, line or swept box first hits, and what a sphere or capsule overlaps. Public
 * queries first pass pending moves to the library through BeginCast, then search its tree, which
 * calls CanBeHit for candidates. The mask and the ignored body reach that filter through fields,
 * so queries on one world must not run at the same time.
 */
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Slipline.Engine.Physics;

public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);

// Casts find the nearest collider of the layers in a mask. They ignore sensors and colliders that contain the start.
public sealed partial class PhysicsWorld
{
    /// <summary>
    /// All 32 bits are set, so the test in CanBeHit passes for each layer from 0 to 31.
    /// </summary>
    public const int AllLayers = -1;

    private readonly DynamicTree.RayCastFilterPre _rayFilter;
    private readonly DynamicTree.RayCastFilterPost _rayTest;
    private readonly DynamicTree.SweepCastFilterPre _sweepFilter;
    private readonly DynamicTree.SweepCastFilterPost _sweepTest;
    private readonly List<IDynamicTreeProxy> _candidates = [];
    /// <summary>
    /// The arguments of the current query, read by CanBeHit. They keep their values afterwards, so
    /// a query must set both before it searches the tree.
    /// </summary>
    private int _mask;
    private RigidBody? _ignored;

    public bool RayCast(
        Vector3 origin,
        Vector3 direction,
        float maxDistance,
        out RayHit hit,
        int layerMask = AllLayers,
        RigidBody? ignored = null
    )
    {
        hit = default;
        var length = direction.Length();
        // The negated comparison also rejects NaN as a distance.
        if (length < 1e-6f || !(maxDistance > 0))
            return false;
        BeginCast(layerMask, ignored);
        // Dividing by the length keeps distances in world units: direction (0, 0, 10) with a
        // maximum of 5 reaches 5 units, not 50.
        return Cast(origin, direction / length, maxDistance, out hit);
    }

    /// <summary>Casts a wheel's ray during a step, when the true poses are set. The direction has the length 1.</summary>
    internal bool CastWheel(Vector3 origin, Vector3 direction, float maxDistance, int layerMask, RigidBody ignored, out RayHit hit)
    {
        (_mask, _ignored) = (layerMask, ignored);
        // Skips BeginCast, since Step has already taken the moved colliders and begun the step of
        // each body before wheels look for the ground.
        return Cast(origin, direction, maxDistance, out hit);
    }

    private bool Cast(Vector3 origin, Vector3 direction, float maxDistance, out RayHit hit)
    {
        hit = default;
        if (!Tree.RayCast(origin, direction, maxDistance, _rayFilter, _rayTest, out var found, out var normal, out var distance))
            return false;
        // The point is right only for a direction of length 1. The cast holds because AddShapes
        // requires the same interface of what it adds.
        hit = new RayHit(((IColliderShape)found!).Collider, origin + direction * distance, normal, distance);
        return true;
    }

    /// <summary>
    /// The range ends at the second point, so nothing behind it is hit. Two equal points give no
    /// direction and return false.
    /// </summary>
    public bool LineCast(Vector3 from, Vector3 to, out RayHit hit, int layerMask = AllLayers, RigidBody? ignored = null) =>
        RayCast(from, to - from, Vector3.Distance(from, to), out hit, layerMask, ignored);

    /// <summary>Sweeps a rotated box along a direction. The distance is how far it gets, and the point is where it touches.</summary>
    public bool BoxCast(
        Vector3 center,
        Vector3 halfExtents,
        Quaternion rotation,
        Vector3 direction,
        float maxDistance,
        out RayHit hit,
        int layerMask = AllLayers,
        RigidBody? ignored = null
    )
    {
        hit = default;
        var length = direction.Length();
        if (length < 1e-6f || !(maxDistance > 0))
            return false;
        BeginCast(layerMask, ignored);
        if (
            !Tree.SweepCastBox(
                halfExtents,
                rotation,
                center,
                direction / length,
                maxDistance,
                _sweepFilter,
                _sweepTest,
                out var found,
                out _,
                out var point,
                out var normal,
                out var distance
            )
        )
            return false;
        // The sweep's normal is handed on negated, unlike that of a ray.
        hit = new RayHit(((IColliderShape)found!).Collider, point, -(Vector3)normal, distance);
        return true;
    }

    /// <summary>Adds the colliders that overlap a sphere, each once, and returns their number.</summary>
    public int OverlapSphere(Vector3 center, float radius, List<Collider> into, int layerMask = AllLayers) =>
        Overlap(SupportPrimitives.CreateSphere(radius), center, Quaternion.Identity, new Vector3(radius), into, layerMask);

    /// <summary>Adds the colliders that overlap a capsule between the centres of its round ends.</summary>
    public int OverlapCapsule(Vector3 from, Vector3 to, float radius, List<Collider> into, int layerMask = AllLayers)
    {
        var axis = to - from;
        var length = axis.Length();
        // The library's capsule is upright.
        var turn = length < 1e-6f ? Quaternion.Identity : Angles.LookRotation(axis) * Angles.About(Vector3.UnitX, 90);
        // The reach must enclose the turned capsule. From (0, 0, 0) to (0, 0, 4) with radius 1,
        // the centre is (0, 0, 2), half the length is 2 and the reach is (1, 1, 3).
        return Overlap(
            SupportPrimitives.CreateCapsule(radius, length / 2),
            (from + to) / 2,
            turn,
            Vector3.Abs(axis) / 2 + new Vector3(radius),
            into,
            layerMask
        );
    }

    private int Overlap<T>(T shape, Vector3 center, Quaternion rotation, Vector3 reach, List<Collider> into, int layerMask)
        where T : ISupportMappable
    {
        BeginCast(layerMask, null);
        _candidates.Clear();
        Tree.Query(_candidates, new JBoundingBox(center - reach, center + reach));
        // Only entries from here on count as duplicates, so a collider that the caller's list
        // already held is added again and counted.
        var first = into.Count;
        foreach (var candidate in _candidates)
        {
            if (!CanBeHit(candidate))
                continue;
            var other = (RigidBodyShape)candidate;
            var collider = ((IColliderShape)candidate).Collider;
            // A mesh collider has a shape per triangle and may come up many times; once it is
            // added, its other triangles need no exact test.
            if (into.IndexOf(collider, first) >= 0)
                continue;
            // The box query above is only coarse. The body's pose suffices here, because the shape
            // already contains its offset from the body.
            if (NarrowPhase.Overlap(shape, other, rotation, other.RigidBody.Orientation, center, other.RigidBody.Position))
                into.Add(collider);
        }
        return into.Count - first;
    }

    private void BeginCast(int mask, RigidBody? ignored)
    {
        // Without this, a static collider moved since the last step would still be found at its
        // old place.
        TakeMovedColliders();
        for (var i = 0; i < _bodies.Count; i++)
            _bodies[i].TakeWrittenPose();
        (_mask, _ignored) = (mask, ignored);
    }

    private bool CanBeHit(IDynamicTreeProxy proxy)
    {
        var collider = ((IColliderShape)proxy).Collider;
        // The shift binds before the mask: layer 3 tests bit 8. Static colliders have no body, so
        // without the null check a query that ignores nothing would miss them all.
        return (_mask & 1 << collider.Layer) != 0 && (_ignored == null || collider.Body != _ignored);
    }
}
