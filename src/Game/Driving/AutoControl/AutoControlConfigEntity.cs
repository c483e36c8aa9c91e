namespace Slipline.Game.Driving;

/// <summary>How strongly a self-steering car returns to its position on the road.</summary>
public sealed class AutoControlConfigEntity
{
    public AutoControlConfigEntity() { }

    public AutoControlConfigEntity(
        float maxTurnAngle,
        float maxOffsetXForMaxTurnAngle,
        float maxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput
    ) => Update(maxTurnAngle, maxOffsetXForMaxTurnAngle, maxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput);

    /// <summary>Maximum angle to the road's direction, in degrees.</summary>
    public float MaxTurnAngle { get; set; }

    /// <summary>Distance from the target position, in metres, at which the car turns by that angle.</summary>
    public float MaxOffsetXForMaxTurnAngle { get; set; }

    /// <summary>Difference between actual and target heading, in degrees, that causes full lock.</summary>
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
