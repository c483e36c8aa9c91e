/*
 * Offsets and turns the camera by sampled noise, in one class driven by tyre slip and in the other
 * at a steady strength. Both advance a noise time and pass it with an intensity to CameraShake,
 * then move and turn the state by the sample. RigCarEffect skips the slip effect without a car and
 * restarts it after a reset.
 */
using Slipline.Engine.Cameras;
using Slipline.Game.Vehicle;
using Smoothing = Slipline.Engine.Maths.Smoothing;

namespace Slipline.Game.Presentation;

/// <summary>Shakes the camera while the tyres slip sideways.</summary>
public sealed class RigCarDriftShake : RigCarEffect, IRigCarCamera
{
    private float _intensity;
    private float _intensityVelocity;
    private float _noiseTime;

    public CameraShake Amplitude { get; init; } = CameraShake.Default;
    public float ShakeFrequency { get; init; } = 30;

    /// <summary>The mean sideways slip of the wheels at which the shake is full.</summary>
    public float SidewaysFrictionForFullStrength { get; init; } = 1;
    public float SmoothTime { get; init; } = 0.08f;
    public float SmoothMaxSpeed { get; init; } = 10000;

    /// <summary>The shake tells the player about the road, so the camera setting does not scale it.</summary>
    public void SetDynamicMultiplier(float dynamicMultiplier) { }

    protected override void Restart() => (_intensity, _intensityVelocity, _noiseTime) = (0, 0, 0);

    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        var slip = 0f;
        // Absolute values keep left and right slip from cancelling: 0.8, -0.8, 0 and 0 average
        // 0.4. Without wheels the loop never divides, and the slip stays 0.
        for (var i = 0; i < car.Wheels.Count; i++)
            slip += MathF.Abs(car.Wheels[i].SidewaysSlip) / car.Wheels.Count;
        _intensity = Smoothing.Damp(
            _intensity,
            Math.Clamp(slip / SidewaysFrictionForFullStrength, 0, 1),
            ref _intensityVelocity,
            SmoothTime,
            deltaTime,
            SmoothMaxSpeed
        );
        // Checked after the damping, so that the intensity can still build up from 0.
        if (_intensity <= RigCarExtensions.MinVisibleIntensity)
            return;
        // A weaker shake is also slower: at intensity 0.5 the default 30 advances the noise by 15
        // per second.
        _noiseTime += ShakeFrequency * deltaTime * _intensity;
        var shake = Amplitude.At(_noiseTime, _intensity);
        state.Move(EffectSpace, car, shake.Position);
        state.Turn(EffectSpace, car, shake.Rotation);
    }
}

/// <summary>A constant handheld shake that does not depend on the car.</summary>
public sealed class RigConstantShake : CameraEffect
{
    private float _noiseTime;
    private float _dynamicMultiplier = 1;

    public CameraShake Amplitude { get; init; } = CameraShake.Default;
    public float BaseFrequency { get; init; } = 15;

    public void SetDynamicMultiplier(float dynamicMultiplier) => _dynamicMultiplier = dynamicMultiplier;

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        // A delta time of 0 passes and samples the same noise time again.
        if (deltaTime < 0 || _dynamicMultiplier <= RigCarExtensions.MinVisibleIntensity)
            return;
        _noiseTime += BaseFrequency * deltaTime;
        var shake = Amplitude.At(_noiseTime, _dynamicMultiplier);
        state.Move(EffectSpace.Camera, null, shake.Position);
        state.Turn(EffectSpace.Camera, null, shake.Rotation);
    }
}
