using System.Text;

namespace Slipline.Engine.Input;

/// <summary>A finger on the screen, in pixels from the top left corner. It is new in the frame in which it touched down.</summary>
public readonly record struct Touch(int Finger, Vector2 Position, bool IsNew);

/// <summary>
/// The state of keyboard, mouse, touch screen and pad in this frame. The desktop program feeds it, and tests set keys
/// directly.
/// </summary>
public sealed class InputState
{
    /// <summary>How far from 0 a worn stick or trigger may rest. More is the player's doing.</summary>
    private const float MaxPadRest = 0.5f;

    private readonly HashSet<Key> _down = [];
    private readonly HashSet<Key> _pressed = [];
    private readonly HashSet<PadButton> _padDown = [];
    private readonly HashSet<PadButton> _padPressed = [];
    private readonly List<Touch> _touches = [];
    private readonly Dictionary<Key, char> _letters = [];
    private readonly float[] _axes = new float[Enum.GetValues<PadAxis>().Length];
    private readonly StringBuilder _typed = new();

    /// <summary>
    /// Size of the window's content in pixels. Layouts and cameras divide by it, so a minimised window, which may have no size, keeps its
    /// last one.
    /// </summary>
    public Vector2 ScreenSize
    {
        get;
        set
        {
            if (value.X > 0 && value.Y > 0)
                field = value;
        }
    } = new(1280, 720);

    /// <summary>Pointer position in pixels from the top left corner.</summary>
    public Vector2 Pointer
    {
        get;
        set
        {
            IsPointerIdle &= field == value;
            field = value;
        }
    }

    /// <summary>The pad was used after the mouse, whose pointer would only lie in the way.</summary>
    public bool IsPointerIdle { get; private set; }

    public bool PointerDown { get; private set; }
    public bool PointerPressed { get; private set; }
    public bool PointerReleased { get; private set; }

    /// <summary>Notches that the mouse wheel turned in this frame; up is positive.</summary>
    public Vector2 Wheel { get; private set; }

    /// <summary>When the pad is disconnected, all its buttons count as released.</summary>
    public bool HasPad
    {
        get;
        set
        {
            if (field && !value)
            {
                ReleasePad();
                (HasLostPad, IsByPad) = (IsByPad, false);
            }
            HasLostPad &= !value;
            field = value;
        }
    }

    /// <summary>The pad that the player was using is disconnected, and no key or mouse button was pressed since.</summary>
    public bool HasLostPad { get; private set; }

    /// <summary>Whether the window has the keyboard focus.</summary>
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

    /// <summary>The player has switched to another window. False if the window never had the focus.</summary>
    public bool IsPlayerAway { get; private set; }

    /// <summary>The fingers on the screen. The first one also moves the pointer.</summary>
    public IReadOnlyList<Touch> Touches => _touches;

    /// <summary>The latest input was a touch, not a key or the pad.</summary>
    public bool IsByTouch { get; private set; }

    /// <summary>The latest input was on the pad, not on the keyboard.</summary>
    public bool IsByPad { get; private set; }

    /// <summary>The player holds a button, a stick or a trigger.</summary>
    public bool IsPadInUse => _padDown.Count > 0 || _axes.AsSpan().ContainsAnyExceptInRange(-MaxPadRest, MaxPadRest);

    /// <summary>What was typed in this frame, for text fields.</summary>
    public string Typed => _typed.Length == 0 ? "" : _typed.ToString();

    /// <summary>What the player's keyboard has in the place of a letter's key.</summary>
    public char LetterOn(Key key) => _letters.GetValueOrDefault(key, (char)key);

    public void SetLetter(Key key, char letter) => _letters[key] = letter;

    public bool IsDown(Key key) => _down.Contains(key);

    public bool WasPressed(Key key) => _pressed.Contains(key);

    public bool IsDown(PadButton button) => _padDown.Contains(button);

    public bool WasPressed(PadButton button) => _padPressed.Contains(button);

    /// <summary>Hides a press from all code that checks it later in this frame.</summary>
    internal void Consume(Key key) => _pressed.Remove(key);

    /// <inheritdoc cref="Consume(Key)"/>
    internal void Consume(PadButton button) => _padPressed.Remove(button);

    /// <summary>Position of a stick from -1 to 1 (right and up positive), or of a trigger from 0 to 1.</summary>
    public float Axis(PadAxis axis) => _axes[(int)axis];

    public void Set(Key key, bool down)
    {
        if (down && _down.Add(key))
        {
            _pressed.Add(key);
            IsByTouch = IsByPad = HasLostPad = false;
        }
        else if (!down)
            _down.Remove(key);
    }

    public void Set(PadButton button, bool down)
    {
        if (down && _padDown.Add(button))
        {
            _padPressed.Add(button);
            BeginPad();
        }
        else if (!down)
            _padDown.Remove(button);
    }

    public void Set(PadAxis axis, float value)
    {
        if (MathF.Abs(value) > MaxPadRest && MathF.Abs(Axis(axis)) <= MaxPadRest)
            BeginPad();
        _axes[(int)axis] = value;
    }

    public void ReleasePad()
    {
        _padDown.Clear();
        Array.Clear(_axes);
    }

    /// <summary>Sets a finger's position, in pixels from the top left corner.</summary>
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
        {
            PointerPressed = true;
            HasLostPad = IsPointerIdle = false;
        }
        if (!down && PointerDown)
            PointerReleased = true;
        PointerDown = down;
    }

    public void Turn(Vector2 wheel) => Wheel += wheel;

    public void Type(char character) => _typed.Append(character);

    /// <summary>Clears the events of the frame that has just ended.</summary>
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

    private void BeginPad() => (IsByTouch, IsByPad, IsPointerIdle) = (false, true, true);

    private int IndexOf(int finger)
    {
        for (var i = 0; i < _touches.Count; i++)
            if (_touches[i].Finger == finger)
                return i;
        return -1;
    }
}
