using Slipline.Content.Sounds;
using Slipline.Engine.Sound;

namespace Slipline.Content.Music;

/// <summary>The samples of one group of instruments for the whole loop of a song.</summary>
public sealed class Track(Song song)
{
    /// <summary>Effects process the last seconds first, so that echoes carry over from the loop's end to its start.</summary>
    private const int WarmUp = 5 * SampleBuffer.Rate;

    public Song Song { get; } = song;
    public float[] Left { get; } = new float[song.Length];
    public float[] Right { get; } = new float[song.Length];

    /// <summary>Side-chain ducking: lowers the track briefly at each beat of the bass drum.</summary>
    public Track Duck(IEnumerable<float> beats, float depth, float seconds = 0.16f)
    {
        var gains = new float[Song.Length];
        Array.Fill(gains, 1);
        foreach (var beat in beats)
        {
            var start = Song.SampleAt(beat);
            for (var i = 0; i < 4 * seconds * SampleBuffer.Rate; i++)
            {
                ref var gain = ref gains[(start + i) % gains.Length];
                gain = MathF.Min(gain, 1 - depth * Math.Min(1, i / 96f) * MathF.Exp(-i / (seconds * SampleBuffer.Rate)));
            }
        }
        return Each((i, left, right) => (left * gains[i], right * gains[i]), 0);
    }

    /// <summary>A ping-pong delay with a low-pass filter in its feedback.</summary>
    public Track Echo(float beats, float feedback, float share)
    {
        var delay = beats * Song.Beat * SampleBuffer.Rate;
        var (first, second) = (new DelayLine((int)delay + 2), new DelayLine((int)delay + 2));
        Smoother firstTone = default,
            secondTone = default;
        firstTone.Set(3200, SampleBuffer.Rate);
        secondTone.Set(3200, SampleBuffer.Rate);
        return Each(
            (_, left, right) =>
            {
                var (a, b) = (firstTone.Next(first.Read(delay)), secondTone.Next(second.Read(delay)));
                first.Write((left + right) / 2 + feedback * b);
                second.Write(a * feedback);
                return (left + share * a, right + share * b);
            }
        );
    }

    public Track Room(float share, float seconds, float size = 1.2f, float damping = 0.35f)
    {
        var room = new Reverb(seconds, size, damping, 0.02f);
        return Each(
            (_, left, right) =>
            {
                var (a, b) = room.Next(left, right);
                return (left + share * a, right + share * b);
            }
        );
    }

    /// <summary>A stereo chorus of two modulated copies.</summary>
    public Track Chorus(float share)
    {
        var line = new DelayLine(2400);
        return Each(
            (i, left, right) =>
            {
                line.Write((left + right) / 2);
                var turn = MathF.Tau * i / Song.Length * MathF.Round(0.55f * Song.Length / SampleBuffer.Rate);
                return (left + share * line.Read(900 + 260 * MathF.Sin(turn)), right + share * line.Read(1150 + 260 * MathF.Cos(turn)));
            }
        );
    }

    /// <summary>A low-pass or high-pass filter whose cutoff changes over the song.</summary>
    public Track Filter(Func<float, float> hertzAtBeat, bool keepsHigh = false)
    {
        StateFilter left = default,
            right = default;
        return Each(
            (i, l, r) =>
            {
                if (i % 64 == 0)
                {
                    var hertz = hertzAtBeat(i * (float)Song.Beats / Song.Length);
                    left.Set(hertz, 0.8f, SampleBuffer.Rate);
                    right.Set(hertz, 0.8f, SampleBuffer.Rate);
                }
                return keepsHigh ? (left.High(l), right.High(r)) : (left.Low(l), right.Low(r));
            }
        );
    }

    /// <summary>Lets sections differ in loudness: decibels from a bar on, in the order of the song.</summary>
    public Track Level(params (int Bar, float Decibels)[] sections)
    {
        Smoother gain = default;
        gain.Set(6, SampleBuffer.Rate);
        return Each(
            (i, left, right) =>
            {
                var bar = i * (float)Song.Beats / Song.Length / 4;
                var now = gain.Next(MathF.Pow(10, Array.FindLast(sections, section => section.Bar <= bar).Decibels / 20));
                return (left * now, right * now);
            }
        );
    }

    /// <summary>Mixes another track in at a loudness, in decibels below full scale, measured where it plays.</summary>
    public Track Mix(Track other, float loudness)
    {
        var gain = MathF.Pow(10, loudness / 20) / other.Loudness();
        for (var i = 0; i < Left.Length; i++)
            (Left[i], Right[i]) = (Left[i] + gain * other.Left[i], Right[i] + gain * other.Right[i]);
        return this;
    }

    public Track Each(Func<int, float, float, (float Left, float Right)> change, int warmUp = WarmUp)
    {
        for (var i = Left.Length - warmUp; i < Left.Length; i++)
            change(i, Left[i], Right[i]);
        for (var i = 0; i < Left.Length; i++)
            (Left[i], Right[i]) = change(i, Left[i], Right[i]);
        return this;
    }

    /// <summary>The average loudness over all beats that are not silent.</summary>
    private float Loudness()
    {
        var step = Song.SampleAt(1);
        var (sum, count) = (0.0, 0);
        for (var at = 0; at + step <= Left.Length; at += step)
        {
            var power = 0.0;
            for (var i = at; i < at + step; i++)
                power += Left[i] * Left[i] + Right[i] * Right[i];
            if (power / step < 1e-6)
                continue;
            (sum, count) = (sum + power / step / 2, count + 1);
        }
        return (float)Math.Sqrt(sum / Math.Max(1, count) + 1e-12);
    }
}
