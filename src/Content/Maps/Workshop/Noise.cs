namespace Slipline.Content.Maps.Workshop;

/// <summary>Repeatable unevenness on the flat, and repeatable chance for things at a place.</summary>
internal static class Noise
{
    /// <summary>-1 to 1, smooth, with features about one unit across.</summary>
    public static float At(float x, float z, int seed = 0)
    {
        var (fx, fz) = (MathF.Floor(x), MathF.Floor(z));
        var (ix, iz) = ((int)fx, (int)fz);
        var (tx, tz) = (x - fx, z - fz);
        var (sx, sz) = (Fade(tx), Fade(tz));
        return 1.5f * float.Lerp(
            float.Lerp(Slope(ix, iz, seed, tx, tz), Slope(ix + 1, iz, seed, tx - 1, tz), sx),
            float.Lerp(Slope(ix, iz + 1, seed, tx, tz - 1), Slope(ix + 1, iz + 1, seed, tx - 1, tz - 1), sx), sz);

        static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);
    }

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

    /// <summary>0 to 1, unrelated for every pair of numbers.</summary>
    public static float Chance(int x, int z, int seed = 0) => (Hash(x, z, seed) >> 8) / (float)(1 << 24);

    private static float Slope(int ix, int iz, int seed, float dx, float dz)
    {
        var (sin, cos) = MathF.SinCos(Chance(ix, iz, seed) * MathF.Tau);
        return cos * dx + sin * dz;
    }

    private static uint Hash(int x, int z, int seed)
    {
        var h = (uint)x * 0x9E3779B1 ^ (uint)z * 0x85EBCA77 ^ (uint)seed * 0xC2B2AE3D;
        h = (h ^ h >> 15) * 0x2C1B3C6D;
        h = (h ^ h >> 12) * 0x297A2D39;
        return h ^ h >> 15;
    }
}
