/*
 * Turns a physics collision into a contact entity that systems can query. The private method fills
 * in what all three kinds share and runs the receiver's own action; the public methods then add
 * the flag for enter, stay or exit, and an enter may also get crash data.
 */
using Slipline.Engine.Physics;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Ecs;

/// <summary>
/// Creates an entity for each collision. The systems of the next physics step read it, and its clean-up destroys it.
/// </summary>
public interface ICollisionCallbackFactory
{
    void CreateCollisionEnter(GameEntity receiver, Collision collision);
    void CreateCollisionStay(GameEntity receiver, Collision collision);
    void CreateCollisionExit(GameEntity receiver, Collision collision);
}

public sealed class CollisionCallbackFactory(IColliderRegistry colliderRegistry) : ICollisionCallbackFactory
{
    public void CreateCollisionEnter(GameEntity receiver, Collision collision)
    {
        var callback = CreateBaseCollisionCallback(receiver, collision);
        callback.isCollisionEnterCallback = true;
        // Without a crash the contact still exists, only without this component.
        if (Crash.Of(collision) is { } crash)
            callback.AddCrash(crash);
    }

    public void CreateCollisionStay(GameEntity receiver, Collision collision) =>
        CreateBaseCollisionCallback(receiver, collision).isCollisionStayCallback = true;

    public void CreateCollisionExit(GameEntity receiver, Collision collision) =>
        CreateBaseCollisionCallback(receiver, collision).isCollisionExitCallback = true;

    private GameEntity CreateBaseCollisionCallback(GameEntity receiver, Collision collision)
    {
        var callback = CreateEntity.Empty();
        callback.isCollisionCallback = true;
        callback.AddReceiverId(receiver.Id);
        if (colliderRegistry.Find(collision.Other) is { } other)
            callback.AddOtherId(other.Id);
        callback.AddCollisionOtherCollider(collision.Other);
        callback.AddCollisionImpulse(collision.FullImpulse);
        // A collision can come without contact points, so the hit point and normal are either both
        // present or both missing. Of several points only the first is kept.
        if (collision.Contacts is [var first, ..])
        {
            callback.AddCollisionHitPoint(first.Point);
            callback.AddCollisionHitNormal(first.Normal);
        }
        // The action runs before the caller sets the enter, stay or exit flag and before crash
        // data is added, so it can't rely on them.
        if (receiver.hasActionOnCollisionCallbackEntity)
            receiver.ActionOnCollisionCallbackEntity(callback);
        return callback;
    }
}
