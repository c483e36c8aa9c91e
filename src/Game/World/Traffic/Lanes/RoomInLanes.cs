using Slipline.Engine.Entities;

namespace Slipline.Game.World;

/// <summary>Checks for room before a lane change. Distances in metres from the middle of one car to that of another.</summary>
internal sealed class RoomInLanes(GameContext game)
{
    private const float RoomBeside = 18;
    private const float RoomAcross = 2.8f;

    /// <summary>Seconds after a change during which no car may have to brake for it, nor the player reach it.</summary>
    private const float SecondsToChange = 3;

    /// <summary>The room that a driver in fright makes do with, in metres.</summary>
    private const float RoomInFright = 7;

    /// <summary>The seconds for which such a driver looks ahead.</summary>
    private const float SecondsInFright = 0.7f;

    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.CurrentRoadLine, GameMatcher.Speed)
    );
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.SplineTotalTravelDistance, GameMatcher.Speed)
    );
    private readonly Group<GameEntity> _racers = game.GetGroup(TrafficReference.Racers);

    public bool IsFreeAt(float distance, DirectionAlongSpline direction, RoadLine line)
    {
        foreach (var other in _cars)
            if (Uses(other, direction, line) && MathF.Abs(other.SplineTotalTravelDistance - distance) < RoomBeside)
                return false;
        return true;
    }

    /// <summary>Whether the place in another lane of the same direction is free of traffic, and no car is closing in on it.</summary>
    public bool HasRoom(GameEntity car, RoadLine line, float moreAhead = 0) =>
        HasRoom(car, line, RoomBeside, RoomBeside + moreAhead, SecondsToChange);

    /// <summary>
    /// Whether the player or an opponent is close in any lane, since they may already have chosen their way past the car.
    /// </summary>
    public bool WouldSurpriseRacer(GameEntity car)
    {
        foreach (var racer in _racers)
            if (IsNear(car, racer, RoomBeside, RoomBeside, SecondsToChange))
                return true;
        return false;
    }

    /// <summary>Whether a car can move into the lane beside it, wherever the player is.</summary>
    /// <param name="beside">1 for the next lane inwards, -1 for the next one outwards.</param>
    public bool HasRoomBeside(GameEntity car, int beside, IRoadLinesInfoProvider roadLines, out RoadLine line) =>
        TryGetLineBeside(car, beside, roadLines, out line) && HasRoom(car, line);

    /// <summary>Like <see cref="HasRoomBeside"/>, for a driver who squeezes in and lets the others brake.</summary>
    public bool CanSqueezeInBeside(GameEntity car, int beside, IRoadLinesInfoProvider roadLines, out RoadLine line) =>
        TryGetLineBeside(car, beside, roadLines, out line) && HasRoom(car, line, RoomInFright, RoomInFright, SecondsInFright);

    /// <summary>Whether the player blocks the way at an offset from the road's middle.</summary>
    public bool IsPlayerAt(float offsetX) =>
        _players.First is { hasSplineOffsetX: true } player && MathF.Abs(player.SplineOffsetX - offsetX) < RoomAcross;

    private static bool TryGetLineBeside(GameEntity car, int beside, IRoadLinesInfoProvider roadLines, out RoadLine line) =>
        car.CurrentRoadLine.TryGetLineAt(beside, out line)
        && !roadLines.IsLineChangeRequired(car.SplineTotalTravelDistance, car.TargetMovingDirectionAlongSpline, line);

    private bool HasRoom(GameEntity car, RoadLine line, float behind, float ahead, float seconds)
    {
        foreach (var other in _cars)
            if (other != car && Uses(other, car.TargetMovingDirectionAlongSpline, line) && IsNear(car, other, behind, ahead, seconds))
                return false;
        return true;
    }

    private static bool Uses(GameEntity car, DirectionAlongSpline direction, RoadLine line) =>
        car.TargetMovingDirectionAlongSpline == direction && (car.CurrentRoadLine == line || car.isChangingLine);

    /// <summary>Whether two cars are, or will be within some seconds, no farther apart than the room behind and ahead of the first.</summary>
    private static bool IsNear(GameEntity car, GameEntity other, float behind, float ahead, float seconds)
    {
        var way = car.TargetMovingDirectionAlongSpline.Way();
        var now = way * (other.SplineTotalTravelDistance - car.SplineTotalTravelDistance);
        var later = now + way * (other.SpeedAlongRoad() - car.SpeedAlongRoad()) * seconds;
        return MathF.Max(now, later) > -behind && MathF.Min(now, later) < ahead;
    }
}
