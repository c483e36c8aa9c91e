/*
 * Tests how virtual cameras are chosen, blended, moved and altered by effects, by running frames
 * of a GameHost and reading the Viewpoint that comes out. Add puts a camera into the active scene,
 * Run lets time pass in even frames, and Near compares positions with a tolerance. A change to a
 * camera or to the car shows in View only after the next frame, so a frame stands between each
 * change and its check. All tests share the car as the target to follow, at the origin until they
 * move it.
 */
using Slipline.Engine.Cameras;
using Slipline.Engine.Drawing;
using Slipline.Engine.Motion;

namespace Slipline.Engine.Tests.Cameras;

public class CameraTests
{
    /// <summary>
    /// Throws on a reported exception, so that an error inside the engine does not pass unnoticed
    /// while the assertions happen to hold.
    /// </summary>
    private readonly GameHost _host = new() { Report = (where, e) => throw new InvalidOperationException(where, e) };
    private readonly SceneObject _car = new("car");

    public CameraTests() => _host.Scenes.Active.Add(_car);

    private Viewpoint View => _host.Drawing.Viewpoint;

    private VirtualCamera Add(string name, Vector3 position, int priority = 0)
    {
        var item = new SceneObject(name);
        item.Transform.Position = position;
        var camera = item.Add(new VirtualCamera { Priority = priority });
        _host.Scenes.Active.Add(item);
        return camera;
    }

    private void Run(float seconds, float frame = 0.02f)
    {
        // Subtracting 0.02 again and again leaves a rounding error; the small limit keeps it from
        // adding a frame. Run(1) is meant to be 50 frames.
        for (var left = seconds; left > 0.0001f; left -= frame)
            _host.Frame(frame);
    }

    private static void Near(Vector3 expected, Vector3 actual, float within = 0.001f) =>
        Assert.True(Vector3.Distance(expected, actual) <= within, $"expected {expected}, is {actual}");

    [Fact]
    public void The_highest_priority_is_seen_and_the_last_activated_among_equals()
    {
        var first = Add("first", new(1, 0, 0));
        var second = Add("second", new(2, 0, 0));
        Add("low", new(3, 0, 0), priority: -1);
        _host.Frame(0.02f);
        Near(new(2, 0, 0), View.Position);

        // Switching the camera off and on makes it the last one activated, which decides between
        // the two of priority 0. The change blends: after one frame the view is still close to x =
        // 2, and a second later it has arrived.
        first.SceneObject.SetActive(false);
        first.SceneObject.SetActive(true);
        _host.Frame(0.02f);
        Assert.True(_host.Cameras.IsBlending);
        Assert.InRange(View.Position.X, 1.9f, 2);
        Run(1);
        Near(new(1, 0, 0), View.Position);

        second.Priority = 5;
        // Without blend time the camera that takes over is seen in full on the very next frame.
        second.BlendSeconds = 0;
        _host.Frame(0.02f);
        Near(new(2, 0, 0), View.Position);
    }

    [Fact]
    public void A_blend_goes_on_in_slow_motion_and_follows_cameras_that_are_switched_off()
    {
        // At this scale the 0.74 s of frames after the switch are less than a thousandth of a
        // second of game time, so the blend can finish only if it runs on real time.
        _host.Clock.TimeScale = 0.001f;
        var from = Add("from", Vector3.Zero);
        from.Follow = _car.Transform;
        from.SceneObject.Add<CockpitBody>();
        _host.Frame(0.02f);
        from.SceneObject.SetActive(false);
        Add("to", new(0, 10, 0));
        _host.Frame(0.02f);
        // The camera being left is already inactive here. That the view jumps to nearly z = 50
        // shows that its pose is still worked out anew during the blend, not frozen at z = 0.
        _car.Transform.Position = new(0, 0, 50);
        _host.Frame(0.02f);
        Assert.InRange(View.Position.Z, 48, 50);
        Run(0.7f);
        Near(new(0, 10, 0), View.Position);
    }

    [Fact]
    public void The_orbit_stands_behind_its_target_and_turns_round_it()
    {
        var camera = Add("orbit", Vector3.Zero);
        camera.Follow = _car.Transform;
        var orbit = camera.SceneObject.Add(new OrbitBody { Radius = 5, TargetOffset = new(0, 1, 0) });
        camera.SceneObject.Add(new HardLookAt { LookAtOffset = new(0, 1, 0) });
        // A yaw of 90 degrees turns the car's forward direction from +Z to +X, so 5 behind it and
        // 1 above is (-5, 1, 0).
        _car.Transform.Rotation = Angles.FromEuler(0, 90, 0);
        _host.Frame(0.02f);
        Near(new(-5, 1, 0), View.Position);
        Near(Vector3.UnitX, Vector3.Transform(Vector3.UnitZ, View.Rotation));

        orbit.Vertical.Push(30);
        orbit.Horizontal.Push(-90);
        _host.Frame(0.02f);
        // The push of -90 cancels the car's yaw, so the camera stands on the -Z side. At 30
        // degrees it is 1 + 5 * sin 30 = 3.5 high and 5 * cos 30 = 4.33 away on the ground.
        Near(new(0, 3.5f, -5 * MathF.Cos(MathF.PI / 6)), View.Position);
    }

    [Fact]
    public void An_axis_comes_back_after_its_wait_or_when_called()
    {
        var axis = new OrbitAxis("Orbit Turn", 0, -180, 180, wraps: true)
        {
            Recentres = true,
            RecentringWait = 1,
            RecentringTime = 0.5f,
        };
        void Wait(float seconds)
        {
            for (var t = 0f; t < seconds; t += 0.02f)
                axis.Advance(0.02f);
        }

        axis.Push(170);
        // 170 + 30 = 200 lies beyond 180 and wraps round to 200 - 360 = -160.
        axis.Push(30);
        Assert.Equal(-160, axis.Value, 3);
        Wait(0.9f);
        Assert.Equal(-160, axis.Value, 3);
        // Brings the total to 1.7 s: one second of waiting and 0.7 s of return, enough for a
        // RecentringTime of 0.5 to come within 6 of the centre.
        Wait(0.8f);
        Assert.InRange(axis.Value, -6, 0);

        // For a half turn, the sign of the centre decides the direction.
        axis.Recentre();
        Wait(1);
        axis.Center = -180;
        Wait(0.1f);
        // After only 0.1 s the value is caught on its way. Had it taken the other half turn, it
        // would be positive here.
        Assert.InRange(axis.Value, -179, -1);

        // From here on, time alone must not move the axis to its new centre; only the call of
        // Recentre does.
        axis.Recentres = false;
        axis.Center = 20;
        Wait(2);
        Assert.NotEqual(20, axis.Value, 1);
        axis.Recentre();
        Wait(2);
        Assert.Equal(20, axis.Value, 1);
    }

    [Fact]
    public void The_chase_camera_keeps_an_even_distance_though_frames_are_uneven()
    {
        var camera = new SceneObject("camera");
        camera.Add(new VirtualCamera { Follow = _car.Transform });
        camera.Add(new OrbitBody { FollowTime = new Vector3(0.1f, 0.25f, 0.08f), TurnTime = 0.9f });
        _host.Scenes.Active.Add(camera);
        var random = new RandomSource(3);
        float least = 100,
            most = 0;
        for (var i = 0; i < 400; i++)
        {
            var frame = random.Range(0.008f, 0.03f);
            // The car covers 70 units a second, which is 0.56 to 2.1 units in a frame. A follow
            // that depended on the frame length would make the distance jitter by far more than
            // the 0.01 allowed.
            _car.Transform.Position += new Vector3(0, 0, 70 * frame);
            _host.Frame(frame);
            // The first 200 frames let the camera settle into its steady lag behind the car; they
            // would otherwise widen the range measured.
            if (i < 200)
                continue;
            var distance = Vector3.Distance(View.Position, _car.Transform.Position);
            (least, most) = (Math.Min(least, distance), Math.Max(most, distance));
        }
        Assert.InRange(most - least, 0, 0.01f);
    }

    /// <summary>
    /// Records each call with its time step and adds a fixed amount to the state, so that both the
    /// order and the number of effects can be read from the result.
    /// </summary>
    private sealed class Probe(List<string> calls, string name) : CameraEffect
    {
        public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
        {
            calls.Add($"{name} {deltaTime:0.00}");
            state.PositionCorrection += Vector3.UnitY;
            state.Lens = state.Lens with { FieldOfView = state.Lens.FieldOfView + 5 };
        }
    }

    [Fact]
    public void Effects_act_in_order_on_the_finished_pose_and_know_a_cut()
    {
        var calls = new List<string>();
        var camera = Add("shaken", Vector3.Zero);
        camera.SceneObject.Add(new Probe(calls, "a"));
        camera.SceneObject.Add(new Probe(calls, "b"));
        camera.Follow = _car.Transform;
        camera.SceneObject.Add<CockpitBody>();
        _host.Frame(0.02f);
        _host.Frame(0.02f);
        // Declares the last pose void, as after a jump. Effects then get a time step of -1, just
        // as on the first frame, and can drop what they have built up.
        camera.PreviousStateIsValid = false;
        _host.Frame(0.02f);
        Assert.Equal(["a -1.00", "b -1.00", "a 0.02", "b 0.02", "a -1.00", "b -1.00"], calls);
        // Two probes add 1 each to the height and 5 each to a field of view of 60. The correction
        // reaches only the view: the camera's own transform stays at the origin.
        Assert.Equal((2, 70), (View.Position.Y, View.FieldOfView));
        Near(Vector3.Zero, camera.Transform.Position);
    }

    [Fact]
    public void Shots_take_over_while_their_timeline_plays_and_end_in_the_live_camera()
    {
        var race = Add("race", new(0, 0, 9));
        var flight = Add("flight", new(0, 5, 0));
        // Switched off, it cannot win by priority, so the view at its place can come only from the
        // shot.
        flight.SceneObject.SetActive(false);
        var item = new SceneObject("intro");
        var timeline = item.Add<Timeline>();
        timeline.Add(
            new CameraShots { Director = _host.Cameras }
                .Shot("fly", 0, 1, flight)
                .Shot("game", 0.5f, 1, race)
        );
        _host.Scenes.Active.Add(item);

        timeline.PlayFromStart();
        _host.Frame(0.02f);
        Near(new(0, 5, 0), View.Position);
        Run(0.74f);
        // 0.76 s have passed, about the middle of the overlap from 0.5 to 1, so the height lies
        // around half of 5.
        Assert.InRange(View.Position.Y, 1.5f, 3.5f);
        Run(0.3f);
        Near(new(0, 0, 9), View.Position);
        Run(1);
        Assert.False(timeline.IsPlaying || _host.Cameras.IsBlending);
        Near(new(0, 0, 9), View.Position);
    }

    [Fact]
    public void The_view_camera_goes_along_and_finds_places_on_the_screen()
    {
        var item = new SceneObject("view");
        var view = item.Add<ViewCamera>();
        _host.Scenes.Active.Add(item);
        // As long as there is no virtual camera, the view is taken from this transform; once one
        // is live, the transform follows it instead.
        item.Transform.Position = new(0, 0, -3);
        _host.Frame(0.02f);
        Near(new(0, 0, -3), View.Position);

        Add("live", new(0, 0, -10));
        _host.Frame(0.02f);
        Near(new(0, 0, -10), item.Transform.Position);
        view.FieldOfView = 90;
        // At 90 degrees and depth 10, half the picture is 10 high and, with an aspect of 2, 20
        // wide. So x = 10 lands at 0.5 + 10 / 20 / 2 = 0.75, and y = 10 at the upper edge, 1. Z is
        // the depth.
        Near(new(0.75f, 0.5f, 10), view.ToViewport(new(10, 0, 0), aspect: 2));
        Near(new(0.5f, 1, 10), view.ToViewport(new(0, 10, 0), aspect: 2));
    }
}
