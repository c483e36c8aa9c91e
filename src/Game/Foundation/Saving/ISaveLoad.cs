namespace Slipline.Game.Foundation;

/// <summary>
/// The player's saved data by key. Each key belongs to the service that writes it. A missing key gives the default. A damaged value is set
/// aside and reported to the player, and gives the value of the file's copy or the default. The changes of one frame are saved together.
/// </summary>
public interface ISaveLoad
{
    bool HasKey(string key);
    void DeleteKey(string key);

    /// <summary>Removes a damaged value, keeps it under another key and informs the player.</summary>
    /// <returns>Whether the value of the file's copy has taken its place. The caller has to check that one, too.</returns>
    bool SetAside(string key, string reason);

    string GetString(string key, string defaultValue = "");
    void SetString(string key, string value);

    /// <summary>Adds 1 to the value, or to the default if the key is missing.</summary>
    void IncrementInt(string key, int defaultValue);
    int GetInt(string key, int defaultValue = 0);
    void SetInt(string key, int value);

    float GetFloat(string key, float defaultValue);
    void SetFloat(string key, float value);

    /// <summary>Reads a record. A missing key gives a new one.</summary>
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

/// <summary>The store for the player's progress, such as money, cars and results. Its keys are separate from the settings' keys.</summary>
public interface ISecureSaveLoad : ISaveLoad;

/// <summary>A store that saves nothing.</summary>
public interface IDummySaveLoad : ISaveLoad;

public static class SaveLoadExtensions
{
    /// <summary>Sets a number outside the limits aside and returns the default.</summary>
    public static int GetIntInRange(this ISaveLoad saveLoad, string key, int defaultValue = 0, int min = 0, int max = int.MaxValue)
    {
        var value = saveLoad.GetInt(key, defaultValue);
        if (value >= min && value <= max)
            return value;
        return saveLoad.SetAside(key, $"{value} is not between {min} and {max}")
            ? saveLoad.GetIntInRange(key, defaultValue, min, max)
            : defaultValue;
    }
}
