using System.Runtime.CompilerServices;

namespace Slipline.Engine.Entities;

/// <summary>
/// A thing made of components, at most one of each class. The typed access (<c>car.Speed</c>, <c>car.ReplaceSpeed(3)</c>,
/// <c>car.isPlayer</c>) is written by the build; a destroyed entity is used again once nobody holds it any more.
/// </summary>
public abstract class Entity : INamedEntity
{
    private static long _births;

    private readonly List<object> _owners = [];
    private Context _context = null!;
    private IEntityComponent?[] _slots = [];
    private EntityPrinter? _printer;
    private string? _baseText;

    /// <summary>Counts all entities of a context since the start.</summary>
    public int CreationIndex { get; private set; }

    public bool IsAlive => BirthNumber != long.MaxValue;
    public int OwnerCount => _owners.Count;

    internal static long Births => Interlocked.Read(ref _births);

    /// <summary>The place of this object among all objects of its context; stays the same when it is used again.</summary>
    internal int Number { get; private set; }

    /// <summary>Counts the births of all entities, so that a walk knows who came after it began.</summary>
    internal long BirthNumber { get; private set; } = long.MaxValue;

    /// <summary>Removes all components and takes the entity out of its context.</summary>
    public void Destroy()
    {
        if (!IsAlive) throw new InvalidOperationException($"{Describe()} is destroyed a second time.");
        BirthNumber = long.MaxValue;
        _context.Drop(this);
        for (var i = 0; i < _slots.Length; i++)
        {
            if (_slots[i] is not { } component) continue;
            Put(i, null);
            _context.GiveBack(i, component);
        }
        Release(_context);
    }

    /// <summary>Keeps the object from being used again for another entity until the same owner releases it.</summary>
    public void Retain(object owner)
    {
        if (Holds(owner)) throw new InvalidOperationException($"{owner} retains {Describe()} a second time.");
        _owners.Add(owner);
        _baseText = null;
    }

    public void Release(object owner)
    {
        if (!Holds(owner)) throw new InvalidOperationException($"{owner} releases {Describe()} without having retained it.");
        for (var i = _owners.Count - 1; i >= 0; i--)
            if (ReferenceEquals(_owners[i], owner)) _owners.RemoveAt(i);
        _baseText = null;
        if (_owners.Count == 0) _context.Reuse(this);
    }

    /// <summary>The components in the order of their indices.</summary>
    public IEntityComponent[] GetComponents() => [.. _slots.OfType<IEntityComponent>()];

    public override string ToString()
    {
        _printer ??= new EntityPrinter(this);
        _printer.InvalidateCache();
        return _printer.BuildToString();
    }

    public string EntityName(IReadOnlyList<IEntityComponent> components)
    {
        var first = EntityNames.ClassNameOf(components[0]);
        if (components.Count == 1) return first;
        try { return PrintEntity(DisplayNames.Find(components) ?? first); }
        catch (Exception e)
        {
            Log.Error(e.Message);
            return first;
        }
    }

    /// <summary>How people call entities with certain components.</summary>
    protected virtual EntityNames DisplayNames => EntityNames.None;

    /// <summary>Adds what tells entities of the same name apart.</summary>
    protected virtual string PrintEntity(string typeName) => typeName;

    public string BaseToString() =>
        _baseText ??= $"{GetType().Name} {CreationIndex} ({string.Join(", ", GetComponents().Select(EntityNames.ComponentNameOf))})(*{OwnerCount})";

    internal void Attach(Context context, int number) => (_context, Number, _slots) = (context, number, new IEntityComponent?[context.ComponentNames.Count]);

    internal void Revive(int creationIndex)
    {
        CreationIndex = creationIndex;
        BirthNumber = Interlocked.Increment(ref _births);
        Retain(_context);
    }

    internal bool HasAll(int[] indices)
    {
        foreach (var index in indices)
            if (_slots[index] == null) return false;
        return true;
    }

    internal bool HasAny(int[] indices)
    {
        foreach (var index in indices)
            if (_slots[index] != null) return true;
        return false;
    }

    // What the generated access is made of.

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    protected bool HasComponent(int index) => _slots[index] != null;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    protected T? FindComponent<T>(int index) where T : class, IEntityComponent => Unsafe.As<T>(_slots[index]);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    protected T GetComponent<T>(int index) where T : class, IEntityComponent => Unsafe.As<T>(_slots[index] ?? throw Absent(index));

    /// <summary>A pooled object for a slot, or a new one.</summary>
    protected T TakeComponent<T>(int index) where T : class, IEntityComponent, new() =>
        _context.TryTake(index, out var pooled) ? Unsafe.As<T>(pooled) : new T();

    protected void AddComponent(int index, IEntityComponent component)
    {
        if (!IsAlive) throw new InvalidOperationException($"{_context.ComponentNames[index]} is added to {Describe()}, which is destroyed.");
        if (_slots[index] != null) throw new InvalidOperationException($"{Describe()} already has {_context.ComponentNames[index]}.");
        Put(index, component);
        try { _context.MembershipChanged(this, index); }
        catch
        {
            // An index refused the value: the entity stays as it was.
            Put(index, null);
            _context.MembershipChanged(this, index);
            throw;
        }
    }

    protected void ReplaceComponent(int index, IEntityComponent component)
    {
        if (_slots[index] is not { } old)
        {
            AddComponent(index, component);
            return;
        }
        Put(index, component);
        try { _context.ValueChanged(this, index); }
        catch
        {
            Put(index, old);
            _context.ValueChanged(this, index);
            throw;
        }
        _context.GiveBack(index, old);
    }

    protected void RemoveComponent(int index)
    {
        var old = _slots[index] ?? throw Absent(index);
        Put(index, null);
        _context.MembershipChanged(this, index);
        _context.GiveBack(index, old);
    }

    protected void SetFlag(int index, IEntityComponent shared, bool value)
    {
        if (value == (_slots[index] != null)) return;
        if (value) AddComponent(index, _context.TryTake(index, out var pooled) ? pooled : shared);
        else RemoveComponent(index);
    }

    private void Put(int index, IEntityComponent? component)
    {
        _slots[index] = component;
        _baseText = null;
    }

    private bool Holds(object owner)
    {
        foreach (var known in _owners)
            if (ReferenceEquals(known, owner)) return true;
        return false;
    }

    private InvalidOperationException Absent(int index) => new($"{Describe()} has no {_context.ComponentNames[index]}.");

    /// <summary>For errors: who this is, short enough to read.</summary>
    private string Describe()
    {
        var components = GetComponents();
        return components.Length == 0 ? $"{GetType().Name} {CreationIndex}" : $"{GetType().Name} {CreationIndex} \"{EntityName(components).Trim()}\"";
    }
}
