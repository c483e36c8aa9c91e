using Slipline.Content.Cars;
using Slipline.Content.Maps;
using Slipline.Engine.Drawing;
using Slipline.Engine.Injection;
using Slipline.Engine.Input;
using Slipline.Engine.Physics;
using Slipline.Game.Driving;
using Slipline.Game.Vehicle;

namespace Slipline.Tuning;

[Flags]
internal enum Keys
{
    None = 0,
    Gas = 1,
    Brake = 2,
    Left = 4,
    Right = 8,
    Handbrake = 16,
}

/// <summary>One car on an endless plain or on a map, driven by keys or a pad as in the game.</summary>
internal sealed class TestTrack
{
    private static readonly (Keys Control, Key Key)[] Keyboard =
    [
        (Keys.Gas, Key.Up),
        (Keys.Brake, Key.Down),
        (Keys.Left, Key.Left),
        (Keys.Right, Key.Right),
        (Keys.Handbrake, Key.Space),
    ];

    private readonly DriverKeys _keys;

    public TestTrack(PlayerCar card, float slope = 0, float framesPerSecond = 60, string? map = null, bool isHighway = false)
    {
        (Card, FrameSeconds, _keys) = (card, 1 / framesPerSecond, new DriverKeys(Host.Input));
        Host.Input.HasPad = true;
        Map = map == null ? null : OpenMap.Load(Host, map);
        var (position, rotation) = Map?.PlaceAt(0, 2) ?? (default, Angles.FromEuler(slope, 0, 0));
        if (Map == null)
            AddPlain(Host, rotation);
        Car = Put(card, position, rotation, isHighway ? StraightHighway.Bind : null);
        if (isHighway)
            Car.SceneObject.Add(new StraightHighway(Car));
        Hold(Keys.None, 1);
    }

    public GameHost Host { get; } = TestGame.Create();
    public PlayerCar Card { get; }
    public OpenMap? Map { get; }
    public Torvik_CarControllerV3 Car { get; }
    public float FrameSeconds { get; }
    public float Time { get; private set; }

    public Vector3 Place => Car.Body.Position;
    public float Speed => Car.SpeedKmh;

    /// <summary>In degrees, to the right of the starting direction.</summary>
    public float Heading => Angles.Delta(0, Angles.Heading(Car.Body.Rotation));

    public float Lean => Angles.Between(Car.Transform.Up, Vector3.UnitY);

    /// <summary>In degrees per second, positive to the right.</summary>
    public float Turning => Car.Body.AngularVelocity.Y * Angles.ToDegrees;

    /// <summary>Sideways acceleration in g.</summary>
    public float Cornering =>
        (Car.SmoothedAcceleration - Vector3.Normalize(Car.Body.Velocity) * Car.SmoothedAccelerationF).Length() / 9.81f;

    /// <summary>The largest drift angle and lean since the run-up.</summary>
    public float WidestSlide { get; set; }
    public float GreatestLean { get; private set; }

    /// <summary>Adds an endless plane through the origin.</summary>
    public static void AddPlain(GameHost host, Quaternion tilt)
    {
        var ground = new SceneObject("ground") { Layer = Layers.Ground, Transform = { Rotation = tilt } };
        ground.Add(new BoxCollider { Size = new Vector3(20000, 10, 20000), Center = new Vector3(0, -5, 0) });
        host.Scenes.Active.Add(ground);
    }

    /// <summary>Holds keys for some seconds, or until the condition holds, and returns the time that passed.</summary>
    public float Hold(Keys keys, float seconds, Func<bool>? until = null, Action? each = null)
    {
        foreach (var (control, key) in Keyboard)
            Host.Input.Set(key, (keys & control) != 0);
        var frames = 0;
        for (; frames < MathF.Round(seconds / FrameSeconds) && until?.Invoke() != true; frames++)
        {
            _keys.Read(FrameSeconds);
            Car.OverrideInputs(Math.Clamp(_keys.Steer + _keys.Stick, -1, 1), _keys.Throttle, _keys.Brake, _keys.Handbrake);
            Host.Frame(FrameSeconds);
            Time += FrameSeconds;
            if (Speed > 20)
                WidestSlide = MathF.Max(WidestSlide, Car.DriftAngleAbs);
            GreatestLean = MathF.Max(GreatestLean, Lean);
            each?.Invoke();
        }
        return frames * FrameSeconds;
    }

    /// <summary>Like <see cref="Hold"/>, with the pad's stick and right trigger.</summary>
    public void Push(float stick, float trigger, float seconds)
    {
        SetPad(stick, trigger);
        Hold(Keys.None, seconds);
        SetPad(0, 0);
    }

    /// <summary>Accelerates the car through its gears to a speed, and moves it to the start without slowing it.</summary>
    public TestTrack RunUp(float kmh)
    {
        Hold(Keys.Gas, 90, until: () => Speed >= kmh);
        Car.Body.Position = Place with { X = 0, Z = 0 };
        (WidestSlide, GreatestLean) = (0, 0);
        return this;
    }

    /// <summary>
    /// Adds a wall across the car's path, at an angle to the right. Like those of the maps, it consists of pieces of a few
    /// metres.
    /// </summary>
    public void AddWall(float distance, float angle)
    {
        var mesh = new MeshBuilder();
        for (var i = 0u; i < 150; i++)
        {
            mesh.Point(new Vector3(0, -1.5f, i * 4f - 100), Vector3.UnitX);
            mesh.Point(new Vector3(0, 5, i * 4f - 100), Vector3.UnitX);
            if (i > 0)
                mesh.Quad(i * 2 - 1, i * 2 + 1, i * 2, i * 2 - 2);
        }
        var wall = new SceneObject("wall")
        {
            Layer = Layers.Wall,
            Transform = { Position = new Vector3(0, 0, distance), Rotation = Angles.FromEuler(0, angle, 0) },
        };
        wall.Add(new MeshCollider { Mesh = mesh.Build("wall") });
        Host.Scenes.Active.Add(wall);
    }

    public Torvik_CarControllerV3 Put(PlayerCar card, Vector3 position, Quaternion rotation, Action<Bindings>? map = null)
    {
        var car = CarList.Build(card);
        var controller = Chassis.Mount(car, card);
        Stance.InUse?.ApplyTo(StanceRig.Add(car, card));
        car.Transform.SetPositionAndRotation(position, rotation);
        CarServices.BringToLife(car, Host.Scenes.Active, map);
        controller.SetIsAutomaticGearbox(true);
        return controller;
    }

    private void SetPad(float stick, float trigger)
    {
        Host.Input.Set(PadAxis.LeftX, stick);
        Host.Input.Set(PadAxis.RightTrigger, trigger);
    }
}
