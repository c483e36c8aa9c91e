using System.Diagnostics;
using Slipline.Content.Cars;
using Slipline.Content.Maps;
using Slipline.Engine.Desktop.Window;
using Slipline.Engine.Drawing;

// How fast the window draws a whole map with 20 cars in view, at each quality level.
// usage: Frames [MAP] [seconds per level, 4]
const int Cars = 20;
const float Speed = 45;
var map = args.ElementAtOrDefault(0) ?? OpenMap.Hashes.First();
var seconds = args.Length > 1 ? float.Parse(args[1], System.Globalization.CultureInfo.InvariantCulture) : 4;

var host = new GameHost();
host.Clock.TargetFrameRate = 0;
using var window = new GameWindow(host, 1280, 720);
var road = OpenMap.Load(host, map);
var cars = Enumerable.Range(0, Cars).Select(i => road.Scene.Add(CarList.Build(CarList.All[i % CarList.All.Count]))).ToList();

Console.WriteLine($"{map}, {Cars} cars, 1280x720");
// On a busy machine only the processor time can be compared: all threads together, the driver's included, in the best
// frame.
Console.WriteLine("quality   frames/s   median ms   95 % ms   processor ms   KB/frame   draws   triangles");
foreach (var quality in Enum.GetValues<Quality>())
{
    host.Drawing.Quality = quality;
    Play(0.5f, null, null);
    var (times, work) = (new List<double>(10000), new List<double>(10000));
    var before = GC.GetAllocatedBytesForCurrentThread();
    Play(seconds, times, work);
    var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
    times.Sort();
    work.Sort();
    var (draws, triangles) = window.CountDrawn();
    Console.WriteLine($"{quality,-8} {times.Count / times.Sum() * 1000,9:F1} {times[times.Count / 2],11:F1} {times[(int)(times.Count * 0.95)],9:F1} {work[0],14:F1} {allocated / 1024.0 / times.Count,10:F2}{draws,8}{triangles,12:N0}");
}

// The same way along the road at every level, with the cars spread over the 150 m ahead.
void Play(float length, List<double>? times, List<double>? work)
{
    var all = Stopwatch.StartNew();
    while (all.Elapsed.TotalSeconds < length)
    {
        var (start, before) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
        var distance = 500 + (float)all.Elapsed.TotalSeconds * Speed;
        for (var i = 0; i < Cars; i++)
        {
            var (place, turn) = road.PlaceAt(distance + 6 + i * 7.5f, i % 2 == 0 ? 2.1f : 5.8f);
            cars[i].Transform.SetPositionAndRotation(place, turn);
        }
        var eye = road.PlaceAt(distance, 2.1f).Position + Vector3.UnitY * 2.2f;
        host.Drawing.Viewpoint = new Viewpoint(eye, Angles.LookRotation(road.PlaceAt(distance + 25, 2.1f).Position + Vector3.UnitY - eye), 62, 0.3f, 9000);
        window.Frame();
        times?.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        work?.Add((Environment.CpuUsage.TotalTime - before).TotalMilliseconds);
    }
}
