/*
 * Loads assets by address from the registry and passes scene loads and unloads to the scene
 * manager. LoadAssetAsync starts a load, waits until its handle is done and wraps the handle in a
 * KeyedAssetHolder, whose ReleaseAsset gives it back. A cancelled load yields an empty
 * CancelledAssetHolder, so callers must expect a null Asset.
 */
using Slipline.Engine.Assets;

namespace Slipline.Game.Foundation;

public sealed class KeyedAssetProvider(AssetRegistry assets, SceneManager scenes, FrameTasks tasks) : IAssetProvider, IFirstPassLoader
{
    public int LoadPriority => -999;

    // Content has registered its keys before the first loader runs.
    public Task LoadAsync() => Task.CompletedTask;

    public Task<bool> IsAssetAddressExistAsync(string address) => Task.FromResult(assets.Has(address));

    public async Task<IAssetHolder<T>> LoadAssetAsync<T>(string address, CancellationToken cancellationToken = default)
        where T : class
    {
        if (cancellationToken.IsCancellationRequested)
            return new CancelledAssetHolder<T>();
        var handle = assets.Load<T>(address);
        await tasks.Until(() => handle.IsDone, cancellationToken);
        // The token is checked again because it may be cancelled during the wait, even as the
        // asset arrives. No holder gets the handle then, so it has to be released here.
        if (!cancellationToken.IsCancellationRequested)
            return new KeyedAssetHolder<T>(handle);
        handle.Release();
        return new CancelledAssetHolder<T>();
    }

    public Task<Scene> LoadSceneAsync(string sceneAddress, LoadSceneMode loadMode = LoadSceneMode.Additive) =>
        scenes.LoadAsync(sceneAddress, loadMode);

    public Task UnloadSceneAsync(Scene scene)
    {
        scenes.Unload(scene);
        return Task.CompletedTask;
    }
}

public sealed class KeyedAssetHolder<T>(AssetHandle<T> handle) : IAssetHolder<T>
    where T : class
{
    public T? Asset => handle.Asset;

    public void ReleaseAsset() => handle.Release();
}

/// <summary>The empty holder of a cancelled load.</summary>
public sealed class CancelledAssetHolder<T> : IAssetHolder<T>
    where T : class
{
    public T? Asset => null;

    public void ReleaseAsset() { }
}
