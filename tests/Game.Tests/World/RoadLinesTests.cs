/*
 * Checks what a lane provider answers about lane offset, speed, presence and road width along a
 * loop of 1000 m. xUnit builds a new instance for each case, so the constructor loads the same
 * three segments every time and no test leans on another. The nested spline stub supplies the
 * loop's length and wraps distances for the provider. The last test leaves the provider aside and
 * steps between lane slots.
 */
using Slipline.Game.World;
using static Slipline.Game.World.DirectionAlongSpline;

namespace Slipline.Game.Tests.World;

public class RoadLinesTests
{
    private static readonly RoadLineData Slow = new(true, 4, 60, RoadLine.Line1);
    private static readonly RoadLineData Oncoming = new(false, -4, 80, RoadLine.Line1);

    private readonly RoadLinesInfoProvider _roads = new();

    /// <summary>
    /// The second number is a segment's length, so the segments cover 0 to 100, 100 to 300 and, for
    /// the one marked true with length 0, the rest up to 1000. The oncoming lane is missing from
    /// the middle one.
    /// </summary>
    public RoadLinesTests() =>
        _roads.ActualizeData(
            new RoadLinesInfoConfig([
                new(false, 100, new(-6, 10), [Slow, Oncoming]),
                new(false, 200, new(-6, 10), [Slow with { OffsetX = 8, TrafficSpeed = 120 }]),
                new(true, 0, new(-10, 14), [Oncoming, Slow]),
            ]),
            new Loop()
        );

    [Theory]
    [InlineData(0, 4, 60)]
    [InlineData(50, 6, 90)] // halfway to the second segment's values
    [InlineData(100, 8, 120)] // an end belongs to what follows
    [InlineData(1000, 4, 60)] // the loop's end is its start
    [InlineData(-900, 8, 120)]
    public void Lane_values_run_evenly_from_segment_to_segment(float distance, float offset, float speed)
    {
        Assert.Equal(offset, _roads.GetRoadLineOffsetXAtDistance(distance, ForwardAlongSpline, RoadLine.Line1), 0.001f);
        Assert.Equal(speed, _roads.GetRoadLineSpeedKmhAtDistance(distance, ForwardAlongSpline, RoadLine.Line1), 0.001f);
        Assert.Equal(speed / 3.6f, _roads.GetRoadLineSpeedAtDistance(distance, ForwardAlongSpline, RoadLine.Line1), 0.001f);
    }

    [Fact]
    public void A_lane_that_ends_keeps_its_values_until_then()
    {
        // The next segment has no such lane, so there is nothing to blend towards: the offset
        // stays -4 up to the boundary and reads 0 from there on.
        Assert.Equal(-4, _roads.GetRoadLineOffsetXAtDistance(99, BackwardAlongSpline, RoadLine.Line1));
        Assert.Equal(0, _roads.GetRoadLineOffsetXAtDistance(100, BackwardAlongSpline, RoadLine.Line1));
        Assert.True(_roads.HasRoadLineAtDistance(99, Undefined, RoadLine.Line1));
        Assert.False(_roads.HasRoadLineAtDistance(100, BackwardAlongSpline, RoadLine.Line1));
    }

    /// <summary>
    /// 1050 wraps to 50, where the lane exists; 1150 wraps to 150, inside the segment without it.
    /// </summary>
    [Theory]
    [InlineData(350, 1050, true)] // over the start
    [InlineData(350, 1150, false)]
    [InlineData(50, 350, false)]
    [InlineData(400, 900, true)]
    public void A_lane_goes_on_through_a_range_only_if_every_segment_has_it(float from, float to, bool expected) =>
        Assert.Equal(expected, _roads.HasRoadLineAtRange(from, to, BackwardAlongSpline, RoadLine.Line1));

    [Fact]
    public void The_last_segments_width_runs_into_the_firsts()
    {
        // 650 is halfway between 300 and 1000, so -10 and -6 give -8, and 14 and 10 give 12.
        var width = _roads.GetMainRoadWidthAtDistance(650);
        Assert.Equal((-8f, 12f, 2f), (width.FromX, width.ToX, width.CenterX));
        Assert.True(width.IsInRange(-8) && width.IsInRange(12) && !width.IsInRange(12.1f));
    }

    [Fact]
    public void A_slot_at_the_edge_has_no_outer_neighbour()
    {
        Assert.True(RoadLine.Line2.TryGetLineAtRight(out var right) && right == RoadLine.Line3);
        // On failure the out value is Line1, at either edge.
        Assert.False(RoadLine.Line4.TryGetLineAtRight(out right) || right != RoadLine.Line1);
        Assert.False(RoadLine.Line1.TryGetLineAtLeft(out var left) || left != RoadLine.Line1);
    }

    private sealed class Loop : IRaceMapSpline
    {
        public SceneObject SceneObject => throw new NotSupportedException();
        public float SplineLength => 1000;
        public float SplineLengthFloat => 1000;
        public bool IsInitialized => true;

        public Task InitializeAsync() => Task.CompletedTask;

        public void Cleanup() { }

        public float WrapDistance(float distance) => distance > 0 ? distance % 1000 : 1000 - MathF.Abs(distance) % 1000;

        public void CalculateClosestPoint(Vector3 position, SplinePointExtended splinePoint) { }

        public SplinePoint CalculateClosestPoint(Vector3 position) => default;

        public SplinePoint CalculatePointAtDistance(float distance, Vector3 localOffset) => default;

        public float CalculateDistanceFromStart(Vector3 position) => 0;
    }
}
