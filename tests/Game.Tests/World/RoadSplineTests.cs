/*
 * Checks the geometry of a closed road: turning a distance and sideways offset into a place, and a
 * place back into both. The curve through the knots serves as the reference for faster ways to the
 * same answer, namely a grid of samples and baked distance fields. Each test builds its own
 * spline, so nothing but the knots is shared. Closest-point queries write into an answer object
 * that the caller supplies and may reuse.
 */
using Slipline.Game.World;

namespace Slipline.Game.Tests.World;

public class RoadSplineTests
{
    // A loop about 200 m across, with bends of very different radius.
    private static readonly Vector3[] Knots =
    [
        new(0, 0, 0),
        new(0, 0, 120),
        new(60, 0, 200),
        new(190, 0, 190),
        new(200, 0, 60),
        new(90, 0, -30),
    ];

    private static RaceMapProjectedSpline Spline(float startOffset = 0) =>
        new() { Curve = new RoadCurve(Knots), StartDistanceOffset = startOffset };

    /// <summary>
    /// A round trip: a place is built from distance and offset, then looked up again. The start
    /// offset of 35 shows that both directions count from the same shifted start.
    /// </summary>
    [Fact]
    public void A_place_beside_the_road_reads_back_as_the_distance_and_offset_it_was_made_from()
    {
        var spline = Spline(startOffset: 35);
        var answer = new SplinePointExtended();
        // Begins at 1 because distance 0 may read back as the full length.
        for (var distance = 1f; distance < spline.SplineLength; distance += 1.7f)
        {
            foreach (var offset in (float[])[-9, -0.5f, 3, 12])
            {
                // The place is lifted well above the road, so the lookup has to ignore height.
                var place = spline.CalculatePointAtDistance(distance, new Vector3(offset, 5, 0)).Position + Vector3.UnitY * 8;
                spline.CalculateClosestPoint(place, answer);
                Assert.Equal(distance, answer.DistanceFromStart, 0.25f);
                Assert.Equal(offset, answer.OffsetX, 0.1f);
                Assert.Equal(1, Vector3.Dot(answer.Forward, spline.CalculatePointAtDistance(distance, default).Forward), 0.001f);
            }
        }
    }

    [Fact]
    public void The_grid_finds_the_same_point_as_a_full_search()
    {
        var points = Enumerable
            .Range(0, 400)
            .Select(i => new RoadCurve(Knots).At(i * 2).Position)
            .Select(p => new Vector2(p.X, p.Z))
            .ToArray();
        var nearest = new NearestSamples(points);
        var random = new Random(4);
        for (var i = 0; i < 3000; i++)
        {
            // The points reach from -400 to 600, far outside the loop, so cells without samples
            // are searched as well. The fixed seed repeats the same 3000 points in each run.
            var point = new Vector2(random.Next(-400, 600), random.Next(-400, 600)) + new Vector2(random.NextSingle());
            // Distances are compared, not indices, since two samples can be equally near.
            Assert.Equal(points.Min(p => Vector2.Distance(p, point)), Vector2.Distance(points[nearest.Find(point)], point), 0.001f);
        }
    }

    [Fact]
    public void Distances_wrap_into_the_loop_and_the_start_reads_as_the_full_length()
    {
        var spline = Spline();
        var length = spline.SplineLength;
        Assert.Equal(50, spline.WrapDistance(length * 2 + 50), 0.01f);
        Assert.Equal(length - 30, spline.WrapDistance(-30), 0.01f);
        // The two ends swap: 0 gives the full length and the full length gives 0. Code that
        // compares wrapped distances has to expect either at the start line.
        Assert.Equal(length, spline.WrapDistance(0));
        Assert.Equal(0, spline.WrapDistance(length));
        Assert.Equal(length, spline.WrapDistance(-length));
        Assert.Equal(
            new Vector3(3, 0, 0),
            Spline().CalculatePointAtDistance(0, default).Right * 3 + Spline().CalculatePointAtDistance(0, default).Position - Knots[0],
            (a, b) => Vector3.Distance(a, b) < 2
        );
    }

    [Fact]
    public void Queries_allocate_nothing()
    {
        // Spline and answer are made before the measurement, so only the queries themselves are
        // counted.
        var spline = Spline();
        var answer = new SplinePointExtended();
        Assert.Equal(
            0,
            Allocations.Of(() =>
            {
                for (var i = 0; i < 1000; i++)
                    spline.CalculateClosestPoint(new Vector3(i % 200, 0, i % 170), answer);
            })
        );
    }

    [Fact]
    public void A_map_without_a_road_is_its_origin()
    {
        // The 90 degree turn about Y points forward along X. Distance 30 and offset 4 still give
        // the origin, and -5 is not wrapped.
        var spline = new DummyRaceMapSpline(new Vector3(0, 90, 0));
        var point = spline.CalculatePointAtDistance(30, new Vector3(4, 0, 0));
        Assert.Equal((100f, -5f, Vector3.Zero), (spline.SplineLength, spline.WrapDistance(-5), point.Position));
        Assert.Equal(1, point.Forward.X, 0.001f);
    }

    [Fact]
    public void A_distance_field_answers_like_the_road_and_leaves_what_lies_far_off_to_it()
    {
        var road = Spline();
        var field = SdfUtils.BakeSdfTexture(
            road,
            (160, 160),
            new(100, 90),
            new(240, 240),
            offsetXSpread: 40,
            maxOffsetXToCapturePixelData: 30
        );
        var spline = new RaceMapSdfSpline(road, field);
        var (exact, fast) = (new SplinePointExtended(), new SplinePointExtended());
        for (var distance = 0.5f; distance < road.SplineLength; distance += 2.3f)
        {
            // 200 lies beyond both the spread of 40 and the capture limit of 30, so there the
            // field has to hand over to the road.
            foreach (var offset in (float[])[-12, 0.4f, 9, 200])
            {
                var place = road.CalculatePointAtDistance(distance, new Vector3(offset, 0, 0)).Position;
                // The reference is the road's own answer, not the loop's distance and offset: a
                // place 200 m to the side may be nearer to another stretch.
                road.CalculateClosestPoint(place, exact);
                spline.CalculateClosestPoint(place, fast);
                var apart = MathF.Abs(exact.DistanceFromStart - fast.DistanceFromStart);
                // Measured the short way round: 1 m after the start and 1 m before it are 2 m
                // apart, not almost a whole loop.
                Assert.InRange(MathF.Min(apart, road.SplineLength - apart), 0, 2);
                Assert.Equal(exact.OffsetX, fast.OffsetX, 1.5f);
                Assert.True(Vector3.Dot(exact.Forward, fast.Forward) > 0.9f);
            }
        }
    }

    [Fact]
    public void A_baked_field_answers_for_many_places_and_says_which_it_does_not_know()
    {
        var host = TestGame.Create();
        var road = Spline();
        var field = host.Run(
            new SdfTextureBaker(road)
            {
                PixelWidth = 3,
                TextureSize = (200, 200),
                OffsetXSpread = 40,
                MaxOffsetXToCapturePixelData = 30,
            }.BakeAsync()
        );
        Vector3[] places = [road.CalculatePointAtDistance(70, new(-8, 0, 0)).Position, new(-200, 0, -200)];
        var answers = new SplinePointJobResult[2];
        var job = new SdfTextureCalculateClosestPointsJob(field, places, answers);

        // The job fills the answer at the index it is given and returns whether the field knew the
        // place. The second place is over 200 m from the road, so its answer is not read.
        Assert.Equal([true, false], [job.Execute(0), job.Execute(1)]);
        Assert.Equal(70, answers[0].DistanceFromStart, 0.5f);
        Assert.Equal(-8, answers[0].OffsetX, 0.5f);
    }
}
