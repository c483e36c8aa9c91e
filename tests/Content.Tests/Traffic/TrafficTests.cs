namespace Slipline.Content.Tests.Traffic;

public class TrafficTests
{
    [Theory]
    [InlineData("coast", 180, 20)]
    [InlineData("harbour", 60, 10)]
    public void A_player_at_150_finds_a_gap_in_traffic_that_drives_sensibly(string map, float seconds, int leastCars)
    {
        var drive = new TrafficDrive(map, 150);
        var watch = new TrafficWatch(drive);
        watch.Run(seconds);
        Assert.True(watch.Complaints.Count == 0, string.Join('\n', watch.Complaints));
        Assert.InRange(watch.AverageCars, leastCars, 60);
        Assert.InRange(drive.Driver.SecondsWithoutGap, 0, seconds / 30);
    }

    [Theory]
    [InlineData(90, 2)]
    [InlineData(180, 2)]
    [InlineData(90, 7)]
    [InlineData(180, 6)]
    public void A_car_that_was_thrown_about_finds_its_way_again(float turn, float offset)
    {
        var drive = new TrafficDrive("coast", 100);
        drive.Race.Host.RunFrames(500);
        drive.Stop();
        var car = drive.Cars.Where(static car => car.isMovingForwardAlongSpline).MinBy(drive.AheadOf)!;
        var (place, rotation) = drive.Map.PlaceAt(drive.Driver.Distance + 60, offset);
        car.Rigidbody.Teleport(place + Vector3.UnitY * 0.1f, rotation * Angles.FromEuler(0, turn, 0));
        car.isRelocated = true;
        drive.Race.Host.RunFrames(600);
        Assert.InRange(Angles.Between(car.SplineForward, car.Forward), 0, 10);
        Assert.Equal(car.SplineTargetOffsetX, car.SplineOffsetX, 0.8f);
        Assert.InRange(car.SimpleCarController.SpeedKmh, 30, 110);
    }
}
