using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Slipline.Engine.Desktop.Window;

/// <summary>Forwards the window library's log, and tells the player why the window could not be opened.</summary>
internal static unsafe class WindowLog
{
    private const int NoWindowExitCode = 1;

    /// <summary>While a display is being changed, the library repeats itself every second.</summary>
    private static readonly HashSet<string> Logged = [];

    public static void Listen()
    {
        try
        {
            Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        }
        catch (DllNotFoundException e)
        {
            Log.Detail(e.Message);
            throw new UserFacingException(
                e.Message.Contains("GLIBC_")
                    ? "This system is too old for the game, which needs the C library glibc 2.35, as in Debian 12 or Ubuntu 22.04."
                    : "The library that opens the game's window is missing or damaged. Unpack the game again.",
                e
            );
        }
        Raylib.SetTraceLogCallback(&Take);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Take(int level, sbyte* format, sbyte* arguments)
    {
        var message = Logging.GetLogMessage((nint)format, (nint)arguments);
        // After these errors the library goes on without a window, and crashes: the last chance to say what is wrong.
        if (
            message.Contains(" 65550 ")
            || message.Contains("Failed to load Xlib")
            || message.Contains("Failed to determine Monitor to center Window")
        )
            Leave(
                "There is no display to open a window on. Start the game from a desktop session, or set DISPLAY to a running X server.",
                message
            );
        if (message.Contains(" 65542 ") || message.Contains(" 65543 ") || message.Contains(" 65545 "))
            Leave(
                "The graphics driver offers no OpenGL 3.3. Install or update the driver of your graphics card (on Linux also Mesa: libgl1 and libgl1-mesa-dri).",
                message
            );
        if (!Logged.Add(message))
            return;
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
