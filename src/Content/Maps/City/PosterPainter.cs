/*
 * Draws every sign into one pixel buffer and tells callers which part of the texture holds a given
 * sign. Squares is the single source of the layout: Paint uses it to place the pixels and PlaceOf
 * to work out texture coordinates, so the two cannot drift apart. For each sign a method picked by
 * its kind returns a list of inks, which are then laid over a vertical gradient pixel by pixel.
 */
using Slipline.Content.Icons;
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using static Slipline.Content.Icons.Shapes;
using static Slipline.Content.Painting.Lettering;

namespace Slipline.Content.Maps;

/// <summary>
/// A new kind needs its own case in Squares and in the painting switch, since both send unknown
/// kinds to a default: the first to the banners' squares, the second to the neon signs.
/// </summary>
internal enum PosterKind
{
    Advert,
    Direction,
    NeonWord,

    /// <summary>An upright neon sign that stands out from a wall.</summary>
    Blade,

    /// <summary>A long board with the name of a quarter, for bridges.</summary>
    Banner,
}

/// <summary>Paints the city's adverts, road signs and neon signs on one texture. Places and firms are fictitious.</summary>
internal static class PosterPainter
{
    /// <summary>Posters of each kind.</summary>
    public const int Count = 8;

    // Pixels along the side of one square. The texture is laid out in squares.
    private const int Unit = 96;
    /// <summary>
    /// With 16 by 14 squares the sheet is exactly full: adverts take rows 0 to 3, directions 4 to
    /// 7, neon words 8 and 9, and rows 10 to 13 hold blades on the left and banners on the right.
    /// More signs need more rows.
    /// </summary>
    private const int Columns = 16;
    private const int Rows = 14;

    private static readonly Color White = Color.Hex(0xF4F4F0);
    /// <summary>
    /// Indexed directly, as are Words, Blades, Directions and Adverts, so each needs at least Count
    /// entries.
    /// </summary>
    private static readonly uint[] Tubes = [0xFF4898, 0x38E0FF, 0xFFC838, 0x70FF80, 0xFF6038, 0xB070FF, 0x48A0FF, 0xFF70E0];
    private static readonly string[] Words = ["KARAOKE", "NOODLES", "ARCADE", "OPEN 24H", "CINEMA", "NIGHT OWL", "RECORDS", "BOWLING"];
    private static readonly string[] Blades = ["HOTEL", "SUSHI", "DINER", "JAZZ", "PIZZA", "CLUB", "GAMES", "RADIO"];

    /// <summary>
    /// May be shorter than Count, because indices wrap around: banner 5 is the same as banner 1.
    /// </summary>
    private static readonly string[] Quarters = ["CROWN DISTRICT", "LANTERN CITY", "RIVERSIDE", "ARENA WEST"];

    private static readonly (string Route, string Place, string Distance)[] Directions =
    [
        ("C1", "Old Works", "1 km"),
        ("C1", "Crown Tunnel", "1200 m"),
        ("14", "Arena", "Exit 500 m"),
        ("C1", "Lantern Bridge", "800 m"),
        ("7", "Quays", "Exit 1 km"),
        ("C1", "Southgate", "2 km"),
        ("22", "Night Market", "Exit 600 m"),
        ("C1", "City Centre", "1 km"),
    ];

    private static readonly (string Name, string Slogan, uint Top, uint Bottom, uint Mark)[] Adverts =
    [
        ("PIP!", "the lemon soda", 0xF05838, 0xB01858, 0xFFE040),
        ("HOLT", "grip for life", 0x283040, 0x080A10, 0xD9FF00),
        ("AERIS", "fly further", 0x1868E0, 0x58D0F0, 0xFFFFFF),
        ("LUMO", "hear everything", 0x7820C8, 0xF04898, 0x40F0E0),
        ("KOVA", "slow coffee", 0xF0A020, 0xC04818, 0x401808),
        ("VERDA", "fresh at nine", 0x10A868, 0x085858, 0xC8FF70),
        ("ORBIT 9", "in cinemas now", 0x101050, 0x5030A0, 0xFF9040),
        ("NORDEN", "built to last", 0xD82830, 0x600818, 0xFFFFFF),
    ];

    /// <summary>The corners of a poster in texture coordinates.</summary>
    public static (Vector2 Min, Vector2 Max) PlaceOf(PosterKind kind, int index)
    {
        var (corner, size) = Squares(kind, index);
        // Two pixels are cut from each side, so that texture filtering does not pull in the
        // neighbouring sign. Direction 5 has its corner at (4, 6) and size (4, 2), which gives
        // about (0.251, 0.430) to (0.499, 0.570).
        var (sheet, border) = (new Vector2(Columns, Rows), new Vector2(2f / Unit));
        return ((corner + border) / sheet, (corner + size - border) / sheet);
    }

    public static Texture Paint()
    {
        var pixels = new byte[Columns * Rows * Unit * Unit * 4];
        // Banners 4 to 7 paint the squares of 0 to 3 again with the same picture, which costs time
        // but changes nothing.
        foreach (var kind in Enum.GetValues<PosterKind>())
            for (var index = 0; index < Count; index++)
                Paint(pixels, kind, index);
        return new Texture("posters", Columns * Unit, Rows * Unit, pixels);
    }

    /// <summary>
    /// Corner and size in squares, from the sheet's top left. The divisions are whole-number ones:
    /// advert 6 is in column 6 % 4 * 4 = 8 and row 6 / 4 * 2 = 2.
    /// </summary>
    private static (Vector2 Corner, Vector2 Size) Squares(PosterKind kind, int index) =>
        kind switch
        {
            PosterKind.Advert => (new(index % 4 * 4, index / 4 * 2), new(4, 2)),
            PosterKind.Direction => (new(index % 4 * 4, 4 + index / 4 * 2), new(4, 2)),
            PosterKind.NeonWord => (new(index % 4 * 4, 8 + index / 4), new(4, 1)),
            PosterKind.Blade => (new(index, 10), new(1, 4)),
            _ => (new(Count, 10 + index % Quarters.Length), new(8, 1)),
        };

    /// <summary>Paints one poster. Its inks are measured in squares from the middle, y up.</summary>
    private static void Paint(byte[] pixels, PosterKind kind, int index)
    {
        var (corner, size) = Squares(kind, index);
        // The route decides the ground of a direction sign: C1 has one pair of colours, and all
        // other routes share another.
        var (top, bottom, inks) = kind switch
        {
            PosterKind.Advert => (Adverts[index].Top, Adverts[index].Bottom, Advert(index)),
            PosterKind.Direction => Directions[index].Route == "C1"
                ? (0x0E5C3Cu, 0x147850u, Direction(index))
                : (0x16408Cu, 0x2058B0u, Direction(index)),
            PosterKind.Banner => (0x0C5C68u, 0x083C50u, Banner(index)),
            _ => (0x16101Eu, 0x100C18u, Neon(index, size)),
        };
        for (var y = 0; y < size.Y * Unit; y++)
        for (var x = 0; x < size.X * Unit; x++)
        {
            var ground = Color.Lerp(Color.Hex(top), Color.Hex(bottom), y / (size.Y * Unit));
            // Samples the pixel's centre and flips y, as rows run down but inks are measured
            // upwards. The first pixel of a 4 by 2 sign lies at about (-1.995, 0.995).
            var color = Ink.Lay(ground, inks, new Vector2((x + 0.5f) / Unit - size.X / 2, size.Y / 2 - (y + 0.5f) / Unit), 1f / Unit);
            var at = ((int)corner.Y * Unit + y) * Columns * Unit + (int)corner.X * Unit + x;
            BitConverter.TryWriteBytes(pixels.AsSpan(at * 4), color.ToRgba());
        }
    }

    private static Ink[] Advert(int index)
    {
        var advert = Adverts[index];
        // Four marks serve eight adverts, so 0 and 4 share a shape and differ in colours and
        // words. Each is drawn around the origin and moved to the left half below.
        var mark = (index % 4) switch
        {
            0 => Ring(0, 0, 0.56f, 0.1f).And(Area(0.02f, 0, 0.08f, -0.14f, 0.42f, 0.14f, 0.42f).Around(7)),
            1 => Ring(0, 0, 0.45f, 0.22f).And(Box(0, 0.58f, 0.12f, 0.12f).Around(14), Circle(0, 0, 0.14f)),
            2 => Circle(0, 0, 0.38f).And(Line(0.07f, -0.62f, -0.25f, 0.62f, 0.25f), Circle(0.45f, 0.52f, 0.08f)),
            _ => Line(0.14f, -0.45f, -0.15f, -0.45f, 0.15f)
                .And(
                    Line(0.14f, -0.15f, -0.5f, -0.15f, 0.5f),
                    Line(0.14f, 0.15f, -0.3f, 0.15f, 0.3f),
                    Line(0.14f, 0.45f, -0.1f, 0.45f, 0.1f)
                ),
        };
        // The name shrinks with its length to fit beside the mark: four letters get 0.75, seven
        // get 0.43. Adding 0f keeps the division from being a whole-number one, which would give 0
        // for names over three letters.
        return
        [
            new(White.WithAlpha(0.12f), Circle(-1.3f, 0, 1.15f)),
            new(Color.Hex(advert.Mark), mark.Moved(-1.25f, 0)),
            new(White, Racy(advert.Name, 0.68f, 0.2f, MathF.Min(0.75f, 3 / (advert.Name.Length + 0f)))),
            new(White, Plain(advert.Slogan, 0.68f, -0.5f, 0.2f)),
        ];
    }

    private static Ink[] Direction(int index)
    {
        var (route, place, distance) = Directions[index];
        // Points straight up as drawn; it stays so for C1 and is turned by 45 for the other
        // routes.
        var arrow = Line(0.09f, 0, -0.24f, 0, 0.24f).And(Line(0.09f, -0.2f, 0.04f, 0, 0.24f, 0.2f, 0.04f));
        // The route is cut out of its plate, so its letters show the sign's ground.
        return
        [
            new(White, Frame(new(4, 2))),
            new(White, Plain(place, 0, 0.36f, 0.33f)),
            new(White, Plain(distance, 0.05f, -0.42f, 0.22f)),
            new(Color.Hex(0xF0C030), Box(-1.35f, -0.42f, 0.66f, 0.46f, 0.08f).Without(Plain(route, -1.35f, -0.42f, 0.27f))),
            new(White, arrow.Turned(route == "C1" ? 0 : 45).Moved(1.4f, -0.42f)),
        ];
    }

    private static Ink[] Banner(int index) =>
        [
            new(Color.Hex(0x40E0D0), Box(0, -0.44f, 8, 0.06f, 0).And(Box(0, 0.44f, 8, 0.06f, 0))),
            new(White, Racy(Quarters[index % Quarters.Length], 0, 0, 0.56f)),
        ];

    /// <summary>
    /// Serves both neon kinds and tells them apart by shape: a sign wider than high takes its word
    /// from Words in one line, an upright one stacks the letters of its word from Blades.
    /// </summary>
    private static Ink[] Neon(int index, Vector2 size)
    {
        var word = Blades[index];
        // Spreads the letters over 3.5 of the blade's 4 squares. HOTEL gets a step of 0.7, with
        // its letters at 1.4, 0.7, 0, -0.7 and -1.4 from the top down.
        var step = 3.5f / word.Length;
        Shape[] letters =
            size.X > size.Y
                ? [Racy(Words[index], 0, 0, 0.52f)]
                : [.. word.Select((letter, i) => Plain($"{letter}", 0, ((word.Length - 1) / 2f - i) * step, 0.52f))];
        // The frame takes the colour three places further on, wrapping at Count, so it differs
        // from the letters.
        var tube = Color.Hex(Tubes[index]);
        return
        [
            .. Ink.Glowing(Color.Hex(Tubes[(index + 3) % Count]), Frame(size), 0.06f),
            .. letters.SelectMany(letter => (Ink[])[new(tube.WithAlpha(0.8f), letter, 0.12f), new(Color.Lerp(tube, White, 0.35f), letter)]),
        ];
    }

    /// <summary>
    /// An outline 0.05 thick, set 0.07 in from the edge. That is over 6 pixels, so the 2 pixels cut
    /// off in PlaceOf do not touch it.
    /// </summary>
    private static Shape Frame(Vector2 size) =>
        Box(0, 0, size.X - 0.14f, size.Y - 0.14f, 0.12f).Without(Box(0, 0, size.X - 0.24f, size.Y - 0.24f, 0.08f));
}
