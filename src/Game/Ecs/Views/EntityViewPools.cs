/*
 * Keeps view pools in a dictionary by key. A pool is created under a key, found by
 * BindEntityViewFromPoolSystem's requests, and cleaned up when it is destroyed.
 */
namespace Slipline.Game.Ecs;

/// <summary>Pools of views by key. They outlive races, so the creator of a pool must destroy it.</summary>
public interface IEntityViewPools
{
    void CreatePool(string key, IPool<EntityView> pool);
    void CreatePool(string key, params IEnumerable<Template<EntityView>> templates);
    bool HasPool(string key);
    IPool<EntityView> FindPool(string key);
    void DestroyPool(string key);
}

public sealed class EntityViewPools(ISceneObjectInstantiator instantiator) : IEntityViewPools
{
    private readonly Dictionary<string, IPool<EntityView>> _pools = [];

    /// <summary>
    /// Add throws if the key is taken, so a pool is never silently replaced. HasPool tells
    /// beforehand.
    /// </summary>
    public void CreatePool(string key, IPool<EntityView> pool) => _pools.Add(key, pool);

    public void CreatePool(string key, params IEnumerable<Template<EntityView>> templates) =>
        CreatePool(key, new TemplatesPoolWithoutCallbacks<EntityView>(key, instantiator, templates));

    public bool HasPool(string key) => _pools.ContainsKey(key);

    /// <summary>
    /// Throws for an unknown key instead of returning null.
    /// </summary>
    public IPool<EntityView> FindPool(string key) =>
        _pools.GetValueOrDefault(key) ?? throw new KeyNotFoundException("Not found ECS EntityView pool with key " + key);

    public void DestroyPool(string key)
    {
        // An unknown key is ignored. The pool leaves the dictionary before Cleanup, so it can no
        // longer be found while it is emptied.
        if (_pools.Remove(key, out var pool))
            pool.Cleanup();
    }
}
