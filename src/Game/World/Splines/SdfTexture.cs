namespace Slipline.Game.World;

/// <summary>The relation of a place to the road: the road's direction, the offset to its side, and the distance along it.</summary>
public readonly record struct SdfPixel(Vector3 Direction, float OffsetX, float DistanceFromStart);

/// <summary>
/// A grid over the ground. Every cell near the road holds an <see cref="SdfPixel"/>, packed into 64 bits; the others are
/// empty.
/// </summary>
public sealed class SdfTexture(
    int width,
    int height,
    float offsetXDistanceSpread,
    float splineLength,
    Vector2 center,
    Vector2 worldSpaceHalfExtent
)
{
    private const float MaxValue = 65535;
    private const int Empty = -1;

    private readonly int[] _dataLookupTable = [.. Enumerable.Repeat(Empty, width * height)];
    private readonly List<ulong> _data = [];

    public int Width => width;
    public int Height => height;

    /// <summary>The largest offset that can be stored.</summary>
    public float OffsetXDistanceSpread => offsetXDistanceSpread;
    public float SplineLength => splineLength;
    public Vector2 Center => center;
    public Vector2 WorldSpaceHalfExtent => worldSpaceHalfExtent;
    public float PixelWidth => 2 * worldSpaceHalfExtent.X / width;

    public void AddPixel(int x, int y, SdfPixel pixel)
    {
        _dataLookupTable[x + y * width] = _data.Count;
        _data.Add(
            Pack(pixel.Direction.X * 0.5f + 0.5f)
                | Pack(pixel.Direction.Z * 0.5f + 0.5f) << 16
                | Pack(pixel.OffsetX / offsetXDistanceSpread * 0.5f + 0.5f) << 32
                | Pack(pixel.DistanceFromStart / splineLength) << 48
        );
    }

    public bool TryGetPixel(int x, int y, out SdfPixel pixel)
    {
        var index = _dataLookupTable[x + y * width];
        pixel = default;
        if (index == Empty)
            return false;
        var packed = _data[index];
        pixel = new SdfPixel(
            new Vector3(Unpack(packed) * 2 - 1, 0, Unpack(packed >> 16) * 2 - 1),
            offsetXDistanceSpread * (Unpack(packed >> 32) - 0.5f) * 2,
            splineLength * Unpack(packed >> 48)
        );
        return true;
    }

    public Vector3 CenterOf(int x, int y) =>
        new(center.X - worldSpaceHalfExtent.X + PixelWidth * (x + 0.5f), 0, center.Y - worldSpaceHalfExtent.Y + PixelWidth * (y + 0.5f));

    private static ulong Pack(float share) => (ulong)MathF.Round(Math.Clamp(share, 0, 1) * MaxValue);

    private static float Unpack(ulong bits) => (ushort)bits / MaxValue;
}
