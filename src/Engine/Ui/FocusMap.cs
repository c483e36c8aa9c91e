namespace Slipline.Engine.Ui;

/// <summary>
/// Finds the controls that keys and pad can focus. Only those that the pointer could reach take part, so that an open pop-
/// up keeps the focus.
/// </summary>
internal sealed class FocusMap(UiWorld world)
{
    /// <summary>Weight of the sideways distance relative to the forward distance.</summary>
    private const float AsideWeight = 2.5f;

    /// <summary>In pixels, more than any screen has.</summary>
    private const float LastResortDistance = 100_000;

    private readonly List<Control> _controls = [];

    public void Add(Control control) => _controls.Add(control);

    public void Remove(Control control) => _controls.Remove(control);

    public void RefreshStates()
    {
        for (var i = 0; i < _controls.Count; i++)
            _controls[i].RefreshState();
    }

    public bool CanFocus(Control control) => TakesKeys(control) && CanReach(control);

    /// <summary>Whether no other element covers the control. It may be scrolled out of view.</summary>
    public bool CanReach(Control control) =>
        control.IsUsable && (IsInSight(control) || (control.SceneObject.GetInParents<ScrollView>() is { } view && IsInSight(view)));

    /// <summary>The nearest control in a direction.</summary>
    public Control? Next(Control start, Vector2 direction)
    {
        var from = world.BoundsOf(start.RectTransform);
        direction.Y = -direction.Y; // Pixels are counted from the top.
        var (best, bestScore) = ((Control?)null, float.MaxValue);
        foreach (var control in _controls)
        {
            if (control == start || !TakesKeys(control))
                continue;
            var to = world.BoundsOf(control.RectTransform);
            if (!IsAhead(from, to, direction))
                continue;
            // Measure between the facing edges: controls that overlap sideways are straight ahead.
            var gap = Vector2.Max(Vector2.Max(to.Min - from.Max, from.Min - to.Max), Vector2.Zero);
            var way = to.Center - from.Center;
            var (along, aside, off) = direction.X != 0 ? (gap.X, gap.Y, way.Y) : (gap.Y, gap.X, way.X);
            var score = along + aside * AsideWeight + MathF.Abs(off) * 0.2f;
            var isInOtherRow = direction.X != 0 && aside > 0;
            // They lie aside of everything on a page, so only up and down lead there.
            if (isInOtherRow && control is Button { IsBack: true } or Button { IsQuit: true })
                continue;
            // Left and right would fall into such a list from every row above or below it.
            if (isInOtherRow && IsInSidewaysList(control))
                score += LastResortDistance;
            if (score >= bestScore || !CanReach(control))
                continue;
            var entered = control.Transform.Parent == start.Transform.Parent ? control : ChosenBeside(control);
            // Only up leads to the tabs above a page: from there, another step aside would open another page.
            if (isInOtherRow && entered.IsChosen && to.Max.Y <= from.Min.Y)
                continue;
            if (entered == control || IsAhead(from, world.BoundsOf(entered.RectTransform), direction))
                (best, bestScore) = (entered, score);
        }
        return best;
    }

    public Control? Main()
    {
        for (var i = _controls.Count - 1; i >= 0; i--)
            if (_controls[i].IsMain && CanFocus(_controls[i]))
                return _controls[i];
        return null;
    }

    /// <summary>The upper left control, except one that leads back.</summary>
    public Control? First()
    {
        var (first, best) = ((Control?)null, float.MaxValue);
        foreach (var control in _controls)
        {
            if (control is Button { IsBack: true } || !TakesKeys(control))
                continue;
            var corner = world.BoundsOf(control.RectTransform).Min;
            if (corner.X + corner.Y * 2 < best && IsInSight(control))
                (first, best) = (control, corner.X + corner.Y * 2);
        }
        return first == null ? null : ChosenBeside(first);
    }

    public Button? Back()
    {
        for (var i = _controls.Count - 1; i >= 0; i--)
            if (_controls[i] is Button { IsBack: true } button && CanReach(button))
                return button;
        return null;
    }

    /// <summary>The control at the position of one that has just disappeared, such as "select" in place of "buy".</summary>
    public Control? InPlaceOf(Control gone)
    {
        if (gone.IsGone() || gone.IsLive)
            return null;
        var place = world.BoundsOf(gone.RectTransform).Center;
        foreach (var control in _controls)
            if (
                control.Transform.Parent == gone.Transform.Parent
                && world.BoundsOf(control.RectTransform).Contains(place)
                && CanFocus(control)
            )
                return control;
        return null;
    }

    /// <summary>A wide control below a narrow one is not to its right, wherever its centre is.</summary>
    private static bool IsAhead(Rect from, Rect to, Vector2 direction) =>
        Vector2.Dot(to.Center - from.Center, direction) >= Vector2.Dot(Vector2.Max(from.Size, to.Size), Vector2.Abs(direction)) / 2;

    private static bool IsInSidewaysList(Control control) => control.SceneObject.GetInParents<ScrollView>() is { Horizontal: true };

    /// <summary>When the focus enters a row of tabs, it lands on the open one.</summary>
    private Control ChosenBeside(Control entered)
    {
        foreach (var control in _controls)
            if (control.IsChosen && control.Transform.Parent == entered.Transform.Parent && CanFocus(control))
                return control;
        return entered;
    }

    private static bool TakesKeys(Control control)
    {
        if (!control.TakesFocus || !control.IsUsable)
            return false;
        for (var item = control.SceneObject; item != null; item = item.Parent)
            if (item.Get<CanvasGroup>() is { IsLive: true, TakesFocus: false })
                return false;
        return true;
    }

    private bool IsInSight(UiComponent element)
    {
        for (var hit = world.Hit(world.BoundsOf(element.RectTransform).Center); hit != null; hit = hit.Parent)
            if (hit == element.SceneObject)
                return true;
        return false;
    }
}
