/*
 * Creates entities in the shared contexts. Game, game lifecycle and meta entities start with
 * isEntityCreatedCallback set, so systems can match new ones until CleanupEntityCallbacksFeature
 * clears the flag.
 */
namespace Slipline.Game.Ecs;

/// <summary>Creates all entities of the game.</summary>
public static class CreateEntity
{
    public static GameEntity Empty()
    {
        var entity = Contexts.sharedInstance.game.CreateEntity();
        entity.isEntityCreatedCallback = true;
        return entity;
    }

    public static GameLifecycleEntity EmptyGameLifecycle()
    {
        var entity = Contexts.sharedInstance.gameLifecycle.CreateEntity();
        entity.isEntityCreatedCallback = true;
        return entity;
    }

    public static MetaEntity EmptyMeta()
    {
        var entity = Contexts.sharedInstance.meta.CreateEntity();
        entity.isEntityCreatedCallback = true;
        return entity;
    }

    /// <summary>
    /// Input and analytics entities get no created flag, and CleanupEntityCallbacksFeature has no
    /// system for their contexts.
    /// </summary>
    public static InputEntity EmptyInput() => Contexts.sharedInstance.input.CreateEntity();

    public static AnalyticsEntity EmptyAnalytics() => Contexts.sharedInstance.analytics.CreateEntity();
}
