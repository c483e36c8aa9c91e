using Slipline.Engine.Physics;

namespace Slipline.Game.Ecs;

/// <summary>Finds the entity that a collider belongs to.</summary>
public interface IColliderRegistry
{
    void Register(Collider collider, GameEntity entity);
    void Unregister(Collider collider);

    /// <summary>Null for scenery and other objects without an entity.</summary>
    GameEntity? Find(Collider collider);
}

public sealed class ColliderRegistry : IColliderRegistry
{
    private readonly Dictionary<Collider, GameEntity> _entities = [];

    public void Register(Collider collider, GameEntity entity) => _entities[collider] = entity;

    public void Unregister(Collider collider) => _entities.Remove(collider);

    public GameEntity? Find(Collider collider) => _entities.GetValueOrDefault(collider);
}
