/*
 * Drives one simulated car through its keyboard input and checks speed, steering, chase camera and
 * turn signals. The constructor puts car, input and camera into the active scene of a fresh host,
 * and time passes only when a test runs frames. Key tests go through a helper that holds a key for
 * some seconds of game time and then lets go.
 */
using Slipline.Engine.Input;
using Slipline.Game.World;

namespace Slipline.Game.Tests.World;

/// <summary>One traffic car on a flat floor, driven by keys.</summary>
public class TrafficCarTests
{
    private readonly GameHost _host = TestGame.Create();
    private readonly SimpleCarController _car;
    private readonly ChaseCamera _camera;

    public TrafficCarTests()
    {
        _car = PlainTrafficCar.OnFloor(_host, 1200);
        _car.SceneObject.Add(new SimpleCarDesktopInput { CarController = _car });
        _host.Scenes.Active.Add(_car.SceneObject);
        _camera = _host.Scenes.Active.Add(new SceneObject("camera")).Add(new ChaseCamera { TargetCar = _car });
    }

    /// <summary>
    /// Measured along the car's forward axis: positive with the camera behind the car, negative
    /// with it in front.
    /// </summary>
    private float CameraBehind => Vector3.Dot(_car.Transform.Position - _camera.Transform.Position, _car.Transform.Forward);

    [Fact]
    public void Springs_suit_the_mass()
    {
        Assert.Equal(47374, _car.Wheels[0].SuspensionSpring, 1f);
        Assert.Equal(2639, _car.Wheels[0].SuspensionDamper, 1f);
    }

    [Fact]
    public void It_runs_up_to_its_top_speed_and_the_brake_goes_on_into_reverse()
    {
        Hold(Key.Up, 30);
        Assert.InRange(_car.ForwardSpeedKmh, 90, 100);
        Assert.Equal(6, CameraBehind, 0.2f);

        // One long press covers both phases, braking to a halt and then reversing. The camera
        // changes sides, hence -6.
        Hold(Key.Down, 8);
        Assert.True(_car.Reverse);
        Assert.InRange(_car.ForwardSpeedKmh, -61, -50);
        Assert.Equal(-6, CameraBehind, 0.2f);

        _car.Initialize();
        Assert.Equal((false, 0), (_car.Reverse, _car.CalculateMotorRpm01()));
    }

    [Fact]
    public void It_turns_only_while_it_rolls()
    {
        // A standing car must not turn on the spot, so the same key is tried before and after it
        // gets speed.
        Hold(Key.Right, 1);
        Assert.Equal(0, _car.Transform.Forward.X, 0.01f);
        _car.SetInstantSpeedKmh(30);
        Hold(Key.Right, 0.6f);
        Assert.InRange(_car.Transform.Forward.X, 0.3f, 1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_second_signal_takes_the_place_of_the_first(bool isAfterCrash)
    {
        var (left, right) = (new SceneObject("left", _car.SceneObject), new SceneObject("right", _car.SceneObject));
        var lights = _car.SceneObject.Add(
            new CarLightsController
            {
                HeadLights = [],
                LeftTurnLights = left,
                RightTurnLights = right,
            }
        );
        if (isAfterCrash)
            lights.TurnOnHazardLights(10);
        else
            lights.TurnOnTurnLights(isRightSide: false);
        _host.RunFrames(10);
        lights.TurnOnTurnLights(isRightSide: true);
        // The right light is sampled 20, 45 and 70 frames after the second signal and blinks on,
        // off, on. The left one must stay dark throughout, also after hazard lights that were
        // asked to last 10.
        foreach (var isOn in (bool[])[true, false, true])
        {
            _host.RunFrames(20);
            Assert.Equal((false, isOn), (left.ActiveSelf, right.ActiveSelf));
            _host.RunFrames(5);
        }
    }

    private void Hold(Key key, float seconds)
    {
        _host.Input.Set(key, true);
        // A part of a frame is dropped. No frame runs after the release, so the caller sees the
        // car as the last held frame left it.
        _host.RunFrames((int)(seconds / TestGame.FrameSeconds));
        _host.Input.Set(key, false);
    }
}
