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
    private const float Nearest = 90;
    private const float Farthest = 500;
    private const float FarthestOnStraights = 600;
    private static readonly Vector2 Oncoming = new(70, 540);

    // The first car of a lane during the countdown: beside the player it is there to be passed at once; the start grid stays clear.
    private const float BesideTheStart = 16;
    private const float BeforeTheStart = 80;

    /// <summary>Each lane's column begins so much later than the one to its right, or the first cars would close the road.</summary>
    private const float Stagger = 45;

    /// <summary>Traffic that gathers speed after the countdown cannot yet open gaps for the player, so the left lanes begin later still.</summary>
    private const float StaggerAtTheStart = 1.8f;

    // Short gaps make knots of cars to weave through, long ones room to breathe.
    private static readonly Vector2[] OuterGaps = [new(85, 115), new(32, 42), new(44, 60), new(32, 44), new(75, 105), new(34, 46)];
    private static readonly Vector2[] InnerGaps = [new(50, 70), new(85, 110), new(36, 50), new(80, 115)];

    /// <summary>The wrong side of the road is emptier, so that it tempts.</summary>
    private const float OncomingGaps = 1.5f;

    /// <summary>With a lane less to dodge into, a one-way road needs longer gaps.</summary>
    private const float ThreeLaneGaps = 1.2f;

    /// <summary>By what all distances grow in a free ride, from the slowest car to the fastest. One-way roads keep to top speed / 170 km/h.</summary>
    private static readonly Vector2 TwoWayGrowth = new(1, 1.8f);
    private static readonly Vector2 OneWayGrowth = new(0.88f, 1.95f);

    // The weaving event has the same gaps for every car.
    private const float TwoWayWeaving = 0.85f;
    private const float ThreeLaneWeaving = 1.4f;

    /// <summary>About the gaps of three lanes. With shorter ones the fastest cars find no way through and score less than slower ones.</summary>
    private const float FourLaneWeaving = 1.7f;

    public static void Register(AssetRegistry assets)
    {
        foreach (var place in MapList.Places)
            assets.Register($"maps/{place.Key}/traffic", () => Of(place.Road));
    }

    public static TrafficConfig Of(RoadPlan road)
    {
        var lines = Enumerable.Range(0, road.LaneCount).Select(static line => (RoadLine)line).ToArray();
        var alone = Spawns(road, hasOpponents: false);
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
                FromComplexity01ToDistanceMultiplier = road.IsOneWay ? OneWayGrowth : TwoWayGrowth,
                RoadLinesSpawnConfigs = alone,
            },
            BattleModeSpawnConfig = new BackgroundCarsSpawnConfig
            {
                DistanceMultiplierType = DistanceMultiplierType.ComplexityAsMultiplier,
                RoadLinesSpawnConfigs = Spawns(road, hasOpponents: true),
            },
            TrafficWeaveSpawnConfig = new BackgroundCarsSpawnConfig
            {
                ConstantDistanceMultiplier = road switch
                {
                    { IsOneWay: false } => TwoWayWeaving,
                    { LaneCount: 3 } => ThreeLaneWeaving,
                    _ => FourLaneWeaving,
                },
                RoadLinesSpawnConfigs = alone,
            },
        };
    }

    private static List<BackgroundCarSpawnForRoadLineConfigEntity> Spawns(RoadPlan road, bool hasOpponents)
    {
        var spawns = new List<BackgroundCarSpawnForRoadLineConfigEntity>();
        var farthest = road.IsOneWay ? FarthestOnStraights : Farthest;
        for (var lane = 0; lane < road.LaneCount; lane++)
        {
            var stagger = road.IsOneWay || hasOpponents ? lane * Stagger : 0;
            var first = hasOpponents || lane >= road.StartLane ? BeforeTheStart : BesideTheStart;
            var spawn = (DirectionAlongSpline direction) =>
                new BackgroundCarSpawnForRoadLineConfigEntity(
                    (RoadLine)lane,
                    direction,
                    new(first + stagger * StaggerAtTheStart, farthest),
                    new(Nearest + stagger, farthest),
                    Oncoming,
                    (road.LaneCount - lane) % 2 == 1 ? InnerGaps : OuterGaps
                );
            spawns.Add(spawn(DirectionAlongSpline.ForwardAlongSpline).MultiplyDistanceBetweenCars(road.LaneCount == 3 ? ThreeLaneGaps : 1));
            if (!road.IsOneWay)
                spawns.Add(spawn(DirectionAlongSpline.BackwardAlongSpline).MultiplyDistanceBetweenCars(OncomingGaps));
        }
        return spawns;
    }

    /// <summary>Family cars are the most common.</summary>
    private static BackgroundCarRoadLineTemplatesConfig Pool(string key, IEnumerable<TrafficCar> cars) =>
        new() { PoolKey = key, Templates = [.. cars.SelectMany(static car => Enumerable.Repeat(TrafficList.TemplateOf(car), car.Share))] };
}
