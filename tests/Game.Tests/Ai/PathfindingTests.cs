/*
 * Tests which sideways offset the pathfinder gives a bot among standing obstacles. Each test
 * places the bot and the obstacles first, then FindPath builds the road and executes the system
 * once, and the result is read from the bot's components. Offsets are metres across the road and
 * distances are metres along it, both measured at the middle of a car.
 */
using Slipline.Game.Ai;
using Slipline.Game.World;

namespace Slipline.Game.Tests.Ai;

/// <summary>
/// A car 2 m wide and 4 m long at distance 0, on a road from -7 to 7 m. It passes a car of its own size at 2.4 m beside it.
/// </summary>
public class PathfindingTests
{
    private readonly TestRace _race = new();

    /// <summary>
    /// The cars array holds pairs of offset and distance. A car at 0.5 leaves -1.9 or 2.9 free, and
    /// -1.9 is nearer to 0. Beside a car at 4, the offset 6.4 would put the bot's side at 7.4,
    /// beyond the road's edge at 7, so 1.6 remains. When the cars at 0, 4 and -4 close every gap,
    /// the bot goes behind the one at 40 m.
    /// </summary>
    [Theory]
    [InlineData("the nearer side first", 0, new[] { 0.5f, 30 }, -1.9f, false)]
    [InlineData("the other side where the road ends", 4.5f, new[] { 4f, 30 }, 1.6f, false)]
    [InlineData("around two cars", 4.5f, new[] { 4f, 30, 1, 35 }, -1.4f, false)]
    [InlineData("behind the farthest where all is closed", 0, new[] { 0f, 30, -4, 40, 4, 35 }, -4, true)]
    [InlineData("away from one that is too close", 0, new[] { -0.5f, 9 }, 1.9f, true)]
    public void The_pathfinder_chooses_the_free_offset(string way, float offset, float[] cars, float target, bool isBlocked)
    {
        var bot = Bot(offset);
        foreach (var car in cars.Chunk(2))
            Obstacle(car[0], car[1]);

        FindPath();

        Assert.True(MathF.Abs(bot.SplineTargetOffsetX - target) < 0.001f && bot.isCanNotAvoidObstacles == isBlocked, way);
    }

    [Fact]
    public void The_pathfinder_does_not_overtake_in_the_oncoming_lanes()
    {
        // Passing at 2 - 2.4 = -0.4 would be nearer to 1.8 than 4.4 is, but it reaches into the
        // oncoming half of the road.
        var bot = Bot(1.8f);
        Obstacle(2, 30);

        FindPath(isTwoWay: true);

        Assert.Equal(4.4f, bot.SplineTargetOffsetX, 0.001f);
    }

    [Fact]
    public void The_pathfinder_detects_an_obstacle_wider_than_its_corridor()
    {
        var bot = Bot(0);
        // The sides at -2 and 2 m lie outside the bot's own width, and the ends at -30 and 70 m
        // lie behind the bot and beyond its view of 50 m. No corner is inside the checked area,
        // yet the overlap must be found.
        Obstacle(0, 20).ReplaceSize3D(new(4, 3, 100));

        FindPath();

        Assert.True(bot.isObstacleAhead);
    }

    /// <summary>
    /// Between two cars of 4 m, a distance of 9 m leaves a gap of 5 m, which does not count yet.
    /// </summary>
    [Theory]
    [InlineData(9, false)]
    [InlineData(10, true)]
    public void The_player_is_an_obstacle_only_from_some_way_ahead(float distance, bool counts)
    {
        var bot = Bot(0);
        Obstacle(0, distance).MakeAsObstacleWhenAheadOfPathfinderAtDistance(5);

        FindPath();

        Assert.Equal((counts, counts), (bot.isObstacleAhead, bot.hasDistanceToAheadObstacle));
    }

    private static GameEntity Car(float offset, float distance) =>
        CreateEntity.Empty().AddSplineOffsetX(offset).AddSplineTotalTravelDistance(distance).AddSize3D(new(2, 1, 4));

    private static GameEntity Obstacle(float offset, float distance) => Car(offset, distance).ContinueBeingObstacle();

    private static GameEntity Bot(float offset) =>
        Car(offset, 0)
            .AddSplineTravelDistanceInLoop(0)
            .AddSplineTargetOffsetX(offset)
            .AddSplineForward(Vector3.UnitZ)
            .AddForward(Vector3.UnitZ)
            .AddSpeed(30)
            .AddSafeDistanceToOvertake(5)
            .AddAdvancedPathfind(
                new()
                {
                    SafeSidewaysDistance = 0.3f,
                    ObstacleZCheckStartOffset = 0,
                    ObstacleZCheckEndOffsetFromSpeedKmhCurve = Curve.Constant(50),
                    SafeDistanceToOvertakeFromSpeedKmhCurve = Curve.Constant(5),
                }
            );

    private void FindPath(bool isTwoWay = false)
    {
        // The spline stub returns a distance unwrapped and answers 1000 to anything else, so the
        // road does not loop within these tests.
        RoadLineData[] forward = [new(true, 5.25f, 60, RoadLine.Line1), new(true, 1.75f, 70, RoadLine.Line2)];
        var lanes = isTwoWay ? [.. forward, new(false, -5.25f, 60, RoadLine.Line1)] : forward;
        var road = new RoadLinesInfoProvider();
        road.ActualizeData(
            new([new(TillSplineEnd: true, 0, new(-7, 7), lanes)]),
            Stub.Of<IRaceMapSpline>(static (name, arguments) => name == nameof(IRaceMapSpline.WrapDistance) ? arguments[0] : 1000f)
        );
        new AdvancedPathFindTargetOffsetXSystem(_race.Contexts.game, road).Execute();
    }
}
