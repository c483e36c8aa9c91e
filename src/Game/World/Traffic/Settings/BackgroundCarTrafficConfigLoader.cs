/*
 * Keeps traffic configs by address and ties the life of the car pools to them: loading a config
 * creates its pools, and unloading destroys them and releases the asset.
 */
namespace Slipline.Game.World;

/// <summary>Loads a map's traffic once and keeps it for the rest of the game.</summary>
public interface IBackgroundCarTrafficConfigLoader
{
    Task<TrafficConfig> LoadTrafficConfigAsync(string configAddress);
    void UnloadTrafficConfig(string configAddress);
}

public sealed class BackgroundCarTrafficConfigLoader(IAssetProvider assetProvider, IBackgroundCarPool carPool)
    : IBackgroundCarTrafficConfigLoader
{
    /// <summary>
    /// The holder is kept beside the config because the asset is released through it.
    /// </summary>
    private readonly Dictionary<string, (IAssetHolder<TrafficConfig> Holder, TrafficConfig Config)> _loaded = [];

    public async Task<TrafficConfig> LoadTrafficConfigAsync(string configAddress)
    {
        if (_loaded.TryGetValue(configAddress, out var known))
            return known.Config;
        // If loading throws, nothing is stored, so a later call tries again.
        var (holder, config) = await assetProvider.LoadRequiredAssetAsync<TrafficConfig>(configAddress);
        _loaded[configAddress] = (holder, config);
        carPool.CreateCarPools(config);
        return config;
    }

    public void UnloadTrafficConfig(string configAddress)
    {
        // An unknown or already unloaded address is ignored.
        if (!_loaded.Remove(configAddress, out var known))
            return;
        carPool.DestroyCarPools(known.Config);
        known.Holder.ReleaseAsset();
    }
}
