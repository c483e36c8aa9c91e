using Slipline.Content.Cars.Traffic;
using Slipline.Engine.Assets;
using Slipline.Game.World.Roads;
using Slipline.Game.World.Traffic;

namespace Slipline.Content.Maps;

/// <summary>
/// The traffic that follows from a road's plan. Cars appear so far away that they are specks, and heavy vehicles keep to
/// the lane at the edge. Distances in metres.
/// </summary>
internal static class MapTraffic
{
    /// <summary>While the countdown runs nobody sees the road fill, so it may begin close to the player.</summary>
    private static readonly Vector2 AtTheStart = new(70, 560);
    private static readonly Vector2 Ahead = new(400, 700);
    private static readonly Vector2 Oncoming = new(440, 760);

    // Short gaps make knots of cars to weave through, long ones room to breathe.
    private static readonly Vector2[] OuterGaps = [new(45, 75), new(90, 140), new(55, 95), new(130, 180)];
    private static readonly Vector2[] InnerGaps = [new(110, 160), new(55, 85), new(130, 190), new(80, 120), new(60, 100)];

    public static void Register(AssetRegistry assets)
    {
        foreach (var place in MapList.Places) assets.Register($"maps/{place.Key}/traffic", () => Of(place.Road));
    }

    public static TrafficConfig Of(RoadPlan road)
    {
        var lines = Enumerable.Range(0, road.LanesEachWay).Select(static line => (RoadLine)line).ToArray();
        var spawns = lines.SelectMany(line => (DirectionAlongSpline[])[DirectionAlongSpline.ForwardAlongSpline, DirectionAlongSpline.BackwardAlongSpline],
            static (line, direction) => new BackgroundCarSpawnForRoadLineConfigEntity(line, direction, AtTheStart, Ahead, Oncoming, line == RoadLine.Line1 ? OuterGaps : InnerGaps)).ToArray();
        var (slow, fast) = (Pool("traffic/all", TrafficList.All), Pool("traffic/fast", TrafficList.All.Where(static car => !car.IsHeavy)));
        return new TrafficConfig
        {
            CarsVisualsConfig = new([.. lines.Select(line => new BackgroundCarVisualForRoadLineConfigEntity { RoadLine = line, BackgroundCarTemplates = line == RoadLine.Line1 ? slow : fast })]),
            FreeRideSpawnConfig = new BackgroundCarsSpawnConfig
            {
                DistanceMultiplierType = DistanceMultiplierType.FromComplexity01ToMultiplierRange, FromComplexity01ToDistanceMultiplier = new(1, 1.25f), RoadLinesSpawnConfigs = spawns,
            },
            BattleModeSpawnConfig = new BackgroundCarsSpawnConfig { DistanceMultiplierType = DistanceMultiplierType.ComplexityAsMultiplier, RoadLinesSpawnConfigs = spawns },
            TrafficWeaveSpawnConfig = new BackgroundCarsSpawnConfig { ConstantDistanceMultiplier = 0.85f, RoadLinesSpawnConfigs = spawns },
        };
    }

    /// <summary>Family cars are the most common.</summary>
    private static BackgroundCarRoadLineTemplatesConfig Pool(string key, IEnumerable<TrafficCar> cars) =>
        new() { PoolKey = key, Templates = [.. cars.SelectMany(static car => Enumerable.Repeat(TrafficList.TemplateOf(car), car.Share))] };
}
