/*
 * Builds a small car from a box, a rigid body and four tyre transforms, then drives it with
 * simulated arrow keys through one continuous run. Keys stay down until they are released, so each
 * phase starts from the motion that the last one left.
 */
using Slipline.Engine.Input;
using Slipline.Engine.Physics;
using Slipline.Game.Vehicle.RaycastCar;

namespace Slipline.Game.Tests.Vehicle;

public class RaycastCarTests
{
    [Fact]
    public void It_drives_turns_and_stops_by_the_arrow_keys()
    {
        var host = TestGame.Create();
        var floor = new SceneObject("floor");
        // The centre lies 5 m down and the box is 10 m high, so its top is at height 0.
        floor.Add(new BoxCollider { Size = new Vector3(2000, 10, 2000), Center = new Vector3(0, -5, 0) });
        host.Scenes.Active.Add(floor);
        var item = new SceneObject("car") { Transform = { Position = new Vector3(0, 0.5f, 0) } };
        item.Add(new BoxCollider { Size = new Vector3(1.6f, 0.5f, 4), Center = new Vector3(0, 0.3f, 0) });
        var body = item.Add(new RigidBody { Mass = 1000, AngularDamping = 1 });
        // The front pair comes first, because the first two are handed over below as the steerable
        // ones.
        Transform[] tires =
        [
            .. new Vector2[] { new(-0.8f, 1.3f), new(0.8f, 1.3f), new(-0.8f, -1.3f), new(0.8f, -1.3f) }.Select(place =>
                new SceneObject("tyre", item) { Transform = { LocalPosition = new Vector3(place.X, 0, place.Y) } }.Transform
            ),
        ];
        item.Add(
            new SimpleCarController
            {
                carRigidBody = body,
                tireTransforms = tires,
                steerableTireTransforms = tires[..2],
            }
        );
        host.Scenes.Active.Add(item);

        host.Input.Set(Key.Up, true);
        host.RunFrames(150);
        Assert.InRange(body.Velocity.Z, 15, 40);
        host.Input.Set(Key.Right, true);
        host.RunFrames(50);
        Assert.True(body.Position.X > 1);
        host.Input.Set(Key.Right, false);
        host.Input.Set(Key.Up, false);
        host.Input.Set(Key.Down, true);
        host.RunFrames(300);
        // The down key is still held, so it must brake to a standstill without going on into
        // reverse.
        Assert.Equal(0, body.Velocity.Length(), 0.1f);
    }
}
