using Slipline.Content.Baking;

namespace Slipline.Content.Sounds;

/// <summary>A sound that the build synthesises and writes as a WAV file.</summary>
public sealed class BakedSound(string name, Func<SampleBuffer> make, params string[] sources) : IBakedAsset
{
    public string Name { get; } = name;
    public string Path => $"sounds/{Name}.wav";

    public IReadOnlyList<string> Sources { get; } =
    [
        "src/Content/Sounds/BakedSound.cs",
        "src/Content/Sounds/Workshop",
        "src/Engine/Sound/Synthesis",
        "src/Engine/Sound/AudioClip.cs",
        .. sources,
    ];

    public void Bake(Stream to) => make().ToClip(Name).Write(to);
}
