using System.Runtime.InteropServices;
using Raylib_cs;
using Slipline.Engine.Input;

namespace Slipline.Engine.Desktop.Window;

/// <summary>
/// Reads input on a separate X connection. It selects raw touches, which any client may read: selecting the window's touches
/// would take the mouse away from the first finger.
/// </summary>
internal sealed unsafe partial class X11Input : INativeInput
{
    private const int GenericEvent = 35;
    private const int AllMasterDevices = 1;
    private const int ValuatorClass = 2;
    private const int RawButtonPress = 15;
    private const int RawTouchBegin = 22;
    private const int RawTouchUpdate = 23;
    private const int RawTouchEnd = 24;

    private readonly nint _display;
    private readonly int _extension;
    private readonly X11Keyboard _keyboard;
    private readonly Dictionary<int, Axes> _devices = [];

    private X11Input(nint display, int extension)
    {
        _display = display;
        _extension = extension;
        _keyboard = new X11Keyboard(display);
    }

    private readonly record struct Axes(double MinX, double MaxX, double MinY, double MaxY);

    public static X11Input? TryOpen()
    {
        var display = XOpenDisplay(0);
        if (display == 0)
            return null;
        var (major, minor) = (2, 2);
        if (
            XQueryExtension(display, "XInputExtension", out var extension, out _, out _) == 0
            || XIQueryVersion(display, ref major, ref minor) != 0
        )
        {
            XCloseDisplay(display);
            return null;
        }
        var bits = 1 << RawButtonPress | 1 << RawTouchBegin | 1 << RawTouchUpdate | 1 << RawTouchEnd;
        var mask = new EventMask
        {
            Device = AllMasterDevices,
            Length = sizeof(int),
            Bits = &bits,
        };
        XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        return new X11Input(display, extension);
    }

    public bool Read(InputState input, bool focused)
    {
        if (!focused)
            INativeInput.LiftAll(input);
        var isClicked = false;
        XEvent next;
        while (XPending(_display) > 0)
        {
            XNextEvent(_display, &next);
            _keyboard.Take(next.Type, &next);
            if (next.Type != GenericEvent || next.Extension != _extension || XGetEventData(_display, &next) == 0)
                continue;
            var raw = (RawEvent*)next.Data;
            if (next.Kind == RawButtonPress)
                isClicked |= IsMainButton(raw->Detail);
            else if (focused)
                Take(input, next.Kind, *raw);
            XFreeEventData(_display, &next);
        }
        _keyboard.Read(input);
        // Raw clicks come from all over the screen.
        return isClicked && Raylib.IsCursorOnScreen();
    }

    public void ReportActivity() => XResetScreenSaver(_display);

    /// <summary>The buttons may be swapped for a left-handed player.</summary>
    private bool IsMainButton(int button)
    {
        const int buttons = 3;
        var meanings = stackalloc byte[buttons];
        return button is >= 1 and <= buttons && XGetPointerMapping(_display, meanings, buttons) >= button && meanings[button - 1] == 1;
    }

    private void Take(InputState input, int kind, in RawEvent touch)
    {
        if (kind == RawTouchEnd)
            input.LiftTouch(touch.Detail);
        else if (touch.MaskLength > 0 && (*touch.Mask & 3) == 3) // Both x and y.
        {
            if (!_devices.TryGetValue(touch.Source, out var axes))
                _devices[touch.Source] = axes = AxesOf(touch.Source);
            var screen = new Vector2(
                (float)((touch.Values[0] - axes.MinX) / (axes.MaxX - axes.MinX)) * XDisplayWidth(_display, 0),
                (float)((touch.Values[1] - axes.MinY) / (axes.MaxY - axes.MinY)) * XDisplayHeight(_display, 0)
            );
            input.Touch(touch.Detail, screen - Raylib.GetWindowPosition());
        }
    }

    private Axes AxesOf(int device)
    {
        var axes = new Axes(0, 1, 0, 1);
        var info = XIQueryDevice(_display, device, out var count);
        if (info == null)
            return axes;
        for (var i = 0; count > 0 && i < info->ClassCount; i++)
        {
            var axis = info->Classes[i];
            if (axis->Type != ValuatorClass || axis->Max <= axis->Min)
                continue;
            if (axis->Number == 0)
                axes = axes with { MinX = axis->Min, MaxX = axis->Max };
            if (axis->Number == 1)
                axes = axes with { MinY = axis->Min, MaxY = axis->Max };
        }
        XIFreeDeviceInfo(info);
        return axes;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct EventMask
    {
        public int Device;
        public int Length;
        public int* Bits;
    }

    /// <summary>As large as the largest X event; only the fields of a generic event are named.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct XEvent
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public uint Cookie;
        public void* Data;
        private fixed long _rest[18];
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct RawEvent
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public nuint Time;
        public int Device;
        public int Source;
        public int Detail; // Which finger, or which button.
        public int Flags;
        public int MaskLength;
        public byte* Mask;
        public double* Values;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct DeviceInfo
    {
        public int Device;
        public nint Name;
        public int Use;
        public int Attachment;
        public int IsEnabled;
        public int ClassCount;
        public AxisInfo** Classes;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct AxisInfo
    {
        public int Type;
        public int Source;
        public int Number;
        public nuint Label;
        public double Min;
        public double Max;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XDisplayWidth(nint display, int screen);

    [LibraryImport("libX11.so.6")]
    private static partial int XDisplayHeight(nint display, int screen);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetPointerMapping(nint display, byte* meanings, int count);

    [LibraryImport("libX11.so.6")]
    private static partial int XResetScreenSaver(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, XEvent* next);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, XEvent* cookie);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, XEvent* cookie);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int opcode, out int firstEvent, out int firstError);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nuint window, EventMask* masks, int count);

    [LibraryImport("libXi.so.6")]
    private static partial DeviceInfo* XIQueryDevice(nint display, int device, out int count);

    [LibraryImport("libXi.so.6")]
    private static partial void XIFreeDeviceInfo(DeviceInfo* info);
}
