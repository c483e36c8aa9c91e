/*
 * Does for triggers what PhysicsExtensions does for collisions, with its own flags, action and
 * listeners, so an entity can register for both independently. Registration marks the entity, the
 * add method binds listeners to the body according to the marks, and the remove method unbinds
 * them. The shared Listener helper finds or creates the component.
 */
namespace Slipline.Game.Ecs;

public enum RegisterTriggerType
{
    Enter = 0,
    Stay = 1,
    Exit = 2,
}

/// <summary>Registers an entity for the trigger contacts of its body. Call it before the entity has its view.</summary>
public static class PhysicsTriggerExtensions
{
    /// <inheritdoc cref="PhysicsExtensions.RegisterCollisionCallbacks"/>
    public static GameEntity RegisterTriggerCallbacks(
        this GameEntity entity,
        Action<GameEntity>? action,
        params ReadOnlySpan<RegisterTriggerType> types
    )
    {
        // The three flags mirror types exactly: Enter and Exit give true, false, true, and an
        // empty list turns all of them off.
        entity.isRegisterTriggerEnter = types.Contains(RegisterTriggerType.Enter);
        entity.isRegisterTriggerStay = types.Contains(RegisterTriggerType.Stay);
        entity.isRegisterTriggerExit = types.Contains(RegisterTriggerType.Exit);
        // With null nothing is added, and the trigger factory then skips the action for this
        // receiver.
        if (action != null)
            entity.AddActionOnTriggerCallbackEntity(action);
        return entity;
    }

    public static GameEntity AddTriggerCallbackListenersToRigidbody(
        this GameEntity entity,
        ITriggerCallbackFactory factory,
        IPhysicsCallbacksService physicsCallbacksService
    )
    {
        if (!entity.isRegisterTriggerEnter && !entity.isRegisterTriggerStay && !entity.isRegisterTriggerExit)
            return entity;
        // Reached only if some kind was registered. Throwing here exposes a wrong order of calls,
        // which would otherwise show up only as contacts that never arrive.
        if (!entity.hasRigidbody)
            throw new InvalidOperationException(
                $"Trying register Trigger callbacks in GameEntity with ID: {entity.Id} that does not have Rigidbody."
            );

        var body = entity.Rigidbody.SceneObject;
        if (entity.isRegisterTriggerEnter)
            PhysicsExtensions.Listener<TriggerEnterCallbackListenerRuntime>(body).Begin(entity, factory, physicsCallbacksService);
        if (entity.isRegisterTriggerStay)
            PhysicsExtensions.Listener<TriggerStayCallbackListenerRuntime>(body).Begin(entity, factory, physicsCallbacksService);
        if (entity.isRegisterTriggerExit)
            PhysicsExtensions.Listener<TriggerExitCallbackListenerRuntime>(body).Begin(entity, factory, physicsCallbacksService);
        return entity;
    }

    public static GameEntity RemoveTriggerCallbackListenersFromRigidbody(this GameEntity entity)
    {
        if (!entity.hasRigidbody)
            return entity;
        // The listeners must be ended before the body serves another entity, or they would go on
        // reporting contacts for this one.
        var body = entity.Rigidbody.SceneObject;
        body.Get<TriggerEnterCallbackListenerRuntime>()?.End();
        body.Get<TriggerStayCallbackListenerRuntime>()?.End();
        body.Get<TriggerExitCallbackListenerRuntime>()?.End();
        return entity;
    }
}
