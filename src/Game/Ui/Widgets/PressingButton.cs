/*
 * Follows the pointer events to tell whether the button is held. Enabling and disabling also clear
 * the state, so that a button disabled during a press does not still count as held when it
 * returns.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>A button that reports whether it is held down.</summary>
public class PressingButton : Button
{
    public bool IsPressing { get; private set; }

    public override void PointerDown(PointerEvent e)
    {
        base.PointerDown(e);
        IsPressing = true;
    }

    public override void PointerUp(PointerEvent e)
    {
        base.PointerUp(e);
        IsPressing = false;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        IsPressing = false;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        IsPressing = false;
    }
}
