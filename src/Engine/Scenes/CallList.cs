namespace Slipline.Engine.Scenes;

/// <summary>
/// The components that implement one callback, in the order in which they were enabled. The list may change during the
/// calls.
/// </summary>
internal sealed class CallList<T>(GameHost host, Action<T> call)
    where T : class
{
    private readonly List<T?> _items = [];
    private bool _hasGaps;

    public void Add(Component component)
    {
        if (component is T item)
            _items.Add(item);
    }

    public void Remove(Component component)
    {
        if (component is not T item)
            return;
        var index = _items.IndexOf(item);
        if (index < 0)
            return;
        _items[index] = null;
        _hasGaps = true;
    }

    public void Call()
    {
        // Components that are enabled during the calls are first called the next time.
        var count = _items.Count;
        for (var i = 0; i < count; i++)
        {
            if (_items[i] is not { } item)
                continue;
            try
            {
                call(item);
            }
            catch (Exception e)
            {
                host.Report($"{item.GetType().Name} ({typeof(T).Name})", e);
            }
        }
        if (!_hasGaps)
            return;
        _items.RemoveAll(static item => item == null);
        _hasGaps = false;
    }
}
