/*
 * Presents the host's touches and mouse as one list of touch points and derives a drag from it.
 * OnUpdate rebuilds the list, advances the drag and then raises the key and finger events. Between
 * updates the drag lives in _touchId and _previousTouchPosition.
 */
using Slipline.Engine;
using Slipline.Engine.Input;

namespace Slipline.Game.Driving;

public sealed class PlatformMobileInput(GameHost host) : IInput, IUpdatable
{
    /// <summary>
    /// Must differ from NoTouch, or a drag with the mouse would look like no drag.
    /// </summary>
    private const int MouseId = -2;
    private const int NoTouch = -1;
    private const int DevPanelFingers = 3;

    private readonly List<TouchPoint> _touchPoints = new(4);
    private int _touchId = NoTouch;
    private Vector2 _previousTouchPosition;

    public event Action? onDevPanelClicked;
    public event Action? onPutEditorOnPause;

    public bool IsPointerDown => _touchId != NoTouch;
    public Vector2 MouseScrollDelta => host.Input.Wheel;
    public Vector2 MouseOrbitDelta { get; set; }
    public Vector2 MousePixelsDelta { get; private set; }

    /// <summary>
    /// Each read clears and refills the shared list, so a caller that needs earlier points has to
    /// copy them.
    /// </summary>
    public IReadOnlyList<TouchPoint> TouchPoints
    {
        get
        {
            _touchPoints.Clear();
            var touches = host.Input.Touches;
            for (var i = 0; i < touches.Count; i++)
                _touchPoints.Add(new(touches[i].IsNew, touches[i].Finger, touches[i].Position));
            // The operating system moves the mouse with a finger, which must not count twice.
            if (touches.Count == 0 && host.Input.PointerDown)
                _touchPoints.Add(new(host.Input.PointerPressed, MouseId, host.Input.Pointer));
            return _touchPoints;
        }
    }

    public void OnUpdate()
    {
        // Reading the property fills _touchPoints, whose count the next check uses.
        Drag(TouchPoints);
        if (_touchPoints.Count == DevPanelFingers || host.Input.WasPressed(Key.F1))
            onDevPanelClicked?.Invoke();
        if (host.Input.WasPressed(Key.P))
            onPutEditorOnPause?.Invoke();
    }

    public bool IsTouchOverUI(Vector2 pixelPosition, out SceneObject? hit) => (hit = host.Ui.Hit(pixelPosition)) != null;

    /// <summary>Lifting one of several fingers does not end the drag; lifting the last one does.</summary>
    private void Drag(IReadOnlyList<TouchPoint> touches)
    {
        // Cleared first, so that the paths which measure nothing do not leave the last frame's
        // movement behind.
        MousePixelsDelta = Vector2.Zero;
        if (touches.Count == 0)
            _touchId = NoTouch;
        else if (!IsPointerDown)
        {
            // A drag starts only with a single new touch outside the UI. A finger that slides off
            // a control, or two landing together, starts none.
            if (touches.Count > 1 || !touches[0].IsTouchStarted || IsTouchOverUI(touches[0].PixelPosition, out _))
                return;
            (_touchId, _previousTouchPosition) = (touches[0].TouchId, touches[0].PixelPosition);
        }
        else
        {
            // If the dragging finger lifts while others stay, no number matches: the movement is
            // zero, but IsPointerDown remains true.
            for (var i = 0; i < touches.Count; i++)
            {
                if (touches[i].TouchId != _touchId)
                    continue;
                if (touches.Count == 1)
                    MousePixelsDelta = (touches[i].PixelPosition - _previousTouchPosition) * new Vector2(1, -1);
                // Stored even while several fingers are down. If x goes from 100 to 140 during
                // that time and then to 145 with one finger, the movement is 5, not 45.
                _previousTouchPosition = touches[i].PixelPosition;
            }
        }
    }
}
