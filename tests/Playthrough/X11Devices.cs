using System.Runtime.InteropServices;

namespace Slipline.Playthrough;

/// <summary>Simulates keyboard and mouse on the X screen. The window cannot distinguish them from real devices.</summary>
internal sealed partial class X11Devices
{
    private readonly nint _display = XOpenDisplay(0);
    private readonly HashSet<string> _held = [];

    /// <param name="key">X's name of the key, such as "Return", "Escape", "Up" or "c".</param>
    public void Set(string key, bool down)
    {
        if (down ? !_held.Add(key) : !_held.Remove(key))
            return;
        XTestFakeKeyEvent(_display, XKeysymToKeycode(_display, XStringToKeysym(key)), down ? 1 : 0, 0);
        XSync(_display, 0);
    }

    public void SetButton(bool down)
    {
        XTestFakeButtonEvent(_display, 1, down ? 1 : 0, 0);
        XSync(_display, 0);
    }

    public void Point(Vector2 inWindow)
    {
        var place = inWindow + Raylib_cs.Raylib.GetWindowPosition();
        XTestFakeMotionEvent(_display, -1, (int)place.X, (int)place.Y, 0);
        XSync(_display, 0);
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, int discard);

    [LibraryImport("libX11.so.6")]
    private static partial byte XKeysymToKeycode(nint display, nuint symbol);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint XStringToKeysym(string name);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeKeyEvent(nint display, uint code, int down, nuint delay);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeButtonEvent(nint display, uint button, int down, nuint delay);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);
}
