using System.Text.Json.Nodes;
using static Slipline.Playthrough.Player;

namespace Slipline.Playthrough;

/// <summary>What the visits must have left in the player's folder.</summary>
internal static class Traces
{
    private static readonly (string Name, int Times)[] Events =
        [("loading_start", 1), ("loading_end", 1), ("game_start_1", 2), ("game_start_any", 2), ("upgrade_car", 1), ("quality", 1)];

    public static void Check(string folder)
    {
        var errors = File.ReadLines(Path.Combine(folder, "log.txt")).Where(static line => line.Split(' ').ElementAtOrDefault(2) == "Error").ToList();
        Expect(errors.Count == 0, $"The log has errors:\n{string.Join('\n', errors)}");

        var events = File.ReadLines(Path.Combine(folder, "analytics.jsonl")).Select(static line => JsonNode.Parse(line)!).ToList();
        foreach (var (name, times) in Events) Expect(Named(name).Count() >= times, $"analytics.jsonl lacks \"{name}\".");
        Expect(Named("game_leave_any").Concat(Named("game_finish_any")).Count() == 2, "analytics.jsonl does not tell how both rides ended.");

        
        var progress = JsonNode.Parse(File.ReadAllText(Path.Combine(folder, "progress.json")))!;
        var (atFirst, afterOneRide) = (Money(Named("loading_end").First()), Money(Named("game_start_any").Last()));
        Expect(afterOneRide > atFirst, "The first ride has paid nothing.");
        Expect((int)progress["coins"]! == Money(events[^1]), "progress.json holds other money than the game had.");

        IEnumerable<JsonNode> Named(string name) => events.Where(e => (string?)e["event"] == name);
        static int Money(JsonNode report) => int.Parse((string)report["parameters"]!["cur_money"]!);
    }
}
