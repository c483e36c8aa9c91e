using Slipline.Content.Icons;
using Slipline.Content.Painting;

namespace Slipline.Content.Cars;

/// <summary>The pictures on dials and screens, in metres from the middle of each.</summary>
internal static class DashboardArtwork
{
    public const float DialRadius = 0.052f,
        DialsApart = 0.061f,
        GaugeRadius = 0.026f;

    /// <summary>Degrees that a needle turns to each side of the top.</summary>
    public const float DialSpan = 125;
    public const int HighestRpm = 8000;

    public static readonly Color Black = Color.Hex(0x0C0D10);

    private static readonly Color Cream = Color.Hex(0xC4BAA0),
        White = Color.Hex(0xD8DEE8),
        Red = Color.Hex(0xE83020);

    public static Ink[] Dials(Interior look) =>
        [
            .. Dial(look, -DialsApart, HighestRpm / 1000, 8, "rpm", redFrom: 7),
            .. Dial(look, DialsApart, look.DialSpeed, look.DialSpeed / (look.DialSpeed > 320 ? 50 : 40), "km/h"),
            Glint(-DialsApart, DialRadius),
            Glint(DialsApart, DialRadius),
        ];

    /// <summary>A small gauge with a painted needle.</summary>
    public static Ink[] Gauge(Interior look, string name, float degrees) =>
        [
            new(FaceOf(look), Shapes.Circle(0, 0, GaugeRadius + 0.004f)),
            new(MarksOf(look), Shapes.Arc(0.02f, 0.002f, -70, 70).And(Lettering.Plain(name, 0, -0.014f, 0.007f))),
            new(Red, Shapes.Arc(0.02f, 0.004f, 48, 70).And(Shapes.Line(0.0026f, 0, 0, 0, 0.019f).Turned(degrees))),
            new(MarksOf(look), Shapes.Circle(0, 0, 0.004f)),
            Glint(0, GaugeRadius),
        ];

    /// <summary>A map with the route, and the radio beside it.</summary>
    public static Ink[] Navigation(Color glow) =>
        [
            new(Color.Hex(0x1C2838), Shapes.Box(-0.035f, 0, 0.14f, 0.1f, 0.005f)),
            new(Color.Hex(0x1C4460), Shapes.Circle(-0.15f, 0.03f, 0.075f).Within(Shapes.Box(-0.035f, 0, 0.14f, 0.1f, 0.005f))),
            new(Color.Hex(0x485A74), Shapes.Line(0.003f, -0.09f, -0.04f, -0.04f, -0.015f, 0.03f, -0.03f)),
            new(Color.Hex(0x485A74), Shapes.Line(0.003f, -0.06f, 0.045f, -0.025f, 0.012f, 0.03f, 0.025f)),
            .. Ink.Glowing(glow, Shapes.Line(0.005f, -0.038f, -0.04f, -0.04f, -0.015f, -0.025f, 0.012f, -0.02f, 0.045f), 0.005f),
            new(White, Shapes.Area(0.001f, -0.047f, -0.043f, -0.038f, -0.024f, -0.029f, -0.043f)),
            new(White, Lettering.Racy("FM 98.4", 0.073f, 0.03f, 0.014f)),
            .. Bars(glow, 0.047f, -0.04f, 7),
        ];

    /// <summary>A map above four tiles, on an upright screen.</summary>
    public static Ink[] Tablet(Color glow) =>
        [
            new(Color.Hex(0x1C2838), Shapes.Box(0, 0.028f, 0.124f, 0.092f, 0.005f)),
            new(Color.Hex(0x485A74), Shapes.Line(0.004f, -0.06f, 0.05f, -0.01f, 0.03f, 0.06f, 0.045f)),
            new(Color.Hex(0x485A74), Shapes.Line(0.004f, -0.045f, -0.016f, -0.02f, 0.03f, -0.03f, 0.073f)),
            .. Ink.Glowing(glow, Shapes.Line(0.006f, 0.01f, -0.01f, 0.005f, 0.03f, 0.03f, 0.045f, 0.035f, 0.072f), 0.005f),
            new(White, Shapes.Area(0.001f, 0.002f, -0.014f, 0.01f, 0.002f, 0.018f, -0.014f)),
            new(glow * 0.8f, Shapes.Box(-0.047f, -0.045f, 0.026f, 0.04f, 0.004f)),
            new(Color.Hex(0x2C6C8C), Shapes.Box(-0.016f, -0.045f, 0.026f, 0.04f, 0.004f)),
            new(Color.Hex(0x8C3C50), Shapes.Box(0.016f, -0.045f, 0.026f, 0.04f, 0.004f)),
            new(Color.Hex(0x3C4450), Shapes.Box(0.047f, -0.045f, 0.026f, 0.04f, 0.004f)),
        ];

    /// <summary>The display strip above the switches of a racing car.</summary>
    public static Ink[] Telemetry(Color glow) =>
        [new(White, Lettering.Racy("RACE", -0.05f, 0, 0.022f)), .. Bars(glow, 0.005f, -0.014f, 10)];

    /// <summary>The sky in the glass of a dial: a pale crescent with a sharp lower edge.</summary>
    private static Ink Glint(float x, float radius) =>
        new(Color.White.WithAlpha(0.13f), Shapes.Circle(x, radius * 1.15f, radius * 1.1f).Within(Shapes.Circle(x, 0, radius)));

    private static Color FaceOf(Interior look) => look.HasPaleDials ? Cream : Color.Hex(0x14161C);

    private static Color MarksOf(Interior look) => look.HasPaleDials ? Black : White;

    private static IEnumerable<Ink> Bars(Color glow, float x, float y, int count) =>
        Enumerable
            .Range(0, count)
            .Select(i => new Ink(glow * 0.8f, Shapes.Line(0.005f, x + i * 0.0085f, y, x + i * 0.0085f, y + 0.006f + i * 5 % 7 * 0.004f)));

    private static IEnumerable<Ink> Dial(Interior look, float x, int highest, int steps, string unit, int redFrom = 99)
    {
        yield return new(FaceOf(look), Shapes.Circle(x, 0, DialRadius + 0.003f));
        var rim = Shapes.Arc(DialRadius - 0.002f, 0.005f, -DialSpan, DialSpan).Moved(x, 0);
        yield return new(look.HasPaleDials ? Black.WithAlpha(0.25f) : look.Glow.WithAlpha(0.7f), rim, 0.008f);
        yield return new(MarksOf(look).WithAlpha(0.7f), Lettering.Plain(unit, x, -0.032f, 0.008f));
        yield return new(Color.Hex(0x34363C), Shapes.Circle(x, 0, 0.009f));
        for (var i = 0; i <= steps * 2; i++)
        {
            var (sin, cos) = MathF.SinCos(DialSpan * ((float)i / steps - 1) * Angles.ToRadians);
            var color = i >= redFrom * 2 ? Red : MarksOf(look);
            var (from, to) = (DialRadius - (i % 2 == 0 ? 0.008f : 0.005f), DialRadius - 0.002f);
            yield return new(color, Shapes.Line(0.0018f, x + sin * from, cos * from, x + sin * to, cos * to));
            if (i % 2 == 0)
                yield return new(
                    color,
                    Lettering.Plain($"{highest * i / 2 / steps}", x + sin * 0.034f, cos * 0.036f, highest > 9 ? 0.0075f : 0.01f)
                );
        }
    }
}
