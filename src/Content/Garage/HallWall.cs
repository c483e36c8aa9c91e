/*
 * Paints the curved wall as one flat picture, which ShowroomHall stretches around the hall. Paint
 * turns each pixel into a place in metres, picks concrete or oak for it, lays the tools on that,
 * and then applies the spotlights. The glowing sign comes after the light, so that the spots
 * neither dim nor brighten it. Bay is shared with ShowroomFurniture, which sets the cabinets and
 * rims before the matching stretches of wall.
 */
using Slipline.Content.Icons;
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using static Slipline.Content.Painting.Pictures;
using static Slipline.Engine.Maths.Smoothing;

namespace Slipline.Content.Garage;

/// <summary>
/// The texture of the hall's wall, light included: oak slats, concrete, the game's name. Positions are metres from its middle and
/// above the floor.
/// </summary>
internal static class HallWall
{
    /// <summary>The place of the tools; the rims hang opposite.</summary>
    public const float Bay = 11;

    private const int Width = 4096;
    private const int Height = 384;
    /// <summary>
    /// About 41.2 m: the 225 degrees that the window leaves, at a radius of 10.5 m. A pixel is thus
    /// about 1 cm wide, and 3.75 m over 384 rows makes it almost square.
    /// </summary>
    private const float Length = ShowroomHall.Radius * (360 - 2 * ShowroomHall.WindowAngle) * Angles.ToRadians;
    private const float Pixel = Length / Width;
    private const float Slat = 0.16f;
    private const float BetweenSpots = 2.2f;
    private const float BayWidth = 6.6f;

    /// <summary>
    /// ShowroomHall is among the sources because its radius, window angle and wall height enter the
    /// picture.
    /// </summary>
    public static readonly BakedPicture Picture = new(
        "garage/wall",
        ["src/Content/Garage/HallWall.cs", "src/Content/Garage/ShowroomHall.cs"],
        Paint
    );

    private static Texture Paint()
    {
        Ink[] sign =
        [
            new(Color.Hex(0xD9FF00, 0.16f), Shapes.Box(0, 2.5f, 4.2f, 0.5f, 0.25f), 2),
            .. Ink.Glowing(Color.White, Lettering.Racy("SLIPLINE", 0, 2.6f, 0.95f), 0.1f),
            .. Ink.Glowing(Color.Hex(0xD9FF00), Shapes.Line(0.06f, -2.3f, 1.88f, 2.0f, 1.88f), 0.14f),
        ];
        var tools = Tools();
        return Pictures.Paint(
            "wall",
            Width,
            Height,
            (u, v) =>
            {
                // X is 0 opposite the window's middle. v runs downward, so 1 - v makes the floor
                // zero.
                var at = new Vector2((u - 0.5f) * Length, (1 - v) * ShowroomHall.WallHeight);
                var side = MathF.Abs(at.X);
                // From the middle outward: dim concrete to 4.5 m, twenty oak slats to 7.7 m, the
                // bright concrete of a bay to 14.3 m, then oak to the window.
                var color =
                    side < Bay - BayWidth / 2 - Slat * 20 ? Concrete(at) * 0.55f
                    : MathF.Abs(side - Bay) < BayWidth / 2 ? Concrete(at)
                    : Oak(at);
                // Only the bay on the negative side gets tools. They are drawn around x = 0, hence
                // the shift by Bay.
                if (MathF.Abs(at.X + Bay) < BayWidth / 2)
                    color = Ink.Lay(color, tools, at + new Vector2(Bay, 0), Pixel);
                color *= Light(at);
                if (side < 4)
                    color = Ink.Lay(color, sign, at, Pixel);
                // The lowest 11 cm become a dark skirting, whatever lies above.
                return Color.Lerp(color, Color.Hex(0x14151A), Ramp(at.Y, 0.13f, 0.11f));
            }
        );
    }

    private static Color Concrete(Vector2 at)
    {
        // IEEERemainder gives the signed distance to the nearest multiple, so this is the distance
        // to the closest joint. Upright joints fall at 1.1 m, 3.3 m and so on, midway between two
        // spots; level ones every 1.25 m.
        var joint = MathF.Min(
            MathF.Abs(MathF.IEEERemainder(at.X - BetweenSpots / 2, BetweenSpots)),
            MathF.Abs(MathF.IEEERemainder(at.Y, 1.25f))
        );
        return Color.Hex(0x6C7280)
            * (
                (0.86f + 0.18f * Noise.At(at.X * 1.2f, at.Y * 0.8f) + 0.1f * Noise.At(at.X * 9, at.Y * 9))
                * (1 - 0.35f * Bell(joint, 0.014f))
            );
    }

    private static Color Oak(Vector2 at)
    {
        var board = MathF.Round(at.X / Slat);
        // The first noise depends on the board alone and gives it one tone; the second changes
        // fast across and slowly upward, which makes upright grain.
        var wood = Color.Hex(0x846650) * (0.7f + 0.35f * Noise.At(board * 7.3f, 0.5f) + 0.25f * Noise.At(at.X * 40, at.Y * 1.2f));
        return Color.Lerp(wood, Color.Hex(0x18120F), Ramp(MathF.Abs(at.X - board * Slat), Slat * 0.3f, Slat * 0.42f));
    }

    /// <summary>The light cones that spotlights under the ceiling throw down the wall.</summary>
    private static float Light(Vector2 at)
    {
        var (aside, below) = (MathF.IEEERemainder(at.X, BetweenSpots), ShowroomHall.WallHeight - at.Y);
        // The squared term bends the cone's upper edge into an arch, Bell widens it by 0.3 for
        // each metre down, and Exp fades it.
        var fan = Ramp(below - 0.15f - aside * aside * 1.5f, -0.15f, 0.5f) * Bell(aside, 0.55f + below * 0.3f) * MathF.Exp(-below * 0.5f);
        return MathF.Sqrt(0.22f + fan * 1.35f + 0.35f * Bell(at.Y - 0.1f, 0.4f));
    }

    private static Ink[] Tools()
    {
        // Eleven spanners hang from one height and shrink from full size to 0.45. Each is a shaft,
        // a disc with a notch for the jaw, and a ring at the lower end.
        var spanners = Enumerable
            .Range(0, 11)
            .Select(static i =>
            {
                var (x, size) = (-2.3f + i * 0.19f, 1 - i * 0.055f);
                return Shapes
                    .Line(0.035f * size, x, 2.1f, x, 2.1f - 0.5f * size)
                    .And(
                        Shapes.Circle(x, 2.14f, 0.05f * size).Without(Shapes.Box(x, 2.18f, 0.04f * size, 0.08f)),
                        Shapes.Ring(x, 2.06f - 0.5f * size, 0.03f * size, 0.02f)
                    );
            })
            .ToArray();
        var drivers = Enumerable.Range(0, 7).Select(static i => (X: 0.2f + i * 0.15f, Length: 0.2f + i % 4 * 0.05f)).ToArray();
        // The order is from back to front: soft shadow, board, then tools.
        return
        [
            new(Color.Hex(0x08090C, 0.6f), Shapes.Box(0, 1.7f, 5.3f, 1.2f), 0.2f),
            new(Color.Hex(0x30343E), Shapes.Box(0, 1.78f, 5.3f, 1.2f, 0.04f)),
            new(Color.Hex(0xE0E6F0), spanners[0].And(spanners[1..])),
            .. drivers.Select(static d => new Ink(Color.Hex(0xE0E6F0), Shapes.Line(0.016f, d.X, 2, d.X, 2 - d.Length))),
            .. drivers.Select(static d => new Ink(Color.Hex(0xF0502A), Shapes.Line(0.05f, d.X, 2.15f, d.X, 2))),
            new(Color.Hex(0xC89058), Shapes.Line(0.045f, 1.5f, 2.1f, 1.5f, 1.6f)),
            new(
                Color.Hex(0xE0E6F0),
                Shapes
                    .Box(1.5f, 2.12f, 0.22f, 0.08f, 0.015f)
                    .And(Shapes.Line(0.03f, 1.85f, 1.6f, 2.35f, 2.1f), Shapes.Line(0.03f, 1.85f, 2.1f, 2.35f, 1.6f))
            ),
        ];
    }
}
