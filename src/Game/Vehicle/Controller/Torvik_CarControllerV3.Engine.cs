namespace Slipline.Game.Vehicle;

// Transmits the throttle to the wheels.
public sealed partial class Torvik_CarControllerV3
{
    /// <summary>Largest change of an opponent's engine power, as a share: from half to one and a half times.</summary>
    public const float MaxFinalRatioModifier = 0.5f;

    private const float RevLimiterRelease = 0.975f;
    private const float LaunchRise = 2.5f;
    private const float LaunchFall = 4;
    private const float ClutchRate = 20;

    /// <summary>Speed in km/h below which the automatic gearbox holds the car.</summary>
    private const float StandstillSpeed = 0.5f;

    /// <summary>Speed in km/h below which a car with contact counts as blocked.</summary>
    private const float BlockedSpeed = 4;

    /// <summary>Share of the rev range that a blocked engine reaches.</summary>
    private const float BlockedRevs = 0.66f;

    /// <summary>The seconds that this takes.</summary>
    private const float BlockedRise = 0.7f;

    /// <summary>Variation of a blocked engine's revs, as a share.</summary>
    private const float BlockedRevVariation = 0.09f;

    /// <summary>Variation of a blocked engine's revs, in radians per second.</summary>
    private const float BlockedRevVariationRate = 13;

    private float _blockedSeconds;
    private float _launchFactor;
    private float _oldEngineTorque;
    private float _oldMaxTorqueAtRPM;
    private float _oldMinEngineRPM;
    private float _oldMaxEngineRPM;

    public WheelType wheelTypeChoise { get; init; } = WheelType.RWD;

    /// <summary>Torque over rpm. Rebuilt when one of the four values below changes.</summary>
    public Curve engineTorqueCurve { get; set; } = new();
    public bool autoGenerateEngineRPMCurve { get; init; } = true;
    public float maxEngineTorque { get; set; } = 300;
    public float maxEngineTorqueAtRPM { get; set; } = 5500;
    public float minEngineRPM { get; set; } = 800;
    public float maxEngineRPM { get; set; } = 7000;

    /// <summary>Seconds in which the revs follow the wheels.</summary>
    public float engineInertia { get; set; } = 0.15f;
    public bool useRevLimiter { get; init; } = true;
    public float engineRPM { get; private set; }
    public float engineRPMRaw { get; private set; }
    public bool cutGas { get; private set; }
    public float relativePower { get; private set; }

    public float brakeTorque { get; set; } = 2000;
    public float maxspeed { get; set; } = 240;
    public float maxReverseSpeed { get; init; } = 240;

    /// <summary>Share of the throttle that reaches the wheels in reverse, over km/h.</summary>
    public Curve ReverseThrottleFromSpeedCurve { get; init; } = Curve.Lines(new(0, 1), new(1, 1));

    /// <summary>Steering reduces the throttle, depending on the speed in km/h.</summary>
    public bool isThrottleCutoffFromSteerEnabled { get; init; } = true;
    public Curve SteerBrakeMultiplierFromSpeedCurve { get; init; } = Curve.Lines(new(0, 0), new(1, 0));

    public int poweredWheels { get; private set; }

    public void SetMaxSpeedKmh(float maxSpeedKmh) => maxspeed = Finite(maxSpeedKmh, maxspeed);

    public void SetBrakeTorque(float torque) => brakeTorque = Finite(torque, brakeTorque);

    public void SetRelativePower(float relativePower) => this.relativePower = Math.Clamp(Finite(relativePower, this.relativePower), -1, 1);

    public void SetMaxEngineTorque(float torque)
    {
        maxEngineTorque = Finite(torque, maxEngineTorque);
        RebuildTorqueCurve();
    }

    public void CopySettingsFrom(ICarController other)
    {
        if (other is not Torvik_CarControllerV3 car)
        {
            Log.Error($"{SceneObject.Name} is trying to copy settings from {other.GetType().Name}");
            return;
        }
        gears = [.. car.gears];
        maxEngineTorque = car.maxEngineTorque;
        maxEngineTorqueAtRPM = car.maxEngineTorqueAtRPM;
        minEngineRPM = car.minEngineRPM;
        maxEngineRPM = car.maxEngineRPM;
        engineInertia = car.engineInertia;
        finalRatio = car.finalRatio;
        gearShiftUpRPM = car.gearShiftUpRPM;
        gearShiftDownRPM = car.gearShiftDownRPM;
        gearShiftDownSpeedMargin = car.gearShiftDownSpeedMargin;
        ScaleEngine(
            Body.Mass / car.Body.Mass,
            FrontLeftWheelCollider.WheelCollider.Radius / car.FrontLeftWheelCollider.WheelCollider.Radius
        );
    }

    /// <summary>Scales a copied engine so that this car gets the same acceleration and gear speeds as the other.</summary>
    private void ScaleEngine(float massRatio, float radiusRatio)
    {
        finalRatio *= radiusRatio;
        SetMaxEngineTorque(maxEngineTorque * massRatio * radiusRatio);
    }

    private void RememberEngine()
    {
        _oldEngineTorque = maxEngineTorque;
        _oldMaxTorqueAtRPM = maxEngineTorqueAtRPM;
        _oldMinEngineRPM = minEngineRPM;
        _oldMaxEngineRPM = maxEngineRPM;
    }

    private void RebuildTorqueCurveIfNeeded()
    {
        // The flag concerns the torque alone: a changed rev range always makes a new curve.
        if (
            autoGenerateEngineRPMCurve && maxEngineTorque != _oldEngineTorque
            || maxEngineTorqueAtRPM != _oldMaxTorqueAtRPM
            || minEngineRPM != _oldMinEngineRPM
            || maxEngineRPM != _oldMaxEngineRPM
        )
            RebuildTorqueCurve();
    }

    private void RebuildTorqueCurve()
    {
        engineTorqueCurve = new Curve(
            new CurveKey(minEngineRPM, maxEngineTorque * 0.5f),
            new(maxEngineTorqueAtRPM, maxEngineTorque),
            new(maxEngineRPM, maxEngineTorque / 1.5f)
        );
        RememberEngine();
    }

    /// <summary>Lets the revs follow the throttle in neutral.</summary>
    private void UpdateLaunchFactor(float seconds) =>
        _launchFactor = Math.Clamp(_launchFactor + seconds * (rawInputs.throttleInput > 0.1f ? LaunchRise : -LaunchFall), 0, 1);

    private void UpdateEngine(float step)
    {
        poweredWheels = 0;
        var wheelRpm = 0f;
        foreach (var wheel in _allWheelColliders)
        {
            if (!wheel.canPower)
                continue;
            poweredWheels++;
            wheelRpm += MathF.Abs(wheel.WheelCollider.Rpm);
        }
        wheelRpm /= Math.Max(poweredWheels, 1);

        var load = 0.85f + 0.15f * Math.Clamp(rawInputs.throttleInput, 0, 1);
        var target = NGear
            ? float.Lerp(minEngineRPM, maxEngineRPM, _launchFactor)
            : (currentGear == 0 ? minEngineRPM : 0) + currentGearRatio * finalRatio * wheelRpm * (1 - clutchInput) * load;
        target = Math.Clamp(MathF.Max(target, BlockedRpm(step)), minEngineRPM, maxEngineRPM);
        engineRPM = engineRPMRaw = target + (engineRPMRaw - target) * CriticalDamping.Left(engineInertia, step);
    }

    /// <summary>Against a wall the wheels stand still: the clutch slips, and the engine audibly strains.</summary>
    private float BlockedRpm(float step)
    {
        _blockedSeconds = IsBlocked ? _blockedSeconds + step : 0;
        var waver = 1 + BlockedRevVariation * MathF.Sin(_blockedSeconds * BlockedRevVariationRate);
        return float.Lerp(minEngineRPM, maxEngineRPM, BlockedRevs * throttleInput * MathF.Min(1, _blockedSeconds / BlockedRise) * waver);
    }

    private void RevLimiter() => cutGas = engineRPM >= (cutGas ? RevLimiterRelease : 1) * maxEngineRPM;

    private void ApplyTorques()
    {
        var gas = throttleInput;
        if (isThrottleCutoffFromSteerEnabled && gas > 0 && direction > 0)
            gas = Math.Clamp(gas - MathF.Abs(steerInput) * SteerBrakeMultiplierFromSpeedCurve.Evaluate(speed), 0, 1);
        if (direction < 0)
            gas *= ReverseThrottleFromSpeedCurve.Evaluate(speed);
        var power = 1 + MaxFinalRatioModifier * relativePower;
        var torque =
            gas
            * direction
            * (1 - clutchInput)
            * engineTorqueCurve.Evaluate(engineRPM)
            * currentGearRatio
            * power
            / Math.Max(poweredWheels, 1);

        foreach (var wheel in _allWheelColliders)
        {
            wheel.ApplyMotorTorque(wheel.canPower ? torque * wheel.powerMultiplier : 0);
            wheel.ApplySteering(wheel.canSteer ? steerInput * wheel.steeringMultiplier : 0, wheel.canSteer ? MaxSteerAngle : 0);
            if (wheel.canSteer)
                wheel.ApplyVisualSteering(visualCounterSteerInput * wheel.steeringMultiplier, MaxSteerAngle);
            Brake(wheel);
        }
    }

    private void Brake(Torvik_WheelCollider wheel)
    {
        if (handbrakeInput > 0.5f)
        {
            if (wheel.canHandbrake)
                wheel.ApplyBrakeTorque(brakeTorque * handbrakeInput * wheel.handbrakeMultiplier);
        }
        else if (brakeInput >= 0.05f)
        {
            if (wheel.canBrake)
                wheel.ApplyBrakeTorque(brakeTorque * brakeInput * wheel.brakingMultiplier);
        }
        // The brake pedal of a stopped car selects reverse, so the gearbox has to hold the car on a hill.
        else if (AutomaticGear && speed < StandstillSpeed && throttleInput == 0)
            wheel.ApplyBrakeTorque(brakeTorque);
        // Otherwise keep the brake torque that the stability program has set.
        else if (!ESPAct)
            wheel.ApplyBrakeTorque(0);
        if (!wheel.canBrake)
            wheel.ApplyBrakeTorque(0);
    }

    private void UpdateClutch(float step)
    {
        var isOpen = cutGas || handbrakeInput >= 0.1f || NGear;
        clutchInput = isOpen ? 1 : float.Lerp(clutchInput, changingGear ? 1 : 0, Math.Clamp(step * ClutchRate, 0, 1));
    }

    private void EngineBrake()
    {
        if (!isAnyWheelGrounded)
            return;
        var force = engineBrakeForce * (1 - throttleInput) * LocalVelocity.Z.Sign();
        Body.AddForce(-_bodyForward * force);
    }
}
