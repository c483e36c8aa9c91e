/*
 * Checks three occasions in each physics step and rolls a chance for each, so one step can flash
 * more than once. Lifting off and shifting up open a time window when they begin, while the rev
 * limit counts for as long as it is held. All go through Flash, which stays silent for a while
 * after a crash, and on to EmitFlash, which lights the pipes and plays one pop. Start-up has to
 * find the car controller first; without it or a config, the steps do nothing.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Sound;

namespace Slipline.Game.Vehicle;

/// <summary>Pops and flames from the exhaust after lifting off, on an upshift and at the rev limit. A crash puts them out.</summary>
public sealed class ExhaustController : CarCrashPart
{
    private const float PressedFrom = 0.05f;

    /// <summary>Seconds without flames after a crash.</summary>
    private const float QuietAfterCrash = 1;

    /// <summary>
    /// One for each tip, filled at start and only if the config has a particle template.
    /// </summary>
    private readonly List<ParticleEmitter> _flashParticles = [];
    private IExhaustCarController? _carController;
    private bool _wasThrottlePressed;
    private bool _wasShiftingGearUp;
    /// <summary>
    /// Above 0 the window is open. Both timers count down to -1 and stay there.
    /// </summary>
    private float _throttleReleasedTimer = -1;
    private float _gearShiftUpTimer = -1;
    private float _quietFor;

    public ExhaustConfig? Config { get; init; }

    /// <summary>The ends of the pipes, facing outward.</summary>
    public IReadOnlyList<SceneObject> Tips { get; init; } = [];
    public AudioSource? AudioSource { get; init; }

    public override void OnFixedUpdate(float deltaTime)
    {
        if (Config is not { } config || _carController is not { } car)
            return;
        // The windows below keep running during the quiet time, so one of 0.3 s that is open at a
        // crash runs out unseen.
        _quietFor -= deltaTime;
        if (config.FlashOnDeceleration)
            FlashAfterLiftingOff(config, car, deltaTime);
        if (config.FlashOnGearShiftUp)
            FlashAfterUpshift(config, car, deltaTime);
        if (config.FlashOnRevLimiter)
            FlashAtRevLimit(config, car);
    }

    public void EmitFlash()
    {
        // Each pipe rolls for itself, and one that is still burning is left alone. The list has
        // entries only if there is a config, so Config is not null inside the loop.
        foreach (var flames in _flashParticles)
            if (!flames.IsPlaying && RandomSource.Looks.Value() < Config!.ParticleFlashChance)
                flames.Play();
        if (AudioSource is not { } pop || Config is not { PopClips.Count: > 0 } config)
            return;
        // There is one source for all pops, so a new one cuts off the last.
        pop.Stop();
        pop.Volume = RandomSource.Looks.Range(0.5f, 1.5f) * config.BaseVolume;
        pop.Pitch = RandomSource.Looks.Range(0.7f, 1.3f);
        pop.Clip = config.PopClips[RandomSource.Looks.Range(0, config.PopClips.Count)];
        pop.Play();
    }

    protected override void OnStart()
    {
        // Below the pivot, the exhaust moves with the tilting body.
        if (SceneObject.GetInParents<CarBodyTilt>()?.BodyTiltPivot is { } pivot)
            Transform.SetParent(pivot);
        if (Config?.ParticleTemplate is { } look)
            foreach (var tip in Tips)
                _flashParticles.Add(new SceneObject("Flames", tip).Add(new ParticleEmitter(look)));
        _carController = SceneObject.GetInParents<IExhaustCarController>();
        Register();
    }

    private void FlashAfterLiftingOff(ExhaustConfig config, IExhaustCarController car, float deltaTime)
    {
        var isPressed = car.RawThrottleInput >= PressedFrom;
        // Only the step in which the throttle is released starts the window; staying off it does
        // not extend it.
        if (_wasThrottlePressed && !isPressed)
            _throttleReleasedTimer = config.DecelerationFlashDuration;
        _wasThrottlePressed = isPressed;
        Flash(_throttleReleasedTimer > 0 && car.RPMPercent >= config.MinRPMPercentageToDecelerationFlash, config.DecelerationFlashChance);
        // Counted down after the roll, so the step of release still has the full time. At steps of
        // 0.02 s, a window of 0.3 s gives about 15 rolls.
        _throttleReleasedTimer = MathF.Max(-1, _throttleReleasedTimer - deltaTime);
    }

    private void FlashAfterUpshift(ExhaustConfig config, IExhaustCarController car, float deltaTime)
    {
        // Compared with the last step, so a long shift opens the window once.
        if (car.IsShiftingGearUp && !_wasShiftingGearUp)
            _gearShiftUpTimer = config.GearShiftUpFlashDuration;
        _wasShiftingGearUp = car.IsShiftingGearUp;
        Flash(_gearShiftUpTimer > 0 && car.RPMPercent >= config.MinRPMPercentageToGearShiftUpFlash, config.GearShiftUpFlashChance);
        _gearShiftUpTimer = MathF.Max(-1, _gearShiftUpTimer - deltaTime);
    }

    private void FlashAtRevLimit(ExhaustConfig config, IExhaustCarController car)
    {
        // With a top speed of 200 and a detection distance of 5, 196 km/h counts as top speed, 195
        // does not. Neutral is tested first and overrides this.
        var isAtTopSpeed = car.MaxSpeedKmh - car.SpeedKmh < config.MaxSpeedDifferenceDetection;
        Flash(
            car.RPMPercent >= config.RpmPercentageToFlash,
            car.IsNeutralGear ? config.RevLimiterFlashChangeOnNeutral
                : isAtTopSpeed ? config.RevLimiterFlashChanceOnMaxSpeed
                : config.RevLimiterFlashChance
        );
    }

    protected override void OnCrash(Crash crash)
    {
        _quietFor = QuietAfterCrash;
        foreach (var flames in _flashParticles)
        {
            flames.Stop();
            flames.Clear();
        }
    }

    private void Flash(bool isOccasion, float chance)
    {
        // The chance is rolled last, so no random number is drawn without an occasion or in the
        // quiet time.
        if (isOccasion && _quietFor <= 0 && RandomSource.Looks.Value() < chance)
            EmitFlash();
    }
}
