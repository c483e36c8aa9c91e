/*
 * Maps the speed that the player should feel to a share from 0 to 1, and scales the camera effects
 * by it. One class uses the share directly for offset and field of view, while the other sends it
 * through curves for the strength and pace of a shake. FeltSpeed raises the speed of cars below
 * the usual top speed, so they reach the same share earlier.
 */
using Slipline.Engine.Cameras;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>Widens the field of view, and moves the camera closer and down, with the speed of the car.</summary>
public sealed class RigCarSpeedEffects : RigCarEffect
{
    /// <summary>km/h.</summary>
    public float MinSpeed { get; init; }
    public float MaxSpeed { get; init; } = 200;

    public float MaxAdditionalFOV { get; init; } = 10;

    /// <summary>Metres forward.</summary>
    public float MaxZOffset { get; init; } = -1;

    /// <summary>Metres down.</summary>
    public float MaxSink { get; init; }

    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        // An empty or reversed range has no share to compute, so the effect is off.
        if (MinSpeed >= MaxSpeed)
            return;
        // With UsualTopSpeed 200, a car at its limit of 50 km/h feels like 100, so the default
        // range gives a share of 0.5 and 5 degrees of widening.
        var share = FeltSpeed(car).RemapClamped(MinSpeed, MaxSpeed, 0, 1);
        state.Move(EffectSpace, car, new Vector3(0, -MaxSink, MaxZOffset) * share);
        state.Widen(MaxAdditionalFOV * share);
    }
}

/// <summary>Shakes the camera above a certain speed.</summary>
public sealed class RigCarSpeedShake : RigCarEffect, IRigCarCamera
{
    private float _noiseTime;
    private float _dynamicMultiplier = 1;

    /// <summary>km/h.</summary>
    public float MinSpeed { get; init; } = 10;
    public float MaxSpeed { get; init; } = 50;

    /// <summary>The amplitude from the minimum speed (0) to the maximum speed (1).</summary>
    public Curve AmplitudeCurve { get; init; } = Curve.EaseInOut(0, 0, 1, 1);
    /// <summary>
    /// Factor on BaseFrequency: by default the noise runs at 7.5 per second at the minimum speed
    /// and 30 at the maximum.
    /// </summary>
    public Curve FrequencyCurve { get; init; } = Curve.Lines(new(0, 0.5f), new(1, 2));

    public CameraShake Amplitude { get; init; } = CameraShake.Default;
    public float BaseFrequency { get; init; } = 15;

    public void SetDynamicMultiplier(float dynamicMultiplier) => _dynamicMultiplier = dynamicMultiplier;

    protected override void Restart() => _noiseTime = 0;

    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        var speed = FeltSpeed(car);
        // Returns below the minimum because the share would only clamp to 0, where a curve that
        // starts above 0 would still shake.
        if (MinSpeed >= MaxSpeed || speed < MinSpeed)
            return;
        var share = speed.RemapClamped(MinSpeed, MaxSpeed, 0, 1);
        var strength = AmplitudeCurve.Evaluate(share) * _dynamicMultiplier * Host.Clock.TimeScale;
        if (strength <= RigCarExtensions.MinVisibleIntensity)
            return;
        // Adds up steps instead of multiplying total time by the frequency, so a change of speed
        // alters the pace without a jump in the noise.
        _noiseTime += BaseFrequency * deltaTime * FrequencyCurve.Evaluate(share);
        var shake = Amplitude.At(_noiseTime, strength);
        state.Move(EffectSpace, car, shake.Position);
        state.Turn(EffectSpace, car, shake.Rotation);
    }
}
