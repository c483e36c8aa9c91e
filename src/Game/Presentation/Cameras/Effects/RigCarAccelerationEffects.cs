using Slipline.Engine.Cameras;
using Slipline.Game.Vehicle;
using Smoothing = Slipline.Engine.Maths.Smoothing;

namespace Slipline.Game.Presentation;

/// <summary>A shake during acceleration or braking, within a range of speeds.</summary>
public sealed record PushShake
{
    public bool Enabled { get; init; } = true;
    public CameraShake Amplitude { get; init; } = CameraShake.Default;
    public float Frequency { get; init; } = 30;

    /// <summary>km/h.</summary>
    public Vector2 SpeedWindow { get; init; } = new(0, 60);
    public float SpeedBlend { get; init; } = 10;
}

/// <summary>
/// Moves the camera back and widens the view while the car accelerates. Moves it closer and tilts it down while the car
/// brakes.
/// </summary>
public sealed class RigCarAccelerationEffects : RigCarEffect, IRigCarCamera
{
    private const float TopSpeedWindow = 5;

    private float _intensity;
    private float _intensityVelocity;
    private float _noiseTime;
    private float _dynamicMultiplier = 1;

    /// <summary>The share of the full effect for each m/s² of acceleration.</summary>
    public ValueFromSpeed AccelerationMultiplier { get; init; }
    public float BrakeMultiplier { get; init; }

    /// <summary>Smoothing time in seconds, while the intensity rises and while it falls.</summary>
    public float Smooth { get; init; }
    public float BrakeSmooth { get; init; }
    public float Drift360Smoothing { get; init; } = 1.5f;
    public float SmoothMaxSpeed { get; init; } = 10000;

    /// <summary>Degrees, positive looks down.</summary>
    public float MaxAccelPitch { get; init; } = 3;
    public float MaxBrakePitch { get; init; } = -8;

    public float MaxAccelFOV { get; init; } = 5;
    public ValueFromSpeed MaxBrakeFOV { get; init; }

    /// <summary>Metres forward.</summary>
    public float MaxAccelZOffset { get; init; } = -1;
    public float MaxBrakeZOffset { get; init; } = 2;

    public PushShake AccelerationShake { get; init; } = new();
    public PushShake BrakeShake { get; init; } = new();

    public void SetDynamicMultiplier(float dynamicMultiplier) => _dynamicMultiplier = dynamicMultiplier;

    protected override void Restart() => (_intensity, _intensityVelocity, _noiseTime) = (0, 0, 0);

    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        var (target, smooth) = Aim(car);
        _intensity = Smoothing.Damp(_intensity, target, ref _intensityVelocity, smooth, deltaTime, SmoothMaxSpeed);
        var strength = MathF.Abs(_intensity);
        if (strength <= RigCarExtensions.MinVisibleIntensity)
            return;

        var brakes = _intensity < 0;
        state.Move(EffectSpace, car, new Vector3(0, 0, (brakes ? MaxBrakeZOffset : MaxAccelZOffset) * MathF.Min(strength, 1)));
        state.Widen((brakes ? MaxBrakeFOV.Evaluate(car.SpeedKmh) : MaxAccelFOV) * strength);

        var shake = Shake(brakes ? BrakeShake : AccelerationShake, car.SpeedKmh, strength, deltaTime);
        state.Move(EffectSpace, car, shake.Position);
        state.Turn(EffectSpace, car, shake.Rotation + new Vector3((brakes ? MaxBrakePitch : MaxAccelPitch) * strength, 0, 0));
    }

    private (float Intensity, float Smooth) Aim(ICarController car)
    {
        var acceleration = Vector3.Dot(car.SmoothedAcceleration, Vector3.Transform(Vector3.UnitZ, car.CameraTransform.Rotation));
        var target = acceleration * (acceleration > 0 ? AccelerationMultiplier.Evaluate(car.SpeedKmh) : BrakeMultiplier);

        // Near the top speed the car no longer accelerates, but the effect is kept so that it does not feel slower.
        var below = Math.Clamp((car.MaxSpeedKmh - car.SpeedKmh) / TopSpeedWindow, 0, 1);
        target = float.Lerp(target, _dynamicMultiplier, 1 - below);
        target = Math.Clamp(target, -Math.Clamp(_dynamicMultiplier, 0, 1), Math.Max(0, _dynamicMultiplier));

        var drift = Math.Clamp(car.DriftTransition01 * car.DriftAngleAbs.RemapClamped(80, 130, 0, 1), 0, 1);
        var smooth =
            drift >= 0.01f ? Drift360Smoothing
            : target < _intensity ? BrakeSmooth
            : Smooth;
        return (float.Lerp(target, _dynamicMultiplier, drift), smooth);
    }

    private ShakeOffset Shake(PushShake shake, float speedKmh, float strength, float deltaTime)
    {
        var window = shake.Enabled ? RigCarExtensions.GetWindowMultiplier(speedKmh, shake.SpeedWindow, shake.SpeedBlend) : 0;
        if (window <= 0)
            return default;
        _noiseTime += shake.Frequency * deltaTime * strength;
        return shake.Amplitude.At(_noiseTime, window * strength);
    }
}
