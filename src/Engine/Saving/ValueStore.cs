using System.Buffers;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Unicode;

namespace Slipline.Engine.Saving;

/// <summary>
/// Values by key that outlive the program once <see cref="SaveFolder"/> keeps them. Each is a whole number, a decimal or
/// a text; who asks for another kind than the stored one gets his default, as if the key were missing.
/// </summary>
public sealed class ValueStore
{
    private const string DamagedSuffix = ".damaged";

    private static readonly JsonWriterOptions Layout = new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    private static readonly JsonReaderOptions Leniency = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly SortedDictionary<string, object> _values = new(StringComparer.Ordinal);

    /// <summary>Counts the changes, so that a saved state can be compared with the present one.</summary>
    public int Version { get; private set; }

    public bool Has(string key) => _values.ContainsKey(key);

    public int Get(string key, int otherwise) => _values.TryGetValue(key, out var value) && value is int number ? number : otherwise;

    public float Get(string key, float otherwise) => _values.TryGetValue(key, out var value) && value is float number ? number : otherwise;

    public string Get(string key, string otherwise) => _values.TryGetValue(key, out var value) && value is string text ? text : otherwise;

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

    /// <summary>Takes a value that nobody can read out of the way, but keeps it.</summary>
    public void SetAside(string key, string reason)
    {
        if (!_values.Remove(key, out var value))
            return;
        _values[key + DamagedSuffix] = value;
        Version++;
        Log.Warning($"The saved value \"{key}\" is damaged and was set aside as \"{key}{DamagedSuffix}\": {reason}");
    }

    /// <summary>One key a line; decimals always have a point, which tells them from whole numbers.</summary>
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

    /// <exception cref="JsonException">The text is no such store.</exception>
    public static ValueStore Parse(ReadOnlySpan<byte> utf8)
    {
        if (!Utf8.IsValid(utf8))
            throw new JsonException("It is no text.");
        // Some editors put a mark before the text.
        if (utf8.StartsWith(Encoding.UTF8.Preamble))
            utf8 = utf8[Encoding.UTF8.Preamble.Length..];
        var store = new ValueStore();
        var json = new Utf8JsonReader(utf8, Leniency);
        if (!json.Read() || json.TokenType != JsonTokenType.StartObject)
            throw new JsonException("A list of saved values was expected.");
        while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
        {
            var key = json.GetString()!;
            json.Read();
            store.ReadValue(key, ref json, utf8);
        }
        while (json.Read()) { }
        return store;
    }

    private void ReadValue(string key, ref Utf8JsonReader json, ReadOnlySpan<byte> utf8)
    {
        if (json.TokenType == JsonTokenType.String)
            _values[key] = json.GetString()!;
        else if (
            json.TokenType == JsonTokenType.Number
            && json.TryGetInt32(out var whole)
            && json.ValueSpan.IndexOfAny((byte)'.', (byte)'e', (byte)'E') < 0
        )
            _values[key] = whole;
        else if (json.TokenType == JsonTokenType.Number && json.TryGetSingle(out var number) && float.IsFinite(number))
            _values[key] = number;
        else
        {
            var start = (int)json.TokenStartIndex;
            json.Skip();
            _values[key] = Encoding.UTF8.GetString(utf8[start..(int)json.BytesConsumed]);
            SetAside(key, "neither a number nor a text");
        }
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
