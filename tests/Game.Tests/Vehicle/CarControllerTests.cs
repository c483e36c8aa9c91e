/*
 * Drives a car through fixed physics steps and checks gearbox, steering, engine, drift and
 * recovery. Most tests use the car in _bare. The test framework creates the class anew for each
 * test, so nothing carries over between them. A test sets the car up through Car, advances it with
 * Drive, whose first argument is the number of steps, and then reads the car's state. One step is
 * 0.02 s, so a count of 100 means two seconds.
 */
using Slipline.Game.Vehicle;

namespace Slipline.Game.Tests.Vehicle;

public class CarControllerTests
{
    private readonly BareCar _bare = new();
    private Torvik_CarControllerV3 Car => _bare.Car;

    [Fact]
    public void Gears_reach_the_speeds_that_their_ratios_give_and_shift_on_the_way()
    {
        // The gear's speeds are read after one step, held on the handbrake, so the car has run its
        // calculation once but not moved off.
        _bare.Drive(1, handbrake: 1);
        Assert.Equal(81.70f, Car.currentGearMaxSpeed, 0.02f);
        Assert.Equal(75.87f, Car.currentGearShiftUpSpeed, 0.02f);

        var shifted = 0f;
        for (var i = 0; i < 600 && Car.CurrentGear == 1; i++)
        {
            _bare.Drive(1, gas: 1);
            // Zero stands for "not recorded yet", so only the speed at the first step of the shift
            // is kept.
            if (Car.IsShiftingGearUp && shifted == 0)
                shifted = Car.SpeedKmh;
        }
        Assert.Equal(2, Car.CurrentGear);
        Assert.InRange(shifted, 75.8f, 80);

        // It shifts down at a slightly lower speed than it shifted up.
        while (Car.CurrentGear == 2 && Car.SpeedKmh > 20)
            _bare.Drive(1, brake: 0.3f);
        // The loop also ends at 20 km/h. The lower bound is at least 45.8, so a car that never
        // shifts down fails here.
        Assert.InRange(Car.SpeedKmh, shifted - 30, shifted - 9);
    }

    [Fact]
    public void Wheels_that_spin_at_the_limiter_get_a_higher_gear_which_the_car_keeps()
    {
        var ice = new WheelParams(0.1f, 0.1f, 0.5f, 0.1f);
        var bare = new BareCar(racing => racing with { rearWheelForward = ice });
        var gears = new List<int>();
        for (var i = 0; i < 500; i++)
        {
            bare.Drive(1, gas: 1);
            // The speed is put back to 31 m/s (111.6 km/h) after each step, so the gears can't
            // follow from the car gathering speed.
            bare.Car.Body.Velocity = new Vector3(0, 0, 31);
            // Only changes are noted, and an empty list gives 0, so first gear gets in. Hunting
            // between gears would show up as 1, 2, 3, 2, 3.
            if (gears.LastOrDefault() != bare.Car.CurrentGear)
                gears.Add(bare.Car.CurrentGear);
        }
        Assert.Equal([1, 2, 3], gears);
    }

    [Fact]
    public void Standing_on_the_brake_goes_backwards_but_a_car_that_slides_sideways_has_not_stopped()
    {
        _bare.Drive(30, handbrake: 1);
        _bare.Drive(60, brake: 1);
        Assert.Equal(CarMovementDirection.Backward, Car.Direction);
        Assert.True(Car.Body.Velocity.Z < -1);
        // In reverse the pedals swap: the brake pedal arrives as full throttle and no brake.
        Assert.Equal((1f, 0f), (Car.throttleInput, Car.brakeInput));
        _bare.Drive(100, gas: 1);
        Assert.Equal(CarMovementDirection.Forward, Car.Direction);

        Car.Teleport(new Vector3(0, 0.05f, 0), Quaternion.Identity);
        _bare.Drive(10);
        // The car moves at 25 m/s but has no forward speed. Judged by forward speed alone it would
        // count as standing, and the brake would engage reverse.
        Car.Body.Velocity = new Vector3(25, 0, 0);
        _bare.Drive(8, brake: 1);
        Assert.Equal((CarMovementDirection.Forward, false), (Car.Direction, Car.IsShiftingGear));
    }

    [Fact]
    public void Steering_ramps_up_and_drops_at_once_when_the_side_changes()
    {
        _bare.Drive(3, steer: 1);
        // Steering grows by 9 per second: three steps of 0.02 s give 0.54.
        Assert.Equal(3 * 0.02f * 9, Car.SteerInput, 0.001f);
        _bare.Drive(10, steer: 1);
        Assert.Equal(1, Car.SteerInput);
        _bare.Drive(1, steer: -1);
        // The old side is dropped before the ramp starts: one step from 0 gives -0.18, whereas
        // ramping down from 1 would give 0.82.
        Assert.Equal(-0.18f, Car.SteerInput, 0.001f);
    }

    [Fact]
    public void Settings_that_are_not_numbers_never_reach_the_physics()
    {
        _bare.Drive(20, gas: 1);
        foreach (var wrong in (float[])[float.NaN, float.PositiveInfinity])
        {
            Car.SetCurveSteeringMultiplier(wrong);
            Car.SetRelativePower(wrong);
            Car.SetMaxEngineTorque(wrong);
            Car.SetBrakeTorque(wrong);
            // A refused teleport leaves the car where it was, which is why X must still be 0 at
            // the end.
            Car.Teleport(new Vector3(wrong, 0, 0), Quaternion.Identity);
            _bare.Drive(20, wrong, wrong, wrong, wrong);
        }
        Assert.InRange(Car.SpeedKmh, 5, 50);
        Assert.Equal(0, Car.Body.Position.X, 0.01f);
    }

    [Fact]
    public void The_limiter_cuts_the_gas_at_the_highest_revs_and_gives_it_back_a_little_below()
    {
        Car.engineInertia = 0;
        // With an automatic gearbox the car would shift up instead of staying in first gear at the
        // limiter.
        Car.SetIsAutomaticGearbox(false);
        for (var i = 0; i < 900 && !Car.IsRevLimiter; i++)
            _bare.Drive(1, gas: 1);
        // The gas is still held down, so the throttle of 0 is the limiter's doing.
        Assert.Equal((7000, 0f, 1), (Car.EngineRPM, Car.throttleInput, Car.CurrentGear));
        for (var i = 0; i < 900 && Car.IsRevLimiter; i++)
            _bare.Drive(1, gas: 1);
        // The gap of at least 175 below 7000 keeps the limiter from switching on and off at every
        // step.
        Assert.InRange(Car.EngineRPM, 6700, 6825);
    }

    [Fact]
    public void An_opponent_copies_an_engine_and_can_raise_its_power_by_half()
    {
        var other = new BareCar();
        Car.SetMaxEngineTorque(900);
        other.Car.CopySettingsFrom(Car);
        other.Car.SetRelativePower(7);
        _bare.Drive(3, gas: 1);
        other.Drive(3, gas: 1);
        Assert.Equal(450 * 3.5f / 2, Car.RearLeftWheel.WheelCollider.MotorTorque, 1f);
        // The requested factor of 7 is held to 1.5.
        Assert.Equal(1.5f, other.Car.RearLeftWheel.WheelCollider.MotorTorque / Car.RearLeftWheel.WheelCollider.MotorTorque, 0.01f);
        // A shared gear list would let a change to one car alter the other.
        Assert.NotSame(Car.gears, other.Car.gears);
    }

    [Fact]
    public void Presets_blend_their_strengths_all_the_way_and_switch_their_helpers_late()
    {
        var (start, end) = (
            new BehaviorType { TCSStrength = 0 },
            new BehaviorType
            {
                TCSStrength = 1,
                ABS = true,
                rearWheelSideways = new(0.2f, 2, 0.5f, 1),
            }
        );
        Car.SetBehaviourLerpedWithWheels(start, end, 0.79f, 0.8f);
        // Numbers blend in proportion: 0.79 of the way to 1 is 0.79, and to 2 is 1.58. Switches
        // wait for the last argument, 0.8, and turn over once the blend reaches it.
        Assert.Equal((false, 0.79f, 1.58f), (Car.ABS, Car.TCSStrength, Car.RearLeftWheel.WheelCollider.SidewaysFriction.ExtremumValue));
        Car.SetBehaviourLerpedWithWheels(start, end, 0.8f, 0.8f);
        Assert.True(Car.ABS);
    }

    [Fact]
    public void Each_roll_onto_the_roof_restarts_the_wait_for_the_recovery()
    {
        // In the second round a wait left over from the first would right the car before the check
        // at two seconds.
        for (var time = 0; time < 2; time++)
        {
            Car.Teleport(new Vector3(0, 1.2f, 0), Angles.FromEuler(0, 0, 180));
            _bare.Drive(100);
            Assert.True(Car.Transform.Up.Y < -0.9f);
            _bare.Drive(150);
            Assert.True(Car.isAllWheelGrounded);
        }
    }

    [Fact]
    public void Neutral_revs_freely_up_to_the_limiter_and_moves_nothing()
    {
        Car.SetIsNeutralGear(true);
        _bare.Drive(20);
        // Taken after the car has settled, so that sinking onto its springs doesn't count as
        // moving.
        var place = Car.Body.Position;
        _bare.Drive(200, gas: 1);
        Assert.InRange(Car.EngineRPM, 6900, 7000);
        Assert.Equal(0, Vector3.Distance(place, Car.Body.Position), 0.01f);
        Assert.Equal(1, Car.clutchInput);
    }

    [Fact]
    public void A_teleported_car_stands_in_first_gear_and_forgets_how_it_moved()
    {
        _bare.Drive(300, gas: 1);
        // Leaves a gear shift under way, which the teleport has to cancel.
        Car.ShiftGearUp();
        Car.Teleport(new Vector3(50, 0.05f, 50), Angles.FromEuler(0, 90, 0));
        Assert.Equal((1, false, 0f, 1f), (Car.CurrentGear, Car.IsShiftingGear, Car.SpeedKmh, Car.brakeInput));
        _bare.Drive(1);
        // A speed remembered from before the jump would show here as a huge value: losing 20 m/s
        // in one step is 1000 m/s².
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
        // Steering alone, outside drift mode, must not break traction.
        Assert.Equal(["holds"], story);
        _bare.Drive(2, handbrake: 1);
        Assert.True(Car.IsDoingDrift);
        _bare.Drive(200);
        Assert.Equal(["holds", "drifts", "holds"], story);
        Assert.Equal(0, Car.DriftTransition01, 0.01f);

        Car.TurnOnDriftMode();
        _bare.Drive(20, steer: 1);
        Assert.False(Car.IsDoingDrift);
        // In drift mode the transition builds up while steering: it is partway after 20 steps, and
        // the drift has begun after 28.
        Assert.InRange(Car.DriftTransition01, 0.3f, 0.9f);
        _bare.Drive(8, steer: 1);
        Assert.True(Car.IsDoingDrift && Car.ABS);
    }

    [Fact]
    public void A_caliper_steers_with_its_wheel_and_does_not_spin()
    {
        var bare = new BareCar();
        var wheel = bare.Car.FrontLeftWheelCollider;
        wheel.wheelModel = new SceneObject("rim", wheel.SceneObject).Transform;
        var caliper = new SceneObject("caliper", wheel.SceneObject).Add(new Torvik_Caliper { wheelCollider = wheel });
        bare.Drive(60, steer: 1, gas: 1);
        // Makes sure that the wheel is really steered, or the comparison below would prove little.
        Assert.True(wheel.WheelCollider.SteerAngle > 3);
        // The caliper's rotation as seen from the wheel object, which takes out the turning of the
        // car itself.
        var turned = Quaternion.Inverse(wheel.Transform.Rotation) * caliper.Transform.Rotation;
        Assert.Equal(wheel.WheelCollider.SteerAngle, Angles.Heading(turned), 1f);
        // Spinning with the rim would tip the caliper's forward axis up or down.
        Assert.Equal(0, Vector3.Transform(Vector3.UnitZ, turned).Y, 0.05f);
    }
}
