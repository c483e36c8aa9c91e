/*
 * Reads a file, walks its JSON with one forward-only reader and lets ReadValue choose a method by
 * the wanted type and the current token. ReadFile makes one DataReader per file; a text that names
 * another JSON file leads back to ReadFile with the same list of problems. Mistakes in the data
 * don't throw: Wrong and Note add them to that list with file, line and place. Callers must look
 * at the list, since a returned object may still have mistakes.
 */
using System.Text.Json;
using Slipline.Engine.Assets;

namespace Slipline.Engine.Data;

/// <summary>
/// Turns one JSON file into objects. A list can stand for the arguments of a constructor, so that [0, 1.5, 0] is a place
/// and [1, 3] a range; a text can stand for what is in another JSON file, or for the asset of that key.
/// </summary>
internal sealed partial class DataReader
{
    private readonly string _file;
    /// <summary>
    /// Must be the same bytes that the Utf8JsonReader reads, because Wrong and Note use its
    /// positions as indexes into them.
    /// </summary>
    private readonly byte[] _text;
    private readonly List<DataProblem> _problems;

    private DataReader(string file, byte[] text, List<DataProblem> problems, AssetRegistry? assets)
    {
        _file = file;
        _text = text;
        _problems = problems;
        Assets = assets;
    }

    public AssetRegistry? Assets { get; }

    public static object? ReadFile(string file, Type type, string place, List<DataProblem> problems, AssetRegistry? assets)
    {
        byte[] text;
        try
        {
            text = File.ReadAllBytes(Path.Combine(assets?.DataFolder ?? DataFiles.DefaultFolder, file));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            problems.Add(new DataProblem(file, 1, place, $"the file cannot be read: {e.Message}"));
            return null;
        }
        try
        {
            // Checking first means that GetString cannot fail later on half a surrogate pair. The
            // checked array has no byte-order mark, and it goes to both the reader and the
            // DataReader, so that positions agree.
            text = JsonText.Checked(text);
            var json = new Utf8JsonReader(text, JsonText.Leniency);
            json.Read();
            return new DataReader(file, text, problems, assets).ReadValue(ref json, type, place);
        }
        catch (JsonException e)
        {
            problems.Add(new DataProblem(file, (int)(e.LineNumber ?? 0) + 1, place, $"this is no JSON from here on: {e.Message}"));
            return null;
        }
    }

    /// <summary>Reads the value at the reader's position and leaves the reader at its end.</summary>
    private object? ReadValue(ref Utf8JsonReader json, Type type, string place)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (ReadSimple(ref json, type) is { } simple)
            return simple;
        // This has to come before the test for a text, or a misspelt enum value would be looked up
        // as a file or an asset.
        if (IsSimple(type))
            return Wrong(ref json, place, Expected(type));
        if (json.TokenType == JsonTokenType.String)
            return ReadReference(ref json, type, place);
        if (type == typeof(Curve))
            return ReadCurve(ref json, place);
        if (ListItem(type) is { } item)
            return ReadList(ref json, type, item, place);
        if (DictionaryItem(type) is { } entry)
            return ReadDictionary(ref json, type, entry, place);
        return json.TokenType switch
        {
            JsonTokenType.StartObject => ReadObject(ref json, DataShape.Of(type), place),
            JsonTokenType.StartArray => ReadArguments(ref json, DataShape.Of(type), place),
            _ => Wrong(ref json, place, $"a {type.Name} {{…}} was expected"),
        };
    }

    private object? ReadReference(ref Utf8JsonReader json, Type type, string place)
    {
        var name = json.GetString()!;
        if (name.EndsWith(".json"))
            return ReadFile(name, type, place, _problems, Assets);
        // The handle is not released: the asset stays loaded as long as the data.
        var asset = Assets?.Has(name) == true ? Assets.Load<object>(name).Asset : null;
        // A missing registry, an unknown key and an asset of another type all end here, since
        // IsInstanceOfType is false for null.
        return type.IsInstanceOfType(asset) ? asset : Wrong(ref json, place, $"a {NameOf(type)}, its file or its asset key was expected");
    }

    private static string NameOf(Type type) => ListItem(type) != null ? "list" : type.Name;

    private Curve? ReadCurve(ref Utf8JsonReader json, string place)
    {
        // The reader is a struct, so this copy keeps its position. After a failure the converter
        // may have stopped midway, and Wrong has to start at the value to skip and quote all of
        // it.
        var start = json;
        try
        {
            return CurveReader.Read(ref json, typeof(Curve), JsonSerializerOptions.Default);
        }
        catch (JsonException e)
        {
            json = start;
            Wrong(ref json, place, e.Message.TrimEnd('.'));
            return null;
        }
    }

    private static readonly CurveJson CurveReader = new();

    /// <summary>Reports a mistake and skips the value that has it.</summary>
    private object? Wrong(ref Utf8JsonReader json, string place, string expected)
    {
        // Taken before Skip, which moves on to the end of a nested value; the bytes between the
        // two are what the message quotes.
        var start = (int)json.TokenStartIndex;
        json.Skip();
        // At most 40 bytes are quoted. If the cut splits a character, decoding puts a replacement
        // character there and does not throw.
        var found = System.Text.Encoding.UTF8.GetString(_text.AsSpan(start, Math.Min((int)json.BytesConsumed - start, 40)));
        Note(start, place, $"{expected}, not {found}");
        return null;
    }

    private void Note(long index, string place, string text) =>
        _problems.Add(new DataProblem(_file, _text.AsSpan(0, (int)index).Count((byte)'\n') + 1, place, text));
}
