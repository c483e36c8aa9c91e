/*
 * Plays short drives and checks that parts of the race display show, fade or move at the right
 * moment. Most tests build a TestDrive, find an element in the scenes, hold or tap keys for some
 * seconds and read its alpha, text or position. Rival and Place supply other cars as bare entities
 * without a body, which is enough for the indicators and the round instrument. The tests about pay
 * use a whole PlayedGame with a temporary folder instead, as they need a real free ride.
 */
using Slipline.Content.Screens;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Driving;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;
using Slipline.Game.Race;

namespace Slipline.Content.Tests.Race;

/// <summary>HUD elements that appear and disappear by themselves during a race.</summary>
public class HudTests
{
    [Fact]
    public void Key_buttons_fade_but_keep_working()
    {
        using var drive = new TestDrive();
        var drift = drive.Host.Scenes.FindInScenes<CarDriftModeButton>()!;
        var buttons = drift.SceneObject.GetInParents<FadingButtons>()!.Group;
        var wasOn = drive.Car.IsDriftModeTurnedOn;
        // On a first ride the driving keys come first, in the same place.
        var driving = drive.Host.Scenes.FindInScenes<DrivingKeyHints>()!.Hints;
        Assert.Equal((1, 0), (driving.Alpha, buttons.Alpha));
        // Eight seconds of driving are enough for the driving hints to give way to the buttons,
        // and four idle ones for the buttons to fade as well.
        drive.Hold(8, Key.Up);
        Assert.Equal((0, 1), (driving.Alpha, buttons.Alpha));
        drive.Hold(4);
        Assert.Equal(0, buttons.Alpha);

        // The key is pressed while its button is invisible: it must work at once and also bring
        // the buttons back.
        drive.Tap(Key.Q);
        drive.Hold(0.5f);
        Assert.NotEqual(wasOn, drive.Car.IsDriftModeTurnedOn);
        Assert.Equal(1, buttons.Alpha);
    }

    [Fact]
    public void The_hint_to_reverse_shows_only_while_the_car_is_stuck()
    {
        using var drive = new TestDrive(map: "harbour-day");
        var hint = drive.Host.Scenes.FindInScenes<ReverseHint>()!.Group;
        drive.Hold(2);
        // Ordinary acceleration from a standstill must not be taken for being stuck.
        drive.Hold(1.5f, Key.Up);
        Assert.Equal(0, hint.Alpha);

        var car = drive.Player.Transform;
        var buildings = Layers.Mask(Layers.Opaque);
        // The angles are whole radians, about 57 degrees apart, so eight of them look all round
        // the car.
        var directions = Enumerable.Range(0, 8).Select(static i => new Vector3(MathF.Sin(i), 0, MathF.Cos(i)));
        // Rays start 2 m above the car's position and reach 200 m. The query is lazy and ends at
        // the first hit; a map with no building in reach would make First throw.
        var wall = directions
            .Select(way =>
                (IsHit: drive.Host.Physics.RayCast(car.Position + Vector3.UnitY * 2, way, 200, out var hit, buildings), Hit: hit)
            )
            .First(static ray => ray.IsHit)
            .Hit;
        // Sets the car 2.5 m from the wall with its nose towards it. The old speed is cleared
        // next, so that it cannot carry the car away.
        drive.Car.Teleport(wall.Point with { Y = 0.2f } + wall.Normal * 2.5f, Angles.LookRotation(-wall.Normal));
        drive.Car.Body.Velocity = Vector3.Zero;
        drive.Hold(3, Key.Up);
        Assert.Equal(1, hint.Alpha);
        drive.Hold(1.5f, Key.Down);
        Assert.Equal(0, hint.Alpha);
    }

    [Fact]
    public void The_pointer_is_hidden_on_the_road_until_the_mouse_moves()
    {
        using var drive = new TestDrive();
        var host = drive.Host;
        drive.Hold(1, Key.Up);
        Assert.True(host.Display.IsPointerHidden);
        host.Input.Pointer += Vector2.One;
        // One second after the movement the pointer is still there, and two more seconds hide it
        // again, so the limit lies between 1 and 3 s.
        drive.Hold(1);
        Assert.False(host.Display.IsPointerHidden);
        drive.Hold(2);
        Assert.True(host.Display.IsPointerHidden);
        // The pause menu needs the pointer, so it must return without any mouse movement.
        drive.Tap(Key.Escape);
        drive.Hold(0.5f);
        Assert.False(host.Display.IsPointerHidden);
    }

    [Fact]
    public void The_speedometer_in_the_cockpit_changes_its_face_with_the_unit()
    {
        using var drive = new TestDrive();
        var units = drive.Game.Resolve<IDistanceUnitService>();
        var dashboard = drive.Player.Transform.SceneObject.GetInChildren<CustomCarDashboard>()!;
        drive.Hold(5, Key.Up);
        foreach (var (unit, highest) in new[] { (DistanceUnitType.miles, 140), (DistanceUnitType.kilometers, 200) })
        {
            units.SelectUnitType(unit);
            // One frame is enough to change the face and turn the needle to the new scale.
            drive.Hold(TestGame.FrameSeconds);
            Assert.Equal(unit == DistanceUnitType.miles, dashboard.MilesDial!.ActiveSelf);
            // From 125 degrees to the left of the top to 125 degrees to its right.
            var needle = Angles.ToEuler(dashboard.SpeedArrow!.Arrow.LocalRotation).Z;
            // Turns the angle back into a speed. On the face up to 140, an angle of 125 gives 0,
            // one of 0 gives 70 and one of -125 gives 140.
            var shown = (125 - Angles.Delta(0, needle)) / 250 * highest;
            Assert.Equal(units.FromKilometersPerHourToUnit((int)drive.Car.SpeedKmh), shown, 1.5f);
        }
    }

    [Fact]
    public void Each_rival_shows_its_name_and_distance_unless_a_nearer_one_would_be_covered()
    {
        using var drive = new TestDrive();
        var marks = drive.Host.Scenes.FindInScenes<GameScreen>()!.OffScreenIndicatorsHolder.Indicators;
        var behind = Rival(drive, -40, name: "Back");
        var far = Rival(drive, 60, name: "Far");
        var near = Rival(drive, 9, metresToTheRight: 3, name: "Near");
        // The texts are compared in order, so the nearest rival has to come first. Near stands 3 m
        // to the side and covers nobody.
        AssertShows("Near\n9 m", "Back\n40 m", "Far\n60 m");

        // Without a sideways distance, Near now stands in line with Far and is closer, so Far
        // loses its text.
        Place(drive, near, 50);
        AssertShows("Back\n40 m", "Near\n50 m");
        // Side by side, no text changes while the distances read the same.
        Place(drive, far, 49.8f);
        AssertShows("Back\n40 m", "Near\n50 m");
        Place(drive, far, 45);
        AssertShows("Back\n40 m", "Far\n45 m");

        void AssertShows(params string[] texts)
        {
            drive.Hold(0.3f);
            Assert.Equal(
                texts,
                marks.Where(static m => m.InfoHolder is { Alpha: > 0, SceneObject.ActiveSelf: true }).Select(static m => m.InfoLabel.Text)
            );
            // Only the texts give way to each other; the marks of the three rivals stay.
            Assert.Equal(3, marks.Count(static mark => mark.Indicator.SceneObject.ActiveSelf));
        }
    }

    [Fact]
    public void The_round_instrument_fades_while_a_car_is_behind_it()
    {
        using var drive = new TestDrive();
        var gauge = drive.Host.Scenes.FindInScenes<SeeThroughDashboard>()!.Gauge;
        drive.Hold(2);
        Assert.Equal(1, gauge.Alpha);
        var rival = Rival(drive, metresAhead: -1, metresToTheRight: 3);
        // Rival gives the entity no direction, so one is added here for a car that is to be seen
        // beside the player.
        rival.AddForward(drive.Player.Forward);
        drive.Hold(0.5f);
        Assert.Equal(0.25f, gauge.Alpha);
        // From 1 m behind to 39 m ahead, which frees the view behind the instrument.
        rival.ReplaceWorldPosition(rival.WorldPosition + drive.Player.Forward * 40);
        drive.Hold(0.5f);
        Assert.Equal(1, gauge.Alpha);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(-3)]
    public void A_rival_behind_is_marked_on_its_side_and_clear_of_the_cockpit(float metresToTheRight)
    {
        using var drive = new TestDrive();
        var mark = drive.Host.Scenes.FindInScenes<GameScreen>()!.OffScreenIndicatorsHolder.Indicators[0].Indicator.RectTransform;
        Rival(drive, metresAhead: -20, metresToTheRight);
        drive.Hold(0.5f);
        var chased = mark.AnchoredPosition;
        Assert.Equal(MathF.Sign(metresToTheRight), MathF.Sign(chased.X));
        // Seen from the chase camera, the mark belongs in the lower part of the screen, on the
        // rival's side.
        Assert.InRange(chased.Y, -540, -200);

        // Two changes of camera lead to the cockpit, where the mark moves to the screen's edge at
        // middle height.
        drive.Tap(Key.C);
        drive.Tap(Key.C);
        drive.Hold(0.5f);
        Assert.Equal(MathF.CopySign(936, metresToTheRight), mark.AnchoredPosition.X, 1f);
        Assert.InRange(mark.AnchoredPosition.Y, -100, 100);
    }

    [Fact]
    public void The_pay_for_a_close_pass_appears_at_the_side_of_the_passed_car()
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        var driver = TrafficDriver.Good();
        game.StartFreeRide(0);
        game.Drive(driver, 0.1f);
        var tracker = game.Get<MetaContext>().GetGroup(MetaMatcher.CloseCall).Single();
        // Gives the driver up to 60 s to pass a car closely and stops at the first pass, so that
        // the tracker holds a single car.
        for (var i = 0; i < 600 && tracker.TotalCount == 0; i++)
            game.Drive(driver, 0.1f);
        var passed = game.Get<GameContext>().GetEntityWithId(tracker.GameEntitiesBufferBlacklist.Single())!;
        // The side is noted at once, because both cars may change their offset while the popup
        // appears.
        var side = MathF.Sign(passed.SplineOffsetX - game.Player!.SplineOffsetX);

        game.Pass(0.3f);
        var popup = Assert.Single(game.Find<GameScreen>()!.SceneObject.GetAllInChildren<PayPopup>(), static p => p.Group.Alpha > 0);
        Assert.Equal($"+{tracker.RewardValue}", popup.Amount.Text);
        Assert.Equal(side, MathF.Sign(popup.RectTransform.AnchoredPosition.X));
    }

    /// <summary>From both sides of the car, the left side of the windscreen, and the drift's label.</summary>
    [Theory]
    [InlineData(620, 50)]
    [InlineData(-620, 50)]
    [InlineData(-560, 110)]
    [InlineData(0, 220)]
    public void Pay_flies_to_the_score_without_covering_the_health_of_the_car(float x, float y)
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        game.StartFreeRide(0);
        game.Pass(5);
        var screen = game.Find<GameScreen>()!;
        var popup = screen.SceneObject.GetAllInChildren<PayPopup>()[0];
        var health = screen.SceneObject.GetInChildren<HpProgressBarScreen>()!.Holder;
        // Takes away 11 percent of the health so that the bar and the loss beside it have
        // something to show, and the next tenth of a second lets them react.
        game.Player!.ReplaceHp(game.Player.MaxHp * 0.89f);
        game.Pass(0.1f);
        var loss = screen.SceneObject.GetInChildren<HpLossDisplay>()!.Loss.SceneObject.Transform.Parent!.SceneObject;

        popup.Show(33, new(x, y), new(x, y), 1);
        // At least one frame runs before the alpha is read, and the popup is checked on every
        // frame of its flight, as it could cross the health display anywhere on its way.
        do
        {
            game.Host.RunFrames(1);
            var tag = game.Host.Ui.BoundsOf(popup.RectTransform);
            Assert.True(tag.CutBy(BoundsOf(health)).IsEmpty, $"{tag} covers the health.");
            Assert.True(tag.CutBy(BoundsOf(loss)).IsEmpty, $"{tag} covers the loss.");
        } while (popup.Group.Alpha > 0);
        // By the time it has faded it must have arrived at the coin of the score.
        Assert.True(Vector3.Distance(popup.Transform.Position, popup.ScoreCoin.Position) < 1);

        Rect BoundsOf(SceneObject part) => game.Host.Ui.BoundsOf((RectTransform)part.Transform);
    }

    /// <summary>
    /// Gives the entity a name, a size and an indicator before placing it, as the display reads
    /// these for its marks.
    /// </summary>
    private static GameEntity Rival(TestDrive drive, float metresAhead, float metresToTheRight = 0, string name = "Rival") =>
        Place(
            drive,
            CreateEntity.Empty().AddUsername(name).AddSize3D(new Vector3(1.8f, 1.4f, 4.4f)).InitOffscreenIndicator(Curve.Constant(1)),
            metresAhead,
            metresToTheRight
        );

    private static GameEntity Place(TestDrive drive, GameEntity rival, float metresAhead, float metresToTheRight = 0)
    {
        var forward = drive.Player.Forward;
        // Up crossed with forward points right: for a car facing +Z this is +X, so negative
        // distances lie to the left.
        var right = Vector3.Cross(Vector3.UnitY, forward);
        return rival
            .ReplaceWorldPosition(drive.Player.WorldPosition + forward * metresAhead + right * metresToTheRight)
            .ReplaceSplineTotalTravelDistance(drive.Player.SplineTotalTravelDistance + metresAhead);
    }
}
