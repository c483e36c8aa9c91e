/*
 * Checks loaded maps by casting rays along their roads and by comparing their descriptions with
 * their lanes. The tests that cast rays run a frame after loading, then step along the curve and
 * turn each distance and offset into a place with PlaceAt. Roads are probed for one time of day
 * per place, whereas descriptions are checked for every map, since each has its own config.
 */
using Slipline.Content.Maps;
using Slipline.Game.World;

namespace Slipline.Content.Tests.Maps;

/// <summary>Rules for every map of the game.</summary>
public class ShippedMapTests
{
    public static TheoryData<string> Hashes => [.. OpenMap.Hashes];

    /// <summary>One time of day for each place, since roads and lanes are the same at all times.</summary>
    public static TheoryData<string> Places => [.. OpenMap.Hashes.Where(static hash => hash.EndsWith("day"))];

    [Theory]
    [MemberData(nameof(Places))]
    public void Lanes_lie_on_level_ground_and_nothing_hangs_above_them(string hash)
    {
        var host = TestGame.Create();
        var map = OpenMap.Load(host, hash);
        host.RunFrames(1);
        for (var distance = 0f; distance < map.Curve.Length; distance += 25)
        {
            foreach (var lane in map.Lanes.RoadSegments[0].Lines)
            {
                var (place, _) = map.PlaceAt(distance, lane.OffsetX);
                // The ray starts far above and stops at the first ground it meets, so a roof or
                // bridge on that layer would be hit instead of the lane and fail the comparison of
                // heights.
                var found = host.Physics.RayCast(place with { Y = 1000 }, -Vector3.UnitY, 3000, out var hit, Layers.Mask(Layers.Ground));
                Assert.True(found, $"There is no ground at {distance} m in the lane at {lane.OffsetX} m.");
                Assert.Equal(place.Y, hit.Point.Y, 0.1f);
                // A normal with Y above 0.99 leans less than about 8 degrees.
                Assert.True(hit.Normal.Y > 0.99f, $"The road is too steep at {distance} m.");
            }
        }
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void Walls_stand_beside_the_whole_road_and_never_on_it(string hash)
    {
        var host = TestGame.Create();
        var map = OpenMap.Load(host, hash);
        host.RunFrames(1);
        var width = map.Lanes.RoadSegments[0].Width;
        for (var distance = 0f; distance < map.Curve.Length; distance += 7)
        {
            // Rays start from the middle of the road's width, which need not be the curve itself,
            // so the edges below are measured from there too.
            var (middle, rotation) = map.PlaceAt(distance, width.CenterX);
            var right = Vector3.Transform(Vector3.UnitX, rotation);
            foreach (var (side, edge) in (ReadOnlySpan<(int, float)>)[(-1, width.CenterX - width.FromX), (1, width.ToX - width.CenterX)])
            {
                var isWalled = host.Physics.RayCast(
                    middle + Vector3.UnitY * 0.6f,
                    right * side,
                    1500,
                    out var hit,
                    Layers.Mask(Layers.Wall)
                );
                Assert.True(isWalled, $"A car can leave the map at {distance} m.");
                Assert.True(hit.Distance > edge, $"Something stands on the road at {distance} m.");
            }
            // Check in small steps along the road too, or a post could stand between two samples.
            for (var offset = width.FromX; offset <= width.ToX; offset += 0.25f)
            {
                // Samples are 7 m apart and the ray is 7.5 m long, so it reaches past the start of
                // the next one. The rest allows for the outer side of a bend, where 7 m of the
                // curve are a little longer.
                var (from, to) = (map.PlaceAt(distance, offset).Position, map.PlaceAt(distance + 7, offset).Position);
                var isBlocked = host.Physics.RayCast(
                    from + Vector3.UnitY * 0.6f,
                    Vector3.Normalize(to - from),
                    7.5f,
                    out _,
                    Layers.Mask(Layers.Wall)
                );
                Assert.False(isBlocked, $"Something stands on the road at {distance} m, {offset} m from its middle.");
            }
        }
    }

    [Theory]
    [MemberData(nameof(Hashes))]
    public void A_maps_description_fits_its_road(string hash)
    {
        var config = MapList.Configs.Single(config => config.MapHash == hash);
        var map = OpenMap.Load(TestGame.Create(), hash);
        var variant = config.ControlVariant;
        var segments = map.Lanes.RoadSegments;

        // The last segment has to run to the end of the curve, or a stretch would have no lanes.
        Assert.True(segments[^1].TillSplineEnd);
        Assert.NotEmpty(variant.SpawnPointSplineOffsets);
        Assert.All(variant.SpawnPointSplineOffsets, distance => Assert.InRange(distance, 0, map.Curve.Length));
        // Compared both ways: a highway needs the drift type for highways, and any other map must
        // not have it.
        Assert.Equal(variant.PlayerDriftType == PlayerRaceMapDriftType.Highway, config.IsHighway);
        var spline = new RaceMapProjectedSpline { Curve = map.Curve };
        Assert.All(
            variant.SpawnPointSplineOffsets,
            distance => Assert.Equal(0, spline.CalculatePointAtDistance(distance, default).Position.Y)
        );

        foreach (var segment in segments)
        {
            // In every segment the player's offset must match a forward lane to within 1 cm.
            Assert.Contains(
                segment.Lines,
                lane => lane.IsForwardAlongSpline && MathF.Abs(lane.OffsetX - variant.PlayerSpawnOffset.X) < 0.01f
            );
            Assert.All(segment.Lines, lane => Assert.True(segment.Width.IsInRange(lane.OffsetX)));
            // Traffic drives on the right, and lanes are counted from the edge of the road inward. Turn signals rely on it.
            if (segment.Lines.Any(static lane => !lane.IsForwardAlongSpline))
                Assert.All(segment.Lines, static lane => Assert.Equal(lane.IsForwardAlongSpline, lane.OffsetX > 0));
            // Within each direction, sorting by lane number must give the same order as sorting
            // from the edge inward. Forward lanes at 2 and 6 m start with the one at 6, and
            // oncoming lanes at -2 and -6 m with the one at -6, hence the changed sign.
            foreach (var direction in segment.Lines.GroupBy(static lane => lane.IsForwardAlongSpline))
                Assert.Equal(
                    direction.OrderBy(static lane => lane.RoadLine),
                    direction.OrderByDescending(static lane => lane.IsForwardAlongSpline ? lane.OffsetX : -lane.OffsetX)
                );
        }
    }

    [Theory]
    [InlineData("city")]
    [InlineData("canyon")]
    public void A_one_way_highway_has_wide_bends_and_no_room_beside_its_lanes(string key)
    {
        var host = TestGame.Create();
        var map = OpenMap.Load(host, key);
        host.RunFrames(1);
        var edgeLine = map.Lanes.RoadSegments[0].Width.ToX;
        for (var distance = 0f; distance < map.Curve.Length; distance += 25)
        {
            // The difference of two unit directions is close to the angle between them in radians,
            // and length divided by angle is the radius. A difference of 0.025 over 25 m gives
            // 1000 m. On a straight the difference is 0 and the radius infinite, which passes.
            var radius = 25 / Vector3.Distance(map.Curve.At(distance).Forward, map.Curve.At(distance + 25).Forward);
            Assert.True(radius >= 630, $"The bend at {distance} m has a radius of {radius} m.");
            var (middle, rotation) = map.PlaceAt(distance, 0);
            // The wall may stand up to 0.4 m from the edge line on the left and 1.1 m on the
            // right, and at least 0.3 m on both. One edge is used for both sides, so the lanes
            // must lie evenly about the curve.
            foreach (var (side, room) in (ReadOnlySpan<(int, float)>)[(-1, 0.35f), (1, 1.05f)])
            {
                var sideways = Vector3.Transform(Vector3.UnitX * side, rotation);
                host.Physics.RayCast(middle + Vector3.UnitY * 0.6f, sideways, 50, out var hit, Layers.Mask(Layers.Wall));
                Assert.InRange(hit.Distance - edgeLine, 0.3f, room + 0.05f);
            }
        }
    }

    /// <summary>
    /// Configs are looked up by hash with Single, which throws if two maps share one.
    /// </summary>
    [Fact]
    public void Every_map_has_a_name_of_its_own_to_be_found_by() =>
        Assert.Equal(MapList.Configs.Count, MapList.Configs.DistinctBy(static config => config.MapHash).Count());
}
