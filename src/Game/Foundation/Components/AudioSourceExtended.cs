using Slipline.Engine.Motion;
using Slipline.Engine.Sound;

namespace Slipline.Game.Foundation;

/// <summary>Fades the audio source on the same object. A new fade cancels the one before.</summary>
public sealed class AudioSourceExtended : Component
{
    private readonly TweenSlot _fade = new();

    private AudioSource Source => field ??= SceneObject.Require<AudioSource>();

    public void Play(float volume)
    {
        Source.Volume = volume;
        Source.Play();
        _fade.Kill();
    }

    public void PlayWithFadeIn(float targetVolume, float duration)
    {
        FadeAsync(0, targetVolume, duration).Forget();
        Source.Play();
    }

    public void StopWithFadeOut(float duration) => FadeAsync(Source.Volume, 0, duration, onFinished: Source.Stop).Forget();

    /// <summary>A cancelled fade keeps the volume that it has reached, and does not run its end action.</summary>
    public Task FadeAsync(
        float fromVolume,
        float toVolume,
        float duration,
        CancellationToken cancellationToken = default,
        Action? onFinished = null
    )
    {
        Source.Volume = fromVolume;
        var fade = Tween
            .Between(fromVolume, toVolume, duration, volume => Source.Volume = volume)
            .Until(cancellationToken)
            .For(SceneObject);
        if (onFinished != null)
            fade.WhenDone(onFinished);
        return _fade.Replace(Host.Tweens.Play(fade));
    }
}
