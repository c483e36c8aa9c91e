/*
 * Moves the cut-off frequency of a low-pass filter on the host mixer between open and muffled. The
 * base class counts applies against discards and owns the running tween; the two sealed classes
 * only supply the mixer key. Music and cars therefore have separate counters and can be muffled
 * independently.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Sound;

namespace Slipline.Game.Presentation;

/// <summary>Muffles sounds while at least one caller has applied the effect. Each apply needs its discard.</summary>
public interface IUnderwaterEffectService
{
    void ApplyUnderwaterEffect();
    void DiscardUnderwaterEffect();
}

public interface IMusicUnderwaterEffectService : IUnderwaterEffectService;

public interface ICarUnderwaterEffectService : IUnderwaterEffectService;

public abstract class UnderwaterEffectService(ISoundService soundService, Tweens tweens) : IUnderwaterEffectService
{
    private const float LowpassDefaultValue = AudioBus.Open;
    private const float LowpassUnderwaterEffectValue = 3000;
    private const float ChangeSeconds = 0.2f;

    private int _underwaterEffectCounter;
    private Tween? _change;

    protected abstract string GetMixerLowpassKey { get; }

    public void ApplyUnderwaterEffect()
    {
        if (++_underwaterEffectCounter > 0)
            TweenCutOffFrequency(LowpassUnderwaterEffectValue);
    }

    /// <summary>
    /// After two applies the first discard takes the counter from 2 to 1 and the sound stays
    /// muffled; the second takes it to 0 and opens the filter.
    /// </summary>
    public void DiscardUnderwaterEffect()
    {
        if (--_underwaterEffectCounter <= 0)
            TweenCutOffFrequency(LowpassDefaultValue);
    }

    /// <summary>
    /// The running tween is killed first, or two would write the same key. The new one starts from
    /// the mixer's present value, so a reversal halfway does not jump.
    /// </summary>
    private void TweenCutOffFrequency(float hertz)
    {
        _change?.Kill();
        var mixer = soundService.HostAudioMixer;
        _change = tweens.Play(
            Tween.Between(mixer.Get(GetMixerLowpassKey), hertz, ChangeSeconds, value => mixer.Set(GetMixerLowpassKey, value))
        );
    }
}

public sealed class MusicUnderwaterEffectService(ISoundService soundService, Tweens tweens)
    : UnderwaterEffectService(soundService, tweens),
        IMusicUnderwaterEffectService
{
    protected override string GetMixerLowpassKey => GameMixer.MusicLowpass;
}

public sealed class CarUnderwaterEffectService(ISoundService soundService, Tweens tweens)
    : UnderwaterEffectService(soundService, tweens),
        ICarUnderwaterEffectService
{
    protected override string GetMixerLowpassKey => GameMixer.CarLowpass;
}
