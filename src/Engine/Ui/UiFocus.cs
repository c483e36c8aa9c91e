using Slipline.Engine.Input;

namespace Slipline.Engine.Ui;

/// <summary>
/// Moves the focus by keys and pad: arrows or stick choose a control, Enter or the pad's lower button presses it, Esc or
/// the right button goes back. On a new screen the focus starts where the player left that screen last, otherwise on the
/// main control, otherwise on the first.
/// </summary>
internal sealed class UiFocus(InputState input, FocusMap map)
{
    private const int TrailLength = 8;
    private const float PointerJitter = 3;

    private readonly MenuKeys _keys = new(input);

    /// <summary>The controls that were focused when they were hidden or covered, the latest last.</summary>
    private readonly List<(Control Control, bool WasHidden)> _trail = new(TrailLength);

    /// <summary>The latest step by an arrow. The opposite arrow leads back.</summary>
    private (Control? From, Control? To, Vector2 Direction) _step;

    private Control? _pointed;
    private bool _isChosen;
    private bool _isReturning;
    private Vector2 _lastPointer;

    public Control? Focused { get; private set; }

    /// <summary>The player uses keys or the pad, so the focus is drawn.</summary>
    public bool IsShown { get; private set; }

    /// <summary>An arrow was pressed in this frame. It has its own sound, so a button that it presses makes none.</summary>
    public bool HasSteered { get; set; }

    public event Action? Stepped;

    public void Choose(Control? control)
    {
        Focus(control);
        _isChosen = control != null;
    }

    /// <summary>Moves the focus to a control that the pointer has pressed.</summary>
    public void Point(Control pressed)
    {
        (_pointed, _isChosen) = (pressed, false);
        _trail.Clear();
    }

    public void Pressed(Button button)
    {
        _isReturning = button.IsBack;
        if (button.IsBack && button == Focused)
            _isChosen = false;
    }

    public void Forget(Control hidden)
    {
        // Lists use their cards again, for other things.
        if (hidden == _step.From || hidden == _step.To)
            _step = default;
        if (Focused == hidden)
        {
            Leave();
            Focus(null);
        }
        for (var i = 0; i < _trail.Count; i++)
            if (_trail[i].Control == hidden)
                _trail[i] = (hidden, true);
    }

    public void Update(float seconds)
    {
        if (input.PointerPressed || Vector2.Distance(input.Pointer, _lastPointer) > PointerJitter)
            Show(false);
        _lastPointer = input.Pointer;
        if (_isChosen && !map.CanFocus(Focused!))
            Leave();
        if (!_isChosen)
            Rest();

        var step = _keys.Step(seconds);
        if (_keys.GoesBack)
            GoBack();
        else if (_keys.Confirms)
            Confirm();
        else if (step != Vector2.Zero)
            Steer(step);
    }

    public void Edit(TextField field, float seconds) => field.Edit(input, _keys, seconds);

    private void Leave()
    {
        if (!_isChosen)
            return;
        _isChosen = false;
        if (_trail.Count == TrailLength)
            _trail.RemoveAt(0);
        _trail.Add((Focused!, false));
    }

    /// <summary>Repeated in every frame, since screens move in and fill over several frames.</summary>
    private void Rest()
    {
        for (var i = _trail.Count - 1; i >= 0; i--)
        {
            var (left, wasHidden) = _trail[i];
            var again =
                !left.IsGone() && (_isReturning || !wasHidden) && map.CanFocus(left) ? left
                : i == _trail.Count - 1 ? map.InPlaceOf(left)
                : null;
            if (again == null)
                continue;
            _trail.RemoveRange(i, _trail.Count - i);
            Choose(again);
            return;
        }
        Focus(map.Main() ?? map.First());
    }

    private void GoBack()
    {
        Show(true);
        if (map.Back() is not { } back)
            return;
        back.Submit();
        _keys.ConsumeBack();
    }

    private void Confirm()
    {
        Show(true);
        if (Focused == null)
            return;
        _isChosen = true;
        Focused.Submit();
    }

    private void Steer(Vector2 direction)
    {
        HasSteered = true;
        // The first key press only shows the focus, unless the player already knows where it is.
        var isKnown = ContinueFromPointer() || IsShown || Focused is { IsMain: true };
        Show(true);
        var next = isKnown ? FindNext(direction) : Focused ?? FindNext(direction);
        if (Focused == null && next == null)
            _keys.IgnoresHeld = true;
        if (next == null)
            return;
        // The way back must not lead to the button that ends the game.
        if (next != Focused)
            _step = next == _step.From || Focused is Button { IsQuit: true } ? default : (Focused, next, direction);
        Choose(next);
        Stepped?.Invoke();
    }

    private Control? FindNext(Vector2 direction)
    {
        if (Focused == null)
            return map.Back() is { } back && map.CanFocus(back) ? back : null;
        // Some controls, such as sliders, use the arrow themselves.
        if (Focused.Steer(direction))
            return Focused;
        var next = map.Next(Focused, direction);
        if (Focused != _step.To || direction != -_step.Direction || _step.From.IsGone() || !map.CanFocus(_step.From))
            return next;
        // A row may have been entered in its middle: first to its end, then back out of it.
        var staysInRow = direction.X != 0 && IsBeside(next) && !IsBeside(_step.From);
        return staysInRow ? next : _step.From;

        bool IsBeside(Control? other) => other?.Transform.Parent == Focused.Transform.Parent;
    }

    private bool ContinueFromPointer()
    {
        var item = IsShown || _pointed.IsGone() ? null : _pointed.SceneObject;
        _pointed = null;
        for (; item != null; item = item.Parent)
        {
            if (item.Get<Control>() is not { } control || !map.CanFocus(control))
                continue;
            Choose(control);
            return true;
        }
        return false;
    }

    private void Focus(Control? control)
    {
        if (control == Focused)
            return;
        var before = Focused;
        Focused = control;
        if (!before.IsGone())
            before.IsFocused = false;
        if (control == null)
            return;
        control.IsFocused = true;
        if (IsShown)
            Reveal(control);
    }

    private static void Reveal(Control control) => control.SceneObject.GetInParents<ScrollView>()?.Reveal(control.RectTransform);

    public void Show(bool shown)
    {
        if (IsShown == shown)
            return;
        IsShown = shown;
        // The mouse may have scrolled it out of view.
        if (shown && !Focused.IsGone())
            Reveal(Focused);
        map.RefreshStates();
    }
}
