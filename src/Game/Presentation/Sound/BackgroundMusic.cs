/*
 * Holds the music tracks of the game, where each track couples an audio source with its own
 * volume, so that callers start and fade it without knowing how loud it should be.
 */
namespace Slipline.Game.Presentation;

/// <summary>The sources of the game's music, each ready to play.</summary>
public sealed class BackgroundMusic(
    BackgroundMusic.Music dynamicMusic,
    BackgroundMusic.Music calmMusic,
    BackgroundMusic.Music midCalmMusic,
    BackgroundMusic.Music raceMusic
) : Component
{
    public Music DynamicMusic { get; } = dynamicMusic;
    public Music CalmMusic { get; } = calmMusic;
    public Music MidCalmMusic { get; } = midCalmMusic;
    public Music RaceMusic { get; } = raceMusic;

    public sealed class Music(AudioSourceExtended source, float volume)
    {
        public void Play() => source.Play(volume);

        /// <summary>
        /// The track's volume is the level that the fade ends at.
        /// </summary>
        public void PlayWithFadeIn(float duration) => source.PlayWithFadeIn(volume, duration);

        public void StopWithFadeOut(float duration) => source.StopWithFadeOut(duration);
    }
}
