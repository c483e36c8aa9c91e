namespace Slipline.Game.Foundation;

/// <summary>The one door to everything that content registers by key.</summary>
public interface IAssetProvider
{
    Task<bool> IsAssetAddressExistAsync(string address);

    /// <summary>
    /// Cancellation never fails the load: the holder is empty then, as it is for a missing or broken asset, which the log
    /// names. What the game cannot do without is loaded with <see cref="RequiredAssets.LoadRequiredAssetAsync"/>.
    /// </summary>
    Task<IAssetHolder<T>> LoadAssetAsync<T>(string address, CancellationToken cancellationToken = default)
        where T : class;

    Task<Scene> LoadSceneAsync(string sceneAddress, LoadSceneMode loadMode = LoadSceneMode.Additive);
    Task UnloadSceneAsync(Scene scene);
}

/// <summary>Keeps an asset loaded until its owner releases it.</summary>
public interface IAssetHolder<out T>
    where T : class
{
    T? Asset { get; }
    void ReleaseAsset();
}

public static class RequiredAssets
{
    /// <summary>As <see cref="IAssetProvider.LoadAssetAsync"/>, but fails with the key where there is nothing.</summary>
    public static async Task<(IAssetHolder<T> Holder, T Asset)> LoadRequiredAssetAsync<T>(this IAssetProvider provider, string address)
        where T : class
    {
        var holder = await provider.LoadAssetAsync<T>(address);
        return (holder, holder.Asset ?? throw Missing(address));
    }

    /// <summary>The failure for an asset that the game cannot do without. The asset's own failure is in the log by then.</summary>
    public static UserFacingException Missing(string address) =>
        new($"The game's asset \"{address}\" is missing or damaged: install the game again.");
}
