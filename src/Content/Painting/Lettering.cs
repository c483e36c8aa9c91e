/*
 * Turns a line of text into a function that gives the signed distance from a point to the letters'
 * edges, negative inside. Write does the slow part once: it loads the font, renders a distance
 * field per character and lays the fields side by side along a baseline. The function it returns
 * keeps only those copied fields, and samples them through Letter.At for every point asked about.
 */
using Slipline.Content.Icons;
using StbTrueTypeSharp;

namespace Slipline.Content.Painting;

/// <summary>
/// Text as distance-field shapes, for number plates, dials and signs. Only the build has the font files, so use it in baked
/// assets only.
/// </summary>
public static unsafe class Lettering
{
    private const int Size = 96;
    /// <summary>
    /// Field pixels around each letter in which the distance is still known; farther out it counts
    /// as 0.
    /// </summary>
    private const int Margin = 12;
    private const float CapitalHeight = 0.714f * Size;
    /// <summary>
    /// The byte value on a letter's edge. It changes by 128 / 12, about 10.7, per field pixel,
    /// upwards to the inside.
    /// </summary>
    private const byte Outline = 128;

    /// <summary>Upright text, centred on a point. The size is the height of the capitals.</summary>
    public static Shape Plain(string text, float x, float y, float height) => Write("OpenSans_SemiCondensed-Bold", text, new(x, y), height);

    /// <summary>Heavy italic text, as in the game's titles.</summary>
    public static Shape Racy(string text, float x, float y, float height) =>
        Write("OpenSans_Condensed-ExtraBoldItalic", text, new(x, y), height);

    private static Shape Write(string font, string text, Vector2 middle, float height)
    {
        var (letters, pen) = (new List<Letter>(), 0f);
        // The font reader works on these bytes through a pointer, so they must stay pinned until
        // the last glyph has been read.
        fixed (byte* bytes = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "fonts", font + ".ttf")))
        {
            using var info = new StbTrueType.stbtt_fontinfo();
            if (StbTrueType.stbtt_InitFont(info, bytes, 0) == 0)
                throw new InvalidDataException($"\"{font}\" is no font file.");
            var scale = StbTrueType.stbtt_ScaleForMappingEmToPixels(info, Size);
            foreach (var character in text)
            {
                int advance,
                    bearing,
                    width = 0,
                    rows = 0,
                    left = 0,
                    top = 0;
                StbTrueType.stbtt_GetCodepointHMetrics(info, character, &advance, &bearing);
                var field = StbTrueType.stbtt_GetCodepointSDF(
                    info,
                    scale,
                    character,
                    Margin,
                    Outline,
                    (float)Outline / Margin,
                    &width,
                    &rows,
                    &left,
                    &top
                );
                // Characters without an outline, such as a space, have no field and only move the
                // pen.
                if (field != null)
                {
                    // The field is copied because the library's memory is freed on the next line.
                    letters.Add(new(new ReadOnlySpan<byte>(field, width * rows).ToArray(), width, new(pen + left, top)));
                    StbTrueType.stbtt_FreeSDF(field, null);
                }
                pen += advance * scale;
            }
        }
        var texel = height / CapitalHeight;
        return at =>
        {
            // Converts to field pixels and flips the y axis, which points down in the fields. The
            // middle lands half the text's width along and half a capital's height above the
            // baseline.
            var (place, depth) = (new Vector2(at.X - middle.X, middle.Y - at.Y) / texel + new Vector2(pen, -CapitalHeight) / 2, 0f);
            foreach (var letter in letters)
                depth = MathF.Max(depth, letter.At(place));
            // A depth of 64 means 6 field pixels outside, and 192 means 6 inside, or -6. Beyond
            // all fields the distance is unknown and counts as endless.
            return depth == 0 ? float.MaxValue : (Outline - depth) / Outline * Margin * texel;
        };
    }

    private sealed record Letter(byte[] Field, int Width, Vector2 Corner)
    {
        public float At(Vector2 place)
        {
            place -= Corner;
            // Stops one short of the last column and row, since the blend below also reads the
            // neighbours to the right and beneath.
            if (place.X < 0 || place.Y < 0 || place.X >= Width - 1 || place.Y >= Field.Length / Width - 1)
                return 0;
            var (i, across) = ((int)place.Y * Width + (int)place.X, place.X % 1);
            return float.Lerp(
                float.Lerp(Field[i], Field[i + 1], across),
                float.Lerp(Field[i + Width], Field[i + Width + 1], across),
                place.Y % 1
            );
        }
    }
}
