/*
 * Picks a racing and a drifting preset by the current map and copies their values into fields of
 * the car controller. A single preset takes the same path as a transition, as a mix of the preset
 * with itself. SetBehaviourLerped first switches the flags, then interpolates the numbers, and the
 * methods ending in WithWheels pass the same presets on to the wheel colliders. SetBehaviour
 * finally lays the overrides over the result; the transition methods do not.
 */
using Slipline.Game.World;

namespace Slipline.Game.Vehicle;

// Selects and blends the handling presets.
public sealed partial class Torvik_CarControllerV3
{
    /// <summary>Progress of a drift at which values that cannot be blended switch from the racing preset to the drifting one.</summary>
    private const float SwitchAt = 0.8f;

    private CarControllerConfig _config = null!;
    /// <summary>
    /// Empty by default, which leaves the preset's strengths as they are.
    /// </summary>
    private IReadOnlyList<OverrideBehaviourConfig> _overrideBehaviourConfigs = [];

    public required CarControllerConfig Config
    {
        get => _config;
        init => _config = value;
    }

    public bool ABS { get; private set; }
    public bool TCS { get; private set; }
    public float TCSStrength { get; private set; }
    public bool ESP { get; private set; }

    private bool steeringHelper;
    private bool tractionHelper;
    private bool angularDragHelper;
    private bool useAngularDragFromSpeedHelper;
    private SteerHelperVersion steerHelperVersion;
    private float steerHelperLinearVelStrength;
    private float steerHelperAngularVelStrength;
    private float tractionHelperStrength;
    private float angularDragHelperStrength;
    private Curve? angularDragFromSpeedCurve;

    private float steeringSpeed = 1;
    private bool useInstantSteerWhenSwitchSide;
    private bool useSteeringLimiter;
    private bool useCounterSteering;
    private bool useVisualCounterSteering;
    /// <summary>
    /// The settings start as instances, so they can be read before a preset has been applied.
    /// </summary>
    private CounterSteerSettings counterSteerSettings = new();
    private VisualCounterSteerSettings visualCounterSteerSettings = new();

    private COMAssisterTypes COMAssister;
    private float downForce;
    private float downForcePro;
    private float antiRollForce;
    private float antiPitchForce;
    private float engineBrakeForce;

    private bool useAntiFrontHitHelper;
    private bool useDriftSteerHelper;
    private bool useDriftKeepAngle;
    private bool useSplineAlignedDriftStabilization;
    private bool useDonutDriftForce;
    private AntiFrontHitHelperSettings antiFrontHitHelperSettings = new();
    private DriftSteerHelperSettings driftSteerHelperSettings = new();
    private DriftKeepAngleSettings driftKeepAngleSettings = new();
    private SplineAlignedDriftStabilizationSettings splineAlignedDriftStabilizationSettings = new();
    private DonutDriftSettings donutDriftSettings = new();

    /// <summary>
    /// False without a selector, a selected map or a current map, so the free space presets are the
    /// fallback.
    /// </summary>
    private bool IsOnHighway =>
        _raceMapSelector is { } maps
        && maps.IsRaceMapSelected()
        && maps.GetCurrentRaceMap()?.PlayerDriftType == PlayerRaceMapDriftType.Highway;

    /// <summary>Both take effect when the next preset is applied.</summary>
    public void SetConfig(CarControllerConfig config) => _config = config;

    public void SetOverrideBehaviourConfigs(IReadOnlyList<OverrideBehaviourConfig> configs) => _overrideBehaviourConfigs = configs;

    /// <summary>
    /// Looks at the map and the config on each call, so a change of either shows the next time a
    /// preset is applied, not before.
    /// </summary>
    public BehaviorType GetRacingBehaviour() => (IsOnHighway ? Config.HighwayRacing : Config.FreeSpaceRacing).Behaviour;

    public BehaviorType GetDriftBehaviour() => (IsOnHighway ? Config.HighwayDrift : Config.FreeSpaceDrift).Behaviour;

    public void SetRacingBehaviour() => SetBehaviourWithWheels(GetRacingBehaviour());

    public void SetDriftBehaviour() => SetBehaviourWithWheels(GetDriftBehaviour());

    /// <summary>
    /// At 0.5 the numbers are halfway between the presets while the flags are still those of
    /// racing; from 0.8 on they are those of drifting.
    /// </summary>
    public void SetTransitionFromRacingToDriftBehaviour(float transition01) =>
        SetBehaviourLerpedWithWheels(GetRacingBehaviour(), GetDriftBehaviour(), transition01, SwitchAt);

    /// <summary>
    /// Progress counts from the drift here, so the drifting flags last until 0.8 of the way back.
    /// At 0.7 the numbers are already 70% racing, but the aids are still switched as in a drift.
    /// </summary>
    public void SetTransitionFromDriftToRacingBehaviour(float transition01) =>
        SetBehaviourLerpedWithWheels(GetDriftBehaviour(), GetRacingBehaviour(), transition01, SwitchAt);

    public void SetBehaviourWithWheels(BehaviorType behaviour)
    {
        SetBehaviour(behaviour);
        // Friction comes from the preset itself, so the overrides do not reach the wheels.
        foreach (var wheel in _allWheelColliders)
            wheel.UpdateWheelFrictionsFromSettings(behaviour);
    }

    public void SetBehaviourLerpedWithWheels(BehaviorType start, BehaviorType end, float lerp, float threshold)
    {
        SetBehaviourLerped(start, end, lerp, threshold);
        // The wheels get the progress as it was passed in, not the clamped value that the car's
        // own numbers use.
        foreach (var wheel in _allWheelColliders)
            wheel.UpdateWheelFrictionsFromSettings(start, end, lerp);
    }

    public void SetBehaviour(BehaviorType behaviour)
    {
        // With the same preset at both ends and a progress of 0, each interpolation returns the
        // preset's own value, and 0 lies below the threshold, so the flags come from it too.
        SetBehaviourLerped(behaviour, behaviour, 0, SwitchAt);
        SetOverrideBehaviour();
    }

    /// <summary>
    /// Has to follow SetBehaviourLerped, which writes both strengths anew. It changes only how
    /// strong the two aids are, not whether they are on.
    /// </summary>
    public void SetOverrideBehaviour()
    {
        // Goes through the list in order: with traction strengths of 1 and then 0.5, the car ends
        // up with 0.5.
        foreach (var config in _overrideBehaviourConfigs)
        {
            if (config.OverrideAngularDragHelper)
                angularDragHelperStrength = config.AngularDragHelperStrength;
            if (config.OverrideTractionHelper)
                tractionHelperStrength = config.TractionStrength;
        }
    }

    public void SetBehaviourLerped(BehaviorType start, BehaviorType end, float lerp, float threshold)
    {
        // A progress equal to the threshold already takes the end preset. This step comes first
        // because the damping below depends on the flags it sets.
        Switch(lerp < threshold ? start : end);

        // Keeps the numbers between the two presets: a progress of 1.2 gives the end values, not
        // values beyond them.
        var a = Math.Clamp(lerp, 0, 1);
        TCSStrength = float.Lerp(start.TCSStrength, end.TCSStrength, a);
        steerHelperLinearVelStrength = float.Lerp(start.steerHelperLinearVelStrength, end.steerHelperLinearVelStrength, a);
        steerHelperAngularVelStrength = float.Lerp(start.steerHelperAngularVelStrength, end.steerHelperAngularVelStrength, a);
        tractionHelperStrength = float.Lerp(start.tractionHelperStrength, end.tractionHelperStrength, a);
        angularDragHelperStrength = float.Lerp(start.angularDragHelperStrength, end.angularDragHelperStrength, a);
        steeringSpeed = float.Lerp(start.steeringSpeed, end.steeringSpeed, a);
        downForce = float.Lerp(start.downForceDefault, end.downForceDefault, a);
        downForcePro = float.Lerp(start.downForcePro, end.downForcePro, a);
        antiRollForce = float.Lerp(start.antiRollForce, end.antiRollForce, a);
        antiPitchForce = float.Lerp(start.antiPitchForce, end.antiPitchForce, a);
        engineBrakeForce = float.Lerp(start.engineBrakeForce, end.engineBrakeForce, a);
        // While either aid is on, the damping keeps its last value here, so that this does not
        // overwrite what the aid has set.
        if (!angularDragHelper && !useAngularDragFromSpeedHelper)
            Body.AngularDamping = float.Lerp(start.angularDrag, end.angularDrag, a);

        // The maximum angle depends on speed, so the curves cannot be reduced to one number here.
        // Both are kept with their multipliers and the unclamped progress.
        steeringType = SteeringType.Curve;
        _steerAngleCurveLerp = lerp;
        (_steerAngleCurve1, _steerAngleCurve1Multiplier) = (start.steeringAngleCurve, start.steeringAngleCurveMultiplier);
        (_steerAngleCurve2, _steerAngleCurve2Multiplier) = (end.steeringAngleCurve, end.steeringAngleCurveMultiplier);
    }

    /// <summary>
    /// Copies what has no value in between. Each flag moves together with its settings, so an aid
    /// never runs with the settings of the other preset.
    /// </summary>
    private void Switch(BehaviorType to)
    {
        (ABS, TCS, ESP) = (to.ABS, to.TCS, to.ESP);
        (steeringHelper, steerHelperVersion, tractionHelper) = (to.steeringHelper, to.steerHelperVersion, to.tractionHelper);
        angularDragHelper = to.angularDragHelper;
        useAngularDragFromSpeedHelper = to.useAngularDragFromSpeedHelper;
        angularDragFromSpeedCurve = to.angularDragFromSpeedCurve;
        useInstantSteerWhenSwitchSide = to.useInstantSteerWhenSwitchSide;
        useSteeringLimiter = to.limitSteering;
        COMAssister = to.comAssister;
        (useCounterSteering, counterSteerSettings) = (to.counterSteering, to.counterSteerSettings);
        (useVisualCounterSteering, visualCounterSteerSettings) = (to.visualCounterSteeringWhileDrift, to.visualCounterSteerSettings);
        (useAntiFrontHitHelper, antiFrontHitHelperSettings) = (to.useAntiFrontHitHelper, to.antiFrontHitHelperSettings);
        (useDriftSteerHelper, driftSteerHelperSettings) = (to.useDriftSteerHelper, to.driftSteerHelperSettings);
        (useDriftKeepAngle, driftKeepAngleSettings) = (to.useDriftKeepAngle, to.driftKeepAngleSettings);
        useSplineAlignedDriftStabilization = to.useSplineAlignedDriftStabilization;
        splineAlignedDriftStabilizationSettings = to.splineAlignedDriftStabilizationSettings;
        (useDonutDriftForce, donutDriftSettings) = (to.useDonutDriftForce, to.donutDriftSettings);
    }
}
