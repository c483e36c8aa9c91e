namespace Slipline.Engine.Ui;

/// <summary>What a finger, or the mouse as the one finger it is, does. The object is reused from call to call.</summary>
public sealed class PointerEvent
{
    /// <summary>The canvas under the pointer when it went down.</summary>
    public Canvas Canvas { get; internal set; } = null!;

    /// <summary>In units of the canvas.</summary>
    public Vector2 Position { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>Moved since the last call, in units of the canvas.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>Notches of the wheel; up is positive.</summary>
    public Vector2 Wheel { get; internal set; }
}

// What a component can ask to be told. The element under the pointer is asked first, then what lies above it in the
// hierarchy; the first that wants the event has it.

public interface IPointerHover
{
    void PointerEnter();
    void PointerExit();
}

public interface IPointerPress
{
    void PointerDown(PointerEvent e);
    void PointerUp(PointerEvent e);
}

/// <summary>Pressed and released on the same element, without a drag between.</summary>
public interface IPointerClick
{
    void PointerClick(PointerEvent e);
}

public interface IPointerDrag
{
    void DragStart(PointerEvent e);
    void Drag(PointerEvent e);
    void DragEnd(PointerEvent e);
}

public interface IPointerWheel
{
    void Wheel(PointerEvent e);
}
