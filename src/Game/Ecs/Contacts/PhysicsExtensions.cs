/*
 * Connects an entity's wish for collision contacts with the listeners on its body. Registering
 * only stores flags and an optional action on the entity. Once the entity has its Rigidbody, the
 * add method reads those flags and binds one listener per chosen kind; the remove method unbinds
 * them again and leaves the components on the body for its next entity.
 */
namespace Slipline.Game.Ecs;

public enum RegisterCollisionType
{
    Enter = 0,
    Stay = 1,
    Exit = 2,
}

/// <summary>Registers an entity for the collisions of its body. Call it before the entity has its view.</summary>
public static class PhysicsExtensions
{
    /// <summary>The action can flag each contact entity, so that systems find the contacts of this receiver.</summary>
    public static GameEntity RegisterCollisionCallbacks(
        this GameEntity entity,
        Action<GameEntity>? action,
        params ReadOnlySpan<RegisterCollisionType> types
    )
    {
        // All three flags are assigned, so a kind missing from types is switched off. Passing only
        // Enter gives true, false, false, and a later call replaces the whole choice.
        entity.isRegisterCollisionEnter = types.Contains(RegisterCollisionType.Enter);
        entity.isRegisterCollisionStay = types.Contains(RegisterCollisionType.Stay);
        entity.isRegisterCollisionExit = types.Contains(RegisterCollisionType.Exit);
        if (action != null)
            entity.AddActionOnCollisionCallbackEntity(action);
        return entity;
    }

    public static GameEntity AddCollisionCallbackListenersToRigidbody(
        this GameEntity entity,
        ICollisionCallbackFactory factory,
        IPhysicsCallbacksService physicsCallbacksService
    )
    {
        // This test comes first, so an entity that registered for nothing may lack a Rigidbody
        // without causing the exception below.
        if (!entity.isRegisterCollisionEnter && !entity.isRegisterCollisionStay && !entity.isRegisterCollisionExit)
            return entity;
        if (!entity.hasRigidbody)
            throw new InvalidOperationException(
                $"Trying register collision callbacks in GameEntity with ID: {entity.Id} that does not have Rigidbody."
            );

        var body = entity.Rigidbody.SceneObject;
        if (entity.isRegisterCollisionEnter)
            Listener<CollisionEnterCallbackListenerRuntime>(body).Begin(entity, factory, physicsCallbacksService);
        if (entity.isRegisterCollisionStay)
            Listener<CollisionStayCallbackListenerRuntime>(body).Begin(entity, factory, physicsCallbacksService);
        if (entity.isRegisterCollisionExit)
            Listener<CollisionExitCallbackListenerRuntime>(body).Begin(entity, factory, physicsCallbacksService);
        return entity;
    }

    public static GameEntity RemoveCollisionCallbackListenersFromRigidbody(this GameEntity entity)
    {
        if (!entity.hasRigidbody)
            return entity;
        // The registration flags aren't consulted: all three listeners are looked up, and the ones
        // that were never added are skipped.
        var body = entity.Rigidbody.SceneObject;
        body.Get<CollisionEnterCallbackListenerRuntime>()?.End();
        body.Get<CollisionStayCallbackListenerRuntime>()?.End();
        body.Get<CollisionExitCallbackListenerRuntime>()?.End();
        return entity;
    }

    /// <summary>
    /// Reuses a listener that an earlier entity left on the body. Adding another each time would
    /// report one contact several times once both were bound.
    /// </summary>
    internal static T Listener<T>(SceneObject body)
        where T : Component, new() => body.Get<T>() ?? body.Add<T>();
}
