using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>Paints the texture of one lane of worn asphalt: u runs across the lane from left to right, v along it.</summary>
internal static class AsphaltPainter
{
    private const int Width = 256;
    private const int Height = 1024;
    private const int Cracks = 7;
    private const int Patches = 2;
    private const float CrackDepth = 0.3f;

    private static readonly Vector2 Texels = new(Width, Height);

    /// <summary>The size of the texture on a road: one lane wide, and <see cref="RoadSurface.MapLength"/> long.</summary>
    private static readonly Vector2 Metres = new(3.6f, 38);

    public static Texture Paint()
    {
        var shades = new float[Width * Height];
        for (var i = 0; i < shades.Length; i++)
        {
            var (x, y) = ((i % Width + 0.5f) / Width, (i / Width + 0.5f) / Height);
            // Tyres polish two tracks, and oil drips between them.
            var tracks = Bump(x, 0.26f, 0.1f) + Bump(x, 0.74f, 0.1f);
            var wander = 0.75f + 0.25f * Painter.Tiling(0.1f, y, 7, 31);
            shades[i] =
                0.86f
                - 0.13f * tracks * wander
                - 0.06f * Bump(x, 0.5f, 0.06f)
                + 0.045f * Painter.Tiling(x, y, 5, 32)
                + 0.03f * Painter.Tiling(x, y, 21, 33)
                // Streaks along the lane. Unlike the fine grain, the eye can follow them at speed.
                + 0.05f * Painter.Tiling(x * 3, y, 7, 35)
                + 0.045f * Painter.Tiling(x * 5, y, 11, 36)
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

    /// <summary>A repaired rectangle: darker, with a seam of tar around it.</summary>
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

    /// <summary>A thin crack that zigzags along a tyre track or across the lane and fades at both ends.</summary>
    private static void Crack(float[] shades, int seed)
    {
        const int steps = 26;
        var isAcross = seed % 3 == 0;
        var at = new Vector2(isAcross ? 0.05f : 0.2f + 0.6f * PositionRandom.Roll(seed, 5), PositionRandom.Roll(seed, 6)) * Metres;
        var depths = new Dictionary<int, float>();
        for (var i = 0; i < steps; i++)
        {
            var heading = (isAcross ? 0 : MathF.PI / 2) + (PositionRandom.Roll(i, seed, 9) - 0.5f) * (isAcross ? 1.5f : 0.5f);
            var length = (isAcross ? 0.13f : 0.3f) * (0.5f + PositionRandom.Roll(i, seed, 10));
            var next = at + new Vector2(MathF.Cos(heading), MathF.Sin(heading)) * length;
            Line(depths, at / Metres * Texels, next / Metres * Texels, CrackDepth * MathF.Sin(MathF.PI * (i + 0.5f) / steps));
            at = next;
        }
        foreach (var (texel, depth) in depths)
            shades[texel] *= 1 - depth;
    }

    /// <summary>Adds a line with smooth edges to the depths. Where lines cross, the deeper one counts.</summary>
    private static void Line(Dictionary<int, float> depths, Vector2 from, Vector2 to, float depth)
    {
        const float halfWidth = 1.4f;
        var (min, max) = (Vector2.Min(from, to) - new Vector2(2), Vector2.Max(from, to) + new Vector2(2));
        for (var y = (int)min.Y; y <= max.Y; y++)
        for (var x = (int)min.X; x <= max.X; x++)
        {
            var point = new Vector2(x, y);
            var share = Math.Clamp(Vector2.Dot(point - from, to - from) / Vector2.DistanceSquared(from, to), 0, 1);
            var cover = Painter.Share(halfWidth, 0, Vector2.Distance(point, Vector2.Lerp(from, to, share)));
            var texel = (y + Height) % Height * Width + (x + Width) % Width;
            depths[texel] = MathF.Max(depths.GetValueOrDefault(texel), depth * cover);
        }
    }
}
