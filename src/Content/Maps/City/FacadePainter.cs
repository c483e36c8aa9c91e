using Slipline.Content.Painting;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The facade styles, in the order of the texture's columns.</summary>
internal enum Facade
{
    BlueGlass,
    GreenGlass,
    Bronze,
    Ribbon,
    Limestone,
    Brick,
    Balconies,
    Concrete,
}

/// <summary>Paints all facades side by side on one texture that repeats upwards, so that a whole skyline needs one material.</summary>
internal static class FacadePainter
{
    public const int Styles = 8;
    public const int Bays = 8;
    public const int Floors = 32;

    private const int PixelsPerCell = 32;

    private static readonly Style[] All =
    [
        new(Wall: 0x3C5670, Glass: 0x6C9CC8, new(0.04f, 0.96f), new(0.04f, 0.76f), Panes: 2, IsOffice: true),
        new(Wall: 0x9CB4B4, Glass: 0x4C8C94, new(0.05f, 0.95f), new(0.06f, 0.86f), Panes: 1, IsOffice: true),
        new(Wall: 0x40383A, Glass: 0x80705C, new(0.16f, 0.84f), new(0.04f, 0.72f), Panes: 1, IsOffice: true),
        new(Wall: 0xDCDAD4, Glass: 0x406080, new(0, 1), new(0.2f, 0.68f), Panes: 3, IsOffice: true),
        new(Wall: 0xC8B498, Glass: 0x44566A, new(0.24f, 0.76f), new(0.12f, 0.74f), Panes: 2, IsOffice: true),
        new(Wall: 0xA05C44, Glass: 0x465668, new(0.22f, 0.78f), new(0.2f, 0.74f), Panes: 2, IsOffice: false),
        new(Wall: 0xDCC8AC, Glass: 0x4C5C6C, new(0.12f, 0.88f), new(0.14f, 0.62f), Panes: 3, IsOffice: false),
        new(Wall: 0xA4A6AA, Glass: 0x3C4C60, new(0.2f, 0.8f), new(0.24f, 0.7f), Panes: 2, IsOffice: false),
    ];

    private static readonly uint[] HomeLights = [0xFF8828, 0xFFA040, 0xFF7018, 0xFFC070, 0xFF9830, 0x5890FF];
    private static readonly uint[] OfficeLights = [0x58A8FF, 0x70F0D0, 0xFF9030, 0xB0C8FF, 0xFFB050];
    private static readonly uint[] Parapets = [0xC8643C, 0xE8E0D0, 0x4C8490, 0xE8E0D0];

    /// <summary>
    /// How much darker the evening's walls are painted, so that its lit windows can be brighter than any wall. The material
    /// makes up for it.
    /// </summary>
    public const float EveningShade = 0.62f;

    /// <summary>Share of the rooms that are lit at dusk.</summary>
    private const float LitInTheEvening = 0.3f;

    public static Texture Paint(DayTime time) =>
        Pictures.Paint(
            "facades",
            Styles * Bays * PixelsPerCell,
            Floors * PixelsPerCell,
            (x, y) =>
            {
                var cell = new Cell(
                    (Facade)(x * Styles),
                    (int)(x * Styles * Bays),
                    (int)(y * Floors),
                    x * Styles * Bays % 1,
                    y * Floors % 1
                );
                var color = time switch
                {
                    DayTime.Day => Day(cell, x, y),
                    DayTime.Night => Night(cell),
                    _ => Evening(cell, x, y),
                };
                return color.WithAlpha(1);
            }
        );

    private static Color Day(Cell cell, float x, float y)
    {
        var style = cell.Style;
        if (!cell.IsGlass)
        {
            var isParapet = cell.Facade == Facade.Balconies && cell.Y > style.Down.Y && cell.Y < 0.92f && cell.IsInWindowColumn;
            var isSill = !style.IsOffice && cell.IsInWindowColumn && cell.Y > style.Down.X && cell.Y < style.Down.Y + 0.06f;
            var wall = Color.Hex(
                isParapet ? Parapets[cell.Bay % Parapets.Length]
                : isSill ? 0xD8D4C8
                : style.Wall
            );
            return wall * ((cell.Y > 0.96f ? 0.82f : 0.97f) + 0.04f * Painter.Tiling(x, y, 48, 3));
        }
        // Clouds and neighbours mirrored in the glass, broken up pane by pane.
        var mirrored = Painter.Tiling((cell.Bay + 0.5f) / (Styles * Bays), y, 9, 5) * 0.2f + (cell.Roll(1) - 0.5f) * 0.16f;
        var glass = Color.Hex(style.Glass) * (1 + mirrored + 0.2f * (0.5f - cell.Depth));
        if (!style.IsOffice && cell.Depth < cell.Roll(2) * 1.6f - 0.9f)
            glass = Color.Hex(0xB8B0A0);
        return style.Across.X > 0.1f && cell.Depth < 0.14f ? glass * 0.6f : glass;
    }

    private static Color Evening(Cell cell, float x, float y)
    {
        var style = cell.Style;
        // Offices are lit by the half floor, homes by the room.
        var isLit = (style.IsOffice ? PositionRandom.Roll(cell.Bay / 4, cell.Floor, 8) : cell.Roll(3)) < LitInTheEvening;
        if (!cell.IsGlass || !isLit)
            return Day(cell, x, y) * EveningShade;
        var light = Color.Lerp(Color.Hex(style.IsOffice ? 0xFFE0A8u : 0xFFC070u), Color.Hex(0xFFF4D8), cell.Roll(5));
        return light * (1 - 0.3f * cell.Depth * cell.Roll(6));
    }

    /// <summary>Light, not colour: the material emits these values as they are.</summary>
    private static Color Night(Cell cell)
    {
        var style = cell.Style;
        if (!cell.IsGlass)
            return Color.Lerp(Color.Hex(style.Wall), Color.Hex(0x6060FF), 0.45f) * 0.028f;
        // Offices are lit by the floor, homes by the room.
        var byFloor = PositionRandom.Roll(cell.Bay / 4, cell.Floor, 8);
        var isLit = style.IsOffice ? cell.Roll(3) < (byFloor < 0.36f ? 0.88f : 0.07f) : cell.Roll(3) < 0.4f;
        if (!isLit)
            return new Color(0.006f, 0.01f, 0.022f) * (0.7f + cell.Roll(4));
        var light = Color.Hex(style.IsOffice ? OfficeLights[(int)cell.Facade] : HomeLights[(int)(cell.Roll(5) * HomeLights.Length)]);
        var furniture = cell.Depth > 0.62f + 0.4f * PositionRandom.Roll(cell.Bay * 4 + (int)(cell.X * 4), cell.Floor, 9) ? 0.4f : 1;
        var strength = 0.2f + 0.7f * float.Lerp(cell.Roll(6), PositionRandom.Roll(cell.Bay / 4, cell.Floor, 7), style.IsOffice ? 0.65f : 0);
        return light * (strength * furniture * (1.1f - 0.55f * cell.Depth));
    }

    /// <param name="Across">Start and end of the window across its bay, 0 to 1.</param>
    /// <param name="Down">Start and end of the window from the ceiling down, 0 to 1.</param>
    private sealed record Style(uint Wall, uint Glass, Vector2 Across, Vector2 Down, int Panes, bool IsOffice);

    /// <summary>A place in one bay of one floor.</summary>
    private readonly record struct Cell(Facade Facade, int Bay, int Floor, float X, float Y)
    {
        public Style Style => All[(int)Facade];
        public bool IsInWindowColumn => X > Style.Across.X && X < Style.Across.Y;

        /// <summary>0 at the window's top, 1 at its sill.</summary>
        public float Depth => (Y - Style.Down.X) / (Style.Down.Y - Style.Down.X);

        public bool IsGlass =>
            IsInWindowColumn
            && Depth is > 0 and < 1
            && (X - Style.Across.X) / (Style.Across.Y - Style.Across.X) * Style.Panes % 1 > 0.04f * Style.Panes;

        public float Roll(int seed) => PositionRandom.Roll(Bay, Floor, seed);
    }
}
