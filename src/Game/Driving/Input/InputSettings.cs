/*
 * Keeps the player's steering choice and two sensitivities, each cached in a nullable field in
 * front of ISaveLoad. A getter fills its field on the first read and puts the default from
 * Torvik_Settings in place of a stored value it cannot use. A save writes the field and the store
 * together. Only the steering type raises an event, so a changed sensitivity reaches its users
 * when they next call the getter.
 */
using Slipline.Engine;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Driving;

/// <summary>The steering control on the touch screen. Keys and pad always work.</summary>
public enum InputType
{
    /// <summary>
    /// Saved as a number, so renumbering a member changes the meaning of existing saves.
    /// </summary>
    Buttons = 0,
    Gyroscope = 1,
    SteeringWheel = 2,
}

public interface IInputTypeSettings
{
    event Action<InputType>? onInputChanged;
    InputType GetSavedInputType();
    void SaveInputType(InputType inputType);
}

public interface IGyroscopeInputSettings
{
    float GetSavedGyroscopeSensitivity();
    void SaveGyroscopeSensitivity(float sensitivity);
}

/// <summary>The sensitivity is the angle of the on-screen wheel at full lock, in degrees.</summary>
public interface ISteeringWheelInputSettings
{
    float GetSavedSteeringWheelSensitivity();
    void SaveSteeringWheelSensitivity(float sensitivity);
}

public sealed class InputSettings(ISaveLoad saveLoad, GameHost host)
    : IInputTypeSettings,
        IGyroscopeInputSettings,
        ISteeringWheelInputSettings
{
    private const string InputKey = "torvik.inp";
    private const string GyroscopeSensitivitySavedKey = "torvik.inp.gyr.sens";
    private const string SteeringWheelSensitivitySavedKey = "torvik.inp.strwl.sens";

    private InputType? _inputType;
    private float? _gyroscope;
    private float? _steeringWheel;

    public event Action<InputType>? onInputChanged;

    private Torvik_Settings Defaults => Torvik_Settings.Of(host);

    /// <summary>
    /// A stored 7 matches no InputType, so the default is cached and returned; the store itself is
    /// not corrected.
    /// </summary>
    public InputType GetSavedInputType() => _inputType ??= Known((InputType)saveLoad.GetInt(InputKey, (int)Defaults.DefaultCarInputType));

    public float GetSavedGyroscopeSensitivity() =>
        _gyroscope ??= Positive(
            saveLoad.GetFloat(GyroscopeSensitivitySavedKey, Defaults.gyroDefaultSensitivity),
            Defaults.gyroDefaultSensitivity
        );

    public float GetSavedSteeringWheelSensitivity() =>
        _steeringWheel ??= Positive(
            saveLoad.GetFloat(SteeringWheelSensitivitySavedKey, Defaults.steeringWheelDefaultSensitivity),
            Defaults.steeringWheelDefaultSensitivity
        );

    public void SaveInputType(InputType inputType)
    {
        _inputType = inputType;
        saveLoad.SetInt(InputKey, (int)inputType);
        // Raised last, so that a handler calling GetSavedInputType already gets the new value.
        onInputChanged?.Invoke(inputType);
    }

    public void SaveGyroscopeSensitivity(float sensitivity)
    {
        _gyroscope = sensitivity;
        saveLoad.SetFloat(GyroscopeSensitivitySavedKey, sensitivity);
    }

    public void SaveSteeringWheelSensitivity(float sensitivity)
    {
        _steeringWheel = sensitivity;
        saveLoad.SetFloat(SteeringWheelSensitivitySavedKey, sensitivity);
    }

    // An edited settings file must not cause a division by zero in the steering.
    private InputType Known(InputType inputType) => Enum.IsDefined(inputType) ? inputType : Defaults.DefaultCarInputType;

    /// <summary>
    /// NaN fails the comparison and infinity fails IsFinite, so 0, -3 and NaN all give the
    /// fallback, while 0.5 is kept.
    /// </summary>
    private static float Positive(float value, float otherwise) => value > 0 && float.IsFinite(value) ? value : otherwise;
}
