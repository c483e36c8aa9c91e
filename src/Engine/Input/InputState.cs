using System.Text;

namespace Slipline.Engine.Input;

/// <summary>A finger on the screen, in pixels from the top left corner; new in the frame in which it came down.</summary>
public readonly record struct Touch(int Finger, Vector2 Position, bool IsNew);

/// <summary>
/// Keyboard, mouse and pad as they are in this frame. The desktop program feeds it, tests press keys by hand.
/// </summary>
public sealed class InputState
{
    private readonly HashSet<Key> _down = [];
    private readonly HashSet<Key> _pressed = [];
    private readonly HashSet<PadButton> _padDown = [];
    private readonly HashSet<PadButton> _padPressed = [];
    private readonly List<Touch> _touches = [];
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

    /// <summary>A pad that is gone holds nothing down any more.</summary>
    public bool HasPad
    {
        get;
        set
        {
            if (field && !value)
                ReleasePad();
            field = value;
        }
    }

    /// <summary>The window has the keys.</summary>
    public bool HasFocus
    {
        get;
        set
        {
            if (field != value)
                IsPlayerAway = !value;
            field = value;
        }
    }

    /// <summary>He has gone to another window. One that never had the keys has not lost him.</summary>
    public bool IsPlayerAway { get; private set; }

    /// <summary>The fingers on the screen. The first of them moves the pointer too.</summary>
    public IReadOnlyList<Touch> Touches => _touches;

    /// <summary>The player touched the screen last, and not a key or the pad.</summary>
    public bool IsByTouch { get; private set; }

    /// <summary>The player pressed a button of the pad last, and not a key.</summary>
    public bool IsByPad { get; private set; }

    /// <summary>What was typed in this frame, for text fields.</summary>
    public string Typed => _typed.Length == 0 ? "" : _typed.ToString();

    public bool IsDown(Key key) => _down.Contains(key);

    public bool WasPressed(Key key) => _pressed.Contains(key);

    public bool IsDown(PadButton button) => _padDown.Contains(button);

    public bool WasPressed(PadButton button) => _padPressed.Contains(button);

    /// <summary>Hides a press from everything that would look for it later in this frame.</summary>
    internal void Consume(Key key) => _pressed.Remove(key);

    /// <inheritdoc cref="Consume(Key)"/>
    internal void Consume(PadButton button) => _padPressed.Remove(button);

    /// <summary>Sticks give -1 to 1 (right and up positive), triggers 0 to 1.</summary>
    public float Axis(PadAxis axis) => _axes[(int)axis];

    public void Set(Key key, bool down)
    {
        if (down && _down.Add(key))
        {
            _pressed.Add(key);
            IsByTouch = IsByPad = false;
        }
        else if (!down)
            _down.Remove(key);
    }

    public void Set(PadButton button, bool down)
    {
        if (down && _padDown.Add(button))
        {
            _padPressed.Add(button);
            (IsByTouch, IsByPad) = (false, true);
        }
        else if (!down)
            _padDown.Remove(button);
    }

    public void Set(PadAxis axis, float value) => _axes[(int)axis] = value;

    public void ReleasePad()
    {
        _padDown.Clear();
        Array.Clear(_axes);
    }

    /// <summary>Pixels from the top left corner.</summary>
    public void Touch(int finger, Vector2 position)
    {
        IsByTouch = true;
        var known = IndexOf(finger);
        if (known < 0)
            _touches.Add(new Touch(finger, position, IsNew: true));
        else
            _touches[known] = _touches[known] with { Position = position };
    }

    public void LiftTouch(int finger)
    {
        if (IndexOf(finger) is >= 0 and var known)
            _touches.RemoveAt(known);
    }

    public void SetPointer(bool down)
    {
        if (down && !PointerDown)
            PointerPressed = true;
        if (!down && PointerDown)
            PointerReleased = true;
        PointerDown = down;
    }

    public void Turn(Vector2 wheel) => Wheel += wheel;

    public void Type(char character) => _typed.Append(character);

    /// <summary>Forgets what happened only in the frame that has just ended.</summary>
    internal void EndFrame()
    {
        _pressed.Clear();
        _padPressed.Clear();
        PointerPressed = PointerReleased = false;
        Wheel = default;
        _typed.Clear();
        for (var i = 0; i < _touches.Count; i++)
            _touches[i] = _touches[i] with { IsNew = false };
    }

    private int IndexOf(int finger)
    {
        for (var i = 0; i < _touches.Count; i++)
            if (_touches[i].Finger == finger)
                return i;
        return -1;
    }
}
