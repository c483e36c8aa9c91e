namespace Slipline.Game.Vehicle;

public enum TargetSide
{
    Left = 0,
    Right = 1,
    None = 2,
}

/// <summary>Whether the hands let go and grasp anew when the wheel has turned far.</summary>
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

    /// <summary>How much of a shift passes in a second.</summary>
    public float shiftAnimSpeed { get; init; } = 2.5f;

    /// <summary>From the way point to the lever, over the shift's progress.</summary>
    public Curve shiftCurve { get; init; } = Curve.EaseInOut(0.4f, 0, 0.85f, 1);
    public SteeringTargets steeringTargets { get; init; } = SteeringTargets.All;

    /// <summary>Seconds.</summary>
    public float holdShiftTime { get; init; } = 0.2f;
    public float shiftBackTime { get; init; } = 0.2f;

    /// <summary>The part of its way to the wheel that a hand takes in a frame of a sixtieth of a second.</summary>
    public float IKSpeed { get; init; } = 0.15f;
}
