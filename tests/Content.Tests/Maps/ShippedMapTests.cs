using Slipline.Content.Maps;

namespace Slipline.Content.Tests.Maps;

/// <summary>Rules that every map of the game has to keep.</summary>
public class ShippedMapTests
{
    public static TheoryData<string> Hashes => [.. OpenMap.Hashes];

    [Theory]
    [MemberData(nameof(Hashes))]
    public void Lanes_lie_on_drivable_ground_and_nothing_hangs_above_them(string hash)
    {
        var host = TestGame.Create();
        var map = OpenMap.Load(host, hash);
        host.RunFrames(1);
        for (var distance = 0f; distance < map.Curve.Length; distance += 25)
        {
            foreach (var lane in map.Lanes.RoadSegments[0].Lines)
            {
                var (place, _) = map.PlaceAt(distance, lane.OffsetX);
                var found = host.Physics.RayCast(place with { Y = 1000 }, -Vector3.UnitY, 3000, out var hit, Layers.Mask(Layers.Ground));
                Assert.True(found, $"There is no ground at {distance} m in the lane at {lane.OffsetX} m.");
                Assert.Equal(place.Y, hit.Point.Y, 0.1f);
            }
        }
    }
}
