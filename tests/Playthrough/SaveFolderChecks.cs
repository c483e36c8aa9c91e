using System.Text.Json.Nodes;
using static Slipline.Playthrough.Player;

namespace Slipline.Playthrough;

/// <summary>Checks the files that the visits have saved.</summary>
internal sealed class SaveFolderChecks(string folder)
{
    private readonly List<JsonNode> _events =
    [
        .. File.ReadLines(Path.Combine(folder, "analytics.jsonl")).Select(static line => JsonNode.Parse(line)!),
    ];

    private int SavedMoney => (int)JsonNode.Parse(File.ReadAllText(Path.Combine(folder, "progress.json")))!["coins"]!;

    public void ExpectNoError()
    {
        var errors = File.ReadLines(Path.Combine(folder, "log.txt"))
            .Where(static line => line.Split(' ').ElementAtOrDefault(2) == nameof(Engine.Diagnostics.LogLevel.Error))
            .ToList();
        Expect(errors.Count == 0, $"The log has errors:\n{string.Join('\n', errors)}");
    }

    public void ExpectTwoPaidRides()
    {
        ExpectEvents(1, "loading_start");
        ExpectEvents(1, "loading_end");
        ExpectEvents(1, "quality");
        // The tutorial about hit points waits for a clear road, which two short rides may not offer.
        var tutorials = string.Join(", ", Named("tutorial").Select(static e => (string?)e["parameters"]!["name"]));
        Expect(tutorials is "tutor_free_ride, tutor_hp" or "tutor_free_ride", $"The tutorials shown were \"{tutorials}\".");
        ExpectEvents(2, "game_start_any");
        ExpectEvents(2, "game_leave_any", "game_finish_any");
        var atFirst = int.Parse((string)Named("loading_end").First()["parameters"]!["cur_money"]!);
        Expect(SavedMoney > atFirst, "The pay of the rides is not in progress.json.");
    }

    public void ExpectPurchases(int moneyBefore)
    {
        ExpectEvents(1, "buy_car");
        ExpectEvents(1, "upgrade_car");
        Expect(SavedMoney < moneyBefore, "The purchases have cost nothing.");
    }

    private void ExpectEvents(int times, params string[] names) =>
        Expect(
            Named(names).Count() == times,
            $"analytics.jsonl has {string.Join(" or ", names)} {Named(names).Count()} times instead of {times}."
        );

    private IEnumerable<JsonNode> Named(params string[] names) => _events.Where(e => names.Contains((string?)e["event"]));
}
