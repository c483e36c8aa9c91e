using System.Diagnostics;
using Slipline.Content.Cars;
using Slipline.Game.App;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Modes.TestPlay;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Bench;

/// <summary>
/// Plays the whole game without a window by random input: monkey [SEEDS] [MINUTES OF EACH] [FIRST SEED].
/// Every second seed has plenty of money and continues the saved game of the one before.
/// A complaint lists the latest actions. If a screen was not reached, up to as many further seeds are tried before the run fails.
/// </summary>
internal static class Monkey
{
    private const int Plenty = 5_000_000;

    /// <summary>The campaign's third race awards a car, and unlocks the battles.</summary>
    private const int RacesToFirstPrize = 2;

    /// <summary>
    /// The loading state and the test play end before the random input begins, the shop has nothing to sell, and the other
    /// screens appear in no flow, or only in one that ends the game.
    /// </summary>
    private static readonly string[] OutOfReach =
    [
        nameof(LoadGSM),
        nameof(TestPlayGSM),
        nameof(ShopScreen),
        nameof(UpdateRequiredScreen),
        nameof(BlockingInputScreen),
        nameof(TopUIHierarchyPlaceholderScreen),
    ];

    public static int Run(string[] arguments)
    {
        var (seeds, minutes, first) = (arguments.Number(0, 20), arguments.Number(1, 10), arguments.Number(2, 1));
        var (failed, seen) = (0, new SortedSet<string>());
        var errors = new List<string>();
        Log.Written += (level, message) =>
        {
            if (level == LogLevel.Error)
                errors.Add(message);
        };
        string[] unseen;
        var played = 0;
        do
        {
            using var folder = new TemporaryFolder();
            Prepare(folder.Path, (first + played) / 2);
            for (var visit = 0; visit < 2; visit++, played++)
            {
                errors.Clear();
                if (!Play(folder.Path, first + played, RacesToFirstPrize + visit, minutes * 60, errors, seen))
                    failed++;
            }
            unseen = [.. InvariantChecker.AllPlaces.Except(seen).Except(OutOfReach)];
        } while (played < seeds || unseen.Length > 0 && played < 2 * seeds);

        Console.WriteLine($"{failed} of {played} monkeys complain.");
        if (unseen.Length > 0)
            Console.WriteLine($"Never seen: {string.Join(", ", unseen)}.");
        return failed == 0 && unseen.Length == 0 ? 0 : 1;
    }

    /// <summary>
    /// Random input seldom waits for the pit stop before a test drive, the developer tools need their switches, and the
    /// screen reports damaged values only.
    /// </summary>
    private static void Prepare(string folder, int number)
    {
        if (number % 2 == 0)
        {
            File.WriteAllText(Path.Combine(folder, "settings.json"), """{ "gm.qual": "?" }""");
            return;
        }
        File.WriteAllText(
            Path.Combine(folder, "developer.json"),
            """{ "pitStop": "watched", "olderCameras": true, "devPanel": true, "gizmos": true }"""
        );
        File.WriteAllText(
            Path.Combine(folder, "remote.json"),
            $$"""{ "{{RemoteConfigKeys.CarPreviewEnabled}}": true, "{{RemoteConfigKeys.MissionsEnabled}}": true }"""
        );
    }

    private static bool Play(string folder, int seed, int racesWon, float seconds, List<string> errors, SortedSet<string> seen)
    {
        var time = Stopwatch.StartNew();
        using var game = new PlayedGame(folder, StoppedClock.At(new DateTime(2030, 1, 1).AddDays(seed)), showsTutorials: true);
        game.Host.Report = Log.Failure;
        RandomSource.Rules.Seed((ulong)seed);
        if (seed % 2 == 0)
            foreach (var purse in (SoftCurrencyController[])[game.Get<MoneyController>(), game.Get<GemsController>()])
                purse.IncreaseSoftCurrency(Plenty);

        game.CompleteCampaignRaces(racesWon - game.Get<IEliminationRaceChapterProgressService>().GetCompletedRacesCount());
        if (seed % 3 > 0)
        {
            game.UnlockEvents();
            game.Event(GameModeHash.DriftEvent).LeaderboardService.TryUpdatePlayerRecord(Plenty);
        }

        // Three of four seeds use a car that gets no warnings, so that random input can enter the campaign's races, and win the first prize.
        if (seed % 4 != 3)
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
            $"Monkey {seed}: {game.Host.Clock.RealTime:0} s played in {time.Elapsed.TotalSeconds:0} s, {checker.Races} races, "
                + $"{GC.GetTotalMemory(forceFullCollection: true) >> 20} MB. {complaint}"
        );
        if (complaint != null)
            Console.WriteLine(string.Join('\n', checker.Diary.Select(static line => "    " + line)));
        return complaint == null;
    }
}
