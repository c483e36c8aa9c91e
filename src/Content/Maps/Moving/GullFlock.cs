using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>A loose flock of gulls that glides across the sky.</summary>
internal static class GullFlock
{
    private const int Size = 32;

    public static readonly ParticleLook Look = new()
    {
        Burst = 9,
        Rate = 2,
        Duration = 5,
        Lifetime = (14, 22),
        Size = (2.2f, 3),
        Speed = (4, 7),
        Spread = 30,
        MaxTurn = 22,
        StartColor = Color.Hex(0x40444C),
        EndColor = Color.Hex(0x70747C).WithAlpha(0),
        Map = Draw(),
        MaxCount = 24,
    };

    /// <summary>Two bowed wings, seen from the front.</summary>
    private static Texture Draw()
    {
        var pixels = new byte[Size * Size * 4];
        for (var i = 0; i < Size * Size; i++)
        {
            var (x, y) = (MathF.Abs((i % Size + 0.5f) / Size * 2 - 1), (i / Size + 0.5f) / Size * 2 - 1);
            var wing = -0.25f + 0.55f * x * (1.1f - x) * 2 - 0.3f * x * x;
            var thick = 0.13f * (1 - x) + 0.06f;
            pixels.AsSpan(i * 4, 3).Fill(255);
            pixels[i * 4 + 3] = (byte)(255 * Math.Clamp((thick - MathF.Abs(-y - wing)) * 14, 0, 1));
        }
        return new Texture("gull", Size, Size, pixels);
    }
}
