using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using Slipline.Engine.Input;

namespace Slipline.Engine.Desktop.Window;

/// <summary>Hooks the window's messages and passes them all on, so that the mouse still follows the first finger.</summary>
internal sealed unsafe partial class WindowsInput : INativeInput
{
    private const int WindowProcedure = -4;
    private const int TouchPointer = 2;
    private const uint MainButtonDown = 0x0201;
    private const uint PointerUpdate = 0x0245;
    private const uint PointerDown = 0x0246;
    private const uint PointerUp = 0x0247;
    private const uint PointerCaptureChanged = 0x024C;

    // Static, because the window procedure gets no user data. There is only one window.
    private static readonly Queue<(int Finger, Vector2 Position, bool IsDown)> Happened = new(16);
    private static nint _next;
    private static bool _isClicked;

    private nint _layout;

    public WindowsInput() =>
        _next = SetWindowLongPtr(
            (nint)Raylib.GetWindowHandle(),
            WindowProcedure,
            (nint)(delegate* unmanaged[Stdcall]<nint, uint, nint, nint, nint>)&Listen
        );

    public bool Read(InputState input, bool focused)
    {
        if (!focused)
            INativeInput.LiftAll(input);
        while (Happened.TryDequeue(out var touch))
        {
            if (!touch.IsDown)
                input.LiftTouch(touch.Finger);
            else if (focused)
                input.Touch(touch.Finger, touch.Position);
        }
        ReadLetters(input);
        return Interlocked.Exchange(ref _isClicked, false);
    }

    public void ReportActivity()
    {
        const uint systemRequired = 1;
        const uint displayRequired = 2;
        SetThreadExecutionState(systemRequired | displayRequired);
    }

    private void ReadLetters(InputState input)
    {
        const uint toKey = 1;
        const uint toCharacter = 2;
        const uint accent = 0x80000000;
        var layout = GetKeyboardLayout(0);
        if (layout == _layout)
            return;
        _layout = layout;
        LetterKeys.Read(input, code => (int)(MapVirtualKey(MapVirtualKey((uint)code, toKey, layout), toCharacter, layout) & ~accent));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    private static nint Listen(nint window, uint message, nint w, nint l)
    {
        if (message == MainButtonDown)
            _isClicked = true;
        else if (message is PointerUpdate or PointerDown or PointerUp or PointerCaptureChanged)
        {
            var finger = (int)(w & 0xFFFF);
            if (message is PointerUp or PointerCaptureChanged)
                Happened.Enqueue((finger, default, false));
            else if (GetPointerType((uint)finger, out var type) != 0 && type == TouchPointer && (w >> 16 & InContact) != 0)
            {
                var place = new Place { X = (short)(l & 0xFFFF), Y = (short)(l >> 16 & 0xFFFF) };
                ScreenToClient(window, ref place);
                Happened.Enqueue((finger, new Vector2(place.X, place.Y), true));
            }
        }
        return CallWindowProc(_next, window, message, w, l);
    }

    private const nint InContact = 4;

    [StructLayout(LayoutKind.Sequential)]
    private struct Place
    {
        public int X;
        public int Y;
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowLongPtr(nint window, int index, nint value);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint CallWindowProc(nint procedure, nint window, uint message, nint w, nint l);

    [LibraryImport("kernel32")]
    private static partial uint SetThreadExecutionState(uint state);

    [LibraryImport("user32")]
    private static partial nint GetKeyboardLayout(uint thread);

    [LibraryImport("user32", EntryPoint = "MapVirtualKeyExW")]
    private static partial uint MapVirtualKey(uint code, uint kind, nint layout);

    [LibraryImport("user32")]
    private static partial int GetPointerType(uint pointer, out int type);

    [LibraryImport("user32")]
    private static partial int ScreenToClient(nint window, ref Place place);
}
