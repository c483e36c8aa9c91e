using Slipline.Engine.Ui;

namespace Slipline.Game.Foundation;

/// <summary>
/// Objects that come and go often: given back, they wait switched off for the next one who asks. A pool makes a new one
/// only when none waits.
/// </summary>
public interface IPool<T>
    where T : Component
{
    /// <summary>In the order in which they were handed out.</summary>
    IReadOnlyList<T> ElementsOutOfPool { get; }

    T RetrieveElement(Vector3 position, Quaternion rotation, Transform? parent = null);
    T RetrieveElement(Vector2 anchoredPosition, RectTransform parent);

    /// <summary>Does nothing for an element that is back already.</summary>
    void ReturnElement(T element);
    void ReturnAllElements();

    /// <summary>Destroys all elements, those in use too. The pool is of no use afterwards.</summary>
    void Cleanup();
}

/// <summary>Makes the elements of a pool, active and in their place.</summary>
public interface IRuntimePoolElementInstantiator<T>
    where T : Component
{
    T InstantiateElement(Vector3 position, Quaternion rotation, Transform? parent);
    T InstantiateUIElement(Vector2 anchoredPosition, RectTransform parent);
}

/// <summary>An element that wants to know when it comes and goes.</summary>
public interface ITemplatePoolElement
{
    void OnRetrievedFromPool();
    void OnReturnedToPool();
}
