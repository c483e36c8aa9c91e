using System.Text;

namespace Slipline.Engine.Input;

/// <summary>
/// Keyboard, mouse and pad as they are in this frame. The desktop program feeds it, tests press keys by hand.
/// </summary>
public sealed class InputState
{
    private readonly HashSet<Key> _down = [];
    private readonly HashSet<Key> _pressed = [];
    private readonly HashSet<Key> _released = [];
    private readonly HashSet<PadButton> _padDown = [];
    private readonly HashSet<PadButton> _padPressed = [];
    private readonly float[] _axes = new float[Enum.GetValues<PadAxis>().Length];
    private readonly StringBuilder _typed = new();

    /// <summary>The size of the picture in pixels.</summary>
    public Vector2 ScreenSize { get; set; } = new(1280, 720);

    /// <summary>In pixels, from the top left corner.</summary>
    public Vector2 Pointer { get; set; }

    public bool PointerDown { get; private set; }
    public bool PointerPressed { get; private set; }
    public bool PointerReleased { get; private set; }

    /// <summary>Notches that the wheel turned in this frame; up is positive.</summary>
    public Vector2 Wheel { get; private set; }

    public bool HasPad { get; set; }

    /// <summary>What was typed in this frame, for text fields.</summary>
    public string Typed => _typed.Length == 0 ? "" : _typed.ToString();

    public bool IsDown(Key key) => _down.Contains(key);
    public bool WasPressed(Key key) => _pressed.Contains(key);
    public bool WasReleased(Key key) => _released.Contains(key);
    public bool IsDown(PadButton button) => _padDown.Contains(button);
    public bool WasPressed(PadButton button) => _padPressed.Contains(button);

    /// <summary>Sticks give -1 to 1 (right and up positive), triggers 0 to 1.</summary>
    public float Axis(PadAxis axis) => _axes[(int)axis];

    public void Set(Key key, bool down)
    {
        if (down && _down.Add(key)) _pressed.Add(key);
        else if (!down && _down.Remove(key)) _released.Add(key);
    }

    public void Set(PadButton button, bool down)
    {
        if (down && _padDown.Add(button)) _padPressed.Add(button);
        else if (!down) _padDown.Remove(button);
    }

    public void Set(PadAxis axis, float value) => _axes[(int)axis] = value;

    public void SetPointer(bool down)
    {
        if (down && !PointerDown) PointerPressed = true;
        if (!down && PointerDown) PointerReleased = true;
        PointerDown = down;
    }

    public void Turn(Vector2 wheel) => Wheel += wheel;
    public void Type(char character) => _typed.Append(character);

    /// <summary>Forgets what happened only in the frame that has just ended.</summary>
    internal void EndFrame()
    {
        _pressed.Clear();
        _released.Clear();
        _padPressed.Clear();
        PointerPressed = PointerReleased = false;
        Wheel = default;
        _typed.Clear();
    }
}
