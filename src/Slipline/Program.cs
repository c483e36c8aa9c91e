using Slipline.Content.TestStrip;
using Slipline.Engine;
using Slipline.Engine.Desktop.Window;

var host = new GameHost();
using var window = new GameWindow(host, 1280, 720);
TestStrip.Build(host);
window.Run();
