/*
 * Gives typed access to parsed JSON values. Each getter checks the kind of the value first and
 * returns null instead of throwing, so that callers can fall back to a default.
 */
using System.Text.Json;

namespace Slipline.Game.Services;

/// <summary>The fetched values. A value of another type than requested counts as missing.</summary>
public sealed class RemoteValues(IReadOnlyDictionary<string, JsonElement> values)
{
    public IEnumerable<KeyValuePair<string, JsonElement>> All => values;

    public string? GetString(string key) =>
        values.TryGetValue(key, out var value) && value.ValueKind == JsonValueKind.String ? value.GetString() : null;

    /// <summary>
    /// A fraction such as 2.5 gives null. Whole numbers beyond the int range keep their low 32
    /// bits: 4294967295 becomes -1.
    /// </summary>
    public int? GetInt(string key) => IsNumber(key, out var value) && value.TryGetInt64(out var number) ? unchecked((int)number) : null;

    /// <summary>
    /// Whole numbers are accepted too, so 3 is read as 3.0.
    /// </summary>
    public float? GetFloat(string key) => IsNumber(key, out var value) ? (float)value.GetDouble() : null;

    public bool? GetBool(string key) =>
        values.TryGetValue(key, out var value) && value.ValueKind is JsonValueKind.True or JsonValueKind.False
            ? value.ValueKind == JsonValueKind.True
            : null;

    private bool IsNumber(string key, out JsonElement value) =>
        values.TryGetValue(key, out value) && value.ValueKind == JsonValueKind.Number;
}
