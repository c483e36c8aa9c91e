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

    public bool Read(InputState input, bool focused)
    {
        var clicks = CountEvents(AllOfSession, MainButtonDown);
        var isClicked = clicks != _clicks;
        _clicks = clicks;
        // The count includes clicks on other windows.
        return isClicked && Raylib.IsCursorOnScreen();
    }

    [LibraryImport(
        "/System/Library/Frameworks/ApplicationServices.framework/ApplicationServices",
        EntryPoint = "CGEventSourceCounterForEventType"
    )]
    private static partial uint CountEvents(int source, int kind);
}
