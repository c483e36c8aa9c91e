using System.Diagnostics;
using Slipline.Game.World.Traffic;

namespace Slipline.Bench;

/// <summary>An hour of traffic around a player who never slows down: traffic MAP [DENSITY] [PACE] [KM/H] [MINUTES] [SEED].</summary>
internal static class TrafficHour
{
    public static int Run(string[] wishes)
    {
        string Wish(int place, string usual) => wishes.Length > place ? wishes[place] : usual;
        var density = Enum.Parse<TrafficDensityPreset>(Wish(1, "Moderate"), ignoreCase: true);
        var pace = Enum.Parse<TrafficSpeedPreset>(Wish(2, "Normal"), ignoreCase: true);
        var (speed, minutes, seed) = (int.Parse(Wish(3, "150")), int.Parse(Wish(4, "60")), ulong.Parse(Wish(5, "1")));

        var drive = new TrafficDrive(Wish(0, "coast"), speed, density, pace, seed);
        var watch = new TrafficWatch(drive);
        var (time, allocated) = (Stopwatch.StartNew(), GC.GetAllocatedBytesForCurrentThread());
        for (var left = minutes; left > 0; left -= 10)
        {
            watch.Run(60 * Math.Min(left, 10));
            Console.WriteLine(
                $"{minutes - left + Math.Min(left, 10)} min: {watch.AverageCars:0} cars, at most {watch.MostCars}; at most {watch.MostEntities} entities; {watch.Hits} cars hit; " +
                $"{drive.Driver.SecondsWithoutGap:0} s without a gap; {GC.GetTotalMemory(forceFullCollection: true) >> 20} MB, {(GC.GetAllocatedBytesForCurrentThread() - allocated) / drive.Race.Host.Clock.FrameCount} bytes a frame; {time.Elapsed.TotalSeconds:0} s");
        }
        foreach (var complaint in watch.Complaints) Console.WriteLine(complaint);
        return watch.Complaints.Count == 0 ? 0 : 1;
    }
}
