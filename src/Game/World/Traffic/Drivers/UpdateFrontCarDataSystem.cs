using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.World.Roads;

namespace Slipline.Game.World.Traffic;

/// <summary>Tells every traffic car about the nearest one ahead in its lane, and about the player when he is in its way.</summary>
public sealed class UpdateFrontCarDataSystem(GameContext game, IStaticDataProvider staticData) : IExecuteSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(
        GameMatcher.Player, GameMatcher.SplineOffsetX, GameMatcher.SplineTotalTravelDistance, GameMatcher.Forward,
        GameMatcher.SplineForward, GameMatcher.Size3D, GameMatcher.Speed));
    private readonly Group<GameEntity> _forward = game.GetGroup(CarsGoing(GameMatcher.MovingForwardAlongSpline));
    private readonly Group<GameEntity> _backward = game.GetGroup(CarsGoing(GameMatcher.MovingBackwardAlongSpline));
    private readonly List<CarOnRoad> _cars = [];

    private static Matcher<GameEntity> CarsGoing(Matcher<GameEntity> direction) => GameMatcher.AllOf(
        direction, GameMatcher.BackgroundCar, GameMatcher.SimpleCarController, GameMatcher.CurrentRoadLine, GameMatcher.SplineBounds, GameMatcher.Speed);

    public void Execute()
    {
        if (_forward.Count + _backward.Count == 0) return;
        var player = _players.First is { } entity ? Measure(entity) : default;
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
        return new(default, player.Speed, new(Around(player.SplineOffsetX, halfWidth), Around(player.SplineTotalTravelDistance, halfLength)));
    }

    private void Update(Group<GameEntity> group, int way, CarOnRoad player)
    {
        _cars.Clear();
        foreach (var car in group) _cars.Add(new(car.CurrentRoadLine, car.SimpleCarController.Speed, car.SplineBounds));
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
        return nearest;
    }

    private static FrontCarData FindPlayer(CarOnRoad car, int way, CarOnRoad player)
    {
        var (own, his) = (car.Bounds.AxisX, player.Bounds.AxisX);
        var isInTheWay = own.From <= his.To && his.From <= own.To;
        var gap = Rear(player, way) - Front(car, way);
        return isInTheWay && gap > 0 ? new(gap, car.Speed - player.Speed) : FrontCarData.None();
    }

    private static float Front(CarOnRoad car, int way) => way > 0 ? car.Bounds.AxisZ.To : -car.Bounds.AxisZ.From;
    private static float Rear(CarOnRoad car, int way) => way > 0 ? car.Bounds.AxisZ.From : -car.Bounds.AxisZ.To;
    private static AxisSplineBounds Around(float middle, float half) => new(middle - half, middle + half);

    private readonly record struct CarOnRoad(RoadLine Line, float Speed, FullSplineBounds Bounds);
}
