using Slipline.Engine.Drawing;
using static Slipline.Content.Maps.Painter;

namespace Slipline.Content.Maps;

/// <summary>
/// Paints a stack of freight containers, with their long sides on the left and their doors on the right. Any range of its
/// rows can be used as a stack.
/// </summary>
internal static class ContainerPainter
{
    public const int Rows = 16;

    /// <summary>The share of the texture's width that the long sides take.</summary>
    public const float Side = 0.82f;

    private static readonly uint[] Paints =
    [
        0xA8402A,
        0x24548A,
        0xC9C4B6,
        0x2F6E52,
        0xC9792A,
        0x7C2630,
        0x246470,
        0x6A6E76,
        0xB8482C,
        0xC9A032,
        0x1F3F6E,
        0x8A4A32,
        0x3A7A9C,
        0xA8402A,
        0x35604A,
        0xB0AEA6,
    ];

    /// <summary>The mean colour of a container that is too far away for its texture.</summary>
    public static Color PaintOf(int row) => Color.Hex(Paints[row]) * 0.88f;

    public static Texture Paint() =>
        Coloured(
            "containers",
            512,
            1536,
            static (x, y) =>
            {
                var (row, up) = ((int)(y * Rows), y * Rows % 1);
                var paint = Color.Hex(Paints[row]);
                var along = x < Side ? x / Side : (x - Side) / (1 - Side);
                var post = x < Side ? 0.014f : 0.06f;
                if (up < 0.025f)
                    return paint * 0.25f;
                if (up is < 0.08f or > 0.95f || along < post || along > 1 - post)
                    return paint * 0.78f;

                var rusty = Color.Lerp(
                    paint,
                    Color.Hex(0x5A3A28),
                    0.45f * Share(0.35f, 1.1f, Tiling(x, y, 40, 61) * 0.6f + MathF.Abs(up - 0.55f))
                );
                if (x >= Side)
                    return along * 5 % 1 < 0.12f ? Color.Hex(0x9A9A96) : rusty * (up * 5 % 1 < 0.2f ? 0.78f : 0.92f);
                var rib = 0.88f + 0.12f * Math.Clamp(MathF.Sin(along * MathF.Tau * 42) * 2, -1, 1);
                return (IsMark(row, along, up) ? Color.Hex(paint.G > 0.6f ? 0x24446Eu : 0xE4E0D6u) : rusty) * rib;
            }
        );

    /// <summary>The owners' marks: a ring, three slanted bars, or a band.</summary>
    private static bool IsMark(int row, float along, float up)
    {
        var at = new Vector2((along - 0.5f) * 4.7f, up - 0.52f);
        return (int)(PositionRandom.Roll(row, 0, 62) * 5) switch
        {
            0 => (at + new Vector2(1.6f, 0)).Length() is > 0.16f and < 0.26f,
            1 => MathF.Abs(at.Y) < 0.24f && at.X - at.Y * 0.5f is > 0 and < 0.9f and var slant && slant % 0.3f < 0.17f,
            2 => at.Y is > 0.14f and < 0.24f,
            _ => false,
        };
    }
}
