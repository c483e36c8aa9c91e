using Slipline.Engine.Sound;

namespace Slipline.Game.Vehicle;

/// <summary>Routes the engine's sound to the audio bus of all cars, and provides the listener.</summary>
public sealed class EngineSound_AudioMixerAudioListenerProvider : Component, IEngineSoundMixerProvider
{
    public AudioBus? AudioMixer => Torvik_Settings.Of(Host).audioMixer;
    public AudioListener? AudioListener => ActiveAudioListener.Listener;
}

/// <summary>Routes the audio source on the same object to the audio bus of all cars.</summary>
public sealed class Torvik_AudioMixerAssigner : Component
{
    protected override void OnWake()
    {
        if (Get<AudioSource>() is { } source)
            source.Bus = Torvik_Settings.Of(Host).audioMixer;
    }
}
