/*
 * Paints the car, the wheels and the crew from simple shapes, as sprites for the pit stop's
 * animation. Each property reads a Lazy, so a sprite is painted at its first use and then shared.
 * Coordinates are in units of half the sprite's height, with y pointing up, and layers are listed
 * from back to front. AxleX and AxleY serve both the painting and the scene, which keeps wheels
 * and arches together.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using static Slipline.Content.Icons.Shapes;

namespace Slipline.Content.Screens;

/// <summary>The car, its wheels and the crew of the pit stop, seen from the side. All face right.</summary>
internal static class PitSprites
{
    /// <summary>The wheels' distance from the car's middle, in units of half the sprite's height.</summary>
    public const float AxleX = 1.85f;

    /// <summary>The wheels' height above the car's middle, in units of half the sprite's height.</summary>
    public const float AxleY = -0.58f;

    private static readonly Color Dark = Color.Hex(0x14161F);
    private static readonly Color Suit = Color.Hex(0xE5312B);
    private static readonly Color SuitShade = Color.Hex(0x9E1E22);

    /// <summary>
    /// The painters run at the first read of Value, not when the class is set up, so Theme's
    /// colours are read only then.
    /// </summary>
    private static readonly Lazy<Sprite> PaintedCar = new(PaintCar);
    private static readonly Lazy<Sprite> PaintedWornWheel = new(static () => PaintWheel(Color.Hex(0x4A4640), Color.Hex(0x7C7468)));
    private static readonly Lazy<Sprite> PaintedNewWheel = new(static () => PaintWheel(Theme.Accent, Color.Hex(0xF2F4FA)));
    private static readonly Lazy<Sprite> PaintedKneeling = new(PaintKneeling);
    private static readonly Lazy<Sprite> PaintedStanding = new(PaintStanding);

    public static Sprite Car => PaintedCar.Value;
    public static Sprite WornWheel => PaintedWornWheel.Value;
    public static Sprite NewWheel => PaintedNewWheel.Value;
    public static Sprite Kneeling => PaintedKneeling.Value;
    public static Sprite Standing => PaintedStanding.Value;

    /// <summary>
    /// The 512 by 160 canvas is 6.4 by 2 units, the same shape the scene gives the figure. Another
    /// ratio here would stretch the car unless the scene changes too.
    /// </summary>
    private static Sprite PaintCar()
    {
        // After the first number come the corners as pairs of x and y, here 13 of them.
        var body = Area(0.1f, -2.8f, -0.62f, -2.9f, -0.2f, -2.8f, 0.2f, -2.1f, 0.3f, -1.4f, 0.62f, -0.8f, 0.78f, -0.1f, 0.8f, 0.35f, 0.72f, 1.2f, 0.26f, 2.1f, 0.14f, 2.75f, -0.08f, 2.95f, -0.35f, 2.9f, -0.62f);
        var windows = Area(0.04f, -1.6f, 0.36f, -1.2f, 0.58f, -0.75f, 0.69f, -0.1f, 0.71f, 0.3f, 0.64f, 0.92f, 0.3f);
        // The wheel arches are circles cut off at y = -0.74, level with the lower edge of the sill
        // (-0.66 - 0.08). Their radius of 0.6 leaves a gap around the wheel, which is 0.53 in
        // these units. The grey rings are hubs that show while a wheel is off.
        return SpritePainter.Paint(
            "PitCar",
            512,
            160,
            new(body, Color.White, Color.Hex(0x9AA1B8)),
            new(Area(0.02f, -3.05f, 0.62f, -2.35f, 0.54f, -2.55f, 0.48f, -2.6f, 0.28f, -2.7f, 0.28f, -2.75f, 0.48f, -3.05f, 0.52f), Dark),
            new(windows, Color.Hex(0x4B6288), Dark),
            new(Line(0.09f, -0.62f, 0.74f, -0.74f, 0.28f), Color.Hex(0xE9ECF4)),
            new(Area(0, -0.5f, -0.56f, -0.1f, -0.56f, 0.3f, 0.16f, -0.1f, 0.16f), Theme.AccentDeep),
            new(Area(0, 0.02f, -0.56f, 0.2f, -0.56f, 0.6f, 0.16f, 0.42f, 0.16f), Dark),
            new(Box(0, -0.66f, 5.9f, 0.16f, 0.05f), Dark),
            new(Line(0.12f, 2.42f, -0.04f, 2.78f, -0.17f), Color.Hex(0x2FC6FF)),
            new(Line(0.13f, -2.86f, 0.06f, -2.55f, 0.08f), Suit),
            new(Circle(AxleX, AxleY, 0.6f).Within(Box(0, 0, 8, 1.48f)), Dark),
            new(Circle(-AxleX, AxleY, 0.6f).Within(Box(0, 0, 8, 1.48f)), Dark),
            new(Ring(AxleX, AxleY, 0.18f, 0.18f), Color.Hex(0x6B7080)),
            new(Ring(-AxleX, AxleY, 0.18f, 0.18f), Color.Hex(0x6B7080))
        );
    }

    /// <summary>
    /// Worn and new wheels differ only in the colours of band and rim, so both fit the same axle at
    /// the same size.
    /// </summary>
    private static Sprite PaintWheel(Color band, Color rim) =>
        SpritePainter.Paint(
            "PitWheel",
            96,
            96,
            new(Circle(0, 0, 0.97f), Color.Hex(0x08090D)),
            new(Ring(0, 0, 0.78f, 0.07f), band),
            new(IconShapes.Of(Icon.Wheel).Scaled(0.72f), rim)
        );

    /// <summary>
    /// A square canvas, as the scene shows it at 150 by 150. The far leg comes first and the helmet
    /// last, so that nearer parts cover those behind.
    /// </summary>
    private static Sprite PaintKneeling() =>
        SpritePainter.Paint(
            "PitKneeling",
            128,
            128,
            [
                new(Line(0.26f, -0.82f, -0.84f, -0.25f, -0.84f, -0.42f, -0.4f), SuitShade),
                new(Line(0.46f, -0.42f, -0.36f, -0.22f, 0.14f), Suit),
                new(Line(0.27f, -0.4f, -0.44f, 0.14f, -0.36f, 0.1f, -0.78f), Suit),
                new(Line(0.18f, 0.06f, -0.88f, 0.32f, -0.88f), Dark),
                new(Line(0.2f, -0.2f, 0.14f, 0.12f, -0.12f, 0.5f, -0.16f), Color.Hex(0xFF6B57)),
                new(Line(0.22f, 0.56f, -0.16f, 0.76f, -0.2f), Color.Hex(0x8A8FA0)),
                new(Line(0.09f, 0.8f, -0.21f, 0.94f, -0.24f), Color.White),
                .. Helmet(-0.08f, 0.6f, 0.28f),
            ]
        );

    /// <summary>
    /// The canvas of 128 by 192 has the 2 to 3 shape of the scene's 140 by 210. The hand at (0.5,
    /// 0.22) holds the hose, so moving it means moving the hose in the scene.
    /// </summary>
    private static Sprite PaintStanding() =>
        SpritePainter.Paint(
            "PitStanding",
            128,
            192,
            [
                new(Line(0.18f, -0.14f, -0.1f, -0.2f, -0.5f, -0.36f, -0.86f), SuitShade),
                new(Line(0.19f, -0.1f, -0.1f, 0.08f, -0.46f, 0.06f, -0.86f), Suit),
                new(Line(0.32f, -0.12f, -0.06f, -0.06f, 0.36f), Suit),
                new(Line(0.12f, 0.04f, -0.92f, 0.22f, -0.92f), Dark),
                new(Line(0.12f, -0.38f, -0.92f, -0.22f, -0.92f), Dark),
                new(Line(0.14f, -0.04f, 0.38f, 0.2f, 0.18f, 0.5f, 0.22f), Color.Hex(0xFF6B57)),
                .. Helmet(0, 0.72f, 0.19f),
            ]
        );

    /// <summary>
    /// The visor starts just behind the helmet's middle and would reach 1.45 radii forward, but a
    /// circle of 1.04 radii cuts it, so it follows the shell and stands out slightly.
    /// </summary>
    private static SpriteLayer[] Helmet(float x, float y, float radius) =>
        [new(Circle(x, y, radius), Color.White), new(Box(x + radius * 0.7f, y, radius * 1.5f, radius * 0.7f, radius * 0.3f).Within(Circle(x, y, radius * 1.04f)), Dark)];
}
