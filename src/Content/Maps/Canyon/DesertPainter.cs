using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using static Slipline.Content.Maps.Painter;

namespace Slipline.Content.Maps;

/// <summary>Paints the canyon's ground. The rock has its own colours; sand and sagebrush are tinted by the land.</summary>
internal static class DesertPainter
{
    private static readonly (float At, uint Rgb)[] Beds =
    [
        (0, 0xB4603C),
        (0.1f, 0xC47044),
        (0.14f, 0x9C4C34),
        (0.2f, 0xBC643C),
        (0.36f, 0xCC7C4C),
        (0.4f, 0xDCAC80),
        (0.45f, 0xD49460),
        (0.48f, 0xA85438),
        (0.62f, 0xB85C3C),
        (0.7f, 0x944834),
        (0.74f, 0xC87848),
        (0.86f, 0xD08854),
        (0.9f, 0xA8583C),
        (1, 0xB4603C),
    ];

    /// <summary>Level beds of sandstone, broken into blocks and streaked by rain.</summary>
    public static Texture Strata() =>
        Coloured(
            "strata",
            768,
            768,
            static (x, y) =>
            {
                var up = (y + 1 + 0.014f * Tiling(x, y, 5, 61) + 0.003f * Tiling(x, y, 40, 62)) % 1;
                var across = (x + 1 + 0.008f * Tiling(x, y, 30, 63)) % 1;
                var (slab, block) = (Cells(across, up, 9, 3, 64), Cells(across, up, 15, 34, 67));
                var seams = 0.07f * Tiling(0, up, 60, 70) + 0.05f * Tiling(0, up, 170, 71);
                var streaks = Share(0.1f, 0.8f, Tiling(across, 0, 70, 72)) * Share(-0.2f, 0.6f, Tiling(x, y, 4, 73));
                var crack = Share(0.05f, 0, slab.Border) * Share(-0.3f, 0.4f, Tiling(x, y, 7, 74));
                var shade =
                    0.84f
                    + 0.1f * slab.Chance
                    + 0.1f * slab.Away.X
                    + 0.08f * block.Chance
                    + 0.1f * block.Away.Y
                    + seams
                    + 0.035f * Tiling(x, y, 220, 75);
                return Color.Lerp(Pictures.Between(up, Beds), Color.Hex(0x80706C), 0.26f)
                    * (shade * (1 - 0.2f * streaks) * (1 - 0.4f * crack));
            }
        );

    /// <summary>
    /// Drifted sand with pebbles, cracked mud, and the ruts of cars, for the ground beside the road. u runs along the road, and the
    /// ruts are 11 m from its line on both sides.
    /// </summary>
    public static Texture Sand() =>
        Grey(
            "sand",
            512,
            static (x, y) =>
            {
                var pebble = Cells(x, y, 44, 44, 81);
                var isStone = pebble.Away.Length() < 0.5f * pebble.Chance - 0.14f + 0.15f * Tiling(x, y, 5, 84);
                var mud = Share(0.15f, 0.5f, Tiling(x, y, 3, 88)) * Share(0.09f, 0.02f, Cells(x, y, 22, 22, 89).Border);
                var ripples =
                    0.05f * MathF.Sin(MathF.Tau * (38 * y + 3 * x + 0.9f * Tiling(x, y, 6, 90))) * Share(0, 0.5f, -Tiling(x, y, 3, 88));
                return (isStone ? 0.62f + 0.5f * pebble.Away.Y : 0.9f)
                    + 0.11f * Tiling(x, y, 3, 85)
                    + 0.08f * Tiling(x, y, 11, 86)
                    + 0.04f * Tiling(x, y, 200, 87)
                    + ripples
                    - 0.2f * mud
                    - 0.26f * Rut(x, y);
            }
        );

    /// <summary>How deep two wheels have sunk, a pair on each side of the texture's middle.</summary>
    private static float Rut(float along, float across)
    {
        const float inner = 0.19f;
        const float outer = 0.29f;
        const float width = 0.02f;
        var away = MathF.Abs(across - 0.5f + 0.008f * MathF.Sin(along * MathF.Tau) + 0.003f * Tiling(along, across, 30, 92));
        var edge = MathF.Min(MathF.Abs(away - inner), MathF.Abs(away - outer));
        return Share(width, 0.5f * width, edge) * (0.75f + 0.35f * Tiling(along, across, 7, 93))
            - 0.4f * Share(0.5f * width, 0, MathF.Abs(edge - 1.3f * width));
    }

    /// <summary>The same sand for distant ground, dotted with bushes.</summary>
    public static Texture Sagebrush() =>
        Coloured(
            "sagebrush",
            512,
            512,
            static (x, y) =>
            {
                var bush = Cells(x, y, 46, 46, 91);
                var cover = Share(0.1f, 0, bush.Away.Length() - 0.3f * bush.Chance - 0.14f * Tiling(x, y, 6, 94));
                return Color.Lerp(
                    Color.White * (0.92f + 0.06f * Tiling(x, y, 7, 95) + 0.03f * Tiling(x, y, 31, 96)),
                    Color.Hex(0x78A098),
                    cover
                );
            }
        );
}
