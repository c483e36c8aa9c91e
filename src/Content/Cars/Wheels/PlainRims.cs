/*
 * Paints wheel faces from stacked layers of ink, so that a flat texture can stand in for modelled
 * spokes. PainterOf turns a design into a function from a place to a colour; Sharp samples it for
 * each pixel, and Blur averages it around the wheel. Both are wrapped as baked pictures, which
 * Baked lists for all designs and PlainWheel opens by the same rim number. That number is an index
 * into Designs, so the order there matters and the steel rim must stay last.
 */
using Slipline.Content.Baking;
using Slipline.Content.Icons;
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>The painted rims of <see cref="PlainWheel"/>: a sharp texture for each, and one for a wheel at speed.</summary>
internal static class PlainRims
{
    /// <summary>
    /// Pixels along each side of the sharp picture; the blurred one has half as many.
    /// </summary>
    private const int Size = 256;

    /// <summary>Share of the wheel's radius.</summary>
    private const float Radius = PlainWheel.RimRadius;

    /// <summary>
    /// Static fields are filled in the order they are written, so these colours must stay above
    /// Designs, which reads them directly and through Barrel and Hub.
    /// </summary>
    private static readonly Color Silver = Color.Hex(0xB4B8BE);
    private static readonly Color Shine = Color.Hex(0xA6ABB4);
    private static readonly Color Hole = Color.Hex(0x0C0D0F);
    private static readonly Color Disc = Color.Hex(0x4C4E54);

    /// <summary>Alloy rims with five spokes or ten, a hub cap, and a lorry's steel rim. All tell apart in the opposite lanes.</summary>
    private static readonly Ink[][] Designs =
    [
        [
            .. Barrel,
            new(Shine * 0.4f, Spokes(0.21f), 0.02f),
            new(Shine, Spokes(0.17f)),
            new(Hole, Shapes.Area(0.012f, -0.02f, 0.3f, 0.02f, 0.3f, 0.045f, 0.6f, -0.045f, 0.6f).Around(5)),
            .. Hub(0.15f),
        ],
        [
            .. Barrel,
            new(Shine * 0.4f, Shapes.Line(0.1f, 0, 0.12f, 0, 0.64f).Around(10), 0.02f),
            new(Shine, Shapes.Line(0.07f, 0, 0.12f, 0, 0.64f).Around(10)),
            .. Hub(0.17f),
        ],
        [
            new(Shine * 0.8f, Shapes.Circle(0, 0, Radius)),
            new(Shine * 0.45f, Shapes.Ring(0, 0, 0.6f, 0.03f), 0.03f),
            new(Hole, Shapes.Area(0.02f, -0.05f, 0.34f, 0.05f, 0.34f, 0.085f, 0.52f, -0.085f, 0.52f).Around(7)),
            new(Shine * 0.5f, Shapes.Ring(0, 0, 0.25f, 0.02f), 0.04f),
            .. Hub(0.12f),
        ],
        [
            new(Silver * 0.62f, Shapes.Circle(0, 0, Radius)),
            new(Silver, Shapes.Ring(0, 0, Radius - 0.025f, 0.03f)),
            new(Silver * 0.25f, Shapes.Ring(0, 0, 0.56f, 0.05f), 0.08f),
            new(Hole, Shapes.Circle(0, 0.43f, 0.062f).Around(8)),
            new(Silver * 0.5f, Shapes.Ring(0, 0, 0.3f, 0.02f), 0.05f),
            new(Hole * 3, Shapes.Circle(0, 0, 0.17f).And(Shapes.Circle(0, 0.25f, 0.026f).Around(10))),
            new(Silver * 0.8f, Shapes.Ring(0, 0, 0.12f, 0.025f)),
        ],
    ];

    /// <summary>The number of the lorry's rim. Those of cars come before it.</summary>
    public static int Steel => Designs.Length - 1;

    /// <summary>
    /// Each design gives its sharp picture and then its blurred one, so four designs make eight
    /// assets.
    /// </summary>
    public static IEnumerable<IBakedAsset> Baked =>
        Enumerable.Range(0, Designs.Length).SelectMany(static rim => (IBakedAsset[])[Sharp(rim), Blurred(rim)]);

    /// <summary>The dark inside of an alloy rim with the brake disc, in a bright edge.</summary>
    private static Ink[] Barrel =>
        [
            new(Hole, Shapes.Circle(0, 0, Radius)),
            new(Disc, Shapes.Ring(0, 0, 0.36f, 0.2f), 0.03f),
            new(Disc * 0.5f, Shapes.Ring(0, 0, 0.46f, 0.012f)),
            new(Silver, Shapes.Ring(0, 0, Radius - 0.02f, 0.035f)),
        ];

    /// <summary>
    /// Nothing is painted here: the function runs only when called, so a rim number out of range
    /// fails then and not at this call.
    /// </summary>
    public static BakedPicture Sharp(int rim) =>
        new(
            $"wheels/plain-{rim}",
            BakedCar.Workshop,
            () =>
            {
                var colorAt = PainterOf(rim);
                // Maps 0 to 1 onto -1 to 1, with the hub at 0. The corners lie about 1.41 from it,
                // outside every layer, and keep the plain dark ground that PlainWheel uses for
                // distant tyres.
                return Pictures.Paint("wheel face", Size, Size, (u, v) => colorAt(new Vector2(u * 2 - 1, v * 2 - 1)));
            }
        );

    public static BakedPicture Blurred(int rim) => new($"wheels/plain-{rim}-blurred", BakedCar.Workshop, () => Blur(rim));

    /// <summary>
    /// Later layers cover earlier ones. With a radius of 0.15 the bolt holes sit at 0.108, between
    /// the dark centre, which ends at 0.063, and the hub's edge.
    /// </summary>
    private static Ink[] Hub(float radius) =>
        [
            new(Shine * 0.9f, Shapes.Circle(0, 0, radius)),
            new(Hole, Shapes.Circle(0, radius * 0.72f, 0.016f).Around(5)),
            new(Hole * 3, Shapes.Circle(0, 0, radius * 0.42f)),
        ];

    /// <summary>
    /// The spokes start at 0.12, so the hub of 0.15 laid over them hides their inner ends.
    /// </summary>
    private static Shape Spokes(float width) => Shapes.Line(width, 0, 0.12f, 0, 0.64f).Around(5);

    /// <summary>Rings, each of the mean colour around the wheel.</summary>
    private static Texture Blur(int rim)
    {
        const int angles = 60;
        var colorAt = PainterOf(rim);
        // 64 rings, one for each pixel from the centre to the edge of the 128-pixel picture.
        var rings = new Color[Size / 4];
        for (var i = 0; i < rings.Length; i++)
        for (var j = 0; j < angles; j++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * j / angles);
            // A running mean: the weights 1, 1/2, 1/3 and so on make samples of 2, 4 and 9 give 2,
            // 3 and 5. The first weight of 1 replaces the empty starting colour.
            rings[i] = Color.Lerp(rings[i], colorAt(new Vector2(sin, cos) * ((i + 0.5f) / rings.Length)), 1f / (j + 1));
        }
        return Pictures.Paint(
            "blurred wheel face",
            Size / 2,
            Size / 2,
            (u, v) => rings[Math.Min((int)(new Vector2(u * 2 - 1, v * 2 - 1).Length() * rings.Length), rings.Length - 1)]
        );
    }

    private static Func<Vector2, Color> PainterOf(int rim)
    {
        Ink[] layers =
        [
            new(Color.Hex(0x2C2C31), Shapes.Ring(0, 0, 0.81f, 0.07f), 0.03f),
            new(Color.Hex(0x3C3C42), Shapes.Ring(0, 0, 0.86f, 0.012f)),
            .. Designs[rim],
        ];
        // The whole face is 2 wide, so 2 / Size is the width of one pixel of the sharp picture.
        return place => Ink.Lay(Color.Hex(0x1E1E22), layers, place, 2f / Size);
    }
}
