using Slipline.Engine.Input;

namespace Slipline.Engine.Ui;

/// <summary>
/// Keys and pad: arrows or stick choose a control, Enter or the pad's lower button presses it, Esc or the right one goes
/// back. Only what the pointer could reach takes part, so a pop-up has the keys for itself.
/// </summary>
internal sealed class UiFocus(InputState input, UiWorld world)
{
    private const float FirstRepeat = 0.4f, NextRepeats = 0.11f;
    private const float StickThreshold = 0.6f;

    /// <summary>How much worse it is to lie aside than far away.</summary>
    private const float AsideWeight = 2.5f;

    private readonly List<Control> _controls = [];
    private Vector2 _held;
    private float _untilRepeat;
    private Vector2 _lastPointer;

    public Control? Focused { get; private set; }

    /// <summary>The control that the pointer pressed last: from there the arrows go on.</summary>
    public Control? Pointed { get; set; }

    /// <summary>The player steers by keys or pad.</summary>
    public bool IsShown { get; private set; }

    public void Add(Control control) => _controls.Add(control);

    public void Remove(Control control)
    {
        _controls.Remove(control);
        if (Focused == control) Focus(null);
    }

    public void Focus(Control? control)
    {
        if (control == Focused) return;
        var before = Focused;
        Focused = control;
        if (!before.IsGone()) before.IsFocused = false;
        if (control == null) return;
        control.IsFocused = true;
        if (IsShown) control.SceneObject.GetInParents<ScrollView>()?.Reveal(control.RectTransform);
    }

    public void Update(float seconds)
    {
        if (input.PointerPressed || Vector2.DistanceSquared(input.Pointer, _lastPointer) > 9) Show(false);
        _lastPointer = input.Pointer;
        if (Focused == null || !CanReach(Focused)) Focus(FindMain());

        if (input.WasPressed(Key.Escape) || input.WasPressed(PadButton.East)) FindBack()?.Submit();
        else if (Focused != null && (input.WasPressed(Key.Enter) || input.WasPressed(PadButton.South))) Focused.Submit();
        else if (Direction(seconds) is var direction && direction != Vector2.Zero) Steer(direction);
    }

    private void Steer(Vector2 direction)
    {
        if (Focused == null && FindFirst() == null) return;
        var wasShown = IsShown;
        if (!wasShown && !Pointed.IsGone() && TakesKeys(Pointed) && CanReach(Pointed)) Focus(Pointed);
        Pointed = null;
        Show(true);
        // The first press only shows where the focus is, unless that is plain to see.
        if (Focused == null) Focus(FindFirst());
        else if (Focused.Steer(direction)) return;
        else if (Next(direction) is { } next) Focus(next);
        else if (!wasShown) Focused.RefreshState();
    }

    private void Show(bool shown)
    {
        if (IsShown == shown) return;
        IsShown = shown;
        Focused?.RefreshState();
    }

    private Vector2 Direction(float seconds)
    {
        var held = new Vector2(
            Held(Key.Right, Key.D, PadButton.Right) - Held(Key.Left, Key.A, PadButton.Left) + Stick(PadAxis.LeftX),
            Held(Key.Up, Key.W, PadButton.Up) - Held(Key.Down, Key.S, PadButton.Down) + Stick(PadAxis.LeftY));
        held = held.X != 0 ? new Vector2(MathF.Sign(held.X), 0) : new Vector2(0, MathF.Sign(held.Y));
        if (held != _held)
        {
            (_held, _untilRepeat) = (held, FirstRepeat);
            return held;
        }
        if (held == Vector2.Zero || (_untilRepeat -= seconds) > 0) return Vector2.Zero;
        _untilRepeat = NextRepeats;
        return held;
    }

    private int Held(Key arrow, Key letter, PadButton button) => input.IsDown(arrow) || input.IsDown(letter) || input.IsDown(button) ? 1 : 0;

    private float Stick(PadAxis axis) => MathF.Abs(input.Axis(axis)) > StickThreshold ? MathF.Sign(input.Axis(axis)) : 0;

    private Control? Next(Vector2 direction)
    {
        var from = world.BoundsOf(Focused!.RectTransform);
        direction.Y = -direction.Y; // Pixels are counted from the top.
        var (best, bestScore) = ((Control?)null, float.MaxValue);
        foreach (var control in _controls)
        {
            if (control == Focused || !TakesKeys(control)) continue;
            var to = world.BoundsOf(control.RectTransform);
            var way = to.Center - from.Center;
            if (Vector2.Dot(way, direction) <= 1) continue;
            // Between the facing edges; elements that overlap sideways lie straight ahead.
            var gap = Vector2.Max(Vector2.Max(to.Min - from.Max, from.Min - to.Max), Vector2.Zero);
            var (along, aside) = direction.X != 0 ? (gap.X, gap.Y) : (gap.Y, gap.X);
            var off = direction.X != 0 ? MathF.Abs(way.Y) : MathF.Abs(way.X);
            var score = along + aside * AsideWeight + off * 0.2f;
            if (score >= bestScore || !CanReach(control)) continue;
            (best, bestScore) = (control, score);
        }
        return best;
    }

    private Control? FindMain()
    {
        for (var i = _controls.Count - 1; i >= 0; i--)
            if (_controls[i].IsMain && TakesKeys(_controls[i]) && CanReach(_controls[i])) return _controls[i];
        return null;
    }

    /// <summary>The upper left one, where reading begins.</summary>
    private Control? FindFirst()
    {
        var (first, best) = ((Control?)null, float.MaxValue);
        foreach (var control in _controls)
        {
            if (!TakesKeys(control) || !CanReach(control)) continue;
            var place = world.BoundsOf(control.RectTransform).Center;
            if (place.X + place.Y * 2 >= best) continue;
            (first, best) = (control, place.X + place.Y * 2);
        }
        return first;
    }

    private Button? FindBack()
    {
        for (var i = _controls.Count - 1; i >= 0; i--)
            if (_controls[i] is Button { IsBack: true, IsUsable: true } button && CanReach(button)) return button;
        return null;
    }

    private static bool TakesKeys(Control control)
    {
        if (!control.TakesFocus || !control.IsUsable) return false;
        for (var item = control.SceneObject; item != null; item = item.Parent)
            if (item.Get<CanvasGroup>() is { IsLive: true, TakesFocus: false }) return false;
        return true;
    }

    /// <summary>Nothing lies on top of it; scrolled out of sight is no obstacle.</summary>
    private bool CanReach(Control control)
    {
        if (!control.IsUsable) return false;
        if (IsHit(control.RectTransform, control.SceneObject)) return true;
        return control.SceneObject.GetInParents<ScrollView>() is { } view && IsHit(view.RectTransform, view.SceneObject);
    }

    private bool IsHit(RectTransform rect, SceneObject owner)
    {
        for (var hit = world.Hit(world.BoundsOf(rect).Center); hit != null; hit = hit.Parent)
            if (hit == owner) return true;
        return false;
    }
}
