namespace Slipline.Game.Vehicle;

/// <summary>When a car loses its traction and when it finds it again. Times are seconds.</summary>
public sealed record DriftModuleConfig
{
    public float DriftTransitionSmoothDamp { get; init; }

    /// <summary>In drift mode, steering this long begins to break the traction, and so much longer has broken it.</summary>
    public float SteerDelayToLoseControlWhenTcsDisabled { get; init; }
    public float SteerDurationToLoseControlWhenTcsDisabled { get; init; }

    /// <summary>The mean sideways slip from which on the car counts as sliding fully.</summary>
    public float TractionStabilizationMinSlip { get; init; } = 1;
    public float TractionStabilizationInDelay { get; init; }
    public float TractionStabilizationInTime { get; init; } = 1;
    public float TractionStabilizationOutTime { get; init; } = 1;
}
