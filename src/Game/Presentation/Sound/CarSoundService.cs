/*
 * Sets the volume and pitch of all cars by writing exposed mixer parameters, at once or through
 * tweens. The last written volume and pitch are remembered, so that a new fade starts from what is
 * heard now. Volume and pitch each have one fade slot, and each new request kills the fade in its
 * slot before it takes over. Loading silences the cars, so they stay unheard until a volume is
 * set.
 */
using Slipline.Engine;
using Slipline.Engine.Motion;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>Volume and pitch of all cars. A new request replaces a running fade of its kind. Fades run on real time.</summary>
public interface ICarSoundService
{
    void SetVolume01(float volume01);
    Task SetVolume01Async(float volume01, float duration);

    /// <summary>An additional factor on the volume, for a listener inside the car.</summary>
    void SetFpvVolume(float volume01);

    /// <summary>1 is the natural pitch.</summary>
    void SetPitch(float pitch);
    Task SetPitchAsync(float pitch, float duration);

    /// <summary>Changes the pitch along a curve over real seconds.</summary>
    Task SetPitchAsync(Curve pitchFromDurationCurve);
}

public sealed class CarSoundService(ISoundService soundService, Tweens tweens, GameHost host, GameMixer? mixer = null)
    : ICarSoundService,
        IFirstPassLoader
{
    private float _volume01;
    private float _pitch = 1;
    private Tween? _volumeFade;
    private Tween? _pitchFade;

    public int LoadPriority => -99;

    public Task LoadAsync()
    {
        SetVolumeInMixer(0);
        // Without a game mixer there is no car bus to route to, and only the volume is set.
        if (mixer != null)
            Torvik_Settings.Of(host).audioMixer = mixer.Cars;
        return Task.CompletedTask;
    }

    public void SetVolume01(float volume01)
    {
        // A fade left running would overwrite this volume with its next step.
        _volumeFade?.Kill();
        SetVolumeInMixer(volume01);
    }

    public Task SetVolume01Async(float volume01, float duration)
    {
        _volumeFade?.Kill();
        // Starts at the last written volume: if a fade-in is interrupted at 0.4, a fade to 0 runs
        // from 0.4 and doesn't jump.
        _volumeFade = tweens.Play(Tween.Between(_volume01, volume01, duration, SetVolumeInMixer));
        return _volumeFade.Ended;
    }

    /// <summary>
    /// Has its own parameter, so it neither ends a volume fade nor changes the remembered volume.
    /// </summary>
    public void SetFpvVolume(float volume01) => soundService.HostAudioMixer.SetVolume(GameMixer.FpvCarVolume, volume01);

    public void SetPitch(float pitch)
    {
        _pitchFade?.Kill();
        SetPitchInMixer(pitch);
    }

    public Task SetPitchAsync(float pitch, float duration) => FadePitch(Tween.Between(_pitch, pitch, duration, SetPitchInMixer));

    public Task SetPitchAsync(Curve pitchFromDurationCurve)
    {
        var length = pitchFromDurationCurve.Duration;
        return FadePitch(
            Tween.Between(0, length, length, second => SetPitchInMixer(pitchFromDurationCurve.Evaluate(second))).Eased(Ease.Linear)
        );
    }

    private Task FadePitch(Tween fade)
    {
        _pitchFade?.Kill();
        _pitchFade = tweens.Play(fade);
        return fade.Ended;
    }

    private void SetVolumeInMixer(float volume01)
    {
        // Fades write through here too, which keeps the remembered value current in the middle of
        // a fade.
        _volume01 = volume01;
        soundService.HostAudioMixer.SetVolume(GameMixer.CarVolume, volume01);
    }

    private void SetPitchInMixer(float pitch)
    {
        _pitch = pitch;
        soundService.HostAudioMixer.Set(GameMixer.CarPitch, pitch);
    }
}
