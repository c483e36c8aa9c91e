/*
 * Rams a car's left front corner, shows a poor condition, then shows condition 1 and compares the
 * looks with those noted at the start. The mesh, paint and camber must be noted before Ram runs,
 * because the hit replaces or changes them.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Physics;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;
using Slipline.Tuning;

namespace Slipline.Content.Tests.Cars;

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

        // No frames run between this call and the checks, so Show itself must put back the same
        // objects, not equal copies.
        condition.Show(1);

        Assert.Same(mesh, shell.Mesh);
        Assert.Same(paint, shell.Materials[(int)CarSlot.Paint]);
        Assert.Equal(camber, car.FrontLeftWheel.Camber);
    }

    private static void Ram(TestTrack track)
    {
        // The block is 1.2 m wide, so it spans -1.5 to -0.3 m across the car and misses the right
        // wheel, whose camber must not change.
        var place = track.Car.Transform.TransformPoint(new(-0.9f, 0.1f, 7));
        var ram = new SceneObject("ram") { Layer = Layers.Traffic, Transform = { Position = place } };
        ram.Add(new BoxCollider { Size = new(1.2f, 0.6f, 4), Center = new(0, 0.55f, 0) });
        var body = ram.Add(new RigidBody { Mass = 1500, UseGravity = false });
        track.Host.Scenes.Active.Add(ram);
        body.Velocity = track.Car.Transform.Forward * -25;
        track.Host.RunFrames(30);
    }
}
