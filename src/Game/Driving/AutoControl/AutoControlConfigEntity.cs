namespace Slipline.Game.Driving;

/// <summary>How firmly a car steers by itself towards its place on the road.</summary>
public sealed class AutoControlConfigEntity
{
    public AutoControlConfigEntity() { }

    public AutoControlConfigEntity(
        float maxTurnAngle,
        float maxOffsetXForMaxTurnAngle,
        float maxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput
    ) => Update(maxTurnAngle, maxOffsetXForMaxTurnAngle, maxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput);

    /// <summary>Degrees by which it turns away from the road's direction at most.</summary>
    public float MaxTurnAngle { get; set; }

    /// <summary>Metres off its target at which it turns that far.</summary>
    public float MaxOffsetXForMaxTurnAngle { get; set; }

    /// <summary>Degrees between where it heads and where it wants to head that ask for full lock.</summary>
    public float MaxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput { get; set; }

    public void Update(
        float maxTurnAngle,
        float maxOffsetXForMaxTurnAngle,
        float maxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput
    )
    {
        MaxTurnAngle = maxTurnAngle;
        MaxOffsetXForMaxTurnAngle = maxOffsetXForMaxTurnAngle;
        MaxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput = maxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput;
    }

    public void Lerp(AutoControlConfigEntity from, AutoControlConfigEntity to, float t)
    {
        t = Math.Clamp(t, 0, 1);
        Update(
            float.Lerp(from.MaxTurnAngle, to.MaxTurnAngle, t),
            float.Lerp(from.MaxOffsetXForMaxTurnAngle, to.MaxOffsetXForMaxTurnAngle, t),
            float.Lerp(
                from.MaxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput,
                to.MaxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput,
                t
            )
        );
    }
}
