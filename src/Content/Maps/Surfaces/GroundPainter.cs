/*
 * Computes the tiling textures of grass, hills, fields and rock texel by texel, each from a
 * function of u and v that Coloured or Grey calls at the texel's centre. The functions blend
 * layers of Tiling noise, and Mound lays shrubs and stones over them at the points that Cells
 * finds; Rock gets its courses from Blocks. No state passes between texels, so edges join only
 * because lumps, cells, rows and waves come in whole numbers. Where Share's first bound is above
 * its second, it falls from 1 to 0 as the value grows.
 */
using Slipline.Engine.Drawing;
using static Slipline.Content.Maps.Painter;

namespace Slipline.Content.Maps;

/// <summary>Paints the textures of the land. All but the fields are pale, since vertex colours tint them.</summary>
internal static class GroundPainter
{
    private const int Size = 512;

    private static readonly Color Lush = new(0.72f, 0.82f, 0.68f);
    private static readonly Color Dry = new(1, 0.95f, 0.88f);
    private static readonly Color Thicket = new(0.5f, 0.66f, 0.5f);
    private static readonly Color Boulders = new(0.94f, 0.9f, 0.88f);
    private static readonly Color Trodden = new(1, 0.93f, 0.8f);
    private static readonly Color Hedge = Color.Hex(0x2C4426);
    private static readonly uint[] Crops = [0xB8953C, 0x62802F, 0xA98536, 0x4F7230, 0x7C5C3C, 0xBFA650, 0x7D8E38, 0x6A5A96, 0x587A34];

    /// <summary>Grass beside the road: tufts, with lush and dry patches.</summary>
    public static Texture Grass() =>
        Coloured(
            "land",
            Size,
            Size,
            static (x, y) =>
                Color.Lerp(Lush, Dry, Share(-0.6f, 0.5f, 0.7f * Tiling(x, y, 5, 1) + 0.5f * Tiling(x, y, 14, 2)))
                * (0.93f + 0.08f * Tiling(x, y, 48, 3) + 0.11f * Tiling(x, y, 170, 4))
        );

    /// <summary>A hillside by the sea, downhill along v: ledges that sheep have trodden, shrubs and stones, lit from above.</summary>
    public static Texture Hillside() =>
        Coloured(
            "hillside",
            Size,
            Size,
            static (x, y) =>
            {
                // The same two noises colour the patches and bend the ledges below, so that both
                // follow one lie of the land.
                var (broad, fine) = (Tiling(x, y, 4, 61), Tiling(x, y, 13, 62));
                var color = Color.Lerp(Lush, Dry, Share(-0.5f, 0.5f, 0.8f * broad + 0.5f * fine));
                // Each ledge has a worn edge, with a bank in the shade below it.
                var ledge = (y * 6 + 0.5f * broad + 0.12f * fine + 6) % 1;
                var worn = Share(-0.5f, 0.3f, Tiling(x, y, 3, 63));
                // The trodden edge is full for ledge from 0.1 to 0.3 and gone at 0.04 and 0.36.
                color = Color.Lerp(color, Trodden, 0.6f * worn * Share(0.16f, 0.1f, MathF.Abs(ledge - 0.2f)));
                // The shade starts at 0.28, is full from 0.36 to 0.4 and fades out at 0.75. Both
                // steps share worn, so a ledge loses its edge and its bank together.
                color *= 1 - 0.3f * worn * Share(0.28f, 0.36f, ledge) * Share(0.75f, 0.4f, ledge);
                color *= 0.95f + 0.1f * Tiling(x, y, 60, 64) + 0.12f * Tiling(x, y, 170, 65);
                var ragged = 0.12f * Tiling(x, y, 60, 66);
                // About a tenth of the cells get a boulder. The shrubs come after and cover it,
                // small ones first and large ones last.
                color = Mound(color, Cells(x, y, 13, 13, 71), from: 0.9f, radius: 0.3f, ragged, Boulders);
                color = Mound(color, Cells(x, y, 12, 12, 79), from: 0.66f, radius: 0.45f, 1.3f * ragged, Thicket * 1.05f);
                return Mound(color, Cells(x, y, 6, 6, 75), from: 0.6f, radius: 0.42f, 1.2f * ragged, Thicket * 0.9f) * 1.08f;
            }
        );

    /// <summary>Lays a round thing over the ground, light above and dark below, with its shadow downhill.</summary>
    /// <param name="from">The share of places that are left free.</param>
    private static Color Mound(
        Color ground,
        (Vector2 Away, float Border, float Chance) place,
        float from,
        float radius,
        float ragged,
        Color color
    )
    {
        // The chance belongs to the nearest point, so all texels around one point agree on whether
        // it is free.
        if (place.Chance < from)
            return ground;
        // The chance left above from sets the size, so from must stay below 1. With from 0.6,
        // radius 0.42 and chance 0.8, the size is 0.42 * (0.6 + 0.4 * 0.5) = 0.336 cells.
        var size = radius * (0.6f + 0.4f * (place.Chance - from) / (1 - from));
        // The shadow's middle lies 0.45 of the size further along +y, which is downhill. The same
        // raggedness frays the shadow and the outline.
        var shadow = Share(size * 1.25f, size * 0.7f, (place.Away - new Vector2(0.1f, 0.45f) * size).Length() + ragged);
        // Away.Y is negative above the middle: before the raggedness, light is 1.54 at the upper
        // edge and 0.7 at the lower one.
        var light = 1.12f - 0.42f * place.Away.Y / size + 1.2f * ragged;
        return Color.Lerp(ground * (1 - 0.4f * shadow), color * light, Share(size, size * 0.82f, place.Away.Length() + ragged));
    }

    /// <summary>Distant hills: thickets with clearings.</summary>
    public static Texture Scrub() =>
        Coloured(
            "scrub",
            Size,
            Size,
            static (x, y) =>
            {
                // Growth drives both the ground's colour and the number of thickets, so that
                // clearings are dry and bare together.
                var growth = 0.5f + 0.5f * Tiling(x, y, 4, 5) + 0.35f * Tiling(x, y, 11, 6);
                var color =
                    Color.Lerp(Dry, Lush, Share(0, 0.8f, growth)) * (0.95f + 0.07f * Tiling(x, y, 40, 7) + 0.07f * Tiling(x, y, 130, 8));
                // Paths wind between the thickets.
                var path = MathF.Abs(Tiling(x, y, 3, 81) + 0.12f * Tiling(x, y, 14, 82));
                // The noise passes through zero along thin winding lines. The path is full within
                // 0.012 of zero and gone at 0.02; thickets painted later can cover it.
                color = Color.Lerp(color, Trodden * 1.05f, 0.8f * Share(0.02f, 0.012f, path));
                var ragged = 0.12f * Tiling(x, y, 260, 10);
                color = Mound(color, Cells(x, y, 90, 90, 83), from: 0.84f, radius: 0.36f, ragged, Boulders);
                // Growth of 0.4 or less leaves 95% of the cells free, and 0.8 or more only 25%. At
                // 0.6, Share gives 0.5 and from is 0.6.
                color = Mound(
                    color,
                    Cells(x, y, 74, 74, 9),
                    from: 0.95f - 0.7f * Share(0.4f, 0.8f, growth),
                    radius: 0.62f,
                    ragged,
                    Thicket * 0.9f
                );
                return Mound(
                    color,
                    Cells(x, y, 38, 38, 86),
                    from: 0.98f - 0.6f * Share(0.5f, 0.95f, growth),
                    radius: 0.6f,
                    ragged,
                    Thicket * 0.8f
                );
            }
        );

    /// <summary>A patchwork of crops with hedges between them.</summary>
    public static Texture Fields() =>
        Coloured(
            "fields",
            Size,
            Size,
            static (x, y) =>
            {
                const int rows = 7,
                    columns = 5;
                // Adding a whole number of rows keeps the value positive when the noise is below
                // zero, and the remainder takes it out again. At y 0.5 without noise, down is
                // 10.5: row 3, halfway through.
                var down = y * rows + 0.16f * Tiling(x, y, 4, 11) + rows;
                var row = (int)down % rows;
                // Each row shifts its fields by its own amount, so that hedges do not line up from
                // row to row, and slants their sides by up to 0.175 of a column either way.
                var across =
                    x * columns
                    + PositionRandom.Roll(row, 0, 12)
                    + (down % 1 - 0.5f) * (PositionRandom.Roll(row, 0, 13) - 0.5f) * 0.7f
                    + columns;
                // One number settles all about a field. Multiplying it by 17 scrambles it for the
                // furrows' direction: 0.4 gives crop 3, and 6.8 % 1 = 0.8 picks y. The crop's
                // index stays in range only while the number is below 1.
                var chance = PositionRandom.Roll((int)across % columns, row, 14);
                var furrows = MathF.Sin((chance * 17 % 1 < 0.5f ? x : y) * MathF.Tau * 90);
                var crop = Color.Hex(Crops[(int)(chance * Crops.Length)]) * (0.95f + 0.05f * furrows + 0.06f * Tiling(x, y, 30, 15));
                // Dividing by rows and columns turns shares of a field into shares of the texture,
                // so that hedges are equally thick both ways.
                var toHedge = MathF.Min(MathF.Min(down % 1, 1 - down % 1) / rows, MathF.Min(across % 1, 1 - across % 1) / columns);
                return Color.Lerp(crop, Hedge, Share(0.006f, 0.003f, toHedge + 0.003f * Tiling(x, y, 110, 16)));
            }
        );

    /// <summary>A rock face: beds of stone, broken into flat-faced blocks with a lit ledge above and a shadow below. Up is +y.</summary>
    public static Texture Rock() =>
        Grey(
            "rock",
            2 * Size,
            static (x, y) =>
            {
                // Beds, layers and chips all use these bent coordinates, so they buckle together.
                // Adding 1 before the remainder keeps them from 0 to 1.
                var bentY = (y + 1 + 0.035f * Tiling(x, y, 3, 18) + 0.006f * Tiling(x, y, 22, 29) + 0.0015f * Tiling(x, y, 110, 36)) % 1;
                var bentX = (x + 1 + 0.006f * Tiling(x, y, 30, 17) + 0.0015f * Tiling(x, y, 120, 37)) % 1;
                // Blocks uses four seeds, from the given one up, so 19 and 23 keep beds and layers
                // independent.
                var beds = Blocks(bentX, bentY, rows: 9, columns: 7, seed: 19);
                var layers = Blocks(bentX, bentY, rows: 37, columns: 19, seed: 23);
                var chips = Cells(bentX, bentY, 70, 96, 27);
                // A fixed second coordinate makes streaks that run straight up and down; the other
                // noise limits them to patches.
                var stains = 0.05f * Tiling(x, 0, 41, 30) * Share(-0.3f, 0.6f, Tiling(x, y, 6, 35));
                return 0.83f + 0.3f * beds + 0.17f * layers + 0.09f * (chips.Chance - 0.5f) + stains + 0.03f * Tiling(x, y, 340, 28);
            }
        );

    /// <summary>A single rock without strata: pitted and cracked, with pale lichen.</summary>
    public static Texture Boulder() =>
        Coloured(
            "boulder",
            Size,
            Size,
            static (x, y) =>
            {
                // Bending the coordinates makes the straight borders between cells waver like real
                // cracks.
                var (bentX, bentY) = ((x + 1 + 0.03f * Tiling(x, y, 9, 41)) % 1, (y + 1 + 0.03f * Tiling(x, y, 9, 42)) % 1);
                var block = Cells(bentX, bentY, 5, 4, 43);
                // Border is 0 where two points are equally near, so the crack follows the cells'
                // borders. The noise breaks it off in places.
                var crack = Share(0.035f, 0, block.Border) * Share(-0.4f, 0.3f, Tiling(x, y, 5, 44));
                var pits = 0.1f * Tiling(x, y, 6, 45) + 0.08f * Tiling(x, y, 21, 46) + 0.07f * Tiling(x, y, 90, 47);
                var lichen = Share(0.42f, 0.6f, Tiling(x, y, 11, 48) + 0.3f * Tiling(x, y, 60, 49));
                return Color.Lerp(Color.White, new Color(1, 1, 0.8f), lichen)
                    * ((0.84f + 0.12f * (block.Chance - 0.5f) + pits + 0.12f * lichen) * (1 - 0.45f * crack));
            }
        );

    /// <summary>The shade of uneven courses of blocks, from about -1 in their joints to 0.6 on their ledges.</summary>
    private static float Blocks(float x, float y, int rows, int columns, int seed)
    {
        // The shift depends on y alone, so courses differ in height but stay level. It needs at
        // least 3 rows, because Tiling takes a remainder by its lumps, here rows - 2.
        var course = (y + 1 + 0.45f / rows * Tiling(0, y, rows - 2, seed)) * rows;
        var (row, up) = ((int)course % rows, course % 1);
        var lean = (PositionRandom.Roll(row, 1, seed) - 0.5f) * 0.5f;
        // Noise is read at the row's own height, so that a block's width holds through its course;
        // only lean slants the upright joints.
        var along =
            (x + 1) * columns + PositionRandom.Roll(row, 0, seed) + lean * up + 0.4f * Tiling(x, (float)row / rows, columns, seed + 1);
        var (column, across) = ((int)along % columns, along % 1);
        // How far a block stands out sets its brightness, its ledge and the depth and height of
        // its shadow together. At 1 the shadow is full up to 0.12 of the course and ends at 0.16;
        // at 0 it is a quarter as deep and ends at 0.06.
        var proud = PositionRandom.Roll(column, row, seed + 2);
        var face = 0.6f * (proud - 0.5f) + 0.5f * (PositionRandom.Roll(column, row, seed + 3) - 0.5f) * (across - 0.5f);
        var ledge = 0.4f * proud * Share(0.86f, 0.88f, up);
        var shadow = (0.25f + 0.75f * proud) * Share(0.06f + 0.1f * proud, 0.04f + 0.08f * proud, up);
        // The larger of shadow and upright joint counts, so that corners where they meet do not
        // turn doubly dark.
        return face + ledge - MathF.Max(shadow, 0.7f * Share(0.03f, 0.01f, across));
    }
}
