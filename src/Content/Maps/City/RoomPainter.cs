using static Slipline.Content.Maps.Painter;

namespace Slipline.Content.Maps;

/// <summary>
/// Paints the rooms behind lit windows, and the curtains of the others. Places in a window run from 0 at its left and top to 1.
/// </summary>
internal static class RoomPainter
{
    private const float LitHomes = 0.38f;
    private const float BusyFloors = 0.4f;

    private static readonly uint[] HomeWalls = [0xFFC480, 0xFFD8A8, 0xFFB060, 0xFFECD0, 0xF4F0F0, 0xF0A888, 0x80A8F8, 0xC8DCFF];
    private static readonly uint[] OfficeWalls = [0xFFE4BC, 0xDCE8FF, 0xFFD090, 0xF8F4E8, 0xB8E0F4];
    private static readonly uint[] Cloths = [0xE0DCD0, 0xD0B8A0, 0xC8D0D4, 0xB88878, 0xE8E0C8];

    /// <summary>Offices are lit by the half floor, homes by the room.</summary>
    public static bool IsLit(bool isOffice, int bay, int floor) =>
        PositionRandom.Roll(bay, floor, 21)
        < (
            !isOffice ? LitHomes
            : PositionRandom.Roll(bay / 4, floor, 22) < BusyFloors ? 0.9f
            : 0.08f
        );

    /// <summary>
    /// The light of a room: its back wall stands in perspective between the ceiling, the floor and the side walls, with
    /// furniture before it.
    /// </summary>
    public static Color Lit(bool isOffice, int bay, int floor, Vector2 at)
    {
        float Roll(int seed) => PositionRandom.Roll(isOffice ? bay / 4 : bay, floor, seed);
        var hues = isOffice ? OfficeWalls : HomeWalls;
        var wall = Color.Hex(hues[(int)(Roll(23) * hues.Length)]);
        var strength = float.Lerp(0.55f, 1, Roll(24));

        // Where the back wall's edges are seen depends on where the viewer stands, which is mostly below.
        var (left, right, top, bottom) = (0.16f + 0.1f * Roll(25), 0.84f - 0.1f * Roll(26), 0.26f, 0.97f);
        var lamp = new Vector2((at.X - 0.3f - 0.4f * Roll(27)) * 1.6f, at.Y - 0.22f);
        var light = 0.5f + 0.55f * MathF.Exp(-4 * lamp.LengthSquared());
        if (at.Y < top && at.X > left * at.Y / top && at.X < 1 - (1 - right) * at.Y / top)
            light *= isOffice && at.X * 6 % 1 > 0.35f && at.Y is > 0.08f and < 0.16f ? 1.5f : 0.85f;
        else if (at.X < left || at.X > right)
            light *= 0.55f;

        if (!isOffice && CurtainShare(false, bay, floor, at) > 0)
            return Glowing(Color.Lerp(wall, Curtains(false, bay, floor, at), 0.3f) * (strength * 0.7f));
        // Shelves, plants and people stand dark against the wall.
        var thing = (int)(at.X * 5);
        var high = PositionRandom.Roll(bay * 5 + thing, floor, 28);
        var within = MathF.Abs(at.X * 5 % 1 - 0.5f);
        if (high > 0.35f && at.Y > bottom - high * 0.42f && within < 0.44f - 0.2f * Share(0.1f, 0, at.Y - bottom + high * 0.42f))
            light *= 0.3f;
        return Glowing(wall * (strength * light));
    }

    /// <summary>The strength of the light that shows as a colour on the screen: a material emits it as it is.</summary>
    public static Color Glowing(Color shown) => new(shown.R * shown.R, shown.G * shown.G, shown.B * shown.B);

    /// <summary>1 where a blind or a curtain hides the room.</summary>
    public static float CurtainShare(bool isOffice, int bay, int floor, Vector2 at)
    {
        var roll = PositionRandom.Roll(bay, floor, 29);
        if (isOffice)
            return roll < 0.28f && at.Y < roll * 3.2f ? 0.6f : 0;
        var drawn = 0.12f + 0.28f * PositionRandom.Roll(bay, floor, 30);
        return roll < 0.5f && MathF.Min(at.X, 1 - at.X) < drawn - 0.06f * at.Y ? 0.85f
            : roll > 0.82f && at.Y < (roll - 0.8f) * 4 ? 0.85f
            : 0;
    }

    public static Color Curtains(bool isOffice, int bay, int floor, Vector2 at)
    {
        var cloth = Color.Hex(isOffice ? 0xD0D4D4 : Cloths[(int)(PositionRandom.Roll(bay, floor, 31) * Cloths.Length)]);
        return cloth
            * (
                isOffice
                    ? at.Y * 14 % 1 < 0.3f
                        ? 0.8f
                        : 1
                    : 0.85f + 0.12f * MathF.Sin(at.X * 60)
            );
    }
}
