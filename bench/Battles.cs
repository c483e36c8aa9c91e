/*
 * Lets scripted drivers fight the game's rivals and compares their share of wins with a wanted
 * range. For each car Run starts a fresh game, prepares it, and fights each chosen duel on each
 * map several times, printing one line per combination. Afterwards it puts the records of the
 * different cars together by map and duel, and Judge decides on these larger groups whether the
 * command fails. The seed and the traffic of a fight depend on its run number and difficulty, not
 * on the car.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Battle;

namespace Slipline.Bench;

/// <summary>
/// Measures how often the simulated drivers win: battles [MAPS] [CARS] [RUNS] [DRIVERS], lists with commas. "Pebble+" has all
/// upgrades. A star marks a figure outside its target; the command fails where the sampling error cannot explain that.
/// </summary>
internal static class Battles
{
    private const float LaneWidth = 3.6f;

    // An even battle: minimum length in seconds, changes of the lead, and the share of the time in which the cars are within 60 m.
    private const float ShortestEven = 45;
    private const float LongestEven = 90;
    private const float MinLeadChanges = 2;
    private const float MinCloseShare = 0.85f;

    /// <summary>
    /// The two figures after the difficulty are the lowest and highest wanted share of wins, from 0
    /// to 1. Drivers are given as functions, so each battle gets a new one that carries nothing
    /// over from the last.
    /// </summary>
    private static readonly Duel[] Duels =
    [
        new("beginner", static _ => RacingDriver.Beginner(), Difficulty.Easy, 0.8f, 1),
        new("beginner", static _ => RacingDriver.Beginner(), Difficulty.Hard, 0, 0.2f),
        new("middling", static _ => RacingDriver.Middling(), Difficulty.Medium, 0.6f, 0.9f),
        new("bold", static _ => RacingDriver.Bold(), Difficulty.Hard, 0.45f, 0.75f, IsEven: true),
        new("bold", static _ => RacingDriver.Bold(), Difficulty.Expert, 0.15f, 0.5f),
        Blind("barrier", static _ => new KeyHolder(Key.Up, Key.Right)),
        Blind("shoulder", static lanes => new LaneDriver(lanes.Right + 1.85f)),
        Blind("lane line", static lanes => new LaneDriver(lanes.Right - LaneWidth / 2)),
        Blind("one lane", static lanes => new LaneDriver(lanes.IsOneWay ? lanes.Left : lanes.Home)),
        new("blocking", static _ => new BlockingDriver(kmh: 70), Difficulty.Medium, 0, 0.1f),
    ];

    public static int Run(string[] arguments)
    {
        var maps = arguments.List(0, "coast,city,canyon");
        var runs = arguments.Number(2, 4);
        // The filter compares the beginning of the name: "bold" selects both bold duels, "bold
        // Hard" just one, and "blind" the four made by Blind.
        var duels = Duels.Where(duel => arguments.List(3, "").Any(duel.Name.StartsWith)).ToArray();

        var results = new List<(string Map, Duel Duel, BattleRecord Record)>();
        Console.WriteLine($"{"", -40}  wins  margin  seconds  changes  close  km/h");
        foreach (var car in arguments.List(1, "Pebble,Pebble+,Solenne,Solenne+,Ixion,Ixion+"))
        {
            // Each entry of the list has its own folder and game. In a shared one, the upgrades
            // given to "Pebble+" would still be there for a later "Pebble".
            using var folder = new TemporaryFolder();
            using var game = new PlayedGame(folder.Path);
            Prepare(game, car);
            foreach (var map in maps)
            foreach (var duel in duels)
            {
                // ToArray fights the battles here, once. Left as a lazy query, they would be
                // fought again each time the records are read.
                var records = Enumerable.Range(0, runs).Select(run => Fight(game, map, duel, run)).ToArray();
                Console.WriteLine(Describe($"{map}, {car}, {duel.Name}", records));
                results.AddRange(records.Select(record => (map, duel, record)));
            }
        }

        Console.WriteLine();
        var isMissed = false;
        // With the default arguments a group holds 6 cars times 4 runs, so 24 records. The
        // operator |= does not short-circuit, so Judge prints its line even after a miss.
        foreach (var group in results.GroupBy(static result => (result.Map, result.Duel), static result => result.Record))
            isMissed |= !Judge(group.Key.Map, group.Key.Duel, [.. group]);
        return isMissed ? 1 : 0;
    }

    /// <summary>
    /// A driver who ignores the road ahead may win at most a tenth of its battles at medium
    /// difficulty.
    /// </summary>
    private static Duel Blind(string name, Func<Lanes, Driver> driver) => new($"blind {name}", driver, Difficulty.Medium, 0, 0.1f);

    private static void Prepare(PlayedGame game, string car)
    {
        game.CompleteCampaignRaces(100);
        game.Get<IPvpBotDifficultyProgression>().CompleteDifficulty(Difficulty.Expert);
        // The plus is only a mark for the upgrades and not part of the name. Single throws if no
        // car, or more than one, has the name.
        var hash = CarList.All.Single(card => card.Name.Equals(car.TrimEnd('+'), StringComparison.OrdinalIgnoreCase)).Hash;
        game.Get<IPlayerCarSkinController>().ForceUnlockAllSkins();
        game.Get<IPlayerCarSkinController>().TrySaveSelectedSkinByHash(hash);
        var stats = game.Get<IStatInfoService>();
        // Buys each stat up to its last step. Without the plus the list is empty and the car stays
        // as it is.
        foreach (var stat in car.EndsWith('+') ? PlayerCar.SoldUpgrades : [])
            while (stats.HasNextStatUpgradeForCar(stat, hash))
                stats.UpgradeStatForCar(stat, hash);
    }

    private static BattleRecord Fight(PlayedGame game, string map, Duel duel, int run)
    {
        // Traffic gets denser with the number of wins: start with the fewest that unlock this difficulty.
        game.Get<ISaveLoad>().SetInt(BattleModeBackgroundCarTrafficDensityService.SaveKey, (int)duel.Difficulty + run % 4);
        game.OpenRivalSelection(map);
        // Seeded after the selection is open and just before the challenge, so that equal run
        // numbers begin the battle from the same random state. Run 5 has seed 6 and adds 1 to the
        // number of wins saved above.
        RandomSource.Rules.Seed((ulong)run + 1);
        game.Challenge(duel.Difficulty);
        var record = game.Fight(duel.Driver(Lanes.Of(map)));
        game.GoHome();
        return record;
    }

    /// <returns>False if the figures miss their targets by more than two standard errors.</returns>
    private static bool Judge(string map, Duel duel, BattleRecord[] records)
    {
        var wins = WinRate(records);
        // The point of the wanted range closest to the result. It equals the result when that lies
        // inside the range, which is how the star is decided below.
        var nearest = Math.Clamp(wins, duel.MinWins, duel.MaxWins);
        // Standard error of a share, taken at the edge of the range. With 24 battles and at most
        // 20 % wanted it is about 0.08: 6 wins (25 %) get a star but pass, while 9 wins (37.5 %)
        // are more than 0.16 away and fail.
        var error = MathF.Sqrt(nearest * (1 - nearest) / records.Length);
        // The limits apply to the averages of the group, not to single battles, and only to duels
        // marked as even. Unlike the wins, they get no allowance for sampling error.
        var isEven =
            !duel.IsEven
            || records.Average(static record => record.Seconds) is >= ShortestEven and <= LongestEven
                && records.Average(static record => record.LeadChanges) >= MinLeadChanges
                && records.Average(static record => record.CloseShare) >= MinCloseShare;
        var mark = (wins == nearest ? "" : " *") + (isEven ? "" : ", not an even battle");
        Console.WriteLine(
            $"{Describe($"{map}, {duel.Name}", records)}  of {records.Length}, wanted {duel.MinWins:P0} to {duel.MaxWins:P0}{mark}"
        );
        return isEven && MathF.Abs(wins - nearest) <= 2 * error;
    }

    /// <summary>
    /// The cast comes before the division, which would otherwise drop the fraction.
    /// </summary>
    private static float WinRate(BattleRecord[] records) => (float)records.Count(static record => record.IsWon) / records.Length;

    /// <summary>
    /// The widths must match the heading printed in Run. Average throws on an empty array, so there
    /// must be at least one record.
    /// </summary>
    private static string Describe(string name, BattleRecord[] records) =>
        $"{name, -40}{WinRate(records), 6:P0}{records.Average(static r => r.Margin), 8:+0.00;-0.00}{records.Average(static r => r.Seconds), 9:0}"
        + $"{records.Average(static r => r.LeadChanges), 9:0.0}{records.Average(static r => r.CloseShare), 7:P0}{records.Average(static r => r.MeanKmh), 6:0}";

    /// <summary>
    /// Records compare by value, and the grouping in Run uses a duel as part of its key.
    /// </summary>
    private sealed record Duel(
        string DriverName,
        Func<Lanes, Driver> Driver,
        Difficulty Difficulty,
        float MinWins,
        float MaxWins,
        bool IsEven = false
    )
    {
        public string Name => $"{DriverName} {Difficulty}";
    }
}
