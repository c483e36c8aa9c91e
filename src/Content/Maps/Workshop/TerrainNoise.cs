namespace Slipline.Content.Maps;

/// <summary>Repeatable unevenness on the flat.</summary>
internal static class TerrainNoise
{
    /// <summary>-1 to 1, smooth, with features about one unit across.</summary>
    public static float At(float x, float z, int seed = 0) => 2 * Noise.At(x + seed * 37.3f, z - seed * 91.7f) - 1;

    /// <summary>Several sizes of unevenness on top of each other, about -1 to 1.</summary>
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

    /// <summary>0 to 1 with sharp crests, as mountains have them.</summary>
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
