/*
 * Draws the characters of a font file into one channel of a shared texture as distance fields, and
 * gathers their metrics into a Font. Bake opens the file, keeps the characters that the font has,
 * passes them one by one to an AtlasPage for a place, and then measures the capital height and the
 * kerning. Lengths come in font units, become texels through the scale, and are divided by Size,
 * so that a Font holds shares of the type size.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;
using StbTrueTypeSharp;
using Font = Slipline.Engine.Ui.Font;

namespace Slipline.Content.Fonts;

/// <summary>Renders a font file as distance fields and reads its metrics.</summary>
internal sealed unsafe class FontBaker(Texture texture, int channel)
{
    /// <summary>Texels per type size. Fewer cause dents in large letters.</summary>
    private const int Size = 64;

    /// <summary>Texels around each letter: room for the distance field, and for soft shadows.</summary>
    private const int Margin = 7;

    /// <summary>
    /// The field's value on the edge of a letter. It falls by 128 / 7, about 18.3, per texel
    /// outwards, so it reaches 0 just where the margin ends. The whole range of a byte thus spans
    /// about 14 texels, the Margin * 2 that Bake gives to the GlyphAtlas.
    /// </summary>
    private const byte Outline = 128;

    /// <summary>
    /// List a character only once: a second copy takes more room in the atlas, and ReadKerning
    /// throws when it adds the same pair again.
    /// </summary>
    private static readonly char[] Characters =
    [
        .. Range(' ', '~'),
        .. Range('\u00A0', 'ÿ'),
        .. Range('Ā', 'Ž').Where(char.IsUpper), // For the key caps of other keyboards.
        .. "ıœ",
        .. Range('Ѐ', 'џ'),
        .. "Ґґ",
        .. "–—‘’‚“”„•…\u202F‹›€№™−",
    ];

    public Font Bake(string name, string file)
    {
        var data = System.IO.File.ReadAllBytes(file);
        // The font info points into this array, so it must stay pinned until the last glyph and
        // kerning pair are read. The ToArray calls below make the lazy queries run inside this
        // block.
        fixed (byte* bytes = data)
        {
            using var info = new StbTrueType.stbtt_fontinfo();
            if (StbTrueType.stbtt_InitFont(info, bytes, 0) == 0)
                throw new InvalidDataException($"\"{file}\" is no font file.");
            var scale = StbTrueType.stbtt_ScaleForMappingEmToPixels(info, Size);
            var page = new AtlasPage(texture, channel);
            // White space stays even if the font lacks it, because the glyph method below gives it
            // a width.
            var characters = Characters.Where(c => StbTrueType.stbtt_FindGlyphIndex(info, c) != 0 || char.IsWhiteSpace(c)).ToArray();
            var glyphs = characters.Select(c => Bake(info, c, scale, page)).ToArray();
            var capital = BoxOf(info, 'H');
            return new Font(
                name,
                new GlyphAtlas(texture, channel, Margin * 2),
                capital.Height * scale / Size,
                Size,
                characters,
                glyphs,
                ReadKerning(info, characters, scale)
            );
        }
    }

    private static Glyph Bake(StbTrueType.stbtt_fontinfo info, char character, float scale, AtlasPage page)
    {
        int advance,
            bearing,
            width = 0,
            height = 0,
            left = 0,
            top = 0;
        // The narrow no-break space is missing in many fonts: a fifth of the size is what print uses.
        if (StbTrueType.stbtt_FindGlyphIndex(info, character) == 0)
            return new Glyph(0.2f, default, default);
        StbTrueType.stbtt_GetCodepointHMetrics(info, character, &advance, &bearing);
        var field = StbTrueType.stbtt_GetCodepointSDF(
            info,
            scale,
            character,
            Margin,
            Outline,
            (float)Outline / Margin,
            &width,
            &height,
            &left,
            &top
        );
        // A character without an outline, such as the space, has no field: only its advance
        // counts.
        if (field == null)
            return new Glyph(advance * scale / Size, default, default);
        var part = page.Add(width, height, new ReadOnlySpan<byte>(field, width * height));
        StbTrueType.stbtt_FreeSDF(field, null);
        // The library measures top downwards from the baseline, while the box starts at its lower
        // edge and counts upwards. With top -50 and height 60 the box starts at -10 / 64, a little
        // below the baseline.
        var box = new Rect(new Vector2(left, -top - height) / Size, new Vector2(width, height) / Size);
        return new Glyph(advance * scale / Size, box, part);
    }

    private static Rect BoxOf(StbTrueType.stbtt_fontinfo info, char character)
    {
        int x0,
            y0,
            x1,
            y1;
        StbTrueType.stbtt_GetCodepointBox(info, character, &x0, &y0, &x1, &y1);
        return new Rect(x0, y0, x1 - x0, y1 - y0);
    }

    private static Dictionary<uint, float> ReadKerning(StbTrueType.stbtt_fontinfo info, char[] characters, float scale)
    {
        var kerning = new Dictionary<uint, float>();
        var glyphs = characters.Select(c => StbTrueType.stbtt_FindGlyphIndex(info, c)).ToArray();
        for (var i = 0; i < glyphs.Length; i++)
        {
            for (var j = 0; j < glyphs.Length; j++)
            {
                // The key holds the first character in the upper 16 bits and the second in the
                // lower: "AV" is 0x00410056. Pairs without kerning are not stored.
                var offset = StbTrueType.stbtt_GetGlyphKernAdvance(info, glyphs[i], glyphs[j]);
                if (offset != 0)
                    kerning.Add((uint)characters[i] << 16 | characters[j], offset * scale / Size);
            }
        }
        return kerning;
    }

    private static IEnumerable<char> Range(char first, char last) => Enumerable.Range(first, last - first + 1).Select(c => (char)c);
}
