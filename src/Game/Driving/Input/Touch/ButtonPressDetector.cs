/*
 * Turns the current touches into pressed pedals. On each update ButtonPressDetector lets the
 * retainers drop ended touches, clears the buttons, marks those under a finger and then steps
 * them, so that their input follows this frame's touches. A touch that starts on a TouchRetainer
 * is held by its number until it ends, and presses no pedal meanwhile.
 */
namespace Slipline.Game.Driving;

/// <summary>Captures the touches that begin on it, so that they press no pedal they slide over.</summary>
public sealed class TouchRetainer : Component
{
    private readonly List<int> _retainTouchIds = new(3);

    public void RetainTouch(int touchId)
    {
        if (!IsTouchRetained(touchId))
            _retainTouchIds.Add(touchId);
    }

    public bool IsTouchRetained(int touchId) => _retainTouchIds.Contains(touchId);

    public void ReleaseEndedTouches(IReadOnlyList<TouchPoint> touches)
    {
        // Runs backwards, because RemoveAt moves the later items down and a forward loop would
        // skip one.
        for (var i = _retainTouchIds.Count - 1; i >= 0; i--)
            if (!IsGoingOn(touches, _retainTouchIds[i]))
                _retainTouchIds.RemoveAt(i);
    }

    protected override void OnEnabled() => _retainTouchIds.Clear();

    // The system may reuse the number of a lifted finger for the next one.
    private static bool IsGoingOn(IReadOnlyList<TouchPoint> touches, int touchId)
    {
        // If finger 0 is lifted and put down again between two updates, it arrives as number 0
        // with IsTouchStarted set, so the old hold ends here.
        for (var i = 0; i < touches.Count; i++)
            if (touches[i].TouchId == touchId)
                return !touches[i].IsTouchStarted;
        return false;
    }
}

/// <summary>Finds the pedals under all fingers. A finger that slides onto a pedal presses it.</summary>
public sealed class ButtonPressDetector : Component
{
    private IInput _input = null!;

    public required IReadOnlyList<PressButton> Buttons { get; init; }
    public required IReadOnlyList<TouchRetainer> TouchRetainers { get; init; }

    public void SetDependencies(IInput input) => _input = input;

    public void OnUpdate(float seconds)
    {
        var touches = _input.TouchPoints;
        for (var i = 0; i < TouchRetainers.Count; i++)
            TouchRetainers[i].ReleaseEndedTouches(touches);
        // The loop below only ever sets true, so without this a pedal would stay pressed after its
        // finger left.
        for (var i = 0; i < Buttons.Count; i++)
            Buttons[i].SetIsPressing(false);
        for (var i = 0; i < touches.Count; i++)
        {
            if (!_input.IsTouchOverUI(touches[i].PixelPosition, out var hit))
                continue;
            if (hit!.Get<TouchRetainer>() is { } retainer)
            {
                // A finger that slides in from a pedal is not captured. It presses nothing while
                // over the retainer, and can press a pedal again when it slides back.
                if (touches[i].IsTouchStarted)
                    retainer.RetainTouch(touches[i].TouchId);
            }
            else if (!IsRetained(touches[i].TouchId))
                hit.Get<PressButton>()?.SetIsPressing(true);
        }
        for (var i = 0; i < Buttons.Count; i++)
            Buttons[i].OnUpdate(seconds);
    }

    private bool IsRetained(int touchId)
    {
        for (var i = 0; i < TouchRetainers.Count; i++)
            if (TouchRetainers[i].IsTouchRetained(touchId))
                return true;
        return false;
    }
}
