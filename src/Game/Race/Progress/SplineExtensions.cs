/*
 * Sets the flags and starting values that admit an entity to the groups of the spline systems.
 * Tracking offset, distance or direction also switches on the spline point, because the system
 * that finds the point writes the values they need.
 */
using Slipline.Game.World;

namespace Slipline.Game.Race;

/// <summary>Selects which values along the road are measured for an entity in every frame.</summary>
public static class SplineExtensions
{
    public static GameEntity BeginUpdateSplinePoint(this GameEntity entity)
    {
        entity.isUpdateSplinePoint = true;
        return entity;
    }

    public static GameEntity BeginUpdateSplinePoint(this GameEntity entity, DirectionAlongSpline direction) =>
        entity.BeginUpdateSplinePoint().ReplaceTargetMovingDirectionAlongSpline(direction);

    public static GameEntity TrackSplineOffsetX(this GameEntity entity)
    {
        entity.isTrackSplineOffsetX = true;
        return entity.BeginUpdateSplinePoint();
    }

    public static GameEntity TrackSplineTravelDistance(this GameEntity entity, float distanceInLoop)
    {
        entity.isTrackSplineTravelDistance = true;
        // The first frame takes this distance as the previous one, so a value far from the car's
        // real place can count as a lap.
        return entity.BeginUpdateSplinePoint().ReplaceSplineTravelLoopsCount(0).ReplaceSplineTravelDistanceInLoop(distanceInLoop);
    }

    public static GameEntity TrackSplineTravelDistance(this GameEntity entity, float totalDistance, float splineLength)
    {
        // The cast cuts towards zero, so negative totals need one lap less. On a road of 5000, -10
        // gives -1 laps and 4990, while 10030 gives 2 laps and 30.
        var loops = (int)(totalDistance / splineLength) - (totalDistance < 0 ? 1 : 0);
        // The shorter overload resets the laps to 0, so the real count has to be set after it.
        return entity
            .TrackSplineTravelDistance(totalDistance - loops * splineLength)
            .ReplaceSplineTotalTravelDistance(totalDistance)
            .ReplaceSplineTravelLoopsCount(loops);
    }

    public static GameEntity TrackMovingDirectionAlongSpline(this GameEntity entity)
    {
        entity.isTrackMovingDirectionAlongSpline = true;
        return entity.BeginUpdateSplinePoint();
    }

    /// <summary>
    /// The empty bounds only admit the entity; offset, total distance and size must come from
    /// elsewhere before they are calculated.
    /// </summary>
    public static GameEntity TrackSplineBounds(this GameEntity entity) => entity.ReplaceSplineBounds(default);
}
