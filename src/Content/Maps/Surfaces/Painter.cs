using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>Paints textures that tile without a seam.</summary>
internal static class Painter
{
    /// <summary>A grey texture from a function of u and v.</summary>
    public static Texture Grey(string name, int size, Func<float, float, float> shade) =>
        Coloured(name, size, size, (x, y) => Color.White * shade(x, y));

    /// <summary>A texture from a function of u and v, with v running downwards.</summary>
    public static Texture Coloured(string name, int width, int height, Func<float, float, Color> paint)
    {
        var pixels = new byte[width * height * 4];
        for (var i = 0; i < width * height; i++)
            BitConverter.TryWriteBytes(pixels.AsSpan(i * 4), paint((i % width + 0.5f) / width, (i / width + 0.5f) / height).ToRgba());
        return new Texture(name, width, height, pixels) { Repeats = true };
    }

    /// <summary>
    /// Cellular noise with one random point in each cell: the offset from the nearest point, in cells, how much farther the
    /// second nearest is, and a random number of the nearest.
    /// </summary>
    public static (Vector2 Away, float Border, float Chance) Cells(float x, float y, int across, int down, int seed)
    {
        var place = new Vector2(x * across, y * down);
        var (away, nearest, second, chance) = (Vector2.Zero, 9f, 9f, 0f);
        for (var i = (int)MathF.Floor(place.X) - 1; i <= (int)MathF.Floor(place.X) + 1; i++)
        for (var j = (int)MathF.Floor(place.Y) - 1; j <= (int)MathF.Floor(place.Y) + 1; j++)
        {
            var (column, row) = ((i + across) % across, (j + down) % down);
            var from = place - new Vector2(i + PositionRandom.Roll(column, row, seed), j + PositionRandom.Roll(column, row, seed + 1));
            var distance = from.Length();
            if (distance < nearest)
                (away, second, nearest, chance) = (from, nearest, distance, PositionRandom.Roll(column, row, seed + 2));
            else
                second = MathF.Min(second, distance);
        }
        return (away, second - nearest, chance);
    }

    /// <summary>0 up to one value, 1 from another on, and linear between them.</summary>
    public static float Share(float from, float to, float value) => Math.Clamp((value - from) / (to - from), 0, 1);

    /// <summary>Slopes of a choppy sea: red along u, green along v. 0.5 is level.</summary>
    public static Texture Waves(string name, int size)
    {
        static float Height(float x, float y) => 0.5f * Tiling(x, y, 5, 21) + 0.28f * Tiling(x, y, 11, 22) + 0.16f * Tiling(x, y, 23, 23);
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < size * size; i++)
        {
            var (x, y, step) = ((i % size + 0.5f) / size, (i / size + 0.5f) / size, 1f / size);
            pixels[i * 4] = Byte(0.5f + (Height(x + step, y) - Height(x - step, y)) * 3.2f);
            pixels[i * 4 + 1] = Byte(0.5f + (Height(x, y + step) - Height(x, y - step)) * 3.2f);
            pixels[i * 4 + 2] = Byte(0.5f + Height(x, y) * 0.5f);
            pixels[i * 4 + 3] = 255;
        }
        return new Texture(name, size, size, pixels) { Repeats = true };
    }

    /// <summary>Smooth noise from -1 to 1 that tiles, with a whole number of lumps from edge to edge.</summary>
    public static float Tiling(float x, float y, int lumps, int seed)
    {
        var (px, py) = (x * lumps, y * lumps);
        var (ix, iy) = ((int)MathF.Floor(px), (int)MathF.Floor(py));
        var (fx, fy) = (px - ix, py - iy);
        (fx, fy) = (Smoothing.Ramp(fx), Smoothing.Ramp(fy));
        float At(int dx, int dy) => PositionRandom.Roll((ix + dx + lumps) % lumps, (iy + dy + lumps) % lumps, seed);
        return 2 * float.Lerp(float.Lerp(At(0, 0), At(1, 0), fx), float.Lerp(At(0, 1), At(1, 1), fx), fy) - 1;
    }

    public static byte Byte(float value) => (byte)MathF.Round(Math.Clamp(value, 0, 1) * 255);
}
