namespace Slipline.Engine.Assets;

/// <summary>One registered asset and the number of its handles.</summary>
internal sealed class Asset(string key, Func<Task<object?>> make)
{
    private int _holders;
    private Task<object?>? _made;

    public string Key => key;

    public Task<object?> Hold()
    {
        _holders++;
        return _made ??= MakeAsync();
    }

    public void Release()
    {
        if (--_holders == 0)
            _made = null;
    }

    private async Task<object?> MakeAsync()
    {
        try
        {
            return await make();
        }
        catch (Exception e)
        {
            Log.Failure($"The asset \"{key}\" could not be made", e);
            return null;
        }
    }
}
