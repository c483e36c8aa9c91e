using Slipline.Content.Cars;
using Slipline.Engine.Assets;
using Slipline.Game.World;

namespace Slipline.Content.Maps;

/// <summary>
/// The traffic that follows from a road's plan. Cars appear so far away that they are specks, and heavy vehicles keep to
/// the lane at the edge. Distances in metres.
/// </summary>
internal static class MapTraffic
{
    // A column grows at the far end of its range. The near end matters only on an empty road, and where the player does not look.
    private static readonly Vector2 Ahead = new(90, 500);
    private static readonly Vector2 Oncoming = new(70, 540);

    /// <summary>The player starts in the innermost lane: the first car beside him is there to be passed at once, the one before him comes between the next two.</summary>
    private static readonly Vector2 BesideTheStart = new(16, 500),
        BeforeTheStart = new(80, 500);

    // Short gaps make knots of cars to weave through, long ones room to breathe.
    private static readonly Vector2[] OuterGaps = [new(85, 115), new(32, 42), new(44, 60), new(32, 44), new(75, 105), new(34, 46)];
    private static readonly Vector2[] InnerGaps = [new(50, 70), new(85, 110), new(36, 50), new(80, 115)];

    /// <summary>The wrong side of the road is emptier, so that it tempts.</summary>
    private const float OncomingGaps = 1.5f;

    /// <summary>By what all distances grow for the fastest car, which meets the traffic three times as fast as the slowest.</summary>
    private const float ForTheFastestCar = 1.8f;

    public static void Register(AssetRegistry assets)
    {
        foreach (var place in MapList.Places)
            assets.Register($"maps/{place.Key}/traffic", () => Of(place.Road));
    }

    public static TrafficConfig Of(RoadPlan road)
    {
        var lines = Enumerable.Range(0, road.LanesEachWay).Select(static line => (RoadLine)line).ToArray();
        var spawns = lines
            .SelectMany(
                line => (DirectionAlongSpline[])[DirectionAlongSpline.ForwardAlongSpline, DirectionAlongSpline.BackwardAlongSpline],
                (line, direction) => SpawnOf(line, direction, isInnermost: line == lines[^1])
            )
            .ToArray();
        var (slow, fast) = (Pool("traffic/all", TrafficList.All), Pool("traffic/fast", TrafficList.All.Where(static car => !car.IsHeavy)));
        return new TrafficConfig
        {
            CarsVisualsConfig = new([
                .. lines.Select(line => new BackgroundCarVisualForRoadLineConfigEntity
                {
                    RoadLine = line,
                    BackgroundCarTemplates = line == RoadLine.Line1 ? slow : fast,
                }),
            ]),
            FreeRideSpawnConfig = new BackgroundCarsSpawnConfig
            {
                DistanceMultiplierType = DistanceMultiplierType.FromComplexity01ToMultiplierRange,
                FromComplexity01ToDistanceMultiplier = new(1, ForTheFastestCar),
                RoadLinesSpawnConfigs = spawns,
            },
            BattleModeSpawnConfig = new BackgroundCarsSpawnConfig
            {
                DistanceMultiplierType = DistanceMultiplierType.ComplexityAsMultiplier,
                RoadLinesSpawnConfigs = spawns,
            },
            TrafficWeaveSpawnConfig = new BackgroundCarsSpawnConfig { ConstantDistanceMultiplier = 0.85f, RoadLinesSpawnConfigs = spawns },
        };
    }

    private static BackgroundCarSpawnForRoadLineConfigEntity SpawnOf(RoadLine line, DirectionAlongSpline direction, bool isInnermost) =>
        new BackgroundCarSpawnForRoadLineConfigEntity(
            line,
            direction,
            isInnermost ? BeforeTheStart : BesideTheStart,
            Ahead,
            Oncoming,
            isInnermost ? InnerGaps : OuterGaps
        ).MultiplyDistanceBetweenCars(direction == DirectionAlongSpline.ForwardAlongSpline ? 1 : OncomingGaps);

    /// <summary>Family cars are the most common.</summary>
    private static BackgroundCarRoadLineTemplatesConfig Pool(string key, IEnumerable<TrafficCar> cars) =>
        new() { PoolKey = key, Templates = [.. cars.SelectMany(static car => Enumerable.Repeat(TrafficList.TemplateOf(car), car.Share))] };
}
