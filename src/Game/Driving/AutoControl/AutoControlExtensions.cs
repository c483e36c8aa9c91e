/*
 * Makes a car steer itself by writing components onto its entity, which the steering systems then
 * read each time they run. AddAutoControl sets the target position, starts the updates of the
 * car's point on the road and raises the flag, then passes on the limits. UpdateAutoControlConfig
 * can also be called alone to retune a car that already steers itself.
 */
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.Game.Driving;

/// <summary>Lets a car steer itself along the road.</summary>
public static class AutoControlExtensions
{
    /// <param name="splineTargetOffsetX">Target position in metres to the right of the road's centre line.</param>
    public static GameEntity AddAutoControl(
        this GameEntity car,
        AutoControlConfigEntity autoControlConfig,
        float splineTargetOffsetX,
        DirectionAlongSpline splineTravelDirection
    )
    {
        car.TrackSplineOffsetX()
            .ReplaceSplineTargetOffsetX(splineTargetOffsetX)
            .BeginUpdateSplinePoint(splineTravelDirection)
            .isAutoControl = true;
        return car.UpdateAutoControlConfig(autoControlConfig);
    }

    public static GameEntity UpdateAutoControlConfig(this GameEntity car, AutoControlConfigEntity autoControlConfig) =>
        car.UpdateAutoControlConfig(
            autoControlConfig.MaxTurnAngle,
            autoControlConfig.MaxOffsetXForMaxTurnAngle,
            autoControlConfig.MaxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput
        );

    /// <summary>
    /// The last two limits are divisors in the steering systems, so both must be above zero.
    /// </summary>
    public static GameEntity UpdateAutoControlConfig(
        this GameEntity car,
        float maxTurnAngle,
        float maxOffsetXForMaxTurnAngle,
        float maxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput
    ) =>
        car.ReplaceMaxTurnAngle(maxTurnAngle)
            .ReplaceMaxOffsetXForMaxTurnAngle(maxOffsetXForMaxTurnAngle)
            .ReplaceMaxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput(
                maxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput
            );

    public static GameEntity RemoveAutoControl(this GameEntity car)
    {
        // Only the flag goes. Target position and limits stay on the entity, so setting the flag
        // again is enough to resume.
        car.isAutoControl = false;
        return car;
    }
}
