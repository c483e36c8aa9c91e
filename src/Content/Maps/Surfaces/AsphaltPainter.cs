using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>One lane of worn asphalt: across it from left to right, and along it for a good stretch.</summary>
internal static class AsphaltPainter
{
    private const int Width = 256;
    private const int Height = 1024;
    private const int Cracks = 7;
    private const int Patches = 2;

    public static Texture Paint()
    {
        var shades = new float[Width * Height];
        for (var i = 0; i < shades.Length; i++)
        {
            var (x, y) = ((i % Width + 0.5f) / Width, (i / Width + 0.5f) / Height);
            // Tyres polish two tracks, oil drips between them.
            var tracks = Bump(x, 0.26f, 0.1f) + Bump(x, 0.74f, 0.1f);
            var wander = 0.75f + 0.25f * Painter.Tiling(0.1f, y, 7, 31);
            shades[i] =
                0.86f
                - 0.13f * tracks * wander
                - 0.06f * Bump(x, 0.5f, 0.06f)
                + 0.045f * Painter.Tiling(x, y, 5, 32)
                + 0.03f * Painter.Tiling(x, y, 21, 33)
                + 0.1f * (PositionRandom.Roll(i % Width, i / Width, 34) - 0.5f);
        }
        for (var i = 0; i < Patches; i++)
            Patch(shades, i);
        for (var i = 0; i < Cracks; i++)
            Crack(shades, i);

        var pixels = new byte[shades.Length * 4];
        for (var i = 0; i < shades.Length; i++)
        {
            pixels.AsSpan(i * 4, 3).Fill(Painter.Byte(shades[i]));
            pixels[i * 4 + 3] = 255;
        }
        return new Texture("asphalt", Width, Height, pixels) { Repeats = true };
    }

    private static float Bump(float x, float middle, float width) => MathF.Exp(-(x - middle) * (x - middle) / (width * width));

    /// <summary>A mended square, darker, with a seam of tar around it.</summary>
    private static void Patch(float[] shades, int seed)
    {
        var (left, top) = ((int)(PositionRandom.Roll(seed, 1) * Width * 0.4f), (int)(PositionRandom.Roll(seed, 2) * Height));
        var (width, height) = (
            (int)(Width * (0.35f + 0.25f * PositionRandom.Roll(seed, 3))),
            (int)(Height * (0.04f + 0.08f * PositionRandom.Roll(seed, 4)))
        );
        for (var y = 0; y < height; y++)
        for (var x = 0; x < width; x++)
        {
            var isSeam = x < 3 || y < 2 || x >= width - 3 || y >= height - 2;
            shades[(top + y) % Height * Width + left + x] *= isSeam ? 0.8f : 0.93f;
        }
    }

    /// <summary>A crack that was filled with tar wanders along the road, or once straight across.</summary>
    private static void Crack(float[] shades, int seed)
    {
        var (x, y) = (PositionRandom.Roll(seed, 5) * Width, PositionRandom.Roll(seed, 6) * Height);
        var heading = seed % 3 == 0 ? 0 : MathF.PI / 2 + PositionRandom.Roll(seed, 7) - 0.5f;
        var length = seed % 3 == 0 ? Width : 80 + (int)(PositionRandom.Roll(seed, 8) * 200);
        for (var i = 0; i < length; i++)
        {
            heading += (PositionRandom.Roll(i, seed, 9) - 0.5f) * 0.5f;
            (x, y) = (x + MathF.Cos(heading), y + MathF.Sin(heading) * 0.6f);
            for (var wide = 0; wide < 3; wide++)
            {
                var (px, py) = (((int)x + wide + Width) % Width, ((int)y % Height + Height) % Height);
                shades[py * Width + px] *= wide == 1 ? 0.72f : 0.88f;
            }
        }
    }
}
