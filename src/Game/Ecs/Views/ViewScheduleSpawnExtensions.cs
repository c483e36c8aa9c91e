/*
 * Writes a spawn request as components on the entity. A template or a pool key says where the view
 * comes from, and further components say where it is to stand. ViewResolveSpawnExtensions reads
 * them later and removes those for the place. The methods return the entity for chaining.
 */
namespace Slipline.Game.Ecs;

/// <summary>
/// Requests the scene object that shows an entity. The next frame creates it, or takes it from a pool, and binds it, so
/// components that its registrars and listeners need must be added before.
/// </summary>
public static class ViewScheduleSpawnExtensions
{
    /// <summary>
    /// With no position or rotation requested, the view takes those of a spawn parent if the entity
    /// has one, or else stands unrotated at the origin.
    /// </summary>
    public static GameEntity ScheduleSpawnView(this GameEntity entity, Template<EntityView> template) => entity.AddViewTemplate(template);

    public static GameEntity ScheduleSpawnView(
        this GameEntity entity,
        Template<EntityView> template,
        Vector3 position,
        Quaternion rotation
    ) => entity.AddViewTemplate(template).AddViewSpawnPosition(position).AddViewSpawnRotation(rotation);

    public static GameEntity ScheduleSpawnViewSnappedToGround(
        this GameEntity entity,
        Template<EntityView> template,
        Vector3 position,
        Quaternion rotation
    )
    {
        // The flag only marks the request. The position is moved to the ground when the view is
        // spawned, and the rotation stays as given.
        entity.ScheduleSpawnView(template, position, rotation).isSpawnViewSnappedToGround = true;
        return entity;
    }

    public static GameEntity ScheduleSpawnViewFromPool(this GameEntity entity, string poolKey) => entity.AddViewTemplatePoolKey(poolKey);

    public static GameEntity ScheduleSpawnViewFromPool(this GameEntity entity, string poolKey, Vector3 position, Quaternion rotation) =>
        entity.AddViewTemplatePoolKey(poolKey).AddViewSpawnPosition(position).AddViewSpawnRotation(rotation);

    /// <summary>
    /// Position and rotation are given here, so those of the parent are not used as defaults. The
    /// parent itself is passed on to the pool.
    /// </summary>
    public static GameEntity ScheduleSpawnViewFromPool(
        this GameEntity entity,
        string poolKey,
        Vector3 position,
        Quaternion rotation,
        Transform parent
    ) => entity.ScheduleSpawnViewFromPool(poolKey, position, rotation).AddViewSpawnParent(parent);

    public static GameEntity ScheduleSpawnViewFromPoolSnappedToGround(
        this GameEntity entity,
        string poolKey,
        Vector3 position,
        Quaternion rotation
    )
    {
        entity.ScheduleSpawnViewFromPool(poolKey, position, rotation).isSpawnViewSnappedToGround = true;
        return entity;
    }
}
