using Slipline.Engine.Entities;
using Slipline.Game.Race;

namespace Slipline.Game.World;

/// <summary>Slows traffic down for tight bends, so that it stays in its lane. Highways have none.</summary>
public sealed class SlowDownForBendsSystem(GameContext game, IRaceMapSelector maps) : IExecuteSystem
{
    /// <summary>Degrees per second. Steering lags behind the road, so a car drifts outwards the more the faster it turns.</summary>
    private const float MaxTurnRate = 14;

    /// <summary>Metres. A driver looks at the next stretch of this length and at the one after it.</summary>
    private const float Stretch = 20;

    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.BackgroundCar,
            GameMatcher.Speed,
            GameMatcher.SplineTravelDistanceInLoop,
            GameMatcher.TargetMovingDirectionAlongSpline
        )
    );

    public void Execute()
    {
        if (maps.GetCurrentRaceMap()?.MapSpline is not { } road)
            return;
        foreach (var car in _cars)
        {
            var (from, step) = (car.SplineTravelDistanceInLoop, car.TargetMovingDirectionAlongSpline.Way() * Stretch);
            var between = DirectionAt(from + step);
            var turn = MathF.Max(Angles.Between(DirectionAt(from), between), Angles.Between(between, DirectionAt(from + 2 * step)));
            if (car.Speed * turn > MaxTurnRate * Stretch)
                car.SetSpeed(MaxTurnRate * Stretch / turn);
        }

        Vector3 DirectionAt(float distance) => road.CalculatePointAtDistance(distance, Vector3.Zero).Forward;
    }
}
