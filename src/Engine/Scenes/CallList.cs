namespace Slipline.Engine.Scenes;

/// <summary>Components that want one kind of call, in the order in which they were enabled. It may change while it is called.</summary>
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
        // Whoever is enabled during the calls is called from the next time on.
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
