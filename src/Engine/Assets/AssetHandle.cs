namespace Slipline.Engine.Assets;

/// <summary>A reference that keeps an asset loaded until it is released.</summary>
public sealed class AssetHandle<T>
    where T : class
{
    private readonly Asset _asset;
    private readonly Task<object?> _made;
    private bool _isReleased;

    internal AssetHandle(Asset asset)
    {
        _asset = asset;
        _made = asset.Hold();
    }

    public bool IsDone => _made.IsCompleted;

    /// <summary>Null while the asset is loading, and if the key is unknown, loading failed, or the asset has another type.</summary>
    public T? Asset
    {
        get
        {
            if (!IsDone || _made.Result is not { } made)
                return null;
            if (made is T asset)
                return asset;
            Log.Error($"The asset \"{_asset.Key}\" is a {made.GetType().Name}, no {typeof(T).Name}.");
            return null;
        }
    }

    public void Release()
    {
        if (_isReleased)
            return;
        _isReleased = true;
        _asset.Release();
    }
}
