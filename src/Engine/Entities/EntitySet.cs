using System.Collections;

namespace Slipline.Engine.Entities;

/// <summary>
/// A set of entities that may change during a <c>foreach</c>. The enumeration covers the members at its start, without
/// those destroyed meanwhile.
/// </summary>
public class EntitySet<TEntity> : IReadOnlyCollection<TEntity>
    where TEntity : Entity
{
    // Index of an entity in the list plus 1, by the entity's number; 0 if it is not a member.
    private int[] _indices = [];
    private MemberList _list;
    private Stack<MemberList>? _spareLists;

    public EntitySet() => _list = new MemberList(this);

    public int Count => _list.Count;

    public TEntity? First => Count == 0 ? null : _list.Members[0];

    public bool Contains(TEntity entity) => entity.Number < _indices.Length && _indices[entity.Number] != 0;

    public Enumerator GetEnumerator() => new(_list);

    IEnumerator<TEntity> IEnumerable<TEntity>.GetEnumerator() => Enumerate();

    IEnumerator IEnumerable.GetEnumerator() => Enumerate();

    internal bool Add(TEntity entity)
    {
        if (Contains(entity))
            return false;
        if (entity.Number >= _indices.Length)
            Array.Resize(ref _indices, Math.Max(16, Math.Max(entity.Number + 1, _indices.Length * 2)));
        var list = ListToChange();
        if (list.Count == list.Members.Length)
            Array.Resize(ref list.Members, Math.Max(4, list.Count * 2));
        list.Members[list.Count++] = entity;
        _indices[entity.Number] = list.Count;
        return true;
    }

    internal bool Remove(TEntity entity)
    {
        if (!Contains(entity))
            return false;
        var list = ListToChange();
        var index = _indices[entity.Number] - 1;
        var last = list.Members[--list.Count];
        list.Members[index] = last;
        list.Members[list.Count] = null!;
        _indices[last.Number] = index + 1;
        _indices[entity.Number] = 0;
        return true;
    }

    /// <summary>The list to modify. An enumerated list is copied first.</summary>
    private MemberList ListToChange()
    {
        if (_list.Enumerations == 0)
            return _list;
        var copy = _spareLists?.TryPop(out var spare) == true ? spare : new MemberList(this);
        if (copy.Members.Length < _list.Members.Length)
            copy.Members = new TEntity[_list.Members.Length];
        Array.Copy(_list.Members, copy.Members, _list.Count);
        copy.Count = _list.Count;
        return _list = copy;
    }

    private IEnumerator<TEntity> Enumerate()
    {
        foreach (var entity in this)
            yield return entity;
    }

    /// <summary>A list of members. It does not change while it is enumerated.</summary>
    internal sealed class MemberList(EntitySet<TEntity> set)
    {
        public TEntity[] Members = [];
        public int Count;
        public int Enumerations;

        public void EndEnumeration()
        {
            if (--Enumerations > 0 || this == set._list)
                return;
            Array.Clear(Members);
            (set._spareLists ??= new()).Push(this);
        }
    }

    // Keep the fields few: only then does the compiler hold them in registers.
    public struct Enumerator : IDisposable
    {
        private readonly MemberList _list;
        private readonly long _startMoment;
        private int _next;

        internal Enumerator(MemberList list)
        {
            (_list, _startMoment) = (list, Entity.Moment);
            list.Enumerations++;
        }

        public TEntity Current { get; private set; } = null!;

        public bool MoveNext()
        {
            while (_next < _list.Count)
            {
                Current = _list.Members[_next++];
                // After any destruction, this object may be in the pool or in use for a newer entity.
                if (Entity.Moment == _startMoment || Current.CreatedAt <= _startMoment)
                    return true;
            }
            return false;
        }

        public readonly void Dispose() => _list.EndEnumeration();
    }
}
