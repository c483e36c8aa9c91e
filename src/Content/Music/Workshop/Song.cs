using Slipline.Content.Sounds;

namespace Slipline.Content.Music;

/// <summary>The timing of a looped piece, in bars of four beats. Notes that ring beyond its end continue at its start.</summary>
public sealed class Song
{
    /// <summary>The length is a multiple of this, so that the encoded loop has no gap.</summary>
    public const int Packet = 960;

    public Song(float tempo, int bars)
    {
        Beats = bars * 4;
        Length = (int)MathF.Round(Beats * 60 / tempo * SampleBuffer.Rate / Packet) * Packet;
    }

    public int Beats { get; }

    /// <summary>The length in samples.</summary>
    public int Length { get; }

    /// <summary>The length of a beat, in seconds.</summary>
    public float Beat => Length / (float)Beats / SampleBuffer.Rate;

    public int SampleAt(float beat) => (int)(beat * Length / Beats);
}
