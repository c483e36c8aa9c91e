/*
 * Ends entities in two phases. While a pass executes, the timer system and other code only set
 * isDestructed, so the entity is still there for systems that run later. In the clean-up, the flag
 * is first passed on to children, then views are dealt with, and then one system per context calls
 * Destroy on what its group holds. DestructEntity.MarkAllEntitiesDestructed feeds the same path
 * for all five contexts.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs;

/// <summary>
/// Destroys all entities flagged <c>Destructed</c>, with their views and children. Nothing else destroys entities.
/// </summary>
public sealed class DestructEntityFeature : Feature
{
    public DestructEntityFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<SelfDestructGameEntityTimerSystem>();
        Add<CleanupDestructedMetaEntityViewWithoutPoolSystem>();
        // Must come before the game entities are destroyed: a destroyed parent can no longer be
        // matched by its Id, and its children would never be flagged. It also precedes the view
        // systems, so that they meet the children in the same clean-up.
        Add<MarkDestructedGameEntityThatHasDestructedParentCleanupSystem>();
        Add<CleanupDestructedEntityViewWithPoolSystem>();
        Add<CleanupDestructedEntityViewWithoutPoolSystem>();
        // Destroying comes after the view systems, because an entity keeps its View only until it
        // is destroyed.
        Add<CleanupDestructedGameEntitySystem>();
        Add<CleanupDestructedGameLifecycleEntitySystem>();
        Add<CleanupDestructedMetaEntitySystem>();
        Add<CleanupDestructedInputEntitySystem>();
        Add<CleanupDestructedAnalyticsEntitySystem>();
    }
}

public sealed class SelfDestructGameEntityTimerSystem(GameContext game, ITimeService time) : IExecuteSystem
{
    private readonly Group<GameEntity> _doomed = game.GetGroup(GameMatcher.SelfDestructTimer);

    public void Execute()
    {
        foreach (var entity in _doomed)
        {
            // The test comes before the subtraction, so the entity ends one pass after the timer
            // has reached zero or less. With 0.05 and a DeltaTime of 0.02 the passes leave 0.03,
            // 0.01 and -0.01, and the fourth sets the flag. A timer that starts at zero ends in
            // its first pass.
            if (entity.SelfDestructTimer > 0)
                entity.ReplaceSelfDestructTimer(entity.SelfDestructTimer - time.DeltaTime);
            else
                entity.RemoveSelfDestructTimer().isDestructed = true;
        }
    }
}

public sealed class MarkDestructedGameEntityThatHasDestructedParentCleanupSystem(GameContext game) : ICleanupSystem
{
    /// <summary>
    /// Children refer to a parent by its Id, so an entity without one cannot have any and is left
    /// out.
    /// </summary>
    private readonly Group<GameEntity> _ended = game.GetGroup(GameMatcher.AllOf(GameMatcher.Id, GameMatcher.Destructed));

    public void Cleanup()
    {
        foreach (var parent in _ended)
        foreach (var child in game.GetEntitiesWithParentEntityId(parent.Id))
            child.isDestructed = true;
    }
}

public sealed class CleanupDestructedGameEntitySystem(GameContext game) : ICleanupSystem
{
    /// <summary>
    /// The two groups split the flagged entities by whether they have a ParentEntityId. Those that
    /// have one go first, so a child is destroyed before a parent at the top. The second group also
    /// holds entities that never had children.
    /// </summary>
    private readonly Group<GameEntity> _children = game.GetGroup(GameMatcher.AllOf(GameMatcher.Destructed, GameMatcher.ParentEntityId));
    private readonly Group<GameEntity> _parents = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Destructed).NoneOf(GameMatcher.ParentEntityId)
    );

    public void Cleanup()
    {
        foreach (var entity in _children)
            entity.Destroy();
        foreach (var entity in _parents)
            entity.Destroy();
    }
}

public sealed class CleanupDestructedGameLifecycleEntitySystem(GameLifecycleContext gameLifecycle) : ICleanupSystem
{
    private readonly Group<GameLifecycleEntity> _ended = gameLifecycle.GetGroup(GameLifecycleMatcher.Destructed);

    public void Cleanup()
    {
        foreach (var entity in _ended)
            entity.Destroy();
    }
}

public sealed class CleanupDestructedMetaEntitySystem(MetaContext meta) : ICleanupSystem
{
    private readonly Group<MetaEntity> _ended = meta.GetGroup(MetaMatcher.Destructed);

    public void Cleanup()
    {
        foreach (var entity in _ended)
            entity.Destroy();
    }
}

public sealed class CleanupDestructedInputEntitySystem(InputContext input) : ICleanupSystem
{
    private readonly Group<InputEntity> _ended = input.GetGroup(InputMatcher.Destructed);

    public void Cleanup()
    {
        foreach (var entity in _ended)
            entity.Destroy();
    }
}

public sealed class CleanupDestructedAnalyticsEntitySystem(AnalyticsContext analytics) : ICleanupSystem
{
    private readonly Group<AnalyticsEntity> _ended = analytics.GetGroup(AnalyticsMatcher.Destructed);

    public void Cleanup()
    {
        foreach (var entity in _ended)
            entity.Destroy();
    }
}
