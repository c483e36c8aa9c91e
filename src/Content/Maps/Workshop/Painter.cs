using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps.Workshop;

/// <summary>Paints textures that repeat without a seam.</summary>
internal static class Painter
{
    /// <summary>A grey picture from a function of places between 0 and 1.</summary>
    public static Texture Grey(string name, int size, Func<float, float, float> shade)
    {
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < size * size; i++)
        {
            var value = Byte(shade((i % size + 0.5f) / size, (i / size + 0.5f) / size));
            pixels.AsSpan(i * 4, 3).Fill(value);
            pixels[i * 4 + 3] = 255;
        }
        return new Texture(name, size, size, pixels) { Repeats = true };
    }

    /// <summary>The slopes of a choppy sea: red along u, green along v, 0.5 is level.</summary>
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

    /// <summary>-1 to 1, smooth, with a whole number of lumps from edge to edge.</summary>
    public static float Tiling(float x, float y, int lumps, int seed)
    {
        var (px, py) = (x * lumps, y * lumps);
        var (ix, iy) = ((int)MathF.Floor(px), (int)MathF.Floor(py));
        var (fx, fy) = (px - ix, py - iy);
        (fx, fy) = (fx * fx * (3 - 2 * fx), fy * fy * (3 - 2 * fy));
        float At(int dx, int dy) => Dice.Roll((ix + dx + lumps) % lumps, (iy + dy + lumps) % lumps, seed);
        return 2 * float.Lerp(float.Lerp(At(0, 0), At(1, 0), fx), float.Lerp(At(0, 1), At(1, 1), fx), fy) - 1;
    }

    public static byte Byte(float value) => (byte)MathF.Round(Math.Clamp(value, 0, 1) * 255);
}
