using Slipline.Content.Baking;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Painting;

/// <summary>A texture that the build paints.</summary>
/// <param name="sources">The files and folders that decide its content.</param>
public sealed class BakedPicture(string name, IReadOnlyList<string> sources, Func<Texture> paint) : IBakedAsset
{
    public string Path => name + ".picture";
    public IReadOnlyList<string> Sources => [.. sources, "src/Content/Painting", "src/Content/Icons/Shape.cs"];

    public void Bake(Stream to)
    {
        using var writer = new BinaryWriter(to);
        paint().Write(writer);
    }

    /// <param name="repeats">Beyond its edges.</param>
    public Texture Open(bool repeats = false)
    {
        using var reader = new BinaryReader(BakedAssets.Open(Path));
        return Pictures.Read(reader, Path, repeats);
    }
}
