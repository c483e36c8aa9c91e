using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Slipline.Engine.Desktop.Window;

/// <summary>
/// Asks the window manager to show the game in full screen, so that it covers the desktop's panels. The window library could ask too, but
/// would also change the display's refresh rate.
/// </summary>
internal static unsafe partial class X11FullScreen
{
    private const int ClientMessage = 33;
    private const nint ToWindowManager = 1 << 19 | 1 << 20;

    public static void Set(bool isOn)
    {
        var display = XOpenDisplay(0);
        if (display == 0)
            return;
        var root = XDefaultRootWindow(display);
        var request = new StateRequest
        {
            Type = ClientMessage,
            Window = FindWindow(display, root),
            Kind = XInternAtom(display, "_NET_WM_STATE", 0),
            Format = 32,
            IsAdded = isOn ? 1 : 0,
            State = XInternAtom(display, "_NET_WM_STATE_FULLSCREEN", 0),
        };
        XSendEvent(display, root, 0, ToWindowManager, &request);
        XCloseDisplay(display);
    }

    /// <summary>The window library does not tell its window's id.</summary>
    private static nuint FindWindow(nint display, nuint root)
    {
        // To ask a window that has just been closed is an error, which would end the game.
        var handler = XSetErrorHandler((nint)(delegate* unmanaged[Cdecl]<nint, nint, int>)&IgnoreError);
        var window = Array.Find(Read(display, root, "_NET_CLIENT_LIST"), IsOwn);
        XSetErrorHandler(handler);
        return window;

        bool IsOwn(nuint window) => Read(display, window, "_NET_WM_PID") is [var process] && process == (nuint)Environment.ProcessId;
    }

    private static nuint[] Read(nint display, nuint window, string property)
    {
        const int maxLength = 1024;
        var name = XInternAtom(display, property, 0);
        XGetWindowProperty(display, window, name, 0, maxLength, 0, 0, out _, out _, out var count, out _, out var values);
        var read = new Span<nuint>(values, (int)count).ToArray();
        XFree(values);
        return read;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int IgnoreError(nint display, nint error) => 0;

    [StructLayout(LayoutKind.Sequential)]
    private struct StateRequest
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public nuint Window;
        public nuint Kind;
        public int Format;
        public nint IsAdded;
        public nuint State;
        private fixed long _rest[3];
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(nint handler);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint XInternAtom(nint display, string name, int mustExist);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetWindowProperty(
        nint display,
        nuint window,
        nuint name,
        nint start,
        nint maxLength,
        int deletes,
        nuint wantedType,
        out nuint type,
        out int format,
        out nuint count,
        out nuint left,
        out nuint* values
    );

    [LibraryImport("libX11.so.6")]
    private static partial int XFree(void* data);

    [LibraryImport("libX11.so.6")]
    private static partial int XSendEvent(nint display, nuint window, int propagates, nint mask, StateRequest* request);
}
