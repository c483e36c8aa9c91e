using Slipline.Engine.Sound;

namespace Slipline.Content.Sounds;

/// <summary>The samples of a sound, mono or stereo, with the operations to build it.</summary>
public sealed class SampleBuffer
{
    public const int Rate = 48000;

    public SampleBuffer(float seconds, int channels = 1)
    {
        Channels = new float[channels][];
        for (var i = 0; i < channels; i++)
            Channels[i] = new float[(int)(seconds * Rate)];
    }

    public float[][] Channels { get; private set; }
    public int Length => Channels[0].Length;
    public float[] Left => Channels[0];
    public float[] Right => Channels[^1];

    /// <summary>Adds a sound given as a function of the seconds since its start.</summary>
    public SampleBuffer Add(Func<float, float> sound, float gain = 1, float start = 0, float pan = 0)
    {
        var first = (int)(start * Rate);
        for (var i = Math.Max(0, first); i < Length; i++)
            Mix(i, gain * sound((i - first) / (float)Rate), pan);
        return this;
    }

    /// <summary>Adds another buffer.</summary>
    public SampleBuffer Add(SampleBuffer other, float gain = 1, float start = 0, float pan = 0)
    {
        var first = (int)(start * Rate);
        for (var i = Math.Max(0, -first); i < other.Length && first + i < Length; i++)
        {
            if (other.Channels.Length == 1)
                Mix(first + i, gain * other.Left[i], pan);
            else
                for (var channel = 0; channel < Channels.Length; channel++)
                    Channels[channel][first + i] += gain * other.Channels[channel][i];
        }
        return this;
    }

    /// <summary>Pans a sample between left (-1) and right (1) at constant power.</summary>
    public void Mix(int at, float sample, float pan = 0)
    {
        if (Channels.Length == 1)
        {
            Left[at] += sample;
            return;
        }
        var angle = (pan + 1) * MathF.PI / 4;
        Left[at] += sample * MathF.Cos(angle) * MathF.Sqrt(2);
        Right[at] += sample * MathF.Sin(angle) * MathF.Sqrt(2);
    }

    public SampleBuffer Each(Func<float, float> change)
    {
        foreach (var channel in Channels)
            for (var i = 0; i < channel.Length; i++)
                channel[i] = change(channel[i]);
        return this;
    }

    public SampleBuffer Fade(float inSeconds, float outSeconds)
    {
        foreach (var channel in Channels)
        {
            for (var i = 0; i < channel.Length; i++)
                channel[i] *=
                    Math.Clamp(i / (inSeconds * Rate + 1), 0, 1) * Math.Clamp((channel.Length - 1 - i) / (outSeconds * Rate + 1), 0, 1);
        }
        return this;
    }

    /// <summary>Scales the samples to a peak level.</summary>
    public SampleBuffer Peak(float level = 0.9f)
    {
        var peak = Channels.Max(static channel => channel.Max(MathF.Abs));
        return peak > 0 ? Each(sample => sample * level / peak) : this;
    }

    /// <summary>Scales the average loudness to a level in decibels below full scale, and soft-clips the peaks.</summary>
    public SampleBuffer Loudness(float decibels)
    {
        var power = Channels.Average(static channel => channel.Average(static sample => (double)sample * sample));
        var gain = MathF.Pow(10, decibels / 20) / (float)Math.Sqrt(power + 1e-12);
        return Each(sample => Soften(sample * gain));
    }

    /// <summary>Cuts off the end and cross-fades it into the beginning, so that the rest loops without a click.</summary>
    public SampleBuffer Loop(float blendSeconds)
    {
        var blend = (int)(blendSeconds * Rate);
        var length = Length - blend;
        Channels =
        [
            .. Channels.Select(channel =>
            {
                var looped = channel[..length];
                for (var i = 0; i < blend; i++)
                {
                    var angle = MathF.PI / 2 * i / blend;
                    looped[i] = channel[i] * MathF.Sin(angle) + channel[length + i] * MathF.Cos(angle);
                }
                return looped;
            }),
        ];
        return this;
    }

    /// <summary>Converts the samples to a clip, without the silence at the end.</summary>
    public AudioClip ToClip(string name)
    {
        var last = Channels.Max(static channel => Array.FindLastIndex(channel, static sample => MathF.Abs(sample) > 0.0003f));
        var samples = new float[(last + 1) * Channels.Length];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = Channels[i % Channels.Length][i / Channels.Length];
        return AudioClip.From(name, Rate, Channels.Length, samples);
    }

    /// <summary>Soft clipping: quiet samples pass unchanged, loud ones stay below full scale.</summary>
    private static float Soften(float sample)
    {
        var size = MathF.Abs(sample);
        return size < 0.7f ? sample : MathF.CopySign(0.7f + 0.28f * MathF.Tanh((size - 0.7f) / 0.28f), sample);
    }
}
