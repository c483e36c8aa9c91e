namespace Slipline.Game.Ecs;

public static class DestructEntity
{
    /// <summary>Flags all entities as destructed at the end of a race. The next clean-up destroys them.</summary>
    public static void MarkAllEntitiesDestructed()
    {
        var contexts = Contexts.sharedInstance;
        foreach (var entity in contexts.game.Entities)
            entity.isDestructed = true;
        foreach (var entity in contexts.gameLifecycle.Entities)
            entity.isDestructed = true;
        foreach (var entity in contexts.meta.Entities)
            entity.isDestructed = true;
        foreach (var entity in contexts.input.Entities)
            entity.isDestructed = true;
        foreach (var entity in contexts.analytics.Entities)
            entity.isDestructed = true;
    }
}
