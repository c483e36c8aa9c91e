using Slipline.Engine.Motion;
using Slipline.Engine.Sound;

namespace Slipline.Game.Foundation;

/// <summary>Lets the source beside it come and go softly. One fade at a time: each request ends the one before.</summary>
public sealed class AudioSourceExtended : Component
{
    private Tween? _fade;

    private AudioSource Source => field ??= SceneObject.Require<AudioSource>();

    public void Play(float volume)
    {
        _fade?.Kill();
        Source.Volume = volume;
        Source.Play();
    }

    public void PlayWithFadeIn(float targetVolume, float duration)
    {
        _ = FadeAsync(0, targetVolume, duration);
        Source.Play();
    }

    public void StopWithFadeOut(float duration) => _ = FadeAsync(Source.Volume, 0, duration, onFinished: Source.Stop);

    /// <summary>A cancelled fade stays where it is, and nothing is finished.</summary>
    public Task FadeAsync(
        float fromVolume,
        float toVolume,
        float duration,
        CancellationToken cancellationToken = default,
        Action? onFinished = null
    )
    {
        _fade?.Kill();
        Source.Volume = fromVolume;
        _fade = Tween.Between(fromVolume, toVolume, duration, volume => Source.Volume = volume).Until(cancellationToken).For(SceneObject);
        if (onFinished != null)
            _fade.WhenDone(onFinished);
        return Host.Tweens.Play(_fade).Ended;
    }
}
