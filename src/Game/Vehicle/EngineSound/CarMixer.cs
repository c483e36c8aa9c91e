using Slipline.Engine.Sound;

namespace Slipline.Game.Vehicle;

/// <summary>Sends the engine's sound where all sounds of cars go, and knows who listens.</summary>
public sealed class EngineSound_AudioMixerAudioListenerProvider : Component, IEngineSoundMixerProvider
{
    public AudioBus? AudioMixer => Torvik_Settings.Of(Host).audioMixer;
    public AudioListener? AudioListener => ActiveAudioListener.Listener;
}

/// <summary>Sends the source beside it where all sounds of cars go.</summary>
public sealed class Torvik_AudioMixerAssigner : Component
{
    protected override void OnWake()
    {
        if (Get<AudioSource>() is { } source)
            source.Bus = Torvik_Settings.Of(Host).audioMixer;
    }
}
