/*
 * Satisfies the save interface without holding any state: writes have empty bodies, and reads
 * answer with the caller's default, a fresh object or a fixed value. Because HasKey is true for
 * any key, callers that test for a first use take the path for existing data.
 */
namespace Slipline.Game.Foundation;

/// <summary>Stores nothing, and reports every key as existing.</summary>
public sealed class DummySaveLoad : IDummySaveLoad
{
    private static readonly Color Magenta = new(1, 0, 1);

    public bool HasKey(string key) => true;

    public void DeleteKey(string key) { }

    /// <summary>
    /// False tells the caller that no copy has taken the value's place. With true, GetIntInRange
    /// would read again, get the same default and, if that lies outside its limits, never end.
    /// </summary>
    public bool SetAside(string key, string reason) => false;

    public string GetString(string key, string defaultValue = "") => "";

    public void SetString(string key, string value) { }

    public void IncrementInt(string key, int defaultValue) { }

    public int GetInt(string key, int defaultValue = 0) => defaultValue;

    public void SetInt(string key, int value) { }

    public float GetFloat(string key, float defaultValue) => defaultValue;

    public void SetFloat(string key, float value) { }

    /// <summary>
    /// Each call builds a new record, so changes made to one result do not show in the next.
    /// </summary>
    public T Read<T>(string key)
        where T : new() => new();

    public T Read<T>(string key, T defaultValue) => defaultValue;

    public void Write<T>(string key, T data) { }

    public bool GetBool(string key, bool defaultValue) => defaultValue;

    public void SetBool(string key, bool value) { }

    public void SetEnum<T>(string key, T enumValue)
        where T : struct, Enum { }

    public T GetEnum<T>(string key, T defaultValue)
        where T : struct, Enum => default;

    /// <summary>
    /// Hands back the caller's own array, not a copy.
    /// </summary>
    public T[] GetArray<T>(string key, T[] defaultValues) => defaultValues;

    public void SetArray<T>(string key, T[] values) { }

    public List<T> GetList<T>(string key, List<T> defaultValues) => defaultValues;

    public void SetList<T>(string key, List<T> values) { }

    public DateTime GetDateTime(string key, DateTime defaultValueUtcNow) => DateTime.Now;

    public DateTime GetDateTime(string key) => DateTime.Now;

    public void SetDateTime(string key, DateTime utcNow) { }

    public void SetColor(string key, Color color) { }

    public Color GetColor(string key, Color defaultColor) => Magenta;
}
