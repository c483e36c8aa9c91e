namespace Slipline.Game.World;

/// <summary>
/// A closed cubic spline with continuous curvature, so that cars can follow it without jerks. Positions count knots: 2.5 lies
/// halfway between the third and the fourth.
/// </summary>
internal sealed class PeriodicSpline
{
    private const int Rounds = 80;

    private readonly Vector2[] _knots;
    private readonly Vector2[] _slopes;
    private readonly float[] _spans;

    public PeriodicSpline(Vector2[] knots)
    {
        var n = knots.Length;
        _knots = knots;
        _spans = [.. knots.Select((k, i) => Vector2.Distance(k, knots[(i + 1) % n]))];
        if (_spans.Any(static span => span < 1e-3f))
            throw new ArgumentException("Two neighbouring knots lie on the same spot.", nameof(knots));

        // Solves for the slopes by iteration, which converges quickly since each depends on its neighbours by half at most.
        _slopes = new Vector2[n];
        for (var round = 0; round < Rounds; round++)
        {
            for (var i = 0; i < n; i++)
            {
                var (before, after) = ((i + n - 1) % n, (i + 1) % n);
                var (a, b) = (1 / _spans[before], 1 / _spans[i]);
                var pull = 3 * ((knots[i] - knots[before]) * a * a + (knots[after] - knots[i]) * b * b);
                _slopes[i] = (pull - _slopes[before] * a - _slopes[after] * b) / (2 * (a + b));
            }
        }
    }

    public Vector2 PointAt(double place)
    {
        var (i, next, t, span) = Locate(place);
        var (t2, t3) = (t * t, t * t * t);
        return _knots[i] * (2 * t3 - 3 * t2 + 1)
            + _slopes[i] * (span * (t3 - 2 * t2 + t))
            + _knots[next] * (3 * t2 - 2 * t3)
            + _slopes[next] * (span * (t3 - t2));
    }

    public Vector2 TangentAt(double place)
    {
        var (i, next, t, span) = Locate(place);
        var t2 = t * t;
        return (_knots[next] - _knots[i]) * (6 * (t - t2) / span) + _slopes[i] * (3 * t2 - 4 * t + 1) + _slopes[next] * (3 * t2 - 2 * t);
    }

    private (int I, int Next, float T, float Span) Locate(double place)
    {
        var whole = Math.Floor(place);
        var i = (int)whole % _knots.Length;
        return (i, (i + 1) % _knots.Length, (float)(place - whole), _spans[i]);
    }
}
