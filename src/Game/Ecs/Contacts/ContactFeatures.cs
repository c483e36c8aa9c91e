/*
 * Removes contact entities in two ways. The first feature looks up the ids that each contact
 * stores and destroys the contact if one no longer leads to an entity. The second destroys every
 * contact, whatever its ids, so that none is read twice. Collisions and triggers have separate
 * systems because each kind carries its own flag, and the systems share nothing but the groups of
 * the game context.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs;

// A contact entity lives from the physics step that reports it to the end of the next one, whose systems read it.

/// <summary>Destroys contacts if one of the two entities has been destroyed since.</summary>
public sealed class DestroyCollisionCallbacksWithMissingReceiversFeature : Feature
{
    public DestroyCollisionCallbacksWithMissingReceiversFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<DestroyCollisionCallbacksWithNullReceiverIdSystem>();
        Add<DestroyCollisionCallbacksWithoutNullOtherIdSystem>();
        Add<DestroyTriggerCallbacksWithNullReceiverIdSystem>();
        Add<DestroyTriggerCallbacksWithoutNullOtherIdSystem>();
    }
}

public sealed class DestroyCollisionCallbacksWithNullReceiverIdSystem(GameContext game) : IExecuteSystem
{
    /// <summary>
    /// A contact stores ids instead of references, so it can outlive the entities it names.
    /// </summary>
    private readonly Group<GameEntity> _callbacks = game.GetGroup(GameMatcher.AllOf(GameMatcher.CollisionCallback, GameMatcher.ReceiverId));

    public void Execute()
    {
        // The lookup uses the index on Id. If a car with id 7 is hit and then destroyed, its
        // contact still holds 7, the lookup gives null and the contact goes too.
        foreach (var callback in _callbacks)
            if (game.GetEntityWithId(callback.ReceiverId) == null)
                callback.Destroy();
    }
}

public sealed class DestroyCollisionCallbacksWithoutNullOtherIdSystem(GameContext game) : IExecuteSystem
{
    /// <summary>
    /// The group asks for OtherId, which the factory adds only when the other collider belongs to
    /// an entity. A contact with scenery is therefore not in the group and survives this check.
    /// </summary>
    private readonly Group<GameEntity> _callbacks = game.GetGroup(GameMatcher.AllOf(GameMatcher.CollisionCallback, GameMatcher.OtherId));

    public void Execute()
    {
        foreach (var callback in _callbacks)
            if (game.GetEntityWithId(callback.OtherId) == null)
                callback.Destroy();
    }
}

public sealed class DestroyTriggerCallbacksWithNullReceiverIdSystem(GameContext game) : IExecuteSystem
{
    /// <summary>
    /// Trigger contacts carry no CollisionCallback flag, so the collision systems above don't see
    /// them.
    /// </summary>
    private readonly Group<GameEntity> _callbacks = game.GetGroup(GameMatcher.AllOf(GameMatcher.TriggerCallback, GameMatcher.ReceiverId));

    public void Execute()
    {
        foreach (var callback in _callbacks)
            if (game.GetEntityWithId(callback.ReceiverId) == null)
                callback.Destroy();
    }
}

public sealed class DestroyTriggerCallbacksWithoutNullOtherIdSystem(GameContext game) : IExecuteSystem
{
    /// <summary>
    /// As with collisions, a trigger contact whose other side never had an entity is left alone;
    /// only an id that has stopped resolving counts.
    /// </summary>
    private readonly Group<GameEntity> _callbacks = game.GetGroup(GameMatcher.AllOf(GameMatcher.TriggerCallback, GameMatcher.OtherId));

    public void Execute()
    {
        foreach (var callback in _callbacks)
            if (game.GetEntityWithId(callback.OtherId) == null)
                callback.Destroy();
    }
}

/// <summary>Destroys the contacts that this physics step has read.</summary>
public sealed class CleanupCollisionCallbacksFeature : Feature
{
    public CleanupCollisionCallbacksFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<CleanupCollisionCallbacksSystem>();
        Add<CleanupTriggerCallbacksSystem>();
    }
}

public sealed class CleanupCollisionCallbacksSystem(GameContext game) : ICleanupSystem
{
    /// <summary>
    /// No id is required here, so contacts with scenery are destroyed as well.
    /// </summary>
    private readonly Group<GameEntity> _callbacks = game.GetGroup(GameMatcher.CollisionCallback);

    public void Cleanup()
    {
        foreach (var callback in _callbacks)
            callback.Destroy();
    }
}

public sealed class CleanupTriggerCallbacksSystem(GameContext game) : ICleanupSystem
{
    private readonly Group<GameEntity> _callbacks = game.GetGroup(GameMatcher.TriggerCallback);

    public void Cleanup()
    {
        foreach (var callback in _callbacks)
            callback.Destroy();
    }
}
