/*
 * Runs simulated races and checks how computer opponents drive near the player, traffic and
 * barriers. A test typically adds an opponent to an OpponentDrive, waits for the start, places
 * cars by distance along the road, sideways offset and speed, runs some seconds and reads the
 * rival's tallies. Lead is in metres and positive when the opponent is in front. Cars are placed
 * after WaitForGo, so that the situation under test starts from known positions.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Data;
using Slipline.Engine.Input;
using Slipline.Engine.Sound;
using Slipline.Game.Ai;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Modes;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Tests.Opponents;

/// <summary>A few cases of "bench -- opponents", and cases after a crash or a respawn.</summary>
public class OpponentDrivingTests
{
    /// <summary>Right after the start, no opponent passes as a ghost.</summary>
    private const float SecondsUntilBlockingCounts = 12;

    [Fact]
    public void An_opponent_races_the_player_through_traffic_without_allocating()
    {
        // With this seed, the simulated driver does not crash, which would cost more than the opponent waits for.
        using var race = new OpponentDrive(seed: 2);
        var rival = race.AddOpponent(Difficulty.Medium);
        race.AddTraffic();
        race.WaitForGo();

        race.Run(40, RacingDriver.Middling());

        Assert.InRange(rival.Lead, -80, 80);
        Assert.InRange(rival.PassThroughs, 0, 1);
        Assert.Equal((0, 0), (rival.BarrierContacts, rival.OncomingPassThroughs));
        var engine = rival.Bot.View.SceneObject.GetInChildren<EngineSynthesiser>()!;
        Assert.True(engine.SceneObject.Require<AudioSource>().IsPlaying);
        Assert.InRange(engine.EngineRpm, 2000, engine.MaxRpmLimit * 1.1f);

        // The driver itself allocates. Without it the car keeps its lane, and after some seconds hits the traffic, whose dents allocate.
        race.Player.ReplaceSplineTargetOffsetX(race.Player.SplineOffsetX);
        // A second at a steady 60 lets the change of driver settle before allocations are counted
        // over 25 frames.
        race.Cruise(60);
        race.Run(1);
        Assert.Equal(0, Allocations.Of(() => race.Host.RunFrames(25)));
    }

    [Fact]
    public void Three_opponents_overtake_each_other_without_touching()
    {
        using var race = new OpponentDrive("city-day");
        // Listed from slowest to fastest, which the check of the final order relies on.
        var field = ((float[])[110, 130, 150]).Select(pace => race.AddOpponent(OpponentDrive.AtPace(pace))).ToList();
        race.AddTraffic();
        var touches = 0;
        foreach (var rival in field)
            rival.Bot.CarController.onCollision += _ => touches++;
        race.WaitForGo();

        race.Run(30, RacingDriver.Beginner());

        // Sorting by lead must leave the list as it is, so the car with pace 150 is in front and
        // the one with 110 is last.
        Assert.Equal(field, field.OrderBy(static rival => rival.Lead));
        Assert.Equal(0, touches);
    }

    [Fact]
    public void The_fastest_opponent_holds_the_coast_at_30_frames_a_second()
    {
        using var race = new OpponentDrive("coast-day", Ixion.Car);

        // The frame time is passed in because steering corrects once a frame: longer frames mean
        // later corrections, and the swing count below would show a car that weaves.
        var lap = race.DriveLap(Ixion.Car.MaxSpeed.Full, 1f / 30);

        Assert.Equal(0, lap.BarrierContacts);
        Assert.InRange(lap.WheelSwings / lap.Seconds, 0, 1);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void A_shoved_opponent_gives_way_and_returns_to_a_steady_line(int side)
    {
        using var race = new OpponentDrive();

        var shove = Shove.Run(race, kmh: 120, side, ahead: 0);

        Assert.InRange(shove.GaveWay, 0.3f, 3.5f);
        Assert.InRange(shove.SecondsToSettle, 0, 2);
    }

    [Fact]
    public void An_opponent_that_is_rammed_from_behind_shows_it()
    {
        using var race = new OpponentDrive();
        var rival = race.AddOpponent(OpponentDrive.Steady(60)).Bot;
        var shell = rival.View.SceneObject.Require<CarModel>().Shell;
        // Keeps hold of the undamaged mesh. The comparison below works only because a dent gives
        // the shell another mesh; with the same one, the distances would be zero.
        var whole = shell.Mesh!;
        race.WaitForGo();
        // The player closes in at 90 km/h, or 25 m/s, so the 10 m between the cars are used up in
        // 0.4 s, well within the run.
        race.Place(race.Player, 300, 4, kmh: 150);
        race.Place(rival, 310, 4, kmh: 60);

        race.Run(1.5f);

        var deepest = whole.Vertices.Zip(shell.Mesh!.Vertices, static (from, to) => Vector3.Distance(from.Position, to.Position)).Max();
        Assert.InRange(deepest, 0.1f, 1);
    }

    [Fact]
    public void An_opponent_drives_round_a_stopped_player()
    {
        using var race = new OpponentDrive();
        var rival = race.AddOpponent(OpponentDrive.Steady(160));
        race.WaitForGo();
        race.Place(race.Player, 400, 4, kmh: 0);
        // At 160 km/h the 100 m take about 2.3 s, which leaves over 4 s to get round the player
        // and 20 m ahead.
        race.Place(rival.Bot, 300, 4, kmh: 160);

        race.Run(7);

        Assert.Equal(0, rival.Rams);
        Assert.True(rival.Lead > 20, $"It leads by {rival.Lead} m.");
    }

    [Fact]
    public void An_opponent_brakes_for_a_blocking_player_and_then_passes_as_a_ghost()
    {
        using var race = new OpponentDrive();
        var rival = race.AddOpponent(OpponentDrive.Steady(120));
        var lamp = rival
            .Bot.View.SceneObject.GetAllInChildren<Torvik_Light>()
            .First(static light => light.lightType == LightType.BrakeLight);
        race.WaitForGo();
        race.Run(SecondsUntilBlockingCounts);
        race.Place(rival.Bot, 360, 4, kmh: 120);
        race.Place(race.Player, 400, 4, kmh: 60);

        var brightest = 0f;
        // Single frames for 12 seconds, as the brake light may shine only briefly and the player
        // has to be moved between frames.
        for (var frame = 0; frame < 12 / TestGame.FrameSeconds; frame++)
        {
            race.Run(TestGame.FrameSeconds);
            brightest = MathF.Max(brightest, lamp.CurrentIntensity01);
            // Keeps the player in the opponent's way: it is put at the opponent's own offset,
            // moving on at 16.7 m/s from 400 m, so at 450 m after 3 s. This ends while the
            // opponent is a ghost or in front, or it could not get past.
            if (rival.Lead < 0 && !rival.Bot.isPassingThroughPlayer)
                race.Place(race.Player, 400 + frame * TestGame.FrameSeconds * 60 / 3.6f, rival.Bot.SplineOffsetX, kmh: 60);
        }

        Assert.Equal(0, rival.Rams);
        Assert.InRange(brightest, 0.9f, 1.1f);
        Assert.True(rival.Lead > 12, $"It leads by {rival.Lead} m.");
        Assert.False(rival.Bot.isTrackNearPlayer);
    }

    [Fact]
    public void An_opponent_stays_solid_behind_a_player_who_is_still_gaining_speed()
    {
        using var race = new OpponentDrive();
        var rival = race.AddOpponent(OpponentDrive.Steady(220));
        race.WaitForGo();
        race.Run(SecondsUntilBlockingCounts);
        race.Place(race.Player, 400, 4, kmh: 30);
        // The distance is between the centres of the cars, so the player's length is taken off to
        // leave about 6 m of free road.
        race.Place(rival.Bot, 400 - race.Player.Size3D.Z - 6, 4, kmh: 30);
        race.Host.Input.Set(Key.Up, true);
        for (var i = 0; i < 60; i++)
        {
            // Checked every tenth of a second for 6 s, since a short spell as a ghost would not
            // show at the end.
            race.Run(0.1f);
            Assert.False(rival.Bot.isPassingThroughPlayer);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(15)]
    public void A_campaign_opponent_uses_a_crash_whenever_it_comes_but_no_steady_pace(float steadySeconds)
    {
        const float pace = 100;
        using var race = new OpponentDrive();
        var rival = race.AddOpponent(DataFiles.Load<BotUtilityAIConfig>("campaign_behaviour.json").WithPace(pace));
        race.WaitForGo();
        DriveAt(130, 25);
        DriveAt(100, steadySeconds);
        // Shortly after the drop from 130 to 100 the opponent may still be reacting, so its return
        // to its own pace is checked only for the longer cases.
        if (steadySeconds > 3)
            Assert.InRange(TargetBesidePlayer(), pace - 1, pace + 5);

        DriveAt(30, 1);

        // With a pace of 100, a slump of the player to 30 must raise the target to between 120 and
        // 160, however long the steady stretch before it was.
        Assert.InRange(TargetBesidePlayer(), pace + 20, pace + 60);

        void DriveAt(float kmh, float seconds)
        {
            race.Place(race.Player, race.Player.SplineTravelDistanceInLoop, 4, kmh);
            // The speed to hold is at least 100, so after a start at 30 the player picks up speed
            // again as it would after a crash.
            race.Cruise(MathF.Max(kmh, 100));
            race.Run(seconds);
        }

        float TargetBesidePlayer()
        {
            // Puts the opponent level with the player at another offset, so that neither a gap nor
            // a car in its way affects the target. Two frames let it work out the target anew.
            race.Place(rival.Bot, race.Player.SplineTravelDistanceInLoop + 1, 8, kmh: pace);
            race.Run(2 * TestGame.FrameSeconds);
            return rival.Bot.TargetSpeed.FromMeterPerSecondToKMH();
        }
    }

    [Fact]
    public void An_opponent_that_waits_for_the_player_does_not_hold_up_one_right_behind_it()
    {
        using var race = new OpponentDrive();
        var rival = race.AddOpponent(OpponentDrive.Steady(40));
        race.WaitForGo();
        race.Place(race.Player, 400, 4, kmh: 80);
        race.Place(rival.Bot, 400 + race.Player.Size3D.Z + 4, 4, kmh: 80);
        race.Run(0.2f);
        // Its own pace of 40 would make it brake in front of a player doing 80 just 4 m behind.
        // Both speeds are in metres per second.
        Assert.True(rival.Bot.TargetSpeed > race.Player.Speed);
    }

    [Fact]
    public void An_opponent_gets_away_from_a_player_parked_at_its_bumper()
    {
        using var race = new OpponentDrive();
        var rival = race.AddOpponent(OpponentDrive.Steady(160));
        race.WaitForGo();
        race.Place(race.Player, 400, 4, kmh: 0);
        // Leaves only 0.2 m between the cars, so the opponent cannot simply steer past at once.
        race.Place(rival.Bot, 400 - race.Player.Size3D.Z - 0.2f, 4, kmh: 10);
        race.Host.Input.Set(Key.Space, true);

        race.Run(9);

        Assert.True(rival.Lead > 12, $"It leads by {rival.Lead} m.");
    }

    [Fact]
    public void Opponents_in_heavy_and_light_cars_are_equally_fast()
    {
        using var race = new OpponentDrive("coast-day", Solenne.Car);
        // Both are ghosts, so they cannot hold each other or the player up.
        var light = race.AddOpponent(OpponentDrive.Steady(230), PvpBotInteractability.Ghost);
        var heavy = race.AddOpponent(
            OpponentDrive.Steady(230),
            PvpBotInteractability.Ghost,
            OpponentLooks.All.First(static look => look.Car.Hash == Redoubt.Car.Hash)
        );
        race.WaitForGo();
        race.Place(light.Bot, 300, 4, kmh: 0);
        race.Place(heavy.Bot, 200, 4, kmh: 0);

        race.Run(8);

        // Speeds are compared rather than leads, because the cars started 100 m apart.
        Assert.InRange(heavy.Bot.SpeedKmh / light.Bot.SpeedKmh, 0.92f, 1.08f);
    }

    [Theory]
    [InlineData(-100, true)]
    [InlineData(60, false)]
    public void An_opponent_off_the_road_respawns_out_of_the_players_view(float lead, bool isPutBack)
    {
        using var race = new OpponentDrive();
        var rival = race.AddOpponent(OpponentDrive.Steady(100));
        race.WaitForGo();
        race.Place(race.Player, 400, 2, kmh: 0);
        // An offset of 16 is beyond the road, which spans 0 to 7.5 in the check below. Behind the
        // player the car must be back on it after 3 s; 60 m ahead, where it would be seen, it must
        // stay.
        race.Place(rival.Bot, 400 + lead, 16, kmh: 0);

        race.Run(3);

        Assert.Equal(isPutBack, rival.Bot.SplineOffsetX is > 0 and < 7.5f);
    }
}
