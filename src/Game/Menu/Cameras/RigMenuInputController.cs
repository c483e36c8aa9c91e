/*
 * Turns pointer drags, right-stick deflection and wheel notches into pushes on the orbit's axes at
 * each update. Until SetDependencies has run, the drag counts as zero, while stick and wheel still
 * work through Host.Input.
 */
using Slipline.Engine.Cameras;
using Slipline.Game.Driving;

namespace Slipline.Game.Menu;

/// <summary>Lets the pointer, the wheel and the pad's right stick turn a camera around the car.</summary>
public sealed class RigMenuInputController : Component, IUpdate
{
    private const float DegreesPerPicture = 200;
    private const float StickDegreesPerSecond = 120;
    private const float DistancePerNotch = 0.06f;

    private IInput? _input;

    public required OrbitBody Orbit { get; init; }

    public void SetDependencies(IInput input) => _input = input;

    public void TriggerRecentering(string axisName) => Orbit.Recentre(axisName);

    public void Update()
    {
        var input = Host.Input;
        var pixels = _input is { IsPointerDown: true } ? _input.MousePixelsDelta : Vector2.Zero;
        // Dividing by the screen height makes a drag independent of resolution: half the height
        // gives 0.5 * 200 = 100 on either axis.
        var drag = new Vector2(pixels.X, -pixels.Y) / input.ScreenSize.Y * DegreesPerPicture;
        var stick = new Vector2(input.Axis(Engine.Input.PadAxis.RightX), -input.Axis(Engine.Input.PadAxis.RightY));
        // The length is compared squared, so a deflection of up to 0.2 is ignored as drift.
        if (stick.LengthSquared() > 0.04f)
            drag += stick * (StickDegreesPerSecond * Host.Clock.UnscaledDeltaTime);
        Orbit.Horizontal.Push(drag.X);
        Orbit.Vertical.Push(drag.Y);
        if (input.Wheel.Y != 0 && Host.Ui.Hit(input.Pointer) == null)
            Orbit.Radial.Push(-input.Wheel.Y * DistancePerNotch);
    }
}
