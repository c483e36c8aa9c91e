/*
 * Plays single clips on pooled audio sources, so that several can sound at once without a new
 * source each time. LoadAsync has to run first, because it creates the pool. Both public methods
 * differ only in the bus they pick, and share one routine that takes a source, sets it up, waits
 * for its end and gives it back.
 */
using Slipline.Engine.Sound;
using Slipline.Engine.Ui;

namespace Slipline.Game.Presentation;

/// <summary>
/// Plays a clip once, without a position. The task ends with the clip, or soon after its cancellation, which stops the clip.
/// </summary>
public interface IAudioSourceService
{
    Task Play2DMusicAsync(AudioClip clip, float volume, float pitch, CancellationToken cancellationToken);
    Task Play2DSoundAsync(AudioClip clip, float volume, float pitch, CancellationToken cancellationToken);
}

public sealed class AudioSourceService(ISoundService soundService, ISceneObjectInstantiator instantiator)
    : IAudioSourceService,
        IFirstPassLoader
{
    private RuntimePool<AudioSource> _audioSourcesPool = null!;

    public int LoadPriority => -98;

    public Task LoadAsync()
    {
        var parent = instantiator.DefaultParent;
        // The same parent goes to the pool and to the instantiator, which uses it when the pool
        // asks for an element without a parent.
        _audioSourcesPool = new(nameof(AudioSourceService), new AudioSourceRuntimePoolElementInstantiator(parent), parent);
        return Task.CompletedTask;
    }

    public Task Play2DMusicAsync(AudioClip clip, float volume, float pitch, CancellationToken cancellationToken) =>
        Play2DAsync(soundService.MusicAudioMixer, clip, volume, pitch, cancellationToken);

    public Task Play2DSoundAsync(AudioClip clip, float volume, float pitch, CancellationToken cancellationToken) =>
        Play2DAsync(soundService.SoundAudioMixer, clip, volume, pitch, cancellationToken);

    private async Task Play2DAsync(AudioBus bus, AudioClip clip, float volume, float pitch, CancellationToken cancellationToken)
    {
        // The position is arbitrary, as the source is made non-positional below.
        var source = _audioSourcesPool.RetrieveElement(Vector3.Zero, Quaternion.Identity);
        // Every setting is written on each use, because a pooled source may still carry those of
        // its previous clip.
        source.Bus = bus;
        source.Clip = clip;
        source.Volume = volume;
        source.Pitch = pitch;
        source.IsPositional = false;
        // A looping source would not stop playing by itself, and the wait below would not end with
        // the clip.
        source.Loops = false;
        source.Play();
        // Play has to come before this wait, whose condition already holds for a silent source.
        await FrameTasks.Current.Until(() => !source.IsPlaying, cancellationToken);
        // Stopped before its return, so that the pool doesn't get back a source that is still
        // sounding.
        source.Stop();
        _audioSourcesPool.ReturnElement(source);
    }
}

internal sealed class AudioSourceRuntimePoolElementInstantiator(Transform home) : IRuntimePoolElementInstantiator<AudioSource>
{
    public AudioSource InstantiateElement(Vector3 position, Quaternion rotation, Transform? parent)
    {
        var element = new SceneObject("Sound", (parent ?? home).SceneObject);
        element.Transform.SetPositionAndRotation(position, rotation);
        return element.Add<AudioSource>();
    }

    public AudioSource InstantiateUIElement(Vector2 anchoredPosition, RectTransform parent) =>
        throw new NotSupportedException("It's AudioSource Pool Element Creator, it shouldn't create elements under UI.");
}
