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

    /// <summary>Drifted sand with pebbles, for the ground beside the road.</summary>
    public static Texture Sand() =>
        Grey(
            "sand",
            512,
            static (x, y) =>
            {
                var pebble = Cells(x, y, 44, 44, 81);
                var isStone = pebble.Away.Length() < 0.5f * pebble.Chance - 0.14f + 0.15f * Tiling(x, y, 5, 84);
                return (isStone ? 0.66f + 0.5f * pebble.Away.Y : 0.9f)
                    + 0.08f * Tiling(x, y, 3, 85)
                    + 0.06f * Tiling(x, y, 11, 86)
                    + 0.04f * Tiling(x, y, 200, 87);
            }
        );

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
