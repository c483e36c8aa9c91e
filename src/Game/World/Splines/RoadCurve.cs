namespace Slipline.Game.World;

/// <summary>
/// A smooth closed curve through its knots, seen from above. It is sampled evenly once, so that queries are fast and allocate
/// nothing.
/// </summary>
public sealed class RoadCurve
{
    private const float WantedStep = 2.5f;
    private const int StepsPerKnot = 48;

    private readonly Vector2[] _points;
    private readonly Vector2[] _forwards;
    private readonly float _step;
    private readonly NearestSamples _nearest;

    /// <summary>Uses x and z of the knots. Their heights belong to the road that is built along the curve.</summary>
    public RoadCurve(IReadOnlyList<Vector3> knots)
    {
        if (knots.Count < 3)
            throw new ArgumentException("A closed road needs at least three knots.", nameof(knots));
        Knots = [.. knots.Select(static k => k with { Y = 0 })];
        var spline = new PeriodicSpline([.. knots.Select(static k => new Vector2(k.X, k.Z))]);

        var lengths = new double[knots.Count * StepsPerKnot + 1];
        var last = spline.PointAt(0);
        for (var i = 1; i < lengths.Length; i++)
        {
            var point = spline.PointAt((double)i / StepsPerKnot);
            lengths[i] = lengths[i - 1] + Vector2.Distance(last, point);
            last = point;
        }
        Length = (float)lengths[^1];

        var count = Math.Max(8, (int)MathF.Round(Length / WantedStep));
        _step = Length / count;
        _points = new Vector2[count];
        _forwards = new Vector2[count];
        for (int i = 0, at = 0; i < count; i++)
        {
            var distance = lengths[^1] * i / count;
            while (lengths[at + 1] < distance)
                at++;
            var place = (at + (distance - lengths[at]) / (lengths[at + 1] - lengths[at])) / StepsPerKnot;
            _points[i] = spline.PointAt(place);
            _forwards[i] = Vector2.Normalize(spline.TangentAt(place));
        }
        _nearest = new NearestSamples(_points);
    }

    public IReadOnlyList<Vector3> Knots { get; }
    public float Length { get; }

    /// <summary>The place at a distance from the first knot. Distances outside the loop are wrapped.</summary>
    public (Vector3 Position, Vector3 Forward) At(float distance)
    {
        var steps = distance / _step;
        var whole = MathF.Floor(steps);
        var i = (int)whole % _points.Length;
        return Between(i < 0 ? i + _points.Length : i, steps - whole);
    }

    /// <summary>The closest place on the curve, and its distance from the first knot.</summary>
    public (float Distance, Vector3 Position, Vector3 Forward) Project(Vector3 position)
    {
        var point = new Vector2(position.X, position.Z);
        var i = _nearest.Find(point);
        if (Ahead(point, i) < 0)
            i = i == 0 ? _points.Length - 1 : i - 1;

        // The share of the way between two samples' normals that the point has passed. It is continuous across samples, also for points
        // beside the road.
        var (passed, left) = (Ahead(point, i), -Ahead(point, Next(i)));
        var t = passed + left <= 1e-6f ? 0 : Math.Clamp(passed / (passed + left), 0, 1);
        var (on, forward) = Between(i, t);
        return ((i + t) * _step, on, forward);
    }

    private float Ahead(Vector2 point, int sample) => Vector2.Dot(point - _points[sample], _forwards[sample]);

    private int Next(int sample) => sample + 1 == _points.Length ? 0 : sample + 1;

    private (Vector3, Vector3) Between(int i, float t)
    {
        var next = Next(i);
        var position = Vector2.Lerp(_points[i], _points[next], t);
        var forward = Vector2.Normalize(Vector2.Lerp(_forwards[i], _forwards[next], t));
        return (new Vector3(position.X, 0, position.Y), new Vector3(forward.X, 0, forward.Y));
    }
}
