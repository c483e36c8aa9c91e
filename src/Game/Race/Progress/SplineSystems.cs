/*
 * Projects entities onto the road and derives their distance, offset, covered area and direction
 * from it. The old distance in the loop is put aside first, then the closest point is looked up
 * and its values are stored on the entity. Offset and distance are stored only for entities
 * flagged for them. The bounds and direction systems work from these stored values and do not
 * query the road.
 */
using Slipline.Engine.Entities;
using Slipline.Game.World;

namespace Slipline.Game.Race;

/// <summary>
/// Has to run before the closest point is updated. Afterwards both distances would be equal, and no
/// crossing of the start could be noticed.
/// </summary>
public sealed class RefreshPreviousTravelDistanceSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _tracked = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.TrackSplineTravelDistance, GameMatcher.SplineTravelDistanceInLoop)
    );

    public void Execute()
    {
        foreach (var entity in _tracked)
            entity.ReplaceSplinePreviousTravelDistanceInLoop(entity.SplineTravelDistanceInLoop);
    }
}

/// <summary>Finds the closest point of the road for every measured entity. Its road direction is smoothed, except for opponents.</summary>
public sealed class UpdateSplinePointSystem(GameContext game, IRaceMapSelector mapSelector, ITimeService time) : IExecuteSystem
{
    private const float DirectionRate = 4;

    private readonly Group<GameEntity> _measured = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.UpdateSplinePoint, GameMatcher.WorldPosition)
    );
    /// <summary>
    /// Each lookup fills this object anew, so its values must be stored on the entity before the
    /// next one.
    /// </summary>
    private readonly SplinePointExtended _point = new();

    public void Execute()
    {
        if (_measured.Count == 0 || mapSelector.GetCurrentRaceMap()?.MapSpline is not { } road)
            return;
        // At 50 frames a second the direction moves by 4 * 0.02 = 0.08 of the gap per frame. From
        // 0.25 seconds on the clamp holds it at 1, so a long frame cannot overshoot.
        var blend = Math.Clamp(DirectionRate * time.DeltaTime, 0, 1);
        foreach (var entity in _measured)
        {
            road.CalculateClosestPoint(entity.WorldPosition, _point);
            entity.ReplaceSplinePoint(_point.Position);

            // For an entity that should travel backwards the road direction is turned round.
            // Moving forward along the spline then means moving towards its own target, not
            // towards the end of the road.
            var travelsBack =
                entity.hasTargetMovingDirectionAlongSpline
                && entity.TargetMovingDirectionAlongSpline == DirectionAlongSpline.BackwardAlongSpline;
            var forward = travelsBack ? -_point.Forward : _point.Forward;
            // Opponents steer by this direction. At 360 km/h the smoothing would carry them metres wide in a bend.
            var isDelayed = entity.hasSplineForward && !entity.isPvpBot;
            entity.ReplaceSplineForward(isDelayed ? Vector3.Lerp(entity.SplineForward, forward, blend) : forward);
            if (entity.isTrackSplineOffsetX)
                entity.ReplaceSplineOffsetX(_point.OffsetX);
            if (entity.isTrackSplineTravelDistance)
                entity.ReplaceSplineTravelDistanceInLoop(_point.DistanceFromStart);
        }
    }
}

/// <summary>Calculates the area of road that a car covers. Its distance along the road is that of the previous frame.</summary>
public sealed class UpdateSplineBoundsSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.SplineBounds, GameMatcher.SplineTotalTravelDistance, GameMatcher.SplineOffsetX, GameMatcher.Size3D)
    );

    public void Execute()
    {
        // The offset is already that of this frame, as the closest point has been updated, while
        // the total is recalculated only after this system.
        foreach (var car in _cars)
            car.ReplaceSplineBounds(new(Around(car.SplineOffsetX, car.Size3D.X), Around(car.SplineTotalTravelDistance, car.Size3D.Z)));
    }

    /// <summary>
    /// Half the size goes to each side: an offset of 1 and a width of 2 cover 0 to 2.
    /// </summary>
    private static AxisSplineBounds Around(float middle, float length) => new(middle - length / 2, middle + length / 2);
}

public sealed class CalculateMovingDirectionAlongSplineSystem(GameContext game) : IExecuteSystem
{
    /// <summary>
    /// An angle of exactly 60 is still forward; a car straight across the road, at 90, counts as
    /// moving backward.
    /// </summary>
    private const float MaxAngle = 60;

    private readonly Group<GameEntity> _tracked = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.TrackMovingDirectionAlongSpline, GameMatcher.SplineForward, GameMatcher.Forward)
    );

    public void Execute()
    {
        foreach (var entity in _tracked)
        {
            var angle = Angles.Between(entity.SplineForward, entity.Forward);
            entity.isMovingForwardAlongSpline = angle <= MaxAngle;
            // Both comparisons fail only for an angle that is not a number, and that case ends in
            // Undefined below.
            entity.isMovingBackwardAlongSpline = angle > MaxAngle;
            entity.ReplaceMovingDirectionAlongSpline(
                entity.isMovingForwardAlongSpline ? DirectionAlongSpline.ForwardAlongSpline
                : entity.isMovingBackwardAlongSpline ? DirectionAlongSpline.BackwardAlongSpline
                : DirectionAlongSpline.Undefined
            );
        }
    }
}
