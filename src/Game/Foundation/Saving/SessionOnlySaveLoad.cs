/*
 * Keeps values as objects in one dictionary, with all typed members passing through Get and Set at
 * the end. Nothing is serialized or copied: records, arrays and lists are stored by reference, so
 * changing an object after writing or reading it also changes what later reads return. A key must
 * be read as the type it was written with.
 */
namespace Slipline.Game.Foundation;

/// <summary>Keeps values in memory until the program ends. They are not converted between types.</summary>
public sealed class SessionOnlySaveLoad : ISaveLoad
{
    private readonly Dictionary<string, object?> _values = [];

    public bool HasKey(string key) => _values.ContainsKey(key);

    public void DeleteKey(string key) => _values.Remove(key);

    /// <summary>
    /// There is no file and so no copy to restore. The value is dropped, and false sends the caller
    /// to its default.
    /// </summary>
    public bool SetAside(string key, string reason)
    {
        DeleteKey(key);
        return false;
    }

    public string GetString(string key, string defaultValue = "") => Get(key, defaultValue);

    public void SetString(string key, string value) => Set(key, value);

    public void IncrementInt(string key, int defaultValue) => Set(key, unchecked(Get(key, defaultValue) + 1));

    public int GetInt(string key, int defaultValue = 0) => Get(key, defaultValue);

    public void SetInt(string key, int value) => Set(key, value);

    public float GetFloat(string key, float defaultValue) => Get(key, defaultValue);

    public void SetFloat(string key, float value) => Set(key, value);

    /// <summary>
    /// The new record is built even if the key exists. When it is returned, it is not stored, so
    /// changes to it last only if the caller writes it.
    /// </summary>
    public T Read<T>(string key)
        where T : new() => Get(key, new T());

    public T Read<T>(string key, T defaultValue) => Get(key, defaultValue);

    public void Write<T>(string key, T data) => Set(key, data);

    public bool GetBool(string key, bool defaultValue) => Get(key, defaultValue);

    public void SetBool(string key, bool value) => Set(key, value);

    public void SetEnum<T>(string key, T enumValue)
        where T : struct, Enum => Set(key, enumValue);

    public T GetEnum<T>(string key, T defaultValue)
        where T : struct, Enum => Get(key, defaultValue);

    public T[] GetArray<T>(string key, T[] defaultValues) => Get(key, defaultValues);

    public void SetArray<T>(string key, T[] values) => Set(key, values);

    public List<T> GetList<T>(string key, List<T> defaultValues) => Get(key, defaultValues);

    public void SetList<T>(string key, List<T> values) => Set(key, values);

    public DateTime GetDateTime(string key, DateTime defaultValueUtcNow) => Get(key, defaultValueUtcNow);

    public DateTime GetDateTime(string key) => Get(key, DateTime.Now);

    public void SetDateTime(string key, DateTime utcNow) => Set(key, utcNow);

    public void SetColor(string key, Color color) => Set(key, color);

    public Color GetColor(string key, Color defaultColor) => Get(key, defaultColor);

    /// <summary>
    /// Unboxing needs the exact type: a key written by SetInt and read by GetFloat throws
    /// InvalidCastException. A stored null counts as present, so a reference type gives null, not
    /// the default.
    /// </summary>
    private T Get<T>(string key, T defaultValue) => _values.TryGetValue(key, out var value) ? (T)value! : defaultValue;

    private void Set(string key, object? value) => _values[key] = value;
}
