using Slipline.Engine.Cameras;

namespace Slipline.Game.Menu;

/// <summary>Lets the pointer, the wheel and the pad's right stick turn a camera around the car.</summary>
public sealed class RigMenuInputController : Component, IUpdate
{
    private const float DegreesPerPicture = 200,
        StickDegreesPerSecond = 120,
        DistancePerNotch = 0.06f;

    private Vector2 _pointer;
    private bool _isHeld;

    public required OrbitBody Orbit { get; init; }

    public void TriggerRecentering(string axisName) => Orbit.Recentre(axisName);

    public void Update()
    {
        var input = Host.Input;
        // A press that began on a button is not meant for the car.
        _isHeld = input.PointerDown && !Host.Ui.HoldsPointer;
        var drag = _isHeld && !input.PointerPressed ? (input.Pointer - _pointer) / input.ScreenSize.Y * DegreesPerPicture : Vector2.Zero;
        _pointer = input.Pointer;
        var stick = new Vector2(input.Axis(Engine.Input.PadAxis.RightX), -input.Axis(Engine.Input.PadAxis.RightY));
        if (stick.LengthSquared() > 0.04f)
            drag += stick * (StickDegreesPerSecond * Host.Clock.UnscaledDeltaTime);
        Orbit.Horizontal.Push(drag.X);
        Orbit.Vertical.Push(drag.Y);
        if (input.Wheel.Y != 0 && Host.Ui.Hit(input.Pointer) == null)
            Orbit.Radial.Push(-input.Wheel.Y * DistancePerNotch);
    }
}
