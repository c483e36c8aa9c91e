/*
 * Checks the assistance that keeps a car on the road when nobody steers, or after a short tap.
 * Place sets a moving car on the coast road at a given distance, speed and heading, and the tests
 * then hold keys and watch its sideways offset or its direction along the road. Sideways movement
 * is measured from the offset just before the tap, not from the middle of the road.
 */
using Slipline.Engine.Input;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.Content.Tests.Driving;

public sealed class LineAssistTests
{
    private const float SecondsBefore = 2;
    private const float SecondsAfter = 3;

    /// <param name="distance">Metres along the coast road. At 600 m is a bend to the right, at 1780 m a straight.</param>
    /// <param name="steered">Seconds of steering; to the left if below 0.</param>
    /// <param name="from">Metres to the right that the car may move.</param>
    /// <param name="to">The same.</param>
    [Theory]
    [InlineData(600, 20, 0, -0.5f, 0.5f)]
    [InlineData(650, 150, -0.2f, -3, 0)]
    [InlineData(1780, 110, 0.4f, 3.3f, 4.5f)]
    public void A_car_that_nobody_steers_follows_the_road_after_a_slow_start_a_tap_or_a_lane_change(
        float distance,
        float kmh,
        float steered,
        float from,
        float to
    )
    {
        using var drive = new TestDrive();
        var player = drive.Player;
        // Starts two seconds of travel earlier, so that the car is near the wanted distance when
        // the steering begins. At 20 km/h that is 11.1 m, which puts it at 588.9 m.
        Place(drive, distance - kmh / 3.6f * SecondsBefore, kmh, 0);
        DriveOn(SecondsBefore);

        var start = player.SplineOffsetX;
        // With 0 seconds the loop in DriveOn doesn't run, so the key chosen here is never pressed.
        DriveOn(MathF.Abs(steered), steered < 0 ? Key.Left : Key.Right);
        var furthest = 0f;
        for (var time = 0f; time < SecondsAfter; time += TestGame.FrameSeconds)
        {
            DriveOn(TestGame.FrameSeconds);
            // MaxMagnitude keeps the sign: after -1.2 and 0.3 it holds -1.2, so the limits can
            // tell left from right.
            furthest = MathF.MaxMagnitude(furthest, player.SplineOffsetX - start);
        }
        Assert.InRange(furthest, from, to);

        void DriveOn(float seconds, params Key[] steering)
        {
            // Half a frame is taken off so that rounding errors in the summed time can't add a
            // frame. A duration of one frame gives exactly one pass.
            for (var time = 0f; time < seconds - TestGame.FrameSeconds / 2; time += TestGame.FrameSeconds)
                drive.Hold(TestGame.FrameSeconds, player.SpeedKmh < kmh ? [Key.Up, .. steering] : steering);
        }
    }

    [Theory]
    [InlineData(18, -65)]
    [InlineData(30, -80)]
    [InlineData(30, 80)]
    public void A_slow_car_that_points_across_the_road_is_not_led_the_wrong_way(float kmh, float degrees)
    {
        using var drive = new TestDrive();
        Place(drive, 1780, kmh, degrees);
        // Ten seconds of throttle without steering must end with the car going forward along the
        // road, whichever side it pointed to.
        drive.Hold(10, Key.Up);
        Assert.Equal(DirectionAlongSpline.ForwardAlongSpline, drive.Player.MovingDirectionAlongSpline);
    }

    /// <param name="degrees">From the road's direction to the car's, to the right.</param>
    private static void Place(TestDrive drive, float distance, float kmh, float degrees)
    {
        var road = drive.Game.Resolve<IRaceMapSelector>().GetCurrentRaceMap()!.MapSpline!;
        var point = road.CalculatePointAtDistance(distance, new Vector3(2, 0, 0));
        var forward = Vector3.Transform(point.Forward, Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * Angles.ToRadians));
        // The car is put 2 cm above the ground so that it doesn't start inside it.
        drive.Car.Teleport(drive.Host.Physics.SnapToGround(point.Position) + Vector3.UnitY * 0.02f, Angles.LookRotation(forward));
        // The velocity follows the turned heading, not the road, so the car really moves across
        // it. Dividing by 3.6 turns km/h into m/s.
        drive.Player.Rigidbody.Velocity = forward * kmh / 3.6f;
        drive.Player.isRelocated = true;
    }
}
