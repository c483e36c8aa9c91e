using System.Runtime.InteropServices;
using Slipline.Engine.Entities;
using Slipline.Game.Config;

namespace Slipline.Game.World;

/// <summary>
/// Finds the nearest obstacle ahead of every traffic car: a car in its lane, or the player. Cars that change lanes or were
/// pushed out of theirs count in every lane that they block, in both directions.
/// </summary>
public sealed class UpdateFrontCarDataSystem(GameContext game, IStaticDataProvider staticData) : IExecuteSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.Player,
            GameMatcher.SplineOffsetX,
            GameMatcher.SplineTotalTravelDistance,
            GameMatcher.Forward,
            GameMatcher.SplineForward,
            GameMatcher.Size3D,
            GameMatcher.Speed
        )
    );
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.BackgroundCar,
            GameMatcher.SimpleCarController,
            GameMatcher.CurrentRoadLine,
            GameMatcher.SplineOffsetX,
            GameMatcher.SplineTargetOffsetX,
            GameMatcher.SplineTotalTravelDistance,
            GameMatcher.Forward,
            GameMatcher.SplineForward,
            GameMatcher.Size3D
        )
    );
    private readonly Group<GameEntity> _opponents = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.PvpBot,
            GameMatcher.SplineTotalTravelDistance,
            GameMatcher.Forward,
            GameMatcher.Size3D,
            GameMatcher.Speed
        )
    );
    private readonly List<CarOnRoad> _measured = [];
    private readonly List<CarOnRoad> _measuredOpponents = [];

    public void Execute()
    {
        _measured.Clear();
        foreach (var car in _cars)
        {
            var path = Around(car.SplineTargetOffsetX, car.Size3D.X / 2);
            _measured.Add(
                new(car.TargetMovingDirectionAlongSpline.Way(), car.CurrentRoadLine, car.SpeedAlongRoad(), RoadCoveredBy(car, 0), path)
            );
        }

        _measuredOpponents.Clear();
        foreach (var opponent in _opponents)
            _measuredOpponents.Add(new() { Speed = opponent.SpeedAlongRoad(), Bounds = RoadCoveredBy(opponent, 0) });

        var measured = CollectionsMarshal.AsSpan(_measured);
        var player = MeasurePlayer();
        var place = 0;
        foreach (var car in _cars)
        {
            car.ReplaceFrontPlayerCarData(FindAhead(measured[place], player));
            car.ReplaceFrontBackgroundCarData(OrSlowerOpponent(measured[place], FindNearestCar(measured[place], measured)));
            place++;
        }
    }

    /// <summary>Traffic follows a slow opponent instead of driving through it, but does not brake for a faster one.</summary>
    private FrontCarData OrSlowerOpponent(in CarOnRoad car, FrontCarData nearest)
    {
        foreach (var opponent in _measuredOpponents)
            if (FindAhead(car, opponent) is { RelativeSpeed: > 0 } front && front.DistanceToFrontCar < nearest.DistanceToFrontCar)
                nearest = front;
        return nearest;
    }

    private CarOnRoad? MeasurePlayer() =>
        _players.First is { } player
            ? new()
            {
                Speed = player.SpeedAlongRoad(),
                Bounds = RoadCoveredBy(player, staticData.GetBackgroundCarConfig().PlayerSidewaysDetectionRadius),
            }
            : null;

    /// <summary>The area covered by a car, whatever its rotation.</summary>
    private static FullSplineBounds RoadCoveredBy(GameEntity car, float margin)
    {
        var (size, road, forward) = (car.Size3D, car.SplineForward, car.Forward with { Y = 0 });
        var side = Vector3.Cross(road, Vector3.UnitY);
        side = side.Length() > 1e-5f ? Vector3.Normalize(side) : default;
        var (along, across) = (MathF.Abs(Vector3.Dot(forward, road)), MathF.Abs(Vector3.Dot(forward, side)));
        return new(
            Around(car.SplineOffsetX, (along * size.X + across * size.Z) / 2 + margin),
            Around(car.SplineTotalTravelDistance, (along * size.Z + across * size.X) / 2)
        );
    }

    private static FrontCarData FindNearestCar(in CarOnRoad car, ReadOnlySpan<CarOnRoad> others)
    {
        var (way, nearest) = (car.Way, FrontCarData.None(car.Way * car.Speed));
        // Two cars that stand in each other's lanes would otherwise wait for each other forever.
        var waitsForOncoming = Overlap(car.Path, Around((car.Bounds.AxisX.From + car.Bounds.AxisX.To) / 2, 0));
        foreach (ref readonly var other in others)
        {
            var gap = other.Rear(way) - car.Front(way);
            if (other.Front(way) <= car.Front(way) || gap >= nearest.DistanceToFrontCar)
                continue;
            var blocks = Overlap(car.Path, other.Bounds.AxisX);
            if (other.Way == way ? blocks || other.Line == car.Line : blocks && waitsForOncoming && gap > 0)
                nearest = new(gap, way * (car.Speed - other.Speed));
        }
        return nearest;
    }

    /// <summary>The gap to the player or an opponent, if the car is on course to hit it.</summary>
    private static FrontCarData FindAhead(in CarOnRoad car, CarOnRoad? racer)
    {
        if (racer is not { } other)
            return FrontCarData.None();
        var gap = other.Rear(car.Way) - car.Front(car.Way);
        return gap > 0 && Overlap(car.Bounds.AxisX, other.Bounds.AxisX)
            ? new(gap, car.Way * (car.Speed - other.Speed))
            : FrontCarData.None();
    }

    private static bool Overlap(AxisSplineBounds one, AxisSplineBounds other) => one.From <= other.To && other.From <= one.To;

    private static AxisSplineBounds Around(float middle, float half) => new(middle - half, middle + half);

    /// <param name="Speed">m/s towards larger distances.</param>
    /// <param name="Path">The strip of road that the car steers for.</param>
    private readonly record struct CarOnRoad(int Way, RoadLine Line, float Speed, FullSplineBounds Bounds, AxisSplineBounds Path)
    {
        // The ends of the car for a driver in the given direction, in metres that grow in that direction.
        public float Front(int way) => way > 0 ? Bounds.AxisZ.To : -Bounds.AxisZ.From;

        public float Rear(int way) => way > 0 ? Bounds.AxisZ.From : -Bounds.AxisZ.To;
    }
}
