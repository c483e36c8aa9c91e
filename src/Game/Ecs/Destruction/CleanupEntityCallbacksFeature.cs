/*
 * Clears one-pass event flags. Each system here holds a group of the entities that carry one flag,
 * and sets that flag to false in Cleanup. Because clean-ups run after the execute phase, a flag
 * set while executing can still be seen by systems that execute later in the same pass. A new
 * event flag needs a system of its own, added to the feature whose pass should end it.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs;

/// <summary>Removes the flags that mark events of this frame.</summary>
public sealed class CleanupEntityCallbacksFeature : Feature
{
    public CleanupEntityCallbacksFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<CleanupEntityCreatedCallbackSystem>();
        Add<CleanupEntityViewSpawnedCallbackSystem>();
        Add<CleanupMetaCompletedCallbackSystem>();
        Add<CleanupMetaEntityCreatedCallbackSystem>();
        Add<CleanupGameLifecycleEntityCreatedCallbackSystem>();
    }
}

public sealed class CleanupEntityCreatedCallbackSystem(GameContext game) : ICleanupSystem
{
    private readonly Group<GameEntity> _created = game.GetGroup(GameMatcher.EntityCreatedCallback);

    /// <summary>
    /// Clearing the flag takes the entity out of the group that is being walked, so this loop, like
    /// the others here, relies on the group allowing that.
    /// </summary>
    public void Cleanup()
    {
        foreach (var entity in _created)
            entity.isEntityCreatedCallback = false;
    }
}

public sealed class CleanupEntityViewSpawnedCallbackSystem(GameContext game) : ICleanupSystem
{
    private readonly Group<GameEntity> _spawned = game.GetGroup(GameMatcher.ViewSpawnedCallback);

    public void Cleanup()
    {
        foreach (var entity in _spawned)
            entity.isViewSpawnedCallback = false;
    }
}

/// <summary>The same for physics steps. Their trees contain it directly.</summary>
public sealed class CleanupEntityViewSpawnedFixedUpdateCallbackSystem(GameContext game) : ICleanupSystem
{
    /// <summary>
    /// The frame feature above clears only ViewSpawnedCallback. This flag therefore lasts until a
    /// physics pass cleans up, even if several frames run before the next step.
    /// </summary>
    private readonly Group<GameEntity> _spawned = game.GetGroup(GameMatcher.ViewSpawnedFixedUpdateCallback);

    public void Cleanup()
    {
        foreach (var entity in _spawned)
            entity.isViewSpawnedFixedUpdateCallback = false;
    }
}

public sealed class CleanupMetaCompletedCallbackSystem(MetaContext meta) : ICleanupSystem
{
    private readonly Group<MetaEntity> _completed = meta.GetGroup(MetaMatcher.CompletedCallback);

    public void Cleanup()
    {
        foreach (var entity in _completed)
            entity.isCompletedCallback = false;
    }
}

public sealed class CleanupMetaEntityCreatedCallbackSystem(MetaContext meta) : ICleanupSystem
{
    /// <summary>
    /// CreateEntity.EmptyMeta sets this flag. It belongs to the meta context, so the system for
    /// game entities does not reach it.
    /// </summary>
    private readonly Group<MetaEntity> _created = meta.GetGroup(MetaMatcher.EntityCreatedCallback);

    public void Cleanup()
    {
        foreach (var entity in _created)
            entity.isEntityCreatedCallback = false;
    }
}

public sealed class CleanupGameLifecycleEntityCreatedCallbackSystem(GameLifecycleContext gameLifecycle) : ICleanupSystem
{
    private readonly Group<GameLifecycleEntity> _created = gameLifecycle.GetGroup(GameLifecycleMatcher.EntityCreatedCallback);

    public void Cleanup()
    {
        foreach (var entity in _created)
            entity.isEntityCreatedCallback = false;
    }
}
