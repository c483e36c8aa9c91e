namespace Slipline.Content.Maps;

/// <summary>Deterministic noise over x and z.</summary>
internal static class TerrainNoise
{
    /// <summary>Smooth noise from -1 to 1, with features about one unit across.</summary>
    public static float At(float x, float z, int seed = 0) => 2 * Noise.At(x + seed * 37.3f, z - seed * 91.7f) - 1;

    /// <summary>Several octaves of noise, about -1 to 1.</summary>
    public static float Rough(float x, float z, int octaves = 4, int seed = 0)
    {
        var (sum, weight, total) = (0f, 1f, 0f);
        for (var i = 0; i < octaves; i++)
        {
            sum += At(x, z, seed + i) * weight;
            total += weight;
            weight *= 0.5f;
            (x, z) = (x * 1.6f - z * 1.2f + 7.3f, x * 1.2f + z * 1.6f - 3.1f);
        }
        return sum / total * 1.6f;
    }

    /// <summary>Noise from 0 to 1 with sharp crests, for mountains.</summary>
    public static float Ridges(float x, float z, int octaves = 4, int seed = 0)
    {
        var (sum, weight, total) = (0f, 1f, 0f);
        for (var i = 0; i < octaves; i++)
        {
            var ridge = 1 - MathF.Abs(At(x, z, seed + i));
            sum += ridge * ridge * weight;
            total += weight;
            weight *= 0.45f * ridge + 0.1f;
            (x, z) = (x * 1.6f - z * 1.2f + 7.3f, x * 1.2f + z * 1.6f - 3.1f);
        }
        return sum / total;
    }
}
