/*
 * Loads one object with all the music tracks and forwards play and stop requests to them.
 * LoadIfNotLoadedAsync has to finish before any other method is called, since until then each of
 * them throws. The tracks are independent here: starting one doesn't stop another, so a caller
 * that changes the music has to fade out the old track itself.
 */
namespace Slipline.Game.Presentation;

/// <summary>Plays the background music, which has to be loaded first. Fades are in real seconds.</summary>
public interface IBackgroundMusicService
{
    bool IsLoaded { get; }
    Task LoadIfNotLoadedAsync();

    void PlayDynamicMusic();
    void StopDynamicMusic(float fadeOutDuration);
    void PlayCalmMusic();
    void PlayCalmMusic(float fadeInDuration);
    void StopCalmMusic(float fadeOutDuration);
    void PlayMidCalmMusic(float fadeInDuration);
    void StopMidCalmMusic(float fadeOutDuration);

    /// <summary>Plays the music of a race.</summary>
    void PlayRaceMusic(float fadeInDuration);
    void StopRaceMusic(float fadeOutDuration);
}

public sealed class BackgroundMusicService(IAssetProvider assetProvider, ISceneObjectInstantiator instantiator) : IBackgroundMusicService
{
    private const string BackgroundMusicAssetPath = "background_music";

    private BackgroundMusic? _backgroundMusic;

    public bool IsLoaded => _backgroundMusic != null;

    /// <summary>
    /// Every play and stop method goes through this property, so a call that comes too early fails
    /// with a clear message instead of a null reference.
    /// </summary>
    private BackgroundMusic Tracks => _backgroundMusic ?? throw new InvalidOperationException("The music is not loaded yet.");

    public async Task LoadIfNotLoadedAsync()
    {
        if (IsLoaded)
            return;
        // The holder is kept as long as the game runs.
        var (_, template) = await assetProvider.LoadRequiredAssetAsync<Template<BackgroundMusic>>(BackgroundMusicAssetPath);
        // Checked again after the wait, because a second call may have started before the first
        // one finished. Both then load the template, but only the first to get here creates the
        // object, so no track exists twice.
        _backgroundMusic ??= instantiator.InstantiateWithDependencies(template, instantiator.DefaultParent);
    }

    public void PlayDynamicMusic() => Tracks.DynamicMusic.Play();

    public void StopDynamicMusic(float fadeOutDuration) => Tracks.DynamicMusic.StopWithFadeOut(fadeOutDuration);

    public void PlayCalmMusic() => Tracks.CalmMusic.Play();

    public void PlayCalmMusic(float fadeInDuration) => Tracks.CalmMusic.PlayWithFadeIn(fadeInDuration);

    public void StopCalmMusic(float fadeOutDuration) => Tracks.CalmMusic.StopWithFadeOut(fadeOutDuration);

    public void PlayMidCalmMusic(float fadeInDuration) => Tracks.MidCalmMusic.PlayWithFadeIn(fadeInDuration);

    public void StopMidCalmMusic(float fadeOutDuration) => Tracks.MidCalmMusic.StopWithFadeOut(fadeOutDuration);

    public void PlayRaceMusic(float fadeInDuration) => Tracks.RaceMusic.PlayWithFadeIn(fadeInDuration);

    public void StopRaceMusic(float fadeOutDuration) => Tracks.RaceMusic.StopWithFadeOut(fadeOutDuration);
}
