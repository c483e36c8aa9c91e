using Slipline.Engine.Physics;

namespace Slipline.Game.Ecs;

/// <summary>Tells which entity a collider belongs to.</summary>
public interface IColliderRegistry
{
    void Register(Collider collider, GameEntity entity);
    void Unregister(Collider collider);

    /// <summary>None for scenery, and for whatever else shows no entity.</summary>
    GameEntity? Find(Collider collider);
}

public sealed class ColliderRegistry : IColliderRegistry
{
    private readonly Dictionary<Collider, GameEntity> _entities = [];

    public void Register(Collider collider, GameEntity entity) => _entities[collider] = entity;

    public void Unregister(Collider collider) => _entities.Remove(collider);

    public GameEntity? Find(Collider collider) => _entities.GetValueOrDefault(collider);
}
