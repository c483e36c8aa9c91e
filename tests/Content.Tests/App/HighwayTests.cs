/*
 * Rides two maps for 35 seconds each with a bold driver in moderate traffic and bounds its hits,
 * mean speed and close passes.
 */
using Slipline.Game.World;

namespace Slipline.Content.Tests.App;

/// <summary>A short version of the benchmark "highways".</summary>
public sealed class HighwayTests
{
    [Theory]
    [InlineData("city")]
    [InlineData("canyon")]
    public void The_bold_driver_finds_a_way_through_the_traffic(string map)
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path, AllRoadsOpen.Bind);
        // The lambda below hands out this same instance, so it can be read after the ride.
        var meter = new PaceMeter(RacingDriver.Bold());

        var pay = RidePay.Of(game, new("bold", AllRoadsOpen.IndexOf(map), TrafficDensityPreset.Moderate, () => meter), seconds: 35);

        Assert.InRange(meter.Hits, 0, 1);
        Assert.InRange(meter.MeanKmh, 90, meter.TopKmh);
        Assert.InRange(pay.ClosePasses, 2, 40);
    }
}
