using Edge = System.Func<Slipline.Content.Cars.PatchedSurface.Corner, float>;

namespace Slipline.Content.Cars;

/// <summary>A convex shape in one view of a blueprint, in metres from the car's middle and from the ground.</summary>
public sealed class Outline
{
    private readonly Func<Vector3, Vector2> _view;
    private readonly Vector2[] _points;
    private readonly Edge[] _limits;
    private Outline? _plain;
    private Outline? _fine;

    private Outline(Func<Vector3, Vector2> view, Vector2[] points, params Edge[] limits)
    {
        _view = view;
        var area = 0f;
        for (var i = 0; i < points.Length; i++)
            area += Cross(points[i], points[(i + 1) % points.Length]);
        _points = area < 0 ? [.. points.Reverse()] : points;
        _limits = limits;
    }

    /// <summary>Seen from the right: (z, y).</summary>
    public static Outline Side(params (float Z, float Y)[] points) =>
        new(static p => new(p.Z, p.Y), [.. points.Select(static p => new Vector2(p.Z, p.Y))]);

    /// <summary>Seen from above: (x, z).</summary>
    public static Outline Top(params (float X, float Z)[] points) =>
        new(static p => new(p.X, p.Z), [.. points.Select(static p => new Vector2(p.X, p.Z))], static c => 0.15f - c.Normal.Y)
        {
            IsTop = true,
        };

    /// <summary>Seen from the front: (x, y), as far back as the given place.</summary>
    public static Outline Front(float backTo, params (float X, float Y)[] points) =>
        new(static p => new(p.X, p.Y), [.. points.Select(static p => new Vector2(p.X, p.Y))], c => backTo - c.Position.Z)
        {
            IsFront = true,
        };

    /// <summary>Seen from behind: (x, y), as far forward as the given place.</summary>
    public static Outline Rear(float forwardTo, params (float X, float Y)[] points) =>
        new(static p => new(p.X, p.Y), [.. points.Select(static p => new Vector2(p.X, p.Y))], c => c.Position.Z - forwardTo)
        {
            IsRear = true,
        };

    public static (float, float)[] Box(float left, float bottom, float right, float top) =>
        [(left, bottom), (right, bottom), (right, top), (left, top)];

    /// <summary>The same shape with round corners, which begin so many metres along each edge.</summary>
    public Outline Rounded(float reach)
    {
        const int FinePieces = 6;
        var rounded = Rounded(reach, reach < 0.04f ? 1 : 2);
        (rounded._plain, rounded._fine) = (this, Rounded(reach, FinePieces));
        return rounded;
    }

    /// <summary>The shape with as many points to a corner as a mesh of this detail needs.</summary>
    public Outline At(CarDetail detail) =>
        detail switch
        {
            CarDetail.Far => _plain ?? this,
            CarDetail.Near => this,
            _ => _fine ?? this,
        };

    private Outline Rounded(float reach, int pieces) =>
        new(
            _view,
            [
                .. _points.SelectMany(
                    (point, i) =>
                    {
                        if (point.X < 0 && _limits.Length > 0)
                            return (Vector2[])[point];
                        var (before, after) = (
                            Towards(_points[(i + _points.Length - 1) % _points.Length]),
                            Towards(_points[(i + 1) % _points.Length])
                        );
                        return
                        [
                            .. Enumerable
                                .Range(0, pieces + 1)
                                .Select(j => j / (float)pieces)
                                .Select(t => Vector2.Lerp(Vector2.Lerp(before, point, t), Vector2.Lerp(point, after, t), t)),
                        ];

                        Vector2 Towards(Vector2 other) =>
                            Vector2.Lerp(point, other, MathF.Min(0.45f, reach / Vector2.Distance(point, other)));
                    }
                ),
            ],
            _limits
        )
        {
            IsFront = IsFront,
            IsRear = IsRear,
            IsTop = IsTop,
        };

    /// <summary>Everything below a height.</summary>
    public static Edge[] Below(float y) => [c => c.Position.Y - y];

    public bool IsFront { get; private init; }
    public bool IsRear { get; private init; }
    public bool IsTop { get; private init; }
    public bool IsSide => _limits.Length == 0;
    public bool CrossesMiddle => _limits.Length > 0 && Span.Low.X < 0;

    /// <summary>The direction into the car.</summary>
    public Vector3 Inward =>
        IsFront ? -Vector3.UnitZ
        : IsRear ? Vector3.UnitZ
        : IsTop ? -Vector3.UnitY
        : -Vector3.UnitX;

    public Vector2 View(Vector3 place) => _view(place);

    /// <summary>A place in the view, with x to the viewer's right.</summary>
    public Vector2 AsRead(Vector3 place)
    {
        var seen = _view(place);
        return IsFront ? seen with { X = -seen.X }
            : _limits.Length == 0 && place.X < 0 ? seen with { X = Span.Low.X + Span.High.X - seen.X }
            : seen;
    }

    /// <summary>How far a place of the view lies outside the shape; negative inside.</summary>
    public float Beyond(Vector2 place)
    {
        var beyond = float.MinValue;
        foreach (var (from, outward) in Sides)
            beyond = MathF.Max(beyond, Vector2.Dot(place - from, outward));
        return beyond;
    }

    /// <summary>Whether a place on the car is on the side of it that the shape is drawn on.</summary>
    public bool Faces(Vector3 place) =>
        IsTop ? place.Y > 0.5f
        : _limits.Length == 0 ? place.X > 0.6f
        : _limits[0](new(place, default)) < 0;

    /// <summary>The box around the shape, in its view.</summary>
    public (Vector2 Low, Vector2 High) Span => (_points.Aggregate(Vector2.Min), _points.Aggregate(Vector2.Max));

    public Vector2 Middle => _points.Aggregate(static (a, b) => a + b) / _points.Length;

    /// <summary>The shape as edges to cut along, made larger by a margin.</summary>
    public Edge[] Edges(float margin = 0) =>
        [.. _limits, .. Sides.Select(side => (Edge)(c => Vector2.Dot(_view(c.Position) - side.From, side.Outward) - margin))];

    /// <summary>Edges beyond the car's middle are left out, since the mirror image continues the shape there.</summary>
    private (Vector2 From, Vector2 Outward)[] Sides =>
        field ??= [
            .. from i in Enumerable.Range(0, _points.Length)
            let along = Vector2.Normalize(_points[(i + 1) % _points.Length] - _points[i])
            where _limits.Length == 0 || _points[i].X >= 0 || _points[(i + 1) % _points.Length].X >= 0
            select (_points[i], new Vector2(along.Y, -along.X)),
        ];

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
