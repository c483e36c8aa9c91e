/*
 * Creates a screen part from a template and shares the task of the first call with later callers.
 * Cleanup forgets that task, so the next call loads again.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.App;

/// <summary>Loads and creates one part of a screen on the first call. Later calls return the same object.</summary>
public sealed class UIComponentLoader(IAssetProvider assetProvider, ISceneObjectInstantiator instantiator)
{
    private IAssetHolder<Template>? _template;
    private Task<SceneObject>? _spawn;

    public SceneObject? SpawnedObject { get; private set; }

    /// <summary>
    /// Keeping the task rather than the object lets a call during loading join it. The address and
    /// parent of later calls are ignored.
    /// </summary>
    public Task<SceneObject> LoadAndInstantiateAsync(string objectAddress, Transform parent) =>
        _spawn ??= SpawnAsync(objectAddress, parent);

    public void Cleanup()
    {
        // The object goes before the template from which it was made.
        SpawnedObject?.Destroy();
        _template?.ReleaseAsset();
        (SpawnedObject, _template, _spawn) = (null, null, null);
    }

    private async Task<SceneObject> SpawnAsync(string address, Transform parent)
    {
        (_template, var template) = await assetProvider.LoadRequiredAssetAsync<Template>(address);
        SpawnedObject = instantiator.InstantiateWithDependencies(template, parent);
        if (SpawnedObject.Transform is RectTransform rect)
            rect.AnchoredPosition = Vector2.Zero;
        return SpawnedObject;
    }
}
