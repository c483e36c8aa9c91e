/*
 * Checks how a texture's pixels are laid out in an icon file, and that reading the file restores
 * them.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Tests.Screens;

public class IconFileTests
{
    [Fact]
    public void Windows_finds_blue_first_and_the_lowest_row_first_and_the_game_reads_it_back()
    {
        byte[] pixels = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16];
        // File header, one directory entry and bitmap header come before the pixels.
        const int headers = 6 + 16 + 40;
        using var file = new MemoryStream();
        IconFile.Write(file, [new Texture("icon", 2, 2, pixels)]);
        Assert.Equal<byte>([11, 10, 9, 12, 15, 14, 13, 16, 3, 2, 1, 4, 7, 6, 5, 8], file.ToArray()[headers..(headers + 16)]);
        Assert.Equal(pixels, IconFile.Read(file, largest: 2).Single().Pixels);
    }
}
