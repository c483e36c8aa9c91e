using System.Text.Json.Nodes;

namespace Slipline.Bench;

/// <summary>
/// Damages the values of a full saved game one at a time, and plays every mode after each: damage [together | KEY]. "together" damages
/// all keys for the same start, which takes a tenth of the time. KEY selects the keys and files whose names contain it. The saved
/// campaign is complete, except for "together", which continues it.
/// </summary>
internal static class Damage
{
    private const int AllRaces = 20;
    private const int RacesInMidCareer = 12;

    private static readonly string[] Files = ["settings.json", "progress.json"];

    public static int Run(string[] arguments)
    {
        using var original = new TemporaryFolder();
        var wish = arguments.FirstOrDefault() ?? "";
        FullSave.Create(original.Path, wish == "together" ? RacesInMidCareer : AllRaces);
        var keys = Files.SelectMany(file => DamagesByKey(original.Path, file)).ToList();
        var trials = wish == "together" ? Together(keys) : InTurn(keys, wish);
        var cuts = Files.Where(file => wish == "together" || file.Contains(wish)).SelectMany(DamageTrial.Cuts);

        Console.WriteLine($"{keys.Count} keys: {string.Join(", ", keys.Select(static damages => damages[0].Key))}");
        DamageTrial[] all = [new("nothing damaged", []), .. trials, .. cuts];
        var failed = all.Count(trial => !trial.Run(original.Path));
        Console.WriteLine($"{failed} of {all.Length} starts went wrong.");
        return failed == 0 ? 0 : 1;
    }

    private static IEnumerable<ValueDamage[]> DamagesByKey(string folder, string file) =>
        JsonNode
            .Parse(File.ReadAllText(Path.Combine(folder, file)))!
            .AsObject()
            .Select(saved => ValueDamage.Of(file, saved.Key, saved.Value!).ToArray());

    private static IEnumerable<DamageTrial> InTurn(List<ValueDamage[]> keys, string wish) =>
        keys.SelectMany(static damages => damages)
            .Where(damage => damage.Key.Contains(wish))
            .Select(static damage => new DamageTrial($"{damage.Key}, {damage.Description}", [damage]));

    private static IEnumerable<DamageTrial> Together(List<ValueDamage[]> keys) =>
        keys.SelectMany(static damages => damages.Index())
            .GroupBy(static damage => damage.Index, static damage => damage.Item)
            .Select(static round => new DamageTrial($"round {round.Key + 1}, {round.Count()} keys", [.. round]));
}
