/*
 * Turns view requests on entities into views. A request is a template or pool key on an entity
 * that has no view yet. For game entities, EntityView.SetEntity adds the View, which takes the
 * entity out of the request group, so it is served once. If a game view fails, the entity is
 * flagged as destructed and the failure is reported.
 */
using Slipline.Engine;
using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs;

/// <summary>Creates and binds the views that were requested since the last frame.</summary>
public sealed class BindEntityViewFeature : Feature
{
    public BindEntityViewFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<BindEntityViewFromTemplateSystem>();
        Add<BindEntityViewFromPoolSystem>();
        Add<BindMetaEntityViewFromTemplateSystem>();
    }
}

public sealed class BindEntityViewFromTemplateSystem(GameContext game, ISceneObjectInstantiator instantiator, GameHost host)
    : IExecuteSystem
{
    private readonly Group<GameEntity> _requests = game.GetGroup(GameMatcher.AllOf(GameMatcher.ViewTemplate).NoneOf(GameMatcher.View));

    public void Execute()
    {
        foreach (var entity in _requests)
        {
            // The try is inside the loop, so one broken request does not keep the others from
            // getting their views in this pass.
            try
            {
                entity.ResolveSpawnViewFromTemplate(instantiator, host.Physics);
            }
            catch (Exception e)
            {
                entity.EndWithoutView(e, host);
            }
        }
    }
}

public sealed class BindEntityViewFromPoolSystem(GameContext game, IEntityViewPools pools, GameHost host) : IExecuteSystem
{
    private readonly Group<GameEntity> _requests = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.ViewTemplatePoolKey).NoneOf(GameMatcher.View)
    );

    public void Execute()
    {
        foreach (var entity in _requests)
        {
            try
            {
                entity.ResolveSpawnViewFromPool(pools, host.Physics);
            }
            catch (Exception e)
            {
                // An unknown pool key can end here too, since FindPool throws for it.
                entity.EndWithoutView(e, host);
            }
        }
    }
}

public sealed class BindMetaEntityViewFromTemplateSystem(MetaContext meta, ISceneObjectInstantiator instantiator) : IExecuteSystem
{
    /// <summary>
    /// An entity stays in this group until it has a MetaView, whether or not its template was
    /// instantiated.
    /// </summary>
    private readonly Group<MetaEntity> _requests = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.MetaViewTemplate).NoneOf(MetaMatcher.MetaView)
    );

    public void Execute()
    {
        foreach (var entity in _requests)
            instantiator.InstantiateWithDependencies(entity.MetaViewTemplate).SetEntity(entity);
    }
}

internal static class BrokenViewRequests
{
    /// <summary>Destroys an entity whose view cannot be created. The request would otherwise fail again in every frame.</summary>
    public static void EndWithoutView(this GameEntity entity, Exception failure, GameHost host)
    {
        // Only sets the flag. The entity is destroyed later by the clean-ups of
        // DestructEntityFeature. The flag is set before the report, so it stands even if reporting
        // throws.
        entity.isDestructed = true;
        host.Report($"The view of {entity}", failure);
    }
}
