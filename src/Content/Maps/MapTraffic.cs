using Slipline.Content.Cars;
using Slipline.Engine.Assets;
using Slipline.Game.World;

namespace Slipline.Content.Maps;

/// <summary>
/// Derives the traffic of a map from its road plan. Cars appear so far away that they are specks, and heavy vehicles stay in
/// the outer lane. Distances in metres.
/// </summary>
internal static class MapTraffic
{
    // Distance of the nearest car that can appear. It matters only on an empty road and behind the player, since a lane's column grows at
    // its far end.
    private const float Nearest = 90;
    private const float MaxDistance = 500;
    private const float MaxDistanceOnStraights = 600;
    private static readonly Vector2 Oncoming = new(70, 540);

    // Distance of a lane's first car during the countdown. It stands beside the start so that the player passes it at once, and leaves the
    // start grid clear.
    private const float BesideTheStart = 16;
    private const float BeforeTheStart = 80;

    /// <summary>
    /// Metres by which each lane's column starts behind the one to its right. Without it the first cars would block the road
    /// side by side.
    /// </summary>
    private const float Stagger = 45;

    /// <summary>
    /// Multiplies the stagger during the countdown, since traffic that is still accelerating cannot open gaps for the player.
    /// </summary>
    private const float StaggerAtTheStart = 1.8f;

    // Shortest and longest gaps between cars. Short ones make groups to weave through, long ones pauses between the groups.
    private static readonly Vector2[] OuterGaps = [new(85, 115), new(32, 42), new(44, 60), new(32, 44), new(75, 105), new(34, 46)];
    private static readonly Vector2[] InnerGaps = [new(50, 70), new(85, 110), new(36, 50), new(80, 115)];

    /// <summary>Multiplies the gaps of oncoming traffic, so that the opposite lanes are emptier and tempt the player.</summary>
    private const float OncomingGaps = 1.5f;

    /// <summary>Multiplies the gaps on three lanes, where there is less room to dodge.</summary>
    private const float ThreeLaneGaps = 1.2f;

    /// <summary>
    /// Multiplies all distances in a free ride, from the slowest car to the fastest. On one-way roads that is the top speed /
    /// 170 km/h.
    /// </summary>
    private static readonly Vector2 TwoWayGrowth = new(1, 1.8f);
    private static readonly Vector2 OneWayGrowth = new(0.88f, 1.95f);

    // Multiplies the gaps in the weaving event, which are the same for every car.
    private const float TwoWayWeaving = 0.85f;
    private const float ThreeLaneWeaving = 1.4f;

    /// <summary>
    /// Close to the gaps of three lanes. With shorter ones the fastest cars find no way through and score less than slower
    /// ones.
    /// </summary>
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
        var farthest = road.IsOneWay ? MaxDistanceOnStraights : MaxDistance;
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
