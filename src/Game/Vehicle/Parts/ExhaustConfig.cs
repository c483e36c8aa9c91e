/*
 * Settings that ExhaustController reads for its three occasions to flash: lifting off, shifting up
 * and reaching the rev limit. Each has its own switch, engine speed threshold and chance, and the
 * first two also have a time window in seconds.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Sound;

namespace Slipline.Game.Vehicle;

/// <summary>When an exhaust emits flames. Probabilities apply to each physics step.</summary>
public sealed record ExhaustConfig
{
    public bool FlashOnRevLimiter { get; init; } = true;
    public float RpmPercentageToFlash { get; init; } = 0.9f;
    /// <summary>
    /// Takes precedence over the two chances below while the car is in neutral.
    /// </summary>
    public float RevLimiterFlashChangeOnNeutral { get; init; } = 1;
    public float RevLimiterFlashChance { get; init; } = 0.2f;
    public float RevLimiterFlashChanceOnMaxSpeed { get; init; }

    /// <summary>Distance to the top speed, in km/h.</summary>
    public float MaxSpeedDifferenceDetection { get; init; }

    public bool FlashOnDeceleration { get; init; } = true;
    public float DecelerationFlashDuration { get; init; } = 0.3f;
    public float MinRPMPercentageToDecelerationFlash { get; init; } = 0.4f;
    public float DecelerationFlashChance { get; init; } = 0.1f;

    public bool FlashOnGearShiftUp { get; init; } = true;
    public float GearShiftUpFlashDuration { get; init; } = 0.3f;
    public float MinRPMPercentageToGearShiftUpFlash { get; init; } = 0.4f;
    public float GearShiftUpFlashChance { get; init; } = 0.1f;

    /// <summary>Probability for each pipe to take part.</summary>
    public float ParticleFlashChance { get; init; }
    /// <summary>
    /// Without it no flames are created, though pops can still sound.
    /// </summary>
    public ParticleLook? ParticleTemplate { get; init; }
    /// <summary>
    /// Scaled at random by 0.5 to 1.5 for each pop, so 0.3 plays at 0.15 to 0.45.
    /// </summary>
    public float BaseVolume { get; init; } = 0.3f;
    public IReadOnlyList<AudioClip> PopClips { get; init; } = [];
}
