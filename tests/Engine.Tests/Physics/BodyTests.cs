/*
 * Drives rigid bodies on a flat floor and compares their motion with simple mechanics. FlatWorld
 * supplies the boxes and runs whole physics steps of 0.02 seconds, and one test runs shorter
 * frames to see the poses in between. Many bodies start high up or without gravity, so that the
 * floor does not disturb them. The last test leaves motion aside and checks casts and overlaps
 * against two fixed boxes.
 */
using Slipline.Engine.Physics;

namespace Slipline.Engine.Tests.Physics;

public class BodyTests
{
    private readonly FlatWorld _ground = new();

    [Fact]
    public void Forces_act_in_the_very_step_they_are_given()
    {
        var body = _ground.Box(new Vector3(0, 50, 0));
        body.UseGravity = false;
        body.Mass = 2;
        body.AngularDamping = 0;
        // 100 on a mass of 2 for 0.02 seconds adds a speed of 1. The velocity change below ignores
        // the mass.
        body.AddForce(new Vector3(100, 0, 0));
        body.AddForce(new Vector3(0, 0, 3), ForceMode.VelocityChange);
        _ground.Steps(1);
        Assert.Equal(1, body.Velocity.X, 4);
        Assert.Equal(3, body.Velocity.Z, 4);
        Assert.InRange(body.Position.X, 0.01f, 0.02f);
        _ground.Steps(1);
        // The speed is still 1 after a second step, so a force lasts for one step only.
        Assert.Equal(1, body.Velocity.X, 4);

        // An impulse to the right at the front turns the body to the right.
        body.AddForceAt(new Vector3(1, 0, 0), body.Position + Vector3.UnitZ, ForceMode.Impulse);
        _ground.Steps(1);
        Assert.True(body.AngularVelocity.Y > 0.1f);
    }

    [Fact]
    public void A_falling_box_comes_to_rest_on_the_floor()
    {
        var body = _ground.Box(new Vector3(0, 3, 0));
        _ground.Steps(1);
        Assert.Equal(-9.81f * 0.02f, body.Velocity.Y, 3);
        _ground.Steps(150);
        // Half the height of the box: its centre rests 0.5 above the floor.
        Assert.Equal(0.5f, body.Position.Y, 0.02f);
        Assert.True(body.Velocity.Length() < 0.01f);
    }

    [Fact]
    public void A_heap_falls_in_the_same_way_whatever_lies_elsewhere()
    {
        // Eight runs with zero to seven far boxes must give one and the same text.
        Assert.Single(Enumerable.Range(0, 8).Select(Fall).Distinct());

        static string Fall(int others)
        {
            var world = new FlatWorld();
            for (var i = 0; i < others; i++)
                world.Box(new Vector3(500, 0.5f, i * 5));
            var heard = new List<string>();
            // The boxes share one list, so the order of events across the whole heap is compared
            // too, not just each box's own.
            var heap = Enumerable
                .Range(0, 12)
                .Select(i => world.Box(new Vector3(i % 3 * 0.6f, 1 + i, i % 2 * 0.5f), others: new ContactRecorder { Heard = heard }))
                .ToList();
            world.Steps(150);
            return string.Join(' ', [.. heap.Select(static box => $"{box.Position}"), .. heard]);
        }
    }

    [Fact]
    public void Frames_see_poses_between_the_steps_and_steps_see_the_true_one()
    {
        // Collects, in each fixed step, the gap between the transform and the body's true
        // position.
        var seen = new List<float>();
        var body = _ground.Box(
            new Vector3(0, 50, 0),
            others: new Probe(self => seen.Add(self.Transform.Position.X - self.Get<RigidBody>()!.Position.X))
        );
        body.UseGravity = false;
        body.Velocity = new Vector3(50, 0, 0);
        _ground.Steps(2);
        var last = body.Transform.Position.X;
        for (var i = 0; i < 20; i++)
        {
            // With 200 frames and 50 steps per second, each frame moves the body by a quarter of a step.
            _ground.Host.Frame(0.005f);
            // 50 per second over 0.005 seconds is 0.25.
            Assert.Equal(0.25f, body.Transform.Position.X - last, 0.002f);
            last = body.Transform.Position.X;
        }
        Assert.All(seen, static gap => Assert.Equal(0, gap));

        // A written position applies at once. Neither the interpolation nor the next step may restore the old one.
        _ground.Host.Frame(0.005f);
        var turn = body.Rotation;
        body.Transform.Position = new Vector3(-300, 60, 5);
        Assert.Equal(new Vector3(-300, 60, 5), body.Position);
        // The ray finds the box before another step has run, so queries see a written position at
        // once.
        Assert.True(_ground.Physics.RayCast(new Vector3(-300, 70, 5), -Vector3.UnitY, 20, out var hit) && hit.Collider.Body == body);
        for (var i = 0; i < 6; i++)
        {
            _ground.Host.Frame(0.005f);
            // Six frames make 0.03 seconds, or at most 1.5 at this speed. A return of the old pose
            // would lie far outside.
            Assert.InRange(body.Transform.Position.X, -300, -298);
        }
        Assert.Equal(turn, body.Rotation);
        Assert.Equal(50, body.Velocity.X, 3);
    }

    private sealed class Probe(Action<Component> look) : Component, IFixedUpdate
    {
        public void FixedUpdate() => look(this);
    }

    [Fact]
    public void A_kinematic_body_pushes_others_with_its_speed()
    {
        var wagon = _ground.Box(new Vector3(-3, 0.5f, 0));
        wagon.IsKinematic = true;
        var crate = _ground.Box(new Vector3(0, 0.5f, 0));
        // The wagon is moved by 0.1 after each step. Its velocity of 5 is never set, it follows
        // from the written positions.
        _ground.Steps(100, () => wagon.Transform.Position += new Vector3(5 * 0.02f, 0, 0));
        Assert.Equal(5, wagon.Velocity.X, 0.5f);
        // The centres of touching boxes are 1 apart; 0.85 leaves room for slight overlap.
        Assert.True(crate.Position.X > wagon.Position.X + 0.85f);
        Assert.InRange(crate.Velocity.X, 4, 7);
    }

    [Fact]
    public void An_offset_centre_of_mass_may_move_while_the_object_stays()
    {
        var body = _ground.Box(new Vector3(0, 50, 0), new Vector3(2, 1, 4));
        body.UseGravity = false;
        _ground.Steps(1);
        Assert.Equal(Vector3.Zero, body.CenterOfMass);
        body.CenterOfMass = new Vector3(0.5f, -0.3f, 0);
        _ground.Steps(1);
        Assert.Equal(new Vector3(0, 50, 0), body.Position);
        // Aims just inside the left edge. Had the shape moved by 0.5 along with the centre of
        // mass, the ray would miss it.
        Assert.True(_ground.Physics.RayCast(new Vector3(-0.9f, 60, 1.9f), -Vector3.UnitY, 20, out var hit));
        Assert.Equal(50.5f, hit.Point.Y, 3);

        // After the centre of mass has moved, an impulse at the object's origin turns the body.
        body.AddForceAt(new Vector3(0, 0, 5), body.Position, ForceMode.Impulse);
        _ground.Steps(1);
        Assert.True(body.AngularVelocity.Y > 0.1f);
        var spin = body.AngularVelocity;
        // Moving the centre back must keep the spin.
        body.CenterOfMass = default;
        _ground.Steps(1);
        Assert.Equal(spin.Y, body.AngularVelocity.Y, 0.01f);
    }

    [Fact]
    public void Damping_is_measured_per_second_and_spin_has_a_limit()
    {
        var body = _ground.Box(new Vector3(0, 500, 0));
        body.UseGravity = false;
        (body.LinearDamping, body.AngularDamping, body.MaxAngularSpeed) = (0.5f, 0, 3);
        body.Velocity = new Vector3(10, 0, 0);
        body.AngularVelocity = new Vector3(0, 20, 0);
        _ground.Steps(50);
        // 50 steps are one second, so the speed falls to 10 · e^-0.5, about 6.07. The spin of 20
        // is cut to its limit of 3.
        Assert.Equal(10 * MathF.Exp(-0.5f), body.Velocity.X, 0.05f);
        Assert.Equal(3, body.AngularVelocity.Y, 3);
    }

    [Fact]
    public void Casts_find_the_nearest_collider_of_the_asked_layers()
    {
        // The wall's front lies at z = 9.5 and the car's at z = 4, with the car hiding part of the
        // wall.
        var wall = _ground.Box(new Vector3(0, 5, 10), new Vector3(4, 4, 1), Layers.Wall);
        var car = _ground.Box(new Vector3(0, 5, 5), new Vector3(2, 2, 2), Layers.Player);
        wall.IsKinematic = car.IsKinematic = true;
        var from = new Vector3(0, 5, 0);
        var physics = _ground.Physics;

        Assert.True(physics.RayCast(from, Vector3.UnitZ, 100, out var hit) && hit.Collider.Body == car);
        Assert.Equal((4f, -Vector3.UnitZ), (hit.Distance, hit.Normal));
        Assert.True(physics.RayCast(from, Vector3.UnitZ, 100, out hit, Layers.Mask(Layers.Wall)) && hit.Collider.Body == wall);
        Assert.True(physics.RayCast(from, Vector3.UnitZ, 100, out hit, ignored: car) && hit.Collider.Body == wall);
        // Ends 0.1 before the car.
        Assert.False(physics.RayCast(from, Vector3.UnitZ, 3.9f, out _));
        Assert.False(physics.LineCast(from, new Vector3(0, 5, 9), out _, Layers.Mask(Layers.Ground)));
        Assert.True(physics.RayCast(new Vector3(7, 1000, 7), -Vector3.UnitY, 3000, out hit, Layers.Mask(Layers.Ground)));
        Assert.Equal(1000, hit.Distance, 0.01f);

        // A long box that is rotated by 45 degrees reaches further ahead and further to the side.
        var turned = Angles.FromEuler(0, 45, 0);
        Assert.True(physics.BoxCast(from, new Vector3(0.5f, 0.5f, 0.5f), turned, Vector3.UnitZ, 100, out hit));
        // Turned by 45 degrees, the half size of 0.5 reaches 0.7071 ahead, so contact comes that
        // much earlier.
        Assert.Equal(4 - 0.7071f, hit.Distance, 0.01f);
        Assert.Equal(4, hit.Point.Z, 0.01f);
        Assert.Equal(-1, hit.Normal.Z, 0.01f);
        // The car's side is at x = 1. The turned box reaches in to 0.89 and strikes it, while the
        // straight one below reaches only 1.1 and passes on to the wall.
        Assert.True(
            physics.BoxCast(new Vector3(1.6f, 5, 0), new Vector3(0.5f, 0.5f, 0.5f), turned, Vector3.UnitZ, 100, out hit)
                && hit.Collider.Body == car
        );
        Assert.True(
            physics.BoxCast(new Vector3(1.6f, 5, 0), new Vector3(0.5f, 0.5f, 0.5f), Quaternion.Identity, Vector3.UnitZ, 100, out hit)
                && hit.Collider.Body == wall
        );

        var found = new List<Collider>();
        // The sphere spans z from 5.5 to 8.5, between the car's back at 6 and the wall's front at
        // 9.5, so it finds only the car.
        Assert.Equal(1, physics.OverlapSphere(new Vector3(0, 5, 7), 1.5f, found));
        Assert.Equal(2, physics.OverlapCapsule(new Vector3(0, 5, 5), new Vector3(0, 5, 9), 0.6f, found));
        // Each call appends to the list without clearing it, hence the car twice.
        Assert.Equal([car, car, wall], found.Select(static collider => collider.Body));
    }
}
