/*
 * Turns a car round on two one-way maps, drives it against the traffic for 50 seconds and then
 * lets it crash and be repaired. WrongWayDriver steers along a fixed line, while the test keeps
 * the health topped up and checks the sideways position every five seconds. The repaired car must
 * be back in the home lane and face forward.
 */
using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline.Content.Tests.App;

/// <summary>A player who drives a one-way highway against its traffic.</summary>
public sealed class OneWayRoadTests(ITestOutputHelper output) : IDisposable
{
    private const int Unbreakable = 100_000;
    private const int LongEnoughForARevive = 5000;

    private readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Theory]
    [InlineData("city", 7.2f)]
    [InlineData("canyon", -1.8f)]
    public void A_wrong_way_driver_stays_between_the_barriers_and_is_revived_facing_forward(string map, float line)
    {
        using var game = new PlayedGame(_folder.Path, AllRoadsOpen.Bind);
        var (lanes, driver) = (Lanes.Of(map), new WrongWayDriver(line));
        game.StartFreeRide(AllRoadsOpen.IndexOf(map));
        game.Drive(new LaneDriver(lanes.Home, 20), 1);
        var car = game.Player!;
        for (var second = 0; second < 50; second += 5)
        {
            // Refilled before each of the ten rounds, so that collisions do not end the ride
            // early.
            car.ReplaceHp(Unbreakable);
            game.Drive(driver, 5);
            var passes = PlayedGame.Entities.OfType<MetaEntity>().Where(static e => e.isCloseCall).Sum(static e => e.TotalCount);
            output.WriteLine(
                $"At {car.SplineTotalTravelDistance:0} m, {car.CarController.SpeedKmh:0} km/h, health {car.Hp}, {passes} passes"
            );
            // Three units beyond the outer lanes are allowed on either side.
            Assert.InRange(car.SplineOffsetX, lanes.Left - 3, lanes.Right + 3);
        }

        car.ReplaceTravelDistance(LongEnoughForARevive).ReplaceHp(0);
        game.AcceptRepair();
        game.Wait("The repair", () => car.Hp > 0);
        game.Pass(0.2f);
        Assert.Equal(lanes.Home, car.SplineOffsetX, 1f);
        // For unit vectors, 0.9 allows about 26 degrees between the car and the road.
        Assert.True(Vector3.Dot(car.Forward, car.SplineForward) > 0.9f);
    }

    /// <summary>Turns round and drives along a line against the traffic.</summary>
    private sealed class WrongWayDriver(float line) : Driver
    {
        public override void Drive(InputState input, GameEntity car, IRaceMapSpline road)
        {
            var angle = Follow(input, car, road, line, way: -1);
            // The car creeps at 15 while it is more than 30 degrees off its course, so the turn
            // fits on the road, and then speeds up to 170.
            Hold(input, car, MathF.Abs(angle) > 30 ? 15 : 170);
        }
    }
}
