namespace Slipline.Game.Vehicle;

public enum TargetSide
{
    Left = 0,
    Right = 1,
    None = 2,
}

/// <summary>Whether the hands change their grip when the wheel has turned far.</summary>
public enum SteeringTargets
{
    Two = 0,
    All = 1,
}

public sealed record CarDriverSettings
{
    public bool ikActive { get; init; }

    /// <summary>The hand that shifts gears.</summary>
    public TargetSide shiftHand { get; init; } = TargetSide.Right;
    public bool enableShifting { get; init; } = true;

    /// <summary>Progress of the shift animation per second.</summary>
    public float shiftAnimSpeed { get; init; } = 2.5f;

    /// <summary>Position between the waypoint and the lever, over the shift's progress.</summary>
    public Curve shiftCurve { get; init; } = Curve.EaseInOut(0.4f, 0, 0.85f, 1);
    public SteeringTargets steeringTargets { get; init; } = SteeringTargets.All;

    /// <summary>
    /// Degrees that the hands go along with the wheel, or null for all the way. Beyond that the rim slips through them, so that
    /// neither hand gets before the dials or out of the driver's sight.
    /// </summary>
    public float? handTravel { get; init; }

    /// <summary>In seconds.</summary>
    public float holdShiftTime { get; init; } = 0.2f;
    public float shiftBackTime { get; init; } = 0.2f;

    /// <summary>Share of the distance to the wheel that a hand moves in a sixtieth of a second.</summary>
    public float IKSpeed { get; init; } = 0.15f;
}
