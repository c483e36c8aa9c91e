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
        var speed = kmh / 3.6f;
        var point = drive
            .Game.Resolve<IRaceMapSelector>()
            .GetCurrentRaceMap()!
            .MapSpline!.CalculatePointAtDistance(distance - speed * SecondsBefore, new Vector3(2, 0, 0));
        drive.Car.Teleport(drive.Host.Physics.SnapToGround(point.Position) + Vector3.UnitY * 0.02f, Angles.LookRotation(point.Forward));
        player.Rigidbody.Velocity = point.Forward * speed;
        player.isRelocated = true;
        DriveOn(SecondsBefore);

        var start = player.SplineOffsetX;
        DriveOn(MathF.Abs(steered), steered < 0 ? Key.Left : Key.Right);
        var furthest = 0f;
        for (var time = 0f; time < SecondsAfter; time += TestGame.FrameSeconds)
        {
            DriveOn(TestGame.FrameSeconds);
            furthest = MathF.MaxMagnitude(furthest, player.SplineOffsetX - start);
        }
        Assert.InRange(furthest, from, to);

        void DriveOn(float seconds, params Key[] steering)
        {
            for (var time = 0f; time < seconds - TestGame.FrameSeconds / 2; time += TestGame.FrameSeconds)
                drive.Hold(TestGame.FrameSeconds, player.SpeedKmh < kmh ? [Key.Up, .. steering] : steering);
        }
    }
}
