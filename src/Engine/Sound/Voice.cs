namespace Slipline.Engine.Sound;

/// <summary>One sound that plays now. Change what it is at any time; what reaches the listener's ears is worked out once a frame.</summary>
public sealed class Voice
{
    public AudioClip? Clip { get; set; }

    /// <summary>Heard in place of a clip; it ends only when it is stopped.</summary>
    public IAudioStream? Stream { get; set; }

    public AudioBus? Bus { get; set; }
    public float Volume { get; set; }
    public float Pitch { get; set; }
    public bool Loops { get; set; }

    /// <summary>Comes from a place in the world; otherwise it is heard alike everywhere.</summary>
    public bool IsPositional { get; set; }
    public Vector3 Position { get; set; }
    public Vector3 Velocity { get; set; }

    /// <summary>Metres within which it is as loud as recorded, and after which it soon falls silent.</summary>
    public float MinDistance { get; set; }
    public float MaxDistance { get; set; }

    /// <summary>0 keeps the pitch of what rushes past, 1 is as in nature.</summary>
    public float Doppler { get; set; }

    public bool IsPlaying { get; internal set; }

    /// <summary>It was stopped before its end: what is left of it must not be heard.</summary>
    public bool WasCut { get; internal set; }

    /// <summary>Seconds into the clip.</summary>
    public float Time { get; set; }

    /// <summary>What the listener hears of it.</summary>
    public ListenerMix Heard { get; internal set; }

    /// <summary>Counts the starts, so that the sound card notices one that follows a stop within a frame.</summary>
    public int Start { get; internal set; }

    /// <summary>The sound card's number for it; 0: it has none.</summary>
    public int CardVoice { get; set; }

    internal bool IsPooled { get; set; }

    internal void Reset()
    {
        (Clip, Stream, Bus, Loops, IsPositional) = (null, null, null, false, false);
        (Volume, Pitch, Doppler, MinDistance, MaxDistance, Velocity) = (1, 1, 0.5f, 5, 300, default);
    }
}

/// <summary>A sound at the listener's ears. The place is as he sees it: x right, y up, z ahead.</summary>
public readonly record struct ListenerMix(float Gain, float Pitch, float Lowpass, Vector3 Place);
