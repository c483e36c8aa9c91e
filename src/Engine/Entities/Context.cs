/*
 * Creates and pools entities and keeps groups of them up to date. An entity reports its changes
 * here: a component added or removed goes to MembershipChanged, a replaced value to
 * TryChangeValue, destruction to Drop. Each call is passed on to the groups concerned, which in
 * turn tell their observers, such as entity indices. When the last owner releases a destroyed
 * entity, Reuse puts the object into the queue from which CreateEntity takes it again.
 */
namespace Slipline.Engine.Entities;

/// <summary>The part of a context that its entities call.</summary>
public abstract class Context(string name, IReadOnlyList<string> componentNames, IReadOnlyList<Type> componentTypes)
{
    public string Name => name;
    public IReadOnlyList<string> ComponentNames => componentNames;
    public IReadOnlyList<Type> ComponentTypes => componentTypes;

    public override string ToString() => Name;

    /// <summary>Destroys all entities and restarts their numbering at 0.</summary>
    public abstract void Reset();

    /// <summary>
    /// The entity sets or clears the component's bit before this call, since the groups match
    /// against its current mask.
    /// </summary>
    internal abstract void MembershipChanged(Entity entity, int index);

    /// <summary>Returns false and the reason if an index refuses the new value.</summary>
    internal abstract bool TryChangeValue(Entity entity, int index, out Exception? refusal);

    internal abstract void Drop(Entity entity);
    internal abstract void Reuse(Entity entity);
}

/// <summary>Holds the entities of one kind, and the groups that systems read.</summary>
public abstract class Context<TEntity> : Context
    where TEntity : Entity
{
    /// <summary>
    /// Makes a blank entity, called only when the pool is empty.
    /// </summary>
    private readonly Func<TEntity> _make;
    private readonly Queue<TEntity> _free = new();
    private readonly Dictionary<Matcher<TEntity>, Group<TEntity>> _groups = [];
    /// <summary>
    /// For each component index, the groups whose matcher names that component. A change of one
    /// component thus leaves the other groups untouched.
    /// </summary>
    private readonly List<Group<TEntity>>[] _groupsOfComponent;
    private readonly Dictionary<string, object> _indices = [];
    /// <summary>
    /// The next pool number. Reset leaves it alone, because pooled objects keep their numbers and
    /// entity sets use these as array positions.
    /// </summary>
    private int _made;
    private int _created;

    protected Context(string name, IReadOnlyList<string> componentNames, IReadOnlyList<Type> componentTypes, Func<TEntity> make)
        : base(name, componentNames, componentTypes)
    {
        if (componentNames.Count > ComponentMask.Size)
            throw new ArgumentException($"The context {name} has more than {ComponentMask.Size} components.");
        _make = make;
        _groupsOfComponent = [.. componentNames.Select(_ => new List<Group<TEntity>>())];
    }

    /// <summary>All living entities.</summary>
    public EntitySet<TEntity> Entities { get; } = new();

    public TEntity CreateEntity()
    {
        if (!_free.TryDequeue(out var entity))
        {
            entity = _make();
            entity.Attach(this, _made++);
        }
        // A reused object keeps its pool number but gets a new creation index. Revive also makes
        // the context an owner, a hold that Destroy releases.
        entity.Revive(_created++);
        Entities.Add(entity);
        return entity;
    }

    /// <summary>The group of the matching entities, kept up to date. The same matcher always returns the same group.</summary>
    public Group<TEntity> GetGroup(Matcher<TEntity> matcher)
    {
        if (_groups.TryGetValue(matcher, out var group))
            return group;
        group = new Group<TEntity>(matcher);
        // The group has no observers yet, so filling it notifies nobody.
        foreach (var entity in Entities)
            group.Refresh(entity);
        // The indices are distinct, so the group is entered once per component and refreshed once
        // per change.
        foreach (var index in matcher.Indices)
            _groupsOfComponent[index].Add(group);
        _groups.Add(matcher, group);
        return group;
    }

    public void AddEntityIndex(string name, object index)
    {
        if (!_indices.TryAdd(name, index))
            throw new InvalidOperationException($"The context {Name} already has an index \"{name}\".");
    }

    public TIndex GetEntityIndex<TIndex>(string name)
        where TIndex : class =>
        _indices.TryGetValue(name, out var index)
            ? (TIndex)index
            : throw new InvalidOperationException($"The context {Name} has no index \"{name}\".");

    public override void Reset()
    {
        // Destroy removes the entity from this very set. That is allowed because the set copies
        // its list when it changes during an enumeration.
        foreach (var entity in Entities)
            entity.Destroy();
        _created = 0;
    }

    internal override void MembershipChanged(Entity entity, int index)
    {
        foreach (var group in _groupsOfComponent[index])
            group.Refresh((TEntity)entity);
    }

    /// <summary>
    /// Turns an exception from an observer, such as a duplicate key in a PrimaryEntityIndex, into a
    /// refusal. The loop stops there, so later groups do not hear of the value.
    /// </summary>
    internal override bool TryChangeValue(Entity entity, int index, out Exception? refusal)
    {
        refusal = null;
        try
        {
            foreach (var group in _groupsOfComponent[index])
                group.Updated((TEntity)entity);
        }
        catch (Exception e)
        {
            refusal = e;
        }
        return refusal == null;
    }

    /// <summary>
    /// Destroy calls this before it clears the components, so observers can still read them. An
    /// observer may also retain the entity here, which keeps it out of the pool.
    /// </summary>
    internal override void Drop(Entity entity)
    {
        Entities.Remove((TEntity)entity);
        foreach (var group in _groups.Values)
            group.Expel((TEntity)entity);
    }

    internal override void Reuse(Entity entity) => _free.Enqueue((TEntity)entity);
}
