/*
 * Puts instances built from one or more templates behind a single RuntimePool, which does the
 * storing, the handing out and the tracking of elements in use. The variant without callbacks
 * keeps hold of its instantiator so that Prepare can build instances ahead of demand under the
 * pool's holder. The variant with callbacks wraps each retrieval and return, so that an element
 * hears of it after the pool has done its part.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Foundation;

/// <summary>A pool of random template instances. Each template is used once before any is repeated.</summary>
public sealed class TemplatesPoolWithoutCallbacks<T> : IPool<T>
    where T : Component
{
    private readonly ExclusiveRandomElementInstantiator<T> _instantiator;
    private readonly RuntimePool<T> _pool;

    public TemplatesPoolWithoutCallbacks(
        string poolName,
        ISceneObjectInstantiator instantiator,
        params IEnumerable<Template<T>> sourceTemplates
    )
        : this(poolName, instantiator.DefaultParent, new ExclusiveRandomElementInstantiator<T>(instantiator, sourceTemplates)) { }

    public TemplatesPoolWithoutCallbacks(
        string poolName,
        Transform poolParent,
        ISceneObjectInstantiator instantiator,
        Template<T> sourceTemplate
    )
        : this(poolName, poolParent, new ExclusiveRandomElementInstantiator<T>(instantiator, [sourceTemplate])) { }

    /// <summary>
    /// Both public constructors end here. The pool and Prepare must share this one instantiator, or
    /// prepared instances would be unknown to the pool that asks for elements.
    /// </summary>
    private TemplatesPoolWithoutCallbacks(string poolName, Transform poolParent, ExclusiveRandomElementInstantiator<T> elementInstantiator)
    {
        _instantiator = elementInstantiator;
        _pool = new(poolName, elementInstantiator, poolParent);
    }

    public IReadOnlyList<T> ElementsOutOfPool => _pool.ElementsOutOfPool;

    /// <inheritdoc cref="ExclusiveRandomElementInstantiator{T}.Prepare"/>
    public void Prepare(int ofEach) => _instantiator.Prepare(ofEach, _pool.Holder);

    public T RetrieveElement(Vector3 position, Quaternion rotation, Transform? parent = null) =>
        _pool.RetrieveElement(position, rotation, parent);

    public T RetrieveElement(Vector2 anchoredPosition, RectTransform parent) => _pool.RetrieveElement(anchoredPosition, parent);

    public void ReturnElement(T element) => _pool.ReturnElement(element);

    public void ReturnAllElements() => _pool.ReturnAllElements();

    public void Cleanup() => _pool.Cleanup();
}

/// <summary>A pool of random template instances that are notified when they leave the pool and return.</summary>
public sealed class TemplatesPoolWithCallbacks<T>(ISceneObjectInstantiator instantiator, params IEnumerable<Template<T>> sourceTemplates)
    : IPool<T>
    where T : Component, ITemplatePoolElement
{
    private readonly RuntimePool<T> _pool = new(
        typeof(T).Name,
        new RandomElementInstantiator<T>(instantiator, sourceTemplates),
        instantiator.DefaultParent
    );

    public IReadOnlyList<T> ElementsOutOfPool => _pool.ElementsOutOfPool;

    public T RetrieveElement(Vector3 position, Quaternion rotation, Transform? parent = null) =>
        Told(_pool.RetrieveElement(position, rotation, parent));

    public T RetrieveElement(Vector2 anchoredPosition, RectTransform parent) => Told(_pool.RetrieveElement(anchoredPosition, parent));

    /// <summary>
    /// The element goes back first, so its callback runs when the pool has already dealt with it.
    /// An element that is gone by then gets no callback.
    /// </summary>
    public void ReturnElement(T element)
    {
        _pool.ReturnElement(element);
        if (!element.IsGone())
            element.OnReturnedToPool();
    }

    /// <summary>
    /// The count at the start caps the number of returns: with 3 elements out, at most 3 passes
    /// run, even if a callback takes elements out again. The list pattern ends the loop early if
    /// callbacks have emptied the list.
    /// </summary>
    public void ReturnAllElements()
    {
        // A callback may destroy or return other elements, so the list is read again each time.
        for (var left = ElementsOutOfPool.Count; left > 0 && ElementsOutOfPool is [.., var last]; left--)
            ReturnElement(last);
    }

    public void Cleanup() => _pool.Cleanup();

    /// <summary>
    /// Runs the callback on an element the pool has already handed out, then passes the same
    /// element on to the caller.
    /// </summary>
    private static T Told(T element)
    {
        element.OnRetrievedFromPool();
        return element;
    }
}
