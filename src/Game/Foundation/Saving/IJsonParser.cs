using System.Text.Encodings.Web;
using System.Text.Json;

namespace Slipline.Game.Foundation;

public interface IJsonParser
{
    string ToJson(object? obj);

    /// <exception cref="JsonException">The text is no such object.</exception>
    T? FromJson<T>(string input);
}

/// <summary>Compact JSON of public fields and properties; enumerations as numbers.</summary>
public sealed class DefaultJsonParser : IJsonParser
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public string ToJson(object? obj) => JsonSerializer.Serialize(obj, Options);

    public T? FromJson<T>(string input) => JsonSerializer.Deserialize<T>(input, Options);
}
