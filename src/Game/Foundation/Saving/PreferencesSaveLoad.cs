/*
 * Translates typed values into the numbers and text that the ValueStore holds: flags become 0 or
 * 1, enumerations their names, and records, arrays and lists JSON. JSON reads run through
 * TryParse, which sets damaged text aside and tries again if the store has put a copy in its
 * place. Dates and colours follow the same pattern with their own parsing. The secure variant
 * inherits all of this and differs only in its type, which lets callers ask for that store.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.Json;
using Slipline.Engine.Saving;

namespace Slipline.Game.Foundation;

/// <summary>
/// Stores every kind of value as a number or text in a <see cref="ValueStore"/>. A text that cannot be parsed is set aside and replaced
/// by that of the file's copy or the default, so that one damaged value never stops the game.
/// </summary>
public class PreferencesSaveLoad(ValueStore store, IJsonParser json) : ISaveLoad
{
    /// <summary>
    /// Month first, with whole seconds and no time zone. A time of 14:05:09.7 comes back as
    /// 14:05:09, and its DateTimeKind is lost. Saved texts depend on this format.
    /// </summary>
    private const string DateFormat = "MM/dd/yyyy HH:mm:ss";

    public bool HasKey(string key) => store.Has(key);

    public void DeleteKey(string key) => store.Delete(key);

    public bool SetAside(string key, string reason) => store.SetAside(key, reason);

    public string GetString(string key, string defaultValue = "") => store.Get(key, defaultValue);

    public void SetString(string key, string value) => store.Set(key, value);

    /// <summary>
    /// Unchecked lets int.MaxValue wrap to int.MinValue instead of throwing.
    /// </summary>
    public void IncrementInt(string key, int defaultValue) => store.Set(key, unchecked(store.Get(key, defaultValue) + 1));

    public int GetInt(string key, int defaultValue = 0) => store.Get(key, defaultValue);

    public void SetInt(string key, int value) => store.Set(key, value);

    public float GetFloat(string key, float defaultValue) => store.Get(key, defaultValue);

    public void SetFloat(string key, float value) => store.Set(key, value);

    public T Read<T>(string key)
        where T : new() => TryParse<T>(key, out var data) ? data : new T();

    public T Read<T>(string key, T defaultValue) => TryParse<T>(key, out var data) ? data : defaultValue;

    public void Write<T>(string key, T data) => store.Set(key, json.ToJson(data));

    /// <summary>
    /// The default is turned into 1 or 0 first, so a missing key passes through the same comparison
    /// as a stored one. Numbers other than 1 read as false.
    /// </summary>
    public bool GetBool(string key, bool defaultValue) => store.Get(key, defaultValue ? 1 : 0) == 1;

    public void SetBool(string key, bool value) => store.Set(key, value ? 1 : 0);

    /// <summary>
    /// Saving the name keeps old data readable when members are reordered or renumbered, but not
    /// when they are renamed.
    /// </summary>
    public void SetEnum<T>(string key, T enumValue)
        where T : struct, Enum => store.Set(key, enumValue.ToString());

    /// <summary>
    /// TryParse also accepts numbers, so a text such as "99" would give a value without a name;
    /// IsDefined rejects it. Text that fails here stays in the store.
    /// </summary>
    public T GetEnum<T>(string key, T defaultValue)
        where T : struct, Enum =>
        Enum.TryParse<T>(store.Get(key, ""), ignoreCase: false, out var value) && Enum.IsDefined(value) ? value : defaultValue;

    // Returns a deep copy of the defaults, because callers change the result.
    public T[] GetArray<T>(string key, T[] defaultValues) =>
        TryParse<ArrayWrapper<T>>(key, out var stored) ? stored.array : Copy(defaultValues);

    /// <summary>
    /// The wrapper makes the JSON an object, such as {"array":[1,2]}, so SavedRecordRules can
    /// reject a text in which the array itself is missing.
    /// </summary>
    public void SetArray<T>(string key, T[] values) => Write(key, new ArrayWrapper<T> { array = values });

    public List<T> GetList<T>(string key, List<T> defaultValues) =>
        TryParse<ListWrapper<T>>(key, out var stored) ? stored.list : Copy(defaultValues);

    public void SetList<T>(string key, List<T> values) => Write(key, new ListWrapper<T> { list = values });

    public DateTime GetDateTime(string key, DateTime defaultValueUtcNow)
    {
        var text = store.Get(key, "");
        if (text == "")
            return defaultValueUtcNow;
        if (TryParseDate(text, out var date))
            return date;
        // The whole read is repeated because the copy's text may be missing or damaged, too. The
        // recursion ends once a date parses, the key is empty or SetAside returns false.
        return store.SetAside(key, $"\"{text}\" is no date") ? GetDateTime(key, defaultValueUtcNow) : defaultValueUtcNow;
    }

    /// <summary>
    /// Has no default to fall back on, so a missing or unreadable date throws and the stored text
    /// is left alone.
    /// </summary>
    public DateTime GetDateTime(string key) =>
        TryParseDate(store.Get(key, ""), out var date) ? date : throw new FormatException($"There is no date saved under \"{key}\".");

    public void SetDateTime(string key, DateTime utcNow) => store.Set(key, utcNow.ToString(DateFormat, CultureInfo.InvariantCulture));

    public void SetColor(string key, Color color) => store.Set(key, color.ConvertColorToString());

    public Color GetColor(string key, Color defaultColor)
    {
        var text = store.Get(key, "");
        if (text == "")
            return defaultColor;
        try
        {
            // Only the two exceptions caught below count as a damaged colour; others reach the
            // caller.
            return text.ConvertStringToColor();
        }
        catch (Exception e) when (e is FormatException or IndexOutOfRangeException)
        {
            return store.SetAside(key, $"\"{text}\" is no colour") ? GetColor(key, defaultColor) : defaultColor;
        }
    }

    private static bool TryParseDate(string text, out DateTime date) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.None, out date);

    /// <summary>
    /// A round trip through JSON also duplicates the elements, but carries over only what the
    /// parser writes and reads.
    /// </summary>
    private T Copy<T>(T values) => json.FromJson<T>(json.ToJson(values))!;

    /// <summary>
    /// Returns false for a missing key, for a JSON null and for damaged text without a usable copy.
    /// Callers then supply their own default.
    /// </summary>
    private bool TryParse<T>(string key, [MaybeNullWhen(false)] out T data)
    {
        data = default;
        var text = store.Get(key, "");
        if (text == "")
            return false;
        try
        {
            data = json.FromJson<T>(text);
            return data != null;
        }
        catch (JsonException e)
        {
            // JsonException also covers records rejected by SavedRecordRules. If SetAside returns
            // false, the retry is skipped and data keeps the default assigned at the top.
            return store.SetAside(key, e.Message) && TryParse(key, out data);
        }
    }

    /// <summary>
    /// The field name is part of the saved JSON, so renaming it makes existing arrays unreadable.
    /// The same holds for the list wrapper.
    /// </summary>
    private sealed class ArrayWrapper<T>
    {
        public T[] array = null!;
    }

    private sealed class ListWrapper<T>
    {
        public List<T> list = null!;
    }
}

/// <summary>The same for the store with the player's progress.</summary>
public sealed class SecureSaveLoad(ValueStore store, IJsonParser json) : PreferencesSaveLoad(store, json), ISecureSaveLoad;
