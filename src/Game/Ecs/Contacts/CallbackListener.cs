/*
 * Carries physics contacts from a body to the callback factories. When a contact reaches a
 * listener's On method, the listener asks Hears whether its body has an entity and contacts are
 * enabled, and if so hands both to the factory. Begin binds a listener to an entity and End
 * unbinds it, so one component can serve a succession of entities. Each sealed class covers one
 * moment of a collision or trigger, so a body needs only those its entity registered for.
 */
using Slipline.Engine.Physics;

namespace Slipline.Game.Ecs;

/// <summary>
/// Listens to one kind of contact for the entity whose view the body belongs to. It stays on a pooled body and is inactive
/// while the body has no entity.
/// </summary>
public abstract class CallbackListener<TFactory> : Component
    where TFactory : class
{
    /// <summary>
    /// Null means that no entity owns the body. End clears only this field, and Hears tests it
    /// before it asks the service.
    /// </summary>
    private GameEntity? _receiver;
    private TFactory _callbackFactory = null!;
    private IPhysicsCallbacksService _physicsCallbacksService = null!;

    public void Begin(GameEntity receiver, TFactory callbackFactory, IPhysicsCallbacksService physicsCallbacksService) =>
        (_receiver, _callbackFactory, _physicsCallbacksService) = (receiver, callbackFactory, physicsCallbacksService);

    public void End() => _receiver = null;

    /// <summary>
    /// Both out values are set even when the result is false, and receiver is null while the body
    /// has no entity. Use them only after a true result.
    /// </summary>
    protected bool Hears(out GameEntity receiver, out TFactory factory)
    {
        (receiver, factory) = (_receiver!, _callbackFactory);
        return _receiver != null && _physicsCallbacksService.IsCallbacksEnabled;
    }
}

public sealed class CollisionEnterCallbackListenerRuntime : CallbackListener<ICollisionCallbackFactory>, ICollisionListener
{
    public void OnCollisionEnter(Collision collision)
    {
        if (Hears(out var receiver, out var factory))
            factory.CreateCollisionEnter(receiver, collision);
    }
}

public sealed class CollisionStayCallbackListenerRuntime : CallbackListener<ICollisionCallbackFactory>, ICollisionListener
{
    public void OnCollisionStay(Collision collision)
    {
        if (Hears(out var receiver, out var factory))
            factory.CreateCollisionStay(receiver, collision);
    }
}

public sealed class CollisionExitCallbackListenerRuntime : CallbackListener<ICollisionCallbackFactory>, ICollisionListener
{
    public void OnCollisionExit(Collision collision)
    {
        if (Hears(out var receiver, out var factory))
            factory.CreateCollisionExit(receiver, collision);
    }
}

public sealed class TriggerEnterCallbackListenerRuntime : CallbackListener<ITriggerCallbackFactory>, ITriggerListener
{
    /// <summary>
    /// Only the other collider is passed on, since the receiver already stands for this side of the
    /// contact.
    /// </summary>
    public void OnTriggerEnter(Collider own, Collider other)
    {
        if (Hears(out var receiver, out var factory))
            factory.CreateTriggerEnter(receiver, other);
    }
}

public sealed class TriggerStayCallbackListenerRuntime : CallbackListener<ITriggerCallbackFactory>, ITriggerListener
{
    public void OnTriggerStay(Collider own, Collider other)
    {
        if (Hears(out var receiver, out var factory))
            factory.CreateTriggerStay(receiver, other);
    }
}

public sealed class TriggerExitCallbackListenerRuntime : CallbackListener<ITriggerCallbackFactory>, ITriggerListener
{
    public void OnTriggerExit(Collider own, Collider other)
    {
        if (Hears(out var receiver, out var factory))
            factory.CreateTriggerExit(receiver, other);
    }
}
