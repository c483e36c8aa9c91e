using Slipline.Content.Icons;
using Slipline.Content.Painting;

namespace Slipline.Content.Cars;

/// <summary>Traffic has no inside: daylight, seats and people are printed on its panes.</summary>
internal static class WindowArtwork
{
    /// <summary>Enough to show a face and a headrest from the next lane.</summary>
    public const float PixelsAMetre = 180;

    public static readonly Color Ground = Color.Hex(0x14181E);

    /// <summary>Metres of side windows; only a bus has more.</summary>
    private const float LongestCar = 5;

    /// <summary>Metres from the lower edge of a windscreen to the upper one.</summary>
    private const float HighestInCar = 1;

    private const float SeatsApart = 0.95f,
        GleamsApart = 1.4f,
        Edge = 0.012f;

    // As seen through tinted glass.
    private static readonly Color Daylight = Color.Hex(0x59656F),
        Cloth = Color.Hex(0x34373E),
        ClothInLight = Color.Hex(0x555A62),
        Skin = Color.Hex(0x6E5142),
        Hair = Color.Hex(0x1E1814),
        Gleam = Color.Hex(0x343E4A),
        Black = Color.Hex(0x0C0E12);
    private static readonly Color[] Shirts = [Color.Hex(0x5E3832), Color.Hex(0x304E68), Color.Hex(0x686250)];

    public static Ink[] For(Outline pane)
    {
        var (low, high) = pane.Span;
        var height = high.Y - low.Y;
        var headY = low.Y + MathF.Min(height * 0.55f, 0.42f);
        if (high.X - low.X > LongestCar)
            return [.. Coach(low, high)];
        if (!pane.IsFront && !pane.IsRear)
            return
            [
                .. FarWindow(pane.Middle.X, low.Y, high.X - low.X, height),
                .. Row(high.X - MathF.Min(1.15f, (high.X - low.X) * 0.62f), low.X, headY),
            ];

        var half = MathF.Min(high.X, 0.55f + height * 0.45f);
        var driverX = half * (pane.IsFront ? 0.46f : -0.46f);
        Ink mirror = new(Black, Shapes.Box(0, high.Y - 0.075f, 0.19f, 0.055f, 0.02f), Edge);
        return pane.IsFront
            ?
            [
                .. FarWindow(0, low.Y, half * 1.7f, height),
                .. Seat(driverX, headY),
                .. Seat(-driverX, headY),
                .. Person(driverX, headY, Shirts[0]),
                mirror,
                new(Black, Shapes.Ring(driverX, low.Y - 0.02f, 0.17f, 0.028f), Edge),
            ]
            :
            [
                .. FarWindow(0, low.Y, half * 1.5f, height),
                mirror,
                .. Head(driverX, headY + 0.05f),
                // The rear bench with its headrests, and the shelf behind it.
                new(
                    Cloth,
                    Shapes
                        .Box(0, low.Y, half * 1.9f, (headY - low.Y) * 1.5f, 0.08f)
                        .And(Shapes.Box(driverX, headY - 0.1f, 0.27f, 0.2f, 0.07f), Shapes.Box(-driverX, headY - 0.1f, 0.27f, 0.2f, 0.07f)),
                    0.02f
                ),
                new(ClothInLight * 0.8f, Shapes.Box(0, low.Y, half * 2, 0.07f, 0.03f), 0.03f),
            ];
    }

    /// <summary>The panes on the other side of the car, bright against its lining. A bus is too long to show them.</summary>
    private static Ink[] FarWindow(float x, float bottom, float width, float height) =>
        height > HighestInCar
            ? []
            :
            [
                new(Daylight * 0.45f, Shapes.Box(x, bottom + height * 0.54f, width, height * 0.66f, 0.07f), Edge * 2),
                new(Daylight * 0.8f, Shapes.Box(x, bottom + height * 0.64f, width * 0.95f, height * 0.4f, 0.06f), Edge * 3),
            ];

    /// <summary>A bus has dark glass with a slanted gleam in each window, and vents that slide open above a bar.</summary>
    private static IEnumerable<Ink> Coach(Vector2 low, Vector2 high)
    {
        for (var z = high.X; z > low.X; z -= GleamsApart)
        {
            yield return new(Gleam, Shapes.Line(0.26f, z - 0.75f, low.Y - 0.2f, z - 0.25f, high.Y + 0.2f), Edge);
            yield return new(Gleam, Shapes.Line(0.07f, z - 0.47f, low.Y - 0.2f, z + 0.03f, high.Y + 0.2f), Edge);
        }
        yield return new(Black, Shapes.Box((low.X + high.X) / 2, high.Y - 0.3f, high.X - low.X, 0.035f, 0), Edge);
    }

    private static Ink[] Seat(float x, float headY) =>
        [
            new(Cloth, Shapes.Box(x, headY - 0.42f, 0.46f, 0.62f, 0.11f), Edge),
            new(ClothInLight, Shapes.Box(x, headY - 0.155f, 0.34f, 0.05f, 0.025f), 0.04f),
            new(Cloth, Shapes.Box(x, headY, 0.25f, 0.15f, 0.055f), Edge),
            new(ClothInLight, Shapes.Box(x, headY + 0.045f, 0.17f, 0.025f, 0.012f), 0.03f),
        ];

    /// <summary>From the front.</summary>
    private static Ink[] Person(float x, float headY, Color shirt) =>
        [
            new(shirt, Shapes.Box(x, headY - 0.29f, 0.42f, 0.34f, 0.13f), Edge),
            new(Skin * 0.7f, Shapes.Box(x, headY - 0.1f, 0.09f, 0.1f, 0.03f), Edge),
            .. Head(x, headY + 0.02f),
            new(Skin, Shapes.Circle(x, headY, 0.078f), Edge),
            new(Black, Shapes.Box(x, headY + 0.012f, 0.13f, 0.028f, 0.012f), 0.008f),
        ];

    private static Ink[] Head(float x, float y) => [new(Hair, Shapes.Circle(x, y, 0.093f), Edge)];

    /// <summary>Seats from the side, with somebody in every other one.</summary>
    private static IEnumerable<Ink> Row(float frontZ, float rearZ, float headY)
    {
        for (var (z, i) = (frontZ, 0); z > rearZ; z -= SeatsApart, i++)
        {
            yield return new(Cloth, Shapes.Line(0.13f, z - 0.17f, headY - 0.14f, z - 0.05f, headY - 0.6f), Edge);
            yield return new(ClothInLight, Shapes.Line(0.075f, z - 0.19f, headY + 0.02f, z - 0.175f, headY - 0.05f), Edge);
            if (i % 2 == 1)
                continue;
            yield return new(Shirts[i / 2 % Shirts.Length], Shapes.Line(0.21f, z, headY - 0.24f, z + 0.08f, headY - 0.6f), Edge);
            yield return new(Hair, Shapes.Circle(z - 0.01f, headY + 0.02f, 0.095f), Edge);
            yield return new(
                Skin,
                Shapes.Circle(z + 0.03f, headY - 0.005f, 0.07f).And(Shapes.Line(0.07f, z, headY - 0.03f, z, headY - 0.12f)),
                Edge
            );
        }
    }
}
