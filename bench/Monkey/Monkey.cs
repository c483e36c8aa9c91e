using System.Diagnostics;
using Slipline.Content.Cars;
using Slipline.Engine.Diagnostics;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Campaign;

namespace Slipline.Bench;

/// <summary>
/// The whole game without a window, played by somebody who presses anything at any time: monkey [SEEDS] [MINUTES OF EACH] [FIRST SEED].
/// Every second seed has plenty of money, and goes on with what the one before has saved.
/// A complaint says what was done last.
/// </summary>
internal static class Monkey
{
    private const int Plenty = 5_000_000;

    public static int Run(string[] wishes)
    {
        var (seeds, minutes, first) = (Wish(0, 20), Wish(1, 10), Wish(2, 1));
        var (failed, seen) = (0, new SortedSet<string>());
        var errors = new List<string>();
        Log.Written += (level, message) =>
        {
            if (level == LogLevel.Error)
                errors.Add(message);
        };
        foreach (var pair in Enumerable.Range(first, seeds).Chunk(2))
        {
            using var folder = new TemporaryFolder();
            if (pair[0] / 2 % 2 == 1)
                OpenMoreDoors(folder.Path);
            foreach (var seed in pair)
            {
                errors.Clear();
                if (!Play(folder.Path, seed, minutes * 60, errors, seen))
                    failed++;
            }
        }
        Console.WriteLine($"Seen: {string.Join(", ", seen)}.");
        Console.WriteLine($"{failed} of {seeds} monkeys complain.");
        return failed == 0 ? 0 : 1;

        int Wish(int place, int otherwise) => wishes.Length > place ? int.Parse(wishes[place]) : otherwise;
    }

    /// <summary>Few monkeys sit out the pit stop before a test drive, and the developer tools need their switches.</summary>
    private static void OpenMoreDoors(string folder)
    {
        File.WriteAllText(
            Path.Combine(folder, "developer.json"),
            """{ "pitStop": "watched", "olderCameras": true, "devPanel": true, "gizmos": true }"""
        );
        File.WriteAllText(
            Path.Combine(folder, "remote.json"),
            $$"""{ "{{RemoteConfigKeys.CarPreviewEnabled}}": true, "{{RemoteConfigKeys.MissionsEnabled}}": true }"""
        );
    }

    private static bool Play(string folder, int seed, float seconds, List<string> errors, SortedSet<string> seen)
    {
        var time = Stopwatch.StartNew();
        using var game = new PlayedGame(folder, StoppedClock.At(new DateTime(2030, 1, 1).AddDays(seed)), showsTutorials: true);
        game.Host.Report = Log.Failure;
        RandomSource.Rules.Seed((ulong)seed);
        if (seed % 2 == 0)
            foreach (var purse in (SoftCurrencyController[])[game.Get<MoneyController>(), game.Get<GemsController>()])
                purse.IncreaseSoftCurrency(Plenty);

        game.CompleteCampaignRaces(
            PlayedBattles.RacesToOpenBattles - game.Get<IEliminationRaceChapterProgressService>().GetCompletedRacesCount()
        );
        if (seed % 3 > 0)
        {
            game.UnlockEvents();
            game.Event(GameModeHash.DriftEvent).LeaderboardService.TryUpdatePlayerRecord(Plenty);
        }

        // In a car that meets no warning, chance finds its way into the campaign's races.
        if (seed % 2 == 0)
        {
            game.Get<IPlayerCarSkinController>().TryForceUnlockSkinByHash(Aldane.Car.Hash);
            game.Get<IPlayerCarSkinController>().TrySaveSelectedSkinByHash(Aldane.Car.Hash);
        }

        var checker = new InvariantChecker(game);
        var input = new RandomInput(game, new Random(seed), checker);
        while (game.Host.Clock.RealTime < seconds && checker.Complaint == null && errors.Count == 0)
            input.DoSomething();

        seen.UnionWith(checker.Visited);
        var complaint = errors.FirstOrDefault() ?? checker.Complaint;
        Console.WriteLine(
            $"Monkey {seed}: {game.Host.Clock.RealTime:0} s played in {time.Elapsed.TotalSeconds:0} s, {checker.Races} races. {complaint}"
        );
        if (complaint != null)
            Console.WriteLine(string.Join('\n', checker.Diary.Select(static line => "    " + line)));
        return complaint == null;
    }
}
