namespace Slipline.Engine.Sound;

/// <summary>Plays a clip or a generated stream from its object. It stops when the object is deactivated.</summary>
public sealed class AudioSource : Component, ILateUpdate
{
    private readonly Voice _voice = new();
    private Vector3 _place;

    public AudioSource() => _voice.Reset();

    public AudioClip? Clip
    {
        get => _voice.Clip;
        set => _voice.Clip = value;
    }
    public IAudioStream? Stream
    {
        get => _voice.Stream;
        set => _voice.Stream = value;
    }
    public AudioBus? Bus
    {
        get => _voice.Bus;
        set => _voice.Bus = value;
    }
    public float Volume
    {
        get => _voice.Volume;
        set => _voice.Volume = value;
    }
    public float Pitch
    {
        get => _voice.Pitch;
        set => _voice.Pitch = value;
    }
    public bool Loops
    {
        get => _voice.Loops;
        set => _voice.Loops = value;
    }

    /// <summary>Heard from the object's position; otherwise equally loud everywhere.</summary>
    public bool IsPositional
    {
        get => _voice.IsPositional;
        set => _voice.IsPositional = value;
    }
    public float MinDistance
    {
        get => _voice.MinDistance;
        set => _voice.MinDistance = value;
    }
    public float MaxDistance
    {
        get => _voice.MaxDistance;
        set => _voice.MaxDistance = value;
    }
    public float Doppler
    {
        get => _voice.Doppler;
        set => _voice.Doppler = value;
    }
    public float Time
    {
        get => _voice.Time;
        set => _voice.Time = value;
    }

    /// <summary>Plays whenever the object is activated.</summary>
    public bool PlaysAtOnce { get; set; }

    public bool IsPlaying => _voice.IsPlaying;

    public void Play()
    {
        if (!IsLive)
            return;
        _place = _voice.Position = Transform.Position;
        _voice.Velocity = Vector3.Zero;
        Host.Sound.Start(_voice);
    }

    public void Stop()
    {
        if (IsPlaying)
            Host.Sound.Stop(_voice);
    }

    public void LateUpdate()
    {
        if (!IsPlaying || !IsPositional)
            return;
        var place = Transform.Position;
        _voice.Velocity = SoundWorld.Speed(_voice.Velocity, _place, place, Host.Clock.UnscaledDeltaTime);
        _place = _voice.Position = place;
    }

    protected override void OnEnabled()
    {
        if (PlaysAtOnce)
            Play();
    }

    protected override void OnDisabled() => Stop();
}

/// <summary>The position from which the player hears. Without a listener, that is the camera's.</summary>
public sealed class AudioListener : Component
{
    protected override void OnEnabled() => Host.Sound.Add(this);

    protected override void OnDisabled() => Host.Sound.Remove(this);
}
