/*
 * Checks that the traffic settings of each place fit its lanes and the length of its loop. SetUps
 * yields named sets of spawn lines: free ride at two complexities and every density, then weaving
 * and battles for highways only. The first test holds each line of each set against the road's
 * lanes and half a lap. The second checks that the start grid lies in forward lanes and how far
 * ahead traffic begins during the countdown.
 */
using Slipline.Content.Maps;
using Slipline.Game.Config;
using Slipline.Game.World;

namespace Slipline.Content.Tests.Maps;

/// <summary>Rules for the traffic of every map, in every mode and at every density.</summary>
public class ShippedTrafficTests
{
    public static TheoryData<string> Places => [.. MapList.Places.Select(static place => place.Key)];

    [Theory]
    [MemberData(nameof(Places))]
    public void Cars_appear_within_half_a_lap_and_have_room_to_follow_each_other(string key)
    {
        var plan = MapList.Places.Single(place => place.Key == key);
        // Half a lap is both the limit checked below and a value handed to the creation of the
        // spawn lines.
        var half = new RoadLayout(plan).Length / 2;
        var lanes = RoadLanes.Of(plan.Road).RoadSegments.SelectMany(static segment => segment.Lines).ToList();
        foreach (var (setUp, lines) in SetUps(key, half))
        {
            // An empty set would skip the loop and pass unchecked.
            Assert.NotEmpty(lines);
            foreach (var line in lines)
            {
                var where = $"{setUp}, {line.RoadLine} {line.DirectionAlongSpline}";
                var isForward = line.DirectionAlongSpline == DirectionAlongSpline.ForwardAlongSpline;
                // Number and direction must both match, since lanes of the two directions are told
                // apart by both.
                Assert.True(
                    lanes.Any(lane => lane.RoadLine == line.RoadLine && lane.IsForwardAlongSpline == isForward),
                    $"{where}: the road has no such lane."
                );
                Assert.True(line.SpawnDistancesBetweenCars.Count > 0, $"{where}: there are no gaps.");

                // A gap is a range from X to Y. For a gap of 30 to 80 m the longest is 80 and the
                // spread 50, so a spawn range from 300 to 340 m is too short for it.
                var longest = line.SpawnDistancesBetweenCars.Max(static gap => gap.Y);
                var widestSpread = line.SpawnDistancesBetweenCars.Max(static gap => gap.Y - gap.X);
                // Three spawn ranges are held to the same rules: the usual one, the one during the
                // countdown and the one for opposite movement.
                foreach (
                    var (start, finish) in ((float, float)[])
                        [
                            (line.StartSpawnOffset, line.FinishSpawnOffset),
                            (line.StartSpawnOffsetWhileCountdown, line.FinishSpawnOffsetWhileCountdown),
                            (line.OppositeMovementStartSpawnOffset, line.OppositeMovementFinishSpawnOffset),
                        ]
                )
                {
                    // A car more than half a lap ahead counts as behind, and would be removed and spawned again for ever.
                    Assert.True(
                        start + longest <= half,
                        $"{where}: a car may appear {start + longest} m ahead, and half a lap is {half} m."
                    );
                    Assert.True(finish - start >= widestSpread, $"{where}: between {start} and {finish} m no second car follows.");
                }
            }
        }
    }

    [Theory]
    [InlineData("coast")]
    [InlineData("city")]
    [InlineData("canyon")]
    public void The_start_grid_lies_in_lanes_that_traffic_leaves_clear(string key)
    {
        var host = TestGame.Create();
        GameContent.Register(host.Assets);
        var data = host.Assets.Load<StaticDataConfig>(StaticDataConfig.Address).Asset!;
        var road = MapList.Places.Single(place => place.Key == key).Road;
        var lanes = RoadLanes.Of(road).RoadSegments[0].Lines.Where(static lane => lane.IsForwardAlongSpline);

        var grid = data.Vector3List.Where(static entry => entry.Key.EndsWith("_spawn_offset")).ToList();
        Assert.NotEmpty(grid);
        // Grid places are relative to the road's start offset: with an offset of 4 m, a lane at
        // 5.5 m matches a place at X 1.5, give or take 0.3 m.
        Assert.All(grid, place => Assert.Contains(lanes, lane => MathF.Abs(lane.OffsetX - road.StartOffset - place.Value.X) < 0.3f));
        // During the countdown, traffic must begin at least 60 m ahead, beyond the grid, and no
        // more than 350 m.
        Assert.All(
            MapTraffic.Of(road).BattleModeSpawnConfig.CreateLinesSpawnConfigs(),
            static line => Assert.InRange(line.StartSpawnOffsetWhileCountdown, 60, 350)
        );
    }

    private static IEnumerable<(string Name, List<BackgroundCarSpawnForRoadLineConfigEntity> Lines)> SetUps(string key, float half)
    {
        var host = TestGame.Create();
        GameContent.Register(host.Assets);
        var data = host.Assets.Load<StaticDataConfig>(StaticDataConfig.Address).Asset!;
        // Hashes begin with the key of their place, so this takes the first map of the place,
        // whatever its time of day.
        var map = data.RaceMapConfigs.First(config => config.MapHash.StartsWith(key));
        var traffic = host.Assets.Load<TrafficConfig>(map.ControlVariant.TrafficConfigAddress).Asset!;

        foreach (var complexity in (float[])[0, 1])
        {
            foreach (var preset in Enum.GetValues<TrafficDensityPreset>().Except([TrafficDensityPreset.None]))
            {
                var multiplier = data.TrafficPresetConfig!.GetDistanceMultiplierForPreset(preset);
                var lines = traffic.FreeRideSpawnConfig.CreateLinesSpawnConfigs(complexity, half);
                // Changes the lines in place: the results of the calls are dropped and the same
                // list is yielded below.
                foreach (var line in lines)
                    line.MultiplyEndSpawnRangeDistanceWithCap(multiplier, half).MultiplyDistanceBetweenCars(multiplier);
                // Sets are built one at a time, as the caller asks for them, and the name goes
                // into its messages.
                yield return ($"Free ride, {preset}, complexity {complexity}", lines);
            }
        }

        // Battles and weaving only take place on highways.
        if (!map.IsHighway)
            yield break;
        yield return ("Weaving", traffic.TrafficWeaveSpawnConfig.CreateLinesSpawnConfigs(1, half));
        var battle = data.BattleModeConfig!;
        foreach (var byWins in battle.TrafficDistanceMultiplierFromWinsCountAbVariants.GetArrayForAbVariant(0))
        {
            // Takes the plain multiplier and the one at the far end of the speed curve, which an
            // input of float.MaxValue is meant to reach. With 0.8 for the wins and 0.5 at that
            // end, the battles use 0.8 and 0.4.
            foreach (var bySpeed in (float[])[1, battle.TrafficDensityMultiplierFromMaxSpeed.Evaluate(float.MaxValue)])
                yield return (
                    $"Battle, multiplier {byWins * bySpeed}",
                    traffic.BattleModeSpawnConfig.CreateLinesSpawnConfigs(byWins * bySpeed, half)
                );
        }
    }
}
