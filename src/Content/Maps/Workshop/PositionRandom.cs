namespace Slipline.Content.Maps;

/// <summary>Deterministic random numbers from a hash of the position.</summary>
internal static class PositionRandom
{
    /// <summary>0 to 1, uncorrelated between neighbouring numbers.</summary>
    public static float Roll(int x, int z, int seed = 0)
    {
        var h = (uint)x * 0x9E3779B1 ^ (uint)z * 0x85EBCA77 ^ (uint)seed * 0xC2B2AE3D;
        h = (h ^ h >> 15) * 0x2C1B3C6D;
        h = (h ^ h >> 12) * 0x297A2D39;
        return ((h ^ h >> 15) >> 8) / (float)(1 << 24);
    }
}
