namespace Slipline.Content.Tests.Cars;

public class FrameRateTests
{
    /// <summary>Bends, a slide, and full throttle in between: where the car is in the end, and how fast.</summary>
    private static (Vector3 Place, float Way) Lap(float frameSeconds)
    {
        var track = new TestTrack("Vireo", frameSeconds: frameSeconds);
        var way = 0f;
        void Measure() => way += track.Car.Body.Velocity.Length() * frameSeconds;
        for (var i = 0; i < 4; i++)
        {
            track.Drive(4, gas: 1, each: Measure);
            track.Drive(1, steer: 0.6f, brake: 0.5f, each: Measure);
            track.Drive(1, steer: 1, gas: 1, handbrake: i == 2 ? 1 : 0, each: Measure);
            track.Drive(2, steer: -0.3f, gas: 1, each: Measure);
        }
        return (track.Car.Body.Position, way);
    }

    [Fact]
    public void Cars_are_as_fast_at_every_frame_rate_and_repeat_themselves()
    {
        var fine = Lap(1 / 60f);
        Assert.Equal(fine, Lap(1 / 60f));
        Assert.Equal(1, Lap(1 / 30f).Way / fine.Way, 0.02f);
        Assert.Equal(1, Lap(1 / 144f).Way / fine.Way, 0.02f);
    }

    [Fact]
    public void Steady_driving_allocates_nothing()
    {
        var track = new TestTrack("Vireo");
        track.Drive(6, steer: 0.2f, gas: 0.7f);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) track.Host.Frame(TestTrack.Step);
        // Less than the smallest object in every frame: now and then the runtime itself takes a little.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100 * 24 - 1);
    }
}
