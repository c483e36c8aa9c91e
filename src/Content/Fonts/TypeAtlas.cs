/*
 * Bakes the three fonts and the icons into one texture and writes it to a stream, with the metrics
 * and places needed to use it. The bakers draw straight into the pixel array, so they must have
 * finished before it is written. GameFonts.Load reads the same fields in the same order: a change
 * to one needs the same change in the other.
 */
using Slipline.Content.Baking;
using Slipline.Content.Icons;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Fonts;

/// <summary>All glyphs and icons in the four channels of one texture, so that a whole menu takes one draw call.</summary>
public sealed class TypeAtlas : IBakedAsset
{
    public const string File = "ui/type.atlas";

    /// <summary>The channel of the icons. The fonts have the other three.</summary>
    internal const int IconChannel = 3;

    private const int Width = 2048;
    private const int Height = 1024;

    /// <summary>
    /// The position in this list is the channel, 0 to 2, and a fourth entry would draw over the
    /// icons in channel 3. GameFonts looks the fonts up by these names.
    /// </summary>
    private static readonly (string Name, string FontFile)[] Cuts =
    [
        ("Display", "OpenSans_Condensed-ExtraBoldItalic"),
        ("Text", "OpenSans_SemiCondensed-Medium"),
        ("Strong", "OpenSans_SemiCondensed-Bold"),
    ];

    public string Path => File;

    public IReadOnlyList<string> Sources => ["src/Content/Fonts", "src/Content/Icons", "src/Engine/Ui/Font.cs", "Directory.Packages.props"];

    public void Bake(Stream to)
    {
        var pixels = new byte[Width * Height * 4];
        var texture = new Texture("type", Width, Height, pixels);
        // Select is lazy: ToList makes the fonts draw now, before the pixels are written.
        var fonts = Cuts.Select(
                (cut, channel) =>
                    new FontBaker(texture, channel).Bake(
                        cut.Name,
                        System.IO.Path.Combine(AppContext.BaseDirectory, "fonts", cut.FontFile + ".ttf")
                    )
            )
            .ToList();
        var icons = IconBaker.Bake(texture, IconChannel).ToList();

        using var writer = new BinaryWriter(to);
        writer.Write(Width);
        writer.Write(Height);
        writer.Write(pixels);
        writer.Write(fonts.Count);
        foreach (var font in fonts)
            font.Write(writer);
        writer.Write(icons.Count);
        foreach (var place in icons)
            for (var i = 0; i < 4; i++)
                writer.Write(place[i]);
    }
}
