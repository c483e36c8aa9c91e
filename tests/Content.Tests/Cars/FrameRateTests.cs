/*
 * Guards two traits of the driving simulation: lap results that barely depend on the frame rate,
 * and frames that allocate no memory.
 */
using Slipline.Content.Cars;
using Slipline.Tuning;

namespace Slipline.Content.Tests.Cars;

public class FrameRateTests
{
    [Fact]
    public void Cars_are_as_fast_at_every_frame_rate_and_repeat_themselves()
    {
        static Lap At(float framesPerSecond) => Lap.Drive(Redoubt.Car, framesPerSecond, share: 0.3f);
        var usual = At(60);
        Assert.InRange(usual.Widest, 0, 5);
        Assert.Equal(usual, At(60));
        // A ratio makes the tolerance relative: a usual lap of 50 s allows 49 to 51 s here.
        Assert.Equal(1, At(30).Seconds / usual.Seconds, 0.02f);
        Assert.Equal(1, At(140).Seconds / usual.Seconds, 0.02f);
    }

    [Fact]
    public void Steady_driving_allocates_nothing()
    {
        // The first six seconds run outside the measurement, so that one-time allocations at the
        // start are not counted.
        var track = new TestTrack(Vireo.Car);
        track.Push(0.4f, 0.7f, 6);
        Assert.Equal(0, Allocations.Of(() => track.Push(0.4f, 0.7f, 100 * track.FrameSeconds)));
    }
}
