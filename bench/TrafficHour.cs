using System.Diagnostics;
using System.Globalization;
using Slipline.Game.World;

namespace Slipline.Bench;

/// <summary>
/// Simulates an hour of traffic round a player who never slows down: traffic MAP [DENSITY] [PACE] [KM/H] [MINUTES] [SEED]. Fails on
/// errors, on everything that a player would complain about, and on growth of pools or memory in the last third.
/// </summary>
internal static class TrafficHour
{
    private const int Thirds = 3;

    /// <summary>Allowed growth over the earlier maximum, since pools grow to the fullest road so far.</summary>
    private const float AllowedGrowth = 1.15f;

    public static int Run(string[] arguments)
    {
        var density = Enum.Parse<TrafficDensityPreset>(arguments.Text(1, "Moderate"), ignoreCase: true);
        var pace = Enum.Parse<TrafficSpeedPreset>(arguments.Text(2, "Normal"), ignoreCase: true);
        var speed = arguments.Number(3, 150);
        var minutes = float.Parse(arguments.Text(4, "60"), CultureInfo.InvariantCulture);
        var seed = (ulong)arguments.Number(5, 1);

        var drive = new TrafficDrive(arguments.Text(0, "coast"), speed, density, pace, seed);
        var watch = new TrafficWatch(drive);
        var time = Stopwatch.StartNew();
        (string What, long Count)[] before = [],
            counts = [];
        for (var third = 1; third <= Thirds; third++)
        {
            watch.Run(60 * minutes / Thirds);
            (before, counts) = (counts, Count(drive, watch));
            Console.WriteLine(
                $"{minutes * third / Thirds:0} min: {string.Join(", ", counts.Select(static c => $"{c.Count} {c.What}"))}; {time.Elapsed.TotalSeconds:0} s"
            );
        }
        foreach (var (early, late) in before.Zip(counts))
            if (late.Count > early.Count * AllowedGrowth + 2)
                watch.Complaints.Add($"There are {late.Count} {late.What} now, after {early.Count}.");

        Console.WriteLine(
            $"{watch.AverageCars:0} cars on the road. In a minute the player passes {watch.Passes / minutes:0.0}, sees {watch.LaneChanges / minutes:0.0} change lanes "
                + $"and {watch.Brakings / minutes:0.0} brake. Of {watch.Passes} passes {watch.Walls} were of a closed row; the player touched {watch.Hits} cars."
        );
        foreach (var complaint in watch.Complaints)
            Console.WriteLine(complaint);
        return watch.Complaints.Count == 0 ? 0 : 1;
    }

    private static (string, long)[] Count(TrafficDrive drive, TrafficWatch watch) =>
        [
            ("cars at most", watch.MostCars),
            ("entities at most", watch.MostEntities),
            (
                "scene objects",
                drive.Race.Host.Scenes.Loaded.SelectMany(static scene => scene.Roots).Sum(static root => CountObjects(root.Transform))
            ),
            ("MB", GC.GetTotalMemory(forceFullCollection: true) >> 20),
        ];

    private static int CountObjects(Transform root) => 1 + root.Children.Sum(CountObjects);
}
