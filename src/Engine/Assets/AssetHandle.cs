namespace Slipline.Engine.Assets;

/// <summary>Somebody's hold on an asset.</summary>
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

    /// <summary>Nothing while it is being made, and where the key is unknown, the making failed or the kind is another.</summary>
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
