/*
 * Builds a small world with a ground box and one car, and steps it frame by frame under given
 * controls. Construction puts the car into the scene and lets it settle, so a test starts with a
 * car at rest. After that, Drive is the way time passes: it sets the inputs, runs a frame and
 * advances Time, and Restart goes through it too.
 */
using Slipline.Content.Cars;
using Slipline.Content.Cars.Handling;
using Slipline.Content.TestStrip;
using Slipline.Engine.Physics;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Tests.Cars;

/// <summary>An endless flat track, one car, and a driver who does as he is told.</summary>
internal sealed class TestTrack
{
    public const float Step = 0.02f;

    public TestTrack(string name, float slope = 0, float frameSeconds = Step)
    {
        FrameSeconds = frameSeconds;
        Host = TestGame.Create();
        var ground = new SceneObject("ground") { Layer = Layers.Ground };
        // The box is 10 m thick and centred 5 m down, so its top passes through the origin, also
        // when the ground is tilted.
        ground.Add(new BoxCollider { Size = new Vector3(20000, 10, 20000), Center = new Vector3(0, -5, 0) });
        ground.Transform.Rotation = Angles.FromEuler(slope, 0, 0);
        Host.Scenes.Active.Add(ground);

        var card = CarList.All.First(car => car.Name == name);
        var car = CarList.Build(card);
        Car = Chassis.Mount(car, card);
        car.Transform.Rotation = ground.Transform.Rotation;
        TestServices.BringToLife(car, Host.Scenes.Active);
        // One second on the handbrake lets the car drop onto its wheels. Time therefore starts at
        // about 1, not at 0.
        Drive(1, handbrake: 1);
    }

    public GameHost Host { get; }
    public Torvik_CarControllerV3 Car { get; }
    public float FrameSeconds { get; }
    public float Time { get; private set; }
    public float Heading => Angles.Heading(Car.Body.Rotation);
    public float Lean => Angles.Between(Car.Transform.Up, Vector3.UnitY);

    /// <summary>Holds the controls for some seconds, or until something has happened; gives the seconds that passed.</summary>
    public float Drive(float seconds, float steer = 0, float gas = 0, float brake = 0, float handbrake = 0, Func<bool>? until = null, Action? each = null)
    {
        var from = Time;
        // The small margin absorbs rounding in the summed time, which could otherwise add a frame:
        // 0.3 s at 0.02 s is 15 frames. The condition is asked before each frame, so one that
        // already holds gives 0 seconds.
        while (Time - from < seconds - 1e-4f && until?.Invoke() != true)
        {
            Car.OverrideInputs(steer, gas, brake, handbrake);
            Host.Frame(FrameSeconds);
            Time += FrameSeconds;
            each?.Invoke();
        }
        return Time - from;
    }

    public void AddWall(float distance)
    {
        var wall = new SceneObject("wall") { Layer = Layers.Wall };
        wall.Add(new BoxCollider { Size = new Vector3(100, 4, 1) });
        // The wall is 1 m thick, so its near face stands half a metre before the distance: 59.5
        // for 60.
        wall.Transform.Position = new Vector3(0, 2, distance);
        Host.Scenes.Active.Add(wall);
    }

    /// <summary>Back at the start, and up to a speed.</summary>
    public void Restart(float kmh)
    {
        Car.Teleport(new Vector3(0, 0.05f, 0), Quaternion.Identity);
        Drive(0.5f);
        // After 60 s this gives up without failing, and the car may then be slower than asked.
        Drive(60, gas: 1, until: () => Car.SpeedKmh >= kmh);
    }
}
