namespace Slipline.Engine.Sound;

/// <summary>One playing sound. Its properties may change at any time, and <see cref="Heard"/> is updated once a frame.</summary>
public sealed class Voice
{
    public AudioClip? Clip { get; set; }

    /// <summary>Plays in place of a clip, until it is stopped.</summary>
    public IAudioStream? Stream { get; set; }

    public AudioBus? Bus { get; set; }
    public float Volume { get; set; }
    public float Pitch { get; set; }
    public bool Loops { get; set; }

    /// <summary>Heard from a position in the world; otherwise equally loud everywhere.</summary>
    public bool IsPositional { get; set; }
    public Vector3 Position { get; set; }
    public Vector3 Velocity { get; set; }

    /// <summary>Distance in metres up to which the sound has its full volume. Beyond it, the sound soon fades to silence.</summary>
    public float MinDistance { get; set; }
    public float MaxDistance { get; set; }

    /// <summary>Strength of the Doppler effect: 0 is none, 1 is natural.</summary>
    public float Doppler { get; set; }

    public bool IsPlaying { get; internal set; }

    /// <summary>The voice was stopped before its end, so that its buffered sound must not play.</summary>
    public bool WasCut { get; internal set; }

    /// <summary>Position in the clip, in seconds.</summary>
    public float Time { get; set; }

    /// <summary>The sound as the listener hears it.</summary>
    public ListenerMix Heard { get; internal set; }

    /// <summary>Increases with each start, so that the sound card notices a restart within one frame.</summary>
    public int Start { get; internal set; }

    /// <summary>The sound card's number for this voice; 0 if it has none.</summary>
    public int CardVoice { get; set; }

    /// <summary>The last start whose stream the sound card has begun. After a silence, that stream goes on instead of starting again.</summary>
    public int StreamedStart { get; set; }

    /// <summary>Started since the last frame, so that the sound card has not heard of it yet.</summary>
    internal bool IsNew { get; set; }

    internal bool IsPooled { get; set; }

    internal void Reset()
    {
        Clip = null;
        Stream = null;
        Bus = null;
        Loops = false;
        IsPositional = false;
        Volume = 1;
        Pitch = 1;
        Doppler = 0.5f;
        MinDistance = 5;
        MaxDistance = 300;
        Velocity = default;
    }
}

/// <summary>A sound as the listener hears it. The place is relative to the listener: x right, y up, z ahead.</summary>
public readonly record struct ListenerMix(float Gain, float Pitch, float Lowpass, Vector3 Place);
