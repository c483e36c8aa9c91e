using System.Runtime.InteropServices;

namespace Slipline.Engine.Desktop.Window;

/// <summary>Hides the menu bar and the Dock, which would lie above a full screen and push it down.</summary>
internal static partial class MacFullScreen
{
    private const nint HideDock = 1 << 1;
    private const nint HideMenuBar = 1 << 3;

    public static void Set(bool isOn)
    {
        var application = Send(GetClass("NSApplication"), GetSelector("sharedApplication"));
        Send(application, GetSelector("setPresentationOptions:"), isOn ? HideDock | HideMenuBar : 0);
    }

    [LibraryImport("/usr/lib/libobjc.A.dylib", EntryPoint = "objc_getClass", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint GetClass(string name);

    [LibraryImport("/usr/lib/libobjc.A.dylib", EntryPoint = "sel_registerName", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint GetSelector(string name);

    [LibraryImport("/usr/lib/libobjc.A.dylib", EntryPoint = "objc_msgSend")]
    private static partial nint Send(nint target, nint selector);

    [LibraryImport("/usr/lib/libobjc.A.dylib", EntryPoint = "objc_msgSend")]
    private static partial void Send(nint target, nint selector, nint value);
}
