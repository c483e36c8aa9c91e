/*
 * Checks damping, noise and angle helpers by their properties more than by exact results. Damping
 * is run frame by frame with its speed carried along by reference, noise is scanned in small
 * steps, and angles are compared in degrees.
 */
namespace Slipline.Engine.Tests.Maths;

public class SmoothingTests
{
    [Fact]
    public void Damping_arrives_without_overshoot_the_same_at_any_frame_rate()
    {
        static float After(float seconds, float frame)
        {
            float value = 0,
                speed = 0;
            // The margin keeps rounding in t from adding one frame too many.
            for (var t = 0f; t < seconds - 0.0001f; t += frame)
            {
                var next = Smoothing.Damp(value, 10, ref speed, 0.3f, frame);
                // The lower bound is the previous value, so a step backwards fails as well as an
                // overshoot.
                Assert.InRange(next, value, 10);
                value = next;
            }
            return value;
        }
        Assert.Equal(After(0.3f, 0.01f), After(0.3f, 0.05f), 2);
        Assert.Equal(10, After(2, 0.02f), 2);

        float limited = 0,
            velocity = 0;
        // 50 frames of 0.02 make one second, in which a limit of 5 allows a way of at most 5.
        for (var i = 0; i < 50; i++)
            limited = Smoothing.Damp(limited, 1000, ref velocity, 0.1f, 0.02f, maxSpeed: 5);
        Assert.InRange(limited, 4, 5);

        var turn = 0f;
        // The short way from 350 to 10 leads upwards through 360, so the result may exceed 360 and
        // is not wrapped.
        Assert.InRange(Smoothing.DampAngle(350, 10, ref turn, 0.1f, 0.02f), 350, 370);
        var drift = Vector3.Zero;
        // A smoothing time of zero reaches the target at once.
        Assert.Equal(Vector3.One, Smoothing.Damp(Vector3.Zero, Vector3.One, ref drift, 0, 1));
    }

    [Fact]
    public void Noise_is_smooth_lively_and_keeps_between_0_and_1()
    {
        float last = Noise.At(0, 100),
            least = 1,
            most = 0;
        for (var x = 0f; x < 200; x += 0.02f)
        {
            var now = Noise.At(x, 100);
            // A change of 0.06 over a step of 0.02 means a slope of at most 3.
            Assert.InRange(MathF.Abs(now - last), 0, 0.06f);
            (last, least, most) = (now, Math.Min(least, now), Math.Max(most, now));
        }
        Assert.InRange(least, 0, 0.25f);
        Assert.InRange(most, 0.75f, 1);
        Assert.NotEqual(Noise.At(-3.3f, 5.2f), Noise.At(3.3f, 5.2f));
    }

    /// <summary>
    /// Both half turns, to 180 and to -180, give +180.
    /// </summary>
    [Theory]
    [InlineData(350, 10, 20)]
    [InlineData(10, 350, -20)]
    [InlineData(0, 180, 180)]
    [InlineData(0, -180, 180)]
    public void The_short_way_between_angles(float from, float to, float delta) => Assert.Equal(delta, Angles.Delta(from, to), 3);

    [Fact]
    public void Signed_angles_and_headings_turn_right_when_positive()
    {
        Assert.Equal(90, Angles.Signed(Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY), 3);
        Assert.Equal(-90, Angles.Signed(Vector3.UnitZ, -Vector3.UnitX, Vector3.UnitY), 3);
        Assert.Equal(120, Angles.Heading(Angles.FromEuler(40, 120, 20)), 3);
        // Looking straight up or down, the forward vector has no horizontal part to read a heading
        // from, yet the heading must still come out.
        Assert.Equal(30, Angles.Heading(Angles.FromEuler(90, 30, 0)), 1);
        Assert.Equal(30, Angles.Heading(Angles.FromEuler(-90, 30, 0)), 1);
    }
}
