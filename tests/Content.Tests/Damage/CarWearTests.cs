/*
 * Rams a car once or twice and checks the dented nose, the bent wheel and the repair. Ram can be
 * repeated because it stops the car, places a block relative to where the car now stands, runs the
 * hit and removes the block. One test expects the repair to restore the noted objects, the other
 * expects damage to add up while the wheel recovers.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Physics;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;
using Slipline.Tuning;

namespace Slipline.Content.Tests.Damage;

public sealed class CarWearTests
{
    /// <summary>A head-on hit on the left corner, and then the pit stop.</summary>
    [Fact]
    public void A_repair_takes_back_all_that_a_hard_hit_has_done_to_the_looks()
    {
        var track = new TestTrack(CarList.All[0]);
        var (car, condition) = (track.Car, track.Car.SceneObject.Require<CarCondition>());
        var shell = car.SceneObject.Require<CarModel>().Shell;
        var (mesh, paint, camber) = (shell.Mesh, shell.Materials[(int)CarSlot.Paint], car.FrontLeftWheel.Camber);

        Ram(track);
        condition.Show(0.3f);
        track.Host.RunFrames(20);

        Assert.NotSame(mesh, shell.Mesh);
        Assert.NotSame(paint, shell.Materials[(int)CarSlot.Paint]);
        Assert.InRange(car.FrontLeftWheel.Camber, camber + 4, camber + 20);
        Assert.Equal(camber, car.FrontRightWheel.Camber);

        // The checks follow without a frame in between, so the repair must be finished when Show
        // returns.
        condition.Show(1);

        Assert.Same(mesh, shell.Mesh);
        Assert.Same(paint, shell.Materials[(int)CarSlot.Paint]);
        Assert.Equal(camber, car.FrontLeftWheel.Camber);
    }

    /// <summary>Campaign races have no repair: a wheel that leans for minutes would look like a fault.</summary>
    [Fact]
    public void Each_hard_hit_crushes_the_nose_further_and_the_bent_wheel_straightens_on_the_way()
    {
        var track = new TestTrack(CarList.All[0]);
        var lamps = track.Car.SceneObject.Require<CarModel>().Lamps[CarSlot.HeadLamp].Places;
        var (whole, camber) = (Nose(), track.Car.FrontLeftWheel.Camber);

        Ram(track);
        track.Host.RunFrames(20);
        var once = Nose();
        Ram(track);
        track.Host.RunFrames(20);
        Assert.InRange(whole - once, 0.05f, 0.35f);
        // The second hit is measured from the state after the first, so it must push the lamps at
        // least 2 cm further.
        Assert.InRange(once - Nose(), 0.02f, 0.25f);

        track.Host.RunFrames(700);
        // The wheel recovers only in part: 1 to 3 degrees of the bend remain.
        Assert.InRange(track.Car.FrontLeftWheel.Camber, camber + 1, camber + 3);

        // Position of the headlamp pushed back furthest. It is local to the car, so the car's own
        // movement does not count.
        float Nose() => lamps.Min(static lamp => lamp.Transform.LocalPosition.Z);
    }

    private static void Ram(TestTrack track)
    {
        var place = track.Car.Transform.TransformPoint(new(-0.9f, 0.1f, 7));
        var ram = new SceneObject("ram")
        {
            Layer = Layers.Traffic,
            Transform = { Position = place, Rotation = track.Car.Transform.Rotation },
        };
        ram.Add(new BoxCollider { Size = new(1.2f, 0.6f, 4), Center = new(0, 0.55f, 0) });
        var body = ram.Add(new RigidBody { Mass = 1500, UseGravity = false });
        track.Host.Scenes.Active.Add(ram);
        (track.Car.Body.Velocity, track.Car.Body.AngularVelocity) = (default, default);
        // Relative to a car just brought to rest, so both hits come in at the same speed.
        body.Velocity = track.Car.Transform.Forward * -25;
        track.Host.RunFrames(30);
        // Otherwise this block would still be in the way of the next hit.
        ram.Destroy();
    }
}
