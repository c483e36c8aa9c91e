using Slipline.Content.Sounds;

namespace Slipline.Content.Music;

/// <summary>The time of a piece that is played round and round: bars of four beats. What rings on at its end is heard at its start.</summary>
public sealed class Song
{
    /// <summary>The length is a whole number of these, so that it can be packed without a gap.</summary>
    public const int Packet = 960;

    public Song(float tempo, int bars)
    {
        Beats = bars * 4;
        Length = (int)MathF.Round(Beats * 60 / tempo * SampleBuffer.Rate / Packet) * Packet;
    }

    public int Beats { get; }

    /// <summary>In samples.</summary>
    public int Length { get; }

    /// <summary>Seconds.</summary>
    public float Beat => Length / (float)Beats / SampleBuffer.Rate;

    public int SampleAt(float beat) => (int)(beat * Length / Beats);
}
