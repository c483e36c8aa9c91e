using Slipline.Engine.Input;

namespace Slipline.Engine.Desktop.Window;

/// <summary>
/// What the window's own library misses: it knows only the mouse, which follows the first of the fingers on the screen, and
/// it loses a click that is over before the frame is, as a tap on a touchpad may be.
/// </summary>
internal interface INativeInput
{
    /// <summary>Brings the fingers up to date. True: the main mouse button has gone down since the last time.</summary>
    bool Read(InputState input, bool focused);

    static INativeInput? Open()
    {
        try
        {
            if (OperatingSystem.IsLinux())
                return X11Input.TryOpen();
            if (OperatingSystem.IsWindows())
                return new WindowsInput();
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            Log.Warning($"[Window] The screen cannot be used by touch: {e.Message}");
        }
        return null;
    }

    /// <summary>Whatever the fingers do now is meant for another window.</summary>
    static void LiftAll(InputState input)
    {
        while (input.Touches.Count > 0)
            input.LiftTouch(input.Touches[0].Finger);
    }
}
