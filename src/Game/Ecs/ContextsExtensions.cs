/*
 * Looks entities up in the named indexes of a context instead of walking groups. Each method asks
 * for an index by one of the names below and by its exact index type, then passes the value to
 * Find.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs;

/// <summary>Finds entities by id. Returned sets are live: read them at once, do not keep them.</summary>
public static class ContextsExtensions
{
    /// <summary>
    /// A name and the index type used with it must match those with which the index was added.
    /// </summary>
    internal const string Id = "Id";
    internal const string EntityLink = "EntityLink";
    internal const string ParentEntityId = "ParentEntityId";
    internal const string GameEntityLink = "GameEntityLink";

    /// <summary>
    /// A primary index gives one entity or null for a key, where the plain indexes give a set.
    /// </summary>
    public static GameEntity? GetEntityWithId(this GameContext game, int value) =>
        game.GetEntityIndex<PrimaryEntityIndex<GameEntity, int>>(Id).Find(value);

    public static EntitySet<GameEntity> GetEntitiesWithEntityLink(this GameContext game, int value) =>
        game.GetEntityIndex<EntityIndex<GameEntity, int>>(EntityLink).Find(value);

    public static EntitySet<GameEntity> GetEntitiesWithParentEntityId(this GameContext game, int value) =>
        game.GetEntityIndex<EntityIndex<GameEntity, int>>(ParentEntityId).Find(value);

    public static EntitySet<MetaEntity> GetEntitiesWithGameEntityLink(this MetaContext meta, int value) =>
        meta.GetEntityIndex<EntityIndex<MetaEntity, int>>(GameEntityLink).Find(value);
}
