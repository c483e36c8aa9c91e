using Slipline.Engine.Input;

namespace Slipline.Engine.Ui;

/// <summary>Keys and pad buttons for menus. A held direction repeats.</summary>
internal sealed class MenuKeys(InputState input)
{
    private const float FirstRepeat = 0.4f;
    private const float NextRepeats = 0.11f;
    private const float StickThreshold = 0.6f;

    private Vector2 _held;
    private float _untilRepeat;

    // Alt+Enter belongs to the window.
    public bool Confirms =>
        (input.WasPressed(Key.Enter) && !input.IsDown(Key.LeftAlt) && !input.IsDown(Key.RightAlt)) || input.WasPressed(PadButton.South);
    public bool GoesBack => input.WasPressed(Key.Escape) || input.WasPressed(PadButton.East);

    /// <summary>The press that closed a screen must not also trigger a shortcut of the screen below, such as the race's pause.</summary>
    public void ConsumeBack()
    {
        input.Consume(Key.Escape);
        input.Consume(PadButton.East);
    }

    /// <summary>Ignores held directions until all are released: keys held for driving must not move the focus of a new screen.</summary>
    public bool IgnoresHeld { private get; set; }

    /// <summary>The direction pressed in this frame, right and up positive, or zero.</summary>
    public Vector2 Step(float seconds)
    {
        var held = new Vector2(
            Held(Key.Right, Key.D, PadButton.Right) - Held(Key.Left, Key.A, PadButton.Left) + Stick(PadAxis.LeftX),
            Held(Key.Up, Key.W, PadButton.Up) - Held(Key.Down, Key.S, PadButton.Down) + Stick(PadAxis.LeftY)
        );
        held = held.X != 0 ? new Vector2(MathF.Sign(held.X), 0) : new Vector2(0, MathF.Sign(held.Y));
        if (held == Vector2.Zero)
            IgnoresHeld = false;
        if (held != _held)
        {
            (_held, _untilRepeat) = (held, FirstRepeat);
            return IgnoresHeld ? Vector2.Zero : held;
        }
        if (held == Vector2.Zero || IgnoresHeld || (_untilRepeat -= seconds) > 0)
            return Vector2.Zero;
        _untilRepeat = NextRepeats;
        return held;
    }

    private int Held(Key arrow, Key letter, PadButton button) => Held(arrow) || Held(letter) || input.IsDown(button) ? 1 : 0;

    private bool Held(Key key) => input.IsDown(key) || input.WasPressed(key);

    private float Stick(PadAxis axis) => MathF.Abs(input.Axis(axis)) > StickThreshold ? MathF.Sign(input.Axis(axis)) : 0;
}
