using Slipline.Engine.Assets;
using Slipline.Engine.Sound;

namespace Slipline.Game.Presentation;

/// <summary>Plays the race's clips through the sound bus.</summary>
public sealed class RaceSpeaker(SoundWorld sound, AssetRegistry assets, ISoundService? soundService = null)
{
    private const float FullVolumeMeters = 40;

    /// <summary>Level of all clips beside engines and music.</summary>
    private const float Level = 0.6f;

    /// <summary>Semitones of a scale, so that the tones of a growing combo form a tune.</summary>
    private static readonly int[] Scale = [0, 3, 5, 7, 10, 12, 15, 17, 19, 22, 24];

    public RaceClips Clips => field ??= RaceClips.Load(assets);

    public static float Climb(int step) => MathF.Pow(2, Scale[Math.Clamp(step, 0, Scale.Length - 1)] / 12f);

    public void Play(AudioClip? clip, float volume = 1, float pitch = 1)
    {
        if (clip != null)
            sound.PlayOnce(clip, soundService?.SoundAudioMixer, Level * volume, pitch);
    }

    /// <summary>Plays a random clip from the direction of a place, but without loss of volume by distance.</summary>
    public void PlayAnyFrom(Vector3 position, IReadOnlyList<AudioClip> clips, float volume, float pitch = 1)
    {
        if (clips.Count == 0)
            return;
        var clip = clips.GetRandomElement(RandomSource.Looks);
        pitch *= RandomSource.Looks.Range(0.92f, 1.08f);
        var voice = sound.PlayOnceAt(position, clip, soundService?.SoundAudioMixer, Level * volume, pitch);
        voice.MinDistance = FullVolumeMeters;
        voice.Doppler = 0;
    }
}
