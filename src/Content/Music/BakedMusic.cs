using Slipline.Content.Baking;

namespace Slipline.Content.Music;

/// <summary>A piece of music that the build synthesises and encodes.</summary>
/// <param name="entries">Where it may begin, as shares of its length.</param>
public sealed class BakedMusic(string name, Func<Track> play, params float[] entries) : IBakedAsset
{
    public string Name { get; } = name;
    public string Path => $"music/{Name}.music";
    public IReadOnlyList<string> Sources => ["src/Content/Music", "src/Content/Sounds/Workshop", "src/Engine/Sound/Synthesis"];

    public void Bake(Stream to) => OpusCodec.Write(play().Master(), to);

    /// <param name="next">Decoded while this piece plays.</param>
    public MusicStream Open(MusicStream? next = null)
    {
        using var file = BakedAssets.Open(Path);
        return new MusicStream(file, entries) { Next = next };
    }
}
