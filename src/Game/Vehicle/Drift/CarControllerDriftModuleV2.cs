/*
 * Tracks whether a car grips or slides, and turns that into one smoothed value, 0 for racing and 1
 * for drifting, which it hands to the car on every update. Initialize must come first, since
 * OnUpdate and the drift mode switches do nothing without a car. The switches and the traction
 * steps change state and set flags; OnUpdate raises the events last, so that handlers see the
 * finished state of that update.
 */
namespace Slipline.Game.Vehicle;

/// <summary>
/// The handbrake breaks the traction at any time, and steering breaks it in drift mode. Traction returns when the tyres
/// have slipped little for a while and the driver no longer provokes a slide.
/// </summary>
public sealed class CarControllerDriftModuleV2(ITimeService timeService) : ICarControllerDriftModule
{
    /// <summary>
    /// Starting a slide takes an almost full pull, keeping it up only a light one: at 0.5 the
    /// handbrake breaks no traction, yet it stops a sliding car from regaining it.
    /// </summary>
    private const float BreakingHandbrake = 0.9f;
    private const float HoldingHandbrake = 0.1f;
    private const float HoldingSteer = 0.05f;
    private const float Regained = 0.99f;

    private ICarController? _carController;
    private DriftModuleConfig _config = new();
    private bool _isDriftModeEnabled;
    private bool _isLostTraction;
    private bool _driftModeChanged;
    private bool _tractionChanged;
    private float _transitionToDrift01;
    private float _transitionFromDriftToStableTraction01;
    private float _transitionFromStableTractionToDrift01;
    private float _steerDurationToLoseTraction;
    private float _noSlipDuration;

    public event Action? onDriftModeEnabled;
    public event Action? onDriftModeDisabled;
    public event Action<float>? onTransitionFromDriftToStableTraction;
    public event Action<float>? onTransitionFromStableTractionToDrift;
    public event Action? onStableTraction;
    public event Action? onStartDrift;

    public bool IsDriftModeEnabled => _isDriftModeEnabled;
    public bool IsDrifting => _isLostTraction;

    public float GetTransitionToDrift01() => _transitionToDrift01;

    /// <summary>Only the first call has an effect. Before it, the car never drifts.</summary>
    public void Initialize(ICarController carController, DriftModuleConfig config, bool isDriftModeEnabled)
    {
        if (_carController != null)
            return;
        (_carController, _config) = (carController, config);
        // Needs the car assigned above, or SetDriftMode would return early. Both calls only set
        // change flags, so the initial state is reported by the first OnUpdate and handlers may
        // still subscribe after Initialize.
        SetDriftMode(isDriftModeEnabled);
        SetLostTraction(false);
    }

    public void EnableDriftMode() => SetDriftMode(true);

    public void DisableDriftMode() => SetDriftMode(false);

    public void OnUpdate()
    {
        if (_carController is not { } car)
            return;
        // The steps below may be skipped or return early. Without this reset, a share from the
        // last update would survive after the driver straightens the wheel.
        _transitionFromDriftToStableTraction01 = _transitionFromStableTractionToDrift01 = 0;
        if (!_isLostTraction && car.RawHandBrakeInput > BreakingHandbrake)
            SetLostTraction(true);
        if (!_isLostTraction && _isDriftModeEnabled)
            LoseTractionBySteering(car);
        if (_isLostTraction)
            FindStableTraction(car);

        // The loss of traction clears both transitions, so the target is then 1, just where the
        // steering ramp was heading. From there it falls to 0 as grip returns.
        var target = _isLostTraction ? 1 - _transitionFromDriftToStableTraction01 : _transitionFromStableTractionToDrift01;
        _transitionToDrift01 = CriticalDamping.Approach(
            _transitionToDrift01,
            target,
            _config.DriftTransitionSmoothDamp,
            timeService.DeltaTime
        );
        car.SetTransitionFromRacingToDriftBehaviour(_transitionToDrift01);
        RaiseEvents();
    }

    private void SetDriftMode(bool value)
    {
        // Setting the mode it already has still raises the event again. Switching the mode off
        // does not end a slide, but steering no longer prolongs it.
        if (_carController == null)
            return;
        (_isDriftModeEnabled, _driftModeChanged) = (value, true);
    }

    private void SetLostTraction(bool value)
    {
        (_isLostTraction, _tractionChanged) = (value, true);
        _transitionFromDriftToStableTraction01 =
            _transitionFromStableTractionToDrift01 =
            _steerDurationToLoseTraction =
            _noSlipDuration =
                0;
    }

    private void LoseTractionBySteering(ICarController car)
    {
        if (MathF.Abs(car.RawSteerInput) <= HoldingSteer)
        {
            _steerDurationToLoseTraction = 0;
            return;
        }
        _steerDurationToLoseTraction += timeService.DeltaTime;
        var (delay, duration) = (_config.SteerDelayToLoseControlWhenTcsDisabled, _config.SteerDurationToLoseControlWhenTcsDisabled);
        // With a delay of 0.5 and a duration of 1, steering for 1.25 s gives 0.75 here and a
        // transition of 0.75. At 1.5 s traction is lost.
        var since = _steerDurationToLoseTraction - delay;
        if (since < 0)
            return;
        _transitionFromStableTractionToDrift01 = duration > 0 ? since / duration : 1;
        if (since >= duration)
            SetLostTraction(true);
    }

    private void FindStableTraction(ICarController car)
    {
        var slip = 0f;
        for (var i = 0; i < car.Wheels.Count; i++)
            slip += MathF.Abs(car.Wheels[i].SidewaysSlip) / car.Wheels.Count;
        var isHeld = car.RawHandBrakeInput > HoldingHandbrake || _isDriftModeEnabled && MathF.Abs(car.RawSteerInput) > HoldingSteer;
        // Calm falls from 1 without slip to 0 at the minimum slip, and the counter runs backwards
        // only when hardly any calm is left. With the default config, an average slip of 0.25
        // gives 0.75, so grip returns after about 0.99 / 0.75 = 1.32 s.
        var calm = isHeld ? 0 : 1 - Math.Clamp(slip / _config.TractionStabilizationMinSlip, 0, 1);
        var wild = calm < 0.001f ? 1 : 0;

        var (delay, time) = (_config.TractionStabilizationInDelay, _config.TractionStabilizationInTime);
        _noSlipDuration += timeService.DeltaTime * (calm / time - wild / _config.TractionStabilizationOutTime);
        // Without this floor, a long slide would pile up a debt to work off before grip could
        // return.
        _noSlipDuration = MathF.Max(0, _noSlipDuration);
        _transitionFromDriftToStableTraction01 = _noSlipDuration < delay ? 0 : _noSlipDuration.RemapClamped(delay, delay + time, 0, 1);
        if (_transitionFromDriftToStableTraction01 >= Regained)
            SetLostTraction(false);
    }

    private void RaiseEvents()
    {
        // Changes between two updates merge: enabling and then disabling the mode raises only
        // onDriftModeDisabled.
        if (_driftModeChanged)
            (_isDriftModeEnabled ? onDriftModeEnabled : onDriftModeDisabled)?.Invoke();
        if (_tractionChanged)
            (_isLostTraction ? onStartDrift : onStableTraction)?.Invoke();
        if (_isLostTraction)
            onTransitionFromDriftToStableTraction?.Invoke(_transitionFromDriftToStableTraction01);
        else
            onTransitionFromStableTractionToDrift?.Invoke(_transitionFromStableTractionToDrift01);
        _driftModeChanged = _tractionChanged = false;
    }
}
