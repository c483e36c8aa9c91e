/*
 * Turns a mixed track into its final form, in place, and returns the same track. Master cuts the
 * lowest bass, reshapes the tone and compresses, and only then measures the power, because each of
 * those steps changes it. The filters and the compressor carry state from sample to sample; Each
 * runs them over the loop's last seconds first, so that the start follows on from the end.
 */
using Slipline.Content.Sounds;
using Slipline.Engine.Sound;

namespace Slipline.Content.Music;

/// <summary>Brings a finished piece to the common loudness and compresses its dynamics slightly.</summary>
public static class Mastering
{
    public static Track Master(this Track track, float loudness = -16)
    {
        track.Filter(static _ => 34, keepsHigh: true);
        Lighten(track);
        Brighten(track);
        Press(track);
        var power = 0.0;
        for (var i = 0; i < track.Left.Length; i++)
            power += track.Left[i] * track.Left[i] + track.Right[i] * track.Right[i];
        // The target over the root mean square of both channels: -16 dB is 0.158, so a measured
        // 0.079 gives a gain of 2.
        var gain = MathF.Pow(10, loudness / 20) / (float)Math.Sqrt(power / track.Left.Length / 2);
        // Round needs only the current sample, so there is no state to warm up. It must follow the
        // gain, as its limits apply to the final level.
        return track.Each((_, left, right) => (Round(left * gain), Round(right * gain)), 0);
    }

    /// <summary>A low-shelf filter that takes 4 dB off the bass, so that the loudness lies where small speakers play too.</summary>
    private static void Lighten(Track track)
    {
        StateFilter leftBass = default,
            rightBass = default;
        leftBass.Set(180, 0.6f, SampleBuffer.Rate);
        rightBass.Set(180, 0.6f, SampleBuffer.Rate);
        track.Each((_, left, right) => (left - 0.4f * leftBass.Low(left), right - 0.4f * rightBass.Low(right)));
    }

    /// <summary>A high-shelf filter that raises the treble.</summary>
    private static void Brighten(Track track)
    {
        StateFilter leftAir = default,
            rightAir = default;
        leftAir.Set(2600, 0.6f, SampleBuffer.Rate);
        rightAir.Set(2600, 0.6f, SampleBuffer.Rate);
        track.Each((_, left, right) => (left + 0.8f * leftAir.High(left), right + 0.8f * rightAir.High(right)));
    }

    /// <summary>A compressor with a ratio of 2:1 above the average loudness.</summary>
    private static void Press(Track track)
    {
        // The shares of the gap closed per sample, for time constants of 12 ms upwards and 250 ms
        // downwards.
        var (rise, fall) = (1 - MathF.Exp(-1 / (0.012f * SampleBuffer.Rate)), 1 - MathF.Exp(-1 / (0.25f * SampleBuffer.Rate)));
        var average = 0.0;
        for (var i = 0; i < track.Left.Length; i++)
            average += MathF.Abs(track.Left[i]) + MathF.Abs(track.Right[i]);
        var limit = (float)(average / track.Left.Length);
        var level = limit;
        track.Each(
            (_, left, right) =>
            {
                var now = MathF.Abs(left) + MathF.Abs(right);
                level += (now > level ? rise : fall) * (now - level);
                // The square root halves the excess in decibels: at four times the limit (12 dB
                // over) the gain is 0.5, which leaves 6 dB. Both channels share it, so the stereo
                // balance holds.
                var gain = level > limit ? MathF.Sqrt(limit / level) : 1;
                return (left * gain, right * gain);
            }
        );
    }

    private static float Round(float sample)
    {
        const float free = 0.6f;
        const float most = 0.97f;
        var size = MathF.Abs(sample);
        // The curve leaves the straight part with the same slope, so there is no kink at 0.6. An
        // input of 1 becomes about 0.89, and larger ones approach 0.97.
        return size < free ? sample : MathF.CopySign(free + (most - free) * MathF.Tanh((size - free) / (most - free)), sample);
    }
}
