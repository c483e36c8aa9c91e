using System.Runtime.CompilerServices;

namespace Slipline.Engine.Entities;

/// <summary>
/// A set of components, at most one of each class. The generator writes the fields and their typed access
/// (<c>car.Speed</c>, <c>car.ReplaceSpeed(3)</c>, <c>car.isPlayer</c>); this class tracks which of them are set. A
/// destroyed entity returns to its context's pool once nothing retains it.
/// </summary>
public abstract class Entity
{
    private static long _moment;

    private readonly List<object> _owners = [];
    private ComponentMask _components;
    private Context _context = null!;

    /// <summary>Numbers all entities of a context in the order of their creation.</summary>
    public int CreationIndex { get; private set; }

    public bool IsAlive => CreatedAt != long.MaxValue;
    public int OwnerCount => _owners.Count;

    /// <summary>
    /// Increases with every creation and destruction of an entity, so that an enumeration can tell which entities came
    /// after its start.
    /// </summary>
    internal static long Moment => _moment;

    /// <summary>The index of this object in its context's pool. It stays the same when the object is reused.</summary>
    internal int Number { get; private set; }

    internal long CreatedAt { get; private set; } = long.MaxValue;

    internal ref readonly ComponentMask Components => ref _components;

    /// <summary>Display names by component, for logs.</summary>
    protected virtual EntityNames DisplayNames => EntityNames.None;

    /// <summary>Removes all components and takes the entity out of its context.</summary>
    public void Destroy()
    {
        if (!IsAlive)
            throw new InvalidOperationException($"{Describe()} is destroyed a second time.");
        CreatedAt = long.MaxValue;
        Interlocked.Increment(ref _moment);
        _context.Drop(this);
        _components = default;
        Forget();
        Release(_context);
    }

    /// <summary>Keeps the object out of the pool until the same owner releases it.</summary>
    public void Retain(object owner)
    {
        if (Holds(owner))
            throw new InvalidOperationException($"{owner} retains {Describe()} a second time.");
        _owners.Add(owner);
    }

    public void Release(object owner)
    {
        if (!Holds(owner))
            throw new InvalidOperationException($"{owner} releases {Describe()} without having retained it.");
        for (var i = _owners.Count - 1; i >= 0; i--)
            if (ReferenceEquals(_owners[i], owner))
                _owners.RemoveAt(i);
        if (_owners.Count == 0)
            _context.Reuse(this);
    }

    /// <summary>Name, components and number of owners, for logs.</summary>
    public override string ToString() =>
        _components.IsEmpty ? "No components" : $"{Name()}({string.Join(", ", ComponentNames())})(*{OwnerCount})";

    /// <summary>Adds details that tell entities of the same name apart.</summary>
    protected virtual string PrintEntity(string typeName) => typeName;

    internal void Attach(Context context, int number) => (_context, Number) = (context, number);

    internal void Revive(int creationIndex)
    {
        CreationIndex = creationIndex;
        CreatedAt = Interlocked.Increment(ref _moment);
        Retain(_context);
    }

    // Called by the generated code.

    /// <summary>Clears all values, so that a pooled entity keeps no scene objects alive.</summary>
    protected abstract void Forget();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    protected bool Has(int index) => _components.Has(index);

    /// <summary>Adds the component whose value has just been stored.</summary>
    protected void Add(int index)
    {
        if (!IsAlive)
            throw new InvalidOperationException($"{_context.ComponentNames[index]} is added to {Describe()}, which is destroyed.");
        _components.Set(index, true);
        try
        {
            _context.MembershipChanged(this, index);
        }
        catch
        {
            // An index refused the value: restore the entity.
            _components.Set(index, false);
            _context.MembershipChanged(this, index);
            throw;
        }
    }

    protected void Remove(int index)
    {
        if (!Has(index))
            Absent<bool>(index);
        _components.Set(index, false);
        _context.MembershipChanged(this, index);
    }

    /// <summary>Reports a new value to the context. If this returns false, the caller restores the old value.</summary>
    protected bool Change(int index, out Exception? refusal) => _context.TryChangeValue(this, index, out refusal);

    protected void SetFlag(int index, bool value)
    {
        if (value == Has(index))
            return;
        if (value)
            Add(index);
        else
            Remove(index);
    }

    /// <summary>Always throws. It has a return type so that the generated getters are short enough to be inlined.</summary>
    protected T Absent<T>(int index) => throw new InvalidOperationException($"{Describe()} has no {_context.ComponentNames[index]}.");

    protected InvalidOperationException Present(int index) => new($"{Describe()} already has {_context.ComponentNames[index]}.");

    private bool Holds(object owner)
    {
        foreach (var known in _owners)
            if (ReferenceEquals(known, owner))
                return true;
        return false;
    }

    private IEnumerable<string> ComponentNames()
    {
        for (var i = 0; i < _context.ComponentNames.Count; i++)
            if (Has(i))
                yield return _context.ComponentNames[i];
    }

    private string Name()
    {
        var names = ComponentNames().ToArray();
        var first = _context.ComponentTypes[_components.First].Name;
        return names.Length == 1 ? first : PrintEntity(DisplayNames.Find(names) ?? first);
    }

    /// <summary>A short description for error messages.</summary>
    private string Describe() => $"{GetType().Name} {CreationIndex}{(_components.IsEmpty ? "" : $" \"{Name().Trim()}\"")}";
}
