using static Slipline.Content.Maps.Painter;

namespace Slipline.Content.Maps;

/// <summary>Paints the long walls of sheds, with the shadows of their piers, sills and eaves.</summary>
internal static class ShedPainter
{
    /// <summary>Metres from the ground to the top of the highest gable.</summary>
    public const float Height = 11;

    /// <summary>Metres from the ground to the eaves.</summary>
    public const float WorksEaves = 7;
    public const float DepotEaves = 9;

    /// <summary>Metres from pier to pier.</summary>
    public const float Bay = WallSheet.Width / 4;

    /// <summary>Metres from dock door to dock door.</summary>
    public const float DoorStep = WallSheet.Width / 3;

    /// <summary>Metres from the ground to the floor of a depot, which is as high as a lorry's.</summary>
    private const float Dock = 1.1f;
    private const float DoorTop = 4.7f;

    private static readonly Color Brick = Color.Hex(0xC09A74);
    private static readonly Color Mortar = Color.Hex(0x94785C);
    private static readonly Color Trim = Color.Hex(0xE0D4BC);
    private static readonly Color Plinth = Color.Hex(0x6C645C);
    private static readonly Color Iron = Color.Hex(0x2A3234);
    private static readonly Color Green = Color.Hex(0x3C6454);
    private static readonly Color Sheet = Color.Hex(0xE0E2DE);
    private static readonly Color Concrete = Color.Hex(0xA09C94);
    private static readonly Color Rubber = Color.Hex(0x202224);
    private static readonly Color Yellow = Color.Hex(0xE0AC28);
    private static readonly Color Glass = Color.Hex(0x34444E);
    private static readonly Color Sky = Color.Hex(0x9CB4C0);

    /// <summary>Buff brick between piers, with tall windows of iron bars and green gates.</summary>
    public static Color Works(float x, float up)
    {
        var (bay, fromMiddle) = ((int)(x / Bay), x % Bay - Bay / 2);
        var color = WorksPart(x, up, bay, fromMiddle);
        // Soot runs down from the eaves and the sills.
        var streaks = Tiling(x / WallSheet.Width, 0.5f, 70, 71);
        var soot = 0.12f * Share(WorksEaves - 2.4f, WorksEaves, up) + 0.16f * Share(1.4f, 2.7f, up) * Share(2.9f, 2.8f, up);
        return color * (1 - soot * (0.6f + streaks)) * Dirt(x, up);
    }

    private static Color WorksPart(float x, float up, int bay, float fromMiddle)
    {
        const float pier = 0.42f;
        const float half = 1.85f;
        const float sill = 2.8f;
        var beside = MathF.Abs(fromMiddle);
        if (up > WorksEaves - 0.5f)
        {
            // A cornice of bricks on edge, and the wall of the gables above it.
            return up > WorksEaves ? StorehousePainter.Bricks(x, up, Brick, Mortar)
                : up > WorksEaves - 0.22f ? Trim
                : x % 0.4f < 0.2f ? Brick * 1.05f
                : Mortar * 0.5f;
        }
        if (beside > Bay / 2 - pier)
            return StorehousePainter.Bricks(x, up, Brick * 1.1f, Mortar * 1.1f) * (up > WorksEaves - 0.7f ? 0.7f : 1);
        // The sun stands on the left: each pier shades the wall on its right.
        var shade = fromMiddle < pier - Bay / 2 + 0.32f || up > WorksEaves - 0.8f ? 0.62f : 1;
        if (up < 0.8f && bay != 1)
            return Plinth * (up > 0.7f ? 1.2f : shade);
        var arch = 5.55f + 0.5f * (1 - fromMiddle * fromMiddle / (half * half));
        if (beside < half + 0.2f && up < arch + 0.34f && up > arch && beside > half - 2)
            return Trim * (fromMiddle % 0.3f is < 0.03f and > -0.03f ? 0.6f : 0.92f) * shade;
        if (bay == 1 && beside < half && up < 4.3f)
            return Gate(fromMiddle, up, half);
        if (bay == 1 && beside < half && up < 4.6f)
            return Iron * 1.6f;
        if (beside < half && up < arch && up > (bay == 1 ? 4.6f : sill))
            return Panes(x, up, fromMiddle, arch);
        if (bay != 1 && beside < half + 0.14f && up > sill - 0.2f && up < sill)
            return Trim;
        return StorehousePainter.Bricks(x, up, Brick, Mortar) * (up > sill - 0.5f && up < sill && beside < half ? 0.62f : shade);
    }

    private static Color Panes(float x, float up, float fromMiddle, float arch)
    {
        const float wide = 0.462f;
        const float high = 0.5f;
        var (column, row) = ((int)(x / wide), (int)(up / high));
        if (MathF.Min(x / wide - column, up / high - row) < 0.1f || MathF.Abs(fromMiddle) > 1.78f || arch - up < 0.08f)
            return Iron;
        var chance = PositionRandom.Roll(column, row, 72);
        var glass = Color.Lerp(Glass, Sky, Math.Clamp((up - 2.8f) / 3.4f + 0.5f * (chance - 0.5f), 0, 1));
        // The lintel's shadow, and panes that were painted over or are missing.
        return (
                chance < 0.05f ? Iron
                : chance > 0.93f ? Trim * 0.7f
                : glass
            ) * (arch - up < 0.4f ? 0.5f : 1);
    }

    private static Color Gate(float fromMiddle, float up, float half)
    {
        var leaf = MathF.Abs(fromMiddle);
        if (leaf < 0.04f || up > 4.1f)
            return Iron;
        // A diagonal brace on each leaf, boards, and the scratches of forklifts.
        var isBrace = MathF.Abs(leaf / half - (up - 0.3f) / 3.4f) < 0.06f && up is > 0.3f and < 3.7f;
        var isFrame = leaf < 0.18f || leaf > half - 0.16f || up % 1.9f < 0.14f;
        return Green
            * (
                isBrace || isFrame ? 1.3f
                : leaf % 0.24f < 0.03f ? 0.6f
                : 0.95f
            )
            * (up < 0.7f ? 0.8f : 1);
    }

    /// <summary>Sheet metal over a concrete dock, with dock doors between rubber cushions. Some stand open.</summary>
    public static Color Depot(float x, float up) => DepotPart(x, up) * Dirt(x, up);

    private static Color DepotPart(float x, float up)
    {
        var (door, fromMiddle) = ((int)(x / DoorStep), x % DoorStep - DoorStep / 2);
        var beside = MathF.Abs(fromMiddle);
        if (up < Dock)
        {
            return up > Dock - 0.16f
                ? (x + up) % 0.8f < 0.4f
                    ? Yellow
                    : Rubber
                : beside is > 1.1f and < 1.5f && up > 0.5f
                    ? Rubber
                    : Concrete * (x % 3.67f < 0.05f ? 0.7f : 1);
        }
        if (beside < 1.5f && up < DoorTop)
            return DockDoor(fromMiddle, up, door);
        if (beside < 2 && up < DoorTop + 0.5f)
            return beside > 1.85f || up > DoorTop + 0.35f ? Yellow * 0.9f : Rubber * (beside > 1.56f ? 1.4f : 1);
        // Steel posts, ribs, the seams of the sheets, and rust below them.
        var rib = 0.9f + 0.1f * MathF.Sin(x / 0.3f * MathF.Tau);
        var rust = 0.2f * Share(0.5f, 0.9f, Tiling(x / WallSheet.Width, up / 60, 40, 73)) * Share(DepotEaves, 5, up);
        var wall = Color.Lerp(Sheet * rib, Color.Hex(0x8C5C3C), rust);
        if (up is > 6.5f and < 7.7f && x % DoorStep > 0.3f)
            return up is < 6.58f or > 7.62f || x % 1.2f < 0.06f ? Iron * 1.5f : Color.Lerp(Glass, Sky, (up - 6.4f) / 1.4f) * rib;
        return up > DepotEaves - 0.35f ? Iron * 1.3f
            : up > DepotEaves - 0.75f ? wall * 0.6f
            : up is > 5.3f and < 5.7f ? wall * 0.55f
            : up % 2.6f < 0.05f ? wall * 0.75f
            : wall;
    }

    private static Color DockDoor(float fromMiddle, float up, int door)
    {
        var height = up - Dock;
        if (door != 1)
            return height % 0.6f < 0.04f ? Concrete * 0.6f
                : height is > 1.9f and < 2.3f && MathF.Abs(fromMiddle) is > 0.3f and < 0.9f ? Glass
                : Sheet * (0.92f - 0.1f * Share(1.4f, 1.5f, MathF.Abs(fromMiddle)));
        // Shelves with boxes, under a lamp.
        var light = Color.Lerp(Color.Hex(0x4C3828), Color.Hex(0xF0C888), Share(0.4f, 3.4f, height));
        var (column, shelf) = ((int)MathF.Floor(fromMiddle / 0.5f), (int)(height / 0.9f));
        var box = PositionRandom.Roll(column + 9, shelf, 74);
        if (height < 0.12f)
            return Concrete;
        if (height % 0.9f < 0.08f)
            return Iron;
        return height % 0.9f < 0.3f + 0.5f * box && height < 2.7f && (fromMiddle + 9) % 0.5f > 0.05f
            ? Color.Lerp(Color.Hex(0xA87444), Color.Hex(0x5C7C8C), box > 0.7f ? 0.8f : 0) * (0.55f + 0.15f * height)
            : light * 0.8f;
    }

    /// <summary>What the yard throws up at the foot of a wall, and what the rain washes down.</summary>
    private static float Dirt(float x, float up)
    {
        var (u, v) = (x / WallSheet.Width, up / WallSheet.Width);
        var splash = 0.3f * Share(1.1f + 0.5f * Tiling(u, 0.5f, 23, 75), 0, up);
        return (1 - splash) * (0.96f + 0.07f * Tiling(u, v, 7, 76) + 0.05f * Tiling(u, 0.5f, 90, 77));
    }
}
