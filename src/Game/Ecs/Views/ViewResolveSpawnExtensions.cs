/*
 * Turns a spawn request on an entity into a bound view. Both entry points work out the requested
 * place, which uses up that part of the request, then get a view from the instantiator or a pool
 * and pass it to AttachView.
 */
using Slipline.Engine.Physics;
using Slipline.Game.Race;

namespace Slipline.Game.Ecs;

/// <summary>Creates the view that an entity has requested.</summary>
public static class ViewResolveSpawnExtensions
{
    public static GameEntity ResolveSpawnViewFromTemplate(
        this GameEntity entity,
        ISceneObjectInstantiator instantiator,
        PhysicsWorld physics
    )
    {
        var (position, rotation, parent) = entity.ExtractSpawnPosition(physics);
        return entity.AttachView(instantiator.InstantiateWithDependencies(entity.ViewTemplate, position, rotation, parent));
    }

    public static GameEntity ResolveSpawnViewFromPool(this GameEntity entity, IEntityViewPools pools, PhysicsWorld physics)
    {
        // The pool is looked up before the spawn components are removed, so an exception here
        // leaves them on the entity.
        var pool = pools.FindPool(entity.ViewTemplatePoolKey);
        var (position, rotation, parent) = entity.ExtractSpawnPosition(physics);
        return entity.AttachView(pool.RetrieveElement(position, rotation, parent));
    }

    public static (Vector3 Position, Quaternion Rotation, Transform? Parent) ExtractSpawnPosition(
        this GameEntity entity,
        PhysicsWorld physics
    )
    {
        var parent = entity.hasViewSpawnParent ? entity.ViewSpawnParent : null;
        // Position and rotation fall back separately: with a parent at (5, 0, 2) and only a
        // rotation requested, the view stands at (5, 0, 2) with its own rotation.
        var position = entity.hasViewSpawnPosition ? entity.ViewSpawnPosition : parent?.Position ?? Vector3.Zero;
        var rotation = entity.hasViewSpawnRotation ? entity.ViewSpawnRotation : parent?.Rotation ?? Quaternion.Identity;
        if (entity.isSpawnViewSnappedToGround)
            position = physics.SnapToGround(position);

        // The place counts for one spawn. An old position left here would win over the parent of a
        // later request.
        if (entity.hasViewSpawnParent)
            entity.RemoveViewSpawnParent();
        if (entity.hasViewSpawnPosition)
            entity.RemoveViewSpawnPosition();
        if (entity.hasViewSpawnRotation)
            entity.RemoveViewSpawnRotation();
        entity.isSpawnViewSnappedToGround = false;
        return (position, rotation, parent);
    }

    public static GameEntity AttachView(this GameEntity entity, EntityView view)
    {
        // Binding comes before the flags, so a system that reacts to them finds the view bound.
        view.SetEntity(entity);
        entity.isViewSpawnedCallback = true;
        entity.isViewSpawnedFixedUpdateCallback = true;
        return entity;
    }
}
