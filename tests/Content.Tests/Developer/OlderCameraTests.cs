/*
 * Tests the older cameras that the olderCameras switch brings back, in a whole game with simulated
 * keys and pointer. Most tests call RideIn to choose a view and get the car moving, then compare
 * Eye, the camera's place in the car's space, with what the view should give. AssertCarInSight is
 * the general check for any view. Restart opens a new game on the same folder to see which
 * settings were saved.
 */
using Slipline.Engine.Cameras;
using Slipline.Engine.Input;
using Slipline.Game.Developer;
using Slipline.Game.Menu;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.Services;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Tests.Developer;

public sealed class OlderCameraTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    /// <summary>
    /// Restart replaces the game, so the properties below look everything up on each use and never
    /// hold on to a disposed one.
    /// </summary>
    private PlayedGame _game;

    public OlderCameraTests() => _game = DeveloperGame.Start(_folder, "olderCameras");

    private IGameCameraService Cameras => _game.Get<IGameCameraService>();
    private ThirdPersonCameraBehaviour Chase => _game.Get<IThirdPersonGameCameraScriptProvider>().CameraScript;

    /// <summary>The camera's position in the car's space.</summary>
    private Vector3 Eye => _game.Player!.Transform.InverseTransformPoint(_game.Host.Drawing.Viewpoint.Position);

    public void Dispose()
    {
        // The game goes first, since it was started on this folder.
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void All_five_views_keep_the_car_in_sight_through_a_crash_reversing_a_pause_and_a_revive()
    {
        _game.StartFreeRide(0);
        _game.Drive(new LaneDriver(2), 6);
        var car = _game.Player!.ReplaceTravelDistance(5000);
        var modes = new List<GameCameraMode>();
        var crashes = 0;
        car.CarController.onCollision += _ => crashes++;
        var lastPosition = car.Transform.Position;
        // Runs after every frame, also those inside Drive, Tap and Pass, so the crash, the pause
        // and the revive are all watched without further calls.
        _game.Host.FrameEnded += () =>
        {
            // A respawn moves the car after the cameras have updated, so they follow one frame later.
            if (Vector3.Distance(lastPosition, car.Transform.Position) < 2)
                AssertCarInSight();
            lastPosition = car.Transform.Position;
        };

        for (var view = 0; view < 5; view++)
        {
            modes.Add(Cameras.GetCameraMode());
            // Reset for each view, so every one of them has to live through a crash of its own.
            crashes = 0;
            // Enough to survive the crashes. It is set again in each round because WreckAndRevive
            // leaves the car at MaxHp.
            car.ReplaceHp(1_000_000);
            _game.Drive(new KeyHolder(Key.Up, Key.Right), 2.5f);
            Assert.NotEqual(0, crashes);
            // Long enough to brake to a stop and then to roll backwards, which the next line
            // confirms.
            _game.Drive(new KeyHolder(Key.Down), 5);
            Assert.Equal(CarMovementDirection.Backward, car.CarController.Direction);
            // Esc pauses and Enter resumes.
            _game.Tap(Key.Escape);
            _game.Tap(Key.Enter);
            if (modes[^1] is GameCameraMode.TPV or GameCameraMode.FPV)
                WreckAndRevive();
            // Brings the car back to driving forwards in its lane before the next view is
            // selected.
            _game.Drive(new LaneDriver(2), 7);
            _game.Tap(Key.C);
        }

        Assert.Equal(
            [GameCameraMode.TPV_Rig, GameCameraMode.DistantTPV_Rig, GameCameraMode.FPV_Rig, GameCameraMode.TPV, GameCameraMode.FPV],
            modes
        );
        // The fifth tap of C wraps round to the first view.
        Assert.Equal(modes[0], Cameras.GetCameraMode());

        void WreckAndRevive()
        {
            car.ReplaceHp(0);
            _game.AcceptRepair();
            // Waits out the pit stop and 3 seconds more, so the car is back before its Hp is read.
            _game.Pass(PitStopScreen.Duration + 3);
            Assert.Equal(car.MaxHp, car.Hp);
        }
    }

    [Fact]
    public void The_chase_camera_settles_behind_the_car_swings_round_to_reverse_and_returns_from_a_drag()
    {
        RideIn(GameCameraMode.TPV);
        _game.Drive(new KeyHolder(Key.Space), 6);
        var wanted = Chase.BaseVariables;
        // In the car's space the camera belongs at x = 0, at its height and at minus its distance,
        // as behind is -Z. A height of 2 and a distance of 5 would give (0, 2, -5).
        Assert.True(Vector3.Distance(new(0, wanted.Height, -wanted.Distance), Eye) < 0.4f, $"{Eye}");

        _game.Host.Input.Pointer = new(640, 300);
        _game.Host.Input.SetPointer(true);
        // Twelve steps of 20 drag the pointer from 640 to 880, one step per frame so that the
        // camera sees a movement and not a jump.
        for (var i = 0; i < 12; i++)
        {
            _game.Host.RunFrames(1);
            _game.Host.Input.Pointer += new Vector2(20, 0);
        }
        _game.Host.Input.SetPointer(false);
        // Shortly after the release the view is still turned aside; only after the further wait
        // has it swung back.
        _game.Pass(0.5f);
        Assert.True(Eye.X < -3, $"{Eye}");
        _game.Pass(3);
        Assert.Equal(0, Eye.X, 0.3f);

        _game.Drive(new KeyHolder(Key.Down), 3.5f);
        // Positive Z is ahead of the car, so the camera has moved round to the nose.
        Assert.True(Eye.Z > 4, $"{Eye}");

        // Breaks the camera on purpose. One NaN in the pivot would spread to the viewpoint, which
        // AssertCarInSight would notice.
        Chase.CollisionPivot.LocalPosition = new(float.NaN);
        Cameras.MagicFixNanValues();
        _game.Host.RunFrames(1);
        AssertCarInSight();
    }

    [Fact]
    public void A_slider_moves_the_chase_camera_and_is_saved_and_the_usual_cameras_return_with_the_switch_off()
    {
        RideIn(GameCameraMode.TPV);
        _game.Tap(Key.Escape);
        var before = Eye.Y;
        _game.Press<PauseScreen>(static s => s.SettingsButton);
        // Also keeps going while the tab does not exist yet, as null is not true.
        while (_game.Find<CameraSettingsTab>()?.IsLive != true)
            _game.Tap(Key.E);
        var panel = _game.Find<ThirdPersonCameraCustomValuesUIPanel>()!;
        for (var i = 0; i < 6; i++)
            panel.Controls.Slider.Steer(Vector2.UnitX);
        // Gives the camera time to reach its new height before Eye is read.
        _game.Pass(1.2f);
        var height = _game.Get<IThirdPersonCameraCustomValuesService>().Height;
        Assert.InRange(height, 0.7f, 0.9f);
        Assert.Equal(before + height, Eye.Y, 0.05f);
        // The label reads 3.3 while the height is between 0.7 and 0.9, so the two are on different
        // scales.
        Assert.Equal("3.3", panel.Controls.ValueLabel.Text);
        // Changes the view to first person, which swaps the panel and is also the mode that the
        // restart must find.
        _game.Tap(Key.C);
        Assert.True(_game.Find<FirstPersonCameraCustomValuesUIPanel>()!.Holder.ActiveInHierarchy);

        Restart("olderCameras");
        Assert.Equal((GameCameraMode.FPV, height), (Cameras.GetCameraMode(), _game.Get<IThirdPersonCameraCustomValuesService>().Height));
        Restart();
        // The saved mode is FPV, an older camera, so with the switch off the game has to fall back
        // to a usual one.
        Assert.Equal(GameCameraMode.TPV_Rig, Cameras.GetCameraMode());
        Assert.Null(_game.Find<ThirdPersonCameraBehaviour>());
    }

    [Fact]
    public void In_a_drift_both_cameras_look_towards_the_direction_of_travel()
    {
        RideIn(GameCameraMode.FPV);
        _game.Tap(Key.Q);
        _game.Drive(new LaneDriver(2), 6);
        _game.Player!.ReplaceHp(1_000_000);
        var seat = _game.Find<FirstPersonCameraBehaviour>()!.VirtualCamera.Transform;
        // Starts at 0 and keeps the largest yaw, so only turns to the right count. The upper limit
        // below leaves 0.01 for rounding above 15.
        var glance = 0f;
        _game.Host.FrameEnded += () => glance = MathF.Max(glance, Angles.Delta(0, seat.LocalEulerAngles.Y));

        _game.Drive(new KeyHolder(Key.Up, Key.Left, Key.Space), 1);

        // The nose turns left, so the car travels to the right of it.
        Assert.InRange(glance, 2, 15.01f);
        // The chase camera follows the drift even while the first-person view is the selected one.
        Assert.True(Chase.IsDriftMode);
    }

    [Fact]
    public void The_setup_aid_keeps_the_chase_camera_as_it_is_until_it_is_moved()
    {
        RideIn(GameCameraMode.TPV);
        // The empty with makes a copy, so later changes to the camera's values do not alter it.
        var before = Chase.BaseVariables with { };
        var aid = _game.Host.Scenes.Active.Add(new SceneObject("Aid")).Add<ThirdPersonVehicleCameraSetup>();
        _game.Pass(0.1f);
        Assert.Equal(before.Pitch, Chase.BaseVariables.Pitch, 0.01f);

        // Eight up and eight back is a slope of 45 degrees. The distance is the horizontal 8, not
        // the slanting 11.3.
        aid.Transform.LocalPosition = aid.LookAt!.LocalPosition + new Vector3(0, 8, -8);
        _game.Pass(0.1f);
        Assert.Equal(45, Chase.BaseVariables.Pitch, 0.01f);
        Assert.Equal(8, Chase.BaseVariables.Distance);
    }

    private void Restart(params string[] switches)
    {
        // The old game is closed before the new one opens the same folder.
        _game.Dispose();
        _game = DeveloperGame.Start(_folder, switches);
    }

    /// <summary>Selects the camera before the race, so that the start flight has to end in it.</summary>
    private void RideIn(GameCameraMode mode)
    {
        // The mode has to be one that ChangeCameraMode reaches, or the loop does not end.
        while (Cameras.GetCameraMode() != mode)
            Cameras.ChangeCameraMode();
        Cameras.HideCamera();
        _game.StartFreeRide(0);
        _game.Drive(new LaneDriver(2, 40), 6);
    }

    private void AssertCarInSight()
    {
        var view = _game.Host.Drawing.Viewpoint;
        var mode = Cameras.GetCameraMode();
        // A NaN or an infinity in any of the parts makes the sum not finite, so one test covers
        // them all.
        Assert.True(float.IsFinite(view.Position.Length() + view.Rotation.Length() + view.FieldOfView), $"{mode}: {view}");
        var middle = _game.Player!.Transform.Position + Vector3.UnitY * 0.6f;
        // A first-person camera sits in the car and cannot have it in the picture, so being within
        // 2 of its middle is enough.
        if (mode is GameCameraMode.FPV or GameCameraMode.FPV_Rig)
        {
            Assert.True(Vector3.Distance(view.Position, middle) < 2, $"{mode}: {Eye}");
            return;
        }
        // Viewport coordinates run from 0 to 1 across a 16:9 picture, and a positive Z means in
        // front of the camera.
        var seen = _game.Find<ViewCamera>()!.ToViewport(middle, 16 / 9f);
        Assert.True(seen is { X: > 0.1f and < 0.9f, Y: > 0.05f and < 0.9f, Z: > 0 }, $"{mode}: {seen}");
    }
}
