/*
 * Keeps each element either in a stack of inactive ones below a holder object or in a list of
 * those in use. Retrieving takes the last returned element that still exists, or asks the
 * instantiator for a new one, and HandOut records it. Returning moves it back to the stack.
 * Elements may be destroyed from outside at any time, so both collections drop such entries when
 * they are read.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Foundation;

public sealed class RuntimePool<T>(string poolName, IRuntimePoolElementInstantiator<T> elementInstantiator, Transform poolParent) : IPool<T>
    where T : Component
{
    private readonly SceneObject _elementsHolder = new(poolName, poolParent.SceneObject);
    private readonly Stack<T> _elementsInPool = new();
    private readonly List<T> _elementsOutOfPool = [];

    /// <summary>Elements that wait in the pool are below it.</summary>
    public Transform Holder => _elementsHolder.Transform;

    /// <summary>Leaves out elements that were destroyed while in use.</summary>
    public IReadOnlyList<T> ElementsOutOfPool
    {
        get
        {
            // The caller gets the pool's own list, not a copy: retrieving or returning an element
            // during a foreach over it makes the loop throw.
            _elementsOutOfPool.RemoveAll(static element => element.IsGone());
            return _elementsOutOfPool;
        }
    }

    public T RetrieveElement(Vector3 position, Quaternion rotation, Transform? parent = null)
    {
        // A new element arrives active and in place, so only a reused one needs the steps below.
        if (TakeWaiting() is not { } element)
            return HandOut(elementInstantiator.InstantiateElement(position, rotation, parent));
        element.Transform.SetParent(parent);
        element.Transform.SetPositionAndRotation(position, rotation);
        element.SceneObject.SetActive(true);
        return HandOut(element);
    }

    public T RetrieveElement(Vector2 anchoredPosition, RectTransform parent)
    {
        if (TakeWaiting() is not { } element)
            return HandOut(elementInstantiator.InstantiateUIElement(anchoredPosition, parent));
        element.Transform.SetParent(parent);
        element.Transform.PlaceInUi(anchoredPosition);
        element.SceneObject.SetActive(true);
        return HandOut(element);
    }

    public void ReturnElement(T element)
    {
        // Comes before the check, so that a destroyed element leaves the list too.
        _elementsOutOfPool.Remove(element);
        if (element.IsGone() || _elementsInPool.Contains(element))
            return;
        // Pushed before it is switched off: if that returns the same element again, Contains finds
        // it and the stack gets no duplicate.
        _elementsInPool.Push(element);
        element.SceneObject.SetActive(false);
        element.Transform.SetParent(_elementsHolder.Transform);
    }

    public void ReturnAllElements()
    {
        // Switching an element off may return others.
        for (var i = _elementsOutOfPool.Count - 1; i >= 0; i--)
            if (i < _elementsOutOfPool.Count)
                ReturnElement(_elementsOutOfPool[i]);
    }

    public void Cleanup()
    {
        for (var i = _elementsOutOfPool.Count - 1; i >= 0; i--)
            _elementsOutOfPool[i].SceneObject.Destroy();
        while (_elementsInPool.TryPop(out var element))
            element.SceneObject.Destroy();
        _elementsOutOfPool.Clear();
        _elementsHolder.Destroy();
    }

    /// <summary>Takes the element that was returned last, and skips those that were destroyed with their scene.</summary>
    private T? TakeWaiting()
    {
        // Popping discards destroyed elements for good. With A below a destroyed B, B is dropped
        // and A returned.
        while (_elementsInPool.TryPop(out var element))
            if (!element.IsGone())
                return element;
        return null;
    }

    private T HandOut(T element)
    {
        // Appending here, for new and reused elements alike, keeps the list in order of retrieval.
        _elementsOutOfPool.Add(element);
        return element;
    }
}
