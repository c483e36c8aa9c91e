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
    BrassFins,
    Terracotta,
    WhiteGrid,

    /// <summary>The storey at the height of the street. Each floor of the texture is another row of shops.</summary>
    Shops,
}

/// <summary>
/// Paints all facades side by side on one texture that repeats upwards, so that a whole skyline needs one material. The walls
/// have a relief, whose shade is painted with them. Alpha is 1 where a window is lit.
/// </summary>
internal static class FacadePainter
{
    public const int Styles = 12;
    public const int Bays = 8;
    public const int Floors = 16;

    // Metres.
    public const float BayWidth = 3.3f;
    public const float FloorHeight = 3.6f;

    private const int PixelsPerCell = 64;

    /// <summary>Metres that a shadow on the wall reaches to the right and down for each metre that its edge stands out.</summary>
    private static readonly Vector2 ShadowSlant = new(0.75f, 1.3f);

    /// <summary>Metres between the places at which a ray to the sun is tested, along the depth of the relief.</summary>
    private const float ShadowStep = 0.09f;

    private const int ShadowSteps = 7;

    /// <summary>The share of a lit window's strength with which walls glow after dark, since a city's haze lights them all.</summary>
    private const float WallGlow = 0.05f;

    /// <summary>
    /// How much darker walls are painted for the dark hours, or the edges of lit windows would be brighter than the windows. The
    /// material makes up for it.
    /// </summary>
    public const float DarkShade = 0.6f;

    /// <summary>What dark windows mirror after sunset.</summary>
    private const uint DuskSky = 0x685C8C;

    private static readonly uint[] Awnings = [0xB84038, 0x2C6C5C, 0xD89838, 0x34588C, 0xE4DCC8];

    private static readonly FacadeStyle[] All =
    [
        new(Wall: 0x2C4A6C, Trim: 0x8CA4B8, Glass: 0x245C9C, Sky: 0xBCE0FA, new(0.05f, 3.25f), new(0.1f, 2.75f))
        {
            Panes = 2,
            Reveal = 0.06f,
            IsOffice = true,
            IsMirror = true,
        },
        new(Wall: 0xBCCCC8, Trim: 0xE4ECE8, Glass: 0x14585C, Sky: 0xA8E8D8, new(0.2f, 3.1f), new(0.35f, 3.4f))
        {
            PierWidth = 0.3f,
            PierOut = 0.35f,
            IsOffice = true,
            IsMirror = true,
        },
        new(Wall: 0x4C3C38, Trim: 0x94705C, Glass: 0x5C4838, Sky: 0xF0C898, new(0.35f, 2.95f), new(0.4f, 3))
        {
            Panes = 2,
            PierWidth = 0.5f,
            PierOut = 0.3f,
            LedgeHeight = 0.25f,
            LedgeOut = 0.12f,
            IsOffice = true,
            CorniceEvery = 8,
        },
        new(Wall: 0xE8E4DC, Trim: 0xF4F2EC, Glass: 0x2C4C70, Sky: 0xA0C8E8, new(-0.1f, 3.4f), new(0.9f, 2.7f))
        {
            Panes = 3,
            Reveal = 0.35f,
            LedgeHeight = 0.3f,
            LedgeOut = 0.5f,
            IsOffice = true,
        },
        new(Wall: 0xCDB694, Trim: 0xE4D2B0, Glass: 0x34465C, Sky: 0xA8C4DC, new(0.85f, 2.45f), new(0.5f, 2.7f))
        {
            Panes = 2,
            Rows = 2,
            Reveal = 0.3f,
            PierWidth = 0.5f,
            PierOut = 0.22f,
            Pairing = 0.25f,
            Spandrel = 0x6C7C70,
            IsOffice = true,
            CorniceEvery = 8,
        },
        new(Wall: 0xA4523A, Trim: 0xDCC8A8, Glass: 0x30404E, Sky: 0xA4BCCC, new(0.75f, 2.55f), new(0.75f, 2.95f))
        {
            Panes = 2,
            Rows = 2,
            Arch = 0.3f,
            Reveal = 0.25f,
            Surround = 0.16f,
            Pairing = 0.3f,
            HasCourses = true,
            CorniceEvery = 8,
            HasQuoins = true,
            HasFireEscape = true,
        },
        new(Wall: 0xE4D0B0, Trim: 0xF4ECDC, Glass: 0x3C5060, Sky: 0xB4CCD8, new(0.45f, 2.85f), new(0.5f, 3.4f))
        {
            Panes = 3,
            Reveal = 0.3f,
            HasBalconies = true,
            HasAwnings = true,
        },
        new(Wall: 0xA8AAAC, Trim: 0xC0C0BC, Glass: 0x2C3C4C, Sky: 0x98B0C4, new(0.55f, 2.75f), new(0.6f, 2.5f))
        {
            Panes = 2,
            Reveal = 0.5f,
            Surround = 0.2f,
            Pairing = 0.2f,
            Spandrel = 0x7C8488,
            HasBalconies = true,
        },
        // Dark glass without floors, between fins that run up the whole tower.
        new(Wall: 0x20282C, Trim: 0xD8A858, Glass: 0x142C34, Sky: 0x8CBCC8, new(0, 3.3f), new(0, 3.2f))
        {
            PierWidth = 0.42f,
            PierOut = 0.6f,
            Reveal = 0.05f,
            IsOffice = true,
            IsMirror = true,
        },
        // Tall narrow windows under each other in a red wall.
        new(Wall: 0xC4603C, Trim: 0xF0DCBC, Glass: 0x2C4450, Sky: 0xB0CCD4, new(0.95f, 2.35f), new(0.35f, 3.05f))
        {
            Rows = 2,
            Reveal = 0.3f,
            Surround = 0.2f,
            Pairing = 0.32f,
            Spandrel = 0x8C3C28,
            HasCourses = true,
            CorniceEvery = 8,
            HasQuoins = true,
            HasAwnings = true,
        },
        // Large panes deep inside a white frame.
        new(Wall: 0xF0EEE8, Trim: 0xFCFAF4, Glass: 0x1C4C74, Sky: 0xA4DAF8, new(0.35f, 2.95f), new(0.45f, 3.15f))
        {
            Panes = 2,
            Reveal = 0.6f,
            IsTwoFloorsHigh = true,
            Spandrel = 0x2C3C48,
            IsOffice = true,
            IsMirror = true,
        },
    ];

    /// <summary>The colour of a facade's walls, for what stands out from them.</summary>
    public static Color WallOf(Facade facade) => Color.Hex(All[(int)facade].Wall);

    public static Color TrimOf(Facade facade) => Color.Hex(All[(int)facade].Trim);

    public static bool HasCornice(Facade facade) => All[(int)facade].CorniceEvery > 0;

    /// <summary>A floor of the texture at which a wall can end: its highest storey looks like the others, or lies under a cornice.</summary>
    /// <param name="chance">Makes equal facades differ in their windows.</param>
    public static int FirstFloor(Facade facade, float chance)
    {
        var every = facade == Facade.Shops ? 1 : All[(int)facade].FloorsToRepeat;
        return (int)(chance * (Floors / every)) * every;
    }

    public static Texture Paint(bool isDark)
    {
        const int width = Styles * Bays * PixelsPerCell;
        const int height = Floors * PixelsPerCell;
        // Four samples to a pixel, or arches and frames would have steps.
        const float x = 0.25f / width;
        const float y = 0.25f / height;

        return Pictures.Paint(
            "facades",
            width,
            height,
            (u, v) =>
                Color.Lerp(
                    Color.Lerp(At(u - x, v - y, isDark), At(u + x, v + y, isDark), 0.5f),
                    Color.Lerp(At(u + x, v - y, isDark), At(u - x, v + y, isDark), 0.5f),
                    0.5f
                )
        );
    }

    private static Color At(float x, float y, bool isDark)
    {
        var (bay, floor) = (x * Styles * Bays, y * Floors);
        Color color;
        if ((Facade)(x * Styles) == Facade.Shops)
            color = ShopPainter.Paint((int)floor, bay % Bays, floor % 1, isDark);
        else
        {
            var style = All[(int)(x * Styles)];
            var at = new Vector2(bay % Bays * BayWidth, floor * FloorHeight);
            var (relief, part) = style.At(at);
            color =
                part == FacadePart.Glass
                    ? Window(style, (int)bay % Bays, (int)floor, at, isDark)
                    : (WallAt(style, part, at, x, y) * Lit(style, at, relief)).WithAlpha(WallGlow);
        }
        return isDark && color.A < 1 ? color * DarkShade : color;
    }

    private static Color WallAt(FacadeStyle style, FacadePart part, Vector2 at, float x, float y)
    {
        var (bay, floor) = ((int)(at.X / BayWidth), (int)(at.Y / FloorHeight));
        var color = part switch
        {
            FacadePart.Trim => Color.Hex(style.Trim),
            FacadePart.Spandrel => Color.Hex(style.Spandrel ?? style.Wall),
            FacadePart.Balcony => Color.Lerp(Color.Hex(style.Trim), Color.Hex(style.Glass), 0.35f),
            FacadePart.Awning => Color.Hex(Awnings[(int)(PositionRandom.Roll(bay, floor, 18) * Awnings.Length)]),
            FacadePart.Louvre => Color.Hex(style.Wall) * 0.7f,
            FacadePart.Frame => Color.Hex(0x2C3034),
            FacadePart.Iron => Color.Hex(0x25282C),
            _ => Color.Hex(style.Wall),
        };
        // Rain leaves streaks on a wall, and no two rows of bricks are alike.
        var weather = 0.97f + 0.03f * Painter.Tiling(x, y, 72, 3) + 0.03f * Painter.Tiling(x, 0.5f, 288, 4);
        if (style.HasCourses && part == FacadePart.Wall)
            weather *= 0.92f + 0.14f * PositionRandom.Roll((int)(at.Y / 0.15f), (int)(at.X / 0.6f + (int)(at.Y / 0.15f) % 2 * 0.5f), 12);
        return color * weather;
    }

    /// <summary>The light on a place of the relief: less in the shadow of what stands out, more on an edge that faces the sun.</summary>
    private static float Lit(FacadeStyle style, Vector2 at, float relief)
    {
        for (var i = 1; i <= ShadowSteps; i++)
            if (style.At(at - ShadowSlant * (i * ShadowStep)).Relief > relief + i * ShadowStep)
                return 0.58f + 0.03f * i;
        var edge = new Vector2(0.06f, 0.06f);
        if (style.At(at - edge).Relief < relief - 0.04f)
            return 1.12f;
        return style.At(at + edge).Relief < relief - 0.04f ? 0.86f : 1;
    }

    private static Color Window(FacadeStyle style, int bay, int floor, Vector2 at, bool isDark)
    {
        var inside = style.InWindow(bay, floor, at);
        if (isDark && RoomPainter.IsLit(style.IsOffice, bay, floor))
            return RoomPainter.Lit(style.IsOffice, bay, floor, inside);

        // Each pane leans a little, and breaks what is mirrored across all of them.
        var pane = (int)(inside.X * style.Panes);
        float Roll(int seed) => PositionRandom.Roll(bay * 4 + pane, floor, seed);
        var mirrored = at + new Vector2(1.6f * (Roll(1) - 0.5f), 2.6f * (Roll(2) - 0.5f) + 0.12f * (at.X % BayWidth));
        var sky = Color.Hex(isDark ? DuskSky : style.Sky);
        var glass = Color.Lerp(
            Color.Hex(style.Glass) * (isDark ? 0.5f : 0.75f),
            sky,
            style.IsMirror ? Mirrored(mirrored) : 0.5f * Clouds(mirrored) + 0.25f * (1 - inside.Y)
        );
        if (!style.IsMirror || Roll(7) < 0.3f)
            glass = Color.Lerp(
                glass,
                RoomPainter.Curtains(style.IsOffice, bay, floor, inside),
                RoomPainter.CurtainShare(style.IsOffice, bay, floor, inside) * (style.IsMirror ? 0.6f : 1)
            );
        return (glass * Lit(style, at, -style.Reveal)).WithAlpha(0);
    }

    /// <summary>How bright a wall of glass mirrors a place: the sky above, and before it the dark towers across the street.</summary>
    private static float Mirrored(Vector2 at)
    {
        var (across, down) = (at.X / (Bays * BayWidth), at.Y / (Floors * FloorHeight));
        var sky = 1.02f - 0.5f * down + 0.28f * (Clouds(at) - 0.5f);
        var tower = (int)MathF.Floor(across * 5 + 5.4f) % 5;
        var roof = 0.3f + 0.6f * PositionRandom.Roll(tower, 0, 8);
        if (down < roof)
            return sky;
        var windows = at.Y % 1.9f < 0.8f && at.X % 1.5f < 0.9f ? 0.1f : 0;
        return 0.1f + 0.14f * PositionRandom.Roll(tower, 1, 8) + windows;
    }

    private static float Clouds(Vector2 at)
    {
        var (across, down) = (at.X / (Bays * BayWidth), at.Y / (Floors * FloorHeight));
        return Smoothing.Ramp(0.5f + 1.1f * Painter.Tiling(across, down, 3, 5) + 0.4f * Painter.Tiling(across, down, 8, 6));
    }
}
