using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>Smooth, vertex-coloured surfaces for what is seen from close by: the cockpit and the driver.</summary>
internal static class SmoothShapes
{
    /// <summary>A grid of quads. Its front is the side that (next column) × (next row) points to; edges that meet are smoothed over.</summary>
    public static void Grid(this MeshBuilder mesh, int columns, int rows, Func<int, int, (Vector3 Place, Color Color)> vertexAt)
    {
        var points = new (Vector3 Place, Color Color)[columns + 1, rows + 1];
        for (var i = 0; i <= columns; i++)
        for (var j = 0; j <= rows; j++)
            points[i, j] = vertexAt(i, j);
        var isClosed = Vector3.Distance(points[0, rows / 2].Place, points[columns, rows / 2].Place) < 1e-5f;

        var first = (uint)mesh.VertexCount;
        for (var i = 0; i <= columns; i++)
        for (var j = 0; j <= rows; j++)
        {
            var place = points[i, j].Place;
            var before =
                i > 0 ? i - 1
                : isClosed ? columns - 1
                : 0;
            var after =
                i < columns ? i + 1
                : isClosed ? 1
                : columns;
            var across = Direction(points[before, j].Place, place) + Direction(place, points[after, j].Place);
            var along = Direction(points[i, Math.Max(j - 1, 0)].Place, place) + Direction(place, points[i, Math.Min(j + 1, rows)].Place);
            mesh.Color = points[i, j].Color;
            mesh.Point(place, Vector3.Cross(across, along), LiveryMap.Place(Vector3.Transform(place, mesh.Place)));
            if (i == 0 || j == 0)
                continue;
            var last = first + (uint)(i * (rows + 1) + j);
            mesh.Quad(last - (uint)rows - 2, last - 1, last, last - (uint)rows - 1);
        }

        static Vector3 Direction(Vector3 from, Vector3 to) => from == to ? Vector3.Zero : Vector3.Normalize(to - from);
    }

    /// <summary>An oval bar along a path from 0 to 1.</summary>
    /// <param name="up">Where the second of its radii points; never along the path.</param>
    /// <param name="color">By the place on the path and the direction from the bar's axis.</param>
    public static void Sweep(
        this MeshBuilder mesh,
        Func<float, Vector3> path,
        Func<float, Vector2> radii,
        Vector3 up,
        Func<float, Vector3, Color> color,
        int steps,
        int sides = 10
    ) =>
        mesh.Grid(
            sides,
            steps,
            (i, j) =>
            {
                var t = (float)j / steps;
                var axis = Vector3.Normalize(path(t + 0.002f) - path(t - 0.002f));
                var side = Vector3.Normalize(Vector3.Cross(up, axis));
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / sides);
                var outward = side * cos * radii(t).X + Vector3.Cross(axis, side) * sin * radii(t).Y;
                return (path(t) + outward, color(t, Vector3.Normalize(outward)));
            }
        );

    /// <summary>A frame, knob or tube that faces -z. Its section runs from behind over the outside to the middle.</summary>
    /// <param name="section">Metres by which the outline grows, and lies deeper.</param>
    public static void Bezel(this MeshBuilder mesh, RoundedFrame frame, params (float Grow, float Depth, Color Color)[] section) =>
        mesh.Grid(frame.Sides, section.Length - 1, (i, j) => (frame.At(i, section[j].Grow, section[j].Depth), section[j].Color));

    /// <summary>Fills a frame with a flat face.</summary>
    /// <param name="uv">By the place in metres from its middle.</param>
    public static void Fill(
        this MeshBuilder mesh,
        RoundedFrame frame,
        Color color,
        Func<Vector2, Vector2>? uv = null,
        Vector3? normal = null
    )
    {
        mesh.Color = color;
        var first = (uint)mesh.VertexCount;
        for (var i = 0; i < frame.Sides; i++)
        {
            var offset = frame.At(i) - frame.Centre;
            mesh.Point(frame.At(i), normal ?? -Vector3.UnitZ, uv?.Invoke(new(offset.X, offset.Y)) ?? default);
        }
        for (var i = first + 2; i < first + frame.Sides; i++)
            mesh.Triangle(first, i - 1, i);
    }

    /// <summary>A quadratic Bézier curve.</summary>
    public static Func<float, Vector3> Bend(Vector3 from, Vector3 control, Vector3 to) =>
        t => Vector3.Lerp(Vector3.Lerp(from, control, t), Vector3.Lerp(control, to, t), t);
}

/// <summary>An upright outline between an ellipse (roundness 1) and a rectangle (near 0).</summary>
internal readonly record struct RoundedFrame(Vector3 Centre, Vector2 Half, float Roundness = 1, int Sides = 24)
{
    public RoundedFrame Deeper(float depth) => this with { Centre = Centre + new Vector3(0, 0, depth) };

    /// <summary>Clockwise from the right, as seen from -z.</summary>
    public Vector3 At(int side, float grow = 0, float depth = 0)
    {
        var (sin, cos) = MathF.SinCos(-MathF.Tau * (side % Sides + 0.5f) / Sides);
        var half = Vector2.Max(Half + new Vector2(grow), new(0.0002f));
        return Centre + new Vector3(Squared(cos) * half.X, Squared(sin) * half.Y, depth);
    }

    private float Squared(float round) => MathF.CopySign(MathF.Pow(MathF.Abs(round), Roundness), round);
}
