using Slipline.Content.Icons;
using Slipline.Content.Painting;

namespace Slipline.Content.Cars;

/// <summary>The pictures on dials and screens, in metres from the middle of each.</summary>
internal static class DashboardArtwork
{
    public const float DialRadius = 0.052f;
    public const float DialsApart = 0.061f;
    public const float GaugeRadius = 0.026f;

    /// <summary>Degrees that a needle turns to each side of the top.</summary>
    public const float DialSpan = 125;
    public const int MaxRpm = 8000;
    public const float KilometresPerMile = 1.609344f;

    /// <summary>Where the moving map lies on the wide screen: its middle, and half its size.</summary>
    public static readonly (Vector2 Middle, Vector2 Half) NavigationMap = (new(-0.035f, 0), new(0.068f, 0.048f));

    /// <summary>Where the moving map lies on the tablet.</summary>
    public static readonly (Vector2 Middle, Vector2 Half) TabletMap = (default, new(0.054f, 0.057f));

    public static readonly Color Black = Color.Hex(0x0C0D10);

    private static readonly Color Land = Color.Hex(0x1C2838);
    private static readonly Color Cream = Color.Hex(0xC4BAA0);
    private static readonly Color White = Color.Hex(0xD8DEE8);
    private static readonly Color Red = Color.Hex(0xE83020);

    public static Ink[] Dials(Interior look) =>
        [
            .. Dial(look, -DialsApart, MaxRpm / 1000, 8, "rpm", redFrom: 7),
            .. Dial(look, DialsApart, look.DialSpeed, look.DialSpeed / (look.DialSpeed > 320 ? 50 : 40), "km/h"),
            Glint(-DialsApart, DialRadius),
            Glint(DialsApart, DialRadius),
        ];

    /// <summary>The face that covers the speedometer in km/h for a player who has chosen miles.</summary>
    public static Ink[] MilesDial(Interior look)
    {
        var highest = HighestMph(look.DialSpeed);
        return [.. Dial(look, 0, highest, highest / MphStep(highest), "MPH"), Glint(0, DialRadius)];
    }

    /// <summary>The end of the speedometer in mph, for one that ends at a speed in km/h.</summary>
    public static int HighestMph(int dialSpeed)
    {
        var mph = dialSpeed / KilometresPerMile;
        return (int)MathF.Ceiling(mph / MphStep(mph)) * MphStep(mph);
    }

    /// <summary>A small gauge with a painted needle.</summary>
    public static Ink[] Gauge(Interior look, string name, float degrees) =>
        [
            new(FaceOf(look), Shapes.Circle(0, 0, GaugeRadius + 0.004f)),
            new(MarksOf(look), Shapes.Arc(0.02f, 0.002f, -70, 70).And(Lettering.Plain(name, 0, -0.014f, 0.007f))),
            new(Red, Shapes.Arc(0.02f, 0.004f, 48, 70).And(Shapes.Line(0.0026f, 0, 0, 0, 0.019f).Turned(degrees))),
            new(MarksOf(look), Shapes.Circle(0, 0, 0.004f)),
            Glint(0, GaugeRadius),
        ];

    /// <summary>The ground of the map, and the radio with its tuning scale beside it.</summary>
    public static Ink[] Navigation(Color glow) =>
        [
            new(Land, Shapes.Box(-0.035f, 0, 0.14f, 0.1f, 0.005f)),
            new(White, Lettering.Racy("FM 98.4", 0.073f, 0.012f, 0.014f)),
            .. Enumerable
                .Range(0, 9)
                .Select(i => 0.045f + i * 0.007f)
                .Select(x => new Ink(White.WithAlpha(0.5f), Shapes.Line(0.0012f, x, -0.016f, x, -0.009f))),
            .. Ink.Glowing(glow, Shapes.Line(0.0026f, 0.0835f, -0.019f, 0.0835f, -0.006f), 0.004f),
        ];

    /// <summary>The ground of the map, on an upright screen.</summary>
    public static readonly Ink[] Tablet = [new(Land, Shapes.Box(0, 0, 0.112f, 0.118f, 0.004f))];

    /// <summary>The display strip above the switches of a racing car.</summary>
    public static Ink[] Telemetry(Color glow) =>
        [new(White, Lettering.Racy("RACE", -0.05f, 0, 0.022f)), new(glow, Lettering.Racy("ABS 2", 0.04f, 0, 0.022f))];

    public static Ink[] Name(string model, Color glow) =>
        [new(Color.Lerp(glow, White, 0.5f), Lettering.Racy(string.Join(" ", model.ToUpperInvariant().ToCharArray()), 0, 0, 0.0095f))];

    /// <summary>Miles between two figures.</summary>
    private static int MphStep(float highest) => highest > 160 ? 40 : 20;

    /// <summary>The sky in the glass of a dial: a pale crescent with a sharp lower edge.</summary>
    private static Ink Glint(float x, float radius) =>
        new(Color.White.WithAlpha(0.22f), Shapes.Circle(x, radius * 1.15f, radius * 1.1f).Within(Shapes.Circle(x, 0, radius)));

    /// <summary>Sports cars have dials in a dark shade of their light.</summary>
    private static Color FaceOf(Interior look) =>
        look.HasPaleDials ? Cream
        : look.Wheel == WheelForm.Sport ? look.Glow * 0.17f
        : Color.Hex(0x14161C);

    private static Color MarksOf(Interior look) => look.HasPaleDials ? Black : White;

    private static IEnumerable<Ink> Dial(Interior look, float x, int highest, int steps, string unit, int redFrom = 99)
    {
        yield return new(FaceOf(look), Shapes.Circle(x, 0, DialRadius + 0.003f));
        var rim = Shapes.Arc(DialRadius - 0.002f, 0.005f, -DialSpan, DialSpan).Moved(x, 0);
        yield return new(look.HasPaleDials ? Black.WithAlpha(0.25f) : look.Glow.WithAlpha(0.7f), rim, 0.008f);
        yield return new(MarksOf(look).WithAlpha(0.7f), Lettering.Plain(unit, x, -0.032f, 0.008f));
        yield return new(Color.Hex(0x34363C), Shapes.Circle(x, 0, 0.009f));
        // Figures of three digits need room.
        var labelled = highest > 300 ? 4 : 2;
        for (var i = 0; i <= steps * 2; i++)
        {
            var (sin, cos) = MathF.SinCos(DialSpan * ((float)i / steps - 1) * Angles.ToRadians);
            var color = i >= redFrom * 2 ? Red : MarksOf(look);
            var (from, to) = (DialRadius - (i % 2 == 0 ? 0.008f : 0.005f), DialRadius - 0.002f);
            yield return new(color, Shapes.Line(0.0018f, x + sin * from, cos * from, x + sin * to, cos * to));
            if (i % labelled == 0)
                yield return new(
                    color,
                    Lettering.Plain($"{highest * i / 2 / steps}", x + sin * 0.034f, cos * 0.036f, highest > 9 ? 0.0075f : 0.01f)
                );
        }
    }
}
