/*
 * Builds shapes as nested functions: primitives such as Circle and Area measure the distance to an
 * outline, and operators such as And and Moved wrap other shapes. Sampling a point runs through
 * the whole nest, so work that does not depend on the point belongs outside the inner lambdas.
 * Distances have to keep their scale, since IconBaker and SpritePainter turn them into soft edges.
 */
namespace Slipline.Content.Icons;

/// <summary>
/// A 2D shape as a signed distance function, negative inside. Icons are drawn from -1 to 1 in both directions, y up,
/// with a small margin at the edges.
/// </summary>
public delegate float Shape(Vector2 at);

public static class Shapes
{
    public static Shape Circle(float x, float y, float radius) => at => Vector2.Distance(at, new Vector2(x, y)) - radius;

    /// <summary>
    /// The radius goes to the middle of the band: radius 0.72 and width 0.2 cover 0.62 to 0.82.
    /// </summary>
    public static Shape Ring(float x, float y, float radius, float width) =>
        at => MathF.Abs(Vector2.Distance(at, new Vector2(x, y)) - radius) - width / 2;

    /// <summary>
    /// Rounding stays within width and height, unlike in Area. It must not exceed half the shorter
    /// side.
    /// </summary>
    public static Shape Box(float x, float y, float width, float height, float round = 0) =>
        at =>
        {
            var q = Vector2.Abs(at - new Vector2(x, y)) - new Vector2(width, height) / 2 + new Vector2(round);
            // The first term counts inside and the second outside. A box of 2 by 2 without
            // rounding gives -0.6 at (0.4, 0).
            return MathF.Min(MathF.Max(q.X, q.Y), 0) + Vector2.Max(q, Vector2.Zero).Length() - round;
        };

    /// <summary>A line through points, given as x, y, x, y…, with round ends.</summary>
    public static Shape Line(float width, params float[] points) =>
        at =>
        {
            // Stays this large with fewer than two points, so such a line is empty.
            var nearest = float.MaxValue;
            for (var i = 0; i + 3 < points.Length; i += 2)
                nearest = MathF.Min(
                    nearest,
                    ToSegment(at, new Vector2(points[i], points[i + 1]), new Vector2(points[i + 2], points[i + 3]))
                );
            return nearest - width / 2;
        };

    /// <summary>A filled polygon with rounded corners.</summary>
    public static Shape Area(float round, params float[] points) =>
        at =>
        {
            var (nearest, inside) = (float.MaxValue, false);
            // j trails i and starts at the last point, which closes the polygon.
            for (int i = 0, j = points.Length - 2; i < points.Length; j = i, i += 2)
            {
                var (a, b) = (new Vector2(points[j], points[j + 1]), new Vector2(points[i], points[i + 1]));
                nearest = MathF.Min(nearest, ToSegment(at, a, b));
                // Counts the edges crossed by a ray to the right; an odd number means inside.
                // Level edges fail the first test, so there is no division by zero.
                if (a.Y > at.Y != b.Y > at.Y && at.X < (b.X - a.X) * (at.Y - a.Y) / (b.Y - a.Y) + a.X)
                    inside = !inside;
            }
            // Rounding grows the polygon by that much on all sides.
            return (inside ? -nearest : nearest) - round;
        };

    /// <summary>An arc with round ends, in degrees clockwise from the top.</summary>
    public static Shape Arc(float radius, float width, float from, float to)
    {
        var points = new float[50];
        for (var i = 0; i < points.Length; i += 2)
        {
            // Dividing by 48 puts the last of the 25 points exactly at the end angle.
            var angle = (from + (to - from) * i / (points.Length - 2)) * MathF.PI / 180;
            (points[i], points[i + 1]) = (MathF.Sin(angle) * radius, MathF.Cos(angle) * radius);
        }
        return Line(width, points);
    }

    public static Shape And(this Shape shape, params Shape[] others) =>
        at => others.Aggregate(shape(at), (d, other) => MathF.Min(d, other(at)));

    /// <summary>
    /// A hole's negated distance is positive inside it, so the maximum takes that part out.
    /// </summary>
    public static Shape Without(this Shape shape, params Shape[] holes) =>
        at => holes.Aggregate(shape(at), (d, hole) => MathF.Max(d, -hole(at)));

    public static Shape Within(this Shape shape, Shape border) => at => MathF.Max(shape(at), border(at));

    public static Shape Moved(this Shape shape, float x, float y) => at => shape(at - new Vector2(x, y));

    /// <summary>
    /// Multiplying the result brings distances back to the outer scale, or edges would come out too
    /// soft or too sharp. The factor must be positive.
    /// </summary>
    public static Shape Scaled(this Shape shape, float by) => at => shape(at / by) * by;

    public static Shape Mirrored(this Shape shape) => at => shape(at with { X = -at.X });

    /// <summary>Rotates the shape clockwise, in degrees.</summary>
    public static Shape Turned(this Shape shape, float degrees)
    {
        // Turns the sampled point the other way: after 90 degrees, a tip at (0.35, 0) is found at
        // (0, -0.35).
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return at => shape(new Vector2(at.X * cos - at.Y * sin, at.X * sin + at.Y * cos));
    }

    /// <summary>Repeats the shape around the middle.</summary>
    public static Shape Around(this Shape shape, int count)
    {
        var copies = Enumerable.Range(0, count).Select(i => shape.Turned(360f * i / count)).ToArray();
        // Needs a count of at least 1.
        return copies[0].And(copies[1..]);
    }

    private static float ToSegment(Vector2 at, Vector2 a, Vector2 b)
    {
        var (way, from) = (b - a, at - a);
        // Clamping gives round ends. The lower bound avoids 0 / 0 when both points coincide.
        var share = Math.Clamp(Vector2.Dot(from, way) / MathF.Max(way.LengthSquared(), 1e-9f), 0, 1);
        return (from - way * share).Length();
    }
}
