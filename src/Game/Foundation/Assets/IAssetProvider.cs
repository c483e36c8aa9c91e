namespace Slipline.Game.Foundation;

/// <summary>Loads the assets that content registers by key.</summary>
public interface IAssetProvider
{
    Task<bool> IsAssetAddressExistAsync(string address);

    /// <summary>
    /// Never fails: after a cancellation, and for a missing or broken asset, the holder is empty. The log names the asset. Load what the
    /// game cannot do without by <see cref="RequiredAssets.LoadRequiredAssetAsync"/>.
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
    /// <summary>Like <see cref="IAssetProvider.LoadAssetAsync"/>, but a missing asset is a failure that names the key.</summary>
    public static async Task<(IAssetHolder<T> Holder, T Asset)> LoadRequiredAssetAsync<T>(this IAssetProvider provider, string address)
        where T : class
    {
        var holder = await provider.LoadAssetAsync<T>(address);
        return (holder, holder.Asset ?? throw Missing(address));
    }

    /// <summary>The failure for a missing required asset. The cause is already in the log.</summary>
    public static UserFacingException Missing(string address) =>
        new($"The game's asset \"{address}\" is missing or damaged: install the game again.");
}
