using Slipline.Engine.Entities;
using Slipline.Game.World.Roads;

namespace Slipline.Game.World.Traffic;

/// <summary>
/// Two cars side by side close the road. Where the player would meet both at once, the one farther in drives a little
/// faster or slower, so that he finds a gap when he gets there.
/// </summary>
public sealed class LeaveGapForPlayerSystem(GameContext game, IRoadLinesInfoProvider roadLines) : IExecuteSystem
{
    /// <summary>Seconds between two cars that let a good driver through.</summary>
    private const float Gap = 1.5f;

    private const float Nearest = 20;
    private const float Farthest = 420;
    private const float SlowestClosing = 3;
    private const float Share = 0.13f;

    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.SplineTotalTravelDistance, GameMatcher.Speed));
    private readonly Group<GameEntity> _cars = game.GetGroup(GameMatcher.AllOf(
        GameMatcher.BackgroundCar, GameMatcher.MovingSameDirectionAsPlayer, GameMatcher.CurrentRoadLine, GameMatcher.TargetMovingDirectionAlongSpline,
        GameMatcher.SplineTotalTravelDistance, GameMatcher.Speed, GameMatcher.LineSpeedMultiplier).NoneOf(GameMatcher.ChangingLine));

    public void Execute()
    {
        if (_players.First is not { } player) return;
        foreach (var car in _cars)
        {
            var line = roadLines.GetRoadLineSpeedAtDistance(car.SplineTotalTravelDistance, car.TargetMovingDirectionAlongSpline, car.CurrentRoadLine);
            if (line > 0) car.ReplaceTargetSpeed(line * car.LineSpeedMultiplier * (1 + Share * WayOut(player, car)));
        }
    }

    /// <summary>1 to hurry, -1 to hold back, 0 where nobody is in the way.</summary>
    private int WayOut(GameEntity player, GameEntity car)
    {
        if (!car.CurrentRoadLine.TryGetLineAtLeft(out var outer) || !TryMeet(player, car, out var time)) return 0;
        var (nearest, way) = (Gap, 0);
        foreach (var other in _cars)
        {
            if (other.CurrentRoadLine != outer || !TryMeet(player, other, out var otherTime)) continue;
            var apart = MathF.Abs(time - otherTime);
            if (apart < nearest) (nearest, way) = (apart, time >= otherTime ? 1 : -1);
        }
        return way;
    }

    /// <summary>Seconds until the player catches up.</summary>
    private static bool TryMeet(GameEntity player, GameEntity car, out float time)
    {
        var way = car.TargetMovingDirectionAlongSpline == DirectionAlongSpline.ForwardAlongSpline ? 1 : -1;
        var (ahead, closing) = (way * (car.SplineTotalTravelDistance - player.SplineTotalTravelDistance), player.Speed - car.Speed);
        time = ahead / closing;
        return ahead is > Nearest and < Farthest && closing > SlowestClosing;
    }
}
