using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;

namespace Slipline.Content.Icons;

/// <summary>A shape and its colour. A second colour makes a gradient from the top of the sprite to its bottom.</summary>
internal sealed record SpriteLayer(Shape Shape, Color Color, Color? Below = null);

/// <summary>
/// Paints small sprites of several colours from shapes. y runs from -1 to 1, and x as far as the width reaches.
/// </summary>
internal static class SpritePainter
{
    public static Sprite Paint(string name, int width, int height, params SpriteLayer[] layers)
    {
        var pixels = new byte[width * height * 4];
        var texel = 2f / height;
        var row = new Color[width];
        for (var y = 0; y < height; y++)
        {
            // Clear texels carry the first colour, so that filtering leaves no dark fringe.
            Array.Fill(row, layers[0].Color.WithAlpha(0));
            foreach (var layer in layers)
                PaintRow(row, (height / 2f - y - 0.5f) * texel, texel, layer);
            for (var x = 0; x < width; x++)
            {
                var color = row[x];
                var index = (y * width + x) * 4;
                pixels[index] = ToByte(color.R);
                pixels[index + 1] = ToByte(color.G);
                pixels[index + 2] = ToByte(color.B);
                pixels[index + 3] = ToByte(color.A);
            }
        }
        return new Sprite(new Texture(name, width, height, pixels));
    }

    private static void PaintRow(Color[] row, float y, float texel, SpriteLayer layer)
    {
        var color = Color.Lerp(layer.Color, layer.Below ?? layer.Color, (1 - y) / 2);
        for (var x = 0; x < row.Length; )
        {
            var distance = layer.Shape(new Vector2((x + 0.5f - row.Length / 2f) * texel, y)) / texel;
            var cover = color.A * Math.Clamp(0.5f - distance, 0, 1);
            // The cover stays the same for as many texels as the outline is away.
            for (var end = Math.Min(row.Length, x + Math.Max(1, (int)MathF.Abs(distance))); x < end; x++)
            {
                if (cover <= 0)
                    continue;
                var alpha = cover + row[x].A * (1 - cover);
                row[x] = Color.Lerp(row[x], color, cover / alpha).WithAlpha(alpha);
            }
        }
    }

    private static byte ToByte(float value) => (byte)(value * 255 + 0.5f);
}
