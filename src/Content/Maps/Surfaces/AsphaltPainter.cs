using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>
/// Paints the texture of one lane of worn asphalt: u runs across the lane from left to right, v along it. It repeats in every lane, so
/// it has nothing that the eye would find again: repairs and seams belong to <see cref="RoadSurface"/> and <see cref="RoadMarks"/>.
/// </summary>
internal static class AsphaltPainter
{
    private const int Width = 256;
    private const int Height = 1024;
    private const int Cracks = 5;
    private const float CrackDepth = 0.22f;

    /// <summary>The texture's border on both sides, as a share of its width, which shows worn paint for the lines on the road.</summary>
    private const float PaintReach = 0.0236f;

    // Of streets. Metres.
    private const int Joints = 3;
    private const float JointWidth = 0.09f;
    private const float CoverRadius = 0.36f;
    private const float CoverRim = 0.06f;
    private static readonly Vector2[] Covers = [new(1.1f, 9), new(2.3f, 27)];

    private static readonly Vector2 Texels = new(Width, Height);

    /// <summary>The size of the texture on a road: one lane wide, and <see cref="RoadSurface.MapLength"/> long.</summary>
    private static readonly Vector2 Metres = new(3.6f, 38);

    /// <param name="isStreet">With the joints and manhole covers of a town.</param>
    public static Texture Paint(string name, bool isStreet)
    {
        var shades = new float[Width * Height];
        for (var i = 0; i < shades.Length; i++)
        {
            var (x, y) = ((i % Width + 0.5f) / Width, (i / Width + 0.5f) / Height);
            var isPaint = MathF.Min(x, 1 - x) < PaintReach;
            shades[i] = isPaint ? WornPaint(x, y) : Worn(x, y) + Grain(i % Width, i / Width);
        }
        for (var i = 0; i < Cracks; i++)
            Crack(shades, i);
        if (isStreet)
            Street(shades);

        var pixels = new byte[shades.Length * 4];
        for (var i = 0; i < shades.Length; i++)
        {
            pixels.AsSpan(i * 4, 3).Fill(Painter.Byte(shades[i]));
            pixels[i * 4 + 3] = 255;
        }
        return new Texture(name, Width, Height, pixels) { Repeats = true };
    }

    /// <summary>Tyres polish two pale tracks, oil darkens the strip between them, and dirt gathers beside the lines.</summary>
    private static float Worn(float x, float y)
    {
        var tracks = Bump(x, 0.25f, 0.11f) + Bump(x, 0.75f, 0.11f);
        var wander = 0.8f + 0.3f * Painter.Tiling(0.1f, y, 7, 31);
        return 0.82f
            + 0.095f * tracks * wander
            - 0.11f * Bump(x, 0.5f, 0.1f) * (1 + 0.5f * Painter.Tiling(0.6f, y, 9, 38))
            - 0.05f * (Bump(x, 0, 0.1f) + Bump(x, 1, 0.1f))
            + 0.035f * Painter.Tiling(x, y, 5, 32)
            + 0.025f * Painter.Tiling(x, y, 21, 33)
            // Streaks along the lane. Unlike the fine grain, the eye can follow them at speed.
            + 0.035f * Painter.Tiling(x * 3, y, 7, 35)
            + 0.04f * Painter.Tiling(x * 5, y, 11, 36);
    }

    /// <summary>Pale and dark stones in the tar.</summary>
    private static float Grain(int x, int y)
    {
        var chance = PositionRandom.Roll(x, y, 34);
        return 0.1f * (chance - 0.5f) + (chance > 0.95f ? 0.07f : 0) - (chance < 0.05f ? 0.09f : 0);
    }

    /// <summary>Almost white, with chips through which the asphalt shows.</summary>
    private static float WornPaint(float x, float y)
    {
        var wear =
            0.5f * Painter.Tiling(x, y, 13, 41)
            + 0.6f * Painter.Tiling(x, y, 120, 42)
            + 0.5f * (PositionRandom.Roll((int)(x * Width), (int)(y * Height), 43) - 0.5f);
        return 0.97f - 0.4f * Painter.Share(0.35f, 0.6f, wear);
    }

    private static float Bump(float x, float middle, float width) => MathF.Exp(-(x - middle) * (x - middle) / (width * width));

    /// <summary>Joints across the lane, and iron covers with a rim around a chequered plate.</summary>
    private static void Street(float[] shades)
    {
        for (var y = 0; y < Height; y++)
            if ((y + 0.5f) / Height * Metres.Y % (Metres.Y / Joints) < JointWidth)
                for (var x = 0; x < Width; x++)
                    shades[y * Width + x] *= 0.74f;
        foreach (var cover in Covers)
            Shade(
                shades,
                cover,
                CoverRadius,
                static away =>
                    away.Length() > CoverRadius ? 1
                    : away.Length() > CoverRadius - CoverRim ? 0.5f
                    : MathF.Sin(away.X * 50) * MathF.Sin(away.Y * 50) > 0 ? 0.62f
                    : 0.76f
            );
    }

    /// <summary>Multiplies the shades around a place, given in metres, by a factor that depends on the way from there.</summary>
    private static void Shade(float[] shades, Vector2 middle, float radius, Func<Vector2, float> factor)
    {
        var (from, to) = ((middle - new Vector2(radius)) / Metres * Texels, (middle + new Vector2(radius)) / Metres * Texels);
        for (var y = (int)from.Y; y <= to.Y; y++)
        for (var x = (int)from.X; x <= to.X; x++)
            shades[(y + Height) % Height * Width + x] *= factor((new Vector2(x, y) + new Vector2(0.5f)) / Texels * Metres - middle);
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
