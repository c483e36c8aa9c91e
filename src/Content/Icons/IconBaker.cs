using Slipline.Content.Fonts;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Icons;

/// <summary>Renders the icons' shapes as distance fields into the atlas of the letters.</summary>
internal static class IconBaker
{
    /// <summary>The width of an icon in texels.</summary>
    private const int Size = 80;

    /// <summary>Texels between icons, so that they do not bleed into each other when drawn small.</summary>
    private const int Margin = 8;

    /// <summary>Texels over which the distance field goes from 0 to 1.</summary>
    public const int Range = 14;

    public static IEnumerable<Vector4> Bake(Texture texture, int channel)
    {
        var page = new AtlasPage(texture, channel);
        var cell = Size + Margin * 2;
        var field = new byte[cell * cell];
        var air = new Vector4(Margin, Margin, -Margin, -Margin) / new Vector4(texture.Width, texture.Height, texture.Width, texture.Height);
        foreach (var icon in Enum.GetValues<Icon>())
        {
            var shape = IconShapes.Of(icon);
            for (var y = 0; y < cell; y++)
            {
                for (var x = 0; x < cell; x++)
                {
                    var at = new Vector2(x + 0.5f - cell / 2f, cell / 2f - y - 0.5f) * (2f / Size);
                    field[y * cell + x] = (byte)Math.Clamp(128 - shape(at) * (Size / 2f) * (255f / Range), 0, 255);
                }
            }
            yield return page.Add(cell, cell, field) + air;
        }
    }
}
