/*
 * Plays whole event runs with scripted drivers and turns their scores into an exit code. Run picks
 * the mode and its table of entries, opens one game in a temporary folder and skips ahead by the
 * given number of weeks. Measure drives one entry over a series of seeds and returns the median;
 * Complaints then checks the medians against the entries' place limits and against each other. One
 * game serves the whole table, and upgrades bought for a tuned entry are not undone before the
 * next. Named drivers skip the checks, so the result is then 0.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Game.Events;
using Slipline.Game.Events.Drift;
using Slipline.Game.Events.TrafficWeave;
using Slipline.Game.Garage;
using Slipline.Game.Modes;

namespace Slipline.Bench;

/// <summary>
/// Drives the weekly events with simulated drivers, and compares their median scores with the final leaderboard:
/// event-scores weave|drift [RUNS OF EACH] [WEEK] [DRIVER...]. Named drivers, such as "Ixion, bold", are only measured.
/// </summary>
internal static class EventScores
{
    /// <summary>
    /// A blind entry is reported once it reaches this share of the first car's best sighted median:
    /// if that is 400,000, then 100,000 is reported and 99,999 is not.
    /// </summary>
    private const float MaxShareForBlindDriving = 0.25f;

    /// <summary>
    /// Order matters: Complaints compares each car other than the first with the one before it, so
    /// these must stand from worst to best. The first car also needs at least one entry that is not
    /// blind, or there is no maximum to compare with.
    /// </summary>
    private static readonly Entry[] Weaving =
    [
        new("beginner", Pebble.Car, RacingDriver.Beginner, WorstPlace: 2000, BestPlace: 501),
        new("middling", Pebble.Car, RacingDriver.Middling),
        new("bold", Pebble.Car, RacingDriver.Bold, WorstPlace: 500, BestPlace: 11),
        new("full throttle", Pebble.Car, static () => new KeyHolder(Key.Up), IsBlind: true),
        new("on a lane line", Pebble.Car, BlindLineDriver.OnALaneLine, IsBlind: true),
        new("on the shoulder", Pebble.Car, BlindLineDriver.OnTheShoulder, IsBlind: true),
        new("beside one car", Pebble.Car, static () => new SameCarDriver(), IsBlind: true),
        new("bold", Solenne.Car, RacingDriver.Bold, BestPlace: 11),
        new("bold, tuned", Ixion.Car, RacingDriver.Bold, IsTuned: true, WorstPlace: 100),
    ];

    private static readonly Entry[] Drifting =
    [
        new("beginner", Pebble.Car, GateDrifter.Beginner, WorstPlace: 2000, BestPlace: 501),
        new("gate to gate", Pebble.Car, static () => GateDrifter.Good(), WorstPlace: 500, BestPlace: 11),
        new("on the spot", Pebble.Car, static () => new KeyHolder(Key.Up, Key.Left), IsBlind: true),
        new("on the spot, handbrake", Pebble.Car, static () => new KeyHolder(Key.Up, Key.Left, Key.Space), IsBlind: true),
        new("gate to gate", Solenne.Car, static () => GateDrifter.Good(72), BestPlace: 11),
        new("gate to gate, tuned", Ixion.Car, static () => GateDrifter.Good(78), IsTuned: true, WorstPlace: 100),
    ];

    public static int Run(string[] arguments)
    {
        // Anything but "drift" in first place, even no argument, selects weaving.
        var mode = arguments is ["drift", ..] ? GameModeHash.DriftEvent : GameModeHash.TrafficWeaveEvent;
        var runs = arguments.Number(1, 5);
        var weeks = arguments.Number(2, 0);

        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path, StoppedClock.At(new(2030, 1, 1)));
        game.UnlockEvents();
        for (var week = 0; week < weeks; week++)
            game.SkipWeek();

        var entries = mode == GameModeHash.DriftEvent ? Drifting : Weaving;
        if (arguments.Length > 3)
        {
            // Names match by the start of "car, name", and the first match in table order wins. So
            // "Ixion, bold" finds the tuned entry, and a name ending in "on the spot" finds the
            // entry without the handbrake. A name that matches nothing throws.
            foreach (var name in arguments[3..])
                Measure(game, mode, entries.First(entry => entry.ToString().StartsWith(name)), runs);
            return 0;
        }

        // All entries are measured before the first complaint is computed, because the checks need
        // the best median of the whole table.
        var medians = entries.ToDictionary(static entry => entry, entry => Measure(game, mode, entry, runs));
        var complaints = Complaints(game, mode, medians).ToList();
        complaints.ForEach(Console.WriteLine);
        return complaints.Count == 0 ? 0 : 1;
    }

    private static int Measure(PlayedGame game, GameModeHash mode, Entry entry, int runs)
    {
        var cars = game.Get<IPlayerCarSkinController>();
        var stats = game.Get<IStatInfoService>();
        cars.ForceUnlockAllSkins();
        cars.TrySaveSelectedSkinByHash(entry.Car.Hash);
        // A tuned entry buys every stat up to its last level; for other entries the loop ends at
        // once.
        foreach (var stat in PlayerCar.SoldUpgrades)
            while (entry.IsTuned && stats.HasNextStatUpgradeForCar(stat, entry.Car.Hash))
                stats.UpgradeStatForCar(stat, entry.Car.Hash);

        var scores = new List<int>();
        var wrecks = 0;
        for (var seed = 1; seed <= runs; seed++)
        {
            // Seeded before the run starts, so that each entry meets the same seeds, 1 to the
            // number of runs, and their scores can be compared.
            RandomSource.Rules.Seed((ulong)seed);
            var run = game.StartRun(mode);
            scores.Add(game.DriveRun(run, entry.Driver()));
            // Time left over means that the run ended early, which counts as a wreck.
            wrecks += run.TimeLeft > 0 ? 1 : 0;
            game.LeaveRun();
        }
        scores.Sort();
        // Needs at least one run. Five runs give the third score; four also give the third, the
        // higher of the middle two.
        var median = scores[runs / 2];
        Console.WriteLine(
            $"{entry, -32} {median, 11:n0}, place {FinalPlace(game, mode, median), 5}, {wrecks} wrecked ({string.Join(" ", scores)})"
        );
        return median;
    }

    private static IEnumerable<string> Complaints(PlayedGame game, GameModeHash mode, Dictionary<Entry, int> medians)
    {
        var good = medians.Where(static pair => pair.Key.IsFirstCar && !pair.Key.IsBlind).Max(static pair => pair.Value);
        // Starting here makes the first better car beat the best sighted result of the first car.
        var worseCar = good;
        foreach (var (entry, points) in medians)
        {
            var place = FinalPlace(game, mode, points);
            // Smaller places are better, and both limits are themselves allowed. The defaults, 1
            // and int.MaxValue, limit nothing.
            if (place > entry.WorstPlace || place < entry.BestPlace)
                yield return $"{entry} ends at place {place}, not between {entry.BestPlace} and {entry.WorstPlace}.";
            if (entry.IsBlind && points >= good * MaxShareForBlindDriving)
                yield return $"{entry} scores {points:n0}, good driving {good:n0}.";
            if (entry.IsFirstCar)
                continue;

            // The cars are sorted from the worst to the best.
            if (points <= worseCar)
                yield return $"{entry} scores {points:n0}, a worse car {worseCar:n0}.";
            // Set even after a complaint, so the next car is compared with this one, not with the
            // best so far.
            worseCar = points;
        }
    }

    private static int FinalPlace(PlayedGame game, GameModeHash mode, int points)
    {
        IWeeklyEventConfigProvider config =
            mode == GameModeHash.DriftEvent ? game.Get<IDriftEventDataProvider>() : game.Get<ITrafficWeaveEventDataProvider>();
        var field = config.GetCurrentEventConfig().LeaderboardEndState;
        // Only strictly higher scores count, so a tie takes the better place: against 900, 700,
        // 700 and 500, a score of 700 comes second. A score below the whole field comes one place
        // after its last.
        return 1 + Enumerable.Range(1, field.UsersCount).Count(place => field.GetScoreAt(place) > points);
    }

    /// <summary>
    /// Driver is a factory because drivers keep state between frames, such as the sway time of
    /// SameCarDriver; each run therefore gets a new one.
    /// </summary>
    private sealed record Entry(
        string Name,
        PlayerCar Car,
        Func<Driver> Driver,
        bool IsTuned = false,
        bool IsBlind = false,
        int WorstPlace = int.MaxValue,
        int BestPlace = 1
    )
    {
        public bool IsFirstCar => Car.Hash == Pebble.Car.Hash;

        public override string ToString() => $"{Car.Name}, {Name}";
    }
}
