namespace Slipline.Game.Vehicle;

// Tuning of the driving aids. Speeds are in km/h, angles in degrees.

public sealed record CounterSteerSettings
{
    public float strength { get; init; }
    public float activationSpeed { get; init; }
    public float maxDriftAngleToAct { get; init; }
}

/// <summary>Turns the visible wheels into a slide, without an effect on the steering.</summary>
public sealed record VisualCounterSteerSettings
{
    public float strength { get; init; }
    public float maxDriftAngleToAct { get; init; }
    public float minSlipToAct { get; init; }
}

/// <summary>Brakes the car before an obstacle straight ahead.</summary>
public sealed record AntiFrontHitHelperSettings
{
    public float ActivationSpeed { get; init; }
    public float CarLengthTolerance { get; init; }
    public float CarWidthTolerance { get; init; }
    public float CheckDistance { get; init; }
    public int ObstaclesLayerMask { get; init; }
    public Curve BrakeForceFromSpeed { get; init; } = new();

    /// <summary>Brake force over distance: 1 is touching, 0 is the end of the aid's range.</summary>
    public Curve BrakeForceFactor01FromHitDistance { get; init; } = new();
}

public sealed record DriftSteerHelperSettings
{
    public float activationSpeed { get; init; }
    public float regularSteerStrength { get; init; }
    public Curve regularSteerFactorFromAngle { get; init; } = new();
    public float counterSteerStrength { get; init; }
    public Curve counterSteerFactorFromAngle { get; init; } = new();
}

public sealed record DriftKeepAngleSettings
{
    public float activationSpeed { get; init; } = 30;
    public Curve angularStrengthFromDriftAngle { get; init; } = new();
}

/// <summary>Keeps a sliding car away from the edges of the road.</summary>
public sealed record SplineAlignedDriftStabilizationSettings
{
    public float activationSpeed { get; init; }
    public float activationOffsetToWall { get; init; }
    public Vector2 speedIntoWallKmhRange { get; init; }
    public Vector2 speedIntoWallDampRange { get; init; }
}

/// <summary>Settings for spinning on the spot.</summary>
public sealed record DonutDriftSettings
{
    public float deactivationSpeed { get; init; }
    public float activationDelay { get; init; }
    public float activationTransitionDuration { get; init; }
    public float rotationForce { get; init; }
    public float stabilizationForce { get; init; }
    public float statusDeactivationDelay { get; init; }
    public float detectionSpeedKmh { get; init; }
    public float detectionRotationDegPerSec { get; init; }
}
