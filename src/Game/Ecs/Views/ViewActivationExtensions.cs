/*
 * Switches the scene object of an entity's view on or off. An entity without a view is left alone,
 * and calls can be chained either way.
 */
namespace Slipline.Game.Ecs;

public static class ViewActivationExtensions
{
    public static GameEntity TryActivateSceneObject(this GameEntity entity) => entity.TrySetActive(true);

    public static GameEntity TryDeactivateSceneObject(this GameEntity entity) => entity.TrySetActive(false);

    private static GameEntity TrySetActive(this GameEntity entity, bool active)
    {
        if (entity.hasView)
            entity.View.SceneObject.SetActive(active);
        return entity;
    }
}
