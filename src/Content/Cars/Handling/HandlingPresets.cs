using Slipline.Game.Vehicle;

namespace Slipline.Content.Cars;

/// <summary>The two handling modes of every car. Racing grips and corrects mistakes; drifting lets the rear slide and holds the slide.</summary>
internal static class HandlingPresets
{
    /// <summary>The sideways grip curve is the same for all cars, so that a player's skill carries over from one to the next.</summary>
    private const float SlidingGrip = 1;

    private const float OpponentSidewaysGrip = 1.6f;

    /// <summary>Degrees over km/h: a held key asks for just what the tyres can give.</summary>
    private static readonly Curve RacingAngles = Curve.Smooth(
        new(0, 36),
        new(30, 28),
        new(60, 13),
        new(120, 5.9f),
        new(200, 4),
        new(330, 3.1f)
    );

    private static readonly Curve DriftAngles = Curve.Smooth(new(0, 40), new(60, 36), new(120, 30), new(200, 20), new(330, 14));

    public static CarControllerConfig For(CarSetup car, float mass) => WithRacing(Racing(car, mass), car, mass);

    /// <summary>Opponents do not brake for bends, so their tyres hold more, and the steer helper does more of the turning.</summary>
    public static CarControllerConfig ForOpponent(CarSetup car, float mass) =>
        WithRacing(Racing(car, mass, OpponentSidewaysGrip) with { steerHelperLinearVelStrength = 1 }, car, mass);

    private static CarControllerConfig WithRacing(BehaviorType racing, CarSetup car, float mass)
    {
        var drift = Drifting(racing, car, mass);
        return new CarControllerConfig
        {
            HighwayRacing = new(racing),
            FreeSpaceRacing = new(racing),
            HighwayDrift = new(AlongTheRoad(drift)),
            FreeSpaceDrift = new(drift),
            DriftModuleConfig = new DriftModuleConfig
            {
                DriftTransitionSmoothDamp = 0.045f,
                SteerDelayToLoseControlWhenTcsDisabled = 0.1f,
                SteerDurationToLoseControlWhenTcsDisabled = 0.25f,
                TractionStabilizationMinSlip = 0.3f,
                TractionStabilizationInDelay = 0.1f,
                TractionStabilizationInTime = 0.5f,
                TractionStabilizationOutTime = 0.5f,
            },
        };
    }

    private static BehaviorType Racing(CarSetup car, float mass, float sidewaysGrip = 1) =>
        new()
        {
            behaviorName = "Racing",
            ABS = true,
            TCS = true,
            TCSStrength = 0.6f,
            // The helper turns a quarter of every bend for the tyres, and stops the nose from swinging.
            steerHelperLinearVelStrength = 0.5f,
            steerHelperAngularVelStrength = 0.5f,
            tractionHelperStrength = 0.1f,
            useAngularDragFromSpeedHelper = true,
            angularDragFromSpeedCurve = Curve.Lines(new(0, 1), new(100, 2), new(250, 5)),
            steeringAngleCurve = RacingAngles,
            steeringAngleCurveMultiplier = car.Agility,
            steeringSpeed = 1,
            counterSteerSettings = new()
            {
                strength = 1,
                activationSpeed = 20,
                maxDriftAngleToAct = 90,
            },
            gearShiftingDelay = car.ShiftDelay,
            gearShiftingDelayManualGearbox = car.ShiftDelay,
            engineBrakeForce = mass * 0.9f,
            antiRollForce = mass * 2,
            downForceDefault = mass * 0.02f,
            frontWheelForward = Tyre(0.10f, 1.5f, 0.5f, 1.2f, car.Grip),
            rearWheelForward = Tyre(0.10f, 1.6f, 0.5f, 1.3f, car.Grip),
            frontWheelSideways = Tyre(0.11f, 1.3f, 0.5f, 1.2f, car.Grip * sidewaysGrip),
            rearWheelSideways = Tyre(0.07f, 1.34f, 0.5f, 1.26f, car.Grip * car.RearGrip * sidewaysGrip),
        };

    private static BehaviorType Drifting(BehaviorType racing, CarSetup car, float mass) =>
        racing with
        {
            behaviorName = "Drift",
            ABS = false,
            TCS = false,
            steerHelperLinearVelStrength = 0.5f,
            steerHelperAngularVelStrength = 0.14f,
            useAngularDragFromSpeedHelper = false,
            angularDrag = 1.6f,
            steeringAngleCurve = DriftAngles,
            counterSteerSettings = racing.counterSteerSettings with { strength = 1.3f },
            engineBrakeForce = mass * 0.4f,
            visualCounterSteeringWhileDrift = true,
            visualCounterSteerSettings = new()
            {
                strength = 3.5f,
                maxDriftAngleToAct = 90,
                minSlipToAct = 0.1f,
            },
            useDriftSteerHelper = true,
            driftSteerHelperSettings = new()
            {
                activationSpeed = 20,
                // Below 0 it turns the car back: a key that is simply held never ends in a spin.
                regularSteerStrength = 0.48f,
                regularSteerFactorFromAngle = Curve.Lines(new(0, 1), new(20, 0.8f), new(38, 0), new(60, -1)),
                counterSteerStrength = 0.3f,
                counterSteerFactorFromAngle = Curve.Lines(new(0, 0.4f), new(25, 0.5f), new(60, 1)),
            },
            useDriftKeepAngle = true,
            driftKeepAngleSettings = new()
            {
                angularStrengthFromDriftAngle = Curve.Lines(new(8, 0), new(18, 0.07f), new(28, 0.07f), new(42, 0), new(60, -0.3f)),
            },
            useDonutDriftForce = true,
            donutDriftSettings = new()
            {
                deactivationSpeed = 30,
                activationDelay = 0.3f,
                activationTransitionDuration = 0.5f,
                rotationForce = 12,
                stabilizationForce = 1.5f,
                statusDeactivationDelay = 0.5f,
                detectionSpeedKmh = 35,
                detectionRotationDegPerSec = 70,
            },
            frontWheelForward = Tyre(0.3f, 1.4f, 0.8f, 1.3f, car.Grip),
            rearWheelForward = Tyre(0.26f, 1.4f, 0.8f, 1.3f, car.Grip),
            // The rear gives way first, and holds better than the front once it is far out.
            frontWheelSideways = Tyre(0.2f, 0.86f, 0.8f, 0.86f, SlidingGrip),
            rearWheelSideways = Tyre(0.25f, 0.42f, 0.8f, 1.05f, SlidingGrip),
        };

    /// <summary>Between two rails a slide has to go where the road goes: it bends the car's way less, and dies down towards the edges.</summary>
    private static BehaviorType AlongTheRoad(BehaviorType drift) =>
        drift with
        {
            behaviorName = "Highway drift",
            steerHelperLinearVelStrength = 0.13f,
            angularDrag = 1.9f,
            driftSteerHelperSettings = drift.driftSteerHelperSettings with
            {
                regularSteerStrength = 1.35f,
                regularSteerFactorFromAngle = Curve.Lines(new(0, 1), new(15, 0.8f), new(33, 0), new(55, -1)),
                counterSteerStrength = 0.38f,
            },
            driftKeepAngleSettings = new() { angularStrengthFromDriftAngle = Curve.Lines(new(5, 0), new(30, -0.26f)) },
            useSplineAlignedDriftStabilization = true,
            splineAlignedDriftStabilizationSettings = new()
            {
                activationSpeed = 40,
                speedIntoWallKmhRange = new(0, 24),
                speedIntoWallDampRange = new(14, 36),
            },
        };

    private static WheelParams Tyre(float bestSlip, float best, float slidingSlip, float sliding, float grip) =>
        new(bestSlip, best * grip, slidingSlip, sliding * grip);
}
