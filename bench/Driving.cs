using Slipline.Content.Cars;
using Slipline.Content.Cars.Handling;
using Slipline.Content.TestStrip;
using Slipline.Engine.Physics;
using Slipline.Game.Vehicle;

namespace Slipline.Bench;

/// <summary>One physics step of 0.02 s, with everything that cars do in it.</summary>
[MemoryDiagnoser]
public class Driving
{
    private readonly GameHost _full = TestGame.Create(), _boxed = TestGame.Create();
    private readonly List<Torvik_CarControllerV3> _cars = [];

    /// <summary>Eight cars with engine, helpers and dress, going round in circles.</summary>
    [GlobalSetup(Target = nameof(EightFullCars))]
    public void AddFullCars()
    {
        AddFloor(_full);
        for (var i = 0; i < 8; i++)
        {
            var card = CarList.All[i % CarList.All.Count];
            var car = CarList.Build(card);
            car.Transform.Position = new Vector3(i * 60, 0, 0);
            _cars.Add(Chassis.Mount(car, card));
            TestServices.BringToLife(car, _full.Scenes.Active);
        }
        for (var i = 0; i < 200; i++) EightFullCars();
    }

    /// <summary>Sixty boxes on 240 wheels: traffic as dense as it gets.</summary>
    [GlobalSetup(Target = nameof(SixtyBoxedCars))]
    public void AddBoxedCars()
    {
        AddFloor(_boxed);
        for (var i = 0; i < 60; i++)
        {
            var car = new SceneObject("car") { Layer = Layers.Traffic, Transform = { Position = new Vector3(i % 10 * 5, 0, i / 10 * 9) } };
            car.Add(new BoxCollider { Size = new Vector3(1.8f, 1, 4.2f), Center = new Vector3(0, 0.85f, 0) });
            car.Add(new RigidBody { Mass = 1200, CenterOfMass = new Vector3(0, 0.45f, 0) });
            foreach (var x in (float[])[-0.8f, 0.8f])
                foreach (var z in (float[])[-1.3f, 1.3f])
                    new SceneObject("wheel", car) { Transform = { LocalPosition = new Vector3(x, 0.48f, z) } }.Add(new WheelCollider { Spring = 47000, MotorTorque = 60 });
            _boxed.Scenes.Active.Add(car);
        }
        _boxed.RunFrames(100);
    }

    [Benchmark]
    public void EightFullCars()
    {
        foreach (var car in _cars) car.OverrideInputs(0.3f, 0.6f, 0, 0);
        _full.Frame(TestGame.FrameSeconds);
    }

    [Benchmark]
    public void SixtyBoxedCars() => _boxed.Frame(TestGame.FrameSeconds);

    private static void AddFloor(GameHost host)
    {
        var floor = new SceneObject("floor") { Layer = Layers.Ground };
        floor.Add(new BoxCollider { Size = new Vector3(20000, 10, 20000), Center = new Vector3(0, -5, 0) });
        host.Scenes.Active.Add(floor);
    }
}
