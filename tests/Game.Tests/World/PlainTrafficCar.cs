/*
 * Builds a drivable traffic car from a box, a rigid body and four wheels, with the floor that it
 * stands on. The floor joins the scene at once, while the car is returned outside it.
 */
using Slipline.Engine.Physics;
using Slipline.Game.World;

namespace Slipline.Game.Tests.World;

/// <summary>A traffic car of boxes, for a flat floor.</summary>
internal static class PlainTrafficCar
{
    /// <summary>Adds the floor. The caller adds the car, once it has all its components.</summary>
    public static SimpleCarController OnFloor(GameHost host, float mass, bool isHeavy = false)
    {
        var floor = new SceneObject("floor") { Layer = Layers.Ground };
        floor.Add(new BoxCollider { Size = new(4000, 10, 4000), Center = new(0, -5, 0) });
        host.Scenes.Active.Add(floor);

        var car = new SceneObject("car") { Layer = Layers.Traffic };
        car.Add(new BoxCollider { Size = new(1.8f, 0.8f, 4.2f), Center = new(0, 0.75f, 0) });
        // This query is lazy: the wheels are created when the list below is filled. Going through
        // it a second time would attach four more to the car.
        var wheels =
            from x in (float[])[-0.8f, 0.8f]
            from z in (float[])[-1.3f, 1.3f]
            select new SceneObject("wheel", car) { Transform = { LocalPosition = new(x, 0.35f, z) } }.Add<SimpleCarWheel>();
        return car.Add(
            new SimpleCarController
            {
                Rigidbody = car.Add(new RigidBody { Mass = mass }),
                Wheels = [.. wheels],
                Config = new() { MaxForwardSpeedKmh = 100, IsHeavy = isHeavy },
            }
        );
    }
}
