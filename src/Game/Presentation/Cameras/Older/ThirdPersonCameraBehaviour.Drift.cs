/*
 * Computes the damping, tilt and dynamic values in force by mixing the racing and the drift
 * settings. _driftBlend holds the state and a blend from 0 for racing to 1 for drift: OnStartDrift
 * and OnStableTraction start timed transitions, and OnDriftRecovery moves the blend by hand.
 * BlendDriftValues writes the mixed values into shared objects, where they stay until its next
 * call, so a moved blend has no effect on them before that.
 */
namespace Slipline.Game.Presentation;

// Blends between the racing and the drift settings.
public sealed partial class ThirdPersonCameraBehaviour
{
    private const int RacingModeStateIndex = 0;
    private const int DriftModeStateIndex = 1;
    private const float RecoveryFollowRate = 10;

    private ITwoStatesTransition _driftBlend = null!;
    private bool _isDrift;

    public TPVRotationDampingShared RotationDampingSharedVariables { get; } = new();
    public TPVRotationDamping RotationDampingRacingVariables { get; init; } = new();
    public TPVRotationDamping RotationDampingDriftVariables { get; init; } = new();
    public TPVTiltVariablesShared TiltVariablesShared { get; init; } = new();
    public TPVTiltVariables TiltVariablesRacing { get; init; } = new();
    public TPVTiltVariables TiltVariablesDrift { get; init; } = new();
    public float TransitionDurationToDrift { get; init; }
    public float TransitionDurationToRacing { get; init; }

    /// <summary>From km/h to how far the camera looks along the velocity in a drift, 0 to 1.</summary>
    public RemapValue VehicleDriftForwardFromSpeed { get; init; } = new(0, 1, 0, 0);

    /// <summary>
    /// Also true on the way back to racing, until the transition has ended.
    /// </summary>
    public bool IsDriftMode => _driftBlend.CurrentStateIndex == DriftModeStateIndex || _driftBlend.IsTransitioning;

    private Vector3 LocalVelocity => _target.PlayerLocalVelocity.OrIfNan(Car.Transform.Forward);

    private void OnStartDrift() => _driftBlend.TransitToStateWithDuration(DriftModeStateIndex, TransitionDurationToDrift);

    private void OnStableTraction() => _driftBlend.TransitToStateWithDuration(RacingModeStateIndex, TransitionDurationToRacing);

    /// <summary>Follows the car's recovery towards the racing look, but stays in the drift state.</summary>
    private void OnDriftRecovery(float progress)
    {
        // A timed transition is left to finish, so that recovery does not override its blend.
        if (_driftBlend.IsTransitioning)
            return;
        // Read before the state is set again, so that the override starts from the blend reached
        // so far.
        var blend = _driftBlend.Transition01BetweenTwoStates;
        _driftBlend.TransitToState(DriftModeStateIndex);
        // Moves part of the way to 1 - progress. At progress 0.4 and a frame of 0.02 s the weight
        // is 0.2, so a blend of 1 becomes 0.92. From 0.1 s on the weight is capped at 1 and the
        // target is reached at once, without overshoot.
        _driftBlend.OverrideTransition01BetweenStates(
            float.Lerp(blend, 1 - progress, Clamp01(RecoveryFollowRate * _time.UnscaledDeltaTime))
        );
    }

    private void BlendDriftValues()
    {
        var blend = Clamp01(_driftBlend.Transition01BetweenTwoStates);
        _isDrift = IsDriftMode;
        // The player's factor scales the mixed value, so a factor of 0 gives 0 in racing and drift
        // alike.
        DynamicVariables.DynamicMultiplier =
            DynamicMultiplierFactor * Blend(DynamicVariables.DynamicMultiplierRacing, DynamicVariables.DynamicMultiplierDrift);

        // For example, racing 0.9 and drift 0.5 at a blend of 0.25 give a damping of 0.8.
        var damping = RotationDampingSharedVariables;
        damping.RotationDamping = Blend(RotationDampingRacingVariables.RotationDamping, RotationDampingDriftVariables.RotationDamping);
        damping.RotationDampingNoSteerInput = Blend(
            RotationDampingRacingVariables.RotationDampingNoSteerInput,
            RotationDampingDriftVariables.RotationDampingNoSteerInput
        );

        var tilt = TiltVariablesShared;
        var racing = TiltVariablesRacing;
        var drift = TiltVariablesDrift;
        var speed = _target.PlayerSpeedKmh;
        tilt.TiltMultiplier = Blend(racing.TiltMultiplier, drift.TiltMultiplier);
        tilt.SteerTiltMultiplier = Blend(racing.SteerTiltMultiplier, drift.SteerTiltMultiplier);
        tilt.TiltSmoothDampSpeed = Blend(racing.TiltSmoothDampSpeed, drift.TiltSmoothDampSpeed);
        tilt.NoSteerInputDurationToZeroTilt = Blend(racing.NoSteerInputDurationToZeroTilt, drift.NoSteerInputDurationToZeroTilt);
        // Both limits are taken at the current speed before mixing, so the widest tilt can vary
        // with speed even while the blend stands still.
        tilt.MaxTiltAngle = Blend(racing.MaxTiltAngleFromSpeed.Evaluate(speed), drift.MaxTiltAngleFromSpeed.Evaluate(speed));

        float Blend(float whenRacing, float whenDrifting) => float.Lerp(whenRacing, whenDrifting, blend);
    }

    /// <summary>
    /// Dropping Y keeps movement along the car's up axis out of the view direction. Adding the
    /// car's forward gives a standing car a direction too: sideways 3 and ahead 4 become (3, 0, 5)
    /// in the car's axes, so the result is not of unit length.
    /// </summary>
    private Vector3 DriftForward() => Car.Transform.TransformDirection(LocalVelocity with { Y = 0 }) + Car.Transform.Forward;
}
