using Slipline.Engine.Entities;
using Slipline.Game.World;

namespace Slipline.Game.Ai;

/// <summary>Draws a new random offset when the car has reached the old one, or when that is no longer on the road.</summary>
public sealed class RecalculateRandomTargetOffsetXSystem(GameContext game, IRoadLinesInfoProvider road) : IExecuteSystem
{
    private const float ArrivalDistance = 0.1f;

    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.CarPathfind,
            GameMatcher.Size3D,
            GameMatcher.SplineOffsetX,
            GameMatcher.RandomTargetOffsetX,
            GameMatcher.SplineTravelDistanceInLoop
        )
    );

    public void Execute()
    {
        foreach (var car in _cars)
        {
            var hasArrived = MathF.Abs(car.SplineOffsetX - car.RandomTargetOffsetX) <= ArrivalDistance;
            if (hasArrived || !car.RandomTargetOffsetX.IsInRange(road.PassingRange(car)))
                car.ReplaceRandomTargetOffsetX(road.WanderRange(car).GetRandom());
        }
    }
}

/// <summary>Moves the target of a car with a free corridor towards its random offset, unless an obstacle is there.</summary>
public sealed class MoveTowardsRandomTargetOffsetXSystem(GameContext game, ITimeService time) : IExecuteSystem
{
    /// <summary>A higher speed looks like a slalom.</summary>
    private const float MetresPerSecond = 0.5f;

    private readonly Group<GameEntity> _obstacles = game.GetGroup(PathfindUtils.Obstacles);
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher
            .AllOf(
                GameMatcher.CarPathfind,
                GameMatcher.RandomTargetOffsetX,
                GameMatcher.SplineTargetOffsetX,
                GameMatcher.SplineTotalTravelDistance,
                GameMatcher.Size3D,
                GameMatcher.Speed
            )
            .NoneOf(GameMatcher.ObstacleAhead)
    );
    private readonly List<GameEntity> _inRangeZ = new(32);
    private readonly List<GameEntity> _inRangeX = new(32);

    public void Execute()
    {
        foreach (var car in _cars)
        {
            var offset = Smoothing.MoveTowards(car.SplineTargetOffsetX, car.RandomTargetOffsetX, MetresPerSecond * time.DeltaTime);
            if (PathfindUtils.FindAheadObstacle(car, offset, _obstacles, _inRangeZ, _inRangeX) == null)
                car.ReplaceSplineTargetOffsetX(offset);
        }
    }
}
