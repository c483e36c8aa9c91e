using Slipline.Engine.Cameras;
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Engine.Scenes;

namespace Slipline.Content.TestStrip;

/// <summary>The plain car on four wheels, with a driver who listens to the keys and a camera that goes after it.</summary>
public static class TestCar
{
    private const float Mass = 1300;
    private const float SpringRoom = 0.12f;

    public static SceneObject Put(Scene scene, Vector3 position, Quaternion rotation)
    {
        var car = PlainCar.Build(Color.Hex(0xD8262C));
        car.Layer = Layers.Player;
        car.Transform.SetPositionAndRotation(position, rotation);
        car.Require<MeshRenderer>().MovesWithViewer = true;
        car.Add(new BoxCollider { Size = new Vector3(1.8f, 0.6f, 4.3f), Center = new Vector3(0, 0.62f, 0) });
        car.Add(new BoxCollider { Size = new Vector3(1.3f, 0.4f, 2), Center = new Vector3(0, 1.1f, -0.4f) });
        car.Add(new RigidBody { Mass = Mass, CenterOfMass = new Vector3(0, 0.42f, 0), AngularDamping = 1.2f, LinearDamping = 0.015f, IsContinuous = true });

        var models = car.GetAllInChildren<MeshRenderer>().Where(model => model.SceneObject != car).Select(static model => model.Transform).ToArray();
        var wheels = PlainCar.WheelPlaces.Select(place =>
        {
            var wheel = new SceneObject("spring", car) { Transform = { LocalPosition = place + new Vector3(0, SpringRoom, 0) } };
            return wheel.Add(new WheelCollider { Mass = Mass / 15, Radius = PlainCar.WheelRadius, Spring = 48000, Damper = 4800 });
        }).ToArray();
        car.Add(new TestDriver(wheels, models));
        scene.Add(car);
        scene.Add(ChaseCamera.Build(car.Transform));
        return car;
    }
}
