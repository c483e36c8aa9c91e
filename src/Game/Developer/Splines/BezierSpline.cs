namespace Slipline.Game.Developer;

/// <summary>A point of a Bézier spline. The tangents are relative to it, in the axes of its rotation.</summary>
public readonly record struct BezierKnot(Vector3 Position, Vector3 TangentIn, Vector3 TangentOut, Quaternion Rotation)
{
    public Vector3 ControlIn => Position + Vector3.Transform(TangentIn, Rotation);
    public Vector3 ControlOut => Position + Vector3.Transform(TangentOut, Rotation);
}

/// <summary>Holds splines for level building, in local space. The object may be moved and rotated, but not scaled.</summary>
public sealed class SplineContainer : Component
{
    public List<BezierSpline> Splines { get; } = [];
}

/// <summary>A cubic Bézier spline, open or closed. Its length is measured once, so that it can be evaluated by distance.</summary>
public sealed class BezierSpline
{
    private const int SamplesPerSpan = 32;

    /// <summary>The distance from the start at each sample.</summary>
    private readonly float[] _distances;

    public BezierSpline(IReadOnlyList<BezierKnot> knots, bool isClosed)
    {
        Knots = knots;
        IsClosed = isClosed;
        _distances = new float[SpanCount * SamplesPerSpan + 1];
        for (var i = 1; i < _distances.Length; i++)
            _distances[i] = _distances[i - 1] + Vector3.Distance(SampleAt(i - 1), SampleAt(i));
    }

    public IReadOnlyList<BezierKnot> Knots { get; }
    public bool IsClosed { get; }
    public float Length => _distances[^1];
    public int SpanCount => Knots.Count < 2 ? 0 : Knots.Count - (IsClosed ? 0 : 1);

    /// <summary>Creates a spline through points, with tangents derived from the neighbouring points.</summary>
    public static BezierSpline SmoothThrough(IReadOnlyList<Vector3> points, bool isClosed)
    {
        return new([.. points.Select((point, i) => Smooth(Neighbour(i - 1), point, Neighbour(i + 1)))], isClosed);

        Vector3 Neighbour(int i) => points[isClosed ? (i + points.Count) % points.Count : Math.Clamp(i, 0, points.Count - 1)];

        static BezierKnot Smooth(Vector3 before, Vector3 point, Vector3 after)
        {
            var direction = before == after ? Vector3.Zero : Vector3.Normalize(after - before);
            return new(
                point,
                direction * -Vector3.Distance(before, point) / 3,
                direction * Vector3.Distance(point, after) / 3,
                Quaternion.Identity
            );
        }
    }

    /// <param name="place">Counts spans: 2.5 lies halfway between the third knot and the fourth.</param>
    public (Vector3 Position, Vector3 Tangent) Evaluate(float place)
    {
        if (SpanCount == 0)
            return (Knots.Count > 0 ? Knots[0].Position : Vector3.Zero, Vector3.Zero);
        var span = Math.Clamp((int)place, 0, SpanCount - 1);
        var t = place - span;
        var from = Knots[span];
        var to = Knots[(span + 1) % Knots.Count];
        var middle = Vector3.Lerp(from.ControlOut, to.ControlIn, t);
        var first = Vector3.Lerp(Vector3.Lerp(from.Position, from.ControlOut, t), middle, t);
        var second = Vector3.Lerp(middle, Vector3.Lerp(to.ControlIn, to.Position, t), t);
        return (Vector3.Lerp(first, second, t), (second - first) * 3);
    }

    public (Vector3 Position, Vector3 Tangent) EvaluateAtDistance(float distance)
    {
        if (Length <= 0)
            return Evaluate(0);
        var found = Array.BinarySearch(_distances, distance);
        var sample = Math.Clamp(found >= 0 ? found : ~found - 1, 0, _distances.Length - 2);
        var step = _distances[sample + 1] - _distances[sample];
        var share = step > 0 ? Math.Clamp((distance - _distances[sample]) / step, 0, 1) : 0;
        return Evaluate((sample + share) / SamplesPerSpan);
    }

    /// <summary>The distance along the spline at its closest point.</summary>
    public float NearestDistance(Vector3 point)
    {
        var nearest = 0f;
        var smallestGap = float.MaxValue;
        for (var i = 1; i < _distances.Length; i++)
        {
            var from = SampleAt(i - 1);
            var along = SampleAt(i) - from;
            var share = along == Vector3.Zero ? 0 : Math.Clamp(Vector3.Dot(point - from, along) / along.LengthSquared(), 0, 1);
            var gap = Vector3.DistanceSquared(point, from + along * share);
            if (gap >= smallestGap)
                continue;
            smallestGap = gap;
            nearest = float.Lerp(_distances[i - 1], _distances[i], share);
        }
        return nearest;
    }

    private Vector3 SampleAt(int sample) => Evaluate((float)sample / SamplesPerSpan).Position;
}
