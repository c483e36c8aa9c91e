/*
 * Copies pictures of equal size into one image, row by row from the top left, and saves it. The
 * number of pictures alone decides the columns, and black gaps separate the cells.
 */
using Raylib_cs;
using Color = Raylib_cs.Color;
using Image = Raylib_cs.Image;

namespace Slipline;

/// <summary>Arranges pictures in a grid, with captions if there are several, and writes them as PNG.</summary>
public static class ContactSheet
{
    private const int Gap = 4;

    /// <summary>
    /// Each Pixels array must hold width × height × 4 bytes, in the order red, green, blue, alpha.
    /// </summary>
    public static unsafe void Write(string path, int width, int height, (string Name, byte[] Pixels)[] pictures)
    {
        var columns = pictures.Length switch
        {
            1 => 1,
            <= 4 => 2,
            _ => 3,
        };
        // Rounds up: 5 pictures in 3 columns give (5 + 2) / 3 = 2 rows.
        var rows = (pictures.Length + columns - 1) / columns;
        var sheet = Raylib.GenImageColor(columns * (width + Gap) - Gap, rows * (height + Gap) - Gap, Color.Black);
        for (var i = 0; i < pictures.Length; i++)
        {
            var (x, y) = (i % columns * (width + Gap), i / columns * (height + Gap));
            // The image borrows the array's memory, so it is valid only inside this block, while
            // the array is pinned.
            fixed (byte* pixels = pictures[i].Pixels)
            {
                var picture = new Image
                {
                    Data = pixels,
                    Width = width,
                    Height = height,
                    Mipmaps = 1,
                    Format = PixelFormat.UncompressedR8G8B8A8,
                };
                Raylib.ImageDraw(ref sheet, picture, new(0, 0, width, height), new(x, y, width, height), Color.White);
            }
            if (pictures.Length > 1)
                Raylib.ImageDrawText(ref sheet, pictures[i].Name, x + 8, y + 8, 20, Color.White);
        }
        // The full path is taken first because a bare file name has an empty directory part, which
        // CreateDirectory rejects.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        if (!Raylib.ExportImage(sheet, path))
            throw new IOException($"The picture could not be written to {path}. Is it a .png in a folder you may write to?");
        Raylib.UnloadImage(sheet);
    }
}
