/*
 * Reads the baked type atlas once, on the first use of any font or icon, and hands out its
 * contents. Load follows the byte order that TypeAtlas.Bake writes: size, pixels, fonts, icons.
 * Fonts and icons share one texture, and the fonts are found by the names given in TypeAtlas.
 */
using Slipline.Content.Baking;
using Slipline.Content.Icons;
using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;

namespace Slipline.Content.Fonts;

/// <summary>The game's fonts, and the atlas that they share with the icons.</summary>
public static class GameFonts
{
    /// <summary>
    /// Lazy also keeps a failure: if Load throws, later uses throw the same exception without
    /// another try.
    /// </summary>
    private static readonly Lazy<(Dictionary<string, Font> Fonts, Sprite[] Icons)> Loaded = new(Load);

    /// <summary>Condensed heavy italic: names, titles and numbers.</summary>
    public static Font Display => Loaded.Value.Fonts["Display"];

    /// <summary>Semi-condensed regular: running text.</summary>
    public static Font Text => Loaded.Value.Fonts["Text"];

    /// <summary>Semi-condensed bold: button captions and small headings.</summary>
    public static Font Strong => Loaded.Value.Fonts["Strong"];

    internal static IReadOnlyList<Sprite> Icons => Loaded.Value.Icons;

    private static (Dictionary<string, Font>, Sprite[]) Load()
    {
        using var reader = new BinaryReader(BakedAssets.Open(TypeAtlas.File));
        var (width, height) = (reader.ReadInt32(), reader.ReadInt32());
        // The fonts are read from the same stream next, so this call has to leave it just behind
        // the width * height * 4 bytes of pixels.
        var texture = new Texture("type", width, height, BakedAssets.ReadLater(TypeAtlas.File, reader.BaseStream, width * height * 4));
        var fonts = new Dictionary<string, Font>();
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var font = Font.Read(reader, texture);
            fonts.Add(font.Name, font);
        }
        var atlas = new GlyphAtlas(texture, TypeAtlas.IconChannel, IconBaker.Range);
        var icons = new Sprite[reader.ReadInt32()];
        for (var i = 0; i < icons.Length; i++)
            icons[i] = new Sprite(atlas, new Vector4(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()));
        return (fonts, icons);
    }
}
