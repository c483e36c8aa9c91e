namespace Slipline.Engine.Sound;

/// <summary>A group of sounds that are made louder, higher or duller together. What is set above it counts as well.</summary>
public sealed class AudioBus(string name, AudioBus? parent = null)
{
    /// <summary>Hertz from which a low-pass is no longer heard.</summary>
    public const float Open = 22000;

    public const float SilentVolume = -80;

    public string Name { get; } = name;

    /// <summary>Decibels: 0 as recorded, -80 silent.</summary>
    public float Volume { get; set; }

    /// <summary>1 as recorded, 2 an octave higher and twice as fast.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>Hertz above which sounds fade away.</summary>
    public float Lowpass { get; set; } = Open;

    /// <summary>The factor that this bus and all above it put on a sound's samples.</summary>
    public float Gain => Volume <= SilentVolume ? 0 : MathF.Pow(10, Volume / 20) * (parent?.Gain ?? 1);
    public float TotalPitch => Pitch * (parent?.TotalPitch ?? 1);
    public float TotalLowpass => MathF.Min(Lowpass, parent?.TotalLowpass ?? Open);
}
