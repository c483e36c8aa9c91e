using Slipline.Engine.Drawing;
using StbImageSharp;

namespace Slipline.Content.Maps;

/// <summary>The pictures on the cards of maps and modes, taken in the studio.</summary>
internal static class MapCard
{
    private const string Folder = "maps/";

    public static IEnumerable<string> Names =>
        typeof(MapCard)
            .Assembly.GetManifestResourceNames()
            .Where(static name => name.StartsWith(Folder))
            .Select(static name => Path.GetFileNameWithoutExtension(name));

    public static Texture? Open(string hash)
    {
        using var stream = typeof(MapCard).Assembly.GetManifestResourceStream($"{Folder}{hash}.jpg");
        if (stream == null)
            return null;
        var picture = ImageResult.FromStream(stream, ColorComponents.RedGreenBlueAlpha);
        return new Texture(hash, picture.Width, picture.Height, picture.Data);
    }
}
