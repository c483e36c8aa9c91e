using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.World.Roads;

namespace Slipline.Game.World.Traffic;

/// <summary>
/// Tells every traffic car about the nearest one ahead in its lane, and about the player when he is in its way. Cars that
/// were thrown out of their lanes count in every lane that they block, whichever way they should be going.
/// </summary>
public sealed class UpdateFrontCarDataSystem(GameContext game, IStaticDataProvider staticData) : IExecuteSystem
{
    /// <summary>Metres from where a car wants to be.</summary>
    private const float Astray = 1.8f;

    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(
        GameMatcher.Player, GameMatcher.SplineOffsetX, GameMatcher.SplineTotalTravelDistance, GameMatcher.Forward,
        GameMatcher.SplineForward, GameMatcher.Size3D, GameMatcher.Speed));
    private readonly Group<GameEntity> _forward = game.GetGroup(CarsGoing(GameMatcher.MovingForwardAlongSpline));
    private readonly Group<GameEntity> _backward = game.GetGroup(CarsGoing(GameMatcher.MovingBackwardAlongSpline));
    private readonly List<CarOnRoad> _cars = [];
    private readonly List<CarOnRoad> _astray = [];

    private static Matcher<GameEntity> CarsGoing(Matcher<GameEntity> direction) => GameMatcher.AllOf(
        direction, GameMatcher.BackgroundCar, GameMatcher.SimpleCarController, GameMatcher.CurrentRoadLine, GameMatcher.SplineBounds, GameMatcher.Speed);

    public void Execute()
    {
        if (_forward.Count + _backward.Count == 0) return;
        var player = _players.First is { } entity ? Measure(entity) : default;
        _astray.Clear();
        FindAstray(_forward);
        FindAstray(_backward);
        Update(_forward, 1, player);
        Update(_backward, -1, player);
    }

    /// <summary>The road that the player's car covers, however it is turned.</summary>
    private CarOnRoad Measure(GameEntity player)
    {
        var (size, road, forward) = (player.Size3D, player.SplineForward, player.Forward with { Y = 0 });
        var side = Vector3.Cross(road, Vector3.UnitY);
        side = side.Length() > 1e-5f ? Vector3.Normalize(side) : default;
        var (along, across) = (MathF.Abs(Vector3.Dot(forward, road)), MathF.Abs(Vector3.Dot(forward, side)));
        var halfWidth = (along * size.X + across * size.Z) / 2 + staticData.GetBackgroundCarConfig().PlayerSidewaysDetectionRadius;
        var halfLength = (along * size.Z + across * size.X) / 2;
        return new(player.Id, default, player.Speed, new(Around(player.SplineOffsetX, halfWidth), Around(player.SplineTotalTravelDistance, halfLength)));
    }

    private static CarOnRoad Measure(GameEntity car, float speed) => new(car.Id, car.CurrentRoadLine, speed, car.SplineBounds);

    private void FindAstray(Group<GameEntity> group)
    {
        foreach (var car in group)
            if (car.hasSplineOffsetX && MathF.Abs(car.SplineOffsetX - car.SplineTargetOffsetX) > Astray) _astray.Add(Measure(car, 0));
    }

    private void Update(Group<GameEntity> group, int way, CarOnRoad player)
    {
        _cars.Clear();
        foreach (var car in group) _cars.Add(Measure(car, car.SimpleCarController.Speed));
        var place = 0;
        foreach (var car in group)
        {
            car.ReplaceFrontPlayerCarData(FindPlayer(_cars[place], way, player));
            car.ReplaceFrontBackgroundCarData(FindNearestCar(place, way));
            place++;
        }
    }

    private FrontCarData FindNearestCar(int place, int way)
    {
        var car = _cars[place];
        var nearest = FrontCarData.None(car.Speed);
        for (var i = 0; i < _cars.Count; i++)
        {
            var other = _cars[i];
            if (i == place || other.Line != car.Line || !(Front(other, way) > Front(car, way))) continue;
            var gap = Rear(other, way) - Front(car, way);
            if (gap < nearest.DistanceToFrontCar) nearest = new(gap, car.Speed - other.Speed);
        }
        foreach (var other in _astray)
        {
            var gap = Rear(other, way) - Front(car, way);
            if (other.Id != car.Id && gap > 0 && gap < nearest.DistanceToFrontCar && IsInTheWay(other, car)) nearest = new(gap, car.Speed);
        }
        return nearest;
    }

    private static FrontCarData FindPlayer(CarOnRoad car, int way, CarOnRoad player)
    {
        var gap = Rear(player, way) - Front(car, way);
        return gap > 0 && IsInTheWay(player, car) ? new(gap, car.Speed - player.Speed) : FrontCarData.None();
    }

    private static bool IsInTheWay(CarOnRoad other, CarOnRoad car) =>
        car.Bounds.AxisX.From <= other.Bounds.AxisX.To && other.Bounds.AxisX.From <= car.Bounds.AxisX.To;

    private static float Front(CarOnRoad car, int way) => way > 0 ? car.Bounds.AxisZ.To : -car.Bounds.AxisZ.From;
    private static float Rear(CarOnRoad car, int way) => way > 0 ? car.Bounds.AxisZ.From : -car.Bounds.AxisZ.To;
    private static AxisSplineBounds Around(float middle, float half) => new(middle - half, middle + half);

    private readonly record struct CarOnRoad(int Id, RoadLine Line, float Speed, FullSplineBounds Bounds);
}
