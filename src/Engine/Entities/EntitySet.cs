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
    private int[] _places = [];
    private Roll _roll;
    private Stack<Roll>? _spareRolls;

    public EntitySet() => _roll = new Roll(this);

    public int Count => _roll.Count;

    public TEntity? First => Count == 0 ? null : _roll.Members[0];

    public bool Contains(TEntity entity) => entity.Number < _places.Length && _places[entity.Number] != 0;

    public Enumerator GetEnumerator() => new(_roll);

    IEnumerator<TEntity> IEnumerable<TEntity>.GetEnumerator() => Walk();

    IEnumerator IEnumerable.GetEnumerator() => Walk();

    internal bool Add(TEntity entity)
    {
        if (Contains(entity))
            return false;
        if (entity.Number >= _places.Length)
            Array.Resize(ref _places, Math.Max(16, Math.Max(entity.Number + 1, _places.Length * 2)));
        var roll = RollToChange();
        if (roll.Count == roll.Members.Length)
            Array.Resize(ref roll.Members, Math.Max(4, roll.Count * 2));
        roll.Members[roll.Count++] = entity;
        _places[entity.Number] = roll.Count;
        return true;
    }

    internal bool Remove(TEntity entity)
    {
        if (!Contains(entity))
            return false;
        var roll = RollToChange();
        var place = _places[entity.Number] - 1;
        var last = roll.Members[--roll.Count];
        roll.Members[place] = last;
        roll.Members[roll.Count] = null!;
        _places[last.Number] = place + 1;
        _places[entity.Number] = 0;
        return true;
    }

    /// <summary>The list to modify. An enumerated list is copied first.</summary>
    private Roll RollToChange()
    {
        if (_roll.Walkers == 0)
            return _roll;
        var copy = _spareRolls?.TryPop(out var spare) == true ? spare : new Roll(this);
        if (copy.Members.Length < _roll.Members.Length)
            copy.Members = new TEntity[_roll.Members.Length];
        Array.Copy(_roll.Members, copy.Members, _roll.Count);
        copy.Count = _roll.Count;
        return _roll = copy;
    }

    private IEnumerator<TEntity> Walk()
    {
        foreach (var entity in this)
            yield return entity;
    }

    /// <summary>A list of members. It does not change while it is enumerated.</summary>
    internal sealed class Roll(EntitySet<TEntity> set)
    {
        public TEntity[] Members = [];
        public int Count;
        public int Walkers;

        public void EndWalk()
        {
            if (--Walkers > 0 || this == set._roll)
                return;
            Array.Clear(Members);
            (set._spareRolls ??= new()).Push(this);
        }
    }

    // Keep the fields few: only then does the compiler hold them in registers.
    public struct Enumerator : IDisposable
    {
        private readonly Roll _roll;
        private readonly long _began;
        private int _next;

        internal Enumerator(Roll roll)
        {
            (_roll, _began) = (roll, Entity.Moment);
            roll.Walkers++;
        }

        public TEntity Current { get; private set; } = null!;

        public bool MoveNext()
        {
            while (_next < _roll.Count)
            {
                Current = _roll.Members[_next++];
                // After any destruction, this object may be in the pool or in use for a newer entity.
                if (Entity.Moment == _began || Current.Born <= _began)
                    return true;
            }
            return false;
        }

        public readonly void Dispose() => _roll.EndWalk();
    }
}
