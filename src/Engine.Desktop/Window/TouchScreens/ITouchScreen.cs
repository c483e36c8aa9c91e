using Slipline.Engine.Input;

namespace Slipline.Engine.Desktop.Window;

/// <summary>Fingers on the screen. The window's own library knows only the mouse, which follows the first of them.</summary>
internal interface ITouchScreen
{
    void Read(InputState input, bool focused);

    static ITouchScreen? Open()
    {
        try
        {
            if (OperatingSystem.IsLinux()) return X11TouchScreen.TryOpen();
            if (OperatingSystem.IsWindows()) return new WindowsTouchScreen();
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
        while (input.Touches.Count > 0) input.LiftTouch(input.Touches[0].Finger);
    }
}
