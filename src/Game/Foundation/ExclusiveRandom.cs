namespace Slipline.Game.Foundation;

/// <summary>
/// Draws random elements without repetition: every element once before any is drawn again, and never the same one twice in a row. A value
/// that was added twice counts as two elements.
/// </summary>
public sealed class ExclusiveRandom<T>
{
    private readonly List<Element> _all = [];
    private readonly List<Element> _left = [];
    private Element? _previous;

    public ExclusiveRandom() { }

    public ExclusiveRandom(IEnumerable<T> items) => AddRange(items);

    /// <summary>The random numbers of the rules by default.</summary>
    public RandomSource? Source { get; init; }

    public bool HasNext => _left.Count > 0;

    public void AddElement(T item)
    {
        var element = new Element(item);
        _all.Add(element);
        _left.Add(element);
    }

    public void AddRange(IEnumerable<T> items)
    {
        foreach (var item in items)
            AddElement(item);
    }

    public void RemoveElement(T item)
    {
        Remove(_all, item);
        Remove(_left, item);
    }

    public void RemoveRange(IEnumerable<T> items)
    {
        foreach (var item in items)
            RemoveElement(item);
    }

    /// <summary>Excludes the element until all others have been drawn.</summary>
    public void TryRemoveFromNext(T item) => Remove(_left, item);

    /// <summary>Starts a new round with all elements.</summary>
    public void Reset()
    {
        _left.Clear();
        _left.AddRange(_all);
    }

    public void Clear()
    {
        _all.Clear();
        _left.Clear();
    }

    /// <summary>The number of elements left in this round.</summary>
    public int GetCount() => _left.Count;

    public List<T> GetAvailableElements() => [.. _left.Select(static element => element.Value)];

    public List<T> GetOriginalArray() => [.. _all.Select(static element => element.Value)];

    /// <summary>The first element left in this round, without a random draw.</summary>
    public T? GetFirst()
    {
        if (_left.Count == 0)
            Reset();
        return _left.Count == 0 ? default : Take(0).Value;
    }

    public T GetNext()
    {
        if (_left.Count == 0)
            Reset();
        if (_left.Count == 0)
            throw new InvalidOperationException("There is nothing to draw from.");
        if (_left.Count == 1 && _left[0] == _previous && _all.Count > 1)
            Reset();

        int place;
        do place = (Source ?? RandomSource.Rules).Range(0, _left.Count);
        while (_left[place] == _previous && _all.Count > 1);
        _previous = Take(place);
        return _previous.Value;
    }

    private Element Take(int place)
    {
        var element = _left[place];
        _left.RemoveAt(place);
        return element;
    }

    private static void Remove(List<Element> from, T item)
    {
        var place = from.FindIndex(element => EqualityComparer<T>.Default.Equals(element.Value, item));
        if (place >= 0)
            from.RemoveAt(place);
    }

    private sealed class Element(T value)
    {
        public T Value => value;
    }
}
