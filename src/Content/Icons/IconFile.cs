using System.Text;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Icons;

/// <summary>Reads and writes square pictures of several sizes as a Windows icon file, without compression.</summary>
internal static class IconFile
{
    private const int FileHeaderLength = 6;
    private const int EntryLength = 16;
    private const int PictureHeaderLength = 40;
    private const short IconType = 1;
    private const short Planes = 1;
    private const short BitsPerPixel = 32;

    public static void Write(Stream to, IReadOnlyList<Texture> pictures)
    {
        using var writer = new BinaryWriter(to, Encoding.UTF8, leaveOpen: true);
        writer.Write((short)0);
        writer.Write(IconType);
        writer.Write((short)pictures.Count);
        var start = FileHeaderLength + pictures.Count * EntryLength;
        foreach (var size in pictures.Select(static picture => picture.Width))
        {
            var length = PictureHeaderLength + size * size * 4 + MaskLength(size);
            // Width and height. 256 is written as 0.
            writer.Write((byte)size);
            writer.Write((byte)size);
            writer.Write((short)0);
            writer.Write(Planes);
            writer.Write(BitsPerPixel);
            writer.Write(length);
            writer.Write(start);
            start += length;
        }
        foreach (var picture in pictures)
        {
            writer.Write(PictureHeaderLength);
            writer.Write(picture.Width);
            // The mask counts as a second half.
            writer.Write(picture.Width * 2);
            writer.Write(Planes);
            writer.Write(BitsPerPixel);
            writer.Write(new byte[PictureHeaderLength - 16]);
            writer.Write(Convert(picture.Pixels, picture.Width));
            writer.Write(new byte[MaskLength(picture.Width)]);
        }
    }

    /// <summary>Reads the pictures up to a size. The small ones come first.</summary>
    public static IReadOnlyList<Texture> Read(Stream from, int largest)
    {
        using var reader = new BinaryReader(from);
        from.Position = FileHeaderLength - sizeof(short);
        var count = reader.ReadInt16();
        from.Position += count * EntryLength;
        var pictures = new List<Texture>(count);
        while (pictures.Count < count)
        {
            from.Position += sizeof(int);
            var size = reader.ReadInt32();
            if (size > largest)
                break;
            from.Position += PictureHeaderLength - 2 * sizeof(int);
            pictures.Add(new Texture("icon", size, size, Convert(reader.ReadBytes(size * size * 4), size)));
            from.Position += MaskLength(size);
        }
        return pictures;
    }

    /// <summary>One bit per pixel, in rows of whole 4 bytes. All are 0, since the pictures have an alpha channel.</summary>
    private static int MaskLength(int size) => (size + 31) / 32 * 4 * size;

    /// <summary>Between RGBA with the top row first and BGRA with the bottom row first, in both directions.</summary>
    private static byte[] Convert(byte[] pixels, int size)
    {
        var converted = new byte[pixels.Length];
        for (var i = 0; i < pixels.Length; i += 4)
        {
            var row = i / 4 / size;
            var to = i + (size - 1 - 2 * row) * size * 4;
            converted[to] = pixels[i + 2];
            converted[to + 1] = pixels[i + 1];
            converted[to + 2] = pixels[i];
            converted[to + 3] = pixels[i + 3];
        }
        return converted;
    }
}
