using Edge = System.Func<Slipline.Content.Cars.Workshop.Sheet.Corner, float>;

namespace Slipline.Content.Cars.Workshop;

/// <summary>A convex shape drawn on one view of the blueprint: metres from the car's middle, and up from the ground.</summary>
public sealed class Outline
{
    private readonly Func<Vector3, Vector2> _view;
    private readonly Vector2[] _points;
    private readonly Edge[] _limits;

    private Outline(Func<Vector3, Vector2> view, Vector2[] points, params Edge[] limits)
    {
        _view = view;
        var area = 0f;
        for (var i = 0; i < points.Length; i++) area += Cross(points[i], points[(i + 1) % points.Length]);
        _points = area < 0 ? [.. points.Reverse()] : points;
        _limits = limits;
    }

    /// <summary>Seen from the right: (z, y).</summary>
    public static Outline Side(params (float Z, float Y)[] points) =>
        new(static p => new(p.Z, p.Y), [.. points.Select(static p => new Vector2(p.Z, p.Y))]);

    /// <summary>Seen from above: (x, z).</summary>
    public static Outline Top(params (float X, float Z)[] points) =>
        new(static p => new(p.X, p.Z), [.. points.Select(static p => new Vector2(p.X, p.Z))], static c => 0.15f - c.Normal.Y) { IsTop = true };

    /// <summary>Seen from the front: (x, y), as far back as the given place.</summary>
    public static Outline Front(float backTo, params (float X, float Y)[] points) =>
        new(static p => new(p.X, p.Y), [.. points.Select(static p => new Vector2(p.X, p.Y))], c => backTo - c.Position.Z) { IsFront = true };

    /// <summary>Seen from behind: (x, y), as far forward as the given place.</summary>
    public static Outline Rear(float forwardTo, params (float X, float Y)[] points) =>
        new(static p => new(p.X, p.Y), [.. points.Select(static p => new Vector2(p.X, p.Y))], c => c.Position.Z - forwardTo) { IsRear = true };

    /// <summary>A round opening seen from the side.</summary>
    public static Edge[] Circle(float z, float y, float radius) =>
        [c => new Vector2(c.Position.Z - z, c.Position.Y - y).Length() - radius];

    /// <summary>Everything below a height.</summary>
    public static Edge[] Below(float y) => [c => c.Position.Y - y];

    public bool IsFront { get; private init; }
    public bool IsRear { get; private init; }
    public bool IsTop { get; private init; }

    /// <summary>The box around the shape, in its view.</summary>
    public (Vector2 Low, Vector2 High) Span => (_points.Aggregate(Vector2.Min), _points.Aggregate(Vector2.Max));

    public Vector2 Middle => _points.Aggregate(static (a, b) => a + b) / _points.Length;

    /// <summary>Where a level line crosses the shape, in its view.</summary>
    public (float From, float To) Across(float y)
    {
        var (from, to) = (float.MaxValue, float.MinValue);
        for (var i = 0; i < _points.Length; i++)
        {
            var (a, b) = (_points[i], _points[(i + 1) % _points.Length]);
            if ((a.Y - y) * (b.Y - y) > 0 || a.Y == b.Y) continue;
            var x = float.Lerp(a.X, b.X, (y - a.Y) / (b.Y - a.Y));
            (from, to) = (MathF.Min(from, x), MathF.Max(to, x));
        }
        return (from, to);
    }

    /// <summary>The shape as edges to cut along, made larger by a margin.</summary>
    public Edge[] Edges(float margin = 0)
    {
        var edges = new List<Edge>(_limits);
        for (var i = 0; i < _points.Length; i++)
        {
            var (from, to) = (_points[i], _points[(i + 1) % _points.Length]);
            if (from.X < 0 && to.X < 0 && _limits.Length > 0) continue;
            var along = Vector2.Normalize(to - from);
            var outward = new Vector2(along.Y, -along.X);
            edges.Add(c => Vector2.Dot(_view(c.Position) - from, outward) - margin);
        }
        return [.. edges];
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
