namespace Slipline.Game.Foundation;

/// <summary>Loads each key once, however many ask for it, and keeps it until it is unloaded.</summary>
public interface ICachedAssetLoader<T>
    where T : class
{
    bool IsLoaded(string address);
    bool TryGetLoadedAsset(string address, out T? asset);
    Task PreloadAsync(string address, CancellationToken cancellationToken = default);

    /// <summary>Null if the load was cancelled or there is no such asset.</summary>
    Task<T?> LoadAsync(string address, CancellationToken cancellationToken = default);
    void Unload(string address);
}

public sealed class CachedAssetLoader<T>(IAssetProvider assetProvider, int capacity = 0) : ICachedAssetLoader<T>
    where T : class
{
    private readonly Dictionary<string, IAssetHolder<T>> _holders = new(capacity);
    private readonly HashSet<string> _loading = new(capacity);

    public bool IsLoaded(string address) => _holders.ContainsKey(address);

    public bool TryGetLoadedAsset(string address, out T? asset)
    {
        asset = _holders.TryGetValue(address, out var holder) ? holder.Asset : null;
        return holder != null;
    }

    public async Task PreloadAsync(string address, CancellationToken cancellationToken = default)
    {
        // After a cancelled load, the next waiting caller loads the asset itself.
        while (!IsLoaded(address) && !cancellationToken.IsCancellationRequested)
        {
            if (_loading.Contains(address))
                await FrameTasks.Current.Until(() => !_loading.Contains(address), cancellationToken);
            else if (!await TryLoadAsync(address, cancellationToken))
                return;
        }
    }

    public async Task<T?> LoadAsync(string address, CancellationToken cancellationToken = default)
    {
        await PreloadAsync(address, cancellationToken);
        return !cancellationToken.IsCancellationRequested && TryGetLoadedAsset(address, out var asset) ? asset : null;
    }

    public void Unload(string address)
    {
        if (_holders.Remove(address, out var holder))
            holder.ReleaseAsset();
    }

    private async Task<bool> TryLoadAsync(string address, CancellationToken cancellationToken)
    {
        _loading.Add(address);
        try
        {
            var holder = await assetProvider.LoadAssetAsync<T>(address, cancellationToken);
            if (holder.Asset != null && !cancellationToken.IsCancellationRequested)
            {
                _holders.Add(address, holder);
                return true;
            }
            // A missing asset is not cached: the next request tries again.
            holder.ReleaseAsset();
            return false;
        }
        finally
        {
            _loading.Remove(address);
        }
    }
}
