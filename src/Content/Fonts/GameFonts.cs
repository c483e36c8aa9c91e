using Slipline.Content.Baking;
using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;

namespace Slipline.Content.Fonts;

/// <summary>The cuts that the game writes with.</summary>
public static class GameFonts
{
    private static readonly Lazy<Dictionary<string, Font>> Loaded = new(Load);

    /// <summary>Narrow, heavy and leaning: names, titles and numbers.</summary>
    public static Font Display => Loaded.Value["Display"];

    /// <summary>Everything that is read.</summary>
    public static Font Text => Loaded.Value["Text"];

    /// <summary>Button captions and headings.</summary>
    public static Font Strong => Loaded.Value["Strong"];

    private static Dictionary<string, Font> Load()
    {
        using var reader = new BinaryReader(BakedAssets.Open(TypeAtlas.File));
        var (width, height) = (reader.ReadInt32(), reader.ReadInt32());
        var texture = new Texture("type", width, height, reader.ReadBytes(width * height * 4));
        var fonts = new Dictionary<string, Font>();
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var font = Font.Read(reader, texture);
            fonts.Add(font.Name, font);
        }
        return fonts;
    }
}
