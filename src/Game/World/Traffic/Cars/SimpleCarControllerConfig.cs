namespace Slipline.Game.World;

/// <summary>The handling of one kind of traffic car. Torques are before the gears, brakes are for one wheel.</summary>
public sealed record SimpleCarControllerConfig
{
    /// <summary>Degrees at full lock.</summary>
    public float MaxSteerAngle { get; init; } = 40;

    public float MaxForwardSpeedKmh { get; init; } = 180;
    public float MaxBackwardSpeedKmh { get; init; } = 60;

    public float MaxMotorTorque { get; init; } = 300;
    public float MaxBrakeTorque { get; init; } = 2000;
    public float MinMotorFrictionTorque { get; init; } = 15;
    public float MaxMotorFrictionTorque { get; init; } = 75;

    public float CenterOfMassHeight { get; init; } = 0.3f;

    /// <summary>Metres above the centre of mass at which tyre forces act. Slightly below it, so that the car leans out of bends.</summary>
    public float AddForceOffset { get; init; } = -0.05f;

    /// <summary>Degrees per second that the car can always turn, whatever its grip.</summary>
    public float MaxTurnSpeed { get; init; } = 60;

    /// <summary>Degrees of slip at which the tyres have most grip.</summary>
    public float PeakFrictionSlipAngle { get; init; } = 5;

    /// <summary>A lorry or a bus, which cannot be pushed aside or spun.</summary>
    public bool IsHeavy { get; init; }

    /// <summary>Calculates springs and dampers from the mass.</summary>
    public bool AutoAdjustSuspensionOnInitialize { get; init; } = true;

    /// <summary>Hz.</summary>
    public float SuspensionNaturalFrequency { get; init; } = 2;
    public float SuspensionDampingRatio { get; init; } = 0.35f;
}
