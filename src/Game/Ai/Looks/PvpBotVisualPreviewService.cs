/*
 * Creates and destroys opponents' cars for display, finding the template address through the
 * look's hash.
 */
using Slipline.Game.Garage;

namespace Slipline.Game.Ai;

/// <summary>Shows an opponent's car outside a race. It has no entity, but its suspension and engine run.</summary>
public interface IPvpBotVisualPreviewService
{
    Task<EntityView> SpawnPvpBotPreviewAsync(int carHash, WorldPoint point, Transform? parent = null);
    void ReturnSpawnedPvpBotPreview(EntityView view);
}

public sealed class PvpBotVisualPreviewService(
    IPvpBotVisualsService visuals,
    ICarTemplateLoader templates,
    ISceneObjectInstantiator instantiator
) : IPvpBotVisualPreviewService
{
    /// <summary>
    /// The car appears only after its template has loaded, so the caller has to await the view. An
    /// unknown hash throws before anything is loaded.
    /// </summary>
    public async Task<EntityView> SpawnPvpBotPreviewAsync(int carHash, WorldPoint point, Transform? parent = null)
    {
        var template = await templates.LoadCarTemplateAsync(visuals.GetCarConfig(carHash).CarTemplateAddress);
        return instantiator.InstantiateWithDependencies(template, point.position, point.rotation, parent);
    }

    /// <summary>
    /// Destroys the object rather than keeping it for reuse, so the view must not be used
    /// afterwards.
    /// </summary>
    public void ReturnSpawnedPvpBotPreview(EntityView view) => view.SceneObject.Destroy();
}
