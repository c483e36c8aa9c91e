namespace Slipline.Game.Foundation;

/// <summary>
/// The player's data by key. Every key belongs to the service that writes it. A missing key gives the default. So does a
/// damaged value, which is set aside and reported to the player. What one frame writes is saved as one state.
/// </summary>
public interface ISaveLoad
{
    bool HasKey(string key);
    void DeleteKey(string key);

    /// <summary>Takes a value that makes no sense out of the way, keeps a copy of it and tells the player.</summary>
    void SetAside(string key, string reason);

    string GetString(string key, string defaultValue = "");
    void SetString(string key, string value);

    /// <summary>Adds 1; a missing key counts as the default.</summary>
    void IncrementInt(string key, int defaultValue);
    int GetInt(string key, int defaultValue = 0);
    void SetInt(string key, int value);

    float GetFloat(string key, float defaultValue);
    void SetFloat(string key, float value);

    /// <summary>A record, or a new one where there is none.</summary>
    T Read<T>(string key)
        where T : new();
    T Read<T>(string key, T defaultValue);
    void Write<T>(string key, T data);

    bool GetBool(string key, bool defaultValue);
    void SetBool(string key, bool value);

    void SetEnum<T>(string key, T enumValue)
        where T : struct, Enum;
    T GetEnum<T>(string key, T defaultValue)
        where T : struct, Enum;

    T[] GetArray<T>(string key, T[] defaultValues);
    void SetArray<T>(string key, T[] values);
    List<T> GetList<T>(string key, List<T> defaultValues);
    void SetList<T>(string key, List<T> values);

    DateTime GetDateTime(string key, DateTime defaultValueUtcNow);

    /// <summary>The key must exist.</summary>
    DateTime GetDateTime(string key);
    void SetDateTime(string key, DateTime utcNow);

    void SetColor(string key, Color color);
    Color GetColor(string key, Color defaultColor);
}

/// <summary>The store of the player's progress: money, cars, everything won. Its keys are its own.</summary>
public interface ISecureSaveLoad : ISaveLoad;

/// <summary>A store that keeps nothing.</summary>
public interface IDummySaveLoad : ISaveLoad;

public static class SaveLoadExtensions
{
    /// <summary>A number outside the limits is set aside, and the default stands in.</summary>
    public static int GetIntInRange(this ISaveLoad saveLoad, string key, int defaultValue = 0, int min = 0, int max = int.MaxValue)
    {
        var value = saveLoad.GetInt(key, defaultValue);
        if (value >= min && value <= max)
            return value;
        saveLoad.SetAside(key, $"{value} is not between {min} and {max}");
        return defaultValue;
    }
}
