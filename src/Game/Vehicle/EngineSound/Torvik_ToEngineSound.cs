/*
 * Copies a car controller's state into the engine synthesiser in each frame, turning the throttle
 * into a pressed or released pedal and scaling the speed in reverse. The rev and speed limits are
 * read only at the start and after a preview. EnableSoundPreview stops this copying, PreviewSound
 * then supplies the values, and DisableSoundPreview hands control back to Update.
 */
namespace Slipline.Game.Vehicle;

/// <summary>Sends the car's values to its engine sound in every frame, or lets the garage control the sound of a parked car.</summary>
public sealed class Torvik_ToEngineSound : Component, IUpdate
{
    private const float GasFrom = 0.1f;
    private const float PreviewIdleRpm = 1200;
    private const float PreviewMaxRpm = 10000;
    private const float PreviewMaxSpeed = 200;

    private Torvik_CarControllerV3? _car;
    private EngineSynthesiser? _engineSound;
    private bool _isRpmLimiterEnabled;

    public float reverseGearSpeedMultiplier { get; init; } = 0.5f;

    /// <summary>Off during a sound preview.</summary>
    public bool ReadCarControllerInputEnabled { get; private set; } = true;

    private Torvik_CarControllerV3 Car => _car ??= SceneObject.GetInParents<Torvik_CarControllerV3>()!;
    private EngineSynthesiser Engine => _engineSound ??= SceneObject.GetInParents<EngineSynthesiser>()!;

    /// <summary>Lets the garage rev the engine of a parked car over its whole range.</summary>
    public void EnableSoundPreview()
    {
        ReadCarControllerInputEnabled = false;
        (Engine.CarMaxSpeed, Engine.MaxRpmLimit) = (PreviewMaxSpeed, PreviewMaxRpm);
        // Saved before it is overwritten, so that DisableSoundPreview can restore it.
        _isRpmLimiterEnabled = Engine.HasRpmLimiter;
        Engine.HasRpmLimiter = true;
    }

    public void PreviewSound(bool isGasPedalPressed, float power01)
    {
        Engine.IsReversing = Engine.IsShifting = Engine.IsGasCut = false;
        Engine.IsGasPedalPressed = isGasPedalPressed;
        // A power of 0.5 gives 5600 rpm and, below, 100 km/h.
        Engine.EngineRpm = power01.RemapFrom01(PreviewIdleRpm, PreviewMaxRpm);
        Engine.CarSpeed = power01 * PreviewMaxSpeed;
    }

    public void DisableSoundPreview()
    {
        ReadCarControllerInputEnabled = true;
        ReadLimits();
        Engine.HasRpmLimiter = _isRpmLimiterEnabled;
    }

    public void Update()
    {
        if (!ReadCarControllerInputEnabled)
            return;
        if (Engine.HasReverseGear)
            Engine.IsReversing = Car.direction == -1;
        var throttle = Car.throttleInput;
        // At -0.1 or below neither branch runs, and the pedal keeps its last state.
        if (throttle >= GasFrom)
            Engine.IsGasPedalPressed = !Car.changingGear;
        else if (throttle > -GasFrom)
            Engine.IsGasPedalPressed = false;
        Engine.EngineRpm = Car.engineRPM;
        // Depends on IsReversing as set above: by default, 60 km/h in reverse is sent as 30.
        Engine.CarSpeed = Car.speed * (Engine.IsReversing ? reverseGearSpeedMultiplier : 1);
        Engine.IsShifting = Car.changingGear;
        Engine.IsGasCut = Car.cutGas;
    }

    protected override void OnStart()
    {
        // If a preview is already running, the car's limits would replace those of the preview.
        if (ReadCarControllerInputEnabled)
            ReadLimits();
    }

    private void ReadLimits() => (Engine.MaxRpmLimit, Engine.CarMaxSpeed) = (Car.maxEngineRPM, Car.maxspeed);
}
