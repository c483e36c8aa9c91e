using Slipline.Engine.Input;

namespace Slipline.Engine.Desktop.Window;

/// <summary>
/// Input that the window library misses. It reports only the mouse, which follows the first finger on the screen, it loses a click
/// that is over before the frame is, as a tap on a touchpad may be, and it cannot tell which letters the keyboard has.
/// </summary>
internal interface INativeInput
{
    /// <summary>Updates touches and letters. Returns true if the main mouse button was pressed since the last call.</summary>
    bool Read(InputState input, bool focused);

    /// <summary>Tells the system that the player is active. It counts keys and the mouse by itself, but no pad.</summary>
    void ReportActivity() { }

    static INativeInput? Open()
    {
        try
        {
            if (OperatingSystem.IsLinux())
                return X11Input.TryOpen();
            if (OperatingSystem.IsWindows())
                return new WindowsInput();
            if (OperatingSystem.IsMacOS())
                return new MacInput();
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            Log.Warning($"[Window] Touches and quick taps may get lost: {e.Message}");
        }
        return null;
    }

    /// <summary>Touches now belong to another window.</summary>
    static void LiftAll(InputState input)
    {
        while (input.Touches.Count > 0)
            input.LiftTouch(input.Touches[0].Finger);
    }
}
