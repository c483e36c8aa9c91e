/*
 * Puts a new audio source on its own scene object and gathers the sources of one owner under a
 * shared child, which is created at first need. On request, a background task destroys that object
 * once the source has stopped playing.
 */
using Slipline.Engine.Sound;

namespace Slipline.Game.Vehicle;

/// <summary>Creates the audio sources of a car.</summary>
public static class Torvik_Core
{
    private const string Parent = "All Audio Sources";

    public static AudioSource NewAudioSource(
        AudioBus? audioMixer,
        SceneObject owner,
        string name,
        float minDistance,
        float maxDistance,
        float volume,
        AudioClip? clip,
        bool loop,
        bool playNow,
        bool destroyAfterFinished,
        Vector3 localPosition = default
    )
    {
        // A source is positional if either distance is not zero; passing zero for both makes a
        // sound without a place.
        var source = new AudioSource
        {
            Bus = audioMixer,
            MinDistance = minDistance,
            MaxDistance = maxDistance,
            Volume = volume,
            Clip = clip,
            Loops = loop,
            IsPositional = minDistance != 0 || maxDistance != 0,
            Doppler = 0.5f,
            PlaysAtOnce = playNow,
        };
        var item = new SceneObject(name);
        item.Add(source);
        item.Transform.LocalPosition = localPosition;
        // The position was set before this, and the world place is not kept, so localPosition
        // becomes an offset from the shared parent.
        item.Transform.SetParent(ParentIn(owner), keepWorldPlace: false);
        if (destroyAfterFinished)
            DestroyAfter(source).Forget();
        return source;
    }

    private static Transform ParentIn(SceneObject owner)
    {
        foreach (var child in owner.Transform.Children)
            if (child.SceneObject.Name == Parent)
                return child;
        return new SceneObject(Parent, owner).Transform;
    }

    /// <summary>Slow motion lowers the pitch, so that a clip may take longer than its length.</summary>
    private static async Task DestroyAfter(AudioSource source)
    {
        await FrameTasks.Current.Until(() => !source.IsPlaying);
        // The owner may have been destroyed during the wait, and the source with it.
        if (!source.SceneObject.IsDestroyed)
            source.SceneObject.Destroy();
    }
}
