using Slipline.Content.Icons;
using Slipline.Content.Painting;

namespace Slipline.Content.Cars;

/// <summary>Traffic has no inside: daylight, seats and people are printed on its panes.</summary>
internal static class WindowArtwork
{
    /// <summary>Enough to show a face and a headrest from the next lane.</summary>
    public const float PixelsAMetre = 180;

    /// <summary>For rear windows, which lie flat right before the chase camera.</summary>
    public const float RearPixelsAMetre = 420;

    public static readonly Color Ground = Color.Hex(0x14181E);

    /// <summary>Metres of side windows; only a bus has more.</summary>
    private const float MaxCarLength = 5;

    /// <summary>Metres from the lower edge of a windscreen to the upper one.</summary>
    private const float MaxHeightInCar = 1;

    /// <summary>
    /// On a low windscreen, which lies flat, a face leans away from whoever passes the car on the driver's side. It is printed
    /// leaning towards them, so that it is upright some way ahead.
    /// </summary>
    private const float Lean = 0.22f;

    /// <summary>Side panes stand upright, where the sky lights them less than a windscreen.</summary>
    private const float SideLight = 1.9f;

    private const float SeatsApart = 0.95f;
    private const float GleamsApart = 1.4f;
    private const float Edge = 0.012f;

    // As seen through tinted glass, like all colours here.
    private static readonly Color Daylight = Color.Hex(0x74828E);
    private static readonly Color Cloth = Color.Hex(0x2E3138);
    private static readonly Color ClothInLight = Color.Hex(0x4C5159);
    private static readonly Color Sky = Color.Hex(0x9CB4CC);
    private static readonly Color Lamplight = Color.Hex(0xC4CCD4);
    private static readonly Color Shelf = Color.Hex(0x6C7078);
    private static readonly Color Wire = Color.Hex(0xB89878).WithAlpha(0.3f);
    private static readonly Color Cardboard = Color.Hex(0x584630);
    private static readonly Color Handrail = Color.Hex(0xE8A820);
    private static readonly Color Black = Color.Hex(0x0A0C10);

    private static readonly Occupant[] Passengers =
    [
        new(Color.Hex(0x8A5C44), Color.Hex(0x14100E), Color.Hex(0xB8503C)),
        new(Color.Hex(0xB08468), Color.Hex(0x6A4424), Color.Hex(0x4C7C94)),
        new(Color.Hex(0xA87C62), Color.Hex(0x9C9890), Color.Hex(0xB89848)),
    ];

    public static Ink[] For(Outline pane, Occupant driver)
    {
        var (low, high) = pane.Span;
        var height = high.Y - low.Y;
        var headY = low.Y + MathF.Min(height * 0.55f, 0.42f);
        if (high.X - low.X > MaxCarLength)
            return [.. BusInside(low, high), .. Row(high.X - 0.7f, low.X, low.Y + 0.36f, driver), .. BusGlass(low, high)];
        if (pane.IsSide)
            return
            [
                .. FarWindow(pane.Middle.X, low.Y, high.X - low.X, height, SideLight),
                .. Row(high.X - MathF.Min(1.15f, (high.X - low.X) * 0.62f), low.X, headY, driver),
                .. Gleams(low, high, SideLight),
            ];

        var half = MathF.Min(high.X, 0.55f + height * 0.45f);
        var driverX = half * (pane.IsFront ? 0.46f : -0.46f);
        Ink mirror = new(Black, Shapes.Box(0, high.Y - 0.075f, 0.19f, 0.055f, 0.02f), Edge);
        return pane.IsFront
                ?
                [
                    .. FarWindow(0, low.Y, half * 1.7f, height),
                    .. height > MaxHeightInCar && high.X > 1 ? CeilingLights(0, high, 1.4f) : [],
                    .. Seat(driverX, headY),
                    .. Seat(-driverX, headY),
                    .. driver.FromFront(
                        driverX,
                        headY,
                        wheelY: MathF.Min(headY - 0.13f, low.Y + 0.24f),
                        Lean * Smoothing.Ramp(height, 0.8f, 0.4f)
                    ),
                    // The glass takes the colour out of people: its coat mirrors in the hue that lies under it, and would turn skin to orange.
                    new(Ground.WithAlpha(0.6f), static _ => -1),
                    mirror,
                    // The dashboard.
                    new(Black, at => at.Y - low.Y - 0.03f, 0.03f),
                    .. Gleams(low with { X = -high.X }, high, 0.9f),
                ]
            : pane.CrossesMiddle
                ? [.. BehindRearWindow(low, high.Y - low.Y, half, driver), .. Gleams(low with { X = -high.X }, high, 0.35f)]
            : [.. Parcels(low, high), .. Gleams(low, high, 0.5f)];
    }

    /// <summary>The panes on the other side of the car, bright against its lining. A bus is too long to show them.</summary>
    private static Ink[] FarWindow(float x, float bottom, float width, float height, float light = 1) =>
        height > MaxHeightInCar
            ? []
            :
            [
                new(Daylight * (0.4f * light), Shapes.Box(x, bottom + height * 0.56f, width, height * 0.6f, 0.05f), Edge * 2),
                new(Daylight * (0.7f * light), Shapes.Box(x, bottom + height * 0.64f, width * 0.93f, height * 0.4f, 0.04f), Edge),
            ];

    /// <summary>The sky in the glass: brighter towards its upper edge, with two slanted gleams.</summary>
    private static Ink[] Gleams(Vector2 low, Vector2 high, float strength)
    {
        var (middle, height) = (float.Lerp(low.X, high.X, 0.3f), high.Y - low.Y);
        return
        [
            new(Sky.WithAlpha(0.3f * strength), at => high.Y - height * 0.05f - at.Y, height * 0.7f),
            new(Sky.WithAlpha(0.2f * strength), Slant(0, height * 0.5f), 0.02f),
            new(Sky.WithAlpha(0.16f * strength), Slant(height * 0.42f, height * 0.12f), 0.02f),
        ];

        Shape Slant(float aside, float width) =>
            Shapes.Line(width, middle + aside - height, low.Y - height * 0.5f, middle + aside + height, high.Y + height * 0.5f);
    }

    /// <summary>
    /// The rear seats, and the front ones before the daylight of the windscreen. The chase camera looks down on a pane that lies flat: what
    /// is behind it is fitted to the pane's height, and so looks upright.
    /// </summary>
    private static Ink[] BehindRearWindow(Vector2 low, float height, float half, Occupant driver)
    {
        const float SeenHeight = 0.5f;
        const float Frit = 0.022f;
        var driverX = -half * 0.5f;
        var bench = Shapes.Box(0, 0.06f, half * 1.7f, 0.26f, 0.06f);
        var headrests = Shapes
            .Box(-0.43f, 0.215f, 0.25f, 0.11f, 0.04f)
            .And(Shapes.Box(0, 0.2f, 0.2f, 0.08f, 0.03f), Shapes.Box(0.43f, 0.215f, 0.25f, 0.11f, 0.04f));
        Ink[] seen =
        [
            new(Daylight * 0.5f, Shapes.Box(0, 0.42f, half * 1.5f, 0.26f, 0.08f), 0.03f),
            new(Daylight, Shapes.Box(0, 0.46f, half * 1.36f, 0.14f, 0.05f), 0.03f),
            new(Cloth, Shapes.Box(driverX, 0.27f, 0.5f, 0.24f, 0.08f).And(Shapes.Box(-driverX, 0.27f, 0.5f, 0.24f, 0.08f)), Edge),
            new(driver.Hair * 0.7f, Shapes.Box(driverX, 0.42f, 0.17f, 0.17f, 0.08f), Edge),
            new(Black, Shapes.Box(driverX, 0.39f, 0.27f, 0.1f, 0.04f).And(Shapes.Box(-driverX, 0.39f, 0.27f, 0.1f, 0.04f)), Edge),
            new(ClothInLight * 0.9f, bench, Edge),
            new(Cloth, Shapes.Box(0, 0.04f, 0.02f, 0.24f).And(Shapes.Box(0, 0.145f, half * 1.6f, 0.012f)), Edge),
            new(Black, headrests.Moved(0, -0.02f), 0.03f),
            new(ClothInLight * 1.4f, headrests, Edge),
            new(ClothInLight * 2.2f, headrests.Moved(0, 0.012f).Within(headrests).Without(headrests.Moved(0, -0.016f)), 0.012f),
            // The shelf in the sun, with its loudspeakers.
            new(Shelf, at => at.Y - 0.075f, Edge),
            new(
                Cloth,
                Shapes.Box(-half * 0.62f, 0.035f, 0.22f, 0.04f, 0.018f).And(Shapes.Box(half * 0.62f, 0.035f, 0.22f, 0.04f, 0.018f)),
                Edge
            ),
            new(Black, at => MathF.Abs(at.Y - 0.078f) - 0.004f, Edge),
            // The wires of the heating.
            new(Wire, static at => MathF.Abs(MathF.IEEERemainder(at.Y, 0.055f)) - 0.002f),
            new(Black, static at => MathF.Min(at.Y, SeenHeight - at.Y) - Frit, 0.02f),
        ];
        var stretch = height / SeenHeight;
        return [.. seen.Select(ink => ink with { Shape = at => ink.Shape(new(at.X, (at.Y - low.Y) / stretch)) })];
    }

    /// <summary>The load behind the rear doors of a van.</summary>
    private static Ink[] Parcels(Vector2 low, Vector2 high)
    {
        var (middle, width) = ((low.X + high.X) / 2, high.X - low.X);
        return
        [
            new(Daylight * 0.45f, Shapes.Box(middle, high.Y - 0.1f, width * 0.8f, 0.12f, 0.03f), 0.05f),
            .. Parcel(middle - width * 0.2f, low.Y + 0.09f, 0.3f, 0.26f),
            .. Parcel(middle + width * 0.28f, low.Y + 0.06f, 0.24f, 0.2f),
            .. Parcel(middle + width * 0.2f, low.Y + 0.24f, 0.2f, 0.14f),
        ];

        static Ink[] Parcel(float x, float y, float width, float height) =>
            [
                new(Cardboard, Shapes.Box(x, y, width, height, 0.01f), Edge),
                new(Cardboard * 1.5f, Shapes.Box(x, y + height / 2 - 0.012f, width, 0.024f), Edge),
                new(Cardboard * 0.6f, Shapes.Box(x, y, 0.035f, height), Edge),
            ];
    }

    private static Ink[] CeilingLights(float x, Vector2 high, float length) =>
        [
            new(Lamplight * 0.3f, at => high.Y - 0.75f - at.Y, 0.7f),
            new(Lamplight, Shapes.Box(x, high.Y - 0.17f, length, 0.05f, 0.02f), 0.03f),
        ];

    /// <summary>The sky in the windows on the other side of a bus, a lamp along the ceiling, and poles to hold on to.</summary>
    private static Ink[] BusInside(Vector2 low, Vector2 high)
    {
        const float HalfWindow = 0.6f;
        const float PolesBehind = 0.33f;
        Shape farWindows = at =>
            MathF.Max(MathF.Abs(MathF.IEEERemainder(at.X - high.X, GleamsApart)) - HalfWindow, MathF.Abs(at.Y - low.Y - 0.56f) - 0.32f);
        Shape upperHalf = at => low.Y + 0.5f - at.Y;
        return
        [
            new(Sky * (0.6f * SideLight), farWindows, 0.03f),
            new(Sky * SideLight, upperHalf.Within(farWindows), 0.3f),
            new(Lamplight, Shapes.Box((low.X + high.X) / 2, high.Y - 0.14f, high.X - low.X, 0.05f, 0.02f), 0.03f),
            new(Handrail, at => MathF.Abs(MathF.IEEERemainder(at.X - high.X - PolesBehind, GleamsApart)) - 0.016f, Edge),
        ];
    }

    /// <summary>A bus has a slanted gleam in each window, and vents that slide open above a bar.</summary>
    private static IEnumerable<Ink> BusGlass(Vector2 low, Vector2 high)
    {
        yield return new(Sky.WithAlpha(0.2f), at => high.Y - 0.2f - at.Y, 0.8f);
        for (var z = high.X; z > low.X; z -= GleamsApart)
        {
            yield return new(Sky.WithAlpha(0.14f), Shapes.Line(0.26f, z - 0.95f, low.Y - 0.2f, z - 0.25f, high.Y + 0.2f), Edge);
            yield return new(Sky.WithAlpha(0.1f), Shapes.Line(0.07f, z - 0.67f, low.Y - 0.2f, z + 0.03f, high.Y + 0.2f), Edge);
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

    /// <summary>Seats from the side, with somebody in every other one.</summary>
    private static IEnumerable<Ink> Row(float frontZ, float rearZ, float headY, Occupant driver)
    {
        for (var (z, i) = (frontZ, 0); z > rearZ; z -= SeatsApart, i++)
        {
            yield return new(Cloth, Shapes.Line(0.13f, z - 0.17f, headY - 0.14f, z - 0.05f, headY - 0.6f), Edge);
            yield return new(ClothInLight, Shapes.Line(0.075f, z - 0.19f, headY + 0.02f, z - 0.175f, headY - 0.05f), Edge);
            if (i % 2 != 0)
                continue;
            var person = i == 0 ? driver : Passengers[i / 2 % Passengers.Length];
            foreach (var ink in person.FromSide(z, headY, drives: i == 0))
                yield return ink;
        }
    }
}
