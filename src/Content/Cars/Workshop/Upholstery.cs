/*
 * Draws the two dials and the dashboard as lists of inks, built anew on each call from fixed
 * measures and the two colours of the record. Dial yields one gauge and Vent one air outlet, and
 * Dials and Fascia splice these into their lists, ordered from the backmost shape to the foremost.
 * Neither list holds a needle, so whatever turns one has to use the public constants to agree with
 * the printed scale.
 */
using Slipline.Content.Icons;
using Slipline.Content.Painting;

namespace Slipline.Content.Cars;

/// <summary>The colours of a car's inside, and what is printed on its dashboard.</summary>
/// <param name="Glow">Of the line of light along the dashboard, and of the screen.</param>
public sealed record Upholstery(Color Seats, Color Glow)
{
    /// <summary>
    /// DialsApart runs from the common middle to each dial, so the centres lie 0.136 apart; with
    /// rims of radius 0.063, that leaves a gap of 0.01.
    /// </summary>
    public const float DialRadius = 0.06f,
        DialsApart = 0.068f;

    /// <summary>Degrees that a needle turns to each side of the top.</summary>
    public const float DialSpan = 125;
    /// <summary>
    /// Dials divides the revs by 1000 in whole numbers, so 8500 would print a scale that ends at 8.
    /// </summary>
    public const int HighestSpeed = 360,
        HighestRpm = 8000;

    private static readonly Color Black = Color.Hex(0x0C0D10),
        Steel = Color.Hex(0x5A5E68),
        Marks = Color.Hex(0xD8DEE8);

    /// <summary>Around the middle between the two dials.</summary>
    public Ink[] Dials() => [.. Dial(-DialsApart, HighestRpm / 1000, 8, "rpm", redFrom: 7), .. Dial(DialsApart, HighestSpeed, 6, "km/h")];

    /// <summary>
    /// A scale has steps * 2 + 1 marks, and redFrom counts in steps: 7 turns the marks from i = 14
    /// red. The default of 99 lies beyond the end of the scale, so nothing turns red.
    /// </summary>
    private IEnumerable<Ink> Dial(float x, int highest, int steps, string unit, int redFrom = 99)
    {
        // The steel disc has to come before the black one, which leaves only a rim of 0.003 of it
        // in view.
        yield return new(Steel, Shapes.Circle(x, 0, DialRadius + 0.003f));
        yield return new(Black, Shapes.Circle(x, 0, DialRadius));
        yield return new(Glow.WithAlpha(0.5f), Shapes.Arc(DialRadius - 0.003f, 0.004f, -DialSpan, DialSpan).Moved(x, 0), 0.008f);
        yield return new(Marks * 0.6f, Lettering.Plain(unit, x, -0.036f, 0.008f));
        for (var i = 0; i <= steps * 2; i++)
        {
            // Angles count from the top, so sin gives x and cos gives y: i = 0 stands at -125
            // degrees, i = steps at the top and i = steps * 2 at +125.
            var (sin, cos) = MathF.SinCos(DialSpan * ((float)i / steps - 1) * Angles.ToRadians);
            var (color, from, to) = (
                i >= redFrom * 2 ? Color.Hex(0xFF4030) : Marks,
                DialRadius - (i % 2 == 0 ? 0.01f : 0.006f),
                DialRadius - 0.002f
            );
            yield return new(color, Shapes.Line(0.0018f, x + sin * from, cos * from, x + sin * to, cos * to));
            // Only even marks, the longer ones, get a number. Multiplying before dividing keeps
            // whole numbers exact: with 360 in 6 steps, i = 2 gives 360 * 2 / 2 / 6 = 60. A
            // highest value that the steps don't divide evenly would be cut off.
            if (i % 2 == 0)
                yield return new(color, Lettering.Plain($"{highest * i / 2 / steps}", x + sin * 0.039f, cos * 0.04f, 0.0085f));
        }
    }

    /// <summary>Metres from the car's middle, and up from the dashboard's edge.</summary>
    public Ink[] Fascia() =>
        [
            new(Color.Hex(0x34363C), Shapes.Box(0, 0, 2, 0.03f), 0.04f),
            new(Seats * 0.42f, Shapes.Box(0, -0.21f, 2, 0.16f), 0.004f),
            new(Black.WithAlpha(0.8f), Shapes.Box(0, -0.26f, 2, 0.1f), 0.12f),
            .. Ink.Glowing(Glow * 0.8f, Shapes.Line(0.004f, -0.8f, -0.128f, 0.8f, -0.128f), 0.014f),
            .. Vent(-0.62f, -0.07f),
            .. Vent(0.62f, -0.07f),
            .. Vent(0.3f, -0.07f),
            .. Vent(-0.068f, -0.175f),
            .. Vent(0.068f, -0.175f),
            new(Steel * 0.7f, Shapes.Box(0, -0.062f, 0.256f, 0.106f, 0.01f)),
            new(Color.Hex(0x141C28), Shapes.Box(0, -0.062f, 0.246f, 0.096f, 0.007f)),
            new(
                Color.Hex(0x34445A),
                Shapes
                    .Line(0.003f, -0.11f, -0.09f, -0.06f, -0.07f, 0.03f, -0.085f)
                    .And(Shapes.Line(0.003f, -0.09f, -0.025f, -0.06f, -0.07f), Shapes.Line(0.003f, -0.03f, -0.05f, 0.03f, -0.04f))
            ),
            new(Glow, Shapes.Line(0.005f, -0.04f, -0.1f, -0.042f, -0.07f, -0.03f, -0.05f, -0.035f, -0.025f)),
            new(
                Marks,
                Shapes.Area(0.001f, -0.048f, -0.1f, -0.04f, -0.083f, -0.032f, -0.1f).And(Lettering.Racy("FM 98.4", 0.078f, -0.04f, 0.013f))
            ),
            .. Enumerable
                .Range(0, 7)
                .Select(i => new Ink(
                    Glow * 0.7f,
                    Shapes.Line(0.004f, 0.051f + i * 0.009f, -0.095f, 0.051f + i * 0.009f, -0.088f + i * 5 % 7 * 0.004f)
                )),
        ];

    /// <summary>
    /// The slats come last, over the black opening, at -0.012, 0 and 0.012 from its middle.
    /// </summary>
    private static Ink[] Vent(float x, float y) =>
        [
            new(Steel * 0.8f, Shapes.Box(x, y, 0.118f, 0.054f, 0.012f)),
            new(Black, Shapes.Box(x, y, 0.11f, 0.046f, 0.009f)),
            .. Enumerable.Range(-1, 3).Select(i => new Ink(Steel * 0.55f, Shapes.Box(x, y + i * 0.012f, 0.1f, 0.004f))),
        ];
}
