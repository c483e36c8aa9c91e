using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;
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

    /// <summary>The middle of the picture, cropped to an aspect ratio (width / height).</summary>
    public static Sprite? OpenCropped(string hash, float aspect)
    {
        if (Open(hash) is not { } picture)
            return null;
        var own = picture.Width / (float)picture.Height;
        var margin = Vector2.Max(Vector2.One - new Vector2(aspect / own, own / aspect), Vector2.Zero) / 2;
        return new Sprite(picture, new Vector4(margin, 1 - margin.X, 1 - margin.Y));
    }
}
