using Slipline.Game.World.Traffic;

namespace Slipline.Content.Tests.Traffic;

public class TrafficTests
{
    [Theory]
    [InlineData("coast", TrafficDensityPreset.Moderate)]
    public void Three_minutes_at_150_through_traffic(string map, TrafficDensityPreset density)
    {
        var drive = new TrafficDrive(map, 150, density);
        var watch = new TrafficWatch(drive);
        watch.Run(180);
        Assert.True(watch.Complaints.Count == 0, string.Join('\n', watch.Complaints));
        Assert.InRange(watch.AverageCars, 20, 60);
    }
}
