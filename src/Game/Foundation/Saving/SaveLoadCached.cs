namespace Slipline.Game.Foundation;

/// <summary>Caches one saved flag. All writes to its key must go through this object.</summary>
public sealed class SaveLoadCachedBool(ISaveLoad saveLoad, string key)
{
    private bool? _value;

    public bool GetBool() => _value ??= saveLoad.GetBool(key, false);

    public void SetBool(bool value)
    {
        _value = value;
        saveLoad.SetBool(key, value);
    }
}

/// <summary>Caches one saved number. All writes to its key must go through this object.</summary>
public sealed class SaveLoadCachedInt(ISaveLoad saveLoad, string key, int defaultValue = 0)
{
    private int? _value;

    public int GetInt() => _value ??= saveLoad.GetInt(key, defaultValue);

    public void SetInt(int value)
    {
        _value = value;
        saveLoad.SetInt(key, value);
    }

    public void Increment() => SetInt(GetInt() + 1);
}
