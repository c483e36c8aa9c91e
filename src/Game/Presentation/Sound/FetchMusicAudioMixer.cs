using Slipline.Engine.Sound;

namespace Slipline.Game.Presentation;

/// <summary>Routes the audio source on the same object through the music bus.</summary>
public sealed class FetchMusicAudioMixer : Component
{
    private ISoundService _soundService = null!;

    public void SetDependencies(ISoundService soundService) => _soundService = soundService;

    protected override void OnStart() => SceneObject.Require<AudioSource>().Bus = _soundService.MusicAudioMixer;
}
