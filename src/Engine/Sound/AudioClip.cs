using System.Runtime.InteropServices;

namespace Slipline.Engine.Sound;

/// <summary>A recorded sound in 16-bit samples. Stereo samples are interleaved, left first.</summary>
public sealed class AudioClip(string name, int sampleRate, int channels, short[] samples)
{
    public string Name { get; } = name;
    public int SampleRate { get; } = sampleRate;
    public int Channels { get; } = channels;
    public short[] Samples { get; } = samples;

    /// <summary>Length in seconds.</summary>
    public float Length => Samples.Length / Channels / (float)SampleRate;

    /// <summary>The sound card's copy of this clip.</summary>
    public object? CardCopy { get; set; }

    /// <summary>Converts samples between -1 and 1.</summary>
    public static AudioClip From(string name, int sampleRate, int channels, ReadOnlySpan<float> samples)
    {
        var rounded = new short[samples.Length];
        for (var i = 0; i < rounded.Length; i++)
            rounded[i] = (short)MathF.Round(Math.Clamp(samples[i], -1, 1) * short.MaxValue);
        return new AudioClip(name, sampleRate, channels, rounded);
    }

    /// <summary>Writes the clip as a WAV file.</summary>
    public void Write(Stream to)
    {
        using var writer = new BinaryWriter(to, System.Text.Encoding.ASCII, leaveOpen: true);
        var size = Samples.Length * sizeof(short);
        writer.Write("RIFF"u8);
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)Channels);
        writer.Write(SampleRate);
        writer.Write(SampleRate * Channels * sizeof(short));
        writer.Write((short)(Channels * sizeof(short)));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        writer.Write(MemoryMarshal.AsBytes<short>(Samples));
    }

    public static AudioClip Read(string name, Stream from)
    {
        using var reader = new BinaryReader(from, System.Text.Encoding.ASCII, leaveOpen: true);
        if (Word() != "RIFF" || reader.ReadInt32() < 0 || Word() != "WAVE")
            throw new InvalidDataException($"\"{name}\" is no WAV file.");
        int rate = 0,
            channels = 0,
            bits = 0;
        while (true)
        {
            var part = Word();
            var size = reader.ReadInt32();
            if (part == "data")
            {
                if (bits != 16 || channels is < 1 or > 2)
                    throw new InvalidDataException($"\"{name}\" has to have one or two channels of 16 bits.");
                var samples = new short[size / sizeof(short)];
                from.ReadExactly(MemoryMarshal.AsBytes(samples.AsSpan()));
                return new AudioClip(name, rate, channels, samples);
            }
            var content = reader.ReadBytes(size + (size & 1));
            if (part != "fmt ")
                continue;
            channels = BitConverter.ToInt16(content, 2);
            rate = BitConverter.ToInt32(content, 4);
            bits = BitConverter.ToInt16(content, 14);
        }

        string Word() => new(reader.ReadChars(4));
    }
}

/// <summary>Sound that is generated while it plays. It is called on the sound card's own thread.</summary>
public interface IAudioStream
{
    int SampleRate { get; }

    /// <summary>One, or two that are interleaved.</summary>
    int Channels => 1;

    /// <summary>
    /// Seconds that are generated in advance: short for sounds that react to the game, long for sounds that must not be
    /// interrupted.
    /// </summary>
    float Ahead => 0.08f;

    /// <summary>Fills the buffer with samples between -1 and 1.</summary>
    void Fill(Span<float> samples);

    /// <summary>Starts again from the beginning.</summary>
    void Restart() { }
}
