using System.Buffers;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Slipline.Engine.Data;

namespace Slipline.Engine.Saving;

/// <summary>
/// Values by key that <see cref="SaveFolder"/> keeps between sessions. Each is a whole number, a decimal or a text. A value
/// of another type than the caller reads is damaged: it is set aside. The value of the file's copy is used, or else the default.
/// </summary>
public sealed class ValueStore(string fileName = "the saved game")
{
    private const string DamagedSuffix = ".damaged";

    private static readonly JsonWriterOptions Layout = new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly SortedDictionary<string, object> _values = new(StringComparer.Ordinal);

    /// <summary>Keys whose damaged value nothing has replaced, until the player is told.</summary>
    private readonly HashSet<string> _lostKeys = [];

    /// <summary>The values of the file's copy at the start. Each can replace a damaged one, once.</summary>
    private ValueStore? _copy;
    private bool _hasUnreportedRepair;

    /// <summary>Increases with each change, to compare a saved state with the present one.</summary>
    public int Version { get; private set; }

    public bool Has(string key) => _values.ContainsKey(key);

    /// <summary>Adds the values of a store that has no key in common with this one.</summary>
    /// <returns>Whether any were added.</returns>
    public bool AddFromUnrelated(ValueStore other)
    {
        if (other._values.Keys.Any(Has))
            return false;
        foreach (var (key, value) in other._values)
        {
            Put(key, value);
            _lostKeys.Remove(key);
        }
        return other._values.Count > 0;
    }

    public int Get(string key, int otherwise) => Get(key, otherwise, "a whole number was expected");

    public float Get(string key, float otherwise) => Get(key, otherwise, "a number with a decimal point was expected");

    public string Get(string key, string otherwise) => Get(key, otherwise, "a text was expected");

    public void Set(string key, int value) => Put(key, value);

    public void Set(string key, string value) => Put(key, value ?? "");

    public void Set(string key, float value)
    {
        if (!float.IsFinite(value))
            throw new ArgumentOutOfRangeException(nameof(value), value, $"\"{key}\" cannot be saved as a number.");
        Put(key, value);
    }

    public void Delete(string key)
    {
        if (_values.Remove(key))
            Version++;
    }

    /// <summary>Removes a damaged value from use, but keeps it in the file.</summary>
    /// <returns>Whether the value of the file's copy has taken its place. That one may be damaged, too.</returns>
    public bool SetAside(string key, string reason)
    {
        if (!_values.Remove(key, out var value))
            return false;
        KeepAside(key, value, reason);
        return TakeFromCopy(key, value);
    }

    /// <summary>Replaces the values that could not be read, and from now on those that a caller refuses.</summary>
    internal void UseCopy(ValueStore copy)
    {
        _copy = copy;
        foreach (var key in _lostKeys.Where(key => !Has(key)).ToList())
            TakeFromCopy(key, null);
    }

    /// <summary>What has happened to damaged values since the last call.</summary>
    internal SaveNotice? TakeNotice()
    {
        SaveNotice? notice =
            _lostKeys.Count > 0 ? SaveNotice.ValueSetAside
            : _hasUnreportedRepair ? SaveNotice.RestoredFromCopy
            : null;
        _lostKeys.Clear();
        _hasUnreportedRepair = false;
        return notice;
    }

    /// <summary>Writes one key per line. Decimals always have a point, which distinguishes them from whole numbers.</summary>
    public void WriteTo(IBufferWriter<byte> output)
    {
        using var json = new Utf8JsonWriter(output, Layout);
        json.WriteStartObject();
        foreach (var (key, value) in _values)
        {
            json.WritePropertyName(key);
            if (value is string text)
                json.WriteStringValue(text);
            else if (value is int whole)
                json.WriteNumberValue(whole);
            else
                json.WriteRawValue(Decimal((float)value));
        }
        json.WriteEndObject();
    }

    /// <exception cref="JsonException">The text is not a valid store.</exception>
    public static ValueStore Parse(ReadOnlySpan<byte> utf8, string fileName)
    {
        utf8 = JsonText.AsUtf8(utf8);
        var store = new ValueStore(fileName);
        var json = new Utf8JsonReader(utf8, JsonText.Leniency);
        if (!json.Read() || json.TokenType != JsonTokenType.StartObject)
            throw new JsonException("A list of saved values was expected.");
        while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
        {
            // A key that cannot be decoded is kept as written.
            var key = JsonText.TryGetString(ref json) ?? Encoding.UTF8.GetString(json.ValueSpan);
            json.Read();
            store.ReadValue(key, ref json, utf8);
        }
        while (json.Read()) { }
        return store;
    }

    private T Get<T>(string key, T otherwise, string complaint)
    {
        if (_values.GetValueOrDefault(key) is T value)
            return value;
        return SetAside(key, complaint) ? Get(key, otherwise, complaint) : otherwise;
    }

    private bool TakeFromCopy(string key, object? damaged)
    {
        if (_copy == null || !_copy._values.Remove(key, out var value) || value.Equals(damaged))
            return false;
        Put(key, value);
        _lostKeys.Remove(key);
        _hasUnreportedRepair = true;
        Log.Warning($"The value \"{key}\" is taken from the copy of {fileName}.");
        return true;
    }

    /// <summary>Adds a damaged value under a key that is still free, so that it replaces none that was kept before.</summary>
    private void KeepAside(string key, object value, string reason)
    {
        var aside = key + DamagedSuffix;
        while (_values.TryGetValue(aside, out var kept) && !kept.Equals(value))
            aside += DamagedSuffix;
        _values[aside] = value;
        Version++;
        _lostKeys.Add(key);
        Log.Warning($"The value \"{key}\" in {fileName} is damaged and was set aside as \"{aside}\": {reason}");
    }

    private void ReadValue(string key, ref Utf8JsonReader json, ReadOnlySpan<byte> utf8)
    {
        object? value = json.TokenType switch
        {
            JsonTokenType.String => JsonText.TryGetString(ref json),
            JsonTokenType.Number => ReadNumber(ref json),
            _ => null,
        };
        if (value != null)
        {
            SetAside(key, "another value follows under the same key");
            _values[key] = value;
            return;
        }
        var start = (int)json.TokenStartIndex;
        json.Skip();
        KeepAside(key, Encoding.UTF8.GetString(utf8[start..(int)json.BytesConsumed]), "neither a number nor a text");
    }

    private static object? ReadNumber(ref Utf8JsonReader json)
    {
        if (json.TryGetInt32(out var whole) && json.ValueSpan.IndexOfAny((byte)'.', (byte)'e', (byte)'E') < 0)
            return whole;
        return json.TryGetSingle(out var number) && float.IsFinite(number) ? number : null;
    }

    private static string Decimal(float value)
    {
        var text = value.ToString("R", CultureInfo.InvariantCulture);
        return text.AsSpan().IndexOfAny('.', 'E') < 0 ? text + ".0" : text;
    }

    private void Put(string key, object value)
    {
        if (_values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        _values[key] = value;
        Version++;
    }
}
