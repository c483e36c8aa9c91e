/*
 * Samples a spline by distance travelled. The constructor measures the curve in short straight
 * steps and stores the running length after each. At searches that table for the wanted length,
 * interpolates between two entries to get a curve parameter, and lets Point evaluate it.
 */
namespace Slipline.Engine.Motion;

/// <summary>A Catmull-Rom curve through points, parametrised by length: equal shares are equally long.</summary>
public sealed class SmoothPath
{
    private const int StepsPerStretch = 10;

    private readonly Vector3[] _points;
    private readonly float[] _lengths;

    public SmoothPath(ReadOnlySpan<Vector3> points)
    {
        if (points.Length == 0)
            throw new ArgumentException("A path needs at least one point.", nameof(points));
        _points = points.ToArray();
        // Three points give 2 * 10 + 1 = 21 entries. A single point gives one entry of 0, so
        // Length is 0 and At returns before it searches.
        _lengths = new float[(points.Length - 1) * StepsPerStretch + 1];
        var last = _points[0];
        for (var i = 1; i < _lengths.Length; i++)
        {
            var next = Point((float)i / StepsPerStretch);
            _lengths[i] = _lengths[i - 1] + Vector3.Distance(last, next);
            last = next;
        }
    }

    public float Length => _lengths[^1];

    /// <summary>The position after a share of the length, 0 to 1.</summary>
    public Vector3 At(float way)
    {
        if (way <= 0 || Length <= 0)
            return _points[0];
        if (way >= 1)
            return _points[^1];
        var length = way * Length;
        var next = Array.BinarySearch(_lengths, length);
        // Without an exact match the search returns the complement of the index of the first
        // larger entry.
        if (next < 0)
            next = ~next;
        // Keeps next - 1 a valid index.
        next = Math.Clamp(next, 1, _lengths.Length - 1);
        var step = _lengths[next] - _lengths[next - 1];
        // Coinciding points give steps of zero length, which must not be divided by.
        var share = step > 0 ? (length - _lengths[next - 1]) / step : 0;
        return Point((next - 1 + share) / StepsPerStretch);
    }

    private Vector3 Point(float at)
    {
        // The end of the curve belongs to the last stretch: with three points, at = 2 gives i = 1
        // and t = 1.
        var i = Math.Min((int)at, Math.Max(0, _points.Length - 2));
        var t = at - i;
        Vector3 b = _points[i],
            c = _points[Math.Min(i + 1, _points.Length - 1)];
        // Extend the curve in a straight line beyond its ends.
        var a = i > 0 ? _points[i - 1] : 2 * b - c;
        var d = i + 2 < _points.Length ? _points[i + 2] : 2 * c - b;
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }
}
