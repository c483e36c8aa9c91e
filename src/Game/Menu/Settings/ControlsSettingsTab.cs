/*
 * Ties the controls for gears, line assist, steering method and sensitivity to the services that
 * store them. OnWake connects each control to its save call, and ShowValues loads the saved
 * values. The saved input type is read anew each time it decides which hint is shown and which
 * service the one slider belongs to.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

public sealed class ControlsSettingsTab : SettingsTab
{
    // The calm end of the sensitivity slider: a factor for the tilt.
    private const float CalmTilt = 2;

    // The nervous end of the slider: a factor for the tilt.
    private const float NervousTilt = 9;

    /// <summary>
    /// Unlike the tilt, the wheel's calm end is the larger number. The slider's formulas work for a
    /// falling range too, so they need no special case.
    /// </summary>
    private const float CalmWheel = 180;
    private const float NervousWheel = 30;

    private IPlayerManualGearboxService _gearbox = null!;
    private IPlayerLineAssistService _lineAssist = null!;
    private IInputTypeSettings _inputType = null!;
    private IGyroscopeInputSettings _tilt = null!;
    private ISteeringWheelInputSettings _wheel = null!;

    public required ICheckboxButton ManualGears { get; init; }
    public required ICheckboxButton LaneAssist { get; init; }

    /// <summary>In the order of <see cref="InputType"/>, like the hints.</summary>
    public required ISegmentButtonsBlock Steering { get; init; }
    public required IReadOnlyList<Label> Hints { get; init; }

    public required Slider Sensitivity { get; init; }
    public required SceneObject SensitivityLine { get; init; }

    public void SetDependencies(
        IPlayerManualGearboxService gearbox,
        IPlayerLineAssistService lineAssist,
        IInputTypeSettings inputType,
        IGyroscopeInputSettings tilt,
        ISteeringWheelInputSettings wheel
    )
    {
        _gearbox = gearbox;
        _lineAssist = lineAssist;
        _inputType = inputType;
        _tilt = tilt;
        _wheel = wheel;
    }

    protected override void OnWake()
    {
        ManualGears.onStateChanged += isManual => _gearbox.SaveGearboxType(isManual ? GearboxType.Manual : GearboxType.Automatic);
        LaneAssist.onStateChanged += _lineAssist.SetLineAssistEnabled;
        Steering.onSelectionChanged += index =>
        {
            // Saved first, because ShowMethod reads the method back from the service.
            _inputType.SaveInputType((InputType)index);
            ShowMethod();
        };
        Sensitivity.Moved += SaveSensitivity;
    }

    protected override void ShowValues()
    {
        ManualGears.SetIsCheckedWithoutNotify(_gearbox.GetSavedGearboxType() == GearboxType.Manual);
        LaneAssist.SetIsCheckedWithoutNotify(_lineAssist.IsLineAssistEnabled());
        Steering.ForceSelectAtIndexWithoutNotify((int)_inputType.GetSavedInputType());
        ShowMethod();
    }

    private void ShowMethod()
    {
        var method = _inputType.GetSavedInputType();
        for (var i = 0; i < Hints.Count; i++)
            Hints[i].SceneObject.SetActive(i == (int)method);
        // The line is hidden for buttons. The slider still receives the wheel's value then, as the
        // branch below treats every method but the gyroscope as the wheel.
        SensitivityLine.SetActive(method != InputType.Buttons);
        // The reverse of the Lerp in SaveSensitivity: it turns a saved value into a share of the
        // slider. A tilt of 5.5 gives (5.5 - 2) / (9 - 2) = 0.5, and a wheel value of 105 gives
        // (105 - 180) / (30 - 180) = 0.5.
        Sensitivity.Value =
            method == InputType.Gyroscope
                ? (_tilt.GetSavedGyroscopeSensitivity() - CalmTilt) / (NervousTilt - CalmTilt)
                : (_wheel.GetSavedSteeringWheelSensitivity() - CalmWheel) / (NervousWheel - CalmWheel);
    }

    /// <summary>
    /// Takes the slider's share, where 0 is the calm end and 1 the nervous one. A share of 0.2
    /// saves 2 + 0.2 * 7 = 3.4 for the tilt, or 180 - 0.2 * 150 = 150 for the wheel.
    /// </summary>
    private void SaveSensitivity(float share)
    {
        if (_inputType.GetSavedInputType() == InputType.Gyroscope)
            _tilt.SaveGyroscopeSensitivity(float.Lerp(CalmTilt, NervousTilt, share));
        else
            _wheel.SaveSteeringWheelSensitivity(float.Lerp(CalmWheel, NervousWheel, share));
    }
}

/// <summary>The list of keys. It has no controls.</summary>
public sealed class KeysSettingsTab : SettingsTab
{
    /// <summary>
    /// Empty because the tab has no saved values to load.
    /// </summary>
    protected override void ShowValues() { }
}
