using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Slipline.Game.Foundation;

public interface IJsonParser
{
    string ToJson(object? obj);

    /// <exception cref="JsonException">The text is no such object.</exception>
    T? FromJson<T>(string input);
}

/// <summary>Compact JSON of public fields and properties; enumerations as numbers. Reading follows <see cref="SavedRecordRules"/>.</summary>
public sealed class DefaultJsonParser : IJsonParser
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { SavedRecordRules.Apply } },
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public string ToJson(object? obj) => JsonSerializer.Serialize(obj, Options);

    public T? FromJson<T>(string input) => JsonSerializer.Deserialize<T>(input, Options);
}
