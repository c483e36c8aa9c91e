using Slipline.Content.Cars;
using Slipline.Content.Maps;
using Slipline.Engine.Physics;
using Slipline.Game.Vehicle;
using Slipline.Tuning;

namespace Slipline.Bench;

/// <summary>Measures a physics step of 0.02 s with many cars.</summary>
[MemoryDiagnoser]
public class Driving
{
    private readonly GameHost _full = TestGame.Create(),
        _boxed = TestGame.Create();
    private readonly List<Torvik_CarControllerV3> _cars = [];
    private OpenMap _map = null!;

    /// <summary>Eight full cars, one behind the other along the coast.</summary>
    [GlobalSetup(Target = nameof(EightFullCars))]
    public void AddFullCars()
    {
        _map = OpenMap.Load(_full, "coast");
        for (var i = 0; i < 8; i++)
        {
            var card = CarList.All[i % CarList.All.Count];
            var car = CarList.Build(card);
            var (position, rotation) = _map.PlaceAt(i * 200, 2);
            car.Transform.SetPositionAndRotation(position, rotation);
            _cars.Add(Chassis.Mount(car, card));
            CarServices.BringToLife(car, _full.Scenes.Active);
        }
        for (var i = 0; i < 200; i++)
            EightFullCars();
    }

    /// <summary>Sixty box-shaped cars on 240 wheels, as in the densest traffic.</summary>
    [GlobalSetup(Target = nameof(SixtyBoxedCars))]
    public void AddBoxedCars()
    {
        TestTrack.AddPlain(_boxed, Quaternion.Identity);
        for (var i = 0; i < 60; i++)
        {
            var car = new SceneObject("car") { Layer = Layers.Traffic, Transform = { Position = new Vector3(i % 10 * 5, 0, i / 10 * 9) } };
            car.Add(new BoxCollider { Size = new Vector3(1.8f, 1, 4.2f), Center = new Vector3(0, 0.85f, 0) });
            car.Add(new RigidBody { Mass = 1200, CenterOfMass = new Vector3(0, 0.45f, 0) });
            foreach (var x in (float[])[-0.8f, 0.8f])
            foreach (var z in (float[])[-1.3f, 1.3f])
                new SceneObject("wheel", car) { Transform = { LocalPosition = new Vector3(x, 0.48f, z) } }.Add(
                    new WheelCollider { Spring = 47000, MotorTorque = 60 }
                );
            _boxed.Scenes.Active.Add(car);
        }
        _boxed.RunFrames(100);
    }

    [Benchmark]
    public void EightFullCars()
    {
        foreach (var car in _cars)
        {
            var aim = _map.Curve.At((_map.Curve.Project(car.Body.Position).Distance + 30) % _map.Curve.Length).Position - car.Body.Position;
            var off = Angles.Signed(car.Transform.Forward with { Y = 0 }, aim with { Y = 0 }, Vector3.UnitY);
            car.OverrideInputs(off / 8, car.SpeedKmh < 130 ? 1 : 0, 0, 0);
        }
        _full.Frame(TestGame.FrameSeconds);
    }

    [Benchmark]
    public void SixtyBoxedCars() => _boxed.Frame(TestGame.FrameSeconds);
}
