/*
 * Checks the effects layered on the camera that follows a car: speed shake, turns about chosen
 * axes, hand-held shake, crash kicks and the look behind when reversing. The first tests call the
 * maths directly on a CameraState. The later ones use Follow to hang a virtual camera with its
 * parts on a bare car, then run frames and read the camera's state. They judge motion by bounds
 * and by where it comes to rest, not by exact paths.
 */
using Slipline.Engine.Cameras;
using Slipline.Engine.Physics;
using Slipline.Game.Presentation;
using Slipline.Game.Tests.Vehicle;

namespace Slipline.Game.Tests.Presentation;

public class CarCameraTests
{
    private readonly BareCar _bare = new();

    /// <summary>
    /// The window runs from 0 to 60 with edges 10 wide: 5 is half way up the first edge, 55 half
    /// way down the last (5 / 10 = 0.5), and 30 is clear of both, so it gets full strength.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 0.5)]
    [InlineData(30, 1)]
    [InlineData(55, 0.5)]
    [InlineData(60, 0)]
    public void A_shake_comes_and_goes_at_the_ends_of_its_window(float speed, float strength) =>
        Assert.Equal(strength, RigCarExtensions.GetWindowMultiplier(speed, new(0, 60), 10), 0.001f);

    [Theory]
    [InlineData(EffectSpace.Camera)]
    [InlineData(EffectSpace.Target)]
    [InlineData(EffectSpace.Global)]
    public void An_effect_turns_the_picture_about_the_axes_it_names(EffectSpace space)
    {
        _bare.Car.Transform.Rotation = Angles.FromEuler(0, 90, 0);
        var state = new CameraState
        {
            RawOrientation = Angles.FromEuler(10, 40, 0),
            OrientationCorrection = Angles.FromEuler(0, 20, 5),
            Lens = new(),
        };
        // Taken before Turn changes the state, since the expected result is built on the old
        // orientation including its correction.
        var before = state.Orientation;
        var axes = space switch
        {
            EffectSpace.Camera => before,
            EffectSpace.Target => _bare.Car.Transform.Rotation,
            _ => Quaternion.Identity,
        };
        // The X axis is first carried into the chosen space, which makes this a turn about a world
        // axis; that is why it multiplies the old orientation from the left.
        var turn = Angles.About(Vector3.Transform(Vector3.UnitX, axes), 10);
        state.Turn(space, _bare.Car, new(10, 0, 0));
        // A quaternion and its negative describe the same rotation, so a dot product of 1 or -1
        // both mean equal.
        Assert.Equal(1, MathF.Abs(Quaternion.Dot(turn * before, state.Orientation)), 0.0001f);
    }

    /// <summary>
    /// The last row has full strength but a negative deltaTime, which must leave the picture still.
    /// </summary>
    [Theory]
    [InlineData(1, 0.02f, true)]
    [InlineData(0, 0.02f, false)]
    [InlineData(1, -1, false)]
    public void A_hand_held_camera_shakes_unless_it_was_just_cut_to(float strength, float deltaTime, bool moves)
    {
        var shake = new RigConstantShake();
        shake.SetDynamicMultiplier(strength);
        var state = new CameraState
        {
            RawOrientation = Quaternion.Identity,
            OrientationCorrection = Quaternion.Identity,
            Lens = new(),
        };
        for (var i = 0; i < 5; i++)
            shake.Apply(new VirtualCamera(), ref state, deltaTime);
        Assert.Equal(moves, state.Orientation != Quaternion.Identity || state.PositionCorrection != Vector3.Zero);
    }

    [Theory]
    [InlineData(1 / 144f)]
    [InlineData(1 / 60f)]
    [InlineData(1 / 30f)]
    [InlineData(0.1f)]
    public void A_crash_kicks_the_camera_which_comes_to_rest_at_any_frame_rate(float frame)
    {
        var camera = Follow(out var crash);
        crash.Kick(new(0, 0, -1000), new(0, 0, -6));
        float farthest = 0,
            last = 0;
        // Covers 12 seconds whatever the frame length, about 120 frames at 0.1 and about 1728 at
        // 1/144, so a spring that grows unstable with long frames would show up in the peak or the
        // final value.
        for (var time = 0f; time < 12; time += frame)
        {
            _bare.Host.Frame(frame);
            last = camera.State.PositionCorrection.Length();
            farthest = MathF.Max(farthest, last);
        }
        // The lower bound proves that the kick was felt at all; without it a camera that never
        // moved would pass.
        Assert.InRange(farthest, 0.02f, 0.6f);
        Assert.Equal(0, last, 0.001f);
    }

    [Fact]
    public void Only_a_real_crash_is_felt()
    {
        var camera = Follow(out var crash);
        // The first vector is far weaker than the 1000 of the crash test and the second holds NaN;
        // neither may move the camera, and a NaN let through would spoil the correction.
        crash.Kick(new(50, 0, 0), new(9, 0, 0));
        crash.Kick(new(float.NaN, 0, 0), new(9, 0, 0));
        _bare.Host.RunFrames(3);
        Assert.Equal(Vector3.Zero, camera.State.PositionCorrection);

        var wall = new SceneObject("wall");
        // With a height of 4 centred at 2, the wall stands from 0 to 4, and its near face is at
        // 39.5 on the Z axis.
        wall.Add(new BoxCollider { Size = new(20, 4, 1), Center = new(0, 2, 40) });
        _bare.Host.Scenes.Active.Add(wall);
        var farthest = 0f;
        // Driven one step at a time, because the kick dies away again and only the largest value
        // along the way shows it.
        for (var i = 0; i < 400; i++)
        {
            _bare.Drive(1, gas: 1);
            farthest = MathF.Max(farthest, camera.State.PositionCorrection.Length());
        }
        Assert.InRange(farthest, 0.02f, 0.6f);
    }

    [Fact]
    public void Backing_up_turns_the_camera_round_and_driving_on_turns_it_back()
    {
        var orbit = new OrbitBody { Radius = 5 };
        orbit.Horizontal.Recentres = true;
        Follow(out _, orbit, new RigCarReverseLook { OrbitalFollow = orbit });
        _bare.Drive(30, handbrake: 1);
        _bare.Drive(150, steer: -0.1f, brake: 1);
        // Half a turn may be reported as 180 or -180, so the sign is dropped here, while the
        // centre has to be exactly -180.
        Assert.Equal(180, MathF.Abs(orbit.Horizontal.Value), 1f);
        Assert.Equal(-180, orbit.Horizontal.Center);
        _bare.Drive(200, gas: 1);
        Assert.Equal(0, orbit.Horizontal.Value, 1f);
    }

    /// <summary>
    /// Puts all parts on one object and sets the target before the object enters the scene, so the
    /// first frame already finds them complete. Two frames then pass before the caller gets the
    /// camera, whose State the tests read after later frames.
    /// </summary>
    private VirtualCamera Follow(out RigCarCollisionEffect crash, params CameraPart[] parts)
    {
        var item = new SceneObject("camera");
        var camera = item.Add(new VirtualCamera());
        crash = item.Add(new RigCarCollisionEffect());
        foreach (var part in parts)
            item.Add(part);
        item.Add(new RigCameraBehaviour { VirtualCamera = camera }).SetTarget(_bare.Car);
        _bare.Host.Scenes.Active.Add(item);
        _bare.Host.RunFrames(2);
        return camera;
    }
}
