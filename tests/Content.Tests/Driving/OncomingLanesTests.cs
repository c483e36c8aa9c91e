/*
 * Checks the rule that a car ends up on its own side of the road unless the player chose the other
 * one. SplineOffsetX tells the sides apart: below 0 is the oncoming side, above 0 the player's
 * own. Some tests play the whole game through PlayWith, with traffic and real crashes; the others
 * use a bare TestDrive and bring the car across by keys, stick, pushes or teleporting. The usual
 * pattern is to cause a displacement, hold the throttle for a few seconds and check the offset.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.Garage;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.Content.Tests.Driving;

/// <summary>The driving aids lead the car out of the oncoming lanes, unless the player steered there.</summary>
public sealed class OncomingLanesTests : IDisposable
{
    /// <summary>
    /// The time the aids get to bring a car back, and also the longest unbroken stay that a race
    /// may have on the wrong side.
    /// </summary>
    private const float MaxSeconds = 5;

    private readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Theory]
    [InlineData("Pebble", 0)]
    [InlineData("Vireo", 0)]
    [InlineData("Redoubt", 0)]
    [InlineData("Ixion", 0)]
    [InlineData("Sprig", 0)]
    [InlineData("Pebble", 0.25f)]
    [InlineData("Ixion", 0.25f)]
    public void After_a_head_on_crash_a_player_who_holds_the_throttle_is_soon_on_the_right_side(string name, float tapToTheLeft)
    {
        using var game = PlayWith(name);
        game.StartFreeRide(0);
        game.Drive(new KeyHolder(Key.Up), 8);

        var player = game.Player!;
        var traffic = Contexts.sharedInstance.game.GetGroup(
            GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.Rigidbody, GameMatcher.MovingBackwardAlongSpline)
        );
        // The local function reads the player's distance anew at every check, so the wait ends
        // with the first oncoming car more than 40 m ahead.
        GameEntity? other = null;
        game.Wait("An oncoming car", () => (other = traffic.FirstOrDefault(IsAhead)) != null);
        // The rest of the oncoming traffic is removed, so that only the chosen car can be hit.
        foreach (var car in traffic.Where(car => car != other))
            car.isDestructed = true;
        // Twelve metres before the other car and at its sideways offset, which makes the crash
        // head-on.
        var point = game.Find<IRaceMapSplineBehaviour>()!
            .CalculatePointAtDistance(other!.SplineTotalTravelDistance - 12, new Vector3(other.SplineOffsetX, 0, 0));
        player.CarController.Teleport(
            game.Host.Physics.SnapToGround(point.Position) + Vector3.UnitY * 0.02f,
            Angles.LookRotation(point.Forward)
        );
        // 20 m/s is 72 km/h. Falling below 40 with no brake applied therefore shows that the crash
        // has happened.
        player.Rigidbody.Velocity = point.Forward * 20;
        player.isRelocated = true;
        game.Wait("The crash", () => player.SpeedKmh < 40);

        // A tap of 0.25 s during the recovery must not count as a wish to stay on the left. With 0
        // there is no tap.
        game.Drive(new KeyHolder(Key.Up, Key.Left), tapToTheLeft);
        game.Drive(new KeyHolder(Key.Up), MaxSeconds);
        Assert.InRange(player.SplineOffsetX, 0, 8);

        bool IsAhead(GameEntity car) => car.SplineTotalTravelDistance > player.SplineTotalTravelDistance + 40;
    }

    /// <summary>The fast cars are hit at a speed at which a crash could throw them across the road.</summary>
    [Theory]
    [InlineData("Pebble", 0)]
    [InlineData("Pebble", 1)]
    [InlineData("Redoubt", 16)]
    [InlineData("Ixion", 25)]
    public void The_first_race_can_be_driven_with_the_throttle_alone_without_meeting_oncoming_traffic(string name, ulong seed)
    {
        using var game = PlayWith(name);
        game.OpenRaceCards();
        // Seeded after the cards are open and right before the start, so that random draws made by
        // the menu can't shift the sequence the race gets.
        RandomSource.Rules.Seed(seed);
        game.StartCampaignRace();
        var watch = new OncomingLanesWatch(new KeyHolder(Key.Up));
        game.RaceTheCampaign(watch);
        Assert.InRange(watch.LongestStay, 0, MaxSeconds);
    }

    [Fact]
    public void A_fast_car_keeps_to_its_lanes_in_the_bends()
    {
        using var drive = new TestDrive(CarList.All.Single(static car => car.Name == "Halcyon"));
        // The offset is checked once a second, so that leaving the lanes in an early bend isn't
        // hidden by a later return.
        for (var second = 0; second < 18; second++)
        {
            drive.Hold(1, Key.Up);
            Assert.InRange(drive.Player.SplineOffsetX, 0, 7);
        }
        // A car that crept through the bends would pass the checks above too, so the speed has to
        // be high at the end.
        Assert.True(drive.Player.SpeedKmh > 240);
    }

    [Fact]
    public void A_player_who_steers_into_the_oncoming_lanes_stays_there_and_one_who_was_pushed_there_does_not()
    {
        using var drive = new TestDrive();
        drive.Hold(6, Key.Up);
        drive.Hold(0.5f, Key.Up, Key.Left);
        // The short counter-steer straightens the car after the lane change. What follows is
        // throttle only, and the car must stay where it was steered.
        drive.Hold(0.3f, Key.Up, Key.Right);
        drive.Hold(MaxSeconds, Key.Up);
        Assert.InRange(drive.Player.SplineOffsetX, -7, -1);

        drive.Hold(0.5f, Key.Up, Key.Right);
        drive.Hold(0.3f, Key.Up, Key.Left);
        drive.Hold(2, Key.Up);
        Assert.InRange(drive.Player.SplineOffsetX, 1, 7);

        var body = drive.Player.Rigidbody;
        // Each pass takes 0.5 m/s to the left and lets 0.04 s go by, until the car is more than a
        // metre over the line. No steering key is held, so this must count as a push and the car
        // must come back.
        while (drive.Player.SplineOffsetX > -1)
        {
            body.Velocity -= body.Transform.Right * 0.5f;
            drive.Hold(0.04f, Key.Up);
        }
        drive.Hold(MaxSeconds, Key.Up);
        Assert.InRange(drive.Player.SplineOffsetX, 1, 7);
    }

    [Fact]
    public void A_gently_pushed_stick_also_leads_into_the_oncoming_lanes()
    {
        using var drive = new TestDrive();
        drive.Hold(1.5f, Key.Up);
        drive.Host.Input.Set(PadAxis.LeftX, -0.25f);
        while (drive.Player.SplineOffsetX > -4)
            drive.Hold(0.04f, Key.Up);
        // The stick is let go at 4 m to the left. A quarter of its travel must have been enough to
        // count as steering, so the car stays on that side.
        drive.Host.Input.Set(PadAxis.LeftX, 0);
        drive.Hold(3, Key.Up);
        Assert.InRange(drive.Player.SplineOffsetX, -8, -1);
    }

    [Fact]
    public void A_tap_to_the_left_does_not_leave_the_car_on_the_line_between_the_directions()
    {
        using var drive = new TestDrive();
        drive.Hold(6, Key.Up);
        // Each tap starts from where the last one left the car, so small shifts that add up would
        // show by the third.
        for (var tap = 0; tap < 3; tap++)
        {
            drive.Hold(0.2f, Key.Up, Key.Left);
            drive.Hold(2, Key.Up);
            Assert.InRange(drive.Player.SplineOffsetX, 1, 7);
        }
    }

    [Fact]
    public void A_car_that_stands_nose_on_at_the_far_rail_is_led_back_while_the_player_holds_the_throttle()
    {
        using var drive = new TestDrive();
        drive.Hold(4, Key.Up);
        var point = drive
            .Game.Resolve<IRaceMapSelector>()
            .GetCurrentRaceMap()!
            .MapSpline!.CalculatePointAtDistance(drive.Player.SplineTotalTravelDistance, new Vector3(-5, 0, 0));
        // UnitY × forward points to the right of the road, so its negative faces the rail on the
        // oncoming side.
        var left = -Vector3.Cross(Vector3.UnitY, point.Forward);
        drive.Car.Teleport(drive.Host.Physics.SnapToGround(point.Position) + Vector3.UnitY * 0.02f, Angles.LookRotation(left));
        drive.Player.isRelocated = true;
        // Gets two seconds more than the other cases, because the car has to turn away from the
        // rail first.
        drive.Hold(MaxSeconds + 2, Key.Up);
        Assert.InRange(drive.Player.SplineOffsetX, 1, 7);
    }

    /// <summary>
    /// Starts a game in the test's own folder with the named car. The skin is unlocked before it is
    /// selected. An unknown or duplicate name throws in Single, and the caller disposes the game.
    /// </summary>
    private PlayedGame PlayWith(string carName)
    {
        var game = new PlayedGame(_folder.Path);
        var cars = game.Get<IPlayerCarSkinController>();
        var hash = CarList.All.Single(car => car.Name == carName).Hash;
        cars.TryForceUnlockSkinByHash(hash);
        cars.TrySaveSelectedSkinByHash(hash);
        return game;
    }

    /// <summary>Lets another driver drive, and measures how long the car stays on the left of the road.</summary>
    private sealed class OncomingLanesWatch(Driver driver) : Driver
    {
        private float _stay;

        /// <summary>Seconds.</summary>
        public float LongestStay { get; private set; }

        public override void Drive(InputState input, GameEntity car, IRaceMapSpline road)
        {
            // Counts one frame per call and starts again from 0 as soon as the car is back at 0 or
            // above. Two stays of 3 s therefore give a longest stay of 3, not 6.
            _stay = car.SplineOffsetX < 0 ? _stay + TestGame.FrameSeconds : 0;
            LongestStay = MathF.Max(LongestStay, _stay);
            driver.Drive(input, car, road);
        }
    }
}
