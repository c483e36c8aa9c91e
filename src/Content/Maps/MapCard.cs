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

    /// <summary>Reads the picture's size; it is unpacked when a card shows it.</summary>
    public static Texture? Open(string hash)
    {
        using var stream = Read(hash);
        if (stream == null || ImageInfo.FromStream(stream) is not { } size)
            return null;
        return new Texture(hash, size.Width, size.Height, () => Unpack(hash));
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

    private static byte[] Unpack(string hash)
    {
        using var stream = Read(hash);
        return ImageResult.FromStream(stream!, ColorComponents.RedGreenBlueAlpha).Data;
    }

    private static Stream? Read(string hash) => typeof(MapCard).Assembly.GetManifestResourceStream($"{Folder}{hash}.jpg");
}
