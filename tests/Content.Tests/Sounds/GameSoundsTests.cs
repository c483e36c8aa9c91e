/*
 * Loads each listed sound and checks its samples for loudness, offset from zero and clicks at the
 * ends.
 */
using Slipline.Content.Sounds;

namespace Slipline.Content.Tests.Sounds;

public class GameSoundsTests
{
    /// <summary>Clips that are played in a loop.</summary>
    private static readonly string[] Loops = ["road/", "traffic/car", "traffic/van", "traffic/truck"];

    public static TheoryData<string> Names => [.. GameSounds.All.Select(static sound => sound.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Every_sound_is_audible_undistorted_and_clean_at_its_ends(string name)
    {
        var clip = GameSounds.Load(name);
        var samples = clip.Samples;
        // The cast comes first because the absolute value of -32768 does not fit into 16 bits.
        int peak = samples.Max(static sample => Math.Abs((int)sample));
        Assert.InRange(peak / 32768f, 0.1f, 0.99f);
        Assert.InRange(Math.Abs(samples.Average(static sample => (double)sample)) / 32768, 0, 0.005);

        // Neighbours are clip.Channels apart, so a sample is compared with the previous one of its
        // own channel.
        var largestStep = Enumerable
            .Range(clip.Channels, samples.Length - clip.Channels)
            .Max(i => Math.Abs(samples[i] - samples[i - clip.Channels]));
        // A loop jumps from its last frame to its first, which may be no bigger a step than those
        // inside the clip.
        var seam = Math.Abs(samples[0] - samples[^clip.Channels]);
        if (Loops.Any(name.StartsWith))
            Assert.InRange(seam, 0, largestStep);
        else
            Assert.InRange(Math.Abs((int)samples[^1]), 0, peak / 50);
    }
}
