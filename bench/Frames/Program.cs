using System.Diagnostics;
using Slipline.Content.Cars;
using Slipline.Content.Maps;
using Slipline.Engine.Desktop.Window;
using Slipline.Engine.Drawing;

// How fast the window draws a map at places all along its road, with the player's car and traffic in view.
// usage: Frames [MAP] [CARS, 20] [Low|Medium|High]
const int Places = 12,
    FramesAtPlace = 30,
    FramesToSettle = 3;
const float MetresAFrame = 0.75f,
    FullRoad = 150;
var map = args.ElementAtOrDefault(0) ?? OpenMap.Hashes.First();
var count = args.Length > 1 ? int.Parse(args[1]) : 20;
var qualities = args.Length > 2 ? [Enum.Parse<Quality>(args[2], ignoreCase: true)] : Enum.GetValues<Quality>();

var host = new GameHost();
host.Clock.TargetFrameRate = 0;
using var window = new GameWindow(host, 1280, 720);
var road = OpenMap.Load(host, map);
var traffic = TrafficList.All.SelectMany(static car => Enumerable.Repeat(car, car.Share)).ToList();
var cars = Enumerable
    .Range(0, count)
    .Select(i => road.Scene.Add(i == 0 ? CarList.Build(CarList.All[0]) : TrafficList.Look(traffic[i % traffic.Count])))
    .ToList();

// Until the runtime has compiled the frame for speed.
for (var i = 0; i < 5; i++)
    Measure(0);

Console.WriteLine($"{map}, {count} cars, 1280x720");

// On a busy machine only the processor time can be compared: all threads together, the driver's included.
Console.WriteLine("quality   frames/s   slowest place   processor ms   bytes/frame   draws   triangles");
foreach (var quality in qualities)
{
    host.Drawing.Quality = quality;
    host.Drawing.Effects.Bloom = quality == Quality.High;
    var places = Enumerable.Range(0, Places).Select(i => Measure(road.Curve.Length * i / Places)).ToList();
    var slowest = places.MaxBy(static place => place.Seconds);
    Console.WriteLine(
        $"{quality, -8} {1 / places.Average(static p => p.Seconds), 9:F1} {1 / slowest.Seconds, 5:F1} at {slowest.Distance, 4:F0} m"
            + $" {places.Average(static p => p.Work) * 1000, 14:F1} {places.Average(static p => p.Bytes), 13:F0}"
            + $" {places.Average(static p => p.Draws), 7:F0} {places.Average(static p => p.Triangles), 11:N0}"
    );
}

// What the median frame of a short way costs.
(float Distance, double Seconds, double Work, long Bytes, int Draws, int Triangles) Measure(float start)
{
    var (times, work, bytes) = (new double[FramesAtPlace], new double[FramesAtPlace], new long[FramesAtPlace]);
    for (var frame = -FramesToSettle; frame < FramesAtPlace; frame++)
    {
        Arrange(start + (frame + FramesToSettle) * MetresAFrame);
        var (began, worked, allocated) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime, GC.GetAllocatedBytesForCurrentThread());
        window.Frame();
        if (frame < 0)
            continue;
        bytes[frame] = GC.GetAllocatedBytesForCurrentThread() - allocated;
        times[frame] = Stopwatch.GetElapsedTime(began).TotalSeconds;
        work[frame] = (Environment.CpuUsage.TotalTime - worked).TotalSeconds;
    }
    var (draws, triangles) = window.CountDrawn();
    return (start, Median(times), Median(work), Median(bytes), draws, triangles);
}

void Arrange(float distance)
{
    for (var i = 0; i < count; i++)
    {
        var (place, turn) = road.PlaceAt(distance + 6 + i * FullRoad / count, i % 2 == 0 ? 2.1f : 5.8f);
        cars[i].Transform.SetPositionAndRotation(place, turn);
    }
    var eye = road.PlaceAt(distance, 2.1f).Position + Vector3.UnitY * 2.2f;
    host.Drawing.Viewpoint = new Viewpoint(
        eye,
        Angles.LookRotation(road.PlaceAt(distance + 25, 2.1f).Position + Vector3.UnitY - eye),
        62,
        0.3f,
        9000
    );
}

static T Median<T>(T[] values) => values.Order().ElementAt(values.Length / 2);
