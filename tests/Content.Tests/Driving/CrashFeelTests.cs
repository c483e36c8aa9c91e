/*
 * Stages crashes in a running free ride and checks what they do to bodies, camera, particles,
 * health, time and screens. The constructor starts the ride and waits for the countdown, so a test
 * begins with a car that may drive. Most crashes come from Hit, which calls Approach: that picks a
 * traffic car with Find, removes the others and puts the player just before it with Place.
 * FindWall supplies a place for tests beside a wall. Afterwards a test lets time run with Pass, or
 * with Drive while keys are held, and compares the state with limits.
 */
using Slipline.Content.Screens;
using Slipline.Engine.Drawing;
using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.Events.TrafficWeave;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Race;
using Slipline.Game.Vehicle;
using Slipline.Game.World;

namespace Slipline.Content.Tests.Driving;

/// <summary>Effects of a crash with traffic on both cars, in a free ride along the coast.</summary>
public sealed class CrashFeelTests : IDisposable
{
    /// <summary>
    /// The game is started on this folder, so saved progress does not pass from one test to the
    /// next.
    /// </summary>
    private readonly TemporaryFolder _folder = new();
    private readonly PlayedGame _game;
    private readonly GameEntity _player;
    private readonly IRaceMapSpline _road;

    public CrashFeelTests()
    {
        // xUnit makes a new instance for each test case, so every case gets its own ride. The
        // player and the road are looked up last, once the ride exists.
        _game = new PlayedGame(_folder.Path);
        _game.StartFreeRide(0);
        _game.Drive(new KeyHolder(), 0.1f);
        _game.Wait("The start", () => !_game.Get<ICountdownStatusService>().IsRunning);
        _player = _game.Player!;
        _road = _game.Find<IRaceMapSplineBehaviour>()!;
    }

    public void Dispose()
    {
        // The game goes first, as it works on the folder.
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void A_head_on_crash_spins_the_other_car_away_and_tips_the_body_which_comes_back_to_rest()
    {
        // The body is a separate transform below the car. It can tip while the car itself stays
        // level, so its tilt is measured against the car's own up direction.
        var body = _player.Transform.SceneObject.Require<CarModel>().Body.Transform;
        var rest = body.LocalPosition;
        var other = Hit(isOncoming: true, closingKmh: 160);
        // Read at the contact, before the crash has turned the other car.
        var heading = other.Forward;

        _game.Pass(0.2f);
        Assert.InRange(Angles.Between(body.Up, _player.Transform.Up), 15, 26);
        Assert.True(_game.Host.Drawing.Particles.Where(static e => e.SceneObject.Name == "Debris").Sum(static e => e.Count) > 100);
        _game.Pass(1);
        Assert.True(Angles.Between(heading, other.Forward) > 60);
        Assert.True(_player.CarController.SpeedKmh < 20);
        _game.Pass(1);
        // Compared without tolerance: 2.2 s after the hit the body must be exactly at rest, with
        // no remainder that could add up over several crashes.
        Assert.Equal((rest, Quaternion.Identity), (body.LocalPosition, body.LocalRotation));
    }

    [Fact]
    public void A_hard_crash_dents_both_cars_where_they_met_until_they_are_repaired()
    {
        var own = ShellOf(_player);
        // A dent shows as another mesh on the renderer. The whole one is kept here to measure
        // against, and must come back as the same object after the repair.
        var whole = own.Mesh!;
        var other = Hit(isOncoming: true, closingKmh: 160);
        var others = ShellOf(other);
        var wholeOther = others.Mesh!;

        _game.Pass(0.6f);
        Assert.InRange(Nose(whole) - Nose(own.Mesh!), 0.15f, 0.6f);
        Assert.InRange(Nose(wholeOther) - Nose(others.Mesh!), 0.15f, 0.6f);
        // The roof keeps its height, so the damage stays where the cars met.
        Assert.Equal(whole.Max.Y, own.Mesh!.Max.Y, 0.02f);
        // Driving on must not mend the car; full health does that below.
        _game.Drive(new KeyHolder(), 0.5f);
        Assert.NotSame(whole, own.Mesh);

        _player.ReplaceHp(_player.MaxHp);
        // The other car has no repair. It must get its whole mesh back when it is removed.
        other.isDestructed = true;
        _game.Pass(0.1f);
        Assert.Same(whole, own.Mesh);
        Assert.Same(wholeOther, others.Mesh);

        static MeshRenderer ShellOf(GameEntity car) => car.Transform.SceneObject.Require<CarModel>().Shell;
        // Foremost point near the centre line. Without the limit of 0.4, an undamaged corner could
        // stand further forward and hide the dent.
        static float Nose(Mesh mesh) => mesh.Vertices.Where(static v => MathF.Abs(v.Position.X) < 0.4f).Max(static v => v.Position.Z);
    }

    [Fact]
    public void A_car_that_rebounds_from_a_head_on_crash_does_not_whip_the_camera_round()
    {
        var before = Look();
        Hit(isOncoming: true, closingKmh: 160);
        _game.Pass(0.3f);
        // Stands in for a rebound, at 12 m/s or 43 km/h backwards. The camera must not take this
        // for reversing and swing round to the front, which would bring the angle near 180
        // degrees.
        _player.Rigidbody.Velocity = -_player.Forward * 12;
        for (var i = 0; i < 60; i++)
        {
            _game.Host.RunFrames(1);
            Assert.InRange(Angles.Between(before, Look()), 0, 110);
        }

        Vector3 Look() => _player.CarController.CameraTransform.Forward;
    }

    [Fact]
    public void The_camera_shows_the_crushed_nose_and_is_back_behind_the_car_when_the_player_drives_on()
    {
        Hit(isOncoming: true, closingKmh: 160);
        _game.Pass(0.3f);
        // The camera has to leave the tail for the side within 0.3 s, and still be there at 1.1 s.
        // Beyond 90 degrees it would look from the front.
        Assert.InRange(CameraFromTail(), 35, 90);
        _game.Pass(0.8f);
        Assert.InRange(CameraFromTail(), 50, 90);

        // Meanwhile the car returns to its own side of the road.
        _player.Rigidbody.Velocity = _player.Forward * 20;
        _game.Drive(new KeyHolder(Key.Up), 2);
        Assert.InRange(CameraFromTail(), 0, 15);
    }

    [Theory]
    [InlineData(25, 0, 12)]
    [InlineData(55, 15, 50)]
    public void The_camera_shows_a_hard_hit_from_behind_for_a_moment_but_not_a_bump(float closingKmh, float least, float most)
    {
        // Both cars go the same way, so closingKmh is what the player is faster by. At 25 the
        // camera may move 12 degrees at most, at 55 it must move at least 15, and both times it is
        // back after 2 s.
        Hit(isOncoming: false, closingKmh);
        _game.Drive(new KeyHolder(Key.Up), 0.4f);
        Assert.InRange(CameraFromTail(), least, most);
        _game.Drive(new KeyHolder(Key.Up), 1.6f);
        Assert.InRange(CameraFromTail(), 0, 8);
    }

    [Fact]
    public void Key_hints_and_the_countdown_leave_the_picture_of_a_crash_for_a_moment()
    {
        var hints = _game.Find<HiddenDuringCrash>()!.Group;
        // Makes sure that the hints are visible first, or their absence after the crash would
        // prove nothing.
        Assert.Equal(1, hints.Alpha);
        Hit(isOncoming: true, closingKmh: 160);
        _game.Pass(0.2f);
        Assert.Equal(0, hints.Alpha);
        _game.Pass(3);
        Assert.Equal(1, hints.Alpha);
    }

    [Fact]
    public void The_camera_swings_without_a_leap_round_a_car_that_keeps_turning_after_a_crash()
    {
        Hit(isOncoming: true, closingKmh: 160);
        for (var i = 0; i < 100; i++)
        {
            // Set again before every frame, so that friction cannot end the spin. 2.5 radians per
            // second are about 143 degrees.
            _player.Rigidbody.AngularVelocity = new(0, 2.5f, 0);
            var before = _game.Host.Drawing.Viewpoint.Position;
            _game.Host.RunFrames(1);
            Assert.InRange(Vector3.Distance(before, _game.Host.Drawing.Viewpoint.Position), 0, 1);
        }
    }

    /// <param name="side">Of the road: 1 for the right.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void The_camera_stays_on_the_road_when_a_car_turns_its_tail_to_the_wall(int side)
    {
        var (wall, toWall, forward) = FindWall(side);
        Place(wall - toWall * 3, forward, 0);
        _game.Pass(0.5f);

        for (var i = 0; i < 100; i++)
        {
            // The car turns until it faces away from the wall to within about 11 degrees, and is
            // then held still. Its tail, and with it the camera's usual place, then points at the
            // wall.
            var isTurning = Vector3.Dot(_player.Forward, -toWall) < 0.98f;
            _player.Rigidbody.Velocity = default;
            // A positive turn goes right. With the wall on the right, side 1 gives a turn to the
            // left, away from it.
            _player.Rigidbody.AngularVelocity = new(0, isTurning ? -2.5f * side : 0, 0);
            var before = Camera();
            _game.Host.RunFrames(1);
            Assert.InRange(Vector3.Distance(before, Camera()), 0, 1);
        }
        // Measured towards the wall, so negative values are on the road's side. The camera keeps
        // at least 0.3 from the wall.
        Assert.InRange(Vector3.Dot(Camera() - wall, toWall), -10, -0.3f);

        Vector3 Camera() => _game.Host.Drawing.Viewpoint.Position;
    }

    [Fact]
    public void A_car_that_slides_along_a_wall_scratches_it_and_leaves_it_when_nobody_steers()
    {
        // The car is back in its lane within a second, and would meet the traffic there.
        Find(static _ => true).isDestructed = true;
        var (wall, toWall, forward) = FindWall(1);
        // 1.1 from the wall, and aimed into it by less than 2 degrees, so that the car grazes it
        // instead of crashing.
        Place(wall - toWall * 1.1f, Vector3.Normalize(forward + toWall * 0.03f), 40);
        _game.Drive(new KeyHolder(Key.Up, Key.Right), 0.5f);
        // With the right key released the car must come free by itself. One that stuck to the wall
        // would not reach 60 km/h.
        _game.Drive(new KeyHolder(Key.Up), 5.5f);
        Assert.InRange(_player.SpeedKmh, 60, 120);
        var scratches = _game.Host.Drawing.Renderers.Single(static r => r.SceneObject.Name == "Scratches").Mesh!;
        // The diagonal of the mesh's bounds serves as the length of the scratches. The upper limit
        // catches a mark drawn on after the car has left the wall.
        Assert.InRange(Vector3.Distance(scratches.Min, scratches.Max), 2, 60);
    }

    [Fact]
    public void Sparks_do_not_hang_in_the_air_behind_the_result()
    {
        Hit(isOncoming: true, closingKmh: 160);
        _game.Pass(0.2f);
        // Sparks must fly first, or the zero at the end would prove nothing.
        Assert.NotEqual(0, Flying());

        _game.EndRide();
        _game.Pass(6);
        Assert.Equal(0, Flying());

        int Flying() => _game.Host.Drawing.Particles.Where(static e => e.SceneObject.Name == "Sparks").Sum(static e => e.Count);
    }

    [Fact]
    public void A_bump_from_behind_parts_the_cars_and_pushing_one_is_no_faster_than_following_and_costs_no_health()
    {
        var other = Hit(isOncoming: false, closingKmh: 30);

        _game.Pass(0.2f);
        // Checks that the hit car leaves 4 to 9 m/s faster than the player, so the two do not
        // stick together.
        Assert.InRange(other.Rigidbody.Velocity.Length() - _player.Rigidbody.Velocity.Length(), 4, 9);

        other = Approach(isOncoming: false, closingKmh: 12);
        // A lorry gives way later.
        other.ReplaceSize3D(other.Size3D with { X = 2.4f });
        // Read before the contact, so the touch at 12 km/h has to be free of damage as well as the
        // pushing after it.
        var health = _player.Hp;
        _game.Drive(new KeyHolder(Key.Up), 3);
        Assert.Equal(health, _player.Hp);
        Assert.InRange(_player.Rigidbody.Velocity.Length(), 0, other.Speed + 3);
    }

    [Fact]
    public void A_driver_who_is_pushed_from_behind_turns_out_and_lets_the_player_pass_unharmed()
    {
        // A harder bump would throw the car aside before its driver decides.
        var other = Approach(isOncoming: false, closingKmh: 12);
        _game.Drive(new KeyHolder(Key.Up), 1);
        // Read after a second of driving into the car, so the checks below cover the pushing and
        // passing.
        var (health, line) = (_player.Hp, other.SplineOffsetX);

        // Ends once the player is 6 ahead of the other car, and fails after about 10 s if the
        // driver does not give way.
        for (var waited = 0f; other.SplineTotalTravelDistance > _player.SplineTotalTravelDistance - 6; waited += 0.1f)
        {
            Assert.True(waited < 10);
            _game.Drive(new KeyHolder(Key.Up), 0.1f);
        }
        Assert.Equal(health, _player.Hp);
        // The other car must do the evading, by more than 2.5, while the player stays within 1 of
        // the line.
        Assert.True(MathF.Abs(other.SplineOffsetX - line) > 2.5f);
        Assert.True(MathF.Abs(_player.SplineOffsetX - line) < 1);
    }

    /// <summary>The weekly event has the same damage as a free ride, and takes a life from a limit on.</summary>
    [Theory]
    [InlineData(40, false)]
    [InlineData(90, true)]
    public void A_crash_costs_a_life_in_rush_hour_but_a_bump_does_not(float closingKmh, bool costsLife)
    {
        var health = _player.Hp;
        Approach(isOncoming: false, closingKmh);
        _game.Wait("The hit", () => _player.Hp < health);
        var limit = _game.Get<ITrafficWeaveEventDataProvider>().GetBalanceConfig().MinHpDamageToDecreaseLifes;
        // The loss is divided by the hardness and converted to a car of mass 1000 before it meets
        // the event's limit. A car of mass 1250, for example, has its loss multiplied by 0.8.
        Assert.Equal(costsLife, (health - _player.Hp) / Crash.Hardness * 1000 / _player.Rigidbody.Mass >= limit);
    }

    [Fact]
    public void A_car_that_is_rammed_from_behind_is_thrown_out_of_the_players_way()
    {
        var other = Hit(isOncoming: false, closingKmh: 55);
        // Read after the contact, so the crash itself is paid for. Any further loss would come
        // from hitting the same car again.
        var health = _player.Hp;
        _game.Drive(new KeyHolder(Key.Up), 0.3f);
        Assert.True(other.SplineTotalTravelDistance - _player.SplineTotalTravelDistance > 6, "No gap opened.");

        _game.Drive(new KeyHolder(Key.Up), 4);
        Assert.True(_player.SplineTotalTravelDistance > other.SplineTotalTravelDistance, "The car is still in the way.");
        Assert.Equal(health, _player.Hp);
    }

    [Theory]
    [InlineData(false, 110)]
    [InlineData(true, 110)]
    public void A_player_who_only_holds_the_throttle_gets_past_a_crashed_car_and_pays_for_one_crash(bool isOncoming, float closingKmh)
    {
        var other = Hit(isOncoming, closingKmh);
        _game.Drive(new KeyHolder(Key.Up), 0.5f);
        // Half a second covers the whole crash. From here on the wreck in front must cost nothing
        // more.
        var health = _player.Hp;
        _game.Drive(new KeyHolder(Key.Up), 6);
        Assert.True(_player.SplineTotalTravelDistance > other.SplineTotalTravelDistance, "The car is still in the way.");
        Assert.Equal(health, _player.Hp);
        Assert.True(_player.SpeedKmh > 40);
    }

    [Fact]
    public void A_lorry_cannot_be_shoved_aside_which_makes_the_engine_rev_but_does_not_wreck_the_car()
    {
        var lorry = Find(static car => car.isMovingForwardAlongSpline && car.Rigidbody.Mass > 3000);
        // Speed, target speed and multiplier all go to zero besides the body's velocity, so that
        // the traffic's own driving does not set the lorry moving again.
        lorry.SetSpeed(0).SetTargetSpeed(0).ReplaceLineSpeedMultiplier(0).Rigidbody.Velocity = default;
        var (from, right) = (lorry.Rigidbody.Position, lorry.Transform.Right);
        // The player stands to the left of the lorry and faces its side, almost touching it, at 5
        // km/h.
        Place(from - right * 3.6f, right, 5);

        // After a second of this it moves out of the way by itself.
        _game.Drive(new KeyHolder(Key.Up), 0.5f);
        // The first touch is over by now, so this compares the pushing alone.
        var health = _player.Hp;
        _game.Drive(new KeyHolder(Key.Up), 0.6f);
        Assert.Equal(health, _player.Hp);
        // The shift is taken along the push: 0.4 of give is allowed over the whole 1.1 s.
        Assert.InRange(Vector3.Dot(lorry.Rigidbody.Position - from, right), -0.1f, 0.4f);
        var engine = (Torvik_CarControllerV3)_player.CarController;
        Assert.True(engine.engineRPM > engine.maxEngineRPM / 2);
    }

    [Fact]
    public void A_wreck_rolls_out_in_view_for_a_second_before_the_result_comes()
    {
        // So little health makes the crash fatal.
        _player.ReplaceHp(5);
        Hit(isOncoming: true, closingKmh: 160);

        _game.Pass(1.2f);
        Assert.False(_game.Get<Game.Ui.IFullScreenUIService>().IsShown<FinishScreen>());
        // The player has lost control, and the throttle is released, so the wreck rolls out
        // instead of driving on.
        Assert.True(_player is { isAutoControl: true, ThrottleInput: 0 });
        // Leaves before the result has come. The slowed time of the crash must not be carried into
        // the menu.
        _game.GoHome();
        Assert.Equal(1, _game.Host.Clock.TimeScale);
    }

    /// <param name="right">Metres from the wreck to the lorry.</param>
    /// <param name="ahead">Metres from the wreck to the lorry.</param>
    [Theory]
    [InlineData(-3, 4)]
    [InlineData(-3, -2)]
    [InlineData(0, -8)]
    public void The_camera_shows_the_whole_wreck_beside_a_wall_past_a_lorry(float right, float ahead)
    {
        var lorry = Find(static car => car.Size3D.Y > 2.5f);
        var (wall, toWall, forward) = FindWall(1);
        Place(wall - toWall * 3, forward, 0);
        _game.Pass(0.1f);
        var wreck = _player.Transform;
        lorry.SetSpeed(0).SetTargetSpeed(0).ReplaceLineSpeedMultiplier(0);
        // The offset is given in the wreck's own directions, so the lorry stands beside, beside
        // and slightly behind, or straight behind it, where the camera would like to be.
        lorry.Rigidbody.Transform.SetPositionAndRotation(wreck.TransformPoint(new(right, 0.05f, ahead)), wreck.Rotation);
        lorry.Rigidbody.Velocity = default;
        // Wrecks the car without a crash, which would push it out of the staged place.
        _player.ReplaceHp(0);
        _game.Wait("The result", () => _game.Find<FinishScreen>() is { IsLive: true });
        // Gives the camera time to reach its final place, which is what is checked.
        _game.Pass(4);

        var eye = _game.Host.Drawing.Viewpoint.Position;
        var blockers = Layers.Mask(Layers.Traffic) | Layers.Mask(Layers.Wall) | Layers.Mask(Layers.Opaque);
        // Both ends of the car are tested, at 1.8 from its middle and 0.8 above its origin, since
        // a view of the middle alone would not show the whole wreck.
        foreach (var end in (float[])[-1.8f, 1.8f])
        {
            // From the wreck, since a cast ignores what contains its start.
            var isHidden = _game.Host.Physics.LineCast(wreck.TransformPoint(new(0, 0.8f, end)), eye, out var hit, blockers);
            Assert.False(isHidden, $"{hit.Collider?.SceneObject.Name} hides the end at {end} m.");
        }
    }

    [Theory]
    [InlineData(0.02f)]
    [InlineData(0.4f)]
    [InlineData(0.9f)]
    [InlineData(1.3f)]
    public void Pausing_and_changing_the_quality_right_after_a_fatal_crash_still_leads_to_the_result(float seconds)
    {
        var ui = _game.Get<Game.Ui.IFullScreenUIService>();
        _player.ReplaceHp(5);
        Hit(isOncoming: true, closingKmh: 160);
        // The cases put the pause at different moments between the hit and the result, as the game
        // may refuse or accept it depending on how far the crash has gone.
        _game.Pass(seconds);
        _game.Tap(Key.Escape);
        _game.Get<IQualityService>().SelectQuality(GameGraphicsQuality.High);
        _game.Pass(3);
        // Escape is pressed again only if the pause did open. Otherwise the key would open one
        // now.
        if (ui.IsShown<PauseScreen>())
            _game.Tap(Key.Escape);

        // Either screen is a proper end, as a revival may be offered before the result.
        _game.Wait("The result", () => ui.IsShown<FinishScreen>() || ui.IsShown<ReviveScreen>());
        _game.Pass(1);
        Assert.False(ui.IsShown<PauseScreen>() || ui.IsShown<GameScreen>());
        _game.GoHome();
        Assert.Equal(1, _game.Host.Clock.TimeScale);
    }

    [Fact]
    public void A_hard_hit_stops_time_for_a_moment_and_leaves_the_engine_steaming()
    {
        _game.Pass(0.5f);
        Assert.Equal(0, Smoke());
        _player.ReplaceHp(60);
        Hit(isOncoming: true, closingKmh: 160);

        _game.Pass(0.04f);
        // Time nearly stands still but is not at 0, which is the value of a pause.
        Assert.InRange(_game.Host.Clock.TimeScale, 0.01f, 0.2f);
        _game.Pass(1);
        Assert.Equal(1, _game.Host.Clock.TimeScale);
        Assert.True(Smoke() > 5);

        int Smoke() => _game.Host.Drawing.Particles.Where(static e => e.SceneObject.Name == "Engine smoke").Sum(static e => e.Count);
    }

    [Fact]
    public void A_pause_in_the_frame_of_a_hard_hit_stops_the_race()
    {
        // Collects the entities that carry both a collision callback of the player and its
        // impulse, which shows the hit before any effect of it is visible.
        var hits = Contexts.sharedInstance.game.GetGroup(
            GameMatcher.AllOf(GameMatcher.PlayerCollisionCallback, GameMatcher.CollisionImpulse)
        );
        Approach(isOncoming: true, closingKmh: 160);
        _game.Wait("The hit", () => hits.Any(static hit => hit.CollisionImpulse.Length() > 10_000));
        // A click is handled before the physics step, which sees the hit.
        _game.Find<GameScreen>()!.PauseButton.Submit();
        // A frame as long as one physics step makes that step run in the same frame as the click.
        _game.Host.Frame(_game.Host.Clock.FixedDeltaTime);

        _game.Pass(1);
        Assert.True(_game.Get<Game.Ui.IFullScreenUIService>().IsShown<PauseScreen>());
        // The hit slows time for a moment and then restores it. Neither may overwrite the pause's
        // 0, or the race would go on behind the pause screen.
        Assert.Equal(0, _game.Host.Clock.TimeScale);
    }

    [Fact]
    public void A_crash_does_not_swing_the_camera_of_a_player_who_has_switched_its_effects_off()
    {
        _game.Get<Game.Presentation.IThirdPersonRigCameraCustomValuesService>().Dynamic = 0;
        Hit(isOncoming: true, closingKmh: 160);
        _game.Pass(0.5f);
        // With the effects on, the same crash brings the camera to at least 35 degrees.
        Assert.InRange(CameraFromTail(), 0, 20);
    }

    [Fact]
    public void A_repaired_car_no_longer_steams()
    {
        Hit(isOncoming: true, closingKmh: 160);
        _game.Pass(0.5f);
        Assert.NotEqual(0, Steam());
        // Health goes up in two steps, so the last one adds a single point. The steam must end
        // because health is full, not because it leaps.
        _player.ReplaceHp(_player.MaxHp - 1);
        _game.Pass(0.1f);
        _player.ReplaceHp(_player.MaxHp);
        _game.Pass(0.5f);
        Assert.Equal(0, Steam());

        // Counts all emitters whose names start with Engine, among them the Engine smoke of a
        // badly damaged car.
        int Steam() => _game.Host.Drawing.Particles.Where(static e => e.SceneObject.Name.StartsWith("Engine")).Sum(static e => e.Count);
    }

    [Fact]
    public void The_same_crash_always_costs_about_the_same_health()
    {
        // Looked up once, because it depends on where the player is, and every run below moves the
        // car.
        var (wall, toWall, _) = FindWall(1);
        // The way to the wall decides when within a physics step the car touches it.
        var costs = new[] { 4f, 4.1f, 4.2f, 4.3f }.Select(Cost).ToArray();
        // The dearest crash may cost less than 15 percent more than the cheapest: with a minimum
        // of 20 the maximum must stay below 23.
        Assert.True(costs.Min() > 10 && costs.Max() < costs.Min() * 1.15f, string.Join(", ", costs));

        float Cost(float way)
        {
            _player.ReplaceHp(_player.MaxHp);
            Place(wall - toWall * way, toWall, 60);
            _game.Wait("The hit", () => _player.Hp < _player.MaxHp);
            // Taken at the first loss, before the second that follows, so later knocks against the
            // wall do not count.
            var cost = _player.MaxHp - _player.Hp;
            _game.Pass(1);
            return cost;
        }
    }

    /// <summary>Finds the wall beside the road ahead of the player, the way to it and the road's direction there.</summary>
    /// <param name="side">Of the road: 1 for the right.</param>
    private (Vector3 Point, Vector3 ToWall, Vector3 Forward) FindWall(int side)
    {
        var point = _road.CalculatePointAtDistance(_player.SplineTotalTravelDistance + 60, default);
        // Up crossed with forward points right, and a side of -1 turns it to the left.
        var toWall = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, point.Forward)) * side;
        // One above the ground, so the level ray meets the wall and not the road's surface.
        var middle = _game.Host.Physics.SnapToGround(point.Position) + Vector3.UnitY;
        Assert.True(_game.Host.Physics.RayCast(middle, toWall, 40, out var wall, Layers.Mask(Layers.Wall)));
        return (wall.Point, toWall, point.Forward);
    }

    /// <summary>Degrees round the player's car: 0 straight behind it.</summary>
    private float CameraFromTail()
    {
        // Heights are dropped, so a high camera does not count as turned. The angle has no sign: 6
        // behind and 6 to either side both give 45 degrees.
        var way = _game.Host.Drawing.Viewpoint.Position - _player.Transform.Position;
        return Angles.Between(-_player.Forward with { Y = 0 }, way with { Y = 0 });
    }

    /// <summary>Drives into a light traffic car, and returns at the contact.</summary>
    private GameEntity Hit(bool isOncoming, float closingKmh)
    {
        var other = Approach(isOncoming, closingKmh);
        // Returns when the traffic car is marked as hit, so the times that tests let pass count
        // from the contact.
        _game.Wait("The hit", () => other.isHitAtBack || other.isHitAtFront);
        return other;
    }

    /// <summary>Places the player's car just before a light traffic car, on the way into it.</summary>
    private GameEntity Approach(bool isOncoming, float closingKmh)
    {
        // A mass below 3000 leaves out lorries, which hardly move when hit.
        var other = Find(car => car.isMovingBackwardAlongSpline == isOncoming && car.Rigidbody.Mass < 3000);
        var otherKmh = other.Rigidbody.Velocity.Length().FromMeterPerSecondToKMH();
        // 7 before the other car along the road, between the cars' origins, and 0.1 to the side of
        // its line.
        var point = _road.CalculatePointAtDistance(other.SplineTotalTravelDistance - 7, new Vector3(other.SplineOffsetX + 0.1f, 0, 0));
        // The player's own speed follows from the closing speed. Against an oncoming car at 50
        // km/h, closing at 160 needs 110; behind a car at 50, closing at 30 needs 80.
        Place(point.Position, point.Forward, closingKmh + (isOncoming ? -otherKmh : otherKmh));
        return other;
    }

    /// <summary>
    /// Waits for a traffic car that fits and is more than 30 ahead of the player, and marks every
    /// other one for removal, so that no third car disturbs the crash. Cars that a test found
    /// earlier go as well, unless they are chosen again.
    /// </summary>
    private GameEntity Find(Func<GameEntity, bool> fits)
    {
        var cars = Contexts.sharedInstance.game.GetGroup(GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.Rigidbody));
        _game.Wait("A fitting traffic car", () => cars.Any(IsAhead));
        var found = cars.First(IsAhead);
        foreach (var car in cars.Where(car => car != found))
            car.isDestructed = true;
        return found;

        bool IsAhead(GameEntity car) => fits(car) && car.SplineTotalTravelDistance > _player.SplineTotalTravelDistance + 30;
    }

    private void Place(Vector3 position, Vector3 forward, float kmh)
    {
        // Set down 0.02 above the ground, so that the car does not start inside it.
        _player.CarController.Teleport(_game.Host.Physics.SnapToGround(position) + Vector3.UnitY * 0.02f, Angles.LookRotation(forward));
        // Follows the teleport and replaces whatever speed the car had. The direction must have
        // length 1, or the speed would be wrong.
        _player.Rigidbody.Velocity = forward * kmh.FromKMHToMeterPerSecond();
        _player.isRelocated = true;
        // Otherwise the line assist would steer back to where the car was.
        _player.isLineAssistAct = false;
    }
}
