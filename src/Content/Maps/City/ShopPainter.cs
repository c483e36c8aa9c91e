/*
 * Computes the colour of one point on a row of shops, keeping nothing between calls. Paint finds
 * which bays form the shop round the point, then rolls kind and sign from the shop's first bay, so
 * all its points agree. It tests layers from the outside in (cornice, piers, sign, arches or
 * window bars) and returns at the first hit; what remains is glass, which Inside fills. Colours
 * that shine in the dark go through RoomPainter.Glowing, the others get alpha 0.
 */
using static Slipline.Content.Maps.Painter;

namespace Slipline.Content.Maps;

/// <summary>Paints rows of shops, cafés, arcades and lobbies, each as long as eight bays.</summary>
internal static class ShopPainter
{
    /// <summary>Metres.</summary>
    public const float Height = 4.8f;

    /// <summary>
    /// Metres down from the top of the row, as are the next two, so a larger value lies lower.
    /// </summary>
    private const float Fascia = 0.5f;
    private const float WindowTop = 1.35f;
    private const float Plinth = 4.35f;
    private const float HalfPier = 0.28f;

    private static readonly uint[] Stones = [0xE0D0B4, 0xC8C4BC, 0x9C8878, 0xD0A484, 0xF0ECE4, 0x8494A0];
    private static readonly uint[] Signs = [0xB8283C, 0x1C6C5C, 0x28408C, 0xE08C24, 0x2C2C34, 0x8C2C6C, 0x3C7C38, 0xD8B83C];
    private static readonly uint[] Goods = [0xF04C3C, 0xF8C838, 0x38A8C8, 0xF4F0E4, 0x68B850, 0xE878A8, 0x9C6838];

    private static readonly uint[] Lights = [0xFFC070, 0xFFD8A0, 0xFF9CA8, 0xA8E8F0, 0xFFB050, 0xD8F0B0];

    /// <summary>
    /// Paint casts a roll times four to this, so the values must run from 0 to 3 without a gap.
    /// </summary>
    private enum Kind
    {
        Shop,
        Cafe,
        Arcade,
        Lobby,
    }

    /// <param name="row">Which of the rows.</param>
    /// <param name="bay">From the row's start, with the place in the bay as its fraction.</param>
    /// <param name="down">From 0 at the top to 1 at the pavement.</param>
    public static Color Paint(int row, float bay, float down, bool isDark)
    {
        // A seam belongs to the bay on its right, so both walks read the same roll for it. If only
        // bay 3 is joined, places 2.4 and 3.6 both get first 2 and end 4.
        var (first, end) = ((int)bay, (int)bay + 1);
        while (first > 0 && IsJoined(first, row))
            first--;
        while (end < FacadePainter.Bays && IsJoined(end, row))
            end++;
        float Roll(int seed) => PositionRandom.Roll(first, row, seed);

        var (x, y, wide) = ((bay - first) * FacadePainter.BayWidth, down * Height, (end - first) * FacadePainter.BayWidth);
        var stone = Color.Hex(Stones[(int)(PositionRandom.Roll(row, 0, 41) * Stones.Length)]);
        var kind = (Kind)(Roll(42) * 4);
        if (y < 0.3f)
            return (stone * (y < 0.06f ? 1.1f : 1)).WithAlpha(0);
        var fromPier = MathF.Min(x, wide - x);
        if (fromPier < HalfPier)
            return (stone * ((x < HalfPier ? 0.8f : 1) * (y < Fascia ? 0.6f : 0.95f) * (y > Plinth ? 0.7f : 1))).WithAlpha(0);

        var sign = Color.Hex(Signs[(int)(Roll(43) * Signs.Length)]);
        // The pattern takes in both kinds before the height is tested: it reads as (Shop or Cafe)
        // and above the window top.
        if (kind is Kind.Shop or Kind.Cafe && y < WindowTop)
        {
            if (y < Fascia)
                return (stone * 0.5f).WithAlpha(0);
            var isRim = y < Fascia + 0.07f || y > WindowTop - 0.07f;
            var shown = isRim ? Color.Hex(0xFFE8C0) : sign;
            return isDark ? RoomPainter.Glowing(shown) : shown.WithAlpha(0);
        }
        if (kind == Kind.Arcade)
        {
            // 0 in the middle of a bay and 1 at its edges. The opening starts 0.8 m down in the
            // middle and about 1.47 m down at its sides, where arch is 0.78.
            var arch = MathF.Abs(x % FacadePainter.BayWidth / FacadePainter.BayWidth - 0.5f) * 2;
            var isOpen = arch < 0.78f && y > 0.8f + 1.1f * arch * arch;
            if (!isOpen)
                return (stone * (arch < 0.86f && y > 0.65f + 1.1f * arch * arch ? 1.08f : 0.94f)).WithAlpha(0);
        }
        else if (y > Plinth && kind != Kind.Lobby || x % 1.65f < 0.09f || y is > 2 and < 2.08f)
            return (Color.Hex(kind == Kind.Lobby ? 0xB89868u : 0x2C2E34)).WithAlpha(0);
        return Inside(kind, sign, x, y, row, isDark);
    }

    private static bool IsJoined(int bay, int row) => PositionRandom.Roll(bay, row, 40) < 0.45f;

    /// <summary>What is seen through the glass: by day the mirrored street lies over it.</summary>
    private static Color Inside(Kind kind, Color sign, float x, float y, int row, bool isDark)
    {
        var lamp = MathF.Exp(-4 * MathF.Pow(x % 1.1f - 0.55f, 2)) * Share(4.8f, 1.2f, y);
        // The sign's red serves as the seed, so the light stays the same throughout a shop.
        var light = Color.Hex(Lights[(int)(PositionRandom.Roll((int)(sign.R * 97), row, 47) * Lights.Length)]);
        var color = kind switch
        {
            Kind.Lobby => Color.Lerp(Color.Hex(0x8C5430), Color.Hex(0xFFD090), lamp) * (x % 0.55f < 0.05f ? 0.75f : 1),
            Kind.Arcade => Color.Lerp(Color.Hex(0x703C24), Color.Hex(0xFFB868), lamp),
            _ => Color.Lerp(light * 0.5f, light, 0.15f + 0.85f * lamp),
        };
        // The ceiling and the floor lie in the shade of the lamps.
        color *=
            y < 1.75f ? 0.62f
            : y > 3.9f ? 0.5f
            : 1;
        // Shelf stays below 8, so row * 8 keeps the rolls of different rows apart.
        var (column, shelf) = ((int)(x / 0.33f), (int)((y - 1.4f) / 0.72f));
        var goods = PositionRandom.Roll(column, shelf + row * 8, 44);
        // One roll decides presence, height and colour. With 0.8 the goods fill the lowest 0.42 m
        // of a 0.72 m shelf; up to 0.3 the place stays empty.
        if (kind == Kind.Shop && goods > 0.3f && y > 2.1f && (y - 1.4f) % 0.72f > 0.7f - 0.5f * goods && x % 0.33f > 0.05f)
            color = Color.Hex(Goods[(int)(goods * 97 % 1 * Goods.Length)]) * (0.55f + 0.45f * lamp);
        // Guests at their tables, or people who walk by inside.
        var guest = MathF.Abs(x % 0.8f - 0.4f);
        var isGuest = PositionRandom.Roll((int)(x / 0.8f), row, 45) > (kind == Kind.Cafe ? 0.45f : 0.8f);
        if (kind != Kind.Shop && isGuest && (new Vector2(guest, y - 2.85f).Length() < 0.15f || y > 3 && guest < 0.25f))
            color *= 0.3f;
        if (isDark)
            return RoomPainter.Glowing(color * 0.95f);
        // By day the glass mirrors the houses across the street, with the sky above them.
        var roofs = 2.2f + 0.9f * PositionRandom.Roll((int)(x / 1.7f), row, 46);
        // y grows downwards, so the sky is what lies above the mirrored roofs.
        var mirrored = y < roofs ? Color.Hex(0xA4CCE4) : Color.Hex(0x3C4C58);
        return Color.Lerp(color, mirrored, 0.5f).WithAlpha(0);
    }
}
