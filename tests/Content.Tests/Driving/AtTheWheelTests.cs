/*
 * Drives a simulated car through keys and pad axes and checks where it ends up, never how the
 * input code gets there. A test opens its own TestDrive, may change a saved setting through a
 * resolved service, holds keys for some seconds and then reads lane offset, heading, gear or
 * speed. Stray serves the lane tests: it brings the car up to speed and measures how far it leaves
 * its lane with nobody steering.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Game.Driving;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Tests.Driving;

/// <summary>Driving with keys and pad on the coast road.</summary>
public class AtTheWheelTests
{
    private const float HalfALane = 1.7f;

    [Theory]
    [InlineData(0, 170, 30)]
    [InlineData(1, 90, 144)]
    [InlineData(4, 170, 60)]
    public void The_lane_assist_holds_the_lane_through_the_bends(int car, float kmh, int framesPerSecond)
    {
        using var drive = new TestDrive(CarList.All[car]);
        // The limit is 0.85 to either side. The 40 seconds are cut into 1200 frames at 30 per
        // second and 5760 at 144, so an assist that depends on the frame length shows up here.
        Assert.InRange(Stray(drive, kmh, 40, framesPerSecond), 0, HalfALane / 2);
    }

    [Fact]
    public void The_lane_assist_lets_the_player_change_lanes_and_can_be_switched_off()
    {
        using var drive = new TestDrive();
        Stray(drive, 90, 4);
        var lane = drive.Player.SplineOffsetX;
        // A lowers the offset. Steering ends 2 to the left of the old lane, or after 100 steps of
        // 0.02 s, which is 2 s.
        for (var i = 0; i < 100 && drive.Player.SplineOffsetX > lane - 2; i++)
            drive.Hold(0.02f, Key.W, Key.A);
        drive.Hold(2, Key.W);
        Assert.InRange(drive.Player.SplineOffsetX, lane - 8, lane - 2);
        // Stray takes the present offset as its lane, so this measures the new lane and not the
        // one the car left.
        Assert.InRange(Stray(drive, 90, 10), 0, HalfALane / 2);

        drive.Tap(Key.E);
        Assert.True(Stray(drive, 90, 20) > HalfALane);
    }

    [Theory]
    [InlineData(InputType.Buttons)]
    [InlineData(InputType.Gyroscope)]
    [InlineData(InputType.SteeringWheel)]
    public void Keys_and_pad_drive_in_every_control_method(InputType method)
    {
        using var drive = new TestDrive();
        var input = drive.Host.Input;
        drive.Game.Resolve<IInputTypeSettings>().SaveInputType(method);
        drive.Hold(1.5f, Key.W);
        // Steering left gives a negative turn. The upper bound of -3 proves that the key works,
        // the lower one of -60 that the car does not spin.
        Assert.InRange(TurnWhile(() => drive.Hold(0.6f, Key.Left)), -60, -3);
        drive.Hold(0.3f);

        input.HasPad = true;
        input.Set(PadAxis.LeftX, 1);
        Assert.InRange(TurnWhile(() => drive.Hold(0.6f)), 3, 60);
        input.Set(PadAxis.LeftX, 0);
        // Three seconds on the trigger must first brake the car and then take it into reverse.
        input.Set(PadAxis.LeftTrigger, 1);
        drive.Hold(3);
        Assert.Equal(CarMovementDirection.Backward, drive.Car.Direction);

        float TurnWhile(Action driving)
        {
            var before = Angles.Heading(drive.Player.WorldRotation);
            driving();
            return Angles.Delta(before, Angles.Heading(drive.Player.WorldRotation));
        }
    }

    [Fact]
    public void The_manual_gearbox_shifts_only_by_the_gear_keys()
    {
        using var drive = new TestDrive();
        drive.Game.Resolve<IPlayerManualGearboxService>().SaveGearboxType(GearboxType.Manual);
        drive.Hold(6, Key.W);
        var (first, fastestInFirst) = (drive.Car.CurrentGear, drive.Car.SpeedKmh);
        drive.Tap(Key.LeftShift);
        drive.Hold(3, Key.W);
        Assert.Equal(first + 1, drive.Car.CurrentGear);
        Assert.True(drive.Car.SpeedKmh > fastestInFirst + 10);

        // With the manual gearbox the brake key must leave the car standing, not start it
        // backwards.
        drive.Hold(5, Key.S);
        Assert.InRange(drive.Car.SpeedKmh, 0, 1);
        // Two shifts lead from first + 1 to first - 1, in which the throttle drives backwards.
        for (var i = 0; i < 2; i++)
        {
            drive.Tap(Key.LeftControl);
            drive.Hold(0.5f);
        }
        drive.Hold(2, Key.W);
        Assert.True(Vector3.Dot(drive.Car.Body.Velocity, drive.Player.Forward) < -2);
    }

    [Fact]
    public void The_automatic_gearbox_ignores_gear_keys_and_shifts_down_from_a_high_gear()
    {
        using var drive = new TestDrive();
        var gearbox = drive.Game.Resolve<IPlayerManualGearboxService>();
        var first = drive.Car.CurrentGear;
        ShiftUp();
        Assert.Equal(first, drive.Car.CurrentGear);

        gearbox.SaveGearboxType(GearboxType.Manual);
        for (var i = 0; i < 3; i++)
            ShiftUp();
        Assert.Equal(first + 3, drive.Car.CurrentGear);
        gearbox.SaveGearboxType(GearboxType.Automatic);
        // The car stands in first + 3 here, so it can pass 65 km/h in time only if the gearbox
        // shifts down by itself.
        drive.Hold(7, Key.W);
        Assert.True(drive.Car.SpeedKmh > 65);

        void ShiftUp()
        {
            drive.Tap(Key.LeftShift);
            drive.Hold(0.5f);
        }
    }

    /// <summary>The car's largest sideways deviation while the player does not steer.</summary>
    private static float Stray(TestDrive drive, float kmh, float seconds, int framesPerSecond = 60)
    {
        // The run-up lasts 10 s at most, and the lane is read after it, so drifting while speeding
        // up does not count.
        for (var i = 0; i < 100 && drive.Car.SpeedKmh < 55; i++)
            drive.Hold(0.1f, Key.W);
        var (lane, farthest) = (drive.Player.SplineOffsetX, 0f);
        for (var frame = 0; frame < seconds * framesPerSecond; frame++)
        {
            // The throttle is on below the wanted speed and off from it on, which keeps the car
            // near kmh without steering.
            drive.Host.Input.Set(Key.W, drive.Car.SpeedKmh < kmh);
            drive.Host.Frame(1f / framesPerSecond);
            farthest = MathF.Max(farthest, MathF.Abs(drive.Player.SplineOffsetX - lane));
        }
        return farthest;
    }
}
