using Slipline.Game.Vehicle;

namespace Slipline.Content.Cars.Handling;

/// <summary>The two tempers of every car. Racing holds its line and forgives; drifting lets the rear go round and keeps it there.</summary>
internal static class HandlingPresets
{
    private static readonly Curve RacingAngles = Curve.Smooth(new(0, 36), new(40, 24), new(80, 14), new(130, 8), new(200, 5), new(330, 3.2f));

    public static CarControllerConfig For(CarSetup car, float mass)
    {
        var (racing, drift) = (new BehaviorTypeConfig(Racing(car, mass)), new BehaviorTypeConfig(Drifting(car, mass)));
        return new CarControllerConfig
        {
            HighwayRacing = racing, FreeSpaceRacing = racing, HighwayDrift = drift, FreeSpaceDrift = drift,
            DriftModuleConfig = new DriftModuleConfig
            {
                DriftTransitionSmoothDamp = 0.1f,
                SteerDelayToLoseControlWhenTcsDisabled = 0.15f,
                SteerDurationToLoseControlWhenTcsDisabled = 0.35f,
                TractionStabilizationMinSlip = 0.3f,
                TractionStabilizationInDelay = 0.1f,
                TractionStabilizationInTime = 0.5f,
                TractionStabilizationOutTime = 0.5f,
            },
        };
    }

    private static BehaviorType Racing(CarSetup car, float mass) => new()
    {
        behaviorName = "Racing",
        ABS = true, TCS = true, TCSStrength = 0.5f,
        steerHelperLinearVelStrength = 0.1f, steerHelperAngularVelStrength = 0.1f,
        tractionHelperStrength = 0.1f,
        angularDragHelper = true, angularDragHelperStrength = 1,
        steeringAngleCurve = RacingAngles, steeringAngleCurveMultiplier = car.Agility, steeringSpeed = 0.8f,
        counterSteerSettings = new() { strength = 1, activationSpeed = 20, maxDriftAngleToAct = 90 },
        gearShiftingDelay = car.ShiftDelay, gearShiftingDelayManualGearbox = car.ShiftDelay,
        engineBrakeForce = mass * 0.5f,
        antiRollForce = mass * 5,
        downForceDefault = mass * 0.02f,
        frontWheelForward = Tyre(0.10f, 1.5f, 0.5f, 1.2f, car.Grip),
        rearWheelForward = Tyre(0.10f, 1.6f, 0.5f, 1.3f, car.Grip),
        frontWheelSideways = Tyre(0.14f, 1.3f, 0.5f, 1.1f, car.Grip),
        rearWheelSideways = Tyre(0.12f, 1.34f, 0.5f, 1.16f, car.Grip * car.RearGrip),
    };

    private static BehaviorType Drifting(CarSetup car, float mass) => Racing(car, mass) with
    {
        behaviorName = "Drift",
        ABS = false, TCS = false,
        angularDragHelper = false, angularDrag = 2,
        steeringAngleCurveMultiplier = car.Agility * 1.6f,
        visualCounterSteeringWhileDrift = true,
        visualCounterSteerSettings = new() { strength = 1, maxDriftAngleToAct = 90, minSlipToAct = 0.1f },
        useDriftSteerHelper = true,
        driftSteerHelperSettings = new()
        {
            activationSpeed = 20,
            regularSteerStrength = 0.25f, regularSteerFactorFromAngle = Curve.Lines(new(0, 1), new(30, 0.8f), new(50, 0)),
            counterSteerStrength = 0.3f, counterSteerFactorFromAngle = Curve.Lines(new(0, 0), new(25, 0.3f), new(60, 1)),
        },
        useDriftKeepAngle = true,
        driftKeepAngleSettings = new() { activationSpeed = 30, angularStrengthFromDriftAngle = Curve.Lines(new(5, 0), new(15, 0.11f), new(30, 0.11f), new(45, 0)) },
        useDonutDriftForce = true,
        donutDriftSettings = new()
        {
            deactivationSpeed = 30, activationDelay = 0.3f, activationTransitionDuration = 0.5f, rotationForce = 14, stabilizationForce = 1.5f,
            statusDeactivationDelay = 0.5f, detectionSpeedKmh = 35, detectionRotationDegPerSec = 70,
        },
        rearWheelForward = Tyre(0.15f, 1.4f, 0.8f, 1.25f, car.Grip),
        frontWheelSideways = Tyre(0.14f, 1.3f, 0.6f, 1.15f, car.Grip),
        rearWheelSideways = Tyre(0.20f, 1.05f, 0.8f, 0.95f, car.Grip),
    };

    private static WheelParams Tyre(float bestSlip, float best, float slidingSlip, float sliding, float grip) => new(bestSlip, best * grip, slidingSlip, sliding * grip);
}
