/*
 * Puts computer-driven opponents through simulated drives and compares the figures with fixed
 * limits. Run picks a method for each subject; it prints its table row by row and hands each limit
 * to Expect, which only collects complaints. They are printed after all tables and decide the exit
 * code, so one bad figure does not hide the others. Arguments go by position, and each subject
 * reads the lists it needs.
 */
using Slipline.Content.Cars;
using Slipline.Game.Modes;

namespace Slipline.Bench;

/// <summary>
/// Measures how opponents drive: opponents [SUBJECTS] [MAPS] [CARS] [SEEDS] [DIFFICULTIES] [DRIVERS], lists with commas. The
/// subjects are laps, shoves and traffic. Fails where a figure misses its limit.
/// </summary>
internal sealed class Opponents(string[] arguments)
{
    private const float RaceSeconds = 90;
    private const float MaxWheelSwingsPerSecond = 1;
    private const float MaxStuckSeconds = 3;
    private const float MaxSecondsToRecover = 2;

    /// <summary>Largest difference between 30 and 60 frames per second, as a share.</summary>
    private const float MaxLapTimeDifference = 0.02f;

    private readonly List<string> _complaints = [];

    /// <summary>
    /// Evaluated anew by each subject, one pair at a time. Case does not matter in a car's name,
    /// but a name that fits no car makes Single throw, after the pairs before it have been
    /// measured.
    /// </summary>
    private IEnumerable<(string Map, PlayerCar Car)> Fields =>
        from map in arguments.List(1, "coast-day,city-day,canyon-day")
        from car in arguments.List(2, "Pebble,Solenne,Ixion")
        select (map, CarList.All.Single(card => card.Name.Equals(car, StringComparison.OrdinalIgnoreCase)));

    public int Run()
    {
        foreach (var subject in arguments.List(0, "laps,shoves,traffic"))
        {
            // An unknown subject becomes a complaint, so the others still run and the exit code is
            // 1.
            Action measure = subject switch
            {
                "laps" => Laps,
                "shoves" => Shoves,
                "traffic" => Traffic,
                _ => () => _complaints.Add($"There is no subject \"{subject}\"."),
            };
            measure();
        }
        _complaints.ForEach(Console.WriteLine);
        return _complaints.Count == 0 ? 0 : 1;
    }

    private void Expect(bool holds, string name, string complaint)
    {
        if (!holds)
            _complaints.Add($"{name}: {complaint}.");
    }

    private void Laps()
    {
        Console.WriteLine($"{"An empty lap, flat out", -34} fps  seconds  barriers  swings/s");
        foreach (var (map, car) in Fields)
        {
            var name = $"{map}, {car.Name}";
            var times = new List<float>();
            foreach (var fps in (int[])[30, 60])
            {
                using var race = new OpponentDrive(map, car);
                var lap = race.DriveLap(car.MaxSpeed.Full, 1f / fps);
                // Taken per second, so that short and long laps share one limit.
                var swings = lap.WheelSwings / lap.Seconds;
                times.Add(lap.Seconds);
                Console.WriteLine($"{name, -34}{fps, 4}{lap.Seconds, 9:0.0}{lap.BarrierContacts, 10}{swings, 10:0.00}");
                Expect(lap.BarrierContacts == 0, name, "touches a barrier");
                Expect(swings <= MaxWheelSwingsPerSecond, name, "its wheels shiver");
            }
            // The first time is at 30 frames per second, the second at 60. Laps of 61.0 s and 60.0
            // s differ by 0.017 and pass; 61.5 s would give 0.025 and fail.
            Expect(MathF.Abs(times[0] / times[1] - 1) <= MaxLapTimeDifference, name, "the frame rate changes its lap time");
        }
    }

    private void Shoves()
    {
        Console.WriteLine($"{"A shove", -46}  gives way (m)  settled after (s)  barriers");
        foreach (var (map, car) in Fields)
        foreach (var side in (int[])[-1, 1])
        foreach (var (place, ahead) in ((string, float)[])[("door", 0), ("tail", -2.5f), ("nose", 2.5f)])
        {
            // A fresh race for each of the six shoves of a map and car, so that none starts from
            // the disorder of the one before.
            using var race = new OpponentDrive(map, car);
            var shove = Shove.Run(race, car.MaxSpeed.Bought * 0.7f, side, ahead);
            var name = $"{map}, {car.Name}, {(side < 0 ? "left" : "right")} {place}";
            Console.WriteLine($"{name, -46}{shove.GaveWay, 15:0.0}{shove.SecondsToSettle, 19:0.0}{shove.Watch.BarrierContacts, 10}");
            // Only the time to settle is judged; the way given and the barrier contacts are
            // printed for the reader.
            Expect(shove.SecondsToSettle <= MaxSecondsToRecover, name, "is slow to settle");
        }
    }

    private void Traffic()
    {
        Console.WriteLine(
            $"{"In traffic, by the minute", -46} through  oncoming  barriers  rams  swings/s  stuck (s)  braking  close  in view  lead (m)  player km/h"
        );
        foreach (var (map, car) in Fields)
        foreach (var difficulty in arguments.List(4, "Easy,Medium,Hard,Expert").Select(Enum.Parse<Difficulty>))
        foreach (
            var driver in arguments.List(
                5,
                difficulty switch
                {
                    Difficulty.Easy => "beginner",
                    Difficulty.Medium => "middling",
                    _ => "bold",
                }
            )
        )
        {
            // Seeds count from 1, so a run can be repeated. The list is needed: without it every
            // figure below would drive all the races again.
            var races = Enumerable
                .Range(1, arguments.Number(3, 3))
                .Select(seed => Race(map, car, difficulty, driver, (ulong)seed))
                .ToList();
            // Pools the races before dividing: 9 events in three races of 90 s are 9 * 60 / 270 =
            // 2 per minute. Divided by 60 once more, a count becomes a rate per second, and
            // seconds become a share of the time: 54 s of braking in 270 s are 20%.
            float PerMinute(Func<OpponentWatch, float> count) => races.Sum(race => count(race.Watch)) * 60 / (races.Count * RaceSeconds);

            var name = $"{map}, {car.Name}, {difficulty}, {driver}";
            var through = PerMinute(static watch => watch.PassThroughs);
            var oncoming = PerMinute(static watch => watch.OncomingPassThroughs);
            // The worst race counts, since an average would hide a single long halt.
            var stuck = races.Max(static race => race.Watch.LongestStuck);
            Console.WriteLine(
                $"{name, -46}{through, 8:0.0}{oncoming, 10:0.0}{PerMinute(static watch => watch.BarrierContacts), 10:0.0}"
                    + $"{PerMinute(static watch => watch.Rams), 6:0.0}{PerMinute(static watch => watch.WheelSwings) / 60, 10:0.0}{stuck, 11:0.0}{PerMinute(static watch => watch.SecondsBraking) / 60, 9:P0}"
                    + $"{PerMinute(static watch => watch.SecondsWithin60Metres) / 60, 7:P0}{PerMinute(static watch => watch.SecondsInView) / 60, 9:P0}"
                    + $"{races.Average(static race => race.MeanLead), 10:0}{races.Average(static race => race.PlayerKmh), 13:0}"
            );
            // Relies on the order of Difficulty: up to Medium one car per minute is allowed, above
            // it two.
            Expect(through <= (difficulty <= Difficulty.Medium ? 1 : 2), name, "passes through too many cars");
            Expect(oncoming == 0, name, "passes through an oncoming car");
            Expect(stuck < MaxStuckSeconds, name, "gets stuck");
        }
    }

    private static (OpponentWatch Watch, float MeanLead, float PlayerKmh) Race(
        string map,
        PlayerCar car,
        Difficulty difficulty,
        string driverName,
        ulong seed
    )
    {
        using var race = new OpponentDrive(map, car, seed);
        // The watch goes on recording while the race runs, so it is read only after the last
        // second.
        var watch = race.AddOpponent(difficulty);
        race.AddTraffic();
        race.WaitForGo();
        // Unlike an unknown subject, an unknown driver throws and ends the whole run.
        Driver driver = driverName switch
        {
            "bold" => RacingDriver.Bold(),
            "middling" => RacingDriver.Middling(),
            "beginner" => RacingDriver.Beginner(),
            _ => throw new ArgumentException($"There is no driver \"{driverName}\"."),
        };
        // Read after the start signal, so that the wait does not lower the player's speed.
        var start = race.Player.SplineTotalTravelDistance;
        var leads = 0f;
        for (var second = 0; second < RaceSeconds; second++)
        {
            race.Run(1, driver);
            // Sampled at the end of each second, 90 times, which is why the sum is divided by
            // RaceSeconds.
            leads += watch.Lead;
        }
        // Metres per second times 3.6 are km/h: 2250 m in 90 s are 25 m/s, or 90 km/h.
        return (watch, leads / RaceSeconds, (race.Player.SplineTotalTravelDistance - start) / RaceSeconds * 3.6f);
    }
}
