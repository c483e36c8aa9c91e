/*
 * Loads a JSON object from disk into RemoteValues and warns of entries that the game does not know
 * or cannot use. The fetch checks the entries against the constants of RemoteConfigKeys, but keeps
 * them all, since RemoteValues treats a wrong type as missing. A file that cannot be parsed makes
 * the fetch throw, and the caller has to deal with that. IsSwitchedOn reads the file separately
 * and needs no instance.
 */
using System.Reflection;
using System.Text.Json;
using Slipline.Engine.Data;
using Slipline.Game.Config;

namespace Slipline.Game.Services;

/// <summary>Reads the remote configuration from a local JSON file. Missing keys, or a missing file, leave the defaults.</summary>
public sealed class RemoteConfigFile(string path, IGameLogger logger) : IRemoteConfigBackEnd
{
    public const string FileName = "remote.json";

    private const string DefaultSuffix = "DefaultValue";

    private static readonly JsonDocumentOptions Leniency = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <summary>
    /// Reads a switch before the fetch, for services that are bound by it. Mistakes in the file are reported by the fetch.
    /// </summary>
    public static bool IsSwitchedOn(string path, string key)
    {
        try
        {
            // GetBool gives null for a missing key or a value that is not a boolean, so only a
            // literal true switches on; the string "true" does not.
            return File.Exists(path) && new RemoteValues(ReadValues(path)).GetBool(key) == true;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>
    /// The file is read before the task is returned, so an error is thrown by the call itself and
    /// not stored in the task.
    /// </summary>
    public Task<RemoteValues?> FetchAsync() => Task.FromResult(Read());

    private RemoteValues? Read()
    {
        if (!File.Exists(path))
            return null;
        var values = ReadValues(path);
        WarnOfMistakes(values);
        return new RemoteValues(values);
    }

    private static Dictionary<string, JsonElement> ReadValues(string path)
    {
        using var json = Parse(path);
        if (json.RootElement.ValueKind != JsonValueKind.Object)
            throw new JsonException($"{path} has to hold {{ \"key\": value, … }}.");
        var values = new Dictionary<string, JsonElement>();
        // Each value is cloned because its document is disposed on return. If a key occurs twice,
        // the last value wins.
        foreach (var entry in json.RootElement.EnumerateObject())
            values[entry.Name] = entry.Value.Clone();
        return values;
    }

    private static JsonDocument Parse(string path)
    {
        try
        {
            return JsonDocument.Parse(JsonText.Checked(File.ReadAllBytes(path)), Leniency);
        }
        catch (JsonException e)
        {
            // Wrapped only to put the path in the message, and kept a JsonException so that
            // IsSwitchedOn still catches it.
            throw new JsonException($"{path}: {e.Message}", e);
        }
    }

    private void WarnOfMistakes(Dictionary<string, JsonElement> values)
    {
        // Reads names and values by reflection, so a new key is checked without a change here. It
        // must be a public constant with a partner for its default: AbVersion goes with
        // AbVersionDefaultValue, and a name such as SpeedKey would go with SpeedDefaultValue.
        // Without the partner the lookup below throws, and so does a key text used by two
        // constants; the whole fetch then fails.
        var constants = typeof(RemoteConfigKeys)
            .GetFields(BindingFlags.Public | BindingFlags.Static)
            .ToDictionary(static f => f.Name, static f => f.GetRawConstantValue()!);
        var defaults = constants
            .Where(static c => !c.Key.EndsWith(DefaultSuffix))
            .ToDictionary(static c => (string)c.Value, c => constants[DefaultOf(c.Key)]);
        foreach (var (key, value) in values)
        {
            if (!defaults.TryGetValue(key, out var normal))
                logger.LogWarning(GameLogType.ThirdPartyServices, $"{path}: there is no value called \"{key}\".");
            else if (!Fits(value, normal))
                logger.LogWarning(
                    GameLogType.ThirdPartyServices,
                    $"{path}: \"{key}\" has to be like {JsonSerializer.Serialize(normal)}, not {value.GetRawText()}. The default holds."
                );
        }

        static string DefaultOf(string name) => (name.EndsWith("Key") ? name[..^3] : name) + DefaultSuffix;
    }

    /// <summary>
    /// The type of the default decides what is accepted. For an int, 3 fits but 2.5 and "3" do not;
    /// for a float, any number does. Keep this in line with the getters of RemoteValues, or the
    /// warnings will not match what is read.
    /// </summary>
    private static bool Fits(JsonElement value, object normal) =>
        normal switch
        {
            bool => value.ValueKind is JsonValueKind.True or JsonValueKind.False,
            string => value.ValueKind == JsonValueKind.String,
            int => value.ValueKind == JsonValueKind.Number && value.TryGetInt64(out _),
            _ => value.ValueKind == JsonValueKind.Number,
        };
}
