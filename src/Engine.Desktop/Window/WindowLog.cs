using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Slipline.Engine.Desktop.Window;

/// <summary>Forwards the window library's log, and tells the player why the window could not be opened.</summary>
internal static unsafe class WindowLog
{
    private const int NoWindowExitCode = 1;

    public static void Listen()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Take);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Take(int level, sbyte* format, sbyte* arguments)
    {
        var message = Logging.GetLogMessage((nint)format, (nint)arguments);
        // After these errors the library goes on without a window, and crashes: the last chance to say what is wrong.
        if (message.Contains(" 65550 "))
            Leave(
                "There is no display to open a window on. Start the game from a desktop session, or set DISPLAY to a running X server.",
                message
            );
        if (message.Contains(" 65542 ") || message.Contains(" 65543 ") || message.Contains(" 65545 "))
            Leave(
                "The graphics driver offers no OpenGL 3.3. Install or update the driver of your graphics card (on Linux also Mesa: libgl1 and libgl1-mesa-dri).",
                message
            );
        if (level >= (int)TraceLogLevel.Error)
            Log.Error(message);
        else
            Log.Info(message);
    }

    private static void Leave(string problem, string detail)
    {
        FatalError.Report($"{problem} ({detail})");
        Environment.Exit(NoWindowExitCode);
    }
}
