using System.Text.Json;
using System.Text.Json.Nodes;

namespace Slipline.Bench;

/// <summary>An invalid value for one saved key.</summary>
/// <param name="Json">The text that is written into the file.</param>
/// <param name="IsUnreadable">Whether the game has to discard the value. A number out of range may be clamped instead.</param>
internal sealed record ValueDamage(string File, string Key, string Description, string Json, bool IsUnreadable = false)
{
    private static readonly int[] Extremes = [int.MaxValue, int.MinValue];

    public static IEnumerable<ValueDamage> Of(string file, string key, JsonNode value)
    {
        var isText = value.GetValueKind() == JsonValueKind.String;
        yield return new(file, key, "wrong type", isText ? "7" : $"\"{value}\"", IsUnreadable: true);
        if (!isText)
        {
            var point = value.ToJsonString().Contains('.') ? ".0" : "";
            foreach (var extreme in Extremes)
                yield return new(file, key, $"{extreme}", $"{extreme}{point}");
            yield break;
        }

        yield return new(file, key, "nonsense", "\"{?\"");
        if (value.GetValue<string>() is not (['{', ..] and var record))
            yield break;
        yield return new(file, key, "null record", "\"null\"");
        foreach (var (description, changed) in Inside(record))
            yield return new(file, key, description, JsonSerializer.Serialize(changed));
    }

    /// <summary>Damages each member of a record in turn. The items of a list count as one member.</summary>
    private static IEnumerable<(string Description, string Record)> Inside(string record)
    {
        foreach (var member in Descendants(JsonNode.Parse(record)!).DistinctBy(PathOf))
        {
            var path = PathOf(member);
            yield return ($"{path} null", Replace(record, path, null));
            if (member.GetValueKind() == JsonValueKind.Number)
                foreach (var extreme in Extremes)
                    yield return ($"{path} {extreme}", Replace(record, path, extreme));
        }
    }

    private static string Replace(string record, string path, int? value)
    {
        var root = JsonNode.Parse(record)!;
        foreach (var member in Descendants(root).Where(member => PathOf(member) == path).ToList())
            member.ReplaceWith(value);
        return root.ToJsonString();
    }

    private static string PathOf(JsonNode member) =>
        member.Parent switch
        {
            null => "",
            JsonArray list => $"{PathOf(list)}[]",
            var owner => $"{PathOf(owner)}.{member.GetPropertyName()}",
        };

    private static IEnumerable<JsonNode> Descendants(JsonNode node)
    {
        var children = node switch
        {
            JsonObject members => members.Select(static member => member.Value),
            JsonArray items => items,
            _ => [],
        };
        return children.OfType<JsonNode>().SelectMany(static child => Descendants(child).Prepend(child));
    }
}
