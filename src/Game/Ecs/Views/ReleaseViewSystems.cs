using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs;

// Release the views of destructed entities. Children come first: a pooled child must be returned before its parent is destroyed.

public sealed class CleanupDestructedEntityViewWithPoolSystem(GameContext game, IEntityViewPools pools) : ICleanupSystem
{
    private static readonly Matcher<GameEntity> Ended = GameMatcher.AllOf(
        GameMatcher.Destructed,
        GameMatcher.View,
        GameMatcher.ViewTemplatePoolKey
    );

    private readonly Group<GameEntity> _children = game.GetGroup(Ended.WithAllOf(GameMatcher.ParentEntityId));
    private readonly Group<GameEntity> _parents = game.GetGroup(Ended.NoneOf(GameMatcher.ParentEntityId));

    public void Cleanup()
    {
        foreach (var entity in _children)
            Release(entity);
        foreach (var entity in _parents)
            Release(entity);
    }

    private void Release(GameEntity entity)
    {
        var view = entity.View;
        view.ReleaseEntity();
        // A destroyed pool has already destroyed its views.
        if (pools.HasPool(entity.ViewTemplatePoolKey))
            pools.FindPool(entity.ViewTemplatePoolKey).ReturnElement(view);
    }
}

public sealed class CleanupDestructedEntityViewWithoutPoolSystem(GameContext game) : ICleanupSystem
{
    private static readonly Matcher<GameEntity> Ended = GameMatcher.AllOf(
        GameMatcher.Destructed,
        GameMatcher.View,
        GameMatcher.ViewTemplate
    );

    private readonly Group<GameEntity> _children = game.GetGroup(Ended.WithAllOf(GameMatcher.ParentEntityId));
    private readonly Group<GameEntity> _parents = game.GetGroup(Ended.NoneOf(GameMatcher.ParentEntityId));

    public void Cleanup()
    {
        foreach (var entity in _children)
            Release(entity);
        foreach (var entity in _parents)
            Release(entity);
    }

    private static void Release(GameEntity entity)
    {
        var view = entity.View;
        view.ReleaseEntity();
        view.SceneObject.Destroy();
    }
}

public sealed class CleanupDestructedMetaEntityViewWithoutPoolSystem(MetaContext meta) : ICleanupSystem
{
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
