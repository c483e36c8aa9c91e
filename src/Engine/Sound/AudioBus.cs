namespace Slipline.Engine.Sound;

/// <summary>A group of sounds with a common volume, pitch and low-pass. The values of parent buses apply as well.</summary>
public sealed class AudioBus(string name, AudioBus? parent = null)
{
    /// <summary>Cut-off in hertz at which a low-pass is inaudible.</summary>
    public const float Open = 22000;

    public const float SilentVolume = -80;

    public string Name { get; } = name;

    /// <summary>In decibels: 0 as recorded, -80 silent.</summary>
    public float Volume { get; set; }

    /// <summary>1 as recorded, 2 an octave higher and twice as fast.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>Cut-off in hertz, above which sounds fade.</summary>
    public float Lowpass { get; set; } = Open;

    /// <summary>While that bus is open, this one loses a share of its gain.</summary>
    public (AudioBus Bus, float Share)? GivesWayTo { get; init; }

    /// <summary>Combined volume factor of this bus and its parents.</summary>
    public float Gain =>
        Volume <= SilentVolume
            ? 0
            : MathF.Pow(10, Volume / 20) * (parent?.Gain ?? 1) * (GivesWayTo is var (bus, share) ? 1 - share * MathF.Min(1, bus.Gain) : 1);
    public float TotalPitch => Pitch * (parent?.TotalPitch ?? 1);
    public float TotalLowpass => MathF.Min(Lowpass, parent?.TotalLowpass ?? Open);
}
