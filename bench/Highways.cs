/*
 * Rides each chosen map with each chosen car and compares ways to drive, to show that steering
 * with care pays more than holding a line blindly. Run opens one game for all rides, takes the
 * drivers from Ways and has Measure average several seeded rides into a Pace. The bold driver's
 * Pace is the yardstick for the blind ones that follow it, so it has to come first. Complaints are
 * collected until the end, so that the whole table is printed before the exit code is set.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Game.Garage;
using Slipline.Game.World;

namespace Slipline.Bench;

/// <summary>
/// Drives free rides of 99 s with the three racing drivers and with blind ones: highways [MAPS] [CARS] [RUNS] [DRIVERS], lists with
/// commas. Fails if the bold driver stays below 80 % of the top speed, or a blind one reaches 80 % of that pace or 60 % of that pay.
/// </summary>
internal static class Highways
{
    private const float RideSeconds = 99;
    private const float MinShareOfTopSpeed = 0.8f;
    private const float MaxBlindSpeed = 0.8f;
    private const float MaxBlindPay = 0.6f;
    private const float LaneWidth = 3.6f;

    public static int Run(string[] arguments)
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path, AllRoadsOpen.Bind);
        var garage = game.Get<IPlayerCarSkinController>();
        garage.ForceUnlockAllSkins();

        var complaints = new List<string>();
        Console.WriteLine($"{"", -38}  km/h  of top   close/min  hits/min    pay");
        foreach (var map in arguments.List(0, "city,canyon"))
        foreach (var car in arguments.List(1, "Pebble,Ixion"))
        {
            // The name may be written in any case but must match exactly one car, since Single
            // throws on none or several.
            garage.TrySaveSelectedSkinByHash(CarList.All.Single(card => card.Name.Equals(car, StringComparison.OrdinalIgnoreCase)).Hash);
            // Starts anew for each map and car. It stays null if the bold driver was not chosen;
            // the comparisons with it are then false, and blind drivers draw no complaint.
            Pace? bold = null;
            // A driver is chosen by the start of its name: "left" picks both "left barrier" and
            // "left lane".
            foreach (var way in Ways(map).Where(way => arguments.List(3, "").Any(way.Name.StartsWith)))
            {
                var pace = Measure(game, way, arguments.Number(2, 3));
                var name = $"{map}, {car}, {way.Name}";
                Console.WriteLine(
                    $"{name, -38}{pace.Kmh, 6:0}{pace.OfTop, 8:P0}{pace.ClosePasses, 12:0}{pace.Hits, 10:0.0}{pace.Pay, 7:0}"
                );
                if (way.Name == "bold")
                    bold = pace;
                if (way.Name == "bold" && pace.OfTop < MinShareOfTopSpeed)
                    complaints.Add($"{name} is too slow.");
                // Either measure alone is enough. With a bold driver at 200 km/h and a pay of
                // 1000, a blind one is reported above 160 km/h or above a pay of 600.
                if (way.IsLazy && (pace.Kmh > bold?.Kmh * MaxBlindSpeed || pace.Pay > bold?.Pay * MaxBlindPay))
                    complaints.Add($"{name} comes too near the bold driver.");
            }
        }
        complaints.ForEach(Console.WriteLine);
        return complaints.Count == 0 ? 0 : 1;
    }

    private static IEnumerable<WayToDrive> Ways(string map)
    {
        WayToDrive Way(string name, Func<Driver> driver, bool isBlind = false) =>
            new(name, AllRoadsOpen.IndexOf(map), TrafficDensityPreset.Moderate, driver, isBlind);

        yield return Way("bold", RacingDriver.Bold);
        yield return Way("middling", RacingDriver.Middling);
        yield return Way("beginner", RacingDriver.Beginner);

        // The blind drivers below hold a fixed offset or fixed keys, whatever the traffic does.
        // Offsets are taken from the map's own outer lanes, so they fit roads of different widths.
        var lanes = Lanes.Of(map);
        yield return Way("left barrier", () => new LaneDriver(lanes.Left - 1.15f), isBlind: true);
        yield return Way("right barrier", () => new LaneDriver(lanes.Right + 1.85f), isBlind: true);
        yield return Way("scraping", static () => new KeyHolder(Key.Up, Key.Right), isBlind: true);
        yield return Way("lane line", () => new LaneDriver(lanes.Left + LaneWidth / 2), isBlind: true);
        yield return Way("left lane", () => new LaneDriver(lanes.Left), isBlind: true);
    }

    private static Pace Measure(PlayedGame game, WayToDrive way, int runs)
    {
        var rides = new List<(PaceMeter Meter, RidePay Pay)>();
        for (var run = 1ul; run <= (ulong)runs; run++)
        {
            // Run 1 has seed 1, run 2 seed 2 and so on, so that each way to drive starts its runs
            // from the same seeds and the averages can be compared.
            RandomSource.Rules.Seed(run);
            var meter = new PaceMeter(way.Driver());
            // The meter wraps a driver made for this run alone and takes its place in the ride, so
            // that its readings can be used after the ride has ended.
            rides.Add((meter, RidePay.Of(game, way with { Driver = () => meter }, RideSeconds)));
        }
        // Needs at least one run, as Average throws on an empty list. The top speed can be read
        // from the first ride because the car is the same in all of them. Counts become rates per
        // minute: 33 close passes in 99 s are 33 * 60 / 99 = 20.
        var kmh = rides.Average(static ride => ride.Meter.MeanKmh);
        return new(
            kmh,
            kmh / rides[0].Meter.TopKmh,
            rides.Average(static ride => ride.Pay.ClosePasses * 60 / RideSeconds),
            rides.Average(static ride => ride.Meter.Hits * 60 / RideSeconds),
            rides.Average(static ride => (float)ride.Pay.Money)
        );
    }

    private sealed record Pace(float Kmh, float OfTop, float ClosePasses, float Hits, float Pay);
}
