using Slipline.Engine.Sound;

namespace Slipline.Game.Presentation;

/// <summary>The mixer, and the player's two volumes. Volumes range from 0 to 1.</summary>
public interface ISoundService
{
    AudioMixer HostAudioMixer { get; }
    AudioBus MusicAudioMixer { get; }
    AudioBus SoundAudioMixer { get; }

    /// <summary>Sets the volume of everything. It is not saved.</summary>
    void SetGlobalVolume(float volume01);

    float GetSavedSoundVolume01();
    void SaveSoundVolume01(float volume01);
    float GetSavedMusicVolume01();
    void SaveMusicVolume01(float volume01);
}
