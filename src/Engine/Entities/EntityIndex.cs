/*
 * Looks up entities by a key computed from them, either many per key or exactly one. Both indices
 * first take in the present members of a group and then observe it, so that Joined, Left and
 * Updated keep their dictionaries current. Each remembers the key under which it filed an entity,
 * because by the time a change is reported the entity already has its new value or has lost the
 * component.
 */
namespace Slipline.Engine.Entities;

/// <summary>Finds the members of a group by a value of one of their components.</summary>
public sealed class EntityIndex<TEntity, TKey> : IGroupObserver<TEntity>
    where TEntity : Entity
    where TKey : notnull
{
    /// <summary>
    /// Shared answer for keys without entities, so that Find needs no allocation and callers no
    /// null check.
    /// </summary>
    private static readonly EntitySet<TEntity> Empty = new();

    private readonly Func<TEntity, TKey> _keyOf;
    private readonly Dictionary<TKey, EntitySet<TEntity>> _sets = [];
    private readonly Dictionary<TEntity, TKey> _keys = [];
    /// <summary>
    /// Sets that became empty, for use by the next new key. A set kept by a caller may therefore
    /// later hold the entities of another key.
    /// </summary>
    private readonly Stack<EntitySet<TEntity>> _spareSets = new();

    public EntityIndex(Group<TEntity> group, Func<TEntity, TKey> keyOf)
    {
        _keyOf = keyOf;
        IGroupObserver<TEntity> observer = this;
        foreach (var entity in group)
            observer.Joined(entity);
        group.Observe(this);
    }

    /// <summary>The entities with this key. This is the live set: read it at once and do not keep it.</summary>
    public EntitySet<TEntity> Find(TKey key) => _sets.GetValueOrDefault(key, Empty);

    void IGroupObserver<TEntity>.Joined(TEntity entity)
    {
        var key = _keyOf(entity);
        _keys.Add(entity, key);
        if (!_sets.TryGetValue(key, out var set))
            _sets.Add(key, set = _spareSets.TryPop(out var spare) ? spare : new());
        set.Add(entity);
    }

    void IGroupObserver<TEntity>.Left(TEntity entity)
    {
        _keys.Remove(entity, out var key);
        var set = _sets[key!];
        set.Remove(entity);
        // If two entities share key 5, the set stays when the first leaves. When the second
        // leaves, key 5 is dropped and the set becomes a spare.
        if (set.Count > 0)
            return;
        _sets.Remove(key!);
        _spareSets.Push(set);
    }

    void IGroupObserver<TEntity>.Updated(TEntity entity)
    {
        // The remembered key is the old one and _keyOf gives the new one. A change from 5 to 7
        // moves the entity, while replacing 5 with 5 does nothing.
        if (EqualityComparer<TKey>.Default.Equals(_keys[entity], _keyOf(entity)))
            return;
        IGroupObserver<TEntity> self = this;
        self.Left(entity);
        self.Joined(entity);
    }
}

/// <summary>Finds the only entity with a given value. A second entity with the same value is an error.</summary>
public sealed class PrimaryEntityIndex<TEntity, TKey> : IGroupObserver<TEntity>
    where TEntity : Entity
    where TKey : notnull
{
    private readonly string _name;
    private readonly Func<TEntity, TKey> _keyOf;
    private readonly Dictionary<TKey, TEntity> _entities = [];
    private readonly Dictionary<TEntity, TKey> _keys = [];

    public PrimaryEntityIndex(string name, Group<TEntity> group, Func<TEntity, TKey> keyOf)
    {
        (_name, _keyOf) = (name, keyOf);
        IGroupObserver<TEntity> observer = this;
        // A duplicate among the present members throws here, before the index observes the group.
        foreach (var entity in group)
            observer.Joined(entity);
        group.Observe(this);
    }

    public TEntity? Find(TKey key) => _entities.GetValueOrDefault(key);

    void IGroupObserver<TEntity>.Joined(TEntity entity)
    {
        var key = _keyOf(entity);
        // Must come before the entry in _keys. If A holds 3 and B joins with 3, B is refused and
        // gets no key. Entity.Add then takes the component back, the group expels B, and Left
        // finds no key for B, so A keeps its place.
        if (!_entities.TryAdd(key, entity))
            throw new InvalidOperationException($"{_name} {key} of {entity} is already taken by {_entities[key]}.");
        _keys.Add(entity, key);
    }

    void IGroupObserver<TEntity>.Left(TEntity entity)
    {
        // An entity that the index refused has no key.
        if (_keys.Remove(entity, out var key))
            _entities.Remove(key);
    }

    void IGroupObserver<TEntity>.Updated(TEntity entity)
    {
        // An entity whose last move was refused has lost its old key and has no new one. The
        // lookup then fails, and this call files it under its present value.
        if (_keys.TryGetValue(entity, out var old) && EqualityComparer<TKey>.Default.Equals(old, _keyOf(entity)))
            return;
        IGroupObserver<TEntity> self = this;
        self.Left(entity);
        self.Joined(entity);
    }
}
