/*
 * Merges keys, pad and touch controls into one set of driving inputs. ReadInput advances the
 * sources by the frame's time, then stores the results in the properties, which hold until the
 * next read or reset. Pedals take the strongest source, while steering adds its sources up. The
 * selected input type decides whether the stick acts directly or as a tilt, and whether the touch
 * steering wheel counts.
 */
using Slipline.Game.Vehicle;

namespace Slipline.Game.Driving;

/// <summary>Combines the input of keys, pad and touch controls. While disabled, it reads nothing.</summary>
public sealed class CarMobileInputReader : Component, ICarMobileInputReader
{
    /// <summary>The pad's stick replaces the tilt sensor. Full deflection equals the largest comfortable tilt.</summary>
    private const float FullTilt = 0.25f;

    private IInputTypeSettings _inputTypeSettings = null!;
    private IGyroscopeInputSettings _gyroscopeInputSettings = null!;
    private DriverKeys _keys = null!;
    /// <summary>
    /// Smoothed tilt, carried from one read to the next.
    /// </summary>
    private float _tilt;

    public required TouchControls Touch { get; init; }

    public float ThrottleInput { get; private set; }
    public float BrakeInput { get; private set; }
    public float HandbrakeInput { get; private set; }
    public float SteerInput { get; private set; }
    public bool IsGearShiftUpClicked { get; private set; }
    public bool IsGearShiftDownClicked { get; private set; }

    public void SetDependencies(IInputTypeSettings inputTypeSettings, IGyroscopeInputSettings gyroscopeInputSettings) =>
        (_inputTypeSettings, _gyroscopeInputSettings) = (inputTypeSettings, gyroscopeInputSettings);

    public void ReadInput()
    {
        if (!SceneObject.ActiveInHierarchy)
        {
            ResetInput();
            return;
        }
        var seconds = Host.Clock.DeltaTime;
        // Keys and touch detector have to advance before their values are read below, or the
        // inputs would lag by one read.
        _keys.Read(seconds);
        Touch.Detector.OnUpdate(seconds);
        ThrottleInput = MathF.Max(_keys.Throttle, Touch.Throttle.Input);
        BrakeInput = MathF.Max(_keys.Brake, Touch.Brake.Input);
        HandbrakeInput = MathF.Max(_keys.Handbrake, Touch.Handbrake.Input);
        // Opposite inputs cancel, and the sum is limited: 0.8 from the keys and 0.6 from the right
        // button give 1, not 1.4.
        SteerInput = Math.Clamp(_keys.Steer + ReadStick(seconds) + Touch.Right.Input - Touch.Left.Input + ReadWheel(seconds), -1, 1);
        IsGearShiftUpClicked = _keys.IsGearUpPressed || Touch.GearUp.IsClicked;
        IsGearShiftDownClicked = _keys.IsGearDownPressed || Touch.GearDown.IsClicked;
        // Cleared once read, so that one click shifts one gear.
        Touch.GearDown.CleanClickedState();
        Touch.GearUp.CleanClickedState();
    }

    public void ResetInput()
    {
        // The keys exist only after OnWake; a reset before that skips them.
        _keys?.Release();
        ThrottleInput = BrakeInput = HandbrakeInput = SteerInput = _tilt = 0;
        IsGearShiftUpClicked = IsGearShiftDownClicked = false;
    }

    protected override void OnWake() => _keys = new DriverKeys(Host.Input);

    protected override void OnEnabled() => ResetInput();

    protected override void OnDisabled() => ResetInput();

    private float ReadStick(float seconds)
    {
        if (_inputTypeSettings.GetSavedInputType() != InputType.Gyroscope)
        {
            // Makes a later switch to the gyroscope start from the centre.
            _tilt = 0;
            return _keys.Stick;
        }
        var tilt = _keys.Stick * FullTilt * _gyroscopeInputSettings.GetSavedGyroscopeSensitivity();
        // Closes part of the gap on each read: with a lerp of 10 and 0.02 s, a fifth, so 0 moves
        // to 0.05 on the way to 0.25. The clamp keeps a long frame from overshooting.
        return _tilt += (tilt - _tilt) * Math.Clamp(Torvik_Settings.Of(Host).gyroInputLerp * seconds, 0, 1);
    }

    private float ReadWheel(float seconds)
    {
        if (_inputTypeSettings.GetSavedInputType() != InputType.SteeringWheel)
            return 0;
        // The wheel has to take its step before its input is read. In the other modes it does not
        // advance.
        Touch.SteeringWheel.ControlStep(seconds);
        return Touch.SteeringWheel.Input;
    }
}
