namespace Slipline.Game.Vehicle;

/// <summary>When a car loses and regains its traction. Times are in seconds.</summary>
public sealed record DriftModuleConfig
{
    public float DriftTransitionSmoothDamp { get; init; }

    /// <summary>In drift mode: the time of steering after which traction begins to break, and the further time until it is lost.</summary>
    public float SteerDelayToLoseControlWhenTcsDisabled { get; init; }
    public float SteerDurationToLoseControlWhenTcsDisabled { get; init; }

    /// <summary>Average sideways slip from which the car counts as fully sliding.</summary>
    public float TractionStabilizationMinSlip { get; init; } = 1;
    public float TractionStabilizationInDelay { get; init; }
    public float TractionStabilizationInTime { get; init; } = 1;
    public float TractionStabilizationOutTime { get; init; } = 1;
}
