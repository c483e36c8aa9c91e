using Slipline.Engine.Drawing;

namespace Slipline.Engine.Sound;

/// <summary>Plays the voices on the player's speakers.</summary>
public interface ISoundCard
{
    /// <summary>Called once a frame with all playing voices.</summary>
    void Play(IReadOnlyList<Voice> voices);
}

/// <summary>
/// All playing sounds. They start, advance and end here even without a sound card, which reads them after each frame.
/// Everything runs on real time.
/// </summary>
public sealed class SoundWorld(DrawingWorld drawing)
{
    private const float SpeedOfSound = 343;

    /// <summary>In m/s. Anything faster was teleported, and gets no Doppler effect.</summary>
    private const float MaxSpeed = 200;

    /// <summary>Distance in metres over which the air halves the range of high frequencies.</summary>
    private const float AirAbsorptionDistance = 90;

    private readonly List<Voice> _voices = [];
    private readonly List<AudioListener> _listeners = [];
    private readonly Stack<Voice> _pool = [];
    private Vector3 _ear;
    private Vector3 _earVelocity;

    /// <summary>The voices that are playing.</summary>
    public IReadOnlyList<Voice> Voices => _voices;

    /// <summary>Plays the voices. Without a card the game runs silently.</summary>
    public ISoundCard? Card { get; set; }

    /// <summary>Plays a clip once, equally loud everywhere. The voice is reused after it has ended.</summary>
    public Voice PlayOnce(AudioClip clip, AudioBus? bus = null, float volume = 1, float pitch = 1)
    {
        var voice = _pool.TryPop(out var free) ? free : new Voice { IsPooled = true };
        voice.Reset();
        voice.Clip = clip;
        voice.Bus = bus;
        voice.Volume = volume;
        voice.Pitch = pitch;
        Start(voice);
        return voice;
    }

    /// <summary>Plays a clip once from a position in the world.</summary>
    public Voice PlayOnceAt(Vector3 position, AudioClip clip, AudioBus? bus = null, float volume = 1, float pitch = 1)
    {
        var voice = PlayOnce(clip, bus, volume, pitch);
        (voice.IsPositional, voice.Position) = (true, position);
        return voice;
    }

    public void Start(Voice voice)
    {
        voice.Time = 0;
        voice.Start++;
        if (!voice.IsPlaying)
            _voices.Add(voice);
        (voice.IsPlaying, voice.IsNew, voice.WasCut) = (true, true, false);
    }

    public void Stop(Voice voice) => (voice.IsPlaying, voice.WasCut) = (false, voice.IsPlaying);

    /// <summary>Velocity from two positions, smoothed because frame times vary.</summary>
    internal static Vector3 Speed(Vector3 before, Vector3 from, Vector3 to, float deltaTime)
    {
        if (deltaTime <= 0)
            return before;
        var now = (to - from) / deltaTime;
        return now.LengthSquared() > MaxSpeed * MaxSpeed ? Vector3.Zero : Vector3.Lerp(now, before, MathF.Exp(-deltaTime / 0.06f));
    }

    internal void Add(AudioListener listener) => _listeners.Add(listener);

    internal void Remove(AudioListener listener) => _listeners.Remove(listener);

    internal void Update(FrameClock clock)
    {
        var seconds = clock.UnscaledDeltaTime;
        var (ear, facing) =
            _listeners.Count > 0
                ? (_listeners[^1].Transform.Position, _listeners[^1].Transform.Rotation)
                : (drawing.Viewpoint.Position, drawing.Viewpoint.Rotation);
        _earVelocity = Speed(_earVelocity, _ear, ear, seconds);
        _ear = ear;
        var turn = Quaternion.Inverse(facing);

        var kept = 0;
        for (var i = 0; i < _voices.Count; i++)
        {
            var voice = _voices[i];
            if (voice.IsPlaying)
                voice.Heard = Hear(voice, turn);
            if (voice.IsPlaying && Advance(voice, seconds * voice.Heard.Pitch))
                _voices[kept++] = voice;
            else if (voice.IsPooled)
                _pool.Push(voice);
        }
        _voices.RemoveRange(kept, _voices.Count - kept);
        Card?.Play(_voices);
    }

    private static bool Advance(Voice voice, float seconds)
    {
        // The frame's time passed before the voice started. Counting it would end short sounds before the card has played them.
        if (voice.IsNew)
        {
            voice.IsNew = false;
            return true;
        }
        voice.Time += seconds;
        if (voice.Stream != null)
            return true;
        var length = voice.Clip?.Length ?? 0;
        if (voice.Time < length)
            return true;
        if (voice.Loops && length > 0)
            voice.Time %= length;
        else
            voice.IsPlaying = false;
        return voice.IsPlaying;
    }

    private ListenerMix Hear(Voice voice, Quaternion turn)
    {
        var (gain, pitch, lowpass) = (voice.Volume, voice.Pitch, AudioBus.Open);
        if (voice.Bus is { } bus)
            (gain, pitch, lowpass) = (gain * bus.Gain, pitch * bus.TotalPitch, bus.TotalLowpass);
        if (!voice.IsPositional)
            return new ListenerMix(gain, pitch, lowpass, Vector3.Zero);

        var way = voice.Position - _ear;
        var distance = way.Length();
        if (distance > voice.MinDistance)
            gain *= voice.MinDistance / distance * Math.Clamp(3 - 2 * distance / voice.MaxDistance, 0, 1);
        lowpass = MathF.Min(lowpass, AudioBus.Open / (1 + MathF.Max(0, distance - voice.MinDistance) / AirAbsorptionDistance));
        if (voice.Doppler > 0 && distance > 0.01f)
        {
            var direction = way / distance;
            var (listener, source) = (
                Vector3.Dot(_earVelocity, direction) * voice.Doppler,
                Vector3.Dot(voice.Velocity, direction) * voice.Doppler
            );
            pitch *= (SpeedOfSound + listener) / MathF.Max(SpeedOfSound / 3, SpeedOfSound + source);
        }
        return new ListenerMix(gain, pitch, lowpass, Vector3.Transform(way, turn));
    }
}
