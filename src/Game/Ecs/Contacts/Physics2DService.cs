using Slipline.Engine.Physics;

namespace Slipline.Game.Ecs;

/// <summary>Finds entities by queries in the plane of x and y. Colliders that belong to no entity are skipped.</summary>
public interface IPhysics2DService
{
    GameEntity? Raycast(Vector2 origin, Vector2 direction, int layerMask);
    GameEntity? LineCast(Vector2 start, Vector2 end, int layerMask);
    GameEntity? OverlapPoint(Vector2 point, int layerMask);

    /// <summary>Nearest first. The query runs when the enumeration starts; finish it before the next query.</summary>
    IEnumerable<GameEntity> RaycastAll(Vector2 origin, Vector2 direction, int layerMask);

    /// <summary>The query runs when the enumeration starts; finish it before the next query.</summary>
    IEnumerable<GameEntity> CircleCast(Vector2 center, float radius, int layerMask);

    /// <returns>The number of colliders written.</returns>
    int OverlapCircle(Vector2 center, float radius, Collider[] hits, int layerMask);

    /// <returns>The number of colliders found. The slot of one without an entity keeps its content.</returns>
    int CircleCastNonAlloc(Vector2 center, float radius, int layerMask, GameEntity[] hitBuffer);
}

/// <summary>The game has no 2D colliders, so the queries cut the 3D world at z = 0.</summary>
public sealed class Physics2DService(PhysicsWorld physics, IColliderRegistry registry) : IPhysics2DService
{
    /// <summary>Metres: the length of an unbounded ray.</summary>
    private const float RayLength = 2000;

    /// <summary>Metres: the radius of a line or a point.</summary>
    private const float Thickness = 0.001f;

    private readonly List<Collider> _hits = [];

    public GameEntity? Raycast(Vector2 origin, Vector2 direction, int layerMask) =>
        RaycastAll(origin, direction, layerMask).FirstOrDefault();

    public GameEntity? LineCast(Vector2 start, Vector2 end, int layerMask) => AlongLine(start, end, layerMask).FirstOrDefault();

    public GameEntity? OverlapPoint(Vector2 point, int layerMask) => CircleCast(point, Thickness, layerMask).FirstOrDefault();

    public IEnumerable<GameEntity> RaycastAll(Vector2 origin, Vector2 direction, int layerMask) =>
        direction == Vector2.Zero ? [] : AlongLine(origin, origin + Vector2.Normalize(direction) * RayLength, layerMask);

    public IEnumerable<GameEntity> CircleCast(Vector2 center, float radius, int layerMask)
    {
        FindInCircle(center, radius, layerMask);
        foreach (var hit in _hits)
            if (registry.Find(hit) is { } entity)
                yield return entity;
    }

    public int OverlapCircle(Vector2 center, float radius, Collider[] hits, int layerMask)
    {
        var count = Math.Min(FindInCircle(center, radius, layerMask), hits.Length);
        _hits.CopyTo(0, hits, 0, count);
        return count;
    }

    public int CircleCastNonAlloc(Vector2 center, float radius, int layerMask, GameEntity[] hitBuffer)
    {
        var count = FindInCircle(center, radius, layerMask);
        for (var i = 0; i < Math.Min(count, hitBuffer.Length); i++)
            if (registry.Find(_hits[i]) is { } entity)
                hitBuffer[i] = entity;
        return count;
    }

    private int FindInCircle(Vector2 center, float radius, int layerMask)
    {
        _hits.Clear();
        return physics.OverlapSphere(new(center, 0), radius, _hits, layerMask);
    }

    private IEnumerable<GameEntity> AlongLine(Vector2 start, Vector2 end, int layerMask)
    {
        var from = new Vector3(start, 0);
        _hits.Clear();
        physics.OverlapCapsule(from, new(end, 0), Thickness, _hits, layerMask);
        foreach (var hit in _hits.OrderBy(hit => Vector3.DistanceSquared(from, hit.Transform.Position)))
            if (registry.Find(hit) is { } entity)
                yield return entity;
    }
}
