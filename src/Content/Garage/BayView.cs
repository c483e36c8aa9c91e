/*
 * Paints a wide sunset panorama pixel by pixel, in degrees instead of pixels. Paint turns each
 * pixel into a direction, colours it with sky and hills above the horizon or with their rippled
 * mirror image below it, and then lays the bridge and the lights on top. Sea calls Land and Sky
 * again at a mirrored place, so a change to either also shows in the water. Ridge shapes the hills
 * and also decides where the town's lights may stand.
 */
using Slipline.Content.Icons;
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using static Slipline.Content.Painting.Pictures;
using static Slipline.Engine.Maths.Smoothing;

namespace Slipline.Content.Garage;

/// <summary>
/// The picture outside the hall's window: a bay just after sunset. Positions are degrees to the right and above the horizon.
/// </summary>
internal static class BayView
{
    public const float HalfWidth = 100;
    public const float Top = 16;
    public const float Bottom = -8;

    /// <summary>
    /// 4096 pixels for 200 degrees and 492 for 24 both give about 0.049 degrees per pixel. Change
    /// the size and the bounds together, or the pixels are no longer square and Pixel is wrong for
    /// the height.
    /// </summary>
    private const int Width = 4096;
    private const int Height = 492;
    private const float Pixel = 2 * HalfWidth / Width;
    private const float Sun = 17;
    private const float BridgeFrom = -14;
    private const float BridgeTo = 1;
    private const float Deck = 0.8f;
    private const float Pylon = 3.6f;

    public static readonly BakedPicture Picture = new("garage/bay", ["src/Content/Garage/BayView.cs"], Paint);

    private static Texture Paint()
    {
        // The lights are sorted into columns one degree wide, so that a pixel need not look at all
        // of them. Floor matters left of the middle: a plain cast would put -0.5 and 0.5 into the
        // same column.
        var (bridge, lights) = (Bridge(), Lights().ToLookup(static light => (int)MathF.Floor(light.Place.X)));
        return Pictures.Paint(
            "bay",
            Width,
            Height,
            (u, v) =>
            {
                var at = new Vector2((u * 2 - 1) * HalfWidth, float.Lerp(Top, Bottom, v));
                var color = at.Y >= 0 ? Land(at, Sky(at)) : Sea(at);
                if (at is { X: > BridgeFrom - 5 and < BridgeTo + 5, Y: > -0.1f and < Pylon + 1 })
                    color = Ink.Lay(color, bridge, at, Pixel);
                // The neighbouring columns count too, because a glow crosses their borders: a
                // light at 5.02 must still show at 4.98.
                for (var column = (int)MathF.Floor(at.X) - 1; column <= MathF.Floor(at.X) + 1; column++)
                    foreach (var light in lights[column])
                        color = Color.Lerp(color, light.Color, Shine(light.Place, at) * light.Color.A);
                // The lights' colours carry an alpha that serves as their strength. The finished
                // picture is opaque.
                return color.WithAlpha(1);
            }
        );
    }

    private static Color Sky(Vector2 at)
    {
        // Nearness to the sun in the horizontal alone: it blends the cool gradient into the warm
        // one.
        var toSun = Bell(at.X - Sun, 30);
        var cool = Between(at.Y, (0, 0x8A5A74), (2, 0x5C4A78), (5, 0x3A4468), (10, 0x263456), (16, 0x1C2642));
        var warm = Between(at.Y, (0, 0xFF9440), (1.5f, 0xF0804C), (3.5f, 0xB45E60), (6.5f, 0x604A7A), (10, 0x344268), (16, 0x202C4C));
        var sky = Color.Lerp(
            Color.Lerp(cool, warm, toSun),
            Color.Hex(0xFFD890),
            Bell(new Vector2((at.X - Sun) / 4, at.Y - 0.2f).Length(), 1.7f)
        );
        // Long clouds, lit from below.
        float Cloud(float y) =>
            Ramp(
                0.55f * Noise.At(at.X * 0.06f + 7, y * 0.6f + at.X * 0.02f)
                    + 0.3f * Noise.At(at.X * 0.2f, y * 1.7f)
                    + 0.15f * Noise.At(at.X * 0.7f, y * 4),
                0.5f,
                0.68f
            );
        var lit = Color.Lerp(Color.Hex(0x8A5C84), Color.Hex(0xFF9468), toSun * Ramp(at.Y, 13, 2));
        // Looks at the cloud 0.3 degrees lower. Where there is cloud below, the colour turns dark.
        // Where there is none, this is the underside and keeps the light of the sun.
        var cloud = Color.Lerp(lit, Color.Hex(0x3C3462), Cloud(at.Y - 0.3f) * 0.85f);
        return Color.Lerp(sky, cloud, Cloud(at.Y) * Ramp(at.Y, 1, 3.5f) * 0.8f);
    }

    /// <summary>The hills stand to both sides of the open sea.</summary>
    private static float Ridge(float x, int row) =>
        (Ramp(x, -7 - row * 3, -28 - row * 6) + Ramp(x, 24 + row * 5, 42 + row * 8) + (row == 2 ? 0.5f * Bell(x - BridgeTo - 2, 3.2f) : 0))
            * (5.6f - row * 1.2f)
            * (
                0.25f
                + Noise.At(x * 0.07f, row * 3.3f) * 0.9f
                + Noise.At(x * 0.3f, row + 9.5f) * 0.26f
                + Noise.At(x * 1.3f, row + 0.5f) * 0.06f
            )
        + (row == 2 ? 0.9f * Ramp(x, BridgeFrom + 1, BridgeFrom - 3) : 0)
        - 0.05f;

    private static Color Land(Vector2 at, Color color)
    {
        // The three rows are laid from the farthest to the nearest, each darker than the one
        // before and covering it. The order of the loop is therefore the order of depth. The ramp
        // over one pixel to either side softens the ridge's edge.
        var haze = Color.Lerp(Color.Hex(0x544A78), Color.Hex(0x9A5E68), Bell(at.X - Sun, 24));
        for (var row = 0; row < 3; row++)
            color = Color.Lerp(
                color,
                Color.Lerp(haze, Color.Hex(0x181C36), 0.25f + row * 0.28f + at.Y * 0.03f),
                Ramp(Ridge(at.X, row) - at.Y, -Pixel, Pixel)
            );
        return color;
    }

    private static Color Sea(Vector2 at)
    {
        // Depth below the horizon becomes height in the mirrored sky: without ripples, the lower
        // edge at 8 shows the sky at 8 * 1.6 + 0.5 = 13.3. The maximum keeps a ripple from
        // reaching below the horizon. The water darkens downwards and has only its own colour at
        // the lower edge.
        var depth = -at.Y;
        var ripple = Ripple(at) - 0.5f;
        var mirrored = new Vector2(at.X + ripple * 0.8f, MathF.Max(0, depth * 1.6f + 0.5f + ripple * (1 + depth * 1.6f)));
        return Color.Lerp(Land(mirrored, Sky(mirrored)), Color.Hex(0x161F34), 0.3f + 0.7f * Ramp(depth, -1, -Bottom));
    }

    /// <summary>
    /// Only for places at or below the horizon, as the root of a negative number is NaN. The root
    /// crowds the waves near the horizon: the first degree spans 22 steps of noise, the eighth
    /// about 4. The division makes them 2.6 times as wide at the lower edge.
    /// </summary>
    private static float Ripple(Vector2 at) => Noise.At(at.X * 1.1f / (1 - at.Y * 0.2f), MathF.Sqrt(-at.Y) * 22);

    /// <summary>
    /// The height of the main cable. The distance from the middle runs from 0 over 1 at the pylons
    /// to 2 at the ends, and is folded back there. So the cable hangs at 1.0 in the middle and at
    /// both ends, and reaches 3.6 at the pylons, at -10.25 and -2.75.
    /// </summary>
    private static float Cable(float x)
    {
        var fromMiddle = MathF.Abs(x * 2 - BridgeFrom - BridgeTo) / (BridgeTo - BridgeFrom) * 2;
        return float.Lerp(Deck + 0.2f, Pylon, MathF.Pow(fromMiddle < 1 ? fromMiddle : 2 - fromMiddle, 2));
    }

    /// <summary>
    /// Hangers, cable, then deck with pylons. The formulas are distances, negative inside the
    /// shape, so the maximum of several keeps only what they share: a hanger every 0.45 degrees,
    /// cut off at the cable and the deck.
    /// </summary>
    private static Ink[] Bridge()
    {
        var (steel, middle, half) = (Color.Hex(0x2C2444), (BridgeFrom + BridgeTo) / 2, (BridgeTo - BridgeFrom) / 2);
        var span = Shapes.Box(middle, Pylon / 2, half * 2, Pylon);
        return
        [
            new(
                steel.WithAlpha(0.4f),
                span.Within(at => MathF.Max(MathF.Abs(at.X % 0.45f) - 0.02f, MathF.Max(at.Y - Cable(at.X), Deck - at.Y)))
            ),
            new(steel, span.Within(at => MathF.Abs(at.Y - Cable(at.X)) - 0.025f)),
            new(
                steel,
                Shapes
                    .Box(middle, Deck, half * 2 + 4, 0.16f)
                    .And(
                        Shapes.Box(middle - half / 2, Pylon / 2, 0.2f, Pylon + 0.2f),
                        Shapes.Box(middle + half / 2, Pylon / 2, 0.2f, Pylon + 0.2f)
                    )
            ),
        ];
    }

    /// <summary>Lamps on the bridge, and a town that thins out up the hills.</summary>
    private static IEnumerable<(Vector2 Place, Color Color)> Lights()
    {
        for (var x = BridgeFrom; x <= BridgeTo; x += 0.6f)
            yield return (new(x, Deck + 0.14f), Color.Hex(0xFFE0A0, 0.9f));
        // The draws come from one sequence, so an added or removed draw moves the lights that
        // follow it.
        var random = new RandomSource(3);
        for (var i = 0; i < 1500; i++)
        {
            var x = random.Range(-HalfWidth, HalfWidth);
            // The power pulls the lights down towards the shore: a draw of 0.5 gives about 0.19.
            // The noise must also pass a higher limit further up, from 0.36 to 0.56, and the
            // highest light stays 0.2 below the ridge.
            var (ridge, up) = (Ridge(x, 2), MathF.Pow(random.Range(0f, 1), 2.4f));
            if (ridge > 0.5f && Noise.At(x * 0.17f, 4.5f) > 0.36f + up * 0.2f)
                yield return (new(x, 0.1f + up * (ridge - 0.3f)), Color.Hex(i % 6 == 0 ? 0xCFE6FFu : 0xFFC878u, random.Range(0.3f, 1)));
        }
    }

    /// <summary>Paints a light, or its reflection on the water.</summary>
    private static float Shine(Vector2 light, Vector2 at) =>
        at.Y >= 0 ? MathF.Min(1, Bell(Vector2.Distance(light, at), 0.055f) + 0.1f * Bell(Vector2.Distance(light, at), 0.25f))
        : light.Y > 1 ? 0
        : 0.3f * Bell(at.X - light.X, 0.09f) * Bell(at.Y + light.Y * 0.6f, 0.9f) * Ramp(Ripple(at), 0.3f, 0.7f);
}
