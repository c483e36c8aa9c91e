namespace Slipline.Game.Vehicle;

/// <summary>The thud of a car that comes down on the road after a crash.</summary>
public static class LandingSound
{
    private const float MinVolume = 0.2f;
    private const float MaxVolume = 0.8f;

    /// <param name="strength">From 0 to 1.</param>
    public static void Play(SceneObject car, float strength)
    {
        var settings = Torvik_Settings.Of(car.Host);
        if (settings.crashClips.Count > 0)
            Torvik_Core.NewAudioSource(
                settings.audioMixer,
                car,
                "Landing",
                10,
                90,
                settings.maxCrashSoundVolume * float.Lerp(MinVolume, MaxVolume, strength),
                settings.crashClips[0],
                loop: false,
                playNow: true,
                destroyAfterFinished: true
            );
    }
}
