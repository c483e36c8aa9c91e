/*
 * Checks how the race HUD turns key, pad and touch input into steering, throttle, handbrake and
 * gear values. The constructor puts the HUD on a stage and adds a Race component that makes the
 * reader take its input once at the end of every frame. Each test then sets raw device state on
 * the host, lets frames pass with Drive and looks at the reader's values, so nothing changes in
 * the reader until frames have run. Touches are aimed with PlaceOf, which needs the control's
 * canvas.
 */
using Slipline.Content.Screens;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using Slipline.Game.Foundation;
using Slipline.Studio;

namespace Slipline.Content.Tests.Driving;

/// <summary>The driving HUD of a race with keys, pad and touch input.</summary>
public sealed class DriverInputTests
{
    private readonly GameHost _host = TestGame.Create();
    private readonly ScreenStage _stage;
    private readonly CarMobileInputHUDHolder _hud;

    public DriverInputTests()
    {
        // The race bindings are added to the stage before the HUD is instantiated, because its
        // dependencies are resolved from there.
        _stage = new ScreenStage(_host, more: RaceStudio.BindRace);
        _hud = _stage.Get<ISceneObjectInstantiator>().InstantiateWithDependencies(DrivingHud.Template);
        var race = new SceneObject("Race");
        race.Add(new Race { Reader = Reader });
        _host.Scenes.Active.Add(race);
        // Two frames let the new components start and the reader take its first input before a
        // test looks at it.
        Drive(2);
    }

    private CarMobileInputReader Reader => _hud.CarMobileInputReader;
    private TouchControls Touch => Reader.Touch;

    [Fact]
    public void Input_is_released_when_its_device_disconnects()
    {
        // The ten frames give the values time to arrive at exactly 1.
        _host.Input.HasPad = true;
        _host.Input.Set(PadAxis.LeftX, 1);
        _host.Input.Set(PadAxis.RightTrigger, 1);
        _host.Input.Set(PadButton.South, true);
        Drive(10);
        Assert.Equal((1, 1, 1), (Reader.SteerInput, Reader.ThrottleInput, Reader.HandbrakeInput));
        // The stick, trigger and button are left pressed in the host's state. Only the lost pad
        // can bring the three values back to 0.
        _host.Input.HasPad = false;
        Drive(10);
        Assert.Equal((0, 0, 0), (Reader.SteerInput, Reader.ThrottleInput, Reader.HandbrakeInput));

        _host.Input.Set(Key.W, true);
        Drive(10);
        // W stays down, so the throttle must drop to 0 within one frame because the HUD is hidden.
        _hud.Hide();
        Drive(1);
        Assert.Equal(0, Reader.ThrottleInput);
    }

    [Fact]
    public void Two_thumbs_drive_and_a_third_finger_still_reaches_the_buttons()
    {
        Assert.False(Touch.Throttle.SceneObject.ActiveInHierarchy);
        // The pedals are hidden until a finger has touched the screen, so this touch away from
        // them comes first and brings them up.
        _host.Input.Touch(1, new Vector2(640, 200));
        Drive(2);
        _host.Input.LiftTouch(1);
        // The test needs the gear buttons of the manual gearbox for its third finger.
        _stage.Get<IPlayerManualGearboxService>().SaveGearboxType(GearboxType.Manual);
        Drive(2);

        _host.Input.Touch(1, PlaceOf(Touch.Throttle));
        _host.Input.Touch(2, PlaceOf(Touch.Right));
        Drive(10);
        Assert.Equal((1, 1), (Reader.ThrottleInput, Reader.SteerInput));

        // Finger 2 slides from right to left without being lifted, so steering has to go from 1 to
        // -1 by its new place alone.
        _host.Input.Touch(2, PlaceOf(Touch.Left));
        _host.Input.Touch(3, PlaceOf(Touch.GearUp.Button));
        Drive(1);
        Assert.True(Reader.IsGearShiftUpClicked);
        // Finger 3 still rests on the button. The click must end anyway, or one press would shift
        // again and again.
        Drive(20);
        Assert.False(Reader.IsGearShiftUpClicked);
        Assert.Equal((1, -1), (Reader.ThrottleInput, Reader.SteerInput));

        _host.Input.LiftTouch(1);
        _host.Input.LiftTouch(2);
        Drive(10);
        Assert.Equal((0, 0), (Reader.ThrottleInput, Reader.SteerInput));
        // A driving key hides the touch controls again.
        _host.Input.Set(Key.Up, true);
        Drive(2);
        Assert.False(Touch.Throttle.SceneObject.ActiveInHierarchy);
    }

    [Fact]
    public void The_wheel_follows_its_finger_all_the_way_round_and_turns_back()
    {
        // Sensitivity is the turn in degrees that gives full steering: 216 of 270 degrees is the
        // 0.8 expected below.
        _stage.Get<ISteeringWheelInputSettings>().SaveSteeringWheelSensitivity(270);
        _stage.Get<IInputTypeSettings>().SaveInputType(InputType.SteeringWheel);
        Drive(1);
        Assert.Equal(0, Reader.SteerInput);
        _host.Input.Touch(9, new Vector2(640, 200));
        Drive(2);
        _host.Input.LiftTouch(9);

        var middle = PlaceOf(Touch.SteeringWheel);
        // The finger goes round in 25 small steps of 9 degrees, a frame each, so that the turn can
        // be followed past 180 degrees. Taken from its end points alone, 216 degrees would look
        // like 144 the other way.
        for (var degrees = 0; degrees <= 216; degrees += 9)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
            // At 0 degrees the finger is at (0, -80) from the middle, at 90 degrees at (80, 0).
            _host.Input.Touch(4, middle + new Vector2(sin, -cos) * 80);
            Drive(1);
        }
        Assert.Equal(0.8f, Reader.SteerInput, 0.001f);
        // Over the pedals, the finger still holds the steering wheel.
        _host.Input.Touch(4, PlaceOf(Touch.Throttle));
        Drive(5);
        Assert.Equal(0, Reader.ThrottleInput);
        // Once let go, the wheel has 20 frames to turn back to exactly 0.
        _host.Input.LiftTouch(4);
        Drive(20);
        Assert.Equal(0, Reader.SteerInput);
    }

    private void Drive(int frames) => _host.RunFrames(frames);

    /// <summary>
    /// Takes the middle of the control from its own space to the canvas and from there to screen
    /// pixels, the space in which touches are given.
    /// </summary>
    private Vector2 PlaceOf(UiComponent part)
    {
        var rect = part.RectTransform;
        var middle = rect.TransformPoint(new Vector3(rect.Rect.Center, 0));
        return rect.Canvas!.ToScreen(new Vector2(middle.X, middle.Y));
    }

    /// <summary>Reads the input at the end of each frame, as races do.</summary>
    private sealed class Race : Component, IPostLateUpdate
    {
        public required CarMobileInputReader Reader { get; init; }

        public void PostLateUpdate() => Reader.ReadInput();
    }
}
