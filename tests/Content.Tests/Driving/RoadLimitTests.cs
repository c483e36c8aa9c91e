/*
 * Checks what keeps a car on the road at its edges: the return after a fall, the cost of rubbing
 * along the rail and the automatic driver. The first test plays the whole game because it needs a
 * free ride and its respawn; the other two use a TestDrive.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Game.Config;
using Slipline.Game.Driving;
using Slipline.Game.World;

namespace Slipline.Content.Tests.Driving;

/// <summary>Barriers and respawns that keep the player's car on the road.</summary>
public class RoadLimitTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void A_car_that_falls_off_the_map_comes_back_on_the_road_nearby(int road)
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        // Without traffic, no other car can push the player away while the respawn is checked.
        game.Get<ITrafficPresetService>().SavePreset(TrafficSpeedPreset.Normal, TrafficDensityPreset.None);
        game.StartFreeRide(road);
        game.Drive(new KeyHolder(), 0.1f);
        var car = game.Player!;
        var start = car.WorldPosition;
        // This is about 21.6 m from the start and 4 m below it, so the limit of 40 m leaves room
        // for a return point that isn't the start itself.
        car.CreateTeleportationRequest(start + new Vector3(15, -4, 15), Quaternion.Identity);
        game.Pass(5);
        Assert.True(car.isGrounded);
        Assert.InRange(Vector3.Distance(start, car.WorldPosition), 0, 40);
    }

    [Fact]
    public void Leaning_on_the_rail_is_slower_than_the_traffic_in_the_fastest_car()
    {
        using var drive = new TestDrive(Ixion.Car);
        drive.Hold(6, Key.Up);
        // Five seconds against the rail use up the speed from the run-up, so that only steady
        // rubbing is measured.
        drive.Hold(5, Key.Up, Key.Right);
        var from = drive.Player.SplineTravelDistanceInLoop;
        drive.Hold(15, Key.Up, Key.Right);
        // Average speed in km/h: 80 would be about 333 m in the 15 s.
        Assert.InRange((drive.Player.SplineTravelDistanceInLoop - from) / 15 * 3.6f, 0, 80);
    }

    [Fact]
    public void Auto_control_holds_the_coast_road_at_full_throttle()
    {
        using var drive = new TestDrive();
        var config = drive.Game.Resolve<IStaticDataProvider>().GetPlayerConfig().AutoControlConfig;
        drive.Player.AddAutoControl(config, 1.95f, DirectionAlongSpline.ForwardAlongSpline);
        for (var second = 0; second < 50; second++)
        {
            // No key is held, so all throttle and steering come from the automatic control.
            drive.Hold(1);
            Assert.InRange(drive.Player.SplineOffsetX, -1.5f, 5.8f);
        }
        Assert.True(drive.Car.SpeedKmh > 140);
    }
}
