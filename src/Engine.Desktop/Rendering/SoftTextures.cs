using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Small textures for the sky and for particles, generated at the start.</summary>
internal static class SoftTextures
{
    /// <summary>A ragged round cloud.</summary>
    public static Texture Puff { get; } =
        Round(
            "puff",
            64,
            static (distance, angle) =>
            {
                var ragged = distance + 0.1f * MathF.Sin(angle * 5 + distance * 9) + 0.06f * MathF.Sin(angle * 11 - distance * 5);
                return Smoothing.Ramp(1 - ragged);
            }
        );

    /// <summary>A small bright point in a wide haze. It only adds light.</summary>
    public static Texture Halo { get; } =
        Round(
            "halo",
            64,
            static (distance, _) =>
            {
                var left = Math.Clamp(1 - distance, 0, 1);
                return left * left * left * 0.55f + MathF.Exp(-distance * distance * 60) * 0.45f;
            },
            isLight: true
        );

    /// <summary>A solid circle.</summary>
    public static Texture Disc { get; } = Round("disc", 64, static (distance, _) => Smoothing.Ramp(distance, 1, 0.92f));

    /// <summary>Red: clouds, green: stars, blue and alpha: how the clouds thin out along x and z. It repeats without a seam.</summary>
    public static Texture Sky { get; } = MakeSky(256);

    /// <param name="isLight">
    /// Puts the shape into the colour, which shaders square, and not into the alpha, where faint light would show steps.
    /// </param>
    private static Texture Round(string name, int size, Func<float, float, float> shape, bool isLight = false)
    {
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < size * size; i++)
        {
            var (x, y) = ((i % size + 0.5f) / size * 2 - 1, (i / size + 0.5f) / size * 2 - 1);
            var strength = shape(MathF.Sqrt(x * x + y * y), MathF.Atan2(y, x));
            pixels.AsSpan(i * 4, 3).Fill(isLight ? (byte)(255 * MathF.Sqrt(strength)) : (byte)255);
            pixels[i * 4 + 3] = isLight ? (byte)255 : (byte)(255 * strength);
        }
        return new Texture(name, size, size, pixels);
    }

    private static Texture MakeSky(int size)
    {
        var random = new Random(11);
        var clouds = new float[size * size];
        for (var (cells, weight) = (4, 0.5f); cells <= 128; cells *= 2, weight *= 0.56f)
        {
            var lattice = new float[cells * cells];
            for (var i = 0; i < lattice.Length; i++)
                lattice[i] = random.NextSingle();
            for (var i = 0; i < clouds.Length; i++)
            {
                // Stretched along one way, as high winds leave them.
                var (x, y) = (i % size * (float)cells / size, i / size * (float)cells / size);
                var (left, low) = ((int)x, (int)y);
                var (u, v) = (Smoothing.Ramp(x - left), Smoothing.Ramp(y - low));
                float At(int column, int row) => lattice[row % cells * cells + column % cells];
                clouds[i] +=
                    weight
                    * float.Lerp(
                        float.Lerp(At(left, low), At(left + 1, low), u),
                        float.Lerp(At(left, low + 1), At(left + 1, low + 1), u),
                        v
                    );
            }
        }
        var (min, max) = (clouds.Min(), clouds.Max());
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < clouds.Length; i++)
        {
            pixels[i * 4] = (byte)(255 * (clouds[i] - min) / (max - min));
            pixels[i * 4 + 1] = random.Next(190) == 0 ? (byte)(40 + 215 * MathF.Pow(random.NextSingle(), 4)) : (byte)0;
            pixels[i * 4 + 2] = Thinning(i, i - i % size + (i + 3) % size);
            pixels[i * 4 + 3] = Thinning(i, (i + 3 * size) % clouds.Length);
        }
        return new Texture("sky", size, size, pixels) { Repeats = true };

        byte Thinning(int here, int there) => (byte)Math.Clamp(127.5f + 510 * (clouds[here] - clouds[there]) / (max - min), 0, 255);
    }
}
