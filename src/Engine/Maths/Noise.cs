namespace Slipline.Engine.Maths;

/// <summary>Smooth noise for camera shake, sway and rough surfaces.</summary>
public static class Noise
{
    // No gradient is parallel to an axis, or the noise would vanish along lines with a whole x or y.
    private static readonly Vector2[] Slopes =
    [
        new(1, 1),
        new(-1, 1),
        new(1, -1),
        new(-1, -1),
        new(1, 0.5f),
        new(-1, 0.5f),
        new(1, -0.5f),
        new(-1, -0.5f),
        new(0.5f, 1),
        new(-0.5f, 1),
        new(0.5f, -1),
        new(-0.5f, -1),
        new(1, 1),
        new(-1, 1),
        new(1, -1),
        new(-1, -1),
    ];

    /// <summary>Noise from 0 to 1, about 0.5 on average. It varies over a distance of about 1.</summary>
    public static float At(float x, float y)
    {
        float floorX = MathF.Floor(x),
            floorY = MathF.Floor(y);
        int cellX = (int)(long)floorX,
            cellY = (int)(long)floorY;
        float inX = x - floorX,
            inY = y - floorY;
        var low = float.Lerp(Slope(cellX, cellY, inX, inY), Slope(cellX + 1, cellY, inX - 1, inY), Soften(inX));
        var high = float.Lerp(Slope(cellX, cellY + 1, inX, inY - 1), Slope(cellX + 1, cellY + 1, inX - 1, inY - 1), Soften(inX));
        return Math.Clamp(0.5f + 0.7f * float.Lerp(low, high, Soften(inY)), 0, 1);
    }

    private static float Soften(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    private static float Slope(int cellX, int cellY, float x, float y)
    {
        var hash = (uint)cellX * 0x9E3779B1 ^ (uint)cellY * 0x85EBCA77;
        hash = (hash ^ hash >> 15) * 0x2C1B3C6D;
        var slope = Slopes[(hash ^ hash >> 13) & 15];
        return slope.X * x + slope.Y * y;
    }
}
