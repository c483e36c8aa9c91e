/*
 * Decides once per drag whether this view or a parent view handles it. DragStart stores the choice
 * in _routeToParent, and Drag and DragEnd follow it, so one view gets the whole gesture even if
 * the pointer changes direction. Wheel turns are routed one by one.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>Scrolls sideways, and forwards vertical drags and wheel turns to the parent view.</summary>
public sealed class NestedHorizontalScrollRect : ScrollView
{
    private ScrollView? _parentScrollRect;
    private bool _routeToParent;

    public override void DragStart(PointerEvent e)
    {
        _routeToParent = _parentScrollRect != null && MathF.Abs(e.Delta.Y) >= MathF.Abs(e.Delta.X);
        if (_routeToParent)
            _parentScrollRect!.DragStart(e);
        else
            base.DragStart(e);
    }

    public override void Drag(PointerEvent e)
    {
        if (_routeToParent)
            _parentScrollRect!.Drag(e);
        else
            base.Drag(e);
    }

    public override void DragEnd(PointerEvent e)
    {
        if (_routeToParent)
            _parentScrollRect!.DragEnd(e);
        else
            base.DragEnd(e);
        _routeToParent = false;
    }

    public override void Wheel(PointerEvent e)
    {
        if (_parentScrollRect == null || MathF.Abs(e.Wheel.X) > MathF.Abs(e.Wheel.Y))
            base.Wheel(e);
        else
            _parentScrollRect.Wheel(e);
    }

    /// <summary>
    /// The search starts above this object, so that the view cannot find itself and forward events
    /// to itself without end.
    /// </summary>
    protected override void OnWake() => _parentScrollRect = SceneObject.Parent?.GetInParents<ScrollView>();
}
