namespace Slipline.Content.Maps;

/// <summary>
/// Paints the brick front of a storehouse with two gables: a ground floor of stone with gates and doors, above it floors with
/// loading hatches, and on top the wall of the gables.
/// </summary>
internal static class StorehousePainter
{
    /// <summary>Metres from side to side, and from the ground to the top of a gable.</summary>
    public const float Size = 22;
    public const float FloorHeight = 3.4f;
    public const int MaxFloors = 5;

    /// <summary>Metres from the middle of a gable to the middle of its windows.</summary>
    public const float WindowBeside = 3.2f;
    public const float WindowWidth = 1.44f;
    public const float WindowFoot = 1.2f;
    public const float WindowHeight = 1.75f;

    private const float GableWidth = Size / 2;
    private const float Frame = 0.1f;
    private const float Course = 0.13f;

    private static readonly Color Brick = Color.Hex(0xA8583E);
    private static readonly Color Mortar = Color.Hex(0x7C4636);
    private static readonly Color Stone = Color.Hex(0xB4A88E);
    private static readonly Color Trim = Color.Hex(0xD2C8B0);
    private static readonly Color Glass = Color.Hex(0x2E3C4A);
    private static readonly Color Sky = Color.Hex(0x62788A);
    private static readonly Color Bars = Color.Hex(0x1C2628);

    /// <summary>The paint of hatches and doors under each gable.</summary>
    private static readonly Color[] Wood = [Color.Hex(0x2C5C48), Color.Hex(0x2C4C70)];

    /// <summary>The colour so many metres along the wall and above the ground.</summary>
    public static Color At(float x, float up)
    {
        var (gable, floor) = ((int)(x / GableWidth), (int)(up / FloorHeight));
        var (fromMiddle, fromFloor) = (x % GableWidth - GableWidth / 2, up - floor * FloorHeight);
        // Rain has left streaks, and the street its dirt.
        var grime = 0.94f + 0.07f * Painter.Tiling(x / Size, up / Size, 7, 61) + 0.05f * Painter.Tiling(x / Size, 0.5f, 60, 62);
        grime *= float.Lerp(0.78f, 1, Smoothing.Ramp(up, 0, 1.2f));
        var color =
            floor >= MaxFloors
                ? Gable(x, fromMiddle, up, gable)
                : Hatch(fromMiddle, fromFloor, isGate: floor == 0, Wood[gable])
                    ?? Window(fromMiddle, fromFloor, gable, floor)
                    ?? (floor == 0 ? GroundFloor(x, up, gable) : Floor(x, up, fromFloor));
        return color * grime;
    }

    private static Color Gable(float x, float fromMiddle, float up, int gable)
    {
        var above = up - MaxFloors * FloorHeight;
        return above < 0.3f
            ? Trim * (above < 0.08f ? 0.6f : 1)
            : Hatch(fromMiddle, above - 0.2f, isGate: false, Wood[gable]) ?? Bricks(x, up, Brick, Mortar);
    }

    private static Color Floor(float x, float up, float fromFloor) =>
        fromFloor is > 0.06f and < 0.24f ? Trim * 0.86f
        : fromFloor < 0.06f ? Mortar * 0.7f
        : Bricks(x, up, Brick, Mortar);

    public static Color Bricks(float x, float up, Color brick, Color mortar)
    {
        var row = (int)(up / Course);
        var along = x / (3 * Course) + row % 2 * 0.5f;
        if (up / Course - row < 0.16f || along % 1 < 0.06f)
            return mortar;
        var chance = PositionRandom.Roll((int)along, row, 63);
        return brick * (chance < 0.06f ? 0.66f : 0.86f + 0.26f * chance);
    }

    /// <summary>Hewn stones, a door between the gables, and a cornice.</summary>
    private static Color GroundFloor(float x, float up, int gable)
    {
        if (up > 3.1f)
            return up < 3.16f ? Stone * 0.5f : Trim;
        var fromDoor = MathF.Min(MathF.Abs(x - GableWidth), MathF.Min(x, Size - x));
        if (fromDoor < 0.7f && up < 2.4f)
        {
            return fromDoor > 0.56f || up > 2.26f ? Trim
                : up > 1.7f ? Color.Lerp(Glass, Sky, up - 1.7f)
                : MathF.Abs(fromDoor - 0.3f) < 0.02f || MathF.Abs(up - 0.9f) < 0.03f ? Wood[1 - gable] * 0.5f
                : Wood[1 - gable];
        }
        var row = (int)(up / 0.52f);
        var along = x / 1.1f + row % 2 * 0.5f;
        var isJoint = up / 0.52f - row < 0.07f || along % 1 < 0.035f;
        return Stone * (isJoint ? 0.62f : 0.9f + 0.14f * PositionRandom.Roll((int)along, row, 64));
    }

    /// <summary>A double door of planks for the crane, or the gate below it. Null beside it.</summary>
    private static Color? Hatch(float fromMiddle, float up, bool isGate, Color wood)
    {
        var (half, foot, top) = isGate ? (1.45f, 0f, 2.75f) : (1.05f, 0.3f, 2.7f);
        var beside = MathF.Abs(fromMiddle);
        // A flat arch above, a worn sill below.
        if (beside > half + 2 * Frame || up < foot - 0.14f || up > top + 0.3f)
            return null;
        if (up > top + Frame || up < foot)
            return Trim * (up < foot ? 0.95f : 0.82f);
        if (beside > half + Frame)
            return null;
        if (beside > half || up > top)
            return Bars * 1.4f;
        var isGap = beside < 0.03f || beside % 0.24f < 0.025f;
        var isIron = MathF.Abs(up - foot - 0.45f) < 0.05f || MathF.Abs(top - up - 0.45f) < 0.05f;
        var shadow = up > top - 0.2f ? 0.6f : 1;
        return (isIron ? Bars : wood * (isGap ? 0.55f : 0.95f + 0.1f * PositionRandom.Roll((int)(fromMiddle / 0.24f + 50), 0, 65)))
            * shadow;
    }

    /// <summary>A window with its frame, sill and lintel. Null beside it.</summary>
    private static Color? Window(float fromMiddle, float fromFloor, int gable, int floor)
    {
        var (beside, up) = (MathF.Abs(MathF.Abs(fromMiddle) - WindowBeside), fromFloor - WindowFoot);
        if (beside > WindowWidth / 2 + 2.2f * Frame || up is < -0.3f or > WindowHeight + 0.32f)
            return null;
        if (up < -Frame)
            return up < -0.22f ? Mortar * 0.6f : Trim;
        if (up > WindowHeight + Frame)
            return Trim * 0.82f;
        if (beside > WindowWidth / 2 + Frame)
            return null;
        if (beside > WindowWidth / 2 || up < 0 || up > WindowHeight)
            return Trim;
        var across = (MathF.Abs(fromMiddle) - WindowBeside) / WindowWidth + 0.5f;
        if (PanePainter.IsBar(across, up / WindowHeight, 0.035f))
            return Bars;
        var chance = PositionRandom.Roll(gable * 2 + (fromMiddle > 0 ? 1 : 0), floor, 66);
        var mirrored = Color.Lerp(Glass, Sky, Math.Clamp(up / WindowHeight * 0.7f + chance * 0.6f - 0.3f + across * 0.2f, 0, 1));
        return up > WindowHeight - 0.16f ? mirrored * 0.5f : mirrored;
    }
}
