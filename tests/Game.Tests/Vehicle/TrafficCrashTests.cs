/*
 * Lets a plain box on a given layer run into a traffic car and checks turning, stunning, rolling,
 * skidding and recovery. AddCar builds the traffic car together with its TrafficCarImpact, and
 * AddOther places the box behind it and sets it moving. The tests then advance frame by frame: the
 * controller gets its input and its physics update before the host runs the frame. Since a
 * reaction can come and go within a run, many tests record extremes on the way instead of reading
 * only the last state.
 */
using Slipline.Engine.Physics;
using Slipline.Game.Tests.World;
using Slipline.Game.Vehicle;
using Slipline.Game.World;

namespace Slipline.Game.Tests.Vehicle;

/// <summary>A player's car of 1.2 t runs into the tail of a traffic car on a flat floor.</summary>
public class TrafficCrashTests
{
    private const float PlayerMass = 1200;

    private readonly GameHost _host = TestGame.Create();

    [Theory]
    [InlineData(1300, false, 20)]
    [InlineData(7000, true, 4)]
    public void A_hard_hit_turns_any_car_and_stops_its_driver_for_a_while(float mass, bool isHeavy, float leastTurn)
    {
        var car = AddCar(mass, isHeavy);
        var player = AddPlayer(speed: 28);
        var turned = 0f;
        for (var frame = 0; frame < 100; frame++)
        {
            Drive(car);
            // Both cars start facing along Z, so this is the turn in degrees. The largest is kept,
            // as the car may swing back.
            turned = MathF.Max(turned, Angles.Between(Vector3.UnitZ, car.Transform.Forward));
        }
        Assert.InRange(turned, leastTurn, 180);
        Assert.True(car.IsStunned);
        // Both boxes are 4.2 m long, so 5 m between centres leaves a gap if they are still in
        // line.
        Assert.True(Vector3.Distance(player.Position, car.Rigidbody.Position) > 5, "The cars did not part.");

        for (var frame = 0; frame < 400; frame++)
            Drive(car);
        Assert.False(car.IsStunned);
        // The throttle was held all along, so speed after the stun shows that the driver's input
        // counts again.
        Assert.InRange(car.SpeedKmh, 10, 200);
    }

    [Fact]
    public void A_car_that_is_rammed_from_behind_throws_its_tail_up()
    {
        var car = AddCar(1300, isHeavy: false);
        var body = new SceneObject("body", car.SceneObject).Transform;
        car.SceneObject.Add(new TrafficCarSway(car.SceneObject.Require<TrafficCarImpact>(), body, frequency: 1.5f));
        AddPlayer(speed: 10);
        var steepest = 0f;
        for (var frame = 0; frame < 100; frame++)
        {
            Drive(car);
            // Positive when the nose points down. The accepted range of 0.04 to 0.25 is a pitch of
            // about 2 to 14 degrees.
            steepest = MathF.Max(steepest, -body.Forward.Y);
        }
        Assert.True(car.IsStunned);
        Assert.InRange(steepest, 0.04f, 0.25f);
    }

    /// <summary>Left to the physics, it would stand on its nose, or glide on as if on ice.</summary>
    [Fact]
    public void A_car_that_a_crash_turns_over_comes_down_on_its_wheels_and_slides_to_a_halt()
    {
        var car = AddCar(1300, isHeavy: false);
        var player = AddPlayer(speed: 30);
        var (lowestUp, secondsOver, highest, fastest, rest) = (1f, 0f, 0f, 0f, 0f);
        // The car isn't skidding before the hit, so the first 50 frames run regardless. After that
        // the loop ends when the skid does.
        for (var frame = 0; frame < 400 && (frame < 50 || car.IsSkidding); frame++)
        {
            Drive(car);
            // The other car is taken away after the hit, so that it can't get in the way of the
            // roll.
            if (frame == 30)
                player.SceneObject.Destroy();
            var up = car.Transform.Up.Y;
            lowestUp = MathF.Min(lowestUp, up);
            // An up value below 0.8 is a tilt of more than 37 degrees. The time spent beyond it is
            // summed up.
            secondsOver += up < 0.8f ? _host.Clock.FixedDeltaTime : 0;
            highest = MathF.Max(highest, car.Rigidbody.Position.Y);
            fastest = MathF.Max(fastest, car.Speed);
            rest = frame * _host.Clock.FixedDeltaTime;
        }
        Assert.InRange(lowestUp, -1, -0.9f);
        Assert.InRange(secondsOver, 0.2f, 0.8f);
        Assert.InRange(highest, 1, 2.5f);
        Assert.InRange(car.Transform.Up.Y, 0.98f, 1);
        // Top speed over the time to rest approximates the braking: 20 m/s and 4 s would give 5
        // m/s². The time includes the approach, so the real value is somewhat higher.
        Assert.InRange(fastest / rest, 4, 9);
    }

    [Theory]
    [InlineData(0, 0.3f, true)]
    [InlineData(0, 1.4f, false)]
    [InlineData(180, 0.1f, true)]
    [InlineData(180, 0.6f, false)]
    public void How_the_cars_meet_decides_whether_a_hard_hit_turns_one_over(float heading, float aside, bool turnsOver)
    {
        var car = AddCar(1300, isHeavy: false);
        // Turned by 180 degrees on the spot, the car is hit on its nose instead of its tail.
        car.Rigidbody.Teleport(car.Rigidbody.Position, Angles.FromEuler(0, heading, 0));
        AddOther(Layers.Player, speed: 30, aside);
        var lowestUp = 1f;
        for (var frame = 0; frame < 80; frame++)
        {
            Drive(car);
            lowestUp = MathF.Min(lowestUp, car.Transform.Up.Y);
        }
        // Below 0 the car has tipped past 90 degrees.
        Assert.Equal(turnsOver, lowestUp < 0);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(40)]
    public void A_bump_from_behind_shoves_a_car_but_does_not_spin_it_round(float kmh)
    {
        var car = AddCar(1300, isHeavy: false);
        AddPlayer(kmh / 3.6f);
        for (var frame = 0; frame < 150; frame++)
            Drive(car);
        // The lower limit matters too: the bump has to turn the car visibly, by 8 degrees or more,
        // but not beyond 35.
        Assert.InRange(Angles.Between(Vector3.UnitZ, car.Transform.Forward), 8, 35);
    }

    [Fact]
    public void A_soft_bump_stuns_nobody()
    {
        var car = AddCar(1300, isHeavy: false);
        AddPlayer(speed: 5);
        for (var frame = 0; frame < 100; frame++)
        {
            Drive(car);
            // Checked at each frame, because a short stun could be over by the end.
            Assert.False(car.IsStunned);
        }
    }

    /// <summary>It would stay a hand's breadth deep in the other car's body.</summary>
    [Fact]
    public void A_wreck_that_slides_into_another_car_shoves_it_and_comes_free()
    {
        // Equals the length of both boxes, so centres closer than this along Z mean that they
        // overlap.
        const float Length = 4.2f;
        var car = AddCar(1300, isHeavy: false);
        var shoves = 0;
        car.SceneObject.Require<TrafficCarImpact>().Crashed += (_, _) => shoves++;
        var wreck = AddOther(Layers.Traffic, speed: 9);
        var framesInside = 0;
        // Runs until the cars have met and come apart again, for 60 frames at most.
        for (var frame = 0; frame < 60 && (framesInside == 0 || IsInside()); frame++)
        {
            // The car stands on its brake here, so Drive, which holds the throttle, can't be used.
            car.SetRawInputWithManualReverse(0, 0, 1, isReverse: false);
            car.UpdatePhysics_FullCar(0);
            _host.RunFrames(1);
            if (IsInside())
                framesInside++;
        }
        // The overlap may last several frames, but it must count as one crash.
        Assert.Equal(1, shoves);
        Assert.InRange(framesInside, 1, 5);
        Assert.InRange(car.Rigidbody.Velocity.Z, 3, 9);

        bool IsInside() => car.Rigidbody.Position.Z - wreck.Position.Z < Length;
    }

    /// <summary>An oncoming car that drives under a rolling one lifts it fast.</summary>
    [Fact]
    public void A_car_that_another_one_lifts_is_not_thrown_over_the_trees()
    {
        var car = AddCar(1300, isHeavy: false);
        car.Rigidbody.Teleport(new(0, 2, 0), Quaternion.Identity);
        var other = AddOther(Layers.Traffic, speed: 0);
        other.Teleport(new(0, 0.2f, 0), Quaternion.Identity);
        other.Velocity = new(0, 15, 0);
        var highest = 0f;
        for (var frame = 0; frame < 100; frame++)
        {
            _host.RunFrames(1);
            highest = MathF.Max(highest, car.Rigidbody.Position.Y);
        }
        // Starting at 2 m, the car may gain 1.5 m. Taking over the full 15 m/s would carry it more
        // than 11 m up.
        Assert.InRange(highest, 2, 3.5f);
    }

    /// <summary>A player who only holds the throttle down would stand before it for ever.</summary>
    [Theory]
    [InlineData(1300, false, 6)]
    [InlineData(7000, true, 7)]
    public void A_car_that_stands_in_the_players_way_moves_aside(float mass, bool isHeavy, float seconds)
    {
        var car = AddCar(mass, isHeavy);
        var player = AddPlayer(speed: 0);
        for (var left = seconds; left > 0; left -= _host.Clock.FixedDeltaTime)
        {
            // Imitates a held throttle: a push worth 4 m/s² whenever the player is slower than 3
            // m/s.
            if (player.Velocity.Z < 3)
                player.AddForce(Vector3.UnitZ * (PlayerMass * 4));
            car.SetRawInputWithManualReverse(0, 0, 1, isReverse: false);
            car.UpdatePhysics_FullCar(0);
            _host.RunFrames(1);
        }
        Assert.True(player.Position.Z > car.Rigidbody.Position.Z + 3, "The car still blocks the player.");
    }

    [Fact]
    public void A_player_on_the_roof_of_a_car_does_not_push_it()
    {
        var car = AddCar(1300, isHeavy: false);
        var player = AddPlayer(speed: 0);
        // AddOther switches gravity off. Without it the player would hang in the air and never
        // rest on the roof.
        player.UseGravity = true;
        player.Teleport(new(0, 1.5f, 1), Angles.FromEuler(5, 0, 0));
        for (var frame = 0; frame < 100; frame++)
        {
            _host.RunFrames(1);
            // Vertical speed is left out, since the car may bounce on its springs under the
            // weight.
            Assert.InRange((car.Rigidbody.Velocity with { Y = 0 }).Length(), 0, 0.7f);
        }
    }

    private void Drive(SimpleCarController car)
    {
        // Full throttle without steering or brake. The input has to be set before the update that
        // uses it.
        car.SetRawInputWithManualReverse(0, 1, 0, isReverse: false);
        car.UpdatePhysics_FullCar(0);
        _host.RunFrames(1);
    }

    private SimpleCarController AddCar(float mass, bool isHeavy)
    {
        var car = PlainTrafficCar.OnFloor(_host, mass, isHeavy);
        // The impact component goes on before the car enters the scene, and Initialize comes last,
        // when all parts are in place.
        car.SceneObject.Add(new TrafficCarImpact(car));
        _host.Scenes.Active.Add(car.SceneObject);
        car.Initialize();
        return car;
    }

    private RigidBody AddPlayer(float speed) => AddOther(Layers.Player, speed);

    /// <summary>Behind the traffic car, a little to its side.</summary>
    private RigidBody AddOther(int layer, float speed, float aside = 0.3f)
    {
        var item = new SceneObject("other car") { Layer = layer, Transform = { Position = new(aside, 0.1f, -8) } };
        item.Add(new BoxCollider { Size = new(1.8f, 0.8f, 4.2f), Center = new(0, 0.75f, 0) });
        // The box has no wheels to carry it. Without gravity it glides level above the floor and
        // keeps its speed until it hits something.
        var body = item.Add(new RigidBody { Mass = PlayerMass, UseGravity = false });
        _host.Scenes.Active.Add(item);
        body.Velocity = new(0, 0, speed);
        return body;
    }
}
