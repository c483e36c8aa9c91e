/*
 * Turns an Icon value into a Shape, a distance function put together from the primitives and
 * operators of Shapes. Outlines that several icons need are built once as static fields, and Of
 * bends, cuts and combines them or builds the rest from numbers at each call. IconBaker calls Of
 * for every icon and samples the result texel by texel, while MoneySprites borrows the star for
 * its coin. And and Without in a chain take effect from left to right, so their order decides what
 * stays visible.
 */
using static Slipline.Content.Icons.Shapes;

namespace Slipline.Content.Icons;

/// <summary>The shapes of all icons, from -1 to 1, with y up.</summary>
internal static class IconShapes
{
    /// <summary>The line width of all icons.</summary>
    private const float Pen = 0.24f;

    /// <summary>
    /// Points right, with its tip at x = 0.35 and its arms ending at y = 0.6 and -0.6. The four
    /// arrows in Of are turned or mirrored from it, so a change here reshapes all four. Half the
    /// pen comes on top, which puts the outer edge of the tip at about 0.47.
    /// </summary>
    private static readonly Shape Chevron = Line(Pen, -0.25f, 0.6f, 0.35f, 0, -0.25f, -0.6f);

    /// <summary>
    /// A car from the side, as a bare silhouette without windows or wheels. Icon.Car cuts those out
    /// of it, and Car uses it whole but smaller. Rounding pushes the outline out by 0.06, so it
    /// spans x from -0.92 to 0.92, not just to the 0.86 of the points.
    /// </summary>
    private static readonly Shape Body = Area(0.06f, -0.86f, -0.3f, -0.86f, 0.02f, -0.52f, 0.1f, -0.26f, 0.46f, 0.3f, 0.46f, 0.56f, 0.1f, 0.86f, 0, 0.86f, -0.3f);

    /// <summary>A car from behind.</summary>
    private static readonly Shape Tail = Area(0.06f, -0.3f, 0.02f, -0.18f, 0.4f, 0.18f, 0.4f, 0.3f, 0.02f).Without(Area(0.02f, -0.15f, 0.1f, -0.1f, 0.28f, 0.1f, 0.28f, 0.15f, 0.1f))
        .And(Box(0, -0.1f, 0.84f, 0.34f, 0.1f), Box(-0.28f, -0.32f, 0.2f, 0.24f, 0.04f), Box(0.28f, -0.32f, 0.2f, 0.24f, 0.04f));

    /// <summary>
    /// The left one of two tyre marks. Icon.Drift adds a copy moved by 0.74, which takes the centre
    /// line from x between -0.5 and -0.22 to between 0.24 and 0.52, about even on both sides of the
    /// middle.
    /// </summary>
    private static readonly Shape Skid = Line(0.17f, -0.3f, -0.36f, -0.22f, -0.5f, -0.5f, -0.7f, -0.42f, -0.86f);

    /// <summary>
    /// Ends at x = -0.02 with its rounding, which leaves the right half free for the waves of
    /// Icon.Speaker or the cross of Icon.Muted.
    /// </summary>
    private static readonly Shape SpeakerBox = Area(0.06f, -0.82f, -0.26f, -0.82f, 0.26f, -0.5f, 0.26f, -0.08f, 0.62f, -0.08f, -0.62f, -0.5f, -0.26f);

    /// <summary>
    /// What is added after a cut is not touched by it. Icon.Car first cuts wheel arches of radius
    /// 0.27 and then adds wheels of radius 0.19, which leaves a gap of 0.08 round each wheel; with
    /// the wheels added first, the cut would erase them. IconBaker goes through all values of Icon,
    /// so a new value without an arm here makes the baking throw when it gets there.
    /// </summary>
    public static Shape Of(Icon icon) => icon switch
    {
        Icon.Back => Chevron.Mirrored(),
        Icon.Next => Chevron,
        Icon.Up => Chevron.Turned(-90),
        Icon.Down => Chevron.Turned(90),
        Icon.Play => Area(0.1f, -0.5f, 0.68f, 0.68f, 0, -0.5f, -0.68f),
        Icon.Pause => Box(-0.36f, 0, 0.36f, 1.4f, 0.08f).And(Box(0.36f, 0, 0.36f, 1.4f, 0.08f)),
        Icon.Check => Line(Pen, -0.65f, 0, -0.2f, -0.45f, 0.68f, 0.48f),
        Icon.Cross => Line(Pen, -0.55f, 0.55f, 0.55f, -0.55f).And(Line(Pen, -0.55f, -0.55f, 0.55f, 0.55f)),
        Icon.Plus => Line(Pen, -0.7f, 0, 0.7f, 0).And(Line(Pen, 0, -0.7f, 0, 0.7f)),
        Icon.Minus => Line(Pen, -0.7f, 0, 0.7f, 0),
        Icon.Gear => Circle(0, 0, 0.62f).And(Box(0, 0.7f, 0.34f, 0.42f, 0.06f).Around(8)).Without(Circle(0, 0, 0.28f)),
        Icon.Home => Area(0.08f, -0.8f, 0.02f, 0, 0.74f, 0.8f, 0.02f, 0.56f, 0.02f, 0.56f, -0.7f, -0.56f, -0.7f, -0.56f, 0.02f).Without(Box(0, -0.5f, 0.34f, 0.7f)),
        Icon.Replay => Arc(0.62f, Pen, 50, 330).And(Area(0.05f, 0.1f, 0.62f, 0.66f, 0.86f, 0.62f, 0.26f)),
        Icon.Lock => Box(0, -0.3f, 1.3f, 1, 0.14f).And(Ring(0, 0.32f, 0.4f, 0.2f)).Without(Circle(0, -0.24f, 0.14f), Box(0, -0.42f, 0.12f, 0.3f)),
        Icon.Star => Area(0.07f, Points(5, 0.82f, 0.4f)),
        Icon.Flag => Line(0.18f, -0.62f, 0.82f, -0.62f, -0.84f).And(Area(0.03f, -0.5f, 0.78f, 0.8f, 0.78f, 0.56f, 0.3f, 0.8f, -0.18f, -0.5f, -0.18f))
            .Without(Box(-0.2f, 0.55f, 0.32f, 0.3f), Box(0.38f, 0.55f, 0.26f, 0.3f), Box(0.09f, 0.22f, 0.28f, 0.3f)),
        Icon.Trophy => Area(0.06f, -0.46f, 0.78f, 0.46f, 0.78f, 0.4f, 0.2f, 0.12f, -0.14f, -0.12f, -0.14f, -0.4f, 0.2f)
            .And(Ring(-0.5f, 0.42f, 0.26f, 0.14f), Ring(0.5f, 0.42f, 0.26f, 0.14f), Box(0, -0.3f, 0.2f, 0.5f), Box(0, -0.68f, 0.92f, 0.24f, 0.06f)),
        Icon.Clock => Ring(0, 0, 0.72f, 0.2f).And(Line(0.18f, 0, 0.4f, 0, 0, 0.28f, -0.18f)),
        Icon.Info => Ring(0, 0, 0.76f, 0.18f).And(Circle(0, 0.36f, 0.13f), Line(0.2f, 0, 0.02f, 0, -0.38f)),
        Icon.Warning => Area(0.1f, 0, 0.72f, 0.78f, -0.64f, -0.78f, -0.64f).Without(Line(0.18f, 0, 0.28f, 0, -0.14f), Circle(0, -0.42f, 0.11f)),
        Icon.Car => Body.Without(Area(0.02f, -0.28f, 0.12f, -0.14f, 0.34f, 0.02f, 0.34f, 0.02f, 0.12f),
            Area(0.02f, 0.14f, 0.12f, 0.14f, 0.34f, 0.26f, 0.34f, 0.4f, 0.12f), Circle(-0.48f, -0.32f, 0.27f), Circle(0.48f, -0.32f, 0.27f))
            .And(Circle(-0.48f, -0.32f, 0.19f), Circle(0.48f, -0.32f, 0.19f)),
        Icon.Paint => Area(0.1f, 0, 0.84f, 0.36f, 0.28f, 0.5f, -0.06f, 0.5f, -0.3f, -0.5f, -0.3f, -0.5f, -0.06f, -0.36f, 0.28f)
            .And(Circle(0, -0.22f, 0.6f)).Without(Arc(0.34f, 0.14f, 180, 265).Moved(0, -0.22f)),
        Icon.Wheel => Ring(0, 0, 0.74f, 0.26f).And(Circle(0, 0, 0.2f), Line(0.16f, 0, 0, 0, 0.66f).Around(5)),
        Icon.Spring => Line(0.17f, -0.5f, 0.5f, 0.5f, 0.32f, -0.5f, 0.1f, 0.5f, -0.1f, -0.5f, -0.32f, 0.5f, -0.5f)
            .And(Box(0, 0.74f, 1.3f, 0.2f, 0.08f), Box(0, -0.74f, 1.3f, 0.2f, 0.08f)),
        Icon.Wrench => Line(0.32f, -0.6f, -0.6f, 0.3f, 0.3f).And(Circle(0.42f, 0.42f, 0.42f))
            .Without(Box(0.66f, 0, 0.7f, 0.3f).Turned(-45), Circle(-0.56f, -0.56f, 0.07f)),
        Icon.Bolt => Area(0.05f, 0.2f, 0.84f, -0.5f, -0.1f, -0.06f, -0.1f, -0.2f, -0.84f, 0.5f, 0.14f, 0.06f, 0.14f),
        Icon.Shield => Area(0.08f, 0, 0.8f, 0.62f, 0.56f, 0.6f, -0.1f, 0.34f, -0.5f, 0, -0.78f, -0.34f, -0.5f, -0.6f, -0.1f, -0.62f, 0.56f),
        Icon.Camera => Box(0, -0.08f, 1.6f, 1.06f, 0.16f).And(Area(0.05f, -0.34f, 0.4f, -0.22f, 0.64f, 0.22f, 0.64f, 0.34f, 0.4f)).Without(Ring(0, -0.08f, 0.32f, 0.15f)),
        Icon.Road => Area(0.04f, -0.28f, 0.78f, 0.28f, 0.78f, 0.8f, -0.78f, -0.8f, -0.78f)
            .Without(Box(0, 0.52f, 0.1f, 0.3f), Box(0, 0.02f, 0.13f, 0.36f), Box(0, -0.56f, 0.16f, 0.4f)),
        Icon.Drift => Tail.Scaled(1.3f).Moved(0, 0.46f).And(Skid, Skid.Moved(0.74f, 0)),
        Icon.LaneAssist => Tail.Scaled(1.2f).Moved(0, -0.12f).And(Line(0.2f, -0.88f, -0.7f, -0.6f, 0.7f), Line(0.2f, 0.88f, -0.7f, 0.6f, 0.7f)),
        Icon.Rivals => Car(-0.26f, 0.34f).And(Car(0.26f, -0.36f)),
        Icon.Speaker => SpeakerBox.And(Arc(0.34f, 0.15f, 45, 135).Moved(0.06f, 0), Arc(0.68f, 0.15f, 45, 135).Moved(0.06f, 0)),
        Icon.Muted => SpeakerBox.And(Line(0.17f, 0.3f, 0.26f, 0.82f, -0.26f), Line(0.17f, 0.3f, -0.26f, 0.82f, 0.26f)),
        Icon.Music => Circle(-0.46f, -0.54f, 0.27f).And(Circle(0.48f, -0.38f, 0.27f),
            Line(0.16f, -0.27f, -0.54f, -0.27f, 0.6f, 0.67f, 0.76f, 0.67f, -0.38f), Area(0.05f, -0.27f, 0.3f, 0.67f, 0.46f, 0.67f, 0.76f, -0.27f, 0.6f)),
        Icon.Globe => Ring(0, 0, 0.76f, 0.15f).And(Line(0.13f, -0.7f, 0, 0.7f, 0), Line(0.13f, 0, 0.7f, 0, -0.7f), Oval(0.36f, 0.76f, 0.13f)),
        Icon.Picture => Box(0, 0, 1.6f, 1.3f, 0.16f).Without(Box(0, 0, 1.26f, 0.96f, 0.04f))
            .And(Circle(-0.3f, 0.18f, 0.14f), Area(0.03f, -0.56f, -0.4f, -0.2f, -0.1f, 0, -0.26f, 0.28f, 0.12f, 0.58f, -0.4f)),
        Icon.Gauge => Arc(0.72f, 0.2f, -130, 130).And(Line(0.17f, 0, -0.12f, 0.34f, 0.3f), Circle(0, -0.12f, 0.17f)),
        Icon.Gift => Box(0, -0.36f, 1.3f, 0.8f, 0.08f).And(Box(0, 0.24f, 1.56f, 0.3f, 0.06f), Ring(-0.28f, 0.58f, 0.22f, 0.13f), Ring(0.28f, 0.58f, 0.22f, 0.13f)).Without(Box(-0.14f, -0.2f, 0.08f, 1.1f), Box(0.14f, -0.2f, 0.08f, 1.1f)),
        Icon.Calendar => Box(0, -0.08f, 1.5f, 1.36f, 0.14f).And(Line(0.17f, -0.4f, 0.84f, -0.4f, 0.5f), Line(0.17f, 0.4f, 0.84f, 0.4f, 0.5f))
            .Without(Box(0, -0.24f, 1.2f, 0.76f, 0.04f)).And(Box(-0.32f, -0.1f, 0.22f, 0.2f), Box(0.02f, -0.1f, 0.22f, 0.2f),
                Box(0.36f, -0.1f, 0.22f, 0.2f), Box(-0.32f, -0.42f, 0.22f, 0.2f), Box(0.02f, -0.42f, 0.22f, 0.2f)),
        Icon.Heart => Circle(-0.38f, 0.32f, 0.46f).And(Circle(0.38f, 0.32f, 0.46f), Area(0.06f, -0.66f, 0.05f, 0, 0.3f, 0.66f, 0.05f, 0, -0.72f)),
        Icon.Pencil => Line(0.4f, -0.3f, -0.3f, 0.56f, 0.56f).And(Area(0.03f, -0.78f, -0.78f, -0.62f, -0.34f, -0.34f, -0.62f)),
        Icon.PitStop => Area(0.06f, -0.62f, 0.82f, 0.16f, 0.82f, 0.16f, -0.8f, -0.62f, -0.8f).Without(Box(-0.23f, 0.44f, 0.46f, 0.4f, 0.04f))
            .And(Line(0.15f, 0.2f, -0.2f, 0.44f, -0.2f, 0.44f, -0.52f, 0.72f, -0.52f, 0.72f, 0.3f, 0.46f, 0.6f)),
        Icon.Pointer => Area(0.06f, 0, -0.8f, 0.54f, 0.5f, -0.54f, 0.5f),
        Icon.Coin => Circle(0, 0, 0.92f),
        Icon.Gem => Area(0.12f, 0, 0.8f, 0.8f, 0, 0, -0.8f, -0.8f, 0),
        Icon.Power => Arc(0.68f, 0.2f, 40, 320).And(Line(0.2f, 0, 0.82f, 0, 0.1f)),
        Icon.Mouse => Box(0, 0, 1.2f, 1.8f, 0.58f).Without(Box(0, 0, 0.86f, 1.46f, 0.42f)).And(Line(0.2f, 0, 0.44f, 0, 0.12f)),
        _ => throw new NotSupportedException($"Nobody has drawn the icon {icon} yet."),
    };

    /// <summary>
    /// Lays out the corners of a star for Area as x, y, x, y…, clockwise from the tip at the top.
    /// Tips lie at the outer radius and notches at the inner one.
    /// </summary>
    private static float[] Points(int count, float outer, float inner)
    {
        // Each tip brings a notch, and each corner takes two floats: 5 tips make 10 corners and 20
        // floats.
        var points = new float[count * 4];
        for (var i = 0; i < count * 2; i++)
        {
            // Sine for x and cosine for y start at the top and run clockwise. The step is half the
            // angle between tips: with 5 tips it is 36 degrees, so i = 1 is the first notch, at
            // about (0.24, 0.32) for an inner radius of 0.4.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / count);
            // Even corners are tips and odd ones notches. Starting with a tip is what makes the
            // star stand upright.
            var radius = i % 2 == 0 ? outer : inner;
            (points[i * 2], points[i * 2 + 1]) = (sin * radius, cos * radius);
        }
        // The first corner is not repeated at the end, since Area joins the last one to it.
        return points;
    }

    /// <summary>
    /// The outline of an ellipse, drawn as a closed line of short straight pieces. Width and height
    /// are measured from the centre, unlike those of Box: Oval(0.36f, 0.76f, 0.13f) has a centre
    /// line from -0.36 to 0.36 across, and it touches the globe's ring of radius 0.76 at the top
    /// and bottom.
    /// </summary>
    private static Shape Oval(float width, float height, float pen)
    {
        // 33 points with two floats each, which gives 32 pieces.
        var points = new float[66];
        for (var i = 0; i < points.Length; i += 2)
        {
            // Dividing by 64 and not by 66 gives the last point, at i = 64, the full turn, so it
            // falls on the first. Line does not close itself, and the oval would otherwise have a
            // gap left of the top. At i = 16 the angle is a quarter turn and the point is (width,
            // 0).
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / (points.Length - 2));
            (points[i], points[i + 1]) = (sin * width, cos * height);
        }
        return Line(pen, points);
    }

    /// <summary>
    /// Scales before it moves, so that x and y count in units of the icon. The other way round, an
    /// x of 0.26 would shrink to 0.156 and the two cars of Icon.Rivals would slide into each other.
    /// </summary>
    private static Shape Car(float x, float y) => Body.Scaled(0.6f).Moved(x, y);
}
