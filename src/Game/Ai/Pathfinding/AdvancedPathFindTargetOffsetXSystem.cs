/*
 * Picks a lateral target for each path finding car whose corridor is blocked. If the obstacle is
 * already within the overtaking distance, the car swerves to one side of it at once. Otherwise a
 * search steps outwards on both sides, from blocker to blocker, until a free corridor is found or
 * both sides are closed. If none is free, the car lines up behind the farthest obstacle it could
 * still have reached. The overtaking distance has to be calculated from the speed beforehand.
 */
using Slipline.Engine.Entities;
using Slipline.Game.World;
using static Slipline.Game.Ai.PathfindUtils;

namespace Slipline.Game.Ai;

/// <summary>Aims a car with an obstacle in its corridor at the nearest offset where the corridor is free.</summary>
public sealed class AdvancedPathFindTargetOffsetXSystem(GameContext game, IRoadLinesInfoProvider road) : IExecuteSystem
{
    /// <summary>Metres beyond the clearance, so that the obstacle just passed is outside the corridor.</summary>
    private const float SafeDistanceTolerance = 0.1f;

    /// <summary>A car that is turned further than this, in degrees, keeps its side when it is right behind the obstacle.</summary>
    private const float CommittedHeading = 10;
    /// <summary>
    /// Metres added to half the obstacle's width when judging whether the car is right behind it.
    /// </summary>
    private const float RightBehindMargin = 0.4f;

    private readonly Group<GameEntity> _obstacles = game.GetGroup(Obstacles);
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.CarPathfind,
            GameMatcher.SplineTravelDistanceInLoop,
            GameMatcher.SplineTotalTravelDistance,
            GameMatcher.SplineOffsetX,
            GameMatcher.SplineTargetOffsetX,
            GameMatcher.SplineForward,
            GameMatcher.SafeDistanceToOvertake,
            GameMatcher.Size3D,
            GameMatcher.Speed,
            GameMatcher.Forward
        )
    );
    /// <summary>
    /// These lists and the side data are reused for every car to avoid allocations, so their
    /// contents only hold for the car being handled. Step relies on the obstacles in range along
    /// the road that were gathered for the same car in Execute.
    /// </summary>
    private readonly List<GameEntity> _inRangeZ = new(32);
    private readonly List<GameEntity> _inRangeX = new(32);
    private readonly List<GameEntity> _obstaclesThatCouldBeOvertaken = new(32);
    private readonly MoveSidewaysDataCollection _sides = new();

    public void Execute()
    {
        foreach (var car in _cars)
        {
            if (FindAheadObstacle(car, car.SplineOffsetX, _obstacles, _inRangeZ, _inRangeX) is { } obstacle)
            {
                Avoid(car, obstacle);
                continue;
            }
            // Clears what an earlier run left behind. The lateral target is not touched, which
            // leaves it to the systems for a free road.
            car.isObstacleAhead = false;
            car.isCanNotAvoidObstacles = false;
            car.SafeRemoveDistanceToAheadObstacle();
        }
    }

    private void Avoid(GameEntity car, GameEntity obstacle)
    {
        var gap = car.GapTo(obstacle);
        car.isObstacleAhead = true;
        car.ReplaceDistanceToAheadObstacle(gap);
        // There is no distance left for a search, so the target is simply the offset beside this
        // obstacle.
        if (gap <= car.SafeDistanceToOvertake)
        {
            car.isCanNotAvoidObstacles = true;
            car.ReplaceSplineTargetOffsetX(OffsetBeside(car, obstacle, SwerveSide(car, obstacle)));
            return;
        }

        SearchSideways(car, obstacle);
        car.isCanNotAvoidObstacles = !_sides.HasSafeOffsetX;
        // The list holds at least the first obstacle, so there is always one to line up behind.
        car.ReplaceSplineTargetOffsetX(
            _sides.HasSafeOffsetX ? _sides.GetSafeOffsetX() : FindMostDistantEntity(_obstaclesThatCouldBeOvertaken)!.SplineOffsetX
        );
    }

    private void SearchSideways(GameEntity car, GameEntity obstacle)
    {
        _obstaclesThatCouldBeOvertaken.Clear();
        _obstaclesThatCouldBeOvertaken.Add(obstacle);
        // An obstacle to the right of the car makes the left side the first to be tried, as that
        // is the shorter way round.
        _sides.Reset(obstacle, startsLeft: obstacle.SplineOffsetX > car.SplineOffsetX);
        var room = road.PassingRange(car);
        while (_sides.HasNextMoveData)
        {
            Step(car, _sides.GetNextMoveDataData(), room);
            _sides.OnNextMoveDataProcessed();
        }
    }

    private void Step(GameEntity car, MoveSidewaysData side, Vector2 room)
    {
        var offset = OffsetBeside(car, side.Obstacle, side.MoveSign);
        // An offset outside the passable width closes this side for good, since further steps
        // would only lead farther out.
        if (!offset.IsInRange(room))
        {
            side.IsNextSidewaysMoveAvailable = false;
            return;
        }

        FindObstaclesInRangeX(car, CalculatePathfinderRaycastRangeX(car, offset), _inRangeZ, _inRangeX);
        if (FindClosestEntity(_inRangeX) is not { } next)
        {
            side.IsSafeOffsetXFound = true;
            side.SafeOffsetX = offset;
            return;
        }

        // The blocker found here becomes the one to pass in this side's next step. The side stays
        // open only while that blocker is farther away than the overtaking distance, and only then
        // does it count as one to line up behind.
        side.Obstacle = next;
        side.IsNextSidewaysMoveAvailable = car.GapTo(next) > car.SafeDistanceToOvertake;
        if (side.IsNextSidewaysMoveAvailable)
            _obstaclesThatCouldBeOvertaken.Add(next);
    }

    private static int SwerveSide(GameEntity car, GameEntity obstacle)
    {
        // Height is dropped from both directions, so slopes don't affect the angle.
        var heading = Angles.Signed(car.SplineForward with { Y = 0 }, car.Forward with { Y = 0 }, Vector3.UnitY);
        // For an obstacle 2 m wide, this holds up to 1.4 m between the centres.
        var isRightBehind = MathF.Abs(car.SplineOffsetX - obstacle.SplineOffsetX) <= obstacle.Size3D.X / 2 + RightBehindMargin;
        // A car that has already turned keeps going that way, because changing sides this close
        // would first mean undoing the turn.
        if (isRightBehind && MathF.Abs(heading) > CommittedHeading)
            return heading.SignInt();
        return obstacle.SplineOffsetX > car.SplineOffsetX ? -1 : 1;
    }

    /// <summary>
    /// Half of both widths plus the clearance. With both cars 2 m wide, a safe distance of 0.5 and
    /// the obstacle at 1, the shift is 2.6, giving -1.6 on the left and 3.6 on the right.
    /// </summary>
    private static float OffsetBeside(GameEntity car, GameEntity obstacle, int side) =>
        obstacle.SplineOffsetX + side * ((obstacle.Size3D.X + car.Size3D.X) / 2 + car.SafeSidewaysDistance + SafeDistanceTolerance);
}

/// <summary>
/// Has to run before the path finder, which only matches cars that have this distance and would
/// otherwise use the one for the previous speed.
/// </summary>
public sealed class CalculatePathfindSafeOvertakeDistanceFromSpeedSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.CarPathfind, GameMatcher.SafeDistanceToOvertakeFromSpeedKmhCurve, GameMatcher.SpeedKmh)
    );

    public void Execute()
    {
        foreach (var car in _cars)
            car.ReplaceSafeDistanceToOvertake(car.SafeDistanceToOvertakeFromSpeedKmhCurve.Evaluate(car.SpeedKmh));
    }
}
