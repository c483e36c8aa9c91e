using System.Runtime.InteropServices;
using Raylib_cs;
using Slipline.Engine.Input;

namespace Slipline.Engine.Desktop.Window;

/// <summary>Notices every click by the system's count of them.</summary>
internal sealed partial class MacInput : INativeInput
{
    private const int AllOfSession = 0;
    private const int MainButtonDown = 1;

    private uint _clicks = CountEvents(AllOfSession, MainButtonDown);
    private uint _activity;

    public bool Read(InputState input, bool focused)
    {
        var clicks = CountEvents(AllOfSession, MainButtonDown);
        var isClicked = clicks != _clicks;
        _clicks = clicks;
        // The count includes clicks on other windows.
        return isClicked && Raylib.IsCursorOnScreen();
    }

    public void ReportActivity()
    {
        const uint utf8 = 0x08000100;
        const int local = 0;
        var reason = MakeString(0, "The pad is in use.", utf8);
        DeclareActivity(reason, local, ref _activity);
        Release(reason);
    }

    [LibraryImport(
        "/System/Library/Frameworks/ApplicationServices.framework/ApplicationServices",
        EntryPoint = "CGEventSourceCounterForEventType"
    )]
    private static partial uint CountEvents(int source, int kind);

    [LibraryImport("/System/Library/Frameworks/IOKit.framework/IOKit", EntryPoint = "IOPMAssertionDeclareUserActivity")]
    private static partial int DeclareActivity(nint reason, int type, ref uint activity);

    [LibraryImport(
        "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation",
        EntryPoint = "CFStringCreateWithCString",
        StringMarshalling = StringMarshalling.Utf8
    )]
    private static partial nint MakeString(nint allocator, string text, uint encoding);

    [LibraryImport("/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation", EntryPoint = "CFRelease")]
    private static partial void Release(nint value);
}
