/*
 * Puts a simulated car on flat or tilted ground and checks its wheels against simple mechanics.
 * Each test builds a FlatWorld and a Cart on it, sets brake, drive or steering, and advances time
 * with ground.Steps before it measures. Inputs and speeds carry over from one phase to the next,
 * so the phases cannot be reordered.
 */
namespace Slipline.Engine.Tests.Physics;

public class WheelTests
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(15, 0)]
    [InlineData(15, 90)]
    [InlineData(15, 180)]
    [InlineData(15, 215)]
    public void Brakes_hold_a_car_where_it_stands(float slope, float yaw)
    {
        var ground = new FlatWorld(slope);
        var tilt = Angles.FromEuler(slope, 0, 0);
        // The product turns the car about its own up axis first and tilts it afterwards, so it
        // stands flush with the slope at any yaw.
        var cart = new Cart(ground, Vector3.Transform(new Vector3(0, 0.1f, 0), tilt), tilt * Angles.FromEuler(0, yaw, 0));
        cart.Brake(2500);
        ground.Steps(150);
        var parked = cart.Body.Position;
        ground.Steps(500);
        Assert.Equal(0, 1000 * Vector3.Distance(parked, cart.Body.Position), 0.5f);

        // Without the brake, it rolls down as fast as the slope accelerates it.
        cart.Brake(0);
        ground.Steps(100);
        // Only a car pointing straight up or down the slope rolls freely. With sin 15° = 0.2588
        // and 100 steps as 2 s, it reaches about 5.1 m/s.
        if (slope > 0 && yaw is 0 or 180)
            Assert.Equal(2 * 9.81f * 0.2588f, MathF.Abs(cart.ForwardSpeed), 0.9f);
    }

    [Fact]
    public void Springs_carry_the_weight_and_absorb_a_fall()
    {
        var ground = new FlatWorld();
        var cart = new Cart(ground, new Vector3(0, 3, 0));
        var highest = 0f;
        // A grounded wheel always reports its contact, even at the very end of its reach.
        void Check() => Assert.Equal(cart.Wheels[0].IsGrounded, cart.Wheels[0].GetGroundHit(out var touch) && touch.Collider != null);
        ground.Steps(50, Check);
        // The fall of 3 m takes about 0.8 s, within the first 50 steps, so this peak is the
        // rebound and not the drop.
        ground.Steps(200, () => highest = MathF.Max(highest, cart.Body.Position.Y));
        Assert.True(cart.Wheels[0].GetGroundHit(out var hit));
        Assert.Equal(Cart.Mass * 9.81f / 4, hit.Load, 50f);
        // Travel is 1 at full reach and falls as the spring is pressed: a load of 2350 gives 0.05,
        // which matches a Travel of 0.75.
        Assert.Equal(hit.Load / 47000, 0.2f * (1 - cart.Wheels[0].Travel), 0.003f);
        Assert.InRange(highest - cart.Body.Position.Y, 0, 0.2f);
        Assert.Equal(Vector3.UnitY, hit.Normal);

        // The visible wheel stands on the ground.
        cart.Wheels[0].GetWorldPose(out var place, out _);
        Assert.Equal(cart.Wheels[0].Radius, place.Y, 0.002f);
    }

    [Fact]
    public void A_driven_car_rolls_without_slip_turns_where_it_is_steered_and_stops()
    {
        var ground = new FlatWorld();
        var cart = new Cart(ground, new Vector3(0, 0.1f, -900));
        cart.Drive(700);
        ground.Steps(300);
        Assert.InRange(cart.Body.Velocity.Z, 17, 22);
        Assert.Equal(0, cart.Body.Position.X, 0.01f);
        var rimSpeed = cart.Wheels[0].Rpm / 60 * MathF.Tau * cart.Wheels[0].Radius;
        Assert.Equal(1, rimSpeed / cart.Body.Velocity.Z, 0.01f);

        cart.Drive(0);
        cart.Steer(5);
        ground.Steps(50);
        Assert.True(cart.Body.Position.X > 1 && cart.Body.AngularVelocity.Y > 0.2f);

        cart.Steer(0);
        ground.Steps(50);
        var (from, speed) = (cart.Body.Position, cart.Body.Velocity.Length());
        cart.Brake(2500);
        ground.Steps(250);
        Assert.Equal(0, cart.Body.Velocity.Length(), 0.01f);
        // Mean deceleration as a share of gravity, from v² / 2gd: stopping from 20 m/s within 16 m
        // gives about 1.27.
        var grip = speed * speed / 2 / 9.81f / Vector3.Distance(from, cart.Body.Position);
        Assert.InRange(grip, 1.1f, 1.6f);
    }

    [Fact]
    public void Sideways_slip_is_positive_to_the_right_and_locked_wheels_slip_fully()
    {
        var ground = new FlatWorld();
        var cart = new Cart(ground, new Vector3(0, 0.1f, 0));
        ground.Steps(50);
        cart.Body.Velocity = new Vector3(10, 0, 10);
        ground.Steps(8);
        Assert.True(cart.Wheels[2].GetGroundHit(out var hit));
        Assert.InRange(hit.SidewaysSlip, 0.4f, 0.9f);
        Assert.True(cart.Body.Velocity.X < 9);

        cart.Body.Velocity = new Vector3(0, 0, 30);
        cart.Body.AngularVelocity = default;
        cart.Brake(20000);
        ground.Steps(8);
        Assert.True(cart.Wheels[0].GetGroundHit(out hit));
        // A locked rim stands still while the ground passes at nearly 30 m/s, which is a slip of
        // -1.
        Assert.Equal(-1, hit.ForwardSlip, 0.05f);
        Assert.Equal(0, cart.Wheels[0].Rpm);
    }
}
