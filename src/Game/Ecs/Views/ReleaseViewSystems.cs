/*
 * Takes the views off destructed entities and then disposes of them. The base system does this for
 * game entities: it picks them, releases each view and leaves the disposal to a subclass, which
 * returns the view to its pool or destroys its scene object. The system for meta entities does
 * both steps itself, in one pass.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs;

// Release the views of destructed entities. Children come first: a pooled child must be returned before its parent is destroyed.

public abstract class CleanupDestructedEntityViewSystem(GameContext game, Matcher<GameEntity> origin) : ICleanupSystem
{
    /// <summary>
    /// ParentEntityId splits the entities in two, so none is in both groups and none is released
    /// twice in one pass.
    /// </summary>
    private readonly Group<GameEntity> _children = game.GetGroup(Ended(origin).WithAllOf(GameMatcher.ParentEntityId));
    private readonly Group<GameEntity> _parents = game.GetGroup(Ended(origin).NoneOf(GameMatcher.ParentEntityId));

    public void Cleanup()
    {
        foreach (var entity in _children)
            Release(entity);
        foreach (var entity in _parents)
            Release(entity);
    }

    protected abstract void Dispose(EntityView view, GameEntity entity);

    private void Release(GameEntity entity)
    {
        var view = entity.View;
        view.ReleaseEntity();
        // Disposal comes after the release and may still read the entity: the pooled variant needs
        // its ViewTemplatePoolKey here.
        Dispose(view, entity);
    }

    private static Matcher<GameEntity> Ended(Matcher<GameEntity> origin) =>
        GameMatcher.AllOf(GameMatcher.Destructed, GameMatcher.View, origin);
}

public sealed class CleanupDestructedEntityViewWithPoolSystem(GameContext game, IEntityViewPools pools)
    : CleanupDestructedEntityViewSystem(game, GameMatcher.ViewTemplatePoolKey)
{
    protected override void Dispose(EntityView view, GameEntity entity)
    {
        // A destroyed pool has already destroyed its views.
        if (pools.HasPool(entity.ViewTemplatePoolKey))
            pools.FindPool(entity.ViewTemplatePoolKey).ReturnElement(view);
    }
}

public sealed class CleanupDestructedEntityViewWithoutPoolSystem(GameContext game)
    : CleanupDestructedEntityViewSystem(game, GameMatcher.ViewTemplate)
{
    protected override void Dispose(EntityView view, GameEntity entity) => view.SceneObject.Destroy();
}

public sealed class CleanupDestructedMetaEntityViewWithoutPoolSystem(MetaContext meta) : ICleanupSystem
{
    /// <summary>
    /// The template is part of the match, so a view bound to a meta entity without one is not
    /// destroyed here.
    /// </summary>
    private readonly Group<MetaEntity> _ended = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.Destructed, MetaMatcher.MetaView, MetaMatcher.MetaViewTemplate)
    );

    public void Cleanup()
    {
        foreach (var entity in _ended)
        {
            var view = entity.MetaView;
            view.ReleaseEntity();
            view.SceneObject.Destroy();
        }
    }
}
