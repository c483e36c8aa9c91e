using System.Diagnostics;
using Slipline.Content.Skies;
using Slipline.Content.TestStrip;
using Slipline.Engine.Desktop.Window;
using Slipline.Engine.Drawing;

// How fast the window draws: 20 cars on the test strip, at each quality level.
// usage: Frames [seconds per level, 4] [night] [plain]
const int Cars = 20;
var seconds = args.Length > 0 ? float.Parse(args[0], System.Globalization.CultureInfo.InvariantCulture) : 4;
var host = new GameHost();
host.Clock.TargetFrameRate = 0;
using var window = new GameWindow(host, 1280, 720);
TestStrip.Build(host, args.Contains("night") ? DaySkies.Night : DaySkies.Evening);
if (args.Contains("plain")) host.Drawing.Effects.Bloom = false;
var cars = new List<SceneObject>();
for (var i = 0; i < Cars; i++)
{
    var car = PlainCar.Build(Color.Hex(0x2050A0));
    car.Transform.Position = new Vector3(-6 + i % 4 * 4, 0, 20 + i / 4 * 12);
    cars.Add(host.Scenes.Active.Add(car));
}

// On a busy machine only the processor time can be compared: all threads together, the driver's included.
Console.WriteLine("quality   frames/s   median ms   95 % ms   processor ms   KB/frame");
foreach (var quality in Enum.GetValues<Quality>())
{
    host.Drawing.Quality = quality;
    Play(0.5f, null);
    var times = new List<double>(10000);
    var before = GC.GetAllocatedBytesForCurrentThread();
    var cpu = Process.GetCurrentProcess().TotalProcessorTime;
    Play(seconds, times);
    var busy = (Process.GetCurrentProcess().TotalProcessorTime - cpu).TotalMilliseconds / times.Count;
    var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
    times.Sort();
    Console.WriteLine($"{quality,-8} {times.Count / times.Sum() * 1000,9:F1} {times[times.Count / 2],11:F1} {times[(int)(times.Count * 0.95)],9:F1} {busy,14:F1} {allocated / 1024.0 / times.Count,10:F2}");
}

void Play(float length, List<double>? times)
{
    var all = Stopwatch.StartNew();
    while (all.Elapsed.TotalSeconds < length)
    {
        var start = Stopwatch.GetTimestamp();
        foreach (var car in cars) car.Transform.Position += new Vector3(0, 0, 0.001f);
        window.Frame();
        times?.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }
}
