/*
 * Paints the plants side by side into one array of bytes, which becomes a single texture. One
 * table gives each plant its rectangle and its way of being painted. Paint fills the rectangles
 * from it and PlaceOf turns points in a picture into texture coordinates, so both stay in step
 * when the table changes.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

internal enum Plant
{
    Fir,
    Clump,
    Tree,
    Cypress,
    Poplar,
    Frond,
    Bush,
    Grass,
    Firs,
    Copse,
    Lavender,
    Poppies,
}

/// <summary>Pictures of all plants on one texture. Leaves are pale, since props tint them; flowers have their own colours.</summary>
internal static class PlantSheet
{
    private const int Width = 2048;
    private const int Height = 1024;

    /// <summary>Clear pixels around each picture, so that mipmaps do not mix neighbouring pictures.</summary>
    private const int Margin = 6;

    /// <summary>
    /// PlaceOf finds a plant by its enum value as the index, so the entries must keep the order of
    /// Plant. The rectangles, in pixels from the top left, fill the sheet without overlapping; a
    /// larger picture needs room taken from another.
    /// </summary>
    private static readonly (Plant Plant, int X, int Y, int Wide, int High, Action<PlantPainter> Paint)[] Pictures =
    [
        (Plant.Fir, 0, 0, 512, 1024, static p => p.Fir(p.Wide / 2, p.Wide, p.High, whorls: 21, leaf: 9)),
        (Plant.Clump, 512, 0, 512, 512, static p => p.Crown(new(p.Wide / 2, p.High / 2), new(p.Wide / 2, p.High / 2), boughs: 34, leaf: 7)),
        (Plant.Tree, 512, 512, 512, 512, static p => p.Tree(p.Wide / 2, p.Wide, p.High, boughs: 46, leaf: 5)),
        (Plant.Cypress, 1024, 0, 128, 512, static p => p.Column(fullest: 0.25f, leaf: 6)),
        (Plant.Poplar, 1152, 0, 192, 512, static p => p.Column(fullest: 0.42f, leaf: 4.5f)),
        (Plant.Frond, 1344, 0, 192, 512, static p => p.Frond()),
        (
            Plant.Bush,
            1536,
            0,
            512,
            256,
            static p => p.Crown(new(p.Wide / 2, p.High * 0.25f), new(p.Wide / 2, p.High * 0.75f), boughs: 34, leaf: 6)
        ),
        (Plant.Grass, 1536, 256, 512, 256, static p => p.Stalks(420, null, null)),
        (Plant.Firs, 1024, 512, 640, 256, static p => p.Grove(9, (x, height) => p.Fir(x, height * 0.5f, height, whorls: 11, leaf: 4))),
        (
            Plant.Copse,
            1024,
            768,
            640,
            256,
            static p => p.Grove(6, (x, height) => p.Crown(new(x, height * 0.42f), new(height * 0.4f, height * 0.58f), boughs: 20, leaf: 4))
        ),
        (Plant.Lavender, 1664, 512, 384, 256, static p => p.Stalks(520, Color.Hex(0x6A8458), (Color.Hex(0x9A74E0), 1, 6))),
        (Plant.Poppies, 1664, 768, 384, 256, static p => p.Stalks(380, Color.Hex(0xC4B060), (Color.Hex(0xE23A24), 0.07f, 1))),
    ];

    /// <summary>Texture coordinates of a point in a plant's picture, given from 0 to 1 to the right and upwards.</summary>
    public static Vector2 PlaceOf(Plant plant, float across, float up)
    {
        var (_, x, y, wide, high, _) = Pictures[(int)plant];
        // Rows count downwards but up counts upwards, hence the subtraction. For Fir, up = 0 gives
        // (0 + 1024 - 6) / 1024 and up = 1 gives 6 / 1024, so both ends stay inside the margin.
        return new((x + Margin + across * (wide - 2 * Margin)) / Width, (y + high - Margin - up * (high - 2 * Margin)) / Height);
    }

    public static Texture Paint()
    {
        var pixels = new byte[Width * Height * 4];
        foreach (var (plant, x, y, wide, high, paint) in Pictures)
        {
            var painter = new PlantPainter(wide - 2 * Margin, high - 2 * Margin, (int)plant);
            paint(painter);
            // Clear pixels have the picture's mean colour, or mipmaps would darken the edges.
            var clear = painter.MeanColor().WithAlpha(0);
            for (var row = 0; row < high; row++)
            for (var column = 0; column < wide; column++)
            {
                // The painter's origin is the bottom left inside the margin: row = high - 7 asks
                // for its height 0. In the margin the coordinates fall outside the painter's size.
                // A place without colour gets the clear one.
                var color = painter.At(column - Margin, high - 1 - Margin - row) ?? clear;
                BitConverter.TryWriteBytes(pixels.AsSpan(((y + row) * Width + x + column) * 4), color.ToRgba());
            }
        }
        return new Texture("plants", Width, Height, pixels);
    }
}
