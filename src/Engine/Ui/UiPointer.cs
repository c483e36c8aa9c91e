/*
 * Turns the pointer state of each update into hover, press, drag, click and wheel calls. Press
 * picks a separate receiver for each kind of event by climbing from the hit element, and these
 * stay fixed until release, wherever the pointer goes. One PointerEvent is reused for all calls,
 * so a receiver that keeps it will see later values.
 */
using Slipline.Engine.Input;

namespace Slipline.Engine.Ui;

/// <summary>Finds the element under the pointer and sends it presses, clicks, drags and wheel turns.</summary>
internal sealed class UiPointer(InputState input, UiWorld world)
{
    /// <summary>Canvas units that a press may move before it becomes a drag.</summary>
    private const float DragThreshold = 12;

    private readonly PointerEvent _event = new();
    private SceneObject? _hovered;
    private SceneObject? _pressed;
    private SceneObject? _clicked;
    private SceneObject? _dragged;
    private bool _isDragging;
    private Vector2 _last;

    public void Update()
    {
        var hit = world.Hit(input.Pointer, out var canvas);
        Hover(input.IsPointerIdle ? null : Taker<IPointerHover>(hit));
        if (input.PointerPressed)
            Press(hit, canvas);
        // A canvas in the event marks a press in progress: Press sets it and Release clears it. A
        // press and release within one update pass through both.
        if (_event.Canvas != null)
        {
            Aim(_event.Canvas);
            if (input.PointerDown || input.PointerReleased)
                Move();
            if (input.PointerReleased)
                Release(hit);
        }
        if (input.Wheel != Vector2.Zero && canvas != null && Taker<IPointerWheel>(hit) is { } turned)
        {
            _event.Wheel = input.Wheel;
            turned.Get<IPointerWheel>()!.Wheel(_event);
        }
    }

    private void Press(SceneObject? hit, Canvas? canvas)
    {
        _event.Canvas = canvas!;
        if (canvas == null)
            return;
        _event.PressPosition = _event.Position = _last = canvas.FromScreen(input.Pointer);
        _event.Delta = Vector2.Zero;
        _clicked = Taker<IPointerClick>(hit);
        _dragged = Taker<IPointerDrag>(hit);
        _pressed = Taker<IPointerPress>(hit);
        _isDragging = false;
        _pressed?.Get<IPointerPress>()!.PointerDown(_event);
    }

    private void Aim(Canvas canvas)
    {
        _event.Position = canvas.FromScreen(input.Pointer);
        _event.Delta = _event.Position - _last;
        _last = _event.Position;
    }

    private void Move()
    {
        // An object that disappears or is deactivated during a drag ends it here, before the
        // pointer is released.
        if (_dragged.IsGone() || !_dragged.ActiveInHierarchy)
        {
            EndDrag();
            return;
        }
        if (!_isDragging)
        {
            // After a press at (100, 100), the point (105, 110) is about 11.2 units away and does
            // nothing; (110, 110) is about 14.1 away and starts the drag.
            if (Vector2.Distance(_event.Position, _event.PressPosition) < DragThreshold)
                return;
            _isDragging = true;
            // A drag cancels the press of the button on which it began.
            if (_dragged != _pressed)
                LetGo();
            // Needed if the drag ends early: _isDragging is then false at release and would no
            // longer hold back the click.
            if (_dragged != _clicked)
                _clicked = null;
            // Covers the whole way from the press, so the first Drag call includes the movement
            // made below the threshold.
            _event.Delta = _event.Position - _event.PressPosition;
            _dragged.Get<IPointerDrag>()!.DragStart(_event);
        }
        if (_event.Delta != Vector2.Zero)
            _dragged.Get<IPointerDrag>()!.Drag(_event);
    }

    private void Release(SceneObject? hit)
    {
        // Read before EndDrag, which resets _isDragging.
        var clicked = _isDragging ? null : _clicked;
        LetGo();
        EndDrag();
        // PointerUp or DragEnd may have removed or hidden the object, so it is checked again. The
        // release must also resolve to the same receiver as the press.
        if (!clicked.IsGone() && clicked.ActiveInHierarchy && Taker<IPointerClick>(hit) == clicked)
            clicked.Get<IPointerClick>()!.PointerClick(_event);
        _event.Canvas = null!;
        _clicked = null;
    }

    private void EndDrag()
    {
        if (_isDragging && !_dragged.IsGone())
            _dragged.Get<IPointerDrag>()!.DragEnd(_event);
        _isDragging = false;
        _dragged = null;
    }

    private void LetGo()
    {
        if (!_pressed.IsGone())
            _pressed.Get<IPointerPress>()!.PointerUp(_event);
        _pressed = null;
    }

    private void Hover(SceneObject? item)
    {
        if (item == _hovered)
            return;
        // A removed object gets no PointerExit.
        if (!_hovered.IsGone())
            _hovered.Get<IPointerHover>()?.PointerExit();
        _hovered = item;
        _hovered?.Get<IPointerHover>()!.PointerEnter();
    }

    private static SceneObject? Taker<T>(SceneObject? item)
        where T : class
    {
        // Climbs to the nearest object, the item itself included, that has a T; null if there is
        // none. Pressing a label inside a button thus reaches the button.
        while (item != null && item.Get<T>() == null)
            item = item.Parent;
        return item;
    }
}
