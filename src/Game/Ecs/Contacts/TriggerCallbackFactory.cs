/*
 * Turns a trigger contact into an entity with the receiver's id and, if known, the other entity's
 * id. The public methods each add one flag to what the private method builds. Unlike a collision
 * contact, it stores no collider, impulse or hit point.
 */
using Slipline.Engine.Physics;

namespace Slipline.Game.Ecs;

/// <summary>Creates an entity for each enter and exit of a trigger. The systems of the next physics step read it.</summary>
public interface ITriggerCallbackFactory
{
    void CreateTriggerEnter(GameEntity receiver, Collider other);
    void CreateTriggerStay(GameEntity receiver, Collider other);
    void CreateTriggerExit(GameEntity receiver, Collider other);
}

public sealed class TriggerCallbackFactory(IColliderRegistry colliderRegistry) : ITriggerCallbackFactory
{
    public void CreateTriggerEnter(GameEntity receiver, Collider other) =>
        CreateBaseTriggerCallback(receiver, other).isTriggerEnterCallback = true;

    public void CreateTriggerStay(GameEntity receiver, Collider other) =>
        CreateBaseTriggerCallback(receiver, other).isTriggerStayCallback = true;

    public void CreateTriggerExit(GameEntity receiver, Collider other) =>
        CreateBaseTriggerCallback(receiver, other).isTriggerExitCallback = true;

    private GameEntity CreateBaseTriggerCallback(GameEntity receiver, Collider other)
    {
        var callback = CreateEntity.Empty();
        callback.isTriggerCallback = true;
        callback.AddReceiverId(receiver.Id);
        // Without an entity behind the collider, OtherId stays absent, so check for it before
        // reading.
        if (colliderRegistry.Find(other) is { } otherEntity)
            callback.AddOtherId(otherEntity.Id);
        // The receiver's action can mark the contact here, but the enter, stay or exit flag is set
        // only after this method returns.
        if (receiver.hasActionOnTriggerCallbackEntity)
            receiver.ActionOnTriggerCallbackEntity(callback);
        return callback;
    }
}
