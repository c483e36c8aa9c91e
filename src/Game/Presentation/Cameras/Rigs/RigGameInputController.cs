/*
 * Adds drag and stick movement into one turn per frame and pushes it to the orbit's two axes.
 */
using Slipline.Engine.Cameras;
using Slipline.Engine.Input;
using Slipline.Game.Driving;

namespace Slipline.Game.Presentation;

/// <summary>Lets the player look around the car in a race, by dragging or with the pad's right stick.</summary>
public sealed class RigGameInputController : Component, IUpdate
{
    private const float DegreesPerPicture = 200;
    private const float StickDegreesPerSecond = 180;
    private const float StickDeadZone = 0.2f;

    private IInput _input = null!;

    public required OrbitBody Orbit { get; init; }

    public void SetDependencies(IInput input) => _input = input;

    public void Update()
    {
        // Both axes are divided by the height, so they turn equally fast: dragging half the height
        // gives 100 degrees.
        var turn = _input.MouseOrbitDelta / Host.Input.ScreenSize.Y * DegreesPerPicture;
        var stick = new Vector2(Host.Input.Axis(PadAxis.RightX), Host.Input.Axis(PadAxis.RightY));
        // A rate, unlike the drag, so it is multiplied by frame time: full tilt for 1/60 s gives 3
        // degrees.
        if (stick.Length() > StickDeadZone)
            turn += stick * (StickDegreesPerSecond * Host.Clock.UnscaledDeltaTime);
        Orbit.Horizontal.Push(turn.X);
        Orbit.Vertical.Push(-turn.Y);
    }
}
