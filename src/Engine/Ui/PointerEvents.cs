namespace Slipline.Engine.Ui;

/// <summary>The state of the mouse or a finger. The object is reused for every call.</summary>
public sealed class PointerEvent
{
    /// <summary>The canvas under the pointer when it was pressed.</summary>
    public Canvas Canvas { get; internal set; } = null!;

    /// <summary>In canvas units.</summary>
    public Vector2 Position { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>Movement since the last call, in canvas units.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>Notches of the mouse wheel; up is positive.</summary>
    public Vector2 Wheel { get; internal set; }
}

// Pointer callbacks of components. The element under the pointer is called first, then its parents; the first that
// implements the interface receives the event.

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
