/*
 * Draws each sign as a framed board with centred text on one texture. Arrange gives the boards
 * their cells once, when the class is initialised, and keeps them in Places as texture
 * coordinates. Paint reads the same places back through PlaceOf and turns them into pixels, so
 * what is drawn agrees with what callers look up. Fill and Write both draw through Set, which
 * clips and blends.
 */
using Slipline.Engine.Drawing;
using StbTrueTypeSharp;

namespace Slipline.Content.Maps;

/// <summary>The text of all signs on one texture. Places and firms are fictitious.</summary>
internal static unsafe class SignSheet
{
    private const int Width = 1024;
    private const int Height = 1792;
    private const int Columns = 4;
    /// <summary>
    /// A cell is 1024 / 4 = 256 pixels wide and 1792 / 14 = 128 high. The boards fill all 14 rows,
    /// so another board needs a higher Rows, and Height raised by 128 for each row to keep the
    /// cells' size.
    /// </summary>
    private const int Rows = 14;
    private const string FontFile = "OpenSans_SemiCondensed-Bold";

    private const uint Green = 0x1E6B4A;
    private const uint Blue = 0x24559C;
    private const uint White = 0xF4F3EE;
    private const uint Black = 0x1B1D21;

    /// <summary>Columns of the texture that the sign takes, background colour, text colour, and lines of text.</summary>
    private static readonly (string Name, int Columns, uint Ground, uint Ink, string[] Lines)[] Boards =
    [
        ("Ahead", 2, Green, White, ["Sandrow 3", "Harbour 12"]),
        ("Woods", 2, Green, White, ["Pinehollow 2", "High Fields 5"]),
        ("Beach", 2, Green, White, ["Long Beach", "Cape Light 4"]),
        ("Port", 2, Green, White, ["Quays 1–6", "City centre 9"]),
        ("Town", 2, White, Black, ["Sandrow"]),
        ("Lookout", 2, 0x7A4A2A, White, ["Cape Light", "Lookout"]),
        ("Hotel", 2, 0x23404A, 0xF3D9A0, ["HOTEL AMARA"]),
        ("Café", 1, 0x8C2F2B, White, ["CAFÉ"]),
        ("Bakery", 1, 0xE9D7B0, 0x5A3320, ["BAKERY"]),
        ("Fish", 1, 0x1F5E74, White, ["FRESH FISH"]),
        ("Books", 1, 0x3B4A2E, 0xF0E4C4, ["BOOKS"]),
        ("Surf", 2, 0xF0B23A, Black, ["SURF SCHOOL"]),
        ("Tyres", 2, Black, 0xD9FF00, ["HOLT TYRES", "grip for life"]),
        ("Soda", 2, 0xD8483E, White, ["PIP!", "the lemon soda"]),
        ("Garage", 2, 0xEDEAE2, 0xC03A2B, ["NORDEN MOTORS"]),
        ("Fuel", 2, Blue, White, ["BLUE MILE FUEL"]),
        ("Line", 2, 0x274B7A, White, ["MERIDIAN LINE"]),
        ("Cargo", 2, 0xB5482F, White, ["OSTRA CARGO"]),
        ("Dock", 1, 0xF0C23A, Black, ["DOCK 4"]),
        ("Slow", 1, 0xF0C23A, Black, ["SLOW"]),
        ("Narrows", 2, Green, White, ["Ember Narrows 1", "Harlow Dam 4"]),
        ("Dam", 2, 0x7A4A2A, White, ["Harlow Dam"]),
        ("Mesas", 2, 0x7A4A2A, White, ["The Sentinels", "Viewpoint"]),
        ("Gorge", 2, Green, White, ["Raven Gorge Bridge", "Windy Flats 2"]),
        ("Services", 2, Blue, White, ["Truck Stop 1", "Fuel · Food · Beds"]),
        ("Truck", 2, 0xC03A2B, 0xFFF0C0, ["DRY WELLS", "TRUCK STOP"]),
        ("Motel", 2, 0x14606C, 0xFFD870, ["MESA MOTEL"]),
        ("Diner", 2, 0xF0C23A, 0xA02820, ["DINER"]),
        ("Shop", 2, 0xC03A2B, White, ["SNACKS · ICE"]),
        ("Tunnel", 2, 0x2C3A40, 0xF3E4C0, ["HEADLAND TUNNEL"]),
        ("Ranch", 2, 0x5C3C26, 0xE8CC98, ["LONE CREEK RANCH"]),
    ];

    /// <summary>
    /// Must stay below Boards: static fields are initialised in the order of the text, and Arrange
    /// would otherwise find Boards still null.
    /// </summary>
    private static readonly Dictionary<string, (Vector2 Min, Vector2 Max)> Places = Arrange();

    /// <summary>Texture coordinates of a sign's corners.</summary>
    public static (Vector2 Min, Vector2 Max) PlaceOf(string name) => Places[name];

    public static Texture Paint()
    {
        var pixels = new byte[Width * Height * 4];
        var file = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "fonts", FontFile + ".ttf"));
        // The font info keeps a pointer into these bytes, so the array must stay pinned until the
        // last glyph is drawn.
        fixed (byte* bytes = file)
        {
            using var font = new StbTrueType.stbtt_fontinfo();
            if (StbTrueType.stbtt_InitFont(font, bytes, 0) == 0)
                throw new InvalidDataException($"\"{FontFile}\" is no font file.");
            foreach (var board in Boards)
            {
                var (min, max) = PlaceOf(board.Name);
                var (x, y) = ((int)(min.X * Width), (int)(min.Y * Height));
                // The size is the difference of two rounded edges. Neighbouring boards compute
                // their shared edge alike, which leaves no gap or overlap between them.
                var (width, height) = ((int)(max.X * Width) - x, (int)(max.Y * Height) - y);
                // The whole board is filled with ink first, then all but 3 pixels on each side
                // with the ground, which leaves a frame in the text's colour.
                Fill(pixels, x, y, width, height, Color.Hex(board.Ink));
                Fill(pixels, x + 3, y + 3, width - 6, height - 6, Color.Hex(board.Ground));
                for (var i = 0; i < board.Lines.Length; i++)
                {
                    // Lines share the height inside a border of 4 pixels: in a board 128 high, one
                    // line gets 120 pixels and two get 60 each.
                    var lineHeight = (height - 8) / board.Lines.Length;
                    Write(font, pixels, board.Lines[i], x + 24, y + 4 + i * lineHeight, width - 48, lineHeight, Color.Hex(board.Ink));
                }
            }
        }
        return new Texture("signs", Width, Height, pixels);
    }

    /// <summary>
    /// Places boards from left to right in the order of the table. Hotel takes columns 0 and 1 of
    /// row 3, Café column 2 and Bakery column 3, so Fish starts row 4.
    /// </summary>
    private static Dictionary<string, (Vector2, Vector2)> Arrange()
    {
        var places = new Dictionary<string, (Vector2, Vector2)>();
        var (column, row) = (0, 0);
        foreach (var board in Boards)
        {
            // A board is not split across rows: if it is too wide for the rest of this one, the
            // rest stays empty.
            if (column + board.Columns > Columns)
                (column, row) = (0, row + 1);
            // Add throws on a repeated name, so each board needs its own.
            places.Add(
                board.Name,
                (
                    new Vector2(column / (float)Columns, row / (float)Rows),
                    new Vector2((column + board.Columns) / (float)Columns, (row + 1) / (float)Rows)
                )
            );
            column += board.Columns;
        }
        return places;
    }

    private static void Fill(byte[] pixels, int left, int top, int width, int height, Color color)
    {
        for (var y = top; y < top + height; y++)
        for (var x = left; x < left + width; x++)
            Set(pixels, x, y, color, 1);
    }

    /// <summary>Draws one centred line of text, as large as its box allows.</summary>
    private static void Write(
        StbTrueType.stbtt_fontinfo font,
        byte[] pixels,
        string text,
        int left,
        int top,
        int width,
        int height,
        Color ink
    )
    {
        int advance,
            bearing;
        // The first pass only sums the advances, in the font's own units, since the size depends
        // on the width of the whole line.
        var units = 0;
        foreach (var c in text)
        {
            StbTrueType.stbtt_GetCodepointHMetrics(font, c, &advance, &bearing);
            units += advance;
        }
        var size = MathF.Min(height * 0.82f, width / (units * StbTrueType.stbtt_ScaleForMappingEmToPixels(font, 1)));
        var scale = StbTrueType.stbtt_ScaleForMappingEmToPixels(font, size);
        // Half the spare width goes to the left. The baseline lies below the middle by 0.36 of the
        // size, so that the letters, which stand on it, look centred.
        var (x, baseline) = (left + (width - units * scale) / 2, top + height / 2f + size * 0.36f);
        foreach (var c in text)
        {
            int glyphWidth = 0,
                glyphHeight = 0,
                offsetX = 0,
                offsetY = 0;
            StbTrueType.stbtt_GetCodepointHMetrics(font, c, &advance, &bearing);
            var glyph = StbTrueType.stbtt_GetCodepointBitmap(font, 0, scale, c, &glyphWidth, &glyphHeight, &offsetX, &offsetY);
            // The bitmap holds one byte of coverage for each pixel, row by row. A space has no
            // bitmap and a size of 0, so the loop does not touch the null pointer.
            for (var i = 0; i < glyphWidth * glyphHeight; i++)
                Set(pixels, (int)x + offsetX + i % glyphWidth, (int)baseline + offsetY + i / glyphWidth, ink, glyph[i] / 255f);
            if (glyph != null)
                StbTrueType.stbtt_FreeBitmap(glyph, null);
            // x keeps its fraction and is cut to whole pixels only for drawing, so rounding errors
            // do not add up along the line.
            x += advance * scale;
        }
    }

    private static void Set(byte[] pixels, int x, int y, Color color, float cover)
    {
        if (x < 0 || y < 0 || x >= Width || y >= Height)
            return;
        var at = (y * Width + x) * 4;
        var under = new Color(pixels[at] / 255f, pixels[at + 1] / 255f, pixels[at + 2] / 255f);
        // Coverage between 0 and 1 smooths the edges of letters against the ground, so the ground
        // must be filled before. At 0 the pixel keeps its colour, and glyph boxes may overlap.
        var mixed = Color.Lerp(under, color, cover);
        (pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) = (
            Painter.Byte(mixed.R),
            Painter.Byte(mixed.G),
            Painter.Byte(mixed.B),
            255
        );
    }
}
