/*
 * Tests whether a group holds anything, or a game entity with a given id.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs;

public static class EcsExtensions
{
    public static bool HasEntities<TEntity>(this Group<TEntity> group)
        where TEntity : Entity => group.Count > 0;

    public static bool HasEntityWithId(this Group<GameEntity> group, int id)
    {
        // Checks hasId first, as a group may hold entities without an Id.
        foreach (var entity in group)
            if (entity.hasId && entity.Id == id)
                return true;
        return false;
    }
}
