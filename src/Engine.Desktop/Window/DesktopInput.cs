using Raylib_cs;
using Slipline.Engine.Input;

namespace Slipline.Engine.Desktop.Window;

/// <summary>Copies keyboard, mouse, fingers and pad into the game's input.</summary>
internal static class DesktopInput
{
    /// <summary>
    /// The window library's limit. All pads count as one, because some systems list a controller's touchpad as a pad before its sticks.
    /// </summary>
    private const int MaxPads = 4;

    // The game's key codes are the same as the window library's.
    private static readonly Key[] Keys = [.. Enum.GetValues<Key>().Where(static key => key != Key.None)];

    private static readonly (PadButton Ours, GamepadButton Theirs)[] Buttons =
    [
        (PadButton.South, GamepadButton.RightFaceDown),
        (PadButton.East, GamepadButton.RightFaceRight),
        (PadButton.West, GamepadButton.RightFaceLeft),
        (PadButton.North, GamepadButton.RightFaceUp),
        (PadButton.LeftBumper, GamepadButton.LeftTrigger1),
        (PadButton.RightBumper, GamepadButton.RightTrigger1),
        (PadButton.Back, GamepadButton.MiddleLeft),
        (PadButton.Start, GamepadButton.MiddleRight),
        (PadButton.LeftStick, GamepadButton.LeftThumb),
        (PadButton.RightStick, GamepadButton.RightThumb),
        (PadButton.Up, GamepadButton.LeftFaceUp),
        (PadButton.Right, GamepadButton.LeftFaceRight),
        (PadButton.Down, GamepadButton.LeftFaceDown),
        (PadButton.Left, GamepadButton.LeftFaceLeft),
    ];

    public static void Read(InputState input, INativeInput? native)
    {
        var pixels = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        input.ScreenSize = pixels;
        // On X11, a window that is minimised under the pointer seems to keep the focus.
        var focused = input.HasFocus = Raylib.IsWindowFocused() && !Raylib.IsWindowMinimized();
        foreach (var key in Keys)
            input.Set(key, focused && Raylib.IsKeyDown((KeyboardKey)(int)key));
        // A key may be pressed and released within one frame.
        for (var tapped = Raylib.GetKeyPressed(); tapped != 0; tapped = Raylib.GetKeyPressed())
            if (focused && Array.IndexOf(Keys, (Key)(int)tapped) >= 0)
                input.Set((Key)(int)tapped, true);
        for (var typed = Raylib.GetCharPressed(); typed > 0; typed = Raylib.GetCharPressed())
            if (typed < char.MaxValue)
                input.Type((char)typed);

        // On a Mac, the pointer's unit may be two pixels. A minimised window may have no size.
        var units = Vector2.Max(Vector2.One, new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()));
        input.Pointer = Raylib.GetMousePosition() * pixels / units;
        var isClicked = native?.Read(input, focused) == true;
        input.SetPointer(focused && (isClicked || Raylib.IsMouseButtonDown(MouseButton.Left)));
        input.Turn(Raylib.GetMouseWheelMoveV());
        ReadPads(input, focused);
    }

    private static void ReadPads(InputState input, bool focused)
    {
        input.HasPad = IsAnyPadConnected();
        if (!input.HasPad)
            return;
        // Gamepad input reaches every program, so it is ignored while the window has no focus.
        if (!focused)
        {
            input.ReleasePad();
            return;
        }
        foreach (var (ours, theirs) in Buttons)
            input.Set(ours, IsDownOnAnyPad(theirs));
        input.Set(PadAxis.LeftX, Stick(GamepadAxis.LeftX));
        input.Set(PadAxis.LeftY, -Stick(GamepadAxis.LeftY));
        input.Set(PadAxis.RightX, Stick(GamepadAxis.RightX));
        input.Set(PadAxis.RightY, -Stick(GamepadAxis.RightY));
        input.Set(PadAxis.LeftTrigger, Trigger(GamepadAxis.LeftTrigger));
        input.Set(PadAxis.RightTrigger, Trigger(GamepadAxis.RightTrigger));
    }

    private static bool IsAnyPadConnected()
    {
        for (var pad = 0; pad < MaxPads; pad++)
            if (Raylib.IsGamepadAvailable(pad))
                return true;
        return false;
    }

    private static bool IsDownOnAnyPad(GamepadButton button)
    {
        for (var pad = 0; pad < MaxPads; pad++)
            if (Raylib.IsGamepadButtonDown(pad, button))
                return true;
        return false;
    }

    private static float Stick(GamepadAxis axis)
    {
        var farthest = 0f;
        for (var pad = 0; pad < MaxPads; pad++)
            farthest = MathF.MaxMagnitude(farthest, Raylib.GetGamepadAxisMovement(pad, axis));
        return farthest;
    }

    /// <summary>Triggers rest at -1. Pads with an unknown layout report exactly 0, which must count as released.</summary>
    private static float Trigger(GamepadAxis axis)
    {
        var farthest = -1f;
        for (var pad = 0; pad < MaxPads; pad++)
            if (Raylib.GetGamepadAxisMovement(pad, axis) is var value && value != 0)
                farthest = MathF.Max(farthest, value);
        return (farthest + 1) / 2;
    }
}
