using Slipline.Engine.Input;
using Slipline.Game.Vehicle;

namespace Slipline.Content.TestStrip;

/// <summary>Drives by arrows or WASD, with Space for the handbrake, Q for drift mode and R to stand the car on its wheels again.</summary>
internal sealed class TestDriver(Torvik_CarControllerV3 car) : Component, IUpdate
{
    public void Update()
    {
        var input = Host.Input;
        car.OverrideInputs(Held(Key.Right, Key.D) - Held(Key.Left, Key.A), Held(Key.Up, Key.W), Held(Key.Down, Key.S), Held(Key.Space, Key.Space));
        if (input.WasPressed(Key.R)) car.Teleport(Transform.Position + Vector3.UnitY, Angles.FromEuler(0, Angles.Heading(Transform.Rotation), 0));
        if (!input.WasPressed(Key.Q)) return;
        if (car.IsDriftModeTurnedOn) car.TurnOffDriftMode();
        else car.TurnOnDriftMode();

        float Held(Key key, Key other) => input.IsDown(key) || input.IsDown(other) ? 1 : 0;
    }
}
