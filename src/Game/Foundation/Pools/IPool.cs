using Slipline.Engine.Ui;

namespace Slipline.Game.Foundation;

/// <summary>
/// A pool of reusable objects. Returned elements stay inactive until they are retrieved again; a new one is created only when none is
/// left.
/// </summary>
public interface IPool<T>
    where T : Component
{
    /// <summary>The elements in use, in the order of their retrieval.</summary>
    IReadOnlyList<T> ElementsOutOfPool { get; }

    T RetrieveElement(Vector3 position, Quaternion rotation, Transform? parent = null);
    T RetrieveElement(Vector2 anchoredPosition, RectTransform parent);

    /// <summary>Does nothing for an element that is already in the pool.</summary>
    void ReturnElement(T element);
    void ReturnAllElements();

    /// <summary>Destroys all elements, including those in use. The pool cannot be used afterwards.</summary>
    void Cleanup();
}

/// <summary>Creates the elements of a pool, active and in place.</summary>
public interface IRuntimePoolElementInstantiator<T>
    where T : Component
{
    T InstantiateElement(Vector3 position, Quaternion rotation, Transform? parent);
    T InstantiateUIElement(Vector2 anchoredPosition, RectTransform parent);
}

/// <summary>An element that is notified when it leaves the pool and when it returns.</summary>
public interface ITemplatePoolElement
{
    void OnRetrievedFromPool();
    void OnReturnedToPool();
}
