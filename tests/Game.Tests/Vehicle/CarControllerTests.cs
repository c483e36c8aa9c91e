using Slipline.Game.Vehicle;

namespace Slipline.Game.Tests.Vehicle;

public class CarControllerTests
{
    private readonly BareCar _bare = new();
    private Torvik_CarControllerV3 Car => _bare.Car;

    [Fact]
    public void Gears_reach_the_speeds_that_their_ratios_give_and_shift_on_the_way()
    {
        _bare.Drive(1, handbrake: 1);
        Assert.Equal(81.70f, Car.currentGearMaxSpeed, 0.02f);
        Assert.Equal(75.87f, Car.currentGearShiftUpSpeed, 0.02f);

        var shifted = 0f;
        for (var i = 0; i < 600 && Car.CurrentGear == 1; i++)
        {
            _bare.Drive(1, gas: 1);
            if (Car.IsShiftingGearUp && shifted == 0) shifted = Car.SpeedKmh;
        }
        Assert.Equal(2, Car.CurrentGear);
        Assert.InRange(shifted, 75.8f, 80);

        // It comes back down a little below the speed at which it went up.
        while (Car.CurrentGear == 2 && Car.SpeedKmh > 20) _bare.Drive(1, brake: 0.3f);
        Assert.InRange(Car.SpeedKmh, shifted - 30, shifted - 9);
    }

    [Fact]
    public void Standing_on_the_brake_goes_backwards_but_a_car_that_slides_sideways_has_not_stopped()
    {
        _bare.Drive(30, handbrake: 1);
        _bare.Drive(60, brake: 1);
        Assert.Equal(CarMovementDirection.Backward, Car.Direction);
        Assert.True(Car.Body.Velocity.Z < -1);
        Assert.Equal((1f, 0f), (Car.throttleInput, Car.brakeInput));
        _bare.Drive(100, gas: 1);
        Assert.Equal(CarMovementDirection.Forward, Car.Direction);

        Car.Teleport(new Vector3(0, 0.05f, 0), Quaternion.Identity);
        _bare.Drive(10);
        Car.Body.Velocity = new Vector3(25, 0, 0);
        _bare.Drive(8, brake: 1);
        Assert.Equal((CarMovementDirection.Forward, false), (Car.Direction, Car.IsShiftingGear));
    }

    [Fact]
    public void Steering_ramps_up_and_drops_at_once_when_the_side_changes()
    {
        _bare.Drive(3, steer: 1);
        Assert.Equal(3 * 0.02f * 9, Car.SteerInput, 0.001f);
        _bare.Drive(10, steer: 1);
        Assert.Equal(1, Car.SteerInput);
        _bare.Drive(1, steer: -1);
        Assert.Equal(-0.18f, Car.SteerInput, 0.001f);

        // What is no number never gets in.
        Car.OverrideInputs(float.NaN, float.PositiveInfinity, float.NaN, float.NaN);
        Assert.Equal((-1f, 0f, 0f, 0f), (Car.RawSteerInput, Car.RawThrottleInput, Car.RawBrakeInput, Car.RawHandBrakeInput));
    }

    [Fact]
    public void Neutral_revs_freely_up_to_the_limiter_and_moves_nothing()
    {
        Car.SetIsNeutralGear(true);
        _bare.Drive(20);
        var (place, wasCut) = (Car.Body.Position, false);
        for (var i = 0; i < 150; i++)
        {
            _bare.Drive(1, gas: 1);
            wasCut |= Car.IsCutGas;
        }
        Assert.True(wasCut || Car.EngineRPM > 6900);
        Assert.Equal(0, Vector3.Distance(place, Car.Body.Position), 0.01f);
        Assert.Equal(1, Car.clutchInput);
    }

    [Fact]
    public void A_teleported_car_stands_in_first_gear_and_forgets_how_it_moved()
    {
        _bare.Drive(300, gas: 1);
        Car.ShiftGearUp();
        Car.Teleport(new Vector3(50, 0.05f, 50), Angles.FromEuler(0, 90, 0));
        Assert.Equal((1, false, 0f, 1f), (Car.CurrentGear, Car.IsShiftingGear, Car.SpeedKmh, Car.brakeInput));
        _bare.Drive(1);
        Assert.True(Car.Acceleration.Length() < 15, $"{Car.Acceleration}");
        Assert.Equal(50, Car.Transform.Position.X, 0.1f);
    }

    [Fact]
    public void Traction_is_lost_by_the_handbrake_and_in_drift_mode_by_steering()
    {
        var story = new List<string>();
        Car.onStartDrift += () => story.Add("drifts");
        Car.onStableTraction += () => story.Add("holds");
        _bare.Drive(40, steer: 1, gas: 0.3f);
        Assert.Equal(["holds"], story);
        _bare.Drive(2, handbrake: 1);
        Assert.True(Car.IsDoingDrift);
        _bare.Drive(200);
        Assert.Equal(["holds", "drifts", "holds"], story);
        Assert.Equal(0, Car.DriftTransition01, 0.01f);

        Car.TurnOnDriftMode();
        _bare.Drive(20, steer: 1);
        Assert.False(Car.IsDoingDrift);
        Assert.InRange(Car.DriftTransition01, 0.3f, 0.9f);
        _bare.Drive(8, steer: 1);
        Assert.True(Car.IsDoingDrift && Car.ABS);
    }
}
