using System.Text;
using System.Text.Json;
using System.Text.Unicode;

namespace Slipline.Engine.Data;

/// <summary>
/// Checks JSON files that people edit by hand. The JSON reader itself finds invalid characters only when a text is
/// requested.
/// </summary>
public static class JsonText
{
    public static readonly JsonReaderOptions Leniency = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <summary>The file's content without a byte-order mark.</summary>
    /// <exception cref="JsonException">It is not UTF-8.</exception>
    public static ReadOnlySpan<byte> AsUtf8(ReadOnlySpan<byte> file)
    {
        if (!Utf8.IsValid(file))
            throw new JsonException("The file is not UTF-8 text.");
        return file.StartsWith(Encoding.UTF8.Preamble) ? file[Encoding.UTF8.Preamble.Length..] : file;
    }

    /// <summary>Like <see cref="AsUtf8"/>, and also checks that every name and text can be decoded.</summary>
    /// <exception cref="JsonException">It is not UTF-8, or a text holds half a surrogate pair.</exception>
    public static byte[] Checked(ReadOnlySpan<byte> file)
    {
        var text = AsUtf8(file);
        var json = new Utf8JsonReader(text, Leniency);
        while (json.Read())
            if (json.ValueIsEscaped && TryGetString(ref json) == null)
                throw new JsonException("A text holds half a surrogate pair.");
        return text.ToArray();
    }

    /// <summary>The name or text at the reader's position, or null if it holds half a surrogate pair.</summary>
    public static string? TryGetString(ref Utf8JsonReader json)
    {
        try
        {
            return json.GetString();
        }
        catch (InvalidOperationException)
        {
            return null;
        }
    }
}
