/*
 * Keeps three levels on the host mixer: a global one that silences everything, and the player's
 * sound and music volumes, which are also stored in the save data. SoundService.LoadAsync sets the
 * global level to 0 and applies the stored volumes. EnableGlobalVolumeOnLoad raises the global
 * level to 1 in a later loading step.
 */
using Slipline.Engine.Sound;

namespace Slipline.Game.Presentation;

/// <summary>Applies the player's volumes. The game is muted until it has loaded.</summary>
public sealed class SoundService(ISaveLoad saveLoad, AudioMixer hostAudioMixer, AudioBus musicAudioMixer, AudioBus soundAudioMixer)
    : ISoundService,
        IFirstPassLoader
{
    private const float DefaultSavedVolume01 = 1;
    /// <summary>
    /// These keys address data that players already have: under a changed key the stored volume is
    /// not found and the default of 1 applies.
    /// </summary>
    private const string SoundVolumeSavedKey = "gbl.snd.volum";
    private const string MusicVolumeSavedKey = "gbl.musc.volum";

    /// <summary>
    /// Has to run before EnableGlobalVolumeOnLoad, because LoadAsync would otherwise set the global
    /// level back to 0.
    /// </summary>
    public int LoadPriority => -100;

    public AudioMixer HostAudioMixer => hostAudioMixer;
    public AudioBus MusicAudioMixer => musicAudioMixer;
    public AudioBus SoundAudioMixer => soundAudioMixer;

    public Task LoadAsync()
    {
        SetGlobalVolume(0);
        hostAudioMixer.SetVolume(GameMixer.SoundsVolume, GetSavedSoundVolume01());
        hostAudioMixer.SetVolume(GameMixer.MusicVolume, GetSavedMusicVolume01());
        return Task.CompletedTask;
    }

    public void SetGlobalVolume(float volume01) => hostAudioMixer.SetVolume(GameMixer.GlobalVolume, volume01);

    public float GetSavedSoundVolume01() => saveLoad.GetFloat(SoundVolumeSavedKey, DefaultSavedVolume01);

    public float GetSavedMusicVolume01() => saveLoad.GetFloat(MusicVolumeSavedKey, DefaultSavedVolume01);

    /// <summary>
    /// Stores and applies the value together, so that the mixer and the next load agree.
    /// </summary>
    public void SaveSoundVolume01(float volume01)
    {
        saveLoad.SetFloat(SoundVolumeSavedKey, volume01);
        hostAudioMixer.SetVolume(GameMixer.SoundsVolume, volume01);
    }

    public void SaveMusicVolume01(float volume01)
    {
        saveLoad.SetFloat(MusicVolumeSavedKey, volume01);
        hostAudioMixer.SetVolume(GameMixer.MusicVolume, volume01);
    }
}

/// <summary>Unmutes the game once everything is loaded.</summary>
public sealed class EnableGlobalVolumeOnLoad(ISoundService soundService) : IFirstPassLoader
{
    public int LoadPriority => 50012;

    public Task LoadAsync()
    {
        soundService.SetGlobalVolume(1);
        return Task.CompletedTask;
    }
}
