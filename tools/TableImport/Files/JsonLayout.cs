using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Slipline.TableImport;

/// <summary>Writes JSON in the layout of the data files: a value that fits stays on one line.</summary>
internal static class JsonLayout
{
    private const int LongestLine = 120;

    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        Converters = { new JsonStringEnumConverter(), new CurveJson() },
    };

    /// <param name="depth">The indentation of the line on which the value begins, in steps of two blanks.</param>
    public static string Write(object value, int depth) => Write(JsonSerializer.SerializeToNode(value, Options)!, depth);

    private static string Write(JsonNode node, int depth) =>
        node switch
        {
            JsonObject members => Join("{ ", members.Select(member => $"\"{member.Key}\": {Write(member.Value!, depth + 1)}"), " }", depth),
            JsonArray elements => Join("[", elements.Select(element => Write(element!, depth + 1)), "]", depth),
            _ => node.ToJsonString(),
        };

    private static string Join(string open, IEnumerable<string> parts, string close, int depth)
    {
        var items = parts.ToArray();
        var line = open + string.Join(", ", items) + close;
        if (line.Length <= LongestLine && !line.Contains('\n'))
            return line;

        var indent = "\n" + new string(' ', depth * 2);
        return $"{open.Trim()}{indent}  {string.Join($",{indent}  ", items)}{indent}{close.Trim()}";
    }
}
