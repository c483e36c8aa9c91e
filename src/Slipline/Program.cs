using Slipline.Content.Maps;
using Slipline.Content.TestStrip;
using Slipline.Engine;
using Slipline.Engine.Desktop.Sound;
using Slipline.Engine.Desktop.Window;

var host = new GameHost();
using var window = new GameWindow(host, 1280, 720);
using var sound = SoundCard.Connect(host.Sound);
if (Array.IndexOf(args, "--drive") is >= 0 and var drive)
{
    var map = OpenMap.Load(host, args.ElementAtOrDefault(drive + 1) ?? "");
    var start = map.PlaceAt(50, 2.15f);
    TestCar.Put(map.Scene, start.Position, start.Rotation);
}
else TestStrip.Drive(host);
window.Run();
